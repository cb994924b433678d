/** Makes Pixi's WebGL renderer, and nothing else of its application: no ticker, no loader, no listeners. */
import 'pixi.js/filters'
import 'pixi.js/graphics'
import 'pixi.js/mesh'
import 'pixi.js/sprite-nine-slice'
import 'pixi.js/text'
import { EventSystem, extensions, Ticker, WebGLRenderer } from 'pixi.js'
import { lightenTexts } from './lightenTexts.ts'

/** As long as the game keeps an unused asset: a window that is opened again finds its pictures and texts on the card. */
const KEPT_UNSEEN_MS = 5 * 60_000

export async function createRenderer(canvas: HTMLCanvasElement) {
  extensions.remove(EventSystem)
  Ticker.system.autoStart = false
  lightenTexts()
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, skipExtensionImports: true, antialias: false, gcMaxUnusedTime: KEPT_UNSEEN_MS })
  return renderer
}
