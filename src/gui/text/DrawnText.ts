/** Lines of text as Pixi objects: one for each run of equal look, with the underlines and the areas of the links. */
import { Container, Graphics, type PointData, Rectangle } from 'pixi.js'
import { Writing } from '../../engine/index.ts'
import { type Line, lineHeightOf } from '../shared/breakLines.ts'
import type { Run } from '../shared/parseMarkup.ts'
import { Styles, type TextLook } from './Styles.ts'

/** The baseline lies this share of the line's height below its top. */
const BASELINE = 0.757
/** How a link looks unless its markup gives it a colour. */
const LINK = { color: 'link', underline: true }

export interface Paragraph {
  lines: Line[]
  look: TextLook
  /** 0 left, 0.5 centre, 1 right: the lines stand that way around x = 0. */
  align: number
}

export class DrawnText extends Container {
  private readonly texts: Writing[] = []
  private links: { area: Rectangle; address: string }[] = []
  private underlines?: Graphics

  constructor() {
    super({ eventMode: 'none' })
  }

  /** Returns the height of all lines. */
  show({ lines, look, align }: Paragraph) {
    let count = 0
    let top = 0
    this.links = []
    this.underlines?.clear()

    for (const line of lines) {
      const height = lineHeightOf(look.size, line)
      let left = -line.width * align
      for (const run of line.runs) {
        const area = new Rectangle(left, top, run.width, height)
        this.showRun(count++, { ...look, ...(run.link && LINK), ...run }, area)
        left = area.right
      }
      top += height
    }
    for (const unused of this.texts.splice(count)) unused.destroy()
    return top
  }

  linkAt({ x, y }: PointData) {
    return this.links.find(({ area }) => area.contains(x, y))?.address
  }

  private showRun(index: number, run: Run & TextLook, area: Rectangle) {
    const pen = Styles.pen(run)
    const baseline = area.y + area.height * BASELINE
    this.texts[index] ??= this.addChild(new Writing())
    this.texts[index].write(run.text, pen, area.width)
    this.texts[index].position.set(area.x, Math.round(baseline))

    if (run.link) this.links.push({ area, address: run.link })
    if (!run.underline) return
    this.underlines ??= this.addChild(new Graphics())
    this.underlines.rect(area.x, baseline + 4, area.width, 2).fill(pen.color)
  }
}
