/** Takes pictures of single nodes and views, off the screen. The village is panned by moving its node, not this. */
import { type Container, Matrix, RenderTexture, type Texture } from 'pixi.js'
import { Screen } from '../device/Screen.ts'
import { type Point, type Rect, rectContains } from '../geometry.ts'
import { Node } from '../scene/Node.ts'
import { worldMatrix } from '../scene/worldMatrix.ts'
import { withWritingsAt } from '../text/Writing.ts'
import { cutPixels } from './cutPixels.ts'
import { Painter } from './Painter.ts'
import { PictureSource } from './PictureSource.ts'
import type { Pixels } from './Pixels.ts'
import { renderAlone } from './renderAlone.ts'

interface Shot {
  /** In the world; the whole screen without it. It may reach beyond the screen. The texture gets its size. */
  rect?: Rect
  /** Enlarges the subject about the middle of `rect`. */
  zoom?: number
  /** 0xrrggbb; transparent without it. */
  background?: number
  /** The texture of an earlier shot, to draw into it again. */
  reuse?: RenderTexture
  /** Draws texts for this size and not for the screen's, which may be half of it. For what only pictures show. */
  redrawsTexts?: boolean
}

interface Reading {
  /** In the texture, from its lower left corner; all of it without this. */
  rect?: Rect
  firstRow?: 'top' | 'bottom'
}

class MainCamera {
  private onePixel?: RenderTexture

  /** 0xrrggbb: what the screen shows where nothing is drawn. */
  get background() {
    return Painter.background
  }
  set background(color) {
    Painter.background = color
    Painter.invalidate()
  }

  /** The subject alone, where it stands in the world. Free it with `destroy(true)`. */
  render(subject: Node | Container, { rect, zoom = 1, background, reuse, redrawsTexts }: Shot = {}) {
    const { x, y, width, height } = rect ?? { x: 0, y: 0, width: Screen.width, height: Screen.height }
    const size = { width: Math.max(1, Math.floor(width)), height: Math.max(1, Math.floor(height)) }
    const texture = reuse?.resize(size.width, size.height) ?? RenderTexture.create({ ...size, dynamic: true })
    const container = subject instanceof Node ? subject.display : subject
    const transform = worldMatrix(container)
      .translate(-x - size.width / 2, y + size.height / 2)
      .scale(zoom, zoom)
      .translate(size.width / 2, size.height / 2)
    PictureSource.finishAll()
    const draw = () => renderAlone(container, { target: texture, transform, background })
    if (redrawsTexts) withWritingsAt(Math.hypot(transform.a, transform.b), draw)
    else draw()
    return texture
  }

  /** For idle time: all but the pictures of what will be shown later is made ready for the graphics card. */
  prepare(subject: Container) {
    if (!Painter.renderer || Painter.renderer.gl.isContextLost()) return
    const target = RenderTexture.create({ width: 1, height: 1 })
    PictureSource.drawWithout(() => renderAlone(subject, { target, transform: new Matrix() }))
    target.destroy(true)
  }

  /** Reads a texture that `render` made. It waits for the graphics card: not for every frame. */
  read(texture: Texture, { rect, firstRow = 'top' }: Reading = {}): Pixels {
    const { pixels, width, height } = Painter.renderer!.texture.getPixels(texture)
    return cutPixels({ data: pixels, width, height }, rect ?? { x: 0, y: 0, width, height }, firstRow)
  }

  /** Red, green, blue and alpha (0 to 255) of the subject alone at a point of the world. */
  pixelAt(subject: Node | Container, { x, y }: Point) {
    const rect = { x: x - 0.5, y: y - 0.5, width: 1, height: 1 }
    this.onePixel = this.render(subject, { rect, reuse: this.onePixel })
    const [red, green, blue, alpha] = this.read(this.onePixel).data
    return { red, green, blue, alpha }
  }

  /** Whether a tap hits what the node paints. Reading a pixel is slow, so the node's rectangle is asked first. */
  isPaintedAt(node: Node, point: Point) {
    return rectContains(node.getWorldBounds(), point) && this.pixelAt(node, point).alpha > 0
  }
}

export const Camera = new MainCamera()
