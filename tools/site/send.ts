/** Answers with a file's content: compressed where that helps, and not at all where the browser has it already. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { hashOf } from '../common/hashOf.ts'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
}

export async function send(
  request: IncomingMessage,
  response: ServerResponse,
  name: string,
  body: string | Uint8Array,
) {
  const type = TYPES[extname(name)] ?? 'text/plain; charset=utf-8'
  const headers = {
    'Content-Type': type,
    'Cache-Control': 'no-cache',
    ETag: `W/"${hashOf(body)}"`,
    Vary: 'Accept-Encoding',
  }
  if (request.headers['if-none-match'] === headers.ETag) return void response.writeHead(304, headers).end()

  const compress = /^(text|application)/.test(type) && /\bgzip\b/.test(request.headers['accept-encoding'] ?? '')
  if (compress) response.writeHead(200, { ...headers, 'Content-Encoding': 'gzip' }).end(await promisify(gzip)(body))
  else response.writeHead(200, headers).end(body)
}
