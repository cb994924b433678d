/** A filled rectangle or ellipse as large as the view; without a colour, a surface for the code to draw on. */
import { Graphics, type PointData } from 'pixi.js'
import { Styles } from '../text/Styles.ts'
import { drawLater } from '../view/arranging.ts'
import { View } from '../view/View.ts'

export class Graph extends View {
  readonly surface = this.addChild(new Graphics({ eventMode: 'none' }))
  shape: 'rectangle' | 'ellipse' = 'rectangle'
  /** Radius of a rectangle's corners. */
  corner = 0
  #color = ''
  #isHole = false

  /** A name of styles.xml or "#rrggbb". `alpha` makes it see-through. */
  get color() {
    return this.#color
  }
  set color(color) {
    this.#color = color
    drawLater(this.#draw)
  }

  /** For `cutHole`. */
  set isHole(isHole: boolean) {
    this.#isHole = isHole
    this.visible = isHole
    drawLater(this.#draw)
  }

  /** Pixi asks a mask where the masked view may be touched, and does not know that a hole means the opposite. */
  override containsPoint(point: PointData) {
    return this.#isHole ? !this.covers(point) : super.containsPoint(point)
  }

  override covers(point: PointData) {
    if (this.shape === 'rectangle') return super.covers(point)
    return Math.hypot(point.x / this.width - 0.5, point.y / this.height - 0.5) < 0.5
  }

  protected override get takesTouches() {
    return !!this.#color || super.takesTouches
  }

  protected override onResize() {
    if (this.#color || this.#isHole) drawLater(this.#draw)
  }

  protected override onGrayChange() {
    this.onResize()
  }

  readonly #draw = () => {
    if (this.destroyed) return
    const { surface, width, height } = this
    const color = this.#isHole ? 'white' : Styles.colorOf(this.#color, this.looksGray)
    surface.clear()
    if (!color) return
    if (this.shape === 'ellipse') surface.ellipse(width / 2, height / 2, width / 2, height / 2).fill(color)
    else surface.roundRect(0, 0, width, height, this.corner).fill(color)
  }
}
