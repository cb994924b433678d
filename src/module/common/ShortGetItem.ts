/** The row of one way to get an item. */
import { BaseComp } from '../../core/BaseComp.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_ShortGetItem } from '../../ui/Common/UI_ShortGetItem.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { jumptoData } from '../jumpto/jumptoData.ts'
import { JumpToIconPath } from '../jumpto/jumptoDefine.ts'

export class ShortGetItem extends BaseComp(UI_ShortGetItem) {
  jumpId = 0

  protected override doInit() {
    this.m_goto.onTap = event => {
      // A tap on the row jumps too.
      event.stopPropagation()
      jumptoCtrl.jumpToByJumpID(this.jumpId)
      UIManager.closeWin(WinType.ShortTipsWin)
    }
  }

  /** `jumpId` is a row of `GetJump`. */
  init(jumpId: number) {
    const way = jumptoData.getGetJumpConf(jumpId)
    this.jumpId = jumpId
    this.m_desc.text = way?.desc ?? ''
    this.icon = way?.icon ? JumpToIconPath + way.icon : ''
  }
}
