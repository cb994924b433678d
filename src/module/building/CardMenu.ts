/** The choice of the villager who works in a building, and the menu over the card: swap it, or take it off. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Controller, View } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { CardCtrl } from '../card/CardCtrl.ts'
import { toast } from '../common/toast.ts'
import { candidatesFor } from './cardAtWork.ts'

interface MenuView {
  m_changeCardBg: View
  m_changeCardBtn: View
  m_downCardBtn: View
}

export class CardMenu {
  buildId = 0
  private worker = 0

  /** `page` has the menu on its second page. */
  constructor(
    view: MenuView,
    private readonly page: Pick<Controller, 'selectedIndex'>,
  ) {
    view.m_changeCardBg.onTap = () => this.show(false)
    view.m_changeCardBtn.onTap = () => this.swap()
    view.m_downCardBtn.onTap = singleTap(this, () => this.takeOff())
  }

  /** 0 while nobody works there. */
  get cardOnlyId() {
    return this.worker
  }
  /** Over another card the menu is closed. */
  set cardOnlyId(onlyId) {
    if (onlyId !== this.worker) this.show(false)
    this.worker = onlyId
  }

  show(isOpen: boolean) {
    this.page.selectedIndex = Number(isOpen)
  }

  choose() {
    const { buildId } = this
    if (candidatesFor(buildId).length === 0) toast(CommonText.Tips.noCardCanUse)
    else UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: false, buildId })
  }

  private swap() {
    const { buildId, cardOnlyId } = this
    if (this.isProducing) return toast(CommonText.Tips.cannotChangeCard)
    UIManager.openWin(WinType.SelectCardList, { listType: 1, isChange: true, buildId, cardOnlyId })
    this.show(false)
  }

  private takeOff() {
    if (this.isProducing) return toast(CommonText.Tips.cannotDownCard)
    this.show(false)
    if (this.cardOnlyId) CardCtrl.CardTakeoff(this.cardOnlyId, this.buildId)
  }

  private get isProducing() {
    return buildData.getProductQueueCount(this.buildId) > 0
  }
}
