/** Chooses the card that takes on a challenge on the road. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_TruckSelectCardWin } from '../../ui/Truck/UI_TruckSelectCardWin.ts'
import type { CommonSkillDesc } from '../common/CommonSkillDesc.ts'
import { listTalents } from './TalentListItem2.ts'
import { TruckData } from './TruckData.ts'

export class TruckSelectCardWin extends BaseWindow<WinType.TruckSelectCardWin, UI_TruckSelectCardWin> {
  protected override doInitRes() {
    this.initRes(UI_TruckSelectCardWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TruckSelectCardWin.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    const { m_wish, m_cardList, m_desc } = this.contentPane
    const [attribute, needed] = this.params.condition.params
    m_wish.text = CommonText.truck.challenge.format(CommonText.truck.attributes[attribute - 1], needed)
    listTalents(m_cardList, {
      cards: TruckData.getIdleCards(),
      tip: m_desc as CommonSkillDesc,
      choose: ({ onlyId }) => {
        this.hide()
        EventManager.sendEvent(EventType.TruckSelectCard, onlyId)
      },
    })
  }
}
