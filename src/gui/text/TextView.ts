/** Text in a named style, with markup, places for values, line breaks and links. */
import type { FederatedPointerEvent, PointData } from 'pixi.js'
import { Fonts } from '../../engine/index.ts'
import { breakLines, type Line, lineHeightOf, type MeasureRun } from '../shared/breakLines.ts'
import type { Axis } from '../shared/layout.ts'
import { parseMarkup } from '../shared/parseMarkup.ts'
import { drawLater } from '../view/arranging.ts'
import { View } from '../view/View.ts'
import { DrawnText } from './DrawnText.ts'
import { Styles } from './Styles.ts'
import { widthOf } from './widthOf.ts'

export type TextValues = Record<string, string | number>

const ALIGN = { left: 0, center: 0.5, right: 1 }

export class TextView extends View {
  readonly yields = true
  /** One line becomes smaller when it is too long; `any` lets the view grow with its text. */
  lines: number | 'any' = 1
  /** One line keeps its size, and ends where there is no more room. */
  cutsEnd = false
  /** Off for what players typed: their brackets are no markup. */
  markup = true
  /** Called with the address when a [url=…] is tapped. */
  onLink?: (address: string) => void

  readonly #look = { text: '', style: 'body', color: '', fontSize: 0, align: 'left' as keyof typeof ALIGN }
  readonly #values = new Map<string, string>()
  #drawn?: DrawnText
  #hasFont = true
  /** Its lines with all the room in the world. Every layout pass around it asks for them. */
  #unbroken?: Line[]

  constructor() {
    super()
    this.on('pointertap', this.#tapped, this)
  }

  get text(): string {
    return this.#look.text
  }
  set text(text: string | number) {
    if (String(text) !== this.text) this.#change({ text: String(text) })
  }

  /** Fills the places of a text such as "还差 {count} 个". The values stay when the text changes. */
  setValues(values: TextValues) {
    for (const name in values) this.#values.set(name, String(values[name]))
    this.#change()
  }

  /** The text with its places filled. */
  get filledText() {
    return this.text.replace(/\{(\w+)\}/g, (place, name) => this.#values.get(name) ?? place)
  }

  get style() {
    return this.#look.style
  }
  set style(style) {
    this.#change({ style })
  }

  /** A name of styles.xml or "#rrggbb"; empty for the colour of the style. */
  get color() {
    return this.#look.color
  }
  set color(color) {
    this.#change({ color })
  }

  /** 0 sets the size of the style. */
  get fontSize() {
    return this.#look.fontSize || Styles.text(this.style).size
  }
  set fontSize(fontSize) {
    this.#change({ fontSize })
  }

  get align() {
    return this.#look.align
  }
  set align(align) {
    this.#change({ align })
  }

  override naturalSize(axis: Axis) {
    if (axis === 0) return Math.ceil(Math.max(0, ...this.#linesAt(Number.POSITIVE_INFINITY).map(line => line.width)))
    if (this.lines !== 'any') return this.lines * lineHeightOf(this.fontSize)
    return this.#linesAt(this.width).reduce((sum, line) => sum + lineHeightOf(this.fontSize, line), 0)
  }

  override containsPoint(point: PointData) {
    return super.containsPoint(point) || this.#linkAt(point) !== undefined
  }

  protected override onResize() {
    drawLater(this.#draw)
  }

  protected override onGrayChange() {
    drawLater(this.#draw)
  }

  #change(look?: Partial<TextView>) {
    Object.assign(this.#look, look)
    this.#unbroken = undefined
    this.#hasFont = Fonts.ready(this.filledText, () => this.#change())
    if (this.rules.size.includes('content')) this.sizeChanged()
    drawLater(this.#draw)
  }

  /** Until its font has come, a text is not drawn and its width is a guess. */
  get #measure(): MeasureRun {
    const { font } = Styles.text(this.style)
    const { fontSize } = this
    return (text, { size = fontSize }) => (this.#hasFont ? widthOf(text, font, size) : text.length * size)
  }

  #linesAt(width: number) {
    this.#unbroken ??= this.#breakAt(Number.POSITIVE_INFINITY)
    return this.#unbroken.every(line => line.width <= width) ? this.#unbroken : this.#breakAt(width)
  }

  #breakAt(width: number) {
    const text = this.filledText
    return text ? breakLines(this.markup ? parseMarkup(text) : [{ text }], width, this.#measure) : []
  }

  readonly #draw = () => {
    // What is on another page has no width yet.
    if (this.destroyed || !(this.#drawn || (this.text && this.width > 0))) return
    const isOneLine = this.lines === 1
    const lines = this.#hasFont && this.width > 0 ? this.#linesToDraw() : []
    const look = { style: this.style, size: this.fontSize, color: this.color, isGray: this.looksGray }
    const align = ALIGN[this.align]

    this.#drawn ??= this.addChild(new DrawnText())
    const height = this.#drawn.show({ lines, look, align })
    const scale = Math.min(1, this.width / Math.max(1, ...lines.map(line => line.width)))
    this.#drawn.scale.set(scale)
    this.#drawn.position.set(this.width * align, isOneLine ? (this.height - height * scale) / 2 : 0)
  }

  #linesToDraw() {
    if (this.lines !== 1) return this.#linesAt(this.width)
    return this.cutsEnd ? this.#linesAt(this.width).slice(0, 1) : this.#linesAt(Number.POSITIVE_INFINITY)
  }

  #linkAt(point: PointData) {
    return this.onLink && this.#drawn?.linkAt(this.#drawn.toLocal(point, this))
  }

  #tapped(event: FederatedPointerEvent) {
    const address = this.#linkAt(this.toLocal(event.global))
    if (address === undefined) return
    event.stopPropagation()
    this.onLink?.(address)
  }
}
