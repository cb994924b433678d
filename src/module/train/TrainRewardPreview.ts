/** What a train will bring from its trip. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_TrainRewardPreview } from '../../ui/Train/UI_TrainRewardPreview.ts'
import { TrainData } from './TrainData.ts'

export class TrainRewardPreview extends BaseWindow<WinType.TrainRewardPreview, UI_TrainRewardPreview> {
  protected override doInitRes() {
    this.initRes(UI_TrainRewardPreview.URL)
  }

  protected override doInit() {
    const view = UI_TrainRewardPreview.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnSure.onTap = () => this.hide()
    view.m_listReward.renderItem = (index, cell) => {
      const { itemNo, itemNum } = TrainData.getTripRewards(this.params.trainId)[index]
      cell.setItemByItemNo(itemNo, itemNum)
      Utils.showItemInfo(cell, view.m_desc, itemNo)
    }
  }

  protected override doShown() {
    const { m_desc, m_listReward, m_txtLv } = this.contentPane
    const { trainId } = this.params
    const rewards = TrainData.getTripRewards(trainId)
    m_desc.visible = false
    m_listReward.columns = Math.min(rewards.length || 1, 4)
    m_listReward.numItems = rewards.length
    m_txtLv.text = TrainData.getTrainData(trainId)?.lv ?? 1
  }

  protected override doRefresh() {
    this.doShown()
  }
}
