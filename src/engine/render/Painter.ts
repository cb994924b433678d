/** Owns the renderer and draws the stage on the canvas, unless the canvas already shows it. */
import { Ticker, type WebGLRenderer } from 'pixi.js'
import { Screen } from '../device/Screen.ts'
import { ChildList } from '../scene/ChildList.ts'
import { stage } from '../scene/stage.ts'
import { createRenderer } from './createRenderer.ts'
import { needsDrawing } from './needsDrawing.ts'
import { PictureSource } from './PictureSource.ts'

/** Pixi cleans up after drawing. On a still screen, too, the pictures of a closed window must leave the graphics card. */
const LONGEST_REST_MS = 10_000

class StagePainter {
  renderer?: WebGLRenderer
  background = 0x000000
  private isStale = true
  private lastDrawn = 0
  private dropsUnseen = false

  async start(canvas: HTMLCanvasElement) {
    const renderer = await createRenderer(canvas)
    this.renderer = renderer
    const followScreen = () => {
      renderer.resize(Screen.width, Screen.height, Screen.scale * Screen.pixelRatio)
      this.invalidate()
    }
    Screen.events.on('resize', followScreen)
    canvas.addEventListener('webglcontextrestored', () => {
      // Pixi forgets what was bound to the first 16 units only, and some cards have more.
      renderer.texture.resetState()
      this.invalidate()
    })
    PictureSource.onArrival = () => this.invalidate()
    followScreen()
  }

  /** The next frame is drawn even if no container has changed. */
  invalidate() {
    this.isStale = true
  }

  /** What the next frame does not show leaves the graphics card at once, not only after a while. */
  dropUnseen() {
    this.dropsUnseen = true
    this.invalidate()
  }

  draw() {
    ChildList.sortAll()
    if (!this.renderer || this.renderer.gl.isContextLost()) return
    const now = performance.now()
    const rests = !this.isStale && now - this.lastDrawn < LONGEST_REST_MS && !needsDrawing(stage.renderGroup)
    if (rests) return
    this.isStale = false
    this.lastDrawn = now
    // Pixi's clean-up of what has not been drawn for long hangs on this ticker.
    Ticker.system.update()
    this.renderer.background.color = this.background
    PictureSource.mayWait = true
    try {
      this.renderer.render(stage)
    } finally {
      PictureSource.mayWait = false
    }
    if (this.dropsUnseen) this.removeUnseen(now)
  }

  private removeUnseen(frameStart: number) {
    this.dropsUnseen = false
    for (const source of this.renderer!.texture.managedTextures) {
      // Pixi leaves gaps in the list.
      if (source?.autoGarbageCollect && source._gcLastUsed < frameStart) source.unload()
    }
  }
}

export const Painter = new StagePainter()
