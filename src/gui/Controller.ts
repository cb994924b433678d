/** Named pages of a component. The current page decides how its elements look. */
import type { ControllerData } from './shared/data.ts'

export class Controller<Page extends string = string> {
  readonly name: string
  readonly pages: Page[]

  /** Called after every change of page. */
  onChange?: (controller: Controller<Page>) => void

  private index: number

  constructor(
    data: ControllerData,
    first: number,
    private readonly apply: () => void,
  ) {
    this.name = data.name
    this.pages = [...data.pages] as Page[]
    this.index = first
  }

  get selectedIndex() {
    return this.index
  }

  set selectedIndex(index: number) {
    if (index === this.index || index < 0 || index >= this.pages.length) return
    this.index = index
    this.apply()
    this.onChange?.(this)
  }

  /** Pages that exist only while the game runs, such as the tabs of current offers. */
  addPage(page: Page) {
    this.pages.push(page)
  }

  removePage(page: Page) {
    const index = this.pages.indexOf(page)
    if (index < 0) return
    this.pages.splice(index, 1)
    this.selectedIndex = Math.min(this.index, this.pages.length - 1)
  }

  get selectedPage() {
    return this.pages[this.index]
  }

  set selectedPage(page: Page) {
    const index = this.pages.indexOf(page)
    if (index < 0) {
      throw new Error(`The controller "${this.name}" has no page "${page}"; it has ${this.pages.join(', ')}`)
    }
    this.selectedIndex = index
  }
}
