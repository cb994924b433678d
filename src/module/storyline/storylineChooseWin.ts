/** Lets the player choose an answer, in a story or in a talk. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { endSeries } from '../../core/singleTap.ts'
import { UI_StorylineChooseWin } from '../../ui/Storyline/UI_StorylineChooseWin.ts'

export class storylineChooseWin extends BaseWindow<WinType.StorylineChooseWin, UI_StorylineChooseWin> {
  protected override doInitRes() {
    this.initRes(UI_StorylineChooseWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorylineChooseWin.create()
    // No shade of its own: the question below it must stay readable.
    this.enableBlankClose = false
    this.enableCenter = false
    this.contentPane.m_list.renderItem = (index, row) => {
      row.title = this.params.answer[index]
      row.onTap = () => this.choose(index)
    }
  }

  protected override doShown() {
    // Whoever has tapped his way here must read the question first.
    endSeries()
    const { m_asker, m_list } = this.contentPane
    m_asker.selectedPage = this.params.isVillager ? 'villager' : 'story'
    m_list.numItems = this.params.next.length
  }

  private choose(index: number) {
    const { next, callback } = this.params
    this.hide(true)
    callback(next[index], index + 1)
  }
}
