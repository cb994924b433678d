/** Makes Pixi's WebGL renderer, and nothing else of its application: no ticker, no loader, no listeners. */
import 'pixi.js/filters'
import 'pixi.js/graphics'
import 'pixi.js/mesh'
import 'pixi.js/sprite-nine-slice'
import 'pixi.js/text'
import { EventSystem, extensions, TexturePool, Ticker, WebGLRenderer } from 'pixi.js'
import { placeWritings, writingUploader } from '../text/Writing.ts'
import { lightenTexts } from './lightenTexts.ts'
import { PictureSource, pictureUploader } from './PictureSource.ts'

/** A picture that nobody has seen for this long leaves the graphics card, at the next look a few seconds later. */
const CLEAN_UP = { gcMaxUnusedTime: 45_000, gcFrequency: 10_000 }

export async function createRenderer(canvas: HTMLCanvasElement) {
  extensions.remove(EventSystem)
  extensions.add(pictureUploader, writingUploader)
  Ticker.system.autoStart = false
  lightenTexts()
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, skipExtensionImports: true, antialias: false, ...CLEAN_UP })
  PictureSource.renderer = renderer
  renderer.runners.prerender.add({ prerender: () => placeWritings(renderer.resolution) })
  freeIdleTextures(renderer)
  return renderer
}

/** Of texts that are gone. Pixi would keep them for later ones of the same size, for ever. */
function freeIdleTextures({ gc }: WebGLRenderer) {
  const { run } = gc
  gc.run = () => {
    run.call(gc)
    TexturePool.clear()
  }
}
