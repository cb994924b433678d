/** Whoever walks about the village: a skeleton that faces where it goes, on its way from tile to tile. */
import { PathFinding } from '../../core/PathFinding.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import type { Point } from '../../engine/index.ts'
import { DirectionType, PeopleAnimDir, PeopleAnimType } from './peopleDefine.ts'

/** From the front, and from behind. */
const ANIMATIONS = {
  [PeopleAnimType.idle]: [PeopleAnimDir.idle_d, PeopleAnimDir.idle_t],
  [PeopleAnimType.walk]: [PeopleAnimDir.walk_d, PeopleAnimDir.walk_t],
  [PeopleAnimType.settled]: [PeopleAnimDir.settled, PeopleAnimDir.settled],
}

interface Look {
  /** Of the skeleton; an empty one shows nothing. */
  path: string
  scale: number
  /** Pixels a second. */
  speed: number
}

/** Handed in, because the map imports those who extend this class. */
interface Ground {
  convertTileCenterToPixelPos(tileX: number, tileY: number): Point
}

export class Walker {
  readonly node: SpineNode
  readonly MoveSpeed: number
  direction = DirectionType.Down
  tileX: number
  tileY: number
  /** For the depth order; the map keeps it up to date. */
  tilepixelpos?: Point | null
  /** The tiles still to walk, the next one first. */
  protected path: Point[] = []
  /** The middle of the next tile, in pixels. */
  private goal?: Point
  private animation = PeopleAnimType.idle
  private pastime?: string
  private playedName?: string

  constructor(
    { path, scale, speed }: Look,
    tile: Point,
    private readonly ground: Ground,
  ) {
    this.tileX = tile.x
    this.tileY = tile.y
    this.MoveSpeed = speed
    this.node = new SpineNode(path, () => {
      this.playedName = undefined
      this.playAnim(this.animation, true)
    })
    this.node.setScale(-scale, scale)
  }

  get tile(): Point {
    return { x: this.tileX, y: this.tileY }
  }

  setPosition(x: number, y: number) {
    this.node.setPosition(x, y)
  }

  setTilePos(x: number, y: number) {
    if (x !== this.tileX || y !== this.tileY) this.setTilePosWithAdjust(x, y)
  }

  setTilePosWithAdjust(x: number, y: number, offx = 0, offy = 0) {
    this.tileX = x
    this.tileY = y
    const centre = this.ground.convertTileCenterToPixelPos(x, y)
    this.setPosition(centre.x + offx, centre.y + offy)
  }

  reachTilePos(x: number, y: number) {
    if (this.path[0]?.x === x && this.path[0].y === y) this.path.shift()
    this.goal = undefined
    this.setTilePos(x, y)
  }

  setDirection(direction: DirectionType) {
    this.direction = direction
    const isMirrored = direction === DirectionType.Down || direction === DirectionType.Left
    this.node.scaleX = isMirrored ? -this.node.scaleY : this.node.scaleY
  }

  playAnim(animation: PeopleAnimType, loop = true) {
    this.animation = animation
    const name = this.shownPastime() ?? ANIMATIONS[animation][this.showsBack ? 1 : 0]
    if (name === this.playedName) return
    this.playedName = name
    const { spine } = this.node
    if (!spine) return
    // The legs move as fast as the ground goes by, so that no foot slides.
    const stride = animation === PeopleAnimType.walk ? spine.travel(name) * this.node.scaleY : 0
    spine.speed = stride ? (this.MoveSpeed * spine.duration(name)) / stride : 1
    spine.play(name, { loop })
  }

  /** An animation such as "hoe" that takes the place of standing idle, if the skeleton has it for this side. */
  protected setPastime(pastime: string | undefined) {
    this.pastime = pastime
    this.playAnim(this.animation)
  }

  /** The path is empty where there is no way. */
  protected findPathTo({ x, y }: Point) {
    this.path = PathFinding.findPath(this.tileX, this.tileY, x, y)
    this.goal = undefined
  }

  /** One frame along a path that is not empty; whether it has reached a tile. */
  protected step(seconds: number) {
    const tile = this.path[0]
    this.goal ??= this.ground.convertTileCenterToPixelPos(tile.x, tile.y)
    const { node, goal } = this
    const across = goal.x - node.x
    const up = goal.y - node.y
    const left = Math.sqrt(across * across + up * up)
    const step = this.MoveSpeed * seconds
    // A path begins under the feet, which is no heading: turning there would be a twitch.
    if (left > 0) this.setDirection(directionOf(across, up))
    this.playAnim(PeopleAnimType.walk)
    if (left > step) {
      this.setPosition(node.x + (across * step) / left, node.y + (up * step) / left)
      return false
    }
    this.setPosition(goal.x, goal.y)
    this.reachTilePos(tile.x, tile.y)
    return true
  }

  private get showsBack() {
    return this.direction === DirectionType.Up || this.direction === DirectionType.Left
  }

  private shownPastime() {
    if (!this.pastime || this.animation !== PeopleAnimType.idle) return undefined
    const name = this.showsBack ? `${this.pastime}_back` : this.pastime
    return this.node.spine?.duration(name) ? name : undefined
  }
}

/** Which way one faces who heads along (x, y), with y upwards. */
export function directionOf(x: number, y: number) {
  if (x >= 0) return y >= 0 ? DirectionType.Up : DirectionType.Right
  return y >= 0 ? DirectionType.Left : DirectionType.Down
}
