/** A friend to whom the player may propose, or who first gets presents. */
import { BaseComp } from '../../core/BaseComp.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_FriendChooseItem } from '../../ui/Friend/UI_FriendChooseItem.ts'
import { mainData } from '../main/mainData.ts'
import { friendData } from './friendData.ts'

/**
 * Shows one friend and offers two ways on: inviting, through the callback of the owner, or
 * choosing presents in another window. initRoleInfo must come first, as it sets the role id from
 * which refresh reads friendData. Each FriendGiveItem draws the cell again, so the intimacy
 * follows the presents.
 */
export class FriendChooseItem extends BaseComp(UI_FriendChooseItem) {
  private roleId = 0

  protected override doInit() {
    this.m_redPoint.visible = false
    // The role id is read at the tap, so this one handler also fits after the cell has been given
    // another friend.
    this.m_goto.onTap = () => UIManager.openWin(WinType.FriendSelectItemWin, { roleID: this.roleId })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.FriendGiveItem, this.refresh, this)
  }

  initRoleInfo(roleId: number, choose: (roleId: number) => void) {
    this.roleId = roleId
    this.m_invite.onTap = () => choose(roleId)
    this.refresh()
  }

  private refresh() {
    const friend = friendData.getFriendDataByID(this.roleId)
    // Somebody who is no longer in friendData leaves the cell as it was drawn last.
    if (!friend) return
    const needed = setting('proposalIntimacy')
    this.m_icon.url = mainData.getHeadIcon(friend.icon) ?? ''
    this.m_name.text = friend.nickName
    this.m_lv.text = friend.level
    this.m_intimacy.text = friend.intimacy
    this.m_online.selectedPage = friendData.isFriendOnline(this.roleId) ? 'online' : 'offline'
    // Reaching the setting is enough: if it were 500, an intimacy of 500 would be 'close' and 499
    // 'distant'.
    this.m_state.selectedPage = friend.intimacy >= needed ? 'close' : 'distant'
  }
}
