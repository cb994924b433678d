/** A texture of these pixels, top row first. It outlasts a lost WebGL context; free it with `destroy(true)`. */
import { CanvasSource, Texture } from 'pixi.js'
import { canvasFromPixels } from './canvasFromPixels.ts'
import type { Pixels } from './Pixels.ts'

export const textureFromPixels = (pixels: Pixels) =>
  new Texture({ source: new CanvasSource({ resource: canvasFromPixels(pixels) }) })
