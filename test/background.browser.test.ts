/** A phone takes the game to the background, and sometimes its graphics memory too. Back again, the screen tells the truth. */
import type { Page } from 'playwright-core'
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

test('after a lost graphics context, village and window look the same', async () => {
  const { page, player } = await enterVillage({ level: 10 }, { blind: false })
  await player.open('Task')
  await page.evaluate(async () => (await import('/src/engine/index.ts')).Engine.pause())
  const before = await restingFrame(page)
  await page.evaluate(async () => {
    const { Engine } = await import('/src/engine/index.ts')
    const context = Engine.renderer.gl.getExtension('WEBGL_lose_context')!
    const restored = new Promise(resolve => Engine.renderer.canvas.addEventListener('webglcontextrestored', resolve))
    context.loseContext()
    Engine.step(0)
    setTimeout(() => context.restoreContext(), 100)
    await restored
  })
  expect((await restingFrame(page)) === before).toBe(true)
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

/** The picture that stays once all its parts have arrived. */
async function restingFrame(page: Page) {
  for (let last = ''; ; await page.waitForTimeout(1500)) {
    const frame = await page.evaluate(drawFrame)
    if (frame === last) return frame
    last = frame
  }
}

/** Runs in the page. */
async function drawFrame() {
  const { Engine } = await import('/src/engine/index.ts')
  Engine.redraw()
  Engine.step(0)
  return Engine.renderer.canvas.toDataURL()
}
