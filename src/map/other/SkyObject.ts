/** A cloud that drifts a while and fades, or birds that fly to the edge of the scenery. */
import { SpineNode } from '../../core/SpineNode.ts'
import { Utils } from '../../core/Utils.ts'
import { distance, type Point, type Rect, segmentCrossing, tween } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'
import { moveStraight } from './moveStraight.ts'

/** Type 1 is a cloud, 2 a bird. */
export const SKYSpineList = [
  { id: 1, spine: 'spine/decorate/sky/yun1', type: 1 },
  { id: 2, spine: 'spine/decorate/sky/yun1', type: 1 },
  { id: 3, spine: 'spine/decorate/sky/dayan', type: 2 },
  { id: 4, spine: 'spine/decorate/sky/yun2', type: 1 },
]

const CLOUD = 1
/** Pixels: farther than any edge. */
const FAR = 21000

export class SkyObject {
  readonly objectID = Utils.getUniqueID()
  readonly node: SpineNode

  /** `_skyNo` is an index into `SKYSpineList`. */
  constructor(
    readonly _skyNo: number,
    start: Point,
    private readonly onGone: (objectID: number) => void,
  ) {
    this.node = new SpineNode(`${SKYSpineList[_skyNo].spine}/spine`, (_node, ok) => (ok ? this.setOff() : this.end()))
    this.node.setPosition(start.x, start.y)
    mapMgr.nodes.addCloudNode(this)
  }

  destroy() {
    mapMgr.nodes.removeCloudNode(this)
    this.node.destroy()
  }

  private setOff() {
    this.node.play('animation', true)
    const way = SKYSpineList[this._skyNo].type === CLOUD ? this.drift() : this.fly()
    way.call(() => this.end()).start()
  }

  private end() {
    this.onGone(this.objectID)
  }

  private drift() {
    const { node } = this
    const length = Utils.randomFromTo(1000, 2000)
    const side = Utils.randomFromTo(0, 2) > 1 ? 1 : -1
    const seconds = length / Utils.randomFromTo(50, 80)
    node.scaleX = -side
    node.opacity = 50
    return tween(node)
      .to(seconds, { x: node.x + (side * length) / 2, opacity: 255 })
      .to(seconds, { x: node.x + side * length, opacity: 0 })
  }

  private fly() {
    const { node } = this
    const from = { x: node.x, y: node.y }
    const heading = { x: Utils.randomFromTo(-1, 1), y: Utils.randomFromTo(0, 1) }
    const to = borderCrossing(from, heading, mapMgr.grids.SceneryRect) ?? from
    node.scaleX = heading.x > 0 ? 1 : -1
    return moveStraight(tween(node), { from, to, seconds: distance(from, to) / Utils.randomFromTo(40, 50) })
  }
}

function borderCrossing(from: Point, heading: Point, { x, y, width, height }: Rect) {
  const stretch = FAR / Math.hypot(heading.x, heading.y)
  const far = { x: from.x + heading.x * stretch, y: from.y + heading.y * stretch }
  const corners = [
    { x, y },
    { x, y: y + height },
    { x: x + width, y: y + height },
    { x: x + width, y },
  ]
  return corners.map((corner, i) => segmentCrossing([from, far], [corner, corners[(i + 1) % 4]])).find(Boolean)
}
