/** A chain's current goal: how far it is, what it brings, and the button that claims it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_AchievementItem } from '../../ui/Achievement/UI_AchievementItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { achievementCtrl } from './achievementCtrl.ts'
import { achievementData } from './achievementData.ts'
import { AchievementState } from './achievementDefine.ts'

/**
 * Draws the current goal of one chain, known by its group and not by a record number. Each drawing
 * and each claim looks the record up again, so the same item moves on to the next goal once the
 * data hold it. `initItem` has to come first, as it sets the group and the tip that the rest
 * relies on.
 */
export class achievementItem extends BaseComp(UI_AchievementItem) {
  private group = 0
  private tip!: CommonItemDesc

  protected override doInit() {
    this.m_btnReward.onTap = singleTap(this, () => this.claim())
  }

  initItem(group: number, tip: CommonItemDesc) {
    this.group = group
    this.tip = tip
    this.m_redPoint.initRedPoint(RedPointType.Achievement, group)
    this.updateItem()
  }

  updateItem() {
    const { record, row } = this.current()
    // Leaves the item as it was when the chain has no record or the record has no configuration.
    if (!record || !row) return
    const { m_state, m_progress, m_btnReward } = this
    // The goal's amount is the second parameter. With 30 reached of 100 the bar gets a maximum of
    // 100 and a value of 30.
    const target = row.params[1]
    const isFinished = record.status === AchievementState.finished
    this.m_txtName.text = row.tips
    this.m_medal.url = `ui://Achievement/medal-${row.group}`
    // The status counts from 1 and the pages from 0, so status 1 selects page 0 in all three
    // controllers.
    m_state.selectedIndex = m_progress.m_state.selectedIndex = m_btnReward.m_state.selectedIndex = record.status - 1
    m_progress.max = target
    m_progress.value = record.recordValue
    m_progress.title = `${formatNumber(record.recordValue, true)}/${formatNumber(target, true)}`
    m_progress.m_titleFull.text = `${formatNumber(target, true)}/${formatNumber(target, true)}`
    m_btnReward.touchable = isFinished
    if (isFinished) m_btnReward.m_beat.play({ times: -1 })
    else m_btnReward.m_beat.stop(true)
    this.showReward(row.reward)
  }

  private current() {
    const record = achievementData.getAchievementWithGroup(this.group)
    return { record, row: record && achievementData.getAchievementCfg(record.recordNo) }
  }

  private showReward(reward: readonly { id: number; num: number }[]) {
    this.m_listReward.renderItem = (index, cell) => {
      const { id, num } = reward[index]
      cell.m_imgIcon.itemId = id
      cell.m_txtNum.text = formatNumber(num, true)
      Utils.showItemInfo(cell, this.tip, id)
    }
    this.m_listReward.numItems = reward.length
  }

  private claim() {
    const { record, row } = this.current()
    if (record?.status !== AchievementState.finished || !row) return
    // `row` is held from the tap on, so the tip shows the claimed reward even if a push has
    // already brought the next goal.
    achievementCtrl.onReward(record.recordNo, () => UIManager.openWin(WinType.RewardTips, row.reward))
  }
}
