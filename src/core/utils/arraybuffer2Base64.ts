/** The Base64 text of bytes. */
export function arraybuffer2Base64(bytes: ArrayBuffer | Uint8Array) {
  return btoa(Array.from(new Uint8Array(bytes), byte => String.fromCharCode(byte)).join(''))
}
