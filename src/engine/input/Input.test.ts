/** Who gets a touch: nodes over and under the screens, and the views in them. */
import { Container, Rectangle } from 'pixi.js'
import { afterEach, expect, test } from 'vitest'
import { Engine } from '../Engine.ts'
import { Node } from '../scene/Node.ts'
import { NodeHost } from '../scene/NodeHost.ts'
import { Scene } from '../scene/Scene.ts'
import { ViewLayer } from '../scene/ViewLayer.ts'
import { Input } from './Input.ts'

const log: string[] = []
/**
 * Empties the log as it reads, so each expectation sees only what came since the previous one.
 */
const taken = () => log.splice(0).join(' ')
const at = (x: number, y = x) => ({ x, y })

/**
 * Lifts the finger where it landed, so it never wanders beyond the click radius.
 */
function tap(point: { x: number; y: number }) {
  Input.press(1, point)
  Input.release(1, point)
  return taken()
}

/** A square from its parent's origin. */
function square(parent: Node, name: string, side: number, zIndex = 0) {
  const node = parent.addChild(new Node(name), zIndex)
  node.setAnchor(0, 0)
  node.setSize(side, side)
  for (const event of ['touchStart', 'touchMove', 'touchEnd', 'touchCancel', 'click', 'wheel'] as const) {
    // Shortens the names for the log: `touchStart` on `map` becomes `map.start`, while `click` and
    // `wheel` stay as they are.
    node.on(event, () => log.push(`${name}.${event.replace('touch', '').toLowerCase()}`))
  }
  return node
}

/** Two cells of 100 × 100 side by side in the lower left corner of the screen. */
function screens() {
  const root = new Container()
  const cells = ['left', 'right'].map((name, index) => {
    const hitArea = new Rectangle(0, 0, 100, 100)
    // Pixi's y points down, so on a screen 1200 high this top edge of 1100 is y = 100 in the
    // world.
    const cell = root.addChild(new Container({ x: index * 100, y: 1100, eventMode: 'static', hitArea }))
    for (const event of ['over', 'out', 'down', 'up', 'upoutside', 'tap']) {
      cell.on(`pointer${event}`, () => log.push(`${name}.${event}`))
    }
    return cell.on('wheel', () => log.push(`${name}.wheel`))
  })
  // With z-index 3 the views lie above a map at 1 and below a guide at 4.
  Scene.addChild(new ViewLayer(root), 3)
  return cells
}

// The log is emptied last, because cancelling fingers that are still down can write to it.
afterEach(() => {
  Input.cancelAll()
  for (const root of Scene.children) root.destroy()
  Engine.step(0)
  taken()
})

test('the front node takes a touch, unless it is hidden or swallows nothing', () => {
  const front = square(Scene, 'front', 100, 2)
  square(Scene, 'back', 200, 1)
  expect(tap(at(50))).toBe('front.start front.end front.click')
  expect(tap(at(150))).toBe('back.start back.end back.click')
  front.swallowsTouches = false
  // Both nodes are now targets of the finger, and each event reaches all of them, front to back,
  // before the next event is sent.
  expect(tap(at(50))).toBe('front.start back.start front.end back.end front.click back.click')
  front.active = false
  expect(tap(at(50))).toBe('back.start back.end back.click')
})

// At 10 the widget swallows the touch, so the map hears it only by bubbling, with the widget as
// target. At 90 the map becomes a target itself, and bubbling skips it because it already counts
// as having heard. The log reads the same both times; only `targets` tells the two ways apart.
test('a parent hears each event once: as target if the child lets the touch through, else from the child', () => {
  const map = square(Scene, 'map', 500)
  const widget = square(map, 'widget', 100)
  const targets: string[] = []
  map.on('touchEnd', touch => targets.push(touch.target.name))
  widget.on('touchStart', touch => Object.assign(touch, { swallow: touch.point.x < 50 }))
  const both = 'widget.start map.start widget.end map.end widget.click map.click'
  expect([tap(at(10)), tap(at(90)), targets]).toEqual([both, both, ['widget', 'map']])
  widget.on('click', touch => Object.assign(touch, { bubbles: false }))
  expect(tap(at(10))).not.toContain('map.click')
})

// The finger lands at (50, 50). Going to (300, 300) exceeds the radius of 24 and rules out the
// click for good, even after coming back; (55, 55) is only about 7 away. `below` stays silent
// throughout, since `a` swallowed the start.
test.each([
  ['far and back: no click', at(300), at(50), 'a.start a.move a.end'],
  ['lifted outside', at(300), at(300), 'a.start a.move a.cancel'],
  ['a trembling finger', at(55), at(55), 'a.start a.move a.end a.click'],
])('a node keeps the touch that began on it: %s', (_, via, end, events) => {
  square(Scene, 'below', 500)
  square(Scene, 'a', 100)
  Input.press(1, at(50))
  Input.move(1, via)
  Input.release(1, end)
  expect(taken()).toBe(events)
})

test('a node that is hidden under the finger is cancelled, a destroyed one hears nothing', () => {
  square(Scene, 'hidden', 100)
  const gone = square(Scene, 'gone', 100)
  // Lets the touch through to `hidden` behind it, so that both nodes are targets of the same
  // finger.
  gone.swallowsTouches = false
  Input.press(1, at(50))
  taken()
  // A hidden target is left out of the move, and on release it counts as outside, which gives it a
  // cancel instead of an end.
  Scene.getChildByName('hidden')!.active = false
  gone.destroy()
  Input.move(1, at(52))
  Input.release(1, at(52))
  expect(taken()).toBe('hidden.cancel')
})

test('a pinch lists the fingers on the node, and only the one that moved has a delta', () => {
  const map = square(Scene, 'map', 500)
  square(map, 'widget', 50)
  let deltas: unknown
  map.on('touchMove', touch => {
    deltas = touch.all.map(({ id, delta }) => [id, delta.x])
  })
  // The finger with id 2 lands on the widget, which swallows it, so it is missing from the map's
  // list.
  for (const [id, place] of [100, 200, 10].entries()) Input.press(id, at(place))
  Input.move(0, at(90))
  // Moving one finger first resets the deltas of all, so the -10 of finger 0 is back to 0 when
  // finger 1 reports 230 - 200 = 30.
  Input.move(1, at(230))
  expect(deltas).toEqual([
    [0, 0],
    [1, 30],
  ])
})

test('screens, never drawn yet, lie between a guide that decides for each touch and the map', () => {
  square(Scene, 'map', 500, 1)
  screens()
  expect(tap(at(50))).toBe('left.over left.down left.up left.tap left.out')
  expect(tap(at(300))).toBe('map.start map.end map.click')
  Input.wheel(at(50), 100)
  Input.wheel(at(300), 100)
  expect(taken()).toBe('left.wheel map.wheel')
  const guide = square(Scene, 'guide', 500, 4)
  // Overrides the guide's own `swallowsTouches` for this touch: at 50 the guide keeps it, at 150
  // it goes on to the right cell.
  guide.on('touchStart', touch => Object.assign(touch, { swallow: touch.point.x < 100 }))
  expect(tap(at(50))).toBe('guide.start guide.end guide.click')
  expect(tap(at(150, 50))).toContain('right.tap')
})

// The release is an `up` for the view under the finger and an `upoutside` for the one where it was
// pressed. As these differ, neither gets a tap.
test('a finger that slides rolls over the next view; a cancelled one taps nothing', () => {
  screens()
  Input.press(1, at(50))
  Input.move(1, at(150, 50))
  Input.release(1, at(150, 50))
  expect(taken()).toBe('left.over left.down left.out right.over right.up left.upoutside right.out')
  Input.press(2, at(50))
  Input.cancel(2)
  expect(taken()).toBe('left.over left.down left.upoutside left.out')
})

test('a node in a view is touched before that view, but not through a view above it', () => {
  const [left, right] = screens()
  // The node is 200 wide in a cell of 100, so it reaches under the right cell. There it can be
  // touched only once that cell is hidden, and it goes away together with its own view, the left
  // one.
  square(new NodeHost(left), 'node', 200).y = -100
  expect(tap(at(50))).toBe('node.start node.end node.click')
  expect(tap(at(150, 50))).not.toContain('node')
  right.visible = false
  expect(tap(at(150, 50))).toContain('node.click')
  left.visible = false
  expect(tap(at(50))).toBe('')
})
