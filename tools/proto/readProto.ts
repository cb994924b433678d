/** Reads the .proto files, and holds them to what our codec and other people's compilers can read. */
import protobuf, { type Field, type Namespace, type Root, type Type } from 'protobufjs'

interface Source {
  file: string
  space: string
  imports: string[]
}

/** Parses the .proto files, and holds them to what our codec and other people's compilers can read. */
export function parseProto(sources: Record<string, string>): Root {
  const root = new protobuf.Root()
  const parsed = Object.entries(sources).map(([file, text]) => parseInto(root, file, text))
  const mistakes = parsed.flatMap(source => mistakesOf(root, source).map(text => `proto/${source.file}: ${text}`))
  if (mistakes.length > 0) throw new Error(mistakes.join('\n'))
  return root
}

function parseInto(root: Root, file: string, text: string): Source {
  try {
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
  if (field.map || field.partOf) return 'no map, oneof or optional: take a list or one of Wrappers'
  if (Object.hasOwn(SCALARS, field.type)) return
  const type = field.parent!.lookup(field.type, [protobuf.Type]) as Type | null
  if (!type) return `no type ${field.type}`
  const home = `${type.parent!.name}.proto`
  if (home !== file && !imports.includes(home)) return `import "${home}"`
  field.resolve()
}

interface Declared {
  name: string
  id: number
  /** Such as "Login.C2L_LoginAccount". */
  className: string
}

export interface Ids {
  requests: Declared[]
  replies: Declared[]
  pushes: Declared[]
  /** Request names without a class; the rules for ids don't hold for them. */
  unused: Omit<Declared, 'className'>[]
}

/** Reads the lists of `ProtoDefine.proto` and checks the rules that ids follow. */
export function readIds(root: Root): Ids {
  const fields = (name: string) => root.lookupType(`ProtoDefine.${name}`).fieldsArray
  const list = (name: string) =>
    fields(name).map(({ name, id, resolvedType }) => ({ name, id, className: resolvedType!.fullName.slice(1) }))
  const ids = { requests: list('Requests'), replies: list('Replies'), pushes: list('Pushes'), unused: fields('Unused') }
  const mistakes = [...clashes(ids), ...brokenPairs(ids)]
  if (mistakes.length > 0) throw new Error(mistakes.map(text => `proto/ProtoDefine.proto: ${text}`).join('\n'))
  return ids
}

function* clashes({ requests, replies, pushes }: Ids) {
  const names = new Map<number, string>()
  for (const { name, id } of [...requests, ...replies, ...pushes]) {
    if (id > 0xffff) yield `${name}: ${id} doesn't fit into 16 bits`
    if (names.has(id)) yield `${name}: ${id} is the id of ${names.get(id)}`
    names.set(id, name)
  }
  for (const { name } of pushes) if (replies.some(reply => reply.name === name)) yield `${name}: both reply and push`
}

/** A request may be answered by a push of its name instead of a reply. */
function* brokenPairs({ requests, replies, pushes }: Ids) {
  const isPair = (request: Declared, answer: Declared) => answer.name === request.name && answer.id === request.id + 1
  const answers = [...replies, ...pushes]
  for (const request of requests) {
    if (!answers.some(answer => isPair(request, answer))) yield `${request.name}: no reply ${request.id + 1}`
  }
  for (const reply of replies) {
    if (!requests.some(request => isPair(request, reply))) yield `${reply.name}: no request ${reply.id - 1}`
  }
}

/** The plain field types that messages may use, and what they are in TypeScript. */
export const SCALARS: Record<string, string> = {
  int32: 'number',
  uint32: 'number',
  int64: 'number',
  uint64: 'number',
  float: 'number',
  double: 'number',
  bool: 'boolean',
  string: 'string',
  bytes: 'Uint8Array',
}
