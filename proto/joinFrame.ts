/** Makes the bytes of one WebSocket message: the id (16 bits, big-endian), then the body. */
export function joinFrame(id: number, body: Uint8Array): Uint8Array<ArrayBuffer> {
  const frame = new Uint8Array(2 + body.length)
  frame[0] = id >> 8
  frame[1] = id & 0xff
  frame.set(body, 2)
  return frame
}
