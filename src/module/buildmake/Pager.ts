/** Ties a list with four cells in view to the button that shows the next four, for as long as there are any. */
import type { List, View } from '../../gui/index.ts'

const PAGE = 4

export class Pager {
  constructor(
    private readonly list: Pick<List, 'onScroll' | 'firstInView' | 'scrollToItem' | 'scrollTo' | 'numItems'>,
    private readonly next: View,
  ) {
    list.onScroll = () => this.showNext(list.firstInView)
    next.onTap = () => {
      const first = list.firstInView + PAGE
      list.scrollToItem(first, true)
      this.showNext(first)
    }
  }

  /** From the top. */
  fill(count: number) {
    this.list.numItems = count
    this.list.scrollTo(0)
    this.showNext(0)
  }

  private showNext(first: number) {
    this.next.visible = this.list.numItems > first + PAGE
  }
}
