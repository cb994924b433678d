/** Answers with files: as they are, or baked first. */
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import type { Baker } from '../bake/Baker.ts'
import { hashOf } from '../common/files.ts'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
}

/** No part of the name begins with a dot, so nothing outside the folder can be named. */
const FILE_NAME = /^((?:[\w-]+\/)*[\w-]+)(?:\.[\w-]+)+$/

/** Answers with a file's content: compressed where that helps, and not at all where the browser has it already. */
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

/** Answers a request for a baked file, baking it first when it is missing or out of date. */
export async function serveAsset(request: IncomingMessage, response: ServerResponse, file: string, baker: Baker) {
  const path = FILE_NAME.exec(file)?.[1]
  if (!path) return void response.writeHead(404).end()
  try {
    await baker.listed
    await baker.bake(path)
  } catch (error) {
    if (!baker.isClosed) console.error((error as Error).message)
    return void response.writeHead(500).end()
  }
  const isCatalog = file === 'catalog.json'
  const body = isCatalog ? JSON.stringify(baker.catalog) : await readFile(join(baker.folder, file)).catch(() => {})
  if (body === undefined) response.writeHead(404).end()
  else await send(request, response, file, body)
}
