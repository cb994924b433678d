/** A person or an animal that strolls from tile to tile near its home, and rests now and then. */
import { beside, distance, TILE_H, TILE_W, type Tile, toPixel } from '../../map/geometry.ts'
import type { Skeleton } from '../engine/index.ts'
import type { Land } from './Land.ts'
import type { Inhabitant } from './planWalkers.ts'

const SCALE = 0.4
const TILE_SIDE = Math.hypot(TILE_W / 2, TILE_H / 2)
/** Tiles from home. */
const RANGE = 4
const FRONT = { walk: 'walk_rt', idle: 'idle_t' }
const BACK = { walk: 'walk_ld', idle: 'idle_d' }

export class Walker {
  private from: Tile
  private to: Tile
  /** The part of the way between them that is done. */
  private done = 1
  private restSeconds = Math.random() * 2
  private view = FRONT

  constructor(
    private readonly skeleton: Skeleton,
    private readonly who: Inhabitant,
    private readonly land: Land,
  ) {
    this.from = this.to = who.home
    skeleton.node.setScale(SCALE)
    this.stand()
  }

  /** Called also while it is out of view and its node is not active. */
  advance(seconds: number) {
    if (!this.skeleton.asset) return
    if (this.restSeconds > 0) {
      this.restSeconds -= seconds
      return this.play(this.view.idle, 1)
    }
    this.done += (seconds * this.who.speed) / TILE_SIDE
    if (this.done >= 1) this.chooseWay()
    this.stand()
  }

  private chooseWay() {
    const { from, to, who } = this
    const open = beside(...to).filter(tile => this.land.canWalk(tile) && distance(tile, who.home) <= RANGE)
    const onward = open.filter(tile => distance(tile, from) > 0)
    const choice = onward.length ? onward : open
    if (!choice.length || Math.random() < 0.2) {
      this.done = 1
      this.restSeconds = 1 + Math.random() * 4
      return
    }
    this.from = to
    this.to = choice.find(tile => distance(tile, from) === 2 && Math.random() < 0.6) ?? anyOf(choice)
    this.done -= 1
    this.face(this.to[0] - to[0], this.to[1] - to[1])
  }

  /** The legs move as fast as the ground goes by, so that the feet don't slide. */
  private face(x: number, y: number) {
    const { skeleton } = this
    this.view = x + y > 0 ? FRONT : BACK
    skeleton.node.scaleX = x > y ? SCALE : -SCALE
    const { walk } = this.view
    const ownSpeed = (skeleton.travel(walk) * SCALE) / skeleton.duration(walk)
    this.play(walk, ownSpeed ? this.who.speed / ownSpeed : 1)
  }

  private play(animation: string, speed: number) {
    this.skeleton.speed = speed
    if (this.skeleton.animation !== animation) this.skeleton.play(animation, { loop: true })
  }

  private stand() {
    const { from, to, done } = this
    const groundX = from[0] + (to[0] - from[0]) * done + 0.5
    const groundY = from[1] + (to[1] - from[1]) * done + 0.5
    const { x, y } = toPixel(groundX, groundY)
    this.skeleton.node.setPosition(x, y)
    this.skeleton.node.zIndex = groundX + groundY
  }
}

const anyOf = (tiles: Tile[]) => tiles[Math.floor(Math.random() * tiles.length)]
