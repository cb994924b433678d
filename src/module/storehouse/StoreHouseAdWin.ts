/** Offers more room in the storehouse for an hour, for an advertisement. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UI_StorehouseAdWin } from '../../ui/Storehouse/UI_StorehouseAdWin.ts'
import { mainData } from '../main/mainData.ts'
import { StorehouseCrtl } from './StorehouseCrtl.ts'
import { StorehouseData } from './StorehouseData.ts'
import { StoreHouseAdType } from './StorehouseDefine.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.StoreHouseAdWin]: { isAuto?: boolean } | undefined
  }
}

export class StoreHouseAdWin extends BaseWindow<WinType.StoreHouseAdWin, UI_StorehouseAdWin> {
  protected override doInitRes() {
    this.initRes(UI_StorehouseAdWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorehouseAdWin.create()
    this.addBlackBg()
    this.contentPane.m_btnCancel.onTap = () => this.hide()
    this.contentPane.m_btnWatch.onTap = singleTap(this, () => {
      StorehouseCrtl.requestGameStroeTmpCapAds()
      this.hide()
    })
  }

  protected override doShown() {
    const view = this.contentPane
    const isExtended = mainData.playerInfo.tmpBankTime.value > TimeManager.serverTime
    view.m_ctrlState.selectedIndex = this.params?.isAuto ? StoreHouseAdType.autoTemp : StoreHouseAdType.temp
    view.m_txtPrice.text =
      CommonText.Ad.price[SdkManager.adPayment()] + (isExtended ? `\n${CommonText.Storehouse.renews}` : '')
    const extension = StorehouseData.getTempExtension()
    if (!extension) return Log.log('cfg is not exist')
    for (const text of [view.m_txtTempDesc, view.m_txt4everDesc4]) text.setValues({ count: extension.cells })
    view.m_txtDuration.setValues({ minutes: Math.round(extension.seconds / 60) })
  }
}
