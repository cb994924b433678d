/** Celebrates a new level and shows what it has opened. When it closes, those things fly to their buttons. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_LevelTipsWin } from '../../ui/LevelTips/UI_LevelTipsWin.ts'
import { mainData } from '../main/mainData.ts'
import { LevelTipsData } from './LevelTipsData.ts'
import type { UnlockEntry } from './LevelTipsDefine.ts'
import { LevelTipsItem } from './LevelTipsItem.ts'
import { PressTip, showHouseGoal } from './levelViews.ts'

const COLUMNS = 3
/** It comes while the player is tapping at the harvest, and the next tap must not wipe it away unseen. */
const DEAF_SECONDS = 1

export class LevelTipsWin extends BaseWindow<WinType.LevelTipsWin, UI_LevelTipsWin> {
  private entries: UnlockEntry[] = []

  protected override doInitRes() {
    this.initRes(UI_LevelTipsWin.URL)
  }

  protected override doInit() {
    const view = UI_LevelTipsWin.create()
    this.contentPane = view
    this.addBlackBg()
    const tip = new PressTip(this)
    view.m_listItems.renderItem = (index, item) => {
      item.setData(this.entries[index])
      tip.attach(item, this.entries[index])
    }
    view.m_btnSure.onTap = view.m_btnSure2.onTap = () => this.hide()
  }

  protected override doShown() {
    const level = mainData.playerInfo.level.value
    const previous = typeof this.params === 'number' ? this.params : level
    this.contentPane.m_txtLv.text = `${level}`
    this.showEntries(LevelTipsData.getCurLevelUnlockData(previous))
    this.showHouse(previous, level)
    this.celebrate()
    this.enableBlankClose = false
    TimerManager.scheduleOnce(this.listenToBlankTaps, this, DEAF_SECONDS)
  }

  protected override doHide() {
    const cells = this.entries.splice(0).map(unlockData => {
      const itemObj = LevelTipsItem.create()
      itemObj.setData(unlockData)
      return { itemObj, unlockData }
    })
    this.contentPane.m_listItems.numItems = 0
    if (cells.length > 0) EventManager.sendEvent(EventType.CloseLevelTips, cells)
  }

  private showEntries(entries: UnlockEntry[]) {
    const { m_listItems: list, m_ctrlState, m_ctrlPos } = this.contentPane
    this.entries = entries
    m_ctrlState.selectedPage = entries.length > 0 ? 'unlock' : 'none'
    m_ctrlPos.selectedIndex = Math.min(2, Math.ceil(entries.length / COLUMNS))
    // So that one or two stand in the middle.
    list.columns = Math.min(COLUMNS, entries.length) || 1
    list.numItems = entries.length
  }

  private showHouse(previous: number, level: number) {
    const step = LevelTipsData.getHouseStepsAbove(previous).findLast(({ playerLevel }) => playerLevel <= level)
    this.contentPane.m_house.visible = !!step
    if (step) showHouseGoal(this.contentPane.m_house, step.house, CommonText.Main.houseOpensMore)
  }

  private celebrate() {
    const { m_cheer, m_enter, m_listItems } = this.contentPane
    SoundManager.play('Tips', 'level', 'up')
    m_cheer.play()
    m_enter.play()
    for (const index of this.entries.keys()) {
      m_listItems.itemAt(index)?.m_pop.play({ delay: 0.45 + 0.1 * index })
    }
  }

  private listenToBlankTaps() {
    this.enableBlankClose = true
  }
}
