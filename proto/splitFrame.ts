/** Takes the bytes of one WebSocket message apart; `decodeBody` reads the body. */
export interface Frame {
  id: number
  body: Uint8Array
}

/** Nothing for bytes that are too few to hold an id. */
export function splitFrame(bytes: Uint8Array): Frame | undefined {
  return bytes.length < 2 ? undefined : { id: (bytes[0] << 8) | bytes[1], body: bytes.subarray(2) }
}
