/** The whole catalogue: what other people's clients rely on, and that every class gets through the codec. */
import protobuf, { type Field, type Type } from 'protobufjs/light.js'
import { expect, test } from 'vitest'
import { decodeBody } from './decodeBody.ts'
import { encodeFrame } from './encodeFrame.ts'
import { ProtoTypeMap } from './generated/descriptor.ts'
import { CSProtos, type MessageOf, ProtoIdMap, SCProtos } from './generated/ProtoDefine.ts'
import { messageClass } from './messageClass.ts'

type Id = keyof MessageOf

test('ids keep their names, classes and replies', async () => {
  const classes: Record<number, string> = ProtoTypeMap
  const replies: Record<number, number> = ProtoIdMap
  const lines = [
    ...Object.entries(CSProtos).map(([name, id]) => `${id} cs ${name} ${classes[id]} -> ${replies[id] ?? 'none'}`),
    ...Object.entries(SCProtos).map(([name, id]) => `${id} sc ${name} ${classes[id]}`),
  ]
  // Sorting makes the snapshot independent of the order in which the ids were generated. It sorts
  // as text, so 1103 would stand before 200.
  await expect(`${lines.sort().join('\n')}\n`).toMatchFileSnapshot('catalogue.snap')
})

test('every reply can refuse, in one field', () => {
  const codesOf = (id: number) => ['errorCode', 'errCode'].filter(name => messageClass(id)!.fields[name])
  // A reply with both fields fails like one with neither, and the ids at fault show up in the
  // comparison with the empty list.
  expect(Object.values(ProtoIdMap).filter(id => codesOf(id).length !== 1)).toEqual([])
})

test('every message comes back as it was sent, with all fields filled', () => {
  for (const id of Object.keys(ProtoTypeMap).map(Number) as Id[]) {
    const message = filled(messageClass(id)!)
    // `subarray(2)` drops the id, which `decodeBody` takes separately. The strict comparison also
    // tells a field that is missing from one that is undefined.
    expect(decodeBody(id, encodeFrame(id, message).subarray(2)), ProtoTypeMap[id]).toStrictEqual(message)
  }
})

/**
 * Nested classes are filled by way of `sample`, so a class that contained itself would recurse
 * without end.
 */
function filled(type: Type): object {
  const entry = (field: Field) => (field.repeated ? [sample(field, 1), sample(field, -1)] : sample(field, 1))
  return Object.fromEntries(type.fieldsArray.map(field => [field.name, entry(field)]))
}

/** Near the limits of its type, and different for each field of a record. */
function sample({ resolvedType, type, id }: Field, sign: number): unknown {
  if (resolvedType instanceof protobuf.Type) return filled(resolvedType)
  // Subtracting the field's id keeps neighbours apart, so swapped fields don't go unnoticed: field
  // 1 of type int32 gets 2147483647, field 2 gets 2147483646. A scalar type without an entry here
  // gives undefined, which doesn't come back as it was sent, so a new type in the catalogue needs
  // its own sample.
  const samples: Record<string, unknown> = {
    int32: sign * (2 ** 31 - id),
    int64: sign * (2 ** 53 - id),
    string: `村🌾${sign * id}`,
    bytes: Uint8Array.of(0, 255, id),
  }
  return samples[type]
}
