/** Reads bytes as a plain record with every field of a class: those left out are 0, "", an empty list or null. */
import protobuf, { type Field, type Type } from 'protobufjs/light.js'
import { findMistake } from './findMistake.ts'

type Decoded = Record<string, unknown> & { $unknowns?: Uint8Array[] }

/** Throws when the bytes don't fit the class. Fields that a newer sender has added are skipped. */
export function decodeRecord(type: Type, body: Uint8Array): object {
  const reader = protobuf.Reader.create(body)
  reader.discardUnknown = false

  const record = toRecord(type, type.decode(reader))
  const mistake = findMistake(type, record)
  if (mistake) throw new Error(mistake)
  return record
}

function toRecord(type: Type, decoded: Decoded): object {
  // The library sets a field of the wrong type aside as unknown, and it would then be read as 0.
  for (const unknown of decoded.$unknowns ?? []) {
    const field = type.fieldsById[protobuf.Reader.create(unknown).uint32() >>> 3]
    if (field) throw new Error(`${type.name}.${field.name}: ${field.type} expected`)
  }
  const record: Record<string, unknown> = {}
  for (const field of type.fieldsArray) {
    const value = decoded[field.name]
    record[field.name] = field.repeated ? (value as unknown[]).map(each => toValue(field, each)) : toValue(field, value)
  }
  return record
}

function toValue(field: Field, value: unknown): unknown {
  if (field.resolvedType instanceof protobuf.Type) return value ? toRecord(field.resolvedType, value as Decoded) : null
  return field.type === 'bytes' ? new Uint8Array(value as ArrayLike<number>) : value
}
