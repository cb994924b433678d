/** Tweens on a clock that the test owns. */
import { expect, test, vi } from 'vitest'
import { Node } from '../scene/Node.ts'
import { Tweens } from './Tweens.ts'
import { type Tween, tween, tweenValue } from './tween.ts'

const point = (x: number, y: number) => ({ x, y })
/**
 * Each row spends its whole time in a single update, so what a step leaves over has to flow on. In
 * the first row 2.25 seconds make one up to 10, one of waiting and a quarter of the way back: 10 *
 * 0.75 + 0 * 0.25 = 7.5.
 */
const cases: [string, (moving: Tween<Node>) => Tween<Node>, seconds: number, x: number, y: number][] = [
  ['time left over goes to the next step', it => it.to(1, { x: 10 }).wait(1).to(1, { x: 0 }), 2.25, 7.5, 0],
  ['side by side', it => it.parallel(tween(it.target).to(2, { x: 8 }), tween(it.target).to(1, { y: 6 })), 1.5, 6, 6],
  ['after the longer one', it => it.parallel(tween({}).wait(2), tween({}).wait(1)).to(1, { x: 4 }), 2.5, 2, 0],
  ['for ever', it => it.to(1, { x: 4 }).to(1, { x: 0 }).repeat(), 100.5, 2, 0],
  ['twice', it => it.to(1, { x: 4 }).to(1, { x: 1 }).repeat(2), 100.5, 1, 0],
  ['endless rounds without time', it => it.to(0, { x: 3 }).repeat(), 1, 3, 0],
  ['cubicOut', it => it.to(1, { x: 8 }, 'cubicOut'), 0.5, 7, 0],
  ['quartInOut', it => it.to(1, { x: 32 }, 'quartInOut'), 0.75, 31, 0],
  ['circIn', it => it.to(1, { x: 10 }, 'circIn'), 0.6, 2, 0],
  ['circOut', it => it.to(1, { x: 10 }, 'circOut'), 0.4, 8, 0],
  ['a curve', it => it.bezierTo(2, [point(0, 8), point(8, 8), point(8, 0)]), 1, 4, 6],
  ['a jump', it => it.jump(1, 32), 0.5, 0, 32],
]

test.each(cases)('%s', (_, build, seconds, x, y) => {
  const node = new Node()
  build(tween(node)).start()
  Tweens.update(seconds)
  // The endless rows would go on in the shared `Tweens` without this. The further 0.1 seconds
  // prove that a stopped tween leaves its node alone.
  Tweens.stopAll(node)
  Tweens.update(0.1)
  expect([node.x, node.y]).toEqual([expect.closeTo(x), expect.closeTo(y)])
})

test('a second is over after thirty frames, exactly at the end value', () => {
  const node = new Node()
  const done = vi.fn()
  tween(node).to(1, { scale: 0.1 }).call(done).start()
  // Thirty times 1 / 30 may miss 1 by a rounding error, yet the last frame has to count as the
  // end. There `from * 0 + 0.1 * 1` gives exactly 0.1, which is why the check needs no tolerance.
  for (let frame = 0; frame < 30; frame++) Tweens.update(1 / 30)
  expect([node.scaleY, done.mock.calls.length]).toEqual([0.1, 1])
})

test.each<[string, (node: Node) => void]>([
  ['stops it', node => Tweens.stopAll(node)],
  ['destroys its node', node => node.destroy()],
  ['throws', () => JSON.parse('')],
])('nothing follows a callback that %s', (_, callback) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const node = new Node()
  tween(node)
    .call(() => callback(node))
    .to(1, { x: 5 })
    .start()
  // The callback takes no time, so without the stop this same update would already bring x to 2.5,
  // and the next one to 5.
  Tweens.update(0.5)
  Tweens.update(0.5)
  expect(node.x).toBe(0)
  vi.restoreAllMocks()
})

test('a new count ends the running one with its final value, and may be started by its end', () => {
  const text = {}
  const seen: unknown[] = []
  const count = (from: number, to: number, onEnd?: () => void) =>
    tweenValue(text, { from, to, seconds: 1, onStep: value => seen.push(value), onEnd })
  count(0, 10, () => seen.push('end'))
  Tweens.update(0.5)
  // Starting on the same target first finishes the old count, which adds 10 and 'end'. The second
  // count calls back from its own end after 20, while it is still being advanced, and the third
  // gets its first time in the next update: 30.
  count(10, 20, () => count(20, 40))
  Tweens.update(1)
  Tweens.update(0.5)
  expect(seen).toEqual([5, 10, 'end', 20, 30])
})
