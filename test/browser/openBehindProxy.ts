/** Opens the game at its login window, with a faulty proxy between its sockets and the server. */
import { inject, onTestFinished } from 'vitest'
import { Player } from '../../tools/browser/Player.ts'
import { FaultyProxy } from '../protocol/FaultyProxy.ts'
import { openPage } from './openPage.ts'

export async function openBehindProxy(server = new URL(inject('site')).host) {
  const proxy = new FaultyProxy(server)
  onTestFinished(() => proxy.close())
  const player = await Player.at(await openPage('/', { blind: true }))
  await player.page.evaluate(
    host => {
      globalThis.WebSocket = new Proxy(WebSocket, {
        construct: (Socket, [url]) => new Socket(url.replace(location.host, host)),
      })
    },
    await proxy.listen(),
  )
  return { player, proxy }
}
