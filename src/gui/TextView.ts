/** Text in a named style, with markup, line breaks and links. */
import { type FederatedPointerEvent, Graphics, Rectangle, Text } from 'pixi.js'
import { areFontsReady } from './fonts.ts'
import type { Axis } from './shared/layout.ts'
import { breakLines, type Line } from './shared/lines.ts'
import { fillIn, parseMarkup, type Run } from './shared/markup.ts'
import { baselineShift, colorOf, lineHeightOf, measureWith, pixiStyle, sizeOf, type TextLook } from './textStyles.ts'
import { View } from './View.ts'

export class TextView extends View {
  readonly yields = true

  /** Number of lines; `any` lets the element grow with its text. */
  lines: number | string = 1
  /** Off for what players typed: their brackets are no markup. */
  markup = true
  /** Called with the address when a [url=…] is tapped. */
  onLink?: (address: string) => void

  private source = ''
  private values: Record<string, string | number> = {}
  /**
   * `align` is the share of the free width that lies left of the text: 0 puts it left, 0.5 in the
   * middle, 1 right.
   */
  private readonly look: TextLook = { style: 'body', align: 0 }
  private drawn?: Text
  private underlines?: Graphics
  /**
   * Areas in this element's own coordinates; a link broken over two lines has one on each.
   */
  private links: { area: Rectangle; address: string }[] = []

  get text(): string {
    return this.source
  }

  set text(value: string | number) {
    // Equal text returns early, which spares a new layout and a new Text object; the number 5
    // equals "5".
    if (String(value) === this.source) return
    this.source = String(value)
    this.changed()
  }

  /** Fills the places of a text such as "还差 {count} 个". */
  setValues(values: Record<string, string | number>) {
    // Merged, so a name missing from this call keeps its earlier value.
    Object.assign(this.values, values)
    this.changed()
  }

  set style(name: string) {
    this.look.style = name
    this.changed()
  }
  set color(name: string) {
    this.look.color = name
    this.changed()
  }
  set size(value: number) {
    this.look.size = value
    this.changed()
  }
  set align(value: number) {
    this.look.align = value
    this.changed()
  }

  // ---------------------------------------------------------------- size

  private get runs(): Run[] {
    const text = fillIn(this.source, this.values)
    return this.markup ? parseMarkup(text) : [{ text }]
  }

  private linesFor(width: number): Line[] {
    return this.source ? breakLines(this.runs, width, measureWith(this.look)) : []
  }

  override naturalSize(axis: Axis) {
    // Infinity sets no limit to the width. The 0 gives an empty text the width 0 instead of
    // -Infinity, and rounding up keeps `draw` from shrinking a text that fits.
    if (axis === 0) return Math.ceil(Math.max(0, ...this.linesFor(Infinity).map(line => line.width)))

    // With `any` the height follows from the width, so the width must be settled first. A fixed
    // number counts even when the text is shorter: 2 lines of height 30 take 60.
    const count = this.lines === 'any' ? this.linesFor(this.width).length : Number(this.lines)
    return count * lineHeightOf(sizeOf(this.look))
  }

  /**
   * Drawing at once is needed, because a new layout that ends in the same size does not call
   * `onResize`.
   */
  private changed() {
    if (this.rules.size.includes('content')) this.sizeChanged()
    this.draw()
  }

  protected override onResize() {
    this.draw()
  }

  // ---------------------------------------------------------------- drawing

  private draw() {
    // The old drawing goes first, so that no early return below leaves an outdated text on the
    // screen.
    this.drawn?.destroy()
    this.underlines?.destroy()
    this.drawn = this.underlines = undefined
    if (!this.source || this.width <= 0) return

    // Until the fonts are ready nothing is drawn. The callback runs `changed` rather than `draw`,
    // since the measured size may differ by then, and the element may be gone.
    if (
      !areFontsReady(this.source, () => {
        if (!this.destroyed) this.changed()
      })
    ) {
      return
    }

    // `any` becomes NaN here, so it counts as several lines and wraps at the element's width.
    const oneLine = Number(this.lines) === 1
    const lines = this.linesFor(oneLine ? Infinity : this.width)
    const style = pixiStyle(this.look)
    const { text, tagStyles } = toTags(lines)
    const edge = (style.stroke as { width: number } | null)?.width ?? 0

    // The tags go into a clone, so the style that `pixiStyle` returned stays as it was.
    const drawn = new Text({ text, style: tagStyles ? Object.assign(style.clone(), { tagStyles }) : style })
    // The widest line sets one scale for the whole text: 250 in an element 200 wide gives 0.8.
    const width = Math.max(...lines.map(line => line.width))

    // A text that is too long for its place becomes smaller.
    const scale = Math.min(1, this.width / width)
    const height = lines.length * style.lineHeight * scale
    // A single line is centred in the height, so 30 in 40 starts at 5; several lines start at the
    // top.
    const top = oneLine ? (this.height - height) / 2 : 0

    drawn.scale.set(scale)
    // A text 200 wide in an element of 300 with `align` 0.5 stands at 50; a stroke of 4 moves it
    // to 48.
    drawn.position.set(
      (this.width - width * scale) * this.look.align - (edge / 2) * scale,
      top + baselineShift(style, !!tagStyles) * scale,
    )
    this.drawn = this.addChild(drawn)
    this.markLinks(lines, style.lineHeight)
  }

  /** Pixi draws no underlines and knows no links; both follow from the lines. */
  private markLinks(lines: Line[], lineHeight: number) {
    this.links = []

    lines.forEach((line, index) => {
      const measure = measureWith(this.look)
      let x = (this.width - line.width) * this.look.align

      for (const run of line.runs) {
        const width = measure(run.text, run)
        const bottom = (index + 1) * lineHeight
        if (run.underline) {
          this.underlines ??= this.addChild(new Graphics())
          this.underlines.rect(x, bottom - 5, width, 2).fill(colorOf(run.color ?? 'ink'))
        }
        if (run.link) {
          this.links.push({ area: new Rectangle(x, bottom - lineHeight, width, lineHeight), address: run.link })
        }
        x += width
      }
    })

    // Set up once: the handler reads `links` at each tap, so later drawings need only replace the
    // list.
    if (this.links.length && !this.onpointertap) {
      this.catchTouches()
      this.onpointertap = event => this.tapped(event)
    }
  }

  private tapped(event: FederatedPointerEvent) {
    const { x, y } = event.getLocalPosition(this)
    const link = this.links.find(({ area }) => area.contains(x, y))
    // A tap beside the links goes on to the elements around; one on a link stops here.
    if (!link || !this.onLink) return

    event.stopPropagation()
    this.onLink(link.address)
  }
}

/** Lines as one text with Pixi's tags, and the styles of the tags; plain text when there is nothing to mark. */
function toTags(lines: Line[]) {
  const tagStyles: Record<string, { fill?: string; fontSize?: number }> = {}

  const text = lines
    .map(line =>
      line.runs
        .map(({ text, color, size }) => {
          if (!color && !size) return text
          // Runs with the same colour and size share a tag: "red" and 30 give `red|30`, a size
          // alone gives `|30`.
          const tag = `${color ?? ''}|${size ?? ''}`
          tagStyles[tag] = { ...(color && { fill: colorOf(color) }), ...(size && { fontSize: size }) }
          return `<${tag}>${text}</${tag}>`
        })
        .join(''),
    )
    .join('\n')

  return { text, tagStyles: Object.keys(tagStyles).length ? tagStyles : undefined }
}
