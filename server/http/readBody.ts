/** Reads the text of a request, and gives nothing for one that is too long or breaks off. */
import type { IncomingMessage } from 'node:http'

export function readBody(request: IncomingMessage, mostBytes: number): Promise<string | undefined> {
  return new Promise(resolve => {
    const chunks: Buffer[] = []
    let bytes = 0
    request.on('data', (chunk: Buffer) => {
      bytes += chunk.length
      if (bytes > mostBytes) resolve(undefined)
      else chunks.push(chunk)
    })
    request.on('end', () => resolve(Buffer.concat(chunks).toString()))
    request.on('error', () => resolve(undefined))
  })
}
