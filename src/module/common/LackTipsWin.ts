/** Says that a currency or the like is lacking, and leads to where there is more. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinStack, WinType } from '../../core/Define.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { BUILD_NO_STOREHOUSE } from '../../map/build/buildDefine.ts'
import { UI_LackTipsWin } from '../../ui/Common/UI_LackTipsWin.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { AdType, DIAMOND_ITEM_ID, GOLD_ITEM_ID, JumpType, UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { PedlarCtrl } from '../pedlar/PedlarCtrl.ts'
import { openShopFor } from './openShopFor.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LackTipsWin]: LackTipsParams
  }
}

export interface LackTipsParams {
  /** The item that is lacking, and how many of it. */
  type?: number
  count?: number
  /** What is lacking if it is no currency: the pedlars' energy, an item for a level, cards, room in the storehouse. */
  isEnergy?: boolean
  isLvUpItem?: boolean
  isCard?: boolean
  isSelectCard?: boolean
  isStoreHouse?: boolean
  /** Runs when the player takes one of the ways that it offers. */
  jumpcallback?: () => void
}

export class LackTipsWin extends BaseWindow<WinType.LackTipsWin, UI_LackTipsWin> {
  protected override doInitRes() {
    this.initRes(UI_LackTipsWin.URL)
  }

  protected override doInit() {
    const view = UI_LackTipsWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_close.onTap = () => this.hide()
    view.m_mall.onTap = () => this.leaveBy(() => openShopFor(this.params.type))
    view.m_lvupItem.onTap = () => this.leaveBy(() => jumptoCtrl.jumpToByType(JumpType.Truck))
    view.m_drawCard.onTap = () => this.leaveBy(() => jumptoCtrl.jumpToByType(JumpType.Card))
    view.m_selectCard.onTap = () => this.leaveBy()
    view.m_btnStorehouse.onTap = () => this.leaveBy(goToStorehouse)
    view.m_ad2.onTap = singleTap(this, () => this.leaveBy(() => PedlarCtrl.requestPedlarRecover()))
  }

  protected override doShown() {
    const { m_lack_type, m_txtAdCount } = this.contentPane
    m_txtAdCount.text = ''
    m_lack_type.selectedPage = pageFor(this.params) ?? m_lack_type.selectedPage
    if (m_lack_type.selectedPage === 'energy') this.showAdsLeft()
  }

  private showAdsLeft() {
    const { count, total } = SdkManager.getAdCount(AdType.PedelarEnergy)
    this.contentPane.m_ctrlTimes.selectedPage = total > 0 && count > 0 ? 'red' : 'gray'
    if (total > 0) this.contentPane.m_txtAdCount.text = CommonText.Ad.todayCount.format(count, total)
  }

  private leaveBy(way?: () => void) {
    const { jumpcallback } = this.params
    // Alone: a reward that waits below has yet to be seen.
    this.hide(true)
    way?.()
    jumpcallback?.()
  }
}

function pageFor({ type, isEnergy, isLvUpItem, isCard, isSelectCard, isStoreHouse }: LackTipsParams) {
  if (type === GOLD_ITEM_ID) return 'gold'
  if (type === DIAMOND_ITEM_ID) return 'diamon'
  if (isEnergy) return 'energy'
  if (type === UNLOCK_SLOT_ITEM_ID) return 'produceSlot'
  if (isLvUpItem) return 'lvupItem'
  if (isCard) return 'card'
  if (isSelectCard) return 'selectCard'
  return isStoreHouse ? 'storehouse' : undefined
}

function goToStorehouse() {
  UIManager.closeAllWinBut([WinStack.Main])
  jumptoCtrl.jumpToFuncByBuildNo(BUILD_NO_STOREHOUSE)
}
