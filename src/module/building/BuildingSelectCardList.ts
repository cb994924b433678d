/** Lists the cards that may work in a building, and places the chosen one or swaps it for the one that is there. */

import { isBorrowed } from '../../../rules/card.ts'
import type { CardSkillRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { placeBeside, type View } from '../../gui/index.ts'
import { UI_BuildingSelectCardList } from '../../ui/Building/UI_BuildingSelectCardList.ts'
import type { UI_BuildingSelectItem } from '../../ui/Building/UI_BuildingSelectItem.ts'
import { CardCtrl } from '../card/CardCtrl.ts'
import { CardData } from '../card/CardData.ts'
import type { Card } from '../card/cardDefine.ts'
import { getCardConf } from '../card/cardTables.ts'
import { GuideData } from '../guide/GuideData.ts'
import { candidatesFor, cardAtWork, showSkills } from './cardAtWork.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `listType` 1 is a building; `cardOnlyId` is the card that is to make room. */
    [WinType.SelectCardList]: { listType: number; buildId: number; isChange: boolean; cardOnlyId?: number }
  }
}

/** The lessons of the guide in which a card is to be placed, and nothing else. */
const PLACING_LESSONS = [20809, 21605]

export class BuildingSelectCardList extends BaseWindow<WinType.SelectCardList, UI_BuildingSelectCardList> {
  private cardList: Card[] = []
  private isChange = false
  /** The card that takes the place once the former one has left. */
  private successor = 0

  protected override doInitRes() {
    this.initRes(UI_BuildingSelectCardList.URL)
  }

  protected override doInit() {
    const view = UI_BuildingSelectCardList.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_cardList.renderItem = (index, row) => this.showCard(row, this.cardList[index])
    view.m_cardList.onItemTap = (_row, index, touched) => {
      if (touched === 'detailBtn') this.showDetails(this.cardList[index])
      // A finger on a skill asks what it does.
      else if (touched !== 'skill1' && touched !== 'skill2') this.choose(this.cardList[index])
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.CardTakeoff, this.onTakeoff, this)
    this.isChange = this.params.isChange
    this.successor = 0
    this.contentPane.m_showCardTips.selectedIndex = 0
    this.listCards()
    if (!this.comesBack) this.contentPane.m_cardList.scrollTo(0)
  }

  /** If somebody else works there by now, the choice was carried out, and only the answer was lost. */
  protected override doRefresh() {
    const { buildId, cardOnlyId = 0 } = this.params
    if ((CardData.getCardByBuildId(buildId)?.onlyId ?? 0) === cardOnlyId) this.listCards()
    else this.hide(true)
  }

  private listCards() {
    const { m_empty, m_cardList } = this.contentPane
    this.cardList = candidatesFor(this.params.buildId)
    m_empty.visible = this.cardList.length === 0
    m_cardList.numItems = this.cardList.length
  }

  private showCard(row: UI_BuildingSelectItem, card: Card) {
    const { bonus, skills } = cardAtWork(card, this.params.buildId)
    const kind = getCardConf(card.cardId)
    row.m_cardItem.setData(card.onlyId)
    row.m_isBorrow.selectedIndex = Number(isBorrowed(card))
    row.m_quality.selectedIndex = kind?.quality ?? 0
    row.m_name.text = kind?.name ?? ''
    row.m_lv.text = card.cardLv
    row.m_attr.text = bonus
    showSkills(row, skills)
    for (const [index, picture] of [row.m_skill1, row.m_skill2].entries()) {
      picture.onPress = () => this.explain(skills[index], picture)
      picture.onRelease = picture.onRollOut = () => {
        this.contentPane.m_showCardTips.selectedIndex = 0
      }
    }
  }

  private explain(skill: CardSkillRow, picture: View) {
    const view = this.contentPane
    view.m_skillName.text = `${skill.name}Lv.${skill.level}`
    view.m_skillDesc.text = skill.tips
    view.m_showCardTips.selectedIndex = 1
    placeBeside(view.m_skillTips, picture, 'above')
  }

  private showDetails(card: Card) {
    if (PLACING_LESSONS.includes(GuideData.gfunctionId)) return
    UIManager.openWin(WinType.CardInfoWin, { index: 0, cardList: [card], isStamp: true })
  }

  private choose({ onlyId }: Card) {
    const { buildId, cardOnlyId = 0 } = this.params
    once(this, () => {
      if (!this.isChange) return CardCtrl.CardUse(onlyId, buildId)
      this.successor = onlyId
      CardCtrl.CardTakeoff(cardOnlyId, buildId)
    })
  }

  private onTakeoff({ buildId }: { buildId: number }) {
    if (buildId !== this.params.buildId) return
    // The place is free now, also if the successor is refused.
    this.isChange = false
    if (this.successor) CardCtrl.CardUse(this.successor, buildId)
  }
}
