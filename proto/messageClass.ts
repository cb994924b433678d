/** Finds the class of a message id; the classes are made when the first one is needed. */
import protobuf, { type Root, type Type } from 'protobufjs/light.js'
import { descriptor, ProtoTypeMap } from './generated/descriptor.ts'

let classes: Map<number, Type> | undefined

export function messageClass(id: number): Type | undefined {
  classes ??= classesById(loadRoot())
  return classes.get(id)
}

function loadRoot(): Root {
  // Without its Long class the library reads int64 as plain numbers.
  Object.assign(protobuf.util, { Long: null })
  protobuf.configure()
  const root = protobuf.Root.fromJSON(JSON.parse(descriptor))
  root.resolveAll()
  return root
}

function classesById(root: Root): Map<number, Type> {
  return new Map(Object.entries(ProtoTypeMap).map(([id, name]) => [Number(id), root.lookupType(`.${name}`)]))
}
