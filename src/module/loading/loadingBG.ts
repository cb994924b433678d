/** Scrolls the pages of the landscape to the left, round and round, and fits them to the screen. */
import { Component, type Node, Screen } from '../../engine/index.ts'

/** On wider screens there is room beside the login form for a lane with large houses. `index.html` has the same limit. */
const WIDE = 800

export class loadingBG extends Component {
  /** Pixels a second. */
  speed = 100
  /** From left to right. Their x is that of their left edge, and 0 is the left edge of the screen. */
  private readonly pages: Node[] = []

  override onLoad() {
    const next = () => this.node.find(`layout/page${this.pages.length + 1}`)
    for (let page = next(); page; page = next()) this.pages.push(page)
    Screen.events.on('resize', this.chooseForeground, this)
    this.chooseForeground()
  }

  override onDestroy() {
    Screen.events.off('resize', this.chooseForeground, this)
  }

  override update(seconds: number) {
    const { pages } = this
    for (const page of pages) page.x -= this.speed * seconds
    const [first] = pages
    if (!first || first.x >= -first.width) return
    const last = pages.at(-1)!
    first.x = last.x + last.width
    pages.push(pages.shift()!)
  }

  private chooseForeground() {
    const isWide = Screen.width > WIDE
    for (const page of this.pages) {
      const [meadow, lane] = [page.find('meadow'), page.find('lane')]
      if (meadow) meadow.active = !isWide
      if (lane) lane.active = isWide
    }
  }
}
