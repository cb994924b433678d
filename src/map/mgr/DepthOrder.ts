/**
 * Orders what stands on the map from back to front. Footprints have no consistent order, so the result is that of
 * this very exchange sort over the order of adding: another sort would give another picture.
 */
import type { Node, Point } from '../../engine/index.ts'
import type { MapBuilding } from './MapNodes.ts'

/** The keys of one thing: its axis position, its height on the map, and for a building its footprint in tiles. */
const A = 0
const B = 1
const Y = 2
const IS_BUILDING = 3
const FRONT_X = 4
const FRONT_Y = 5
const BEHIND_X = 6
const BEHIND_Y = 7
const STRIDE = 8

export class DepthOrder {
  private readonly nodes: Node[] = []
  private keys = new Float64Array(256 * STRIDE)
  private order = new Int32Array(256)
  private count = 0
  private hasChanged = false

  addBuilding({ node, tileX, tileY, tileSize, tilepixelpos }: MapBuilding) {
    if (!node?.activeInHierarchy) return
    const at = this.append(node, tilepixelpos)
    this.setKey(at + IS_BUILDING, 1)
    this.setKey(at + FRONT_X, tileX)
    this.setKey(at + FRONT_Y, tileY)
    this.setKey(at + BEHIND_X, tileX - tileSize.width)
    this.setKey(at + BEHIND_Y, tileY - tileSize.height)
  }

  /** For all that stands on one point. */
  add(node: Node | null | undefined, axisPosition: Point | null | undefined) {
    if (node?.activeInHierarchy) this.setKey(this.append(node, axisPosition) + IS_BUILDING, 0)
  }

  /** Gives those added since the last call their `zIndex`. It sorts only if they or their keys differ from then. */
  apply() {
    const { nodes, count } = this
    if (this.hasChanged || count !== nodes.length) {
      nodes.length = count
      sortByExchange(this.keys, this.order, count)
    }
    for (let place = 0; place < count; place++) nodes[this.order[place]].zIndex = place
    this.count = 0
    this.hasChanged = false
  }

  private append(node: Node, axisPosition: Point | null | undefined) {
    const index = this.count++
    if (index === this.order.length) this.grow()
    if (this.nodes[index] !== node) this.hasChanged = true
    this.nodes[index] = node
    const at = index * STRIDE
    this.setKey(at + A, axisPosition?.x ?? 0)
    this.setKey(at + B, axisPosition?.y ?? 0)
    this.setKey(at + Y, node.y)
    return at
  }

  private setKey(at: number, value: number) {
    if (this.keys[at] === value) return
    this.keys[at] = value
    this.hasChanged = true
  }

  private grow() {
    const keys = new Float64Array(this.keys.length * 2)
    keys.set(this.keys)
    this.keys = keys
    this.order = new Int32Array(this.order.length * 2)
  }
}

function sortByExchange(keys: Float64Array, order: Int32Array, count: number) {
  for (let place = 0; place < count; place++) order[place] = place
  for (let place = 0; place < count; place++) {
    let held = order[place]
    for (let later = place + 1; later < count; later++) {
      const other = order[later]
      if (!isInFront(keys, held * STRIDE, other * STRIDE)) continue
      order[later] = held
      held = other
    }
    order[place] = held
  }
}

function isInFront(keys: Float64Array, one: number, other: number) {
  if (keys[one + IS_BUILDING] === 0) {
    if (keys[other + IS_BUILDING] === 0) return keys[one + Y] < keys[other + Y]
    return !(keys[one + A] < keys[other + A] && keys[one + B] < keys[other + B])
  }
  if (keys[other + IS_BUILDING] === 0) return keys[other + A] < keys[one + A] && keys[other + B] < keys[one + B]
  return keys[other + BEHIND_X] < keys[one + FRONT_X] && keys[other + BEHIND_Y] < keys[one + FRONT_Y]
}
