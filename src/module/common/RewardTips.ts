/** Shows what the player has just received, one thing after the other. It is theirs already: nothing is sent. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_RewardTips } from '../../ui/Common/UI_RewardTips.ts'
import type { ItemGrid } from './ItemGrid.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `answer` is false after a question that was answered wrongly. */
    [WinType.RewardTips]: readonly RewardEntry[] | { itemDatas: readonly RewardEntry[]; answer?: boolean }
  }
}

/**
 * One gain, as an item change or a table gives it. Of the three names for the item, and of the three for the count, the
 * first that is there counts.
 */
type RewardEntry = Partial<Record<'itemNo' | 'id' | 'item' | 'changeNum' | 'itemNum' | 'num', number>>

const IN_A_ROW = 5
/** The cells behind these have to be scrolled to, and make no entrance. */
const IN_VIEW = 4 * IN_A_ROW

export class RewardTips extends BaseWindow<WinType.RewardTips, UI_RewardTips> {
  private entries: readonly RewardEntry[] = []

  protected override doInitRes() {
    this.initRes(UI_RewardTips.URL)
  }

  protected override doInit() {
    this.contentPane = UI_RewardTips.create()
    this.addBlackBg()
    this.contentPane.m_btnReceive.onTap = () => this.hide()
    this.contentPane.m_listReward.renderItem = (index, cell) => this.renderItem(index, cell)
  }

  protected override doShown() {
    const { itemDatas, answer } = 'itemDatas' in this.params ? this.params : { itemDatas: this.params, answer: true }
    const { m_loaderTitle, m_effectBtn2 } = this.contentPane
    this.entries = itemDatas
    this.showEntries()
    // The second half of a double tap on whatever paid the reward must not sweep it away unseen.
    this.enableBlankClose = false
    m_effectBtn2.play({ onEnd: () => (this.enableBlankClose = true) })
    m_loaderTitle.url = answer === false ? 'spine/tips2/spine' : 'spine/tips/spine'
    m_loaderTitle.play('get')
    SoundManager.play('Tips', 'reward')
  }

  private showEntries() {
    const { m_ctrlState, m_listReward, m_effectBtn1 } = this.contentPane
    const count = this.entries.length
    if (count > 0) m_ctrlState.selectedPage = count <= IN_A_ROW ? 'row' : count === 6 ? 'six' : 'many'
    m_listReward.columns = count === 6 ? 3 : Math.max(1, Math.min(count, IN_A_ROW))
    m_listReward.numItems = count
    m_listReward.scrollTo(0)
    for (const index of this.entries.keys()) {
      const cell = m_listReward.itemAt(index)!
      if (index >= IN_VIEW) cell.scale.set(1)
      else if (index < count - 1) cell.playEffect(undefined, 0.1 * index)
      else cell.playEffect(() => m_effectBtn1.play(), 0.15 * index)
    }
  }

  private renderItem(index: number, cell: ItemGrid) {
    const entry = this.entries[index]
    const itemNo = entry.itemNo ?? entry.id ?? entry.item
    const count = entry.changeNum ?? entry.itemNum ?? entry.num
    cell.itemIcon = undefined
    if (!itemNo || count === undefined) {
      cell.resetItem()
      cell.onPress = cell.onRelease = undefined
      return Log.e('RewardTips renderItem error:', JSON.stringify(entry))
    }
    cell.setItemByItemNo(itemNo)
    cell.count = count
    Utils.showItemInfo(cell, this.contentPane.m_desc, itemNo)
  }
}
