/** Writes the types of the messages and the tables of their ids. */
import type { Field, Namespace, Root, Type } from 'protobufjs'
import { type Ids, SCALARS } from './readProto.ts'

/** Writes an interface for each message, as `decodeBody` gives it; far quicker than the library's own generator. */
export function writeTypes(root: Root): string {
  return `${indented('export declare namespace Proto', (root.nestedArray as Namespace[]).flatMap(namespace)).join('\n')}\n`
}

function namespace({ name, nestedArray }: Namespace): string[] {
  return indented(`namespace ${name}`, (nestedArray as Type[]).flatMap(message))
}

function message(type: Type): string[] {
  const fields = type.fieldsArray.flatMap(field => [...comment(field.comment), `${field.name}: ${typeOf(field)}`])
  return [...comment(type.comment), ...indented(`interface ${type.name}`, fields)]
}

function typeOf({ type, resolvedType, repeated }: Field): string {
  const name = resolvedType ? `Proto${resolvedType.fullName}` : SCALARS[type]
  if (repeated) return `${name}[]`
  return resolvedType ? `${name} | null` : name
}

const indented = (head: string, lines: string[]) => [`${head} {`, ...lines.map(line => `  ${line}`), '}']
const comment = (text: string | null) => (text ? [`/** ${text.replaceAll('\n', ' ').replaceAll('*/', '* /')} */`] : [])

/** Writes the tables of ids, and the types that lead from an id to its message. */
export function writeDefine({ requests, replies, pushes, unused }: Ids): string {
  const received = [...replies, ...pushes]
  return `import type { Proto } from './Proto.ts'

/** Request ids by name. */
export const CSProtos = ${block([...requests, ...unused], ({ name, id }) => `${name}: ${id},`)} as const

/** The names in CSProtos that can be sent. */
export type RequestName = Exclude<keyof typeof CSProtos, ${unused.map(({ name }) => `'${name}'`).join(' | ') || 'never'}>

/** Reply and push ids by name. */
export const SCProtos = ${block(received, ({ name, id }) => `${name}: ${id},`)} as const

/** Reply ids by request id. */
export const ProtoIdMap = ${block(replies, ({ id }) => `${id - 1}: ${id},`)} as const

/** Requests by their id. */
export interface RequestOf ${block(requests, ({ id, className }) => `${id}: Proto.${className}`)}

/** Replies by the id of their request. */
export interface ReplyOf ${block(replies, ({ id, className }) => `${id - 1}: Proto.${className}`)}

/** What can arrive unasked, by its own id: pushes, and replies too. */
export interface PushOf ${block(received, ({ id, className }) => `${id}: Proto.${className}`)}

/** Every message by its own id. */
export interface MessageOf extends RequestOf, PushOf {}
`
}

/** Writes what only the codec needs, so that the client can load it later than the ids. */
export function writeDescriptor(root: Root, { requests, replies, pushes }: Ids): string {
  return `export const descriptor: string = '${JSON.stringify(root.toJSON())}'

/** Names of the message classes by id. */
export const ProtoTypeMap = ${block([...requests, ...replies, ...pushes], ({ id, className }) => `${id}: '${className}',`)} as const
`
}

function block<Entry>(list: Entry[], line: (entry: Entry) => string): string {
  return `{\n${list.map(entry => `  ${line(entry)}\n`).join('')}}`
}
