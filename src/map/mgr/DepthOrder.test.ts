/** The depth order against the plainest way of writing its comparison and its sort. */
import { afterEach, expect, test } from 'vitest'
import { Engine, Node, type Point, Scene } from '../../engine/index.ts'
import type { Size } from '../mapDefine.ts'
import { DepthOrder } from './DepthOrder.ts'

interface Thing {
  isBuilding: boolean
  node: Node
  tileX: number
  tileY: number
  tileSize: Size
  tilepixelpos: Point
}

let seed = 1
function below(limit: number) {
  seed = (seed * 16807) % 2147483647
  return seed % limit
}

/** On whole and half tiles of a small field, so that many keys are equal. */
function thingAt(isBuilding: boolean) {
  const tileSize = { width: 1 + below(4), height: 1 + below(4) }
  const thing = {
    isBuilding,
    node: Scene.addChild(new Node()),
    tileX: 0,
    tileY: 0,
    tileSize,
    tilepixelpos: { x: 0, y: 0 },
  }
  move(thing)
  return thing
}

function move(thing: Thing) {
  thing.tileX = below(20)
  thing.tileY = below(20)
  const inset = thing.isBuilding ? 0 : below(2) / 2
  thing.tilepixelpos = { x: thing.tileX + 1 - inset, y: thing.tileY + 1 - inset }
  thing.node.y = -thing.tilepixelpos.x - thing.tilepixelpos.y
}

function compare(a: Thing, b: Thing) {
  const reaches = (back: Thing, front: Thing) =>
    back.tileX - back.tileSize.width < front.tileX && back.tileY - back.tileSize.height < front.tileY
  const isBehind = ({ tilepixelpos: back }: Thing, { tilepixelpos: front }: Thing) =>
    back.x < front.x && back.y < front.y
  if (a.isBuilding && b.isBuilding) return reaches(b, a) ? 1 : -Number(reaches(a, b))
  if (a.isBuilding) return isBehind(b, a) ? 1 : -1
  if (b.isBuilding) return isBehind(a, b) ? -1 : 1
  return b.node.y - a.node.y
}

function plainlySorted(things: Thing[]) {
  const list = things.filter(thing => thing.node.active)
  for (let i = 0; i < list.length; i++) {
    for (let j = i + 1; j < list.length; j++) if (compare(list[i], list[j]) > 0) [list[i], list[j]] = [list[j], list[i]]
  }
  return list
}

const CHANGES: ((thing: Thing) => unknown)[] = [
  () => {},
  move,
  thing => Object.assign(thing.node, { active: !thing.node.active }),
  thing => Object.assign(thing, { tileSize: { width: thing.tileSize.height, height: thing.tileSize.width } }),
]

afterEach(() => {
  for (const node of Scene.children) node.destroy()
  Engine.step(0)
})

test.each([2, 7, 130, 600])('%i things are in that order after every change', count => {
  const things = Array.from({ length: count }, (_, index) => thingAt(index < count / 3))
  const order = new DepthOrder()
  for (let frame = 0; frame < 40; frame++) {
    for (const thing of things) {
      if (thing.isBuilding) order.addBuilding(thing)
      else order.add(thing.node, thing.tilepixelpos)
    }
    order.apply()
    const expected = plainlySorted(things)
    expect(expected.map(thing => thing.node.zIndex)).toEqual([...expected.keys()])
    CHANGES[frame % CHANGES.length](things[below(count)])
  }
})
