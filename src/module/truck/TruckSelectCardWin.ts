/** Chooses the card that takes on a challenge on the road. */
import { meetChallenge } from '../../../rules/truck.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_TruckSelectCardWin } from '../../ui/Truck/UI_TruckSelectCardWin.ts'
import { cardTables } from '../card/cardTables.ts'
import { listTalents } from './TalentListItem2.ts'
import { TruckData } from './TruckData.ts'

/**
 * Lists the idle cards with what each can do about the challenge in the window's params, and hands
 * the choice on as an event with the card's onlyId; it sends no request itself. meetChallenge
 * judges every card by the same params that the heading is written from, so text and verdict
 * agree. A refresh runs doShown again and so builds the list anew from the cards that are idle
 * then.
 */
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
    const { params } = this.params.condition
    const { attributes, challenge, ability, cannotHelp } = CommonText.truck
    // Attributes are numbered from 1: number 1 takes entry 0.
    const name = attributes[params[0] - 1]
    m_wish.text = challenge.format(name, params[1])
    listTalents(m_cardList, {
      cards: TruckData.getIdleCards(),
      tip: m_desc,
      comesBack: this.comesBack,
      worth(card) {
        const { value, isMet } = meetChallenge(cardTables(), card, params)
        // A card that falls short stays in the list, marked and with its value.
        return { words: isMet ? ability.format(name, value) : cannotHelp.format(value), isShort: !isMet }
      },
      choose: ({ onlyId }) => {
        this.hide()
        EventManager.sendEvent(EventType.TruckSelectCard, onlyId)
      },
    })
  }

  protected override doRefresh() {
    this.doShown()
  }
}
