/** The two ways to part: at a price, or for free from somebody who has gone. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LoveDivorceWin } from '../../ui/Love/UI_LoveDivorceWin.ts'
import { takeCallback } from '../common/takeCallback.ts'
import { mainData } from '../main/mainData.ts'
import { LoveCtrl } from './LoveCtrl.ts'
import type { LoveDivorceType } from './LoveDefine.ts'

/** By page. */
const EXPLANATIONS = [3, 4]

export class LoveDivorceWin extends BaseWindow<WinType.LoveDivorceWin, UI_LoveDivorceWin> {
  protected override doInitRes() {
    this.initRes(UI_LoveDivorceWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveDivorceWin.create()
    this.contentPane = view
    this.addBlackBg()
    const explain = () => {
      view.m_desc.text = mainData.getStringCfg(EXPLANATIONS[view.m_type.selectedIndex])
    }
    view.m_type.onChange = explain
    // Fills in the text of the page that stands at the start, before any change.
    explain()
    view.m_divorce.onTap = () => {
      // Pages count from 0 and kinds from 1: page 0 asks for 1, page 1 for 2. The callback keeps
      // this number, so what is sent is what was confirmed.
      const type = view.m_type.selectedIndex + 1
      UIManager.openWin(WinType.LoveDivorceTipsWin, { type, callback: ok => ok && this.part(type) })
    }
  }

  protected override doShown() {
    // The other one may be quicker.
    EventManager.regEvent(EventType.LoveDivorce, () => this.hide(true), this)
    const [itemNo, count] = setting('divorcePrice')
    this.contentPane.m_cost.icon = mainData.getItemSmallIcon(itemNo)
    this.contentPane.m_cost.title = formatNumber(count, true, false)
  }

  protected override doHide() {
    // Reached from part as well, but there the callback has been taken already and nothing is left
    // to call.
    takeCallback(this.params)?.(false)
  }

  /**
   * Sends the request and closes without waiting for the server. After a refusal LoveCtrl reloads
   * the state; a parting that goes through comes back as the LoveDivorce event.
   */
  private part(type: LoveDivorceType) {
    LoveCtrl.reqDivorce(type)
    // Taken before hide: otherwise doHide would answer false first, and the love window would not
    // close with this one.
    const callback = takeCallback(this.params)
    this.hide()
    callback?.(true)
  }
}
