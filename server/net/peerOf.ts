/** Reads from an upgrade request where the client is, and by which address it has found the server. */
import type { IncomingMessage } from 'node:http'

export interface Peer {
  address: string
  /** Such as "ws://192.168.1.5:8888". The client's own claim: good only for telling it back. */
  serverOrigin: string
}

export function peerOf({ headers, socket }: IncomingMessage): Peer {
  const isSecure = 'encrypted' in socket || headers['x-forwarded-proto'] === 'https'
  const host = headers.host ?? `localhost:${socket.localPort}`
  return { address: socket.remoteAddress ?? '', serverOrigin: `${isSecure ? 'wss' : 'ws'}://${host}` }
}
