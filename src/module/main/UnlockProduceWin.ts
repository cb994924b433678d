/** The player's level and experience, and what the coming levels bring. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import type { UI_UnlockItem } from '../../ui/Main/UI_UnlockItem.ts'
import { UI_UnlockProduceWin } from '../../ui/Main/UI_UnlockProduceWin.ts'
import { LevelTipsData } from '../LevelTips/LevelTipsData.ts'
import type { UnlockEntry } from '../LevelTips/LevelTipsDefine.ts'
import { unlockPicture } from '../LevelTips/LevelTipsDefine.ts'
import { PressTip, showHouseGoal } from '../LevelTips/levelViews.ts'
import { mainData } from './mainData.ts'
import { showExperience } from './showExperience.ts'

/**
 * Redraws three independent parts on opening and whenever experience or level changes: the player,
 * the next unlock and the next house. Player values come from mainData, the coming steps from
 * LevelTipsData. The unlock list draws its cells from the entries field, which showNextUnlock
 * replaces before it sets the number of cells.
 */
export class UnlockProduceWin extends BaseWindow<WinType.UnlockProduceWin, UI_UnlockProduceWin> {
  private entries: UnlockEntry[] = []

  protected override doInitRes() {
    this.initRes(UI_UnlockProduceWin.URL)
    this.initRes(UI_LevelTipsDesc.URL)
  }

  protected override doInit() {
    const view = UI_UnlockProduceWin.create()
    this.contentPane = view
    this.addBlackBg()
    // One tip serves all cells; each cell is attached together with the entry it shows.
    const tip = new PressTip(this)
    view.m_unlock_list.renderItem = (index, cell: UI_UnlockItem) => {
      const entry = this.entries[index]
      cell.m_clickBtn.url = unlockPicture(entry)
      cell.m_name.text = entry.name
      tip.attach(cell, entry)
    }
    view.m_btnClose.onTap = () => this.hide()
    view.m_loaderTouch.onTap = () => UIManager.openWin(WinType.Options)
  }

  protected override doShown() {
    // Both events redraw everything, because a new level also moves the next unlock and the next
    // house.
    EventManager.regEvent(EventType.UpdateExp, this.doRefresh, this)
    EventManager.regEvent(EventType.UpdateLevel, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    this.showPlayer()
    this.showNextUnlock()
    this.showNextHouse()
  }

  private showPlayer() {
    const view = this.contentPane
    const { exp, needed } = showExperience(view.m_lv_bar)
    view.m_head.url = mainData.getPlayerHead() ?? ''
    view.m_lv_text.text = formatNumber(mainData.playerInfo.level.value)
    view.m_rolename.text = mainData.playerInfo.nickName.value
    // A needed amount of 0 stands for the top level and shows a fixed text. With 30 of 100 the
    // line reads 30/100.
    view.m_exp_txt.text = needed ? `${exp}/${needed}` : CommonText.Main.topLevel
    // With 30 of 100 the text names 70 as missing. At the top level, or when exp has reached the
    // needed amount, it is empty, so no zero or negative number appears.
    view.m_missing.text = needed > exp ? CommonText.Main.expMissing.format(formatNumber(needed - exp)) : ''
  }

  private showNextUnlock() {
    const { m_next_unlock, m_unlock_list } = this.contentPane
    const next = LevelTipsData.getNextUnlock()
    // Without a further unlock the list becomes empty, and the text says that everything is
    // unlocked.
    this.entries = next?.entries ?? []
    m_next_unlock.text = next ? CommonText.Main.unlockLv.format(next.level) : CommonText.Main.allUnlock
    // Must follow the assignment of entries, since renderItem looks up each cell's entry there by
    // index.
    m_unlock_list.numItems = this.entries.length
    m_unlock_list.visible = !!next
  }

  private showNextHouse() {
    const card = this.contentPane.m_house
    // Takes the first step above the current level; when there is none, at(0) gives undefined and
    // the card is hidden.
    const step = LevelTipsData.getHouseStepsAbove(mainData.playerInfo.level.value).at(0)
    card.visible = !!step
    if (step) showHouseGoal(card, step.house, CommonText.Main.houseAtLevel.format(step.playerLevel))
  }
}
