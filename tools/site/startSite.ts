/** Page, assets and game server on one port. */
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { withProgress } from '../common/runTool.ts'
import { compiledClient } from './compiledClient.ts'
import { serveAsset } from './send.ts'
import { Workshop } from './Workshop.ts'

const ASSETS = '/assets/'

interface SiteOptions {
  /** 0 takes any free one. */
  port?: number
  host?: string
  dataFolder: string
  timeZone?: string
  purchases?: 'free' | 'off'
  /** For tests: a cheaper password hash, as a power of two. */
  passwordCost?: number
  /** Serves the sources instead of the compiled client. */
  development?: boolean
  /** In development: the page follows every edit. */
  watch?: boolean
}

export async function startSite({
  port = 0,
  host = '127.0.0.1',
  dataFolder,
  timeZone,
  purchases,
  passwordCost,
  development = false,
  watch = false,
}: SiteOptions) {
  const workshop = new Workshop()
  const mistakes = await withProgress('Reading screens, tables and drawings', workshop.mistakes())
  if (mistakes && !development) {
    workshop.close()
    throw new Error('Mend the mistakes above, then start again.')
  }

  const server = createServer()
  // Loaded only now: the server is made of generated code too, and only development needs Vite every time.
  const [client, game] = await Promise.all([
    development
      ? import('./liveClient.ts').then(({ liveClient }) => liveClient(server, workshop, watch))
      : withProgress('Compiling the client', compiledClient()),
    import('../../server/createGameServer.ts').then(({ createGameServer }) =>
      createGameServer({ dataFolder, timeZone, purchases, passwordCost, development }),
    ),
  ])

  server.on('request', (request, response) => {
    const [path] = request.url!.split('?')
    if (game.handleRequest(request, response)) return
    if (path.startsWith(ASSETS)) serveAsset(request, response, path.slice(ASSETS.length), workshop.baker)
    else client.serve(request, response, path)
  })
  server.on('upgrade', (request, socket, head) => {
    const isLiveReload = development && request.headers['sec-websocket-protocol']?.startsWith('vite-')
    if (!isLiveReload && !game.handleUpgrade(request, socket, head)) socket.destroy()
  })

  async function close() {
    workshop.close()
    await Promise.all([client.close?.(), game.close()])
    server.close().closeAllConnections()
  }

  await once(server.listen(port, host), 'listening').catch(async error => {
    await close()
    throw error.code === 'EADDRINUSE'
      ? new Error(`Port ${port} is taken. Choose another: npm start -- --port ${port + 1}`)
      : error
  })
  return { address: addressOf(server.address() as AddressInfo), workshop, close }
}

function addressOf({ address, port }: AddressInfo) {
  const host = ['0.0.0.0', '::'].includes(address) ? '127.0.0.1' : address
  return `http://${host.includes(':') ? `[${host}]` : host}:${port}`
}

/** A site on any free port whose players are thrown away afterwards: for tests, pictures and measurements. */
export async function startTrialSite(options: Pick<SiteOptions, 'development' | 'passwordCost'>) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const site = await startSite({ dataFolder, purchases: 'free', ...options })
  return { ...site, close: () => site.close().finally(() => rmSync(dataFolder, { recursive: true, force: true })) }
}

/** The pages and scripts of the site: compiled once, or live from the sources. */
export interface Client {
  serve(request: IncomingMessage, response: ServerResponse, path: string): void
  close?(): Promise<void>
}
