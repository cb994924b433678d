/** How long it takes from the tap on the login button to the last reply that the client asks for by itself. */
import type { Browser } from 'playwright-core'
import { Player } from '../../test/browser/Player.ts'
import { startTrialSite } from '../site/startTrialSite.ts'
import type { Measurement } from './Measurement.ts'
import { visit } from './visit.ts'

const ROUNDS = 5

/** It takes a development site of its own, where modules can be reached by their paths. */
export async function measureLogin(browser: Browser): Promise<Measurement[]> {
  const site = await startTrialSite({ development: true })
  const page = await visit(browser, site.address)
  try {
    const player = await Player.at(page)
    await player.register('bench')
    const rounds = []
    while (rounds.length < ROUNDS) {
      await player.isInGame()
      await player.logOut()
      await player.fillIn('bench')
      const watch = await page.evaluateHandle(watchReplies)
      await player.tap('LoginWin', 'btnLogin')
      rounds.push(await watch.evaluate(({ result }) => result))
    }
    const { time, replies } = rounds.sort((a, b) => a.time - b.time)[ROUNDS >> 1]
    return [
      { what: 'Login to the last first reply', value: time, unit: 'ms', budget: 300, remark: `${replies} replies` },
    ]
  } finally {
    await Promise.all([page.close(), site.close()])
  }
}

/** Runs in the page. No frames are drawn meanwhile: without a graphics card they would be all that is measured. */
async function watchReplies() {
  const { Engine } = await import('/src/engine/index.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType } = await import('/src/core/Define.ts')
  const SILENCE = 1000
  Engine.pause()
  const result = new Promise<{ time: number; replies: number }>(resolve => {
    const seen = { tap: 0, replies: 0, timer: 0 }
    addEventListener('pointerup', () => Object.assign(seen, { tap: performance.now() }), { once: true, capture: true })
    const onReply = () => {
      const soFar = { time: performance.now() - seen.tap, replies: ++seen.replies }
      clearTimeout(seen.timer)
      seen.timer = window.setTimeout(() => resolve(soFar), SILENCE)
    }
    EventManager.regEvent(EventType.NetworkReceive, onReply, seen)
  })
  return { result: result.finally(() => Engine.resume()) }
}
