/** A small menu beside a player's head. Any tap closes it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_HeadMenu } from '../../ui/Chat/UI_HeadMenu.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { friendData } from '../friend/friendData.ts'

/** From the point that was tapped. */
const SHIFT = { x: 20, y: 10 }

export class HeadMenu extends BaseWindow<WinType.HeadMenu, UI_HeadMenu> {
  protected override doInitRes() {
    this.initRes(UI_HeadMenu.URL)
  }

  protected override doInit() {
    const view = UI_HeadMenu.create()
    this.contentPane = view
    view.onTap = () => this.hide()
    view.m_btnAdd.onTap = () => friendCtrl.reqInviteFriend(this.params.roleId)
    view.m_btnBlack.onTap = view.m_btnSBlack.onTap = () => friendCtrl.reqAddBlack(this.params.roleId)
  }

  protected override doShown() {
    const { m_ctrlStatus, m_groupBtns } = this.contentPane
    m_ctrlStatus.selectedPage = friendData.getFriendDataByID(this.params.roleId) ? 'Forbidden' : 'All'
    const place = () => {
      const { x, y } = m_groupBtns.parent!.toLocal(this.params.pos)
      Object.assign(m_groupBtns, { x: x + SHIFT.x, y: y + SHIFT.y })
    }
    TimerManager.scheduleOnce(place, this, 0)
  }
}
