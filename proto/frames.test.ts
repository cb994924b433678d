/** The bytes on the wire, and the checks on both ways. */
import { expect, test } from 'vitest'
import { decodeBody } from './decodeBody.ts'
import { encodeFrame } from './encodeFrame.ts'
import { CSProtos, SCProtos } from './generated/ProtoDefine.ts'
import { splitFrame } from './splitFrame.ts'

test('a frame is the id, big-endian, and the body', () => {
  // 0x044f is the id 1103. 0x08 opens field 1 as a varint, and 0xac 0x02 is 44 + 2 * 128 = 300.
  // 0x12 opens field 2 with a length, here 1, and 0x61 is "a".
  const bytes = Uint8Array.of(0x04, 0x4f, 0x08, 0xac, 0x02, 0x12, 0x01, 0x61)
  expect(encodeFrame(CSProtos.PlayerInfo, { roleId: 300, roleToken: 'a' })).toEqual(bytes)
  expect(splitFrame(bytes)).toEqual({ id: 1103, body: bytes.subarray(2) })
})

test('records come out plain and whole, with int64 as numbers', () => {
  // Both numbers need more than 32 bits, so they would not compare equal if the library returned
  // Long objects.
  const change = { itemNum: Number.MAX_SAFE_INTEGER, changeNum: -5e9 }
  const frame = encodeFrame(SCProtos.ItemChange, { itemsChange: [change] })
  expect(decodeBody(SCProtos.ItemChange, frame.subarray(2))).toStrictEqual({
    itemsChange: [{ ...change, itemId: 0, itemNo: 0, endTime: 0 }],
    changeType: 0,
  })
})

test('a wrapper that holds 0 differs from none', () => {
  const frame = encodeFrame(SCProtos.UpdatePlayerInfo, { roleData: { exp: { value: 0 } } })
  const { roleData } = decodeBody(SCProtos.UpdatePlayerInfo, frame.subarray(2))
  expect(roleData).toMatchObject({ exp: { value: 0 }, level: null, photos: [] })
})

// `toThrow` looks for a part of the message, so the class name in front can be left out. 2 ** 31
// is refused because `| 0` turns it into -2147483648.
test.each<[object, string]>([
  [{ changeType: '1' }, 'changeType: int32 expected'],
  [{ changeType: 1.5 }, 'changeType: int32 expected'],
  [{ changeType: 2 ** 31 }, 'changeType: int32 expected'],
  [{ changetype: 1 }, 'changetype: no such field'],
  [{ itemsChange: {} }, 'itemsChange: list expected'],
  [{ itemsChange: [null] }, 'record expected'],
  [{ itemsChange: [{ itemNum: 2 ** 53 }] }, 'itemNum: int64 expected'],
])('%j is not encoded', (message, mistake) => {
  expect(() => encodeFrame(SCProtos.ItemChange, message)).toThrow(mistake)
})

// The first three are caught in `toRecord`, where the library has set the field aside as unknown
// although the class has its number. The fourth decodes, to 2^63 - 1 from nine varint bytes, and
// `findMistake` refuses it. The last fails in the library's reader: five bytes are announced and
// one follows.
test.each([
  ['a text for a number', [0x12, 0x01, 0x61], 'changeType'],
  ['a number for a record', [0x08, 0x01], 'itemsChange'],
  ['a wrong type further in', [0x0a, 0x02, 0x12, 0x00], 'itemNo'],
  ['a number beyond 2^53', [0x0a, 0x0a, 0x18, ...Array(8).fill(0xff), 0x7f], 'itemNum'],
  ['a length beyond its end', [0x0a, 0x05, 0x08], 'out of range'],
])('a body with %s is not decoded', (_, body, mistake) => {
  expect(() => decodeBody(SCProtos.ItemChange, Uint8Array.from(body))).toThrow(mistake)
})

test('fields of a newer sender are skipped', () => {
  // Tag 0x48 is field 9, which the class doesn't have. It stands first to show that reading goes
  // on behind it.
  expect(decodeBody(CSProtos.SystemTime, Uint8Array.of(0x48, 0x01, 0x08, 0x02))).toEqual({ clientTime: 2 })
})
