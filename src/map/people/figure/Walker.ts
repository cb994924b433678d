/** A figure that stands on a tile and walks from tile to tile. */
import { PathFinding } from '../../../core/PathFinding.ts'
import type { Point } from '../../../engine/index.ts'
import { PeopleAnimType } from '../peopleDefine.ts'
import { directionOf } from './directionOf.ts'
import { Figure, type FigureLook } from './Figure.ts'

/** Handed in, because the map imports those who extend this class. */
interface Ground {
  convertTileCenterToPixelPos(tileX: number, tileY: number): Point
}

export class Walker extends Figure {
  tileX: number
  tileY: number
  /** For the depth order; the map keeps it up to date. */
  tilepixelpos?: Point | null
  /** The tiles still to walk, the next one first. */
  protected path: Point[] = []
  /** The middle of the next tile, in pixels. */
  private goal?: Point

  constructor(
    look: FigureLook,
    tile: Point,
    private readonly ground: Ground,
  ) {
    super(look)
    this.tileX = tile.x
    this.tileY = tile.y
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
}
