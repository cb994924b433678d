/** Writes an interface for each message, as `decodeBody` gives it; far quicker than the library's own generator. */
import type { Field, Namespace, Root, Type } from 'protobufjs'
import { SCALARS } from './SCALARS.ts'

export function writeTypes(root: Root): string {
  return `${block('export declare namespace Proto', (root.nestedArray as Namespace[]).flatMap(namespace)).join('\n')}\n`
}

function namespace({ name, nestedArray }: Namespace): string[] {
  return block(`namespace ${name}`, (nestedArray as Type[]).flatMap(message))
}

/**
 * The comment of a field comes directly before its line, so that it belongs to that field in the
 * output.
 */
function message(type: Type): string[] {
  const fields = type.fieldsArray.flatMap(field => [...comment(field.comment), `${field.name}: ${typeOf(field)}`])
  return [...comment(type.comment), ...block(`interface ${type.name}`, fields)]
}

/**
 * The fields must be resolved before: protobufjs fills `resolvedType` only then. Its `fullName`
 * starts with a dot, so `.Login.Role` becomes `Proto.Login.Role`.
 */
function typeOf({ type, resolvedType, repeated }: Field): string {
  const name = resolvedType ? `Proto${resolvedType.fullName}` : SCALARS[type]
  // Lists leave first, so `| null` is put only on single messages.
  if (repeated) return `${name}[]`
  return resolvedType ? `${name} | null` : name
}

const block = (head: string, lines: string[]) => [`${head} {`, ...lines.map(line => `  ${line}`), '}']
const comment = (text: string | null) => (text ? [`/** ${text.replaceAll('\n', ' ').replaceAll('*/', '* /')} */`] : [])
