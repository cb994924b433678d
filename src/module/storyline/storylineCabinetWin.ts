/** The cabinet: things found and still to be found, and what so many finds bring. */
import { BaseComp } from '../../core/BaseComp.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_StorylineCabinetItem } from '../../ui/Storyline/UI_StorylineCabinetItem.ts'
import { UI_StorylineCabinetItemLine } from '../../ui/Storyline/UI_StorylineCabinetItemLine.ts'
import type { UI_StorylineCabinetLivenessItem } from '../../ui/Storyline/UI_StorylineCabinetLivenessItem.ts'
import { UI_StorylineCabinetWin } from '../../ui/Storyline/UI_StorylineCabinetWin.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'
import { CollectRewardedState } from './storylineDefine.ts'

const ON_A_SHELF = 3

export class storylineCabinetWin extends BaseWindow<WinType.StorylineCabinetWin, UI_StorylineCabinetWin> {
  private readonly things = Object.values(storylineData.getCabinetCfg() ?? {}).sort((a, b) => a.sort - b.sort)
  private readonly milestones = Object.values(storylineData.getCollectRewardCfg() ?? {})

  protected override doInitRes() {
    this.initRes(UI_StorylineCabinetWin.URL)
  }

  protected override doInit() {
    const view = UI_StorylineCabinetWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnBack.onTap = () => this.hide()
    view.m_pageL.touchable = view.m_pageR.touchable = false
    view.m_list.renderItem = (row, shelf) => {
      const things = this.things.slice(row * ON_A_SHELF, (row + 1) * ON_A_SHELF)
      shelf.init(things.map(({ id }) => id))
    }
    view.m_liveness.m_items.renderItem = (index, item) => this.showMilestone(index, item)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.CabinetStoryUpdate, this.refresh, this)
    this.refresh()
    if (!this.comesBack) this.scrollToOpenMilestone()
  }

  /** The last shelf is empty: there is always room for more. */
  private refresh() {
    const { m_list, m_liveness } = this.contentPane
    m_list.numItems = Math.ceil(this.things.length / ON_A_SHELF) + 1
    m_liveness.m_items.numItems = this.milestones.length
    m_liveness.m_bar.value = 100 * this.progress()
  }

  /** Each milestone has an equal share of the bar, however many finds it takes. */
  private progress() {
    const found = storylineData.getCabinetCount()
    const next = this.milestones.findIndex(({ num }) => num > found)
    if (next < 0) return 1
    const before = this.milestones[next - 1]?.num ?? 0
    return (next + (found - before) / (this.milestones[next].num - before)) / this.milestones.length
  }

  private showMilestone(index: number, item: UI_StorylineCabinetLivenessItem) {
    const { id, num, reward } = this.milestones[index]
    const state = storylineData.getCollectRewardedState(id)
    item.m_state.selectedIndex = state
    item.m_num.text = num
    item.m_icon.url = mainData.getItemIcon(reward[0].id) ?? ''
    item.m_count.text = reward[0].num
    item.m_name.text = mainData.getItemConf(reward[0].id)?.name ?? ''
    item.m_icon.touchable = state === CollectRewardedState.finished
    item.m_icon.onTap = singleTap(this, () => storylineCtrl.reqCollectReward(id))
  }

  private scrollToOpenMilestone() {
    const open = this.milestones.findIndex(
      ({ id }) => storylineData.getCollectRewardedState(id) !== CollectRewardedState.rewarded,
    )
    const { m_strip, m_items } = this.contentPane.m_liveness
    const step = m_items.width / this.milestones.length
    if (open >= 0) m_strip.scrollTo(Math.max(0, (open + 1) * step - m_strip.width / 2))
  }
}

export class storylineCabinetItemLine extends BaseComp(UI_StorylineCabinetItemLine) {
  init(ids: number[]) {
    this.m_line.renderItem = (index, item) => item.init(ids[index])
    this.m_line.numItems = ids.length
  }
}

export class storylineCabinetItem extends BaseComp(UI_StorylineCabinetItem) {
  init(id: number) {
    const isFound = storylineData.getCabinet(id) !== undefined
    const { name, reward } = storylineData.getCabinetCfg(id)!
    this.m_state.selectedPage = isFound ? 'found' : 'hidden'
    this.icon = isFound ? storylineData.getCabinetIcon(id) : storylineData.getCabinetUnlockIcon(id)
    this.m_name.text = name
    this.m_reward.visible = storylineData.isRewardWaiting(id)
    this.m_reward.m_icon.url = mainData.getItemIcon(reward[0].id) ?? ''
    this.onTap = () => {
      if (isFound) UIManager.openWin(WinType.StorylineCabinetItemDescWin, { id })
      else toast(CommonText.Tips.exploreMore)
    }
  }
}
