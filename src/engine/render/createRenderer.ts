/** Makes Pixi's WebGL renderer, and nothing else of its application: no ticker, no loader, no listeners. */
import 'pixi.js/filters'
import 'pixi.js/graphics'
import 'pixi.js/mesh'
import 'pixi.js/sprite-nine-slice'
import 'pixi.js/text'
import { EventSystem, extensions, Ticker, WebGLRenderer } from 'pixi.js'
import { lightenTexts } from './lightenTexts.ts'

export async function createRenderer(canvas: HTMLCanvasElement) {
  extensions.remove(EventSystem)
  Ticker.system.autoStart = false
  lightenTexts()
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, skipExtensionImports: true, antialias: false })
  return renderer
}
