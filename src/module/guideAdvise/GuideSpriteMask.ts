/** Darkens the screen but for a round hole. */
import { SpriteNode } from '../../core/SpriteNode.ts'
import { Utils } from '../../core/Utils.ts'
import { Align, type Point, Screen } from '../../engine/index.ts'
import { GuideSplashPath } from './GuideAdviseDefine.ts'

const SHADE = 0x2a1c24

export class GuideSpriteMask extends SpriteNode {
  private centre: Point = { x: 0, y: 0 }

  constructor() {
    super(GuideSplashPath, () => this.cut())
    this.color = SHADE
    this.addComponent(Align)
    this.on('size', this.cut, this)
  }

  /** Around a point of the screen, y down. */
  setMask(centre: Point) {
    this.centre = centre
    this.cut()
  }

  private cut() {
    if (!this.sprite) return
    this.sprite.sizeMode = 'custom'
    const share = { x: this.centre.x / Screen.width, y: this.centre.y / Screen.height }
    Utils.updatePointMaskEffect(this, share, this)
  }
}
