/** Reads the lists of `ProtoDefine.proto` and checks the rules that ids follow. */
import type { Root } from 'protobufjs'

export interface Declared {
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
