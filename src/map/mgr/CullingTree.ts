/** The map's quad tree. What has an item in it is shown only while it is in view; without one it is left alone. */
import { MAP_H, MAP_W } from '../../../map/geometry.ts'
import { Node, type Rect } from '../../engine/index.ts'
import { Quadtree, type QuadtreeItem } from '../../third/Quadtree.ts'
import type { NodeOwner } from './MapNodes.ts'

const LEVELS = 5
const CELLS = 2 ** LEVELS
/** Below this scale people, animals and widgets would be specks. */
const DETAIL_SCALE = 0.8

/** An item is only the ground that a thing stands on: roofs, heads and bubbles reach this many pixels further. */
const KINDS: Record<string, { side: number; below: number; above: number; isDetail: boolean }> = {
  build: { side: 80, below: 30, above: 360, isDetail: false },
  base: { side: 0, below: 0, above: 0, isDetail: false },
  people: { side: 90, below: 20, above: 180, isDetail: true },
  animal: { side: 90, below: 20, above: 120, isDetail: true },
  ui: { side: 320, below: 120, above: 280, isDetail: true },
}

export class CullingTree extends Quadtree {
  /** Counts up whenever other scenery is shown than before. */
  sceneryVersion = 0
  /** Thousands, which never move: they are looked up only when the view has changed. */
  private readonly scenery = new Map<object, QuadtreeItem>()
  private readonly others = new Map<object, QuadtreeItem>()
  /** Those of `others` that a view at rest has to look at: all but the buildings that it has seen to. */
  private readonly restless = new Set<QuadtreeItem>()
  private shownScenery = new Set<Node>()
  private culledView?: Rect

  constructor() {
    super({ x: 0, y: 0, width: MAP_W, height: MAP_H }, LEVELS)
  }

  /** In place of the item that its object has. */
  override insert(item: QuadtreeItem) {
    const { object, type } = item.userdata
    const items = type === 'static' ? this.scenery : this.others
    const former = items.get(object)
    if (former) super.remove(former)
    if (former) this.restless.delete(former)
    items.set(object, item)
    super.insert(item)
    if (type === 'static') this.reconsider(object as Node)
    else this.restless.add(item)
  }

  /** Like `insert` for one pixel. Walkers call it in every frame, and nearly always stay in their cell of the tree. */
  insertPoint(x: number, y: number, userdata: QuadtreeItem['userdata']) {
    const item = this.others.get(userdata.object)
    const { x: left, y: bottom, width, height } = this.bounds
    const stays =
      item &&
      isOneCell(item.x - left, x - left, width / CELLS) &&
      isOneCell(item.y - bottom, y - bottom, height / CELLS)
    if (!stays) return this.insert({ x, y, width: 1, height: 1, userdata })
    item.x = x
    item.y = y
  }

  override remove(item: QuadtreeItem) {
    this.forget(item.userdata.object)
  }

  /** Takes out the item of that object, wherever it stands. */
  forget(object: object) {
    const item = this.others.get(object) ?? this.scenery.get(object)
    if (!item) return
    super.remove(item)
    this.others.delete(object)
    this.restless.delete(item)
    this.scenery.delete(object)
    this.shownScenery.delete(object as Node)
  }

  override clear() {
    super.clear()
    this.scenery.clear()
    this.others.clear()
    this.restless.clear()
    this.shownScenery.clear()
  }

  /** `view` is in map pixels, and the same object for as long as it has not changed. */
  cull(view: Rect, scale: number) {
    const hasMoved = view !== this.culledView
    if (hasMoved) this.cullScenery(view)
    for (const item of hasMoved ? this.others.values() : this.restless) {
      const node = nodeOf(item)
      if (!KINDS[item.userdata.type]?.isDetail) this.restless.delete(item)
      if (node?.isValid && node.parent) node.active = isSeen(item, view, scale)
      else this.remove(item)
    }
  }

  /** Until the next `cull`. Animals stay as they are. */
  showAll() {
    this.culledView = undefined
    for (const node of this.scenery.keys() as Iterable<Node>) {
      node.active = true
      this.reconsider(node)
    }
    for (const item of this.others.values()) {
      const node = nodeOf(item)
      if (node && item.userdata.type !== 'animal') node.active = true
    }
  }

  private reconsider(node: Node) {
    this.shownScenery.add(node)
    this.culledView = undefined
    this.sceneryVersion++
  }

  private cullScenery(view: Rect) {
    const seen = new Set<Node>()
    for (const { userdata } of this.retrieve(view)) if (userdata.type === 'static') seen.add(userdata.object as Node)
    for (const node of this.shownScenery) if (!seen.has(node)) this.showScenery(node, false)
    for (const node of seen) this.showScenery(node, true)
    this.shownScenery = seen
    this.culledView = view
  }

  private showScenery(node: Node, isShown: boolean) {
    if (node.active === isShown) return
    node.active = isShown
    this.sceneryVersion++
  }
}

/** Whether the pixels at two places of an axis lie wholly in the same cell. */
function isOneCell(one: number, other: number, cell: number) {
  return Math.floor(Math.min(one, other) / cell) === Math.floor((Math.max(one, other) + 1) / cell)
}

function nodeOf({ userdata: { object } }: QuadtreeItem) {
  return object instanceof Node ? object : (object as NodeOwner).node
}

function isSeen({ x, y, width, height, userdata }: QuadtreeItem, view: Rect, scale: number) {
  const { side, below, above, isDetail } = KINDS[userdata.type] ?? KINDS.base
  if (isDetail && scale < DETAIL_SCALE) return false
  const meetsAcross = x + width + side >= view.x && x - side <= view.x + view.width
  return meetsAcross && y + height + above >= view.y && y - below <= view.y + view.height
}
