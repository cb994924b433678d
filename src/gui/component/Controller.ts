/** Named pages of a component. The current page decides how its elements look. */
import type { ControllerData } from '../shared/data.ts'

export class Controller<Page extends string = string> {
  readonly name: string
  readonly pages: readonly string[]
  /** After every change of page; choosing the current page is no change. */
  onChange?: () => void

  private readonly followers = new Set<() => void>()
  private page: string | undefined

  constructor({ name, pages }: ControllerData, first = 0) {
    this.name = name
    this.pages = pages
    this.page = pages[first]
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

  /** For views: they follow before `onChange` is called. Returns what ends it. */
  follow(follower: () => void) {
    this.followers.add(follower)
    return () => void this.followers.delete(follower)
  }

  private open(page: string) {
    if (page === this.page) return
    this.page = page
    for (const follower of this.followers) follower()
    this.onChange?.()
  }
}
