/** Shows a reward that came out of a box, or otherwise. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UI_AchievementRewardWin } from '../../ui/Achievement/UI_AchievementRewardWin.ts'

/**
 * Shows the items passed in the window's parameters, with a sound at each showing. The list's
 * renderer is set once but reads `params` at drawing time, so a later showing gets its own reward.
 * Setting `numItems` comes after the parameters are there.
 */
export class achievementRewardWin extends BaseWindow<WinType.AchievementRewardWin, UI_AchievementRewardWin> {
  protected override doInitRes() {
    this.initRes(UI_AchievementRewardWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_AchievementRewardWin.create()
    this.addBlackBg()
    this.contentPane.m_sure.onTap = () => this.hide()
    this.contentPane.m_list.renderItem = (index, cell) => {
      const { id, num } = this.params.reward[index]
      cell.m_imgIcon.itemId = id
      cell.m_txtNum.text = num
    }
  }

  protected override doShown() {
    const { type, reward } = this.params
    // Any type but `box` falls to the page `other`, so unknown types need no page of their own.
    this.contentPane.m_winType.selectedPage = type === 'box' ? 'box' : 'other'
    this.contentPane.m_list.numItems = reward.length
    SoundManager.play('Tips', 'reward')
  }
}
