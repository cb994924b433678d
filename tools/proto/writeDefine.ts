/** Writes the tables of ids, and the types that lead from an id to its message. */
import type { Ids } from './readIds.ts'

/**
 * The tables keyed by request are built from the replies alone: readIds throws unless each reply's
 * id is one above that of the request with its name. So a reply 1002 gives `1001: 1002,`, and a
 * request answered by a push gets no line there.
 */
export function writeDefine({ requests, replies, pushes, unused }: Ids): string {
  const received = [...replies, ...pushes]
  const all = [...requests, ...received]
  // Without unused names, Exclude gets `never`, which takes nothing away; an empty second argument
  // wouldn't compile.
  return `import type { Proto } from './Proto.ts'

/** Request ids by name. */
export const CSProtos = ${block([...requests, ...unused], ({ name, id }) => `${name}: ${id},`)} as const

/** The names in CSProtos that can be sent. */
export type RequestName = Exclude<keyof typeof CSProtos, ${unused.map(({ name }) => `'${name}'`).join(' | ') || 'never'}>

/** Reply and push ids by name. */
export const SCProtos = ${block(received, ({ name, id }) => `${name}: ${id},`)} as const

/** Reply ids by request id. */
export const ProtoIdMap = ${block(replies, ({ id }) => `${id - 1}: ${id},`)} as const

/** Names of the message classes by id. */
export const ProtoTypeMap = ${block(all, ({ id, className }) => `${id}: '${className}',`)} as const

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

/**
 * An empty list gives `{`, a line break and `}`, which is valid both as an object and as the body
 * of an interface.
 */
function block<Entry>(list: Entry[], line: (entry: Entry) => string): string {
  return `{\n${list.map(entry => `  ${line(entry)}\n`).join('')}}`
}
