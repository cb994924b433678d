/** Named pages of a component. The current page decides how its elements look. */
import type { ControllerData } from '../shared/data.ts'

export class Controller<Page extends string = string> {
  readonly name: string
  readonly pages: string[]
  /** After every change of page; choosing the current page is no change. */
  onChange?: () => void

  private readonly followers = new Set<() => void>()
  private page: string | undefined

  constructor(
    private readonly data: ControllerData,
    first = 0,
  ) {
    this.name = data.name
    this.pages = [...data.pages]
    this.page = data.pages[first]
  }

  /** A number for which there is no page changes nothing. */
  get selectedIndex() {
    return this.pages.indexOf(this.selectedPage)
  }
  set selectedIndex(index) {
    if (index in this.pages) this.open(this.pages[index])
  }

  get selectedPage() {
    return this.page as Page
  }
  set selectedPage(page) {
    this.select(page)
  }

  /** For a page whose name is known only while the game runs. */
  select(page: string) {
    if (this.pages.includes(page)) this.open(page)
    else console.warn(`The controller "${this.name}" has no page "${page}"; it has ${this.pages.join(', ')}`)
  }

  /** The number that the current page has in the screen file; -1 for one that was added. */
  get pageInFile() {
    return this.data.pages.indexOf(this.selectedPage)
  }

  addPage(page: string) {
    if (!this.pages.includes(page)) this.pages.push(page)
    if (this.page === undefined) this.open(page)
  }

  /** If it is the current one, its neighbour opens. */
  removePage(page: string) {
    const index = this.pages.indexOf(page)
    if (index < 0) return
    this.pages.splice(index, 1)
    if (page === this.page) this.open(this.pages[index] ?? this.pages.at(-1))
  }

  /** For views: they follow before `onChange` is called. Returns what ends it. */
  follow(follower: () => void) {
    this.followers.add(follower)
    return () => void this.followers.delete(follower)
  }

  private open(page: string | undefined) {
    if (page === this.page) return
    this.page = page
    for (const follower of this.followers) follower()
    this.onChange?.()
  }
}
