/** A phone takes the game to the background for hours. Back again, the screen tells the truth. */
import { expect, test } from 'vitest'
import { beginFriendship } from '../server/features/friend/friendships.ts'
import { enterVillage } from './browser/enterVillage.ts'

const HOUR = 3600

test('after a day in the background the open window is up to date, at the price of a few requests', async () => {
  const { page, player, role, pass, server } = await enterVillage({ level: 10 })
  const ben = await server.play('ben')
  await role(each => beginFriendship(each, ben.roleId))
  await ben.client.close()
  await pass(2 * HOUR)
  await player.open('FriendWin')
  await player.reads('2小时前')

  await page.evaluate(setHidden, true)
  server.clock.time += 24 * HOUR
  const requests = await page.evaluateHandle(countRequests)
  await page.evaluate(setHidden, false)
  await player.reads('1天前')
  expect(await requests.evaluate(({ count }) => count)).toBeLessThan(8)
})

/** Runs in the page. */
function setHidden(hidden: boolean) {
  Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
  document.dispatchEvent(new Event('visibilitychange'))
}

/** Runs in the page. */
function countRequests() {
  const { send } = WebSocket.prototype
  const sent = { count: 0 }
  WebSocket.prototype.send = function (frame) {
    sent.count++
    send.call(this, frame)
  }
  return sent
}
