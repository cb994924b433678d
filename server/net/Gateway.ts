/** Takes WebSocket upgrades and connects each to the service of its path. */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { Connection } from './Connection.ts'
import type { Service } from './requests.ts'

const SOCKET_OPTIONS = {
  noServer: true,
  clientTracking: false,
  /** Bytes of a request; the largest honest ones are chat lines and lists of ids. */
  maxPayload: 16 * 1024,
  /** One message of a connection in each round of the event loop, however many came in one packet. */
  allowSynchronousEvents: false,
  /** Milliseconds for which a client that was sent away can go on sending. */
  closeTimeout: 1000,
}
/** Milliseconds of silence after which the system asks whether the other end is still there. */
const KEEP_ALIVE = 60_000

/** Where the two WebSocket services listen. The client knows the first; the login reply tells it the second. */
export const PATHS = { login: '/test_websocket', game: '/game_websocket' } as const

export class Gateway {
  private readonly sockets = new WebSocketServer(SOCKET_OPTIONS)
  private readonly connections = new Set<Connection>()

  constructor(private readonly services: Record<string, Service>) {}

  handle(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    const [path] = (request.url ?? '').split('?')
    if (!Object.hasOwn(this.services, path)) return false
    request.socket.setKeepAlive(true, KEEP_ALIVE)
    this.sockets.handleUpgrade(request, socket, head, webSocket => this.accept(webSocket, request, this.services[path]))
    return true
  }

  async close() {
    this.sockets.close()
    for (const connection of this.connections) connection.drop()
    await Promise.all([...this.connections].map(connection => connection.ended))
  }

  private async accept(socket: WebSocket, request: IncomingMessage, service: Service) {
    const connection = new Connection(socket, peerOf(request), service)
    this.connections.add(connection)
    await connection.ended
    this.connections.delete(connection)
    service.forget?.(connection)
  }
}

/** Where the client is, and by which address it has found the server. */
export interface Peer {
  address: string
  /** Such as "ws://192.168.1.5:8888". The client's own claim: good only for telling it back. */
  serverOrigin: string
}

function peerOf({ headers, socket }: IncomingMessage): Peer {
  const isSecure = 'encrypted' in socket || headers['x-forwarded-proto'] === 'https'
  const host = headers.host ?? `localhost:${socket.localPort}`
  return { address: socket.remoteAddress ?? '', serverOrigin: `${isSecure ? 'wss' : 'ws'}://${host}` }
}
