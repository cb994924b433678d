/** A finger that holds the placement preview: it names the tile under it, and near an edge it scrolls the map. */
import { TimerManager } from '../../core/TimerManager.ts'
import { distance, type Point, Screen, type Touch } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'

/** Design pixels that a finger may tremble before the building follows it. */
const SLACK = 10
const EDGE_SHARE = 0.2
const SCROLL_FACTOR = 3
/** Design pixels a frame: a mouse that stops dead after a jerk would send the map to its far end. */
const FASTEST = 90

export class PreviewDrag {
  isOver = false
  private hasBegun = false

  constructor(
    private readonly touch: Touch,
    private readonly onTile: (tile: Point) => void,
  ) {
    touch.events.on('move', this.onMove, this)
    touch.events.on('end', this.end, this)
  }

  end() {
    this.isOver = true
    this.touch.events.off('move', this.onMove, this)
    TimerManager.unscheduleForTarget(this)
  }

  private onMove() {
    const { point, startPoint, delta } = this.touch
    this.hasBegun ||= distance(point, startPoint) > SLACK
    if (!this.hasBegun) return
    this.tellTile()
    TimerManager.unscheduleForTarget(this)
    if (!headsForEdge(point.x / Screen.width, delta.x) && !headsForEdge(point.y / Screen.height, delta.y)) return
    const factor = -Math.min(SCROLL_FACTOR, FASTEST / Math.hypot(delta.x, delta.y))
    const scroll = () => {
      mapMgr.camera.moveMap({ x: factor * delta.x, y: factor * delta.y })
      this.tellTile()
    }
    TimerManager.scheduleForverByFrame(scroll, this)
  }

  private tellTile() {
    const { x, y } = mapMgr.camera.convertViewToPixelPos(this.touch.point)
    const tile = mapMgr.grids.convertPixelToTilePos(x, y)
    if (tile) this.onTile(tile)
  }
}

const headsForEdge = (share: number, step: number) =>
  (step < 0 && share < EDGE_SHARE) || (step > 0 && share > 1 - EDGE_SHARE)
