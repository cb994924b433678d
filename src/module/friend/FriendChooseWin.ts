/** Lets the player choose the friend to propose to. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_FriendChooseWin } from '../../ui/Friend/UI_FriendChooseWin.ts'
import { takeCallback } from '../common/takeCallback.ts'
import { mainData } from '../main/mainData.ts'
import { friendData } from './friendData.ts'

/**
 * Lists the player's friends and answers the opener through the callback in its params: with the
 * role id of the friend chosen, or with 0 when the window is hidden without a choice. Both answers
 * fetch the callback with takeCallback, which is why choose has to do so before it hides the
 * window. The list itself is rebuilt from friendData at each showing and on every
 * RefreshFriendView.
 */
const TEXT = { nobody: 6, tips: 7 }

export class FriendChooseWin extends BaseWindow<WinType.FriendChooseWin, UI_FriendChooseWin> {
  private friendIds: number[] = []

  protected override doInitRes() {
    this.initRes(UI_FriendChooseWin.URL)
  }

  protected override doInit() {
    const view = UI_FriendChooseWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_empty.text = mainData.getStringCfg(TEXT.nobody)
    view.m_tips.text = mainData.getStringCfg(TEXT.tips)
    view.m_btnClose.onTap = () => this.hide()
    view.m_list.renderItem = (index, row) => row.initRoleInfo(this.friendIds[index], id => this.choose(id))
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RefreshFriendView, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_list, m_state, m_friend_num } = this.contentPane
    // Replaced before numItems is set, since the renderer finds the role id of a row by its index
    // here.
    this.friendIds = friendData.getFriendIDs()
    const count = this.friendIds.length
    m_friend_num.text = CommonText.Friend.onlineNum.format(count, friendData.maxFriendNum)
    m_state.selectedPage = count > 0 ? 'list' : 'empty'
    m_list.numItems = count
  }

  protected override doHide() {
    // No friend was chosen if the callback is still there, and 0 tells the opener so.
    takeCallback(this.params)?.(0)
  }

  private choose(roleId: number) {
    // Taken before hiding, or doHide could get it first and answer 0. It is called last, so the
    // opener goes on after this window has been told to hide.
    const callback = takeCallback(this.params)
    this.hide(true)
    callback?.(roleId)
  }
}
