/** A short name for any content. */
import { createHash } from 'node:crypto'

export function hashOf(...parts: (string | Uint8Array)[]) {
  const hash = createHash('sha1')
  for (const part of parts) hash.update(part).update('\0')
  return hash.digest('hex').slice(0, 20)
}
