/** Buys the next truck. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_TruckUnlockWin } from '../../ui/Truck/UI_TruckUnlockWin.ts'
import { affordsCoins } from '../common/affordsCoins.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { SMALL_TRUCK_ICON } from './TruckDefine.ts'
import { getTruckCfg, getTruckUnlockConsume } from './truckTables.ts'

/**
 * Sells the truck whose id is the window's params. doInit sets up what is the same for every
 * truck, and doShown writes the price at each opening, since the id may differ by then. Agreeing
 * closes the window and sends the request only if the coins suffice.
 */
export class TruckUnlockWin extends BaseWindow<WinType.TruckUnlockWin, UI_TruckUnlockWin> {
  private get price() {
    // Ids count from 1 and prices from 0, so truck 2 costs entry 1.
    return getTruckUnlockConsume()[this.params - 1]
  }

  protected override doInitRes() {
    this.initRes(UI_TruckUnlockWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckUnlockWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_truck.url = SMALL_TRUCK_ICON + (getTruckCfg(1)?.icon ?? '')
    view.m_loaderIcon.url = mainData.getItemIcon(GOLD_ITEM_ID) ?? ''
    view.m_btnCanel.onTap = () => this.hide()
    // The handler is made once but reads params when tapped, so it buys the truck of the current
    // opening.
    view.m_btnSure.onTap = singleTap(this, () => {
      this.hide(true)
      if (affordsCoins(this.price)) TruckCtrl.requestTruckUnlock(this.params)
    })
  }

  protected override doShown() {
    this.contentPane.m_txtCount.text = formatNumber(this.price, true, false)
  }
}
