/** Puts the game server on a free port by itself, with cheap password hashes. */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createGameServer, type GameServerOptions } from '../../server/createGameServer.ts'

export async function listen(options: GameServerOptions): Promise<{ port: number; close(): Promise<void> }> {
  const game = createGameServer({ passwordCost: 4, ...options })
  const http = createServer(
    (request, response) => game.handleRequest(request, response) || response.writeHead(404).end(),
  )
  http.on('upgrade', (request, socket, head) => game.handleUpgrade(request, socket, head) || socket.destroy())
  await once(http.listen(0, '127.0.0.1'), 'listening')
  return {
    port: (http.address() as AddressInfo).port,
    async close() {
      http.close().closeAllConnections()
      await game.close()
    },
  }
}
