/** Bars, buttons, rows, clips and trails, made from small prefabs. */
import { afterEach, expect, test, vi } from 'vitest'
import { Engine } from '../Engine.ts'
import type { ClipData, NodeData } from '../formats/PrefabData.ts'
import { Input } from '../input/Input.ts'
import { PrefabAsset } from '../prefab/PrefabAsset.ts'
import { Node } from '../scene/Node.ts'
import { Scene } from '../scene/Scene.ts'
import { Animation } from './Animation.ts'
import { Particles } from './Particles.ts'
import { ProgressBar } from './ProgressBar.ts'

const show = (root: Omit<NodeData, 'name'>) =>
  Scene.addChild(new PrefabAsset('fixture', { atlases: [], root: { name: 'ui', ...root } }, []).instantiate())

const box = (name: string, width: number, more?: Partial<NodeData>): NodeData => ({ name, size: [width, 10], ...more })

afterEach(() => {
  for (const node of Scene.children) node.destroy()
  Engine.step(0)
})

// A bar is at least as wide as it is high, so 0.001 gives 10 and not 0. Zero, negative and NaN
// progress all end as 0, which hides the bar.
test.each([
  [0.5, 100],
  [7, 200],
  [0.001, 10],
  [0, 'none'],
  [-1, 'none'],
  [Number.NaN, 'none'],
])('a bar of 200 at %f shows %s', (progress, shown) => {
  const ui = show({ progressBar: { bar: 'fill' }, children: [box('fill', 200)] })
  // The 0.3 first narrows the bar to 60. Half must still come out as 100, since it is taken from
  // the width remembered at the start and not from the present one.
  for (const value of [0.3, progress]) ui.getComponent(ProgressBar)!.progress = value
  const fill = ui.find('fill')!
  expect(fill.active ? fill.width : 'none').toBe(shown)
})

test('a button looks pressed only under the finger, and takes a tap at its very edge', () => {
  const ui = show({ size: [100, 100], scale: 2, button: true })
  const clicked = vi.fn()
  ui.on('click', clicked)
  // Scaled by 2, the node reaches to 100 on this side, so 99 is just inside. Pressed, it grows to
  // 107; if it shrank instead, the finger would be outside at the release and the tap lost.
  Input.press(1, { x: 99, y: 0 })
  expect(ui.scale).not.toBe(2)
  Input.release(1, { x: 99, y: 0 })
  expect([ui.scale, clicked.mock.calls.length]).toEqual([2, 1])

  Input.press(1, { x: 0, y: 0 })
  // A hidden button no longer listens for the end of the touch, so `onDisable` itself has to
  // restore the scale.
  ui.active = false
  expect(ui.scale).toBe(2)
  Input.cancel(1)
})

test('a blocker keeps touches from what lies below, until it is hidden', () => {
  const ui = show({ children: [box('below', 100), box('cover', 100, { blocksTouches: true })] })
  const clicked = vi.fn()
  ui.find('below')!.on('click', clicked)
  // The count runs on over both rounds: still 0 after the covered tap, 1 after the open one.
  const clicks = [true, false].map(covered => {
    ui.find('cover')!.active = covered
    Input.press(1, { x: 0, y: 0 })
    Input.release(1, { x: 0, y: 0 })
    return clicked.mock.calls.length
  })
  expect(clicks).toEqual([0, 1])
})

test('a row closes up over hidden children, and its frame follows in the same frame', () => {
  const cells = [box('a', 40), box('b', 40), box('c', 20, { anchor: [0, 0] })]
  const ui = show({
    size: [50, 10],
    layout: { padding: 5 },
    children: [{ name: 'row', layout: { gap: 10 }, children: cells }],
  })
  const [a, b, c] = ui.find('row')!.children
  b.active = false
  Engine.step(0)
  // Without b the row is 40 + 10 + 20 = 70 wide and begins at -35. That puts the middle of a at
  // -15 and the left edge of c, its anchor, at 15. The outer layout arranges the row first and
  // then adds 5 on both sides: 80.
  expect([ui.width, a.x, c.x]).toEqual([80, -15, 15])
  a.active = c.active = false
  Engine.step(0)
  // Nothing is left to show, and the padding alone would give 10. The width from the prefab's
  // `size` holds as the least one.
  expect(ui.width).toBe(50)
})

test('a node keeps its size where it is aligned to one edge only', () => {
  const ui = show({
    size: [200, 100],
    children: [box('corner', 40, { align: { right: 10, top: 5 } }), box('foot', 40, { x: 7, align: { bottom: 0 } })],
  })
  ui.setSize(400, 200)
  Engine.step(0)
  // Places count from the parent's middle, with y upwards: 200 - 10 - 20 = 170 and 100 - 5 - 5 =
  // 90. The foot has no sideways alignment and keeps its x of 7.
  expect(ui.children.map(({ x, y, width }) => [x, y, width])).toEqual([
    [170, 90, 40],
    [7, -95, 40],
  ])
})

const SLIDE: ClipData = {
  seconds: 1,
  tracks: {
    dot: {
      x: [
        [0, 10],
        [1, 110],
      ],
    },
  },
}

test('a clip starts by itself, finishes once, and can be played again for another listener', () => {
  const ui = show({ animation: SLIDE, children: [{ name: 'dot' }] })
  const animation = ui.getComponent(Animation)!
  const [first, second] = [vi.fn(), vi.fn()]
  animation.events.on('finished', first)
  // These are lengths of frames, not points in time. The third ends at 1.2, beyond the last key,
  // where the value stays 110; the fourth finds the clip no longer playing.
  const places = [0, 0.5, 0.7, 1].map(seconds => {
    Engine.step(seconds)
    return ui.find('dot')!.x
  })
  expect(places).toEqual([10, 60, 110, 110])

  animation.events.off('finished')
  animation.events.on('finished', second)
  animation.play()
  // `play` sets the first key at once, without waiting for a step.
  expect(ui.find('dot')!.x).toBe(10)
  Engine.step(1)
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 1])
})

test('a loop carries over what is left of a frame, and never finishes', () => {
  const ui = show({ animation: { ...SLIDE, loop: true }, children: [{ name: 'dot' }] })
  const finished = vi.fn()
  ui.getComponent(Animation)!.events.on('finished', finished)
  // 2.25 seconds leave 0.25 of the third round: 10 + 100 * 0.25 = 35.
  Engine.step(2.25)
  expect([ui.find('dot')!.x, finished.mock.calls.length]).toEqual([35, 0])
})

test('a trail covers the way evenly, stays behind in the world, and dies out', () => {
  const node = Scene.addChild(new Node())
  node.addComponent(Particles).trail = { spacing: 25, seconds: 1, drift: 0 }
  // Particles are placed relative to the node, so their x is turned back into world places to show
  // that they do not move along with it.
  const trail = () => node.display.children[0].children.map(({ x }) => node.toWorld({ x, y: 0 }).x)
  for (const x of [0, 100, 110]) {
    node.x = x
    Engine.step(0.1)
  }
  // The first frame only sets the starting point. The way to 100 has room for four drops, 25
  // apart; the 10 after that are too short for another.
  expect(trail()).toEqual([25, 50, 75, 100])
  Engine.step(1)
  expect(trail()).toEqual([])
})
