/** Runs in a page of 750 × 1200: a stopped engine with one node in the middle of a black screen, to read pixels of. */
import { CanvasSource, Rectangle, Texture } from 'pixi.js'
import { Engine, Node, type PictureFrame, Scene } from '../../../src/engine/index.ts'

const MIDDLE = { x: 375, y: 600 }
const SIDE = 40

export async function startCanvas() {
  await Engine.start()
  Engine.pause()
  Engine.renderer.background.color = 0x000000
  const node = Scene.addChild(new Node())
  node.setPosition(MIDDLE.x, MIDDLE.y)
  return { node, picture, colorsAt }
}

/** 40 × 40 in upright stripes, on a sheet of its own that is white around it. */
function picture(...stripes: string[]): PictureFrame {
  const canvas = new OffscreenCanvas(SIDE * 3, SIDE * 3)
  const context = canvas.getContext('2d')!
  context.fillStyle = 'white'
  context.fillRect(0, 0, SIDE * 3, SIDE * 3)
  for (const [index, color] of stripes.entries()) {
    context.fillStyle = color
    context.fillRect(SIDE + (index * SIDE) / stripes.length, SIDE, SIDE / stripes.length, SIDE)
  }
  const source = new CanvasSource({ resource: canvas })
  const texture = new Texture({ source, frame: new Rectangle(SIDE, SIDE, SIDE, SIDE) })
  return { texture, width: SIDE, height: SIDE, anchor: [0.5, 0.5] }
}

/** Draws a frame; the colours at points counted from the middle with y up, such as 'f00 0f0'. */
function colorsAt(points: number[][]) {
  Engine.step(0)
  const { gl } = Engine.renderer
  const pixel = new Uint8Array(4)
  const colors = points.map(([x, y]) => {
    gl.readPixels(MIDDLE.x + x, MIDDLE.y + y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
    return Array.from(pixel.subarray(0, 3), value => (value >> 4).toString(16)).join('')
  })
  return colors.join(' ')
}
