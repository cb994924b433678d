/** The pages and scripts of the site: compiled once, or live from the sources. */
import type { IncomingMessage, ServerResponse } from 'node:http'

export interface Client {
  serve(request: IncomingMessage, response: ServerResponse, path: string): void
  close?(): Promise<void>
}
