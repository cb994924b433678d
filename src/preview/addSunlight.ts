/** Afternoon light over the whole screen: yellow from the upper left, violet in the lower right. */
import { CanvasSource, Texture } from 'pixi.js'
import { Node, Scene, Sprite } from '../engine/index.ts'

/**
 * Paints a small square gradient once and stretches it as a single sprite to the scene's size,
 * again after each size event.
 */
const SIDE = 128
/**
 * The last two hex digits are alpha: yellow fades from 61/255 to nothing at 0.4, and violet grows
 * from 0.7 to 46/255. Repeating each hue at zero alpha keeps the tint while it fades.
 */
const STOPS = [
  [0, '#fff3a63d'],
  [0.4, '#fff3a600'],
  [0.7, '#5a4aa000'],
  [1, '#5a4aa02e'],
] as const

export function addSunlight() {
  const node = Scene.addChild(new Node('sunlight'), 2)
  const texture = new Texture({ source: new CanvasSource({ resource: paintLight() }) })
  node.addComponent(Sprite).picture = { texture, width: SIDE, height: SIDE, anchor: [0, 1] }
  node.setAnchor(0, 0)
  const cover = () => node.setSize(Scene.width, Scene.height)
  Scene.on('size', cover)
  cover()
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
