/** How a person or an animal looks: its skeleton, the way it faces, and the animation that goes with that. */
import { SpineNode } from '../../../core/SpineNode.ts'
import { DirectionType, PeopleAnimDir, PeopleAnimType } from '../peopleDefine.ts'

/** From the front, and from behind. */
const ANIMATIONS = {
  [PeopleAnimType.idle]: [PeopleAnimDir.idle_d, PeopleAnimDir.idle_t],
  [PeopleAnimType.walk]: [PeopleAnimDir.walk_d, PeopleAnimDir.walk_t],
  [PeopleAnimType.settled]: [PeopleAnimDir.settled, PeopleAnimDir.settled],
}

export interface FigureLook {
  /** Of the skeleton; an empty one shows nothing. */
  path: string
  scale: number
  /** Pixels a second. */
  speed: number
}

export class Figure {
  readonly node: SpineNode
  readonly MoveSpeed: number
  direction = DirectionType.Down
  private animation = PeopleAnimType.idle
  private pastime?: string
  private playedName?: string

  constructor({ path, scale, speed }: FigureLook) {
    this.MoveSpeed = speed
    this.node = new SpineNode(path, () => {
      this.playedName = undefined
      this.playAnim(this.animation, true)
    })
    this.node.setScale(-scale, scale)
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

  private get showsBack() {
    return this.direction === DirectionType.Up || this.direction === DirectionType.Left
  }

  private shownPastime() {
    if (!this.pastime || this.animation !== PeopleAnimType.idle) return undefined
    const name = this.showsBack ? `${this.pastime}_back` : this.pastime
    return this.node.spine?.duration(name) ? name : undefined
  }
}
