/** An animal on the map, which works through a list of actions: wait, walk to a tile, go a round of tiles. */
import { Log } from '../../core/Log.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Utils } from '../../core/Utils.ts'
import type { Point } from '../../engine/index.ts'
import { mapMgr } from '../mapMgr.ts'
import { peopleData } from './peopleData.ts'
import { PeopleAnimType } from './peopleDefine.ts'
import { Walker } from './Walker.ts'

enum Action {
  None = 0,
  IDLE = 1,
  Walk = 2,
  CircleWalk = 3,
}

const WAYS_TO_FEED = ['peck', 'graze']

export class AnimalObject extends Walker {
  readonly objectID = Utils.getUniqueID()
  /** The first one is running. */
  private readonly actions: Action[] = []
  private running = Action.None
  private readonly targets: Point[] = []
  private waitSeconds = 0
  private readonly circle = { tiles: [] as readonly Point[], index: 0, loops: 0 }
  private isFeeding = false
  /** Until it begins to feed, or looks up again. */
  private feedingSeconds = Utils.randomFromTo(3, 6)

  constructor(
    readonly animalNo: number,
    tileX: number,
    tileY: number,
  ) {
    const row = peopleData.getAnimalConf(animalNo)
    const look = { path: row ? `${row.spine}/spine` : '', scale: row?.scale ?? 1, speed: row?.speed ?? 0 }
    super(look, { x: tileX, y: tileY }, mapMgr.grids)
    mapMgr.nodes.addAnimalNode(this)
    TimerManager.scheduleForverByFrame(this.onUpdate, this)
  }

  destroy() {
    TimerManager.unscheduleForTarget(this)
    mapMgr.nodes.removeAnimalNode(this)
    this.node.destroy()
  }

  doWalkCircle(tiles: readonly Point[], loops: number, atFront = true) {
    if (tiles.length < 2) return Log.log('循环走动点,最少要2个点')
    this.circle.tiles = tiles
    this.circle.loops = loops
    this.add(Action.CircleWalk, atFront)
  }

  doWalkToTilePos(x: number, y: number, atFront = true) {
    this.targets.push({ x, y })
    this.add(Action.Walk, atFront)
  }

  doWaitTime(seconds: number, atFront = true) {
    this.waitSeconds = seconds
    this.add(Action.IDLE, atFront)
  }

  onUpdate(seconds: number) {
    const action = this.actions[0] ?? Action.None
    if (action !== this.running) this.begin(action)
    if (action === Action.Walk) this.walk(seconds)
    else if (action === Action.CircleWalk) this.goRound()
    else this.rest(seconds)
  }

  private add(action: Action, atFront: boolean) {
    if (atFront) this.actions.unshift(action)
    else this.actions.push(action)
  }

  private begin(action: Action) {
    this.running = action
    if (action === Action.IDLE) this.playAnim(PeopleAnimType.idle)
    // A walk that was interrupted has used up its target, and goes on along its path.
    const target = action === Action.Walk && this.targets.shift()
    if (target) this.findPathTo(target)
  }

  private finish() {
    this.actions.shift()
    this.running = Action.None
    if (this.actions.length === 0) this.playAnim(PeopleAnimType.idle)
  }

  private walk(seconds: number) {
    if (this.path.length > 0) this.step(seconds)
    else this.finish()
  }

  private goRound() {
    const { circle } = this
    if (circle.loops <= 0) return this.finish()
    circle.index++
    if (circle.index >= circle.tiles.length) {
      circle.index = 0
      circle.loops--
    }
    const { x, y } = circle.tiles[circle.index]
    this.doWaitTime(Utils.randomFromTo(0.5, 5))
    this.doWalkToTilePos(x, y)
  }

  private rest(seconds: number) {
    this.feedingSeconds -= seconds
    if (this.feedingSeconds <= 0) this.feedOrLookUp()
    if (this.running !== Action.IDLE) return
    if (this.waitSeconds > 0) this.waitSeconds -= seconds
    else this.finish()
  }

  /** It feeds for whole rounds of the animation, so that the head never jumps up. */
  private feedOrLookUp() {
    const { spine } = this.node
    const way = this.isFeeding ? undefined : WAYS_TO_FEED.find(name => spine?.duration(name))
    this.isFeeding = !!way
    this.feedingSeconds = way && spine ? spine.duration(way) * Utils.randomFromTo(1, 3, true) : Utils.randomFromTo(2, 5)
    this.setPastime(way)
  }
}
