/** A row or column of any elements that scrolls when they need more room than it has. */
import type { Axis } from '../shared/layout.ts'
import { ScrollView } from './ScrollView.ts'

export class ScrollBox extends ScrollView {
  constructor() {
    super()
    this.once('childAdded', content => content.on('resized', () => this.showContent()))
  }

  protected get content() {
    return this.items[0]
  }

  protected get axis(): Axis {
    return this.content.rules.box === 'row' ? 0 : 1
  }

  protected get contentLength() {
    return this.axis === 0 ? this.content.width : this.content.height
  }

  protected override showContent() {
    if (this.content) super.showContent()
  }
}
