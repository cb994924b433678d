/** The tree against a look at every item. */
import { expect, test } from 'vitest'
import { rectsIntersect } from '../engine/geometry.ts'
import { Quadtree } from './Quadtree.ts'

const MAP = { x: 0, y: 0, width: 1024, height: 512 }
const item = (x: number, y: number, size: number, object = 0) => ({
  x,
  y,
  width: size,
  height: size,
  userdata: { object, type: 'build' },
})

test('it finds exactly the items in a view, also after some were removed', () => {
  const tree = new Quadtree<number>(MAP, 5)
  const items = Array.from({ length: 400 }, (_, id) =>
    item(((id * 97) % 1100) - 40, (id * 61) % 512, 1 + (id % 70), id),
  )
  for (const one of items) tree.insert(one)
  for (const one of items.splice(0, 150)) tree.remove(item(one.x, one.y, one.width, one.userdata.object))
  for (const view of [MAP, item(400.5, 200.5, 200), item(-30.5, 300.5, 90), item(900.5, 10.5, 60)]) {
    const found = tree.retrieve(view).sort((a, b) => a.userdata.object - b.userdata.object)
    expect(found).toEqual(items.filter(one => rectsIntersect(one, view)))
  }
})

test('an item sinks until it crosses a middle line or the last level, and is looked for only there', () => {
  const tree = new Quadtree<number>(MAP, 2)
  const [across, touching] = [item(500, 10, 20, 1), item(511, 0, 1, 2)]
  tree.insert(across)
  tree.insert(touching)
  tree.remove({ ...touching, x: 900 })
  expect(tree.objects).toEqual([across])
  expect(tree.nodes[2].nodes[3]).toMatchObject({ objects: [touching], nodes: [] })
  tree.clear()
  expect(tree.retrieve(MAP)).toEqual([])
})
