/** The comfort that each owned piece brings, whether it stands in the room or not. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_HouseDressAddtionDetailsWin } from '../../ui/HouseDress/UI_HouseDressAddtionDetailsWin.ts'
import { HouseDressData } from './HouseDressData.ts'

type Type = WinType.HouseDressAddtionDetailsWin

export class HouseDressAddtionDetailsWin extends BaseWindow<Type, UI_HouseDressAddtionDetailsWin> {
  protected override doInitRes() {
    this.initRes(UI_HouseDressAddtionDetailsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_HouseDressAddtionDetailsWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const pieces = HouseDressData.getMyOwnCfgs()
    const { m_listCozy } = this.contentPane
    m_listCozy.renderItem = (index, item) => {
      item.m_txtName.text = pieces[index].name
      item.m_txtCount.text = '1'
      item.m_txtCozyAdd.text = String(pieces[index].cozy)
    }
    m_listCozy.numItems = pieces.length
  }
}
