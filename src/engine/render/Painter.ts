/** Owns the renderer and draws the stage on the canvas, unless the canvas already shows it. */
import { Ticker, type WebGLRenderer } from 'pixi.js'
import { Screen } from '../device/Screen.ts'
import { ChildList } from '../scene/ChildList.ts'
import { stage } from '../scene/stage.ts'
import { createRenderer } from './createRenderer.ts'
import { needsDrawing } from './needsDrawing.ts'

class StagePainter {
  renderer?: WebGLRenderer
  background = 0x000000
  private isStale = true

  async start(canvas: HTMLCanvasElement) {
    const renderer = await createRenderer(canvas)
    this.renderer = renderer
    const followScreen = () => {
      renderer.resize(Screen.width, Screen.height, Screen.scale * Screen.pixelRatio)
      this.invalidate()
    }
    Screen.events.on('resize', followScreen)
    canvas.addEventListener('webglcontextrestored', () => this.invalidate())
    followScreen()
  }

  /** The next frame is drawn even if no container has changed. */
  invalidate() {
    this.isStale = true
  }

  draw() {
    ChildList.sortAll()
    if (!this.renderer || this.renderer.gl.isContextLost()) return
    if (!this.isStale && !needsDrawing(stage.renderGroup)) return
    this.isStale = false
    // Pixi's clean-up of what has not been drawn for long hangs on this ticker.
    Ticker.system.update()
    this.renderer.background.color = this.background
    this.renderer.render(stage)
  }
}

export const Painter = new StagePainter()
