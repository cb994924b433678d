/** Parses the .proto files, and holds them to what our codec and other people's compilers can read. */
import protobuf, { type Field, type Namespace, type Root, type Type } from 'protobufjs'
import { SCALARS } from './SCALARS.ts'

/**
 * Parses all files into one root before checking any, so that a field may use a type from a file
 * that comes later. A `Source` carries what the checks need to know about a file. A syntax error
 * ends the work at the first file that has one, while broken rules are gathered from all files and
 * thrown together.
 */
interface Source {
  file: string
  space: string
  imports: string[]
}

export function parseProto(sources: Record<string, string>): Root {
  const root = new protobuf.Root()
  const parsed = Object.entries(sources).map(([file, text]) => parseInto(root, file, text))
  const mistakes = parsed.flatMap(source => mistakesOf(root, source).map(text => `proto/${source.file}: ${text}`))
  if (mistakes.length > 0) throw new Error(mistakes.join('\n'))
  return root
}

function parseInto(root: Root, file: string, text: string): Source {
  try {
    // Without `keepCase` protobufjs would turn a field `role_id` into `roleId`.
    const parsed = protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true })
    if (file !== `${parsed.package}.proto`) throw new Error('a file bears the name of its package')
    return { file, space: parsed.package!, imports: parsed.imports ?? [] }
  } catch (error) {
    throw new Error(`proto/${file}: ${(error as Error).message}`)
  }
}

function mistakesOf(root: Root, source: Source): string[] {
  return (root.get(source.space) as Namespace).nestedArray.flatMap(type => {
    if (!(type instanceof protobuf.Type) || type.nestedArray.length > 0) return `${type.name}: only flat messages`
    return type.fieldsArray.flatMap(field => {
      const mistake = mistakeOf(field, source)
      return mistake ? `${type.name}.${field.name}: ${mistake}` : []
    })
  })
}

function mistakeOf(field: Field, { file, imports }: Source): string | undefined {
  // protobufjs puts an `optional` field of proto3 into a oneof of its own, so `partOf` catches
  // both.
  if (field.map || field.partOf) return 'no map, oneof or optional: take a list or one of Wrappers'
  if (Object.hasOwn(SCALARS, field.type)) return
  // Looks from the message outwards, so a bare name is found in its own package first.
  const type = field.parent!.lookup(field.type, [protobuf.Type]) as Type | null
  if (!type) return `no type ${field.type}`
  const home = `${type.parent!.name}.proto`
  // `Common.Item` used in `Mail.proto` needs `import "Common.proto"`. The shared root would find
  // it without, but other compilers would not.
  if (home !== file && !imports.includes(home)) return `import "${home}"`
  field.resolve()
}
