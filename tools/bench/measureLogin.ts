/** Ten logins: how long the replies and the village take after the tap on the button, and what they leave behind. */
import type { Player } from '../browser/Player.ts'
import { leftBehind } from './leftBehind.ts'
import type { Measurement } from './Measurement.ts'
import { memoryOf } from './memoryOf.ts'

const ROUNDS = 10
/** Megabytes. It is meant to be none, but pools of what is drawn grow a little, and each login brings other villagers. */
const GROWTH = 1

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]

/** The player is in the game, before and after. */
export async function measureLogin(player: Player, account: string): Promise<Measurement[]> {
  const { page } = player
  const rounds = []
  const kept = []
  while (rounds.length < ROUNDS) {
    await player.logOut()
    if (rounds.length === 0 || rounds.length === ROUNDS - 1) kept.push(await leftBehind(page))
    await player.fillIn(account)
    const watch = await page.evaluateHandle(watchReplies)
    await player.tap('LoginWin', 'btnLogin')
    const replies = await watch.evaluate(({ result }) => result)
    await watch.dispose()
    const start = performance.now()
    await player.isInGame()
    rounds.push({ replies, village: replies + performance.now() - start, ...(await memoryOf(page)) })
  }
  const [first, last] = [rounds[0], rounds[ROUNDS - 1]]
  const growth = kept[1] - kept[0]
  const course = (of: 'script' | 'textures') => `${first[of].toFixed(0)} → ${last[of].toFixed(0)} MB`
  const remark = `with compiled code and the cache of five minutes: ${course('script')}, textures ${course('textures')}`
  return [
    { what: 'Login to the last first reply', value: median(rounds.map(one => one.replies)), unit: 'ms', budget: 300 },
    { what: 'Login to the village', value: median(rounds.map(one => one.village)) / 1000, unit: 's', budget: 3 },
    { what: `Data left behind by ${ROUNDS} logins`, value: growth, unit: 'MB', budget: GROWTH, remark },
  ]
}

/** Runs in the page. No frames are drawn meanwhile: without a graphics card they would be all that is measured. */
async function watchReplies() {
  const { Engine } = await import('/src/engine/index.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType } = await import('/src/core/Define.ts')
  const SILENCE = 1000
  Engine.pause()
  const result = new Promise<number>(resolve => {
    const seen = { tap: 0, timer: 0 }
    addEventListener('pointerup', () => Object.assign(seen, { tap: performance.now() }), { once: true, capture: true })
    const onReply = () => {
      const soFar = performance.now() - seen.tap
      clearTimeout(seen.timer)
      seen.timer = window.setTimeout(() => resolve(soFar), SILENCE)
    }
    EventManager.regEvent(EventType.NetworkReceive, onReply, seen)
  })
  return { result: result.finally(() => Engine.resume()) }
}
