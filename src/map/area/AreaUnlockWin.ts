/** Shows the land that can be reclaimed through a frame, one area at a time, with the price; and starts the work. */

import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import { Screen } from '../../engine/index.ts'
import { cutHole } from '../../gui/index.ts'
import { showSpacedName } from '../../module/common/showSpacedName.ts'
import { mainCtrl } from '../../module/main/mainCtrl.ts'
import { mainData } from '../../module/main/mainData.ts'
import { GOLD_ITEM_ID, SMALL_HUMAN_ICON_PATH } from '../../module/main/mainDefine.ts'
import { UI_AreaUnlockWin } from '../../ui/Area/UI_AreaUnlockWin.ts'
import { mapMgr } from '../mapMgr.ts'
import { viewPosBelow } from '../mgr/MapSlides.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'
import { checkUnlock, showPrice } from './unlockPrice.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.AreaUnlockWin]: { areaID: number }
  }
}

const PRICE_CHANGES = [EventType.MoneyChange, EventType.UpdateHuman, EventType.BuildUpgradeFinish]

export class AreaUnlockWin extends BaseWindow<WinType.AreaUnlockWin, UI_AreaUnlockWin> {
  private offered: number[] = []
  private index = 0

  protected override doInitRes() {
    this.initRes(UI_AreaUnlockWin.URL)
  }

  protected override doInit() {
    const view = UI_AreaUnlockWin.create()
    this.contentPane = view
    cutHole(view.m_shade, view.m_hole)
    view.m_unlock.onTap = singleTap(this, () => this.unlock())
    view.m_btnBack.onTap = () => this.hide()
    view.m_next.onTap = () => this.turn(1)
    view.m_prev.onTap = () => this.turn(-1)
    Utils.change2Image(view.m_gold, mainData.getItemSmallIcon(GOLD_ITEM_ID))
    Utils.change2Image(view.m_people, SMALL_HUMAN_ICON_PATH)
  }

  protected override doShown() {
    const wanted = this.comesBack ? this.areaId : this.params?.areaID
    this.offered = areaCtrl.offeredAreas()
    if (this.offered.length === 0) return this.hide(true)
    this.index = Math.max(this.offered.indexOf(wanted), 0)
    this.contentPane.m_next.visible = this.contentPane.m_prev.visible = this.offered.length > 1
    for (const event of PRICE_CHANGES) EventManager.regEvent(event, this.doRefresh, this)
    Screen.events.on('resize', this.slideToArea, this)
    // Also before the slide, or the window would open with blanks.
    this.doRefresh()
    this.slideToArea()
    mainCtrl.changeMainUIShow(false)
  }

  protected override doRefresh() {
    const { price, contentPane: view } = this
    const area = areaData.getInitAreaConf(this.areaId)
    if (price) showPrice(view, price)
    view.m_desc.text = area?.tips ?? ''
    showSpacedName(view.m_nameList, area?.name ?? '')
  }

  protected override doHide() {
    Screen.events.off('resize', this.slideToArea, this)
    mapMgr.slides.recoverMapScale()
    mainCtrl.changeMainUIShow(true)
  }

  private get areaId() {
    return this.offered[this.index]
  }

  /** Whichever area it is, the price goes by how many the player has. */
  private get price() {
    return areaData.getAreaCostConf(areaData.getAreaDataIDs().length)
  }

  private turn(step: number) {
    this.index = (this.index + step + this.offered.length) % this.offered.length
    this.slideToArea()
  }

  private slideToArea() {
    const viewPos = viewPosBelow(this.contentPane.m_maskimg)
    mapMgr.slides.slipMapTo(this.areaId, () => this.isShowing && this.doRefresh(), { viewPos, isScale: true })
  }

  private unlock() {
    const { price } = this
    if (!price || !checkUnlock(price)) return
    areaCtrl.requestUnlockArea(this.areaId)
    this.hide()
  }
}
