/** Shows a text in the game's fonts. Its node is always as large as the text. */
import { Screen } from '../device/Screen.ts'
import { Drawing } from '../drawing/Drawing.ts'
import type { LabelLook } from '../formats/PrefabData.ts'
import type { Node } from '../scene/Node.ts'
import { worldMatrix } from '../scene/worldMatrix.ts'
import { Fonts } from '../text/Fonts.ts'
import type { Lettering } from './Lettering.ts'
import { GlyphRow, WholeText } from './Lettering.ts'

const PLAIN: LabelLook = { face: 'body', size: 24, color: '#ffffff' }
/** Pixels for each unit. They only grow, and in whole steps, so that a pinch redraws a text two or three times. */
const FINEST = 4
/** A text may be shown this much larger than it was drawn. */
const SLACK = 1.1

export class Label extends Drawing<Lettering> {
  #text = ''
  #look = PLAIN
  private resolution = 1

  constructor(node: Node) {
    super(node)
    node.on('size', this.place, this)
  }

  /** While a font is on its way, the text before it stays. */
  get text() {
    return this.#text
  }
  set text(text) {
    if (text === this.#text) return
    this.#text = text
    this.redraw()
  }

  get look() {
    return this.#look
  }
  set look(look) {
    this.#look = look
    this.show(undefined)
    this.redraw()
  }

  override lateUpdate() {
    const { a, b } = worldMatrix(this.node.display)
    const needed = Math.min(FINEST, Math.ceil((Math.hypot(a, b) * Screen.scale * Screen.pixelRatio) / SLACK))
    if (needed <= this.resolution) return
    this.resolution = needed
    this.redraw()
  }

  private redraw() {
    if (!this.isValid || !(this.#text || this.view) || !Fonts.ready(this.#text, () => this.redraw())) return
    const view = this.view ?? this.show(this.#look.ticking ? new GlyphRow(this.#look) : new WholeText(this.#look))
    const { width, height } = view.write(this.#text, this.resolution)
    this.node.setSize(width, height)
    this.place()
  }

  private place() {
    const { width, height, anchorX, anchorY } = this.node
    this.view?.position.set((0.5 - anchorX) * width, (anchorY - 0.5) * height)
  }
}
