/** A truck on the map: parked in the yard, or on its way out of the village or back. */
import { TRUCK_WAYS } from '../../../rules/truck.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { Utils } from '../../core/Utils.ts'
import { type Point, Tweens, tween } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'
import { moveStraight } from './moveStraight.ts'

type Tile = [x: number, y: number]

const SCALE = 0.4
const LEG_SECONDS = 10

export class TruckObject {
  readonly objID = Utils.getUniqueID()
  readonly node: SpineNode
  private _spineAnimName = 'stop_rd'

  /** `_truckNo` is the truck's level, `spine` the look of that level. */
  constructor(
    readonly _truckNo: number,
    spine: string,
    private readonly onGone: (objID: number) => void,
  ) {
    this.node = new SpineNode(`spine/truck/${spine}/spine`, () => this.play(this._spineAnimName))
    this.node.scale = SCALE
    mapMgr.nodes.addOtherNode(this, 'trucks')
  }

  park() {
    this.stand(pixelsOf(TRUCK_WAYS.in[2]), 'stop_rd')
  }

  driveOut() {
    this.drive(TRUCK_WAYS.out, 'run_rd')
  }

  driveIn() {
    this.drive(TRUCK_WAYS.in, 'run_rt')
  }

  destroy() {
    mapMgr.nodes.removeOtherNode(this)
    this.node.destroy()
  }

  /** The skeletons look to the right, and both ways begin towards the left. */
  private drive(way: Tile[], animation: string) {
    const { node } = this
    const [start, corner, end] = way.map(pixelsOf)
    this.stand(start, animation)
    node.scaleX = -SCALE
    const moves = tween(node)
    moveStraight(moves, { from: start, to: corner, seconds: LEG_SECONDS }).call(() => node.setScale(SCALE))
    moveStraight(moves, { from: corner, to: end, seconds: LEG_SECONDS })
    moves.call(() => this.onGone(this.objID)).start()
  }

  private stand({ x, y }: Point, animation: string) {
    Tweens.stopAll(this.node)
    this.node.setPosition(x, y)
    this.play(animation)
  }

  private play(animation: string) {
    this._spineAnimName = animation
    this.node.play(animation, true)
  }
}

const pixelsOf = ([x, y]: Tile) => mapMgr.grids.convertTileToPixelPos(x, y)
