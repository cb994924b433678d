/** Afternoon light over its node's rectangle: yellow from the upper left, violet in the lower right. */
import { CanvasSource, Texture } from 'pixi.js'
import { Component, Sprite } from '../../../engine/index.ts'

const SIDE = 128
const STOPS = [
  [0, '#fff3a63d'],
  [0.4, '#fff3a600'],
  [0.7, '#5a4aa000'],
  [1, '#5a4aa02e'],
] as const

export class Sunlight extends Component {
  private texture?: Texture

  override onLoad() {
    this.texture = new Texture({ source: new CanvasSource({ resource: paintLight() }) })
    const sprite = this.node.addComponent(Sprite)
    sprite.sizeMode = 'custom'
    sprite.picture = { texture: this.texture, width: SIDE, height: SIDE, anchor: [0, 1] }
  }

  override onDestroy() {
    this.texture?.destroy(true)
  }
}

function paintLight() {
  const canvas = Object.assign(document.createElement('canvas'), { width: SIDE, height: SIDE })
  const context = canvas.getContext('2d')!
  const light = context.createLinearGradient(0, 0, SIDE, SIDE)
  for (const [place, color] of STOPS) light.addColorStop(place, color)
  context.fillStyle = light
  context.fillRect(0, 0, SIDE, SIDE)
  return canvas
}
