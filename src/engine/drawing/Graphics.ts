/** Filled rectangles, counted from the node's anchor point with y up. */
import { Container, Sprite as Quad, Texture } from 'pixi.js'
import type { Rect } from '../geometry.ts'
import { Drawing } from './Drawing.ts'

export class Graphics extends Drawing<Container> {
  /** 0xrrggbb. */
  fillColor = 0x000000
  private outlined: Rect[] = []

  /** x and y are its lower left corner. It is seen after `fill`. */
  rect(x: number, y: number, width: number, height: number) {
    this.outlined.push({ x, y, width, height })
  }

  fill() {
    const view = this.view ?? this.show(new Container())
    for (const { x, y, width, height } of this.outlined.splice(0)) {
      view.addChild(new Quad({ texture: Texture.WHITE, tint: this.fillColor, x, y: -y - height, width, height }))
    }
  }

  clear() {
    this.outlined = []
    this.show(undefined)
  }
}
