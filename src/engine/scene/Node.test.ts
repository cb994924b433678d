/** Places, sizes and drawing order of nodes, also inside screens. */
import { Container } from 'pixi.js'
import { afterEach, expect, test, vi } from 'vitest'
import { Screen } from '../device/Screen.ts'
import { Engine } from '../Engine.ts'
import { Align } from './Align.ts'
import { Node } from './Node.ts'
import { NodeHost } from './NodeHost.ts'
import { NodePool } from './NodePool.ts'
import { Scene } from './Scene.ts'
import { ViewLayer } from './ViewLayer.ts'

/**
 * Checks the geometry of nodes in world coordinates, where y points up, and how it follows the
 * screen, the drawing order and the tree. Nodes are set up through `add`, and a step of zero
 * seconds lets pending work happen without time passing. Screen and scene are shared by all tests,
 * so both are put back after each.
 */
const near = (values: object) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, expect.closeTo(value)]))
const add = (parent: Node, values: Partial<Node> = {}) => parent.addChild(Object.assign(new Node(), values))

afterEach(() => {
  for (const root of Scene.children) root.destroy()
  Engine.step(0)
  Screen.fit({ width: 750, height: 1200 })
})

// The turn is clockwise: (10, 20) becomes (20, -10), which from (100, 200) gives (120, 190). The
// last row shows that size and anchor of a parent do not move its children.
test.each([
  [{}, { x: 110, y: 220 }],
  [{ scale: 2 }, { x: 120, y: 240 }],
  [{ scaleX: -1 }, { x: 90, y: 220 }],
  [{ rotation: 90 }, { x: 120, y: 190 }],
  [
    { width: 50, height: 50, anchorX: 0, anchorY: 1 },
    { x: 110, y: 220 },
  ],
])('a child at (10, 20) of a node with %o', (values, world) => {
  const child = add(add(Scene, { x: 100, y: 200, ...values }), { x: 10, y: 20 })
  expect(child.toWorld({ x: 0, y: 0 })).toEqual(near(world))
  expect(child.toLocal(child.toWorld({ x: 3, y: 4 }))).toEqual(near({ x: 3, y: 4 }))
})

test('world bounds hold the active children, mirrored and scaled', () => {
  // The first child spans 10 to 30 across, which mirrored and doubled is 40 to 80 in the world;
  // the second lies within that, but reaches up to 210. The inactive one would stretch the box to
  // the left.
  const group = add(Scene, { x: 100, y: 100, scaleX: -2, scaleY: 2 })
  add(group, { x: 10, y: 5, width: 20, height: 10, anchorX: 0, anchorY: 0 })
  add(group, { x: 20, y: 50, width: 10, height: 10 })
  add(group, { x: 500, width: 10, height: 10, active: false })
  expect(group.getWorldBounds()).toEqual({ x: 40, y: 110, width: 40, height: 100 })
})

test('children are drawn by zIndex, ties as they were added, all in front of the drawing', () => {
  const parent = add(Scene)
  const [a, , c] = ['a', 'b', 'c'].map(name => add(parent, { name }))
  parent.setDrawing(new Container())
  // The step comes before Pixi's own sorting, which goes by the ranks the nodes have handed to
  // their displays. The drawing is no node and shows as `_`.
  const drawn = () => {
    Engine.step(0)
    parent.display.sortChildren()
    return parent.display.children.map(display => Node.of(display)?.name ?? '_').join('')
  }
  a.zIndex = 1
  c.zIndex = -1
  expect(drawn()).toBe('_cba')
  a.zIndex = c.zIndex = 0
  expect(drawn()).toBe('_abc')
  // Even -5 stays in front of the drawing, since ranks begin at 1.
  parent.addChild(new Node('d'), -5)
  expect(drawn()).toBe('_dabc')
})

test('only a real move is reported, once', () => {
  const node = add(Scene)
  const moved = vi.fn()
  node.on('position', moved)
  node.on('position', moved)
  node.setPosition(1, 2)
  node.y = 2
  node.off('position', moved)
  node.x = 5
  expect(moved).toHaveBeenCalledOnce()
})

test('a node in a screen knows its place in the world, follows the screen and dies with its view', () => {
  const root = new Container()
  const view = root.addChild(new Container({ x: 100, y: 300, scale: 2 }))
  Scene.addChild(new ViewLayer(root))
  const node = add(new NodeHost(view), { x: 10, y: 20 })
  Screen.fit({ width: 375, height: 800 })
  // The screen is 1600 high in world units and the view hangs 300 below its top, so its origin is
  // at 1300; the node's 20 count double.
  expect(node.toWorld({ x: 0, y: 0 })).toEqual({ x: 120, y: 1600 - 300 + 40 })
  expect(view.toGlobal({ x: 0, y: 0 })).toMatchObject({ x: 100, y: 300 })
  expect(node.activeInHierarchy).toBe(true)
  root.destroy({ children: true })
  expect([node.isValid, node.display.destroyed]).toEqual([false, false])
})

test('an aligned node covers the screen, whatever its anchor, also after the phone is turned', () => {
  const node = add(Scene, { anchorX: 0.25 })
  node.addComponent(Align)
  Screen.fit({ width: 800, height: 400, pixelRatio: 3, unsafeEdges: { left: 40, top: 0, right: 0, bottom: 20 } })
  Engine.step(0)
  // One unit of the window is 3 in the world here, so the unsafe 40 and 20 become 120 and 60.
  expect(node.getWorldBounds()).toEqual({ x: 0, y: 0, width: 2400, height: 1200 })
  expect([Screen.safeArea, Screen.pixelRatio]).toEqual([{ x: 120, y: 60, width: 2280, height: 1140 }, 2])
})

test('a pool hands out each living node once', () => {
  const pool = new NodePool()
  const [kept, dead] = [add(Scene), add(Scene)]
  for (const node of [kept, kept, dead]) pool.put(node)
  dead.destroy()
  // `kept` was put in twice but comes out once, and `dead` is passed over. The empty scene shows
  // that `put` takes a node out of its parent.
  expect([Scene.children, pool.get(), pool.get()]).toEqual([[], kept, undefined])
})
