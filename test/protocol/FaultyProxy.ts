/** Stands between clients and a game server, and delays, swallows, damages or cuts what passes. */
import { once } from 'node:events'
import { createServer, type IncomingMessage } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Duplex } from 'node:stream'
import { setTimeout as sleep } from 'node:timers/promises'
import { WebSocket, WebSocketServer } from 'ws'

type Message = Uint8Array | string

export class FaultyProxy {
  /** Milliseconds by which each message of the server is late. */
  delay = 0
  /** What a client gets in place of a frame of the server: nothing, other bytes, or several messages. */
  alter: (frame: Buffer, id: number) => Message[] = frame => [frame]
  /** New connections are neither accepted nor turned down. */
  hangs = false
  /** For each connection, the ids of the requests that have reached the server. */
  readonly requests: number[][] = []

  private readonly http = createServer().on('upgrade', this.upgrade.bind(this))
  private readonly acceptor = new WebSocketServer({ noServer: true })
  private readonly lines = new Set<Duplex>()
  private readonly dead = new WeakSet<Duplex>()

  /** `server` is host and port; it can be changed, as for a server that was started again. */
  constructor(public server: string) {}

  /** Gives the host and port that clients use. */
  async listen() {
    await once(this.http.listen(0, '127.0.0.1'), 'listening')
    return `127.0.0.1:${(this.http.address() as AddressInfo).port}`
  }

  /** Breaks the present connections off. */
  cut() {
    for (const line of this.lines) line.destroy()
  }

  /** The present connections carry nothing any more, not even their end: a phone has changed networks. */
  silence() {
    for (const line of this.lines) this.dead.add(line.pause())
  }

  close() {
    this.http.close()
    this.cut()
  }

  private upgrade(request: IncomingMessage, line: Duplex, head: Buffer) {
    this.lines.add(line)
    line.on('error', () => {}).on('close', () => this.lines.delete(line))
    if (this.hangs) return
    // By this header the login reply names the proxy as the game server.
    const server = new WebSocket(`ws://${this.server}${request.url}`, { headers: { host: request.headers.host } })
    server.on('error', () => line.destroy())
    server.on('open', () => this.acceptor.handleUpgrade(request, line, head, client => this.join(client, server, line)))
    line.on('close', () => server.terminate())
  }

  private join(client: WebSocket, server: WebSocket, line: Duplex) {
    const requests: number[] = []
    this.requests.push(requests)
    let passed = Promise.resolve()
    const inTurn = (pass: () => void) => {
      passed = Promise.all([passed, sleep(this.delay)]).then(() => (this.dead.has(line) ? undefined : pass()))
    }
    client.on('message', (frame: Buffer) => {
      requests.push(frame.readUint16BE())
      server.send(frame)
    })
    server.on('message', (frame: Buffer) =>
      inTurn(() => {
        for (const message of this.alter(frame, frame.readUint16BE())) client.send(message)
      }),
    )
    server.on('close', () => inTurn(() => client.close()))
  }
}
