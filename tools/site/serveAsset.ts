/** Answers a request for a baked file, baking it first when it is missing or out of date. */
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Baker } from '../bake/Baker.ts'
import { send } from './send.ts'

/** No part of the name begins with a dot, so nothing outside the folder can be named. */
const FILE_NAME = /^((?:[\w-]+\/)*[\w-]+)(?:\.[\w-]+)+$/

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
