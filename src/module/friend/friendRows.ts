/** The rows of the friend window: neighbour, applicants and friends, and those who could be asked. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ROBOT } from '../../../rules/friend.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_FriendAddItem } from '../../ui/Friend/UI_FriendAddItem.ts'
import { UI_FriendItem } from '../../ui/Friend/UI_FriendItem.ts'
import { ChatTab } from '../chat/ChatDefine.ts'
import { toast } from '../common/toast.ts'
import { friendManorCtrl } from '../friendManor/friendManorCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { IntimacyState } from './FriendDefine.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

/**
 * Fills the rows of the friend window and turns taps on them into requests, windows or a visit. A
 * caller hands a role id to `initRoleInfo`, which stores it, looks the player up in `friendData`
 * and paints the row through the shared `showVillager`. The handlers set in `doInit` read `roleId`
 * at the moment of the tap, so they act on whoever the row was last filled with. Robots are no
 * records of the friend list and take a path of their own.
 */
const HOUR = 3600

export class FriendItem extends BaseComp(UI_FriendItem) {
  private roleId = 0

  protected override doInit() {
    this.m_pass.onTap = singleTap(this, () => {
      SoundManager.play('Friend', 'agree')
      friendCtrl.reqAgreeFriend(this.roleId)
    })
    this.m_reject.onTap = singleTap(this, () => friendCtrl.reqRefuseFriend(this.roleId))
    this.m_give.onTap = singleTap(this, () => {
      // The daily-style check comes before the request: at the limit the player gets a toast and
      // nothing is sent.
      if (friendData.isLimitCoinGive()) toast(CommonText.Friend.giveTimeLimit)
      else friendCtrl.reqGiveCoinFriend(this.roleId)
    })
    this.m_get.onTap = singleTap(this, () => {
      if (friendData.isLimitCoinGet()) toast(CommonText.Friend.getTimeLimit)
      else friendCtrl.reqGetCoinFriend(this.roleId)
    })
    this.m_give_item.onTap = () => UIManager.openWin(WinType.FriendSelectItemWin, { roleID: this.roleId })
    this.m_chat.onTap = () => UIManager.openWin(WinType.ChatWin, { index: ChatTab.Friend, data: this.roleId })
    this.m_del.onTap = () => this.askToPart()
    this.m_icon.onTap = () => {
      // A robot has no role info to open, so its head leads straight to its village.
      if (friendData.isRobot(this.roleId)) friendManorCtrl.enterToOtherManor(this.roleId)
      else UIManager.openWin(WinType.RoleInfoWin, { roleID: this.roleId })
    }
  }

  initRoleInfo(roleId: number) {
    this.roleId = roleId
    this.m_redPoint.visible = !friendData.isRobot(roleId)
    // Must come before the lookups: a robot is painted from constants, and its red point was
    // hidden just above and is not bound to an id.
    if (friendData.isRobot(roleId)) return this.showRobot()
    this.m_redPoint.initRedPoint(RedPointType.Friend, roleId)
    const friend = friendData.getFriendDataByID(roleId)
    // The friend list wins over the applications, so someone found in both is shown as a friend.
    // An id found in neither ends the filling here.
    const record = friend ?? friendData.getApplyDataByID(roleId)
    if (!record) return
    showVillager(this, record)
    this.m_is_frined.selectedPage = friend ? 'true' : 'false'
    if (friend) this.showFriend(friend)
  }

  private showRobot() {
    this.m_is_frined.selectedPage = 'robot'
    this.m_icon.url = `texture/head/${friendData.RobotHeadIcon}`
    this.m_name.text = ROBOT.name
    this.m_lv.text = ROBOT.level
    this.m_state.text = CommonText.Friend.online
  }

  /**
   * Exactly one of the three controls is visible. With 5 coins waiting, `m_get` shows whatever the
   * state is; with 0 coins, `notOperating` shows `m_give` and any other state shows `m_none`. A
   * missing wrapper counts as 0.
   */
  private showFriend({ intimacy, intimacyCoin, intimacyState }: Proto.Friend.FriendData) {
    const canCollect = (intimacyCoin?.value ?? 0) > 0
    const canGive = (intimacyState?.value ?? 0) === IntimacyState.notOperating
    this.m_intimacy.text = intimacy
    this.m_get.visible = canCollect
    this.m_give.visible = !canCollect && canGive
    this.m_none.visible = !canCollect && !canGive
  }

  private askToPart() {
    // The id is copied so that the confirmation removes the friend it named, even if the row is
    // filled with someone else while the window is open.
    const { roleId } = this
    const friend = friendData.getFriendDataByID(roleId)
    if (!friend) return
    UIManager.openWin(WinType.NotifyWin, {
      title: CommonText.Tips.tipsTitle,
      content: CommonText.Friend.delTips.format(friend.nickName),
      sure: () => friendCtrl.reqRemoveFriend(roleId),
      cancle: () => {},
    })
  }
}

export class FriendAddItem extends BaseComp(UI_FriendAddItem) {
  private roleId = 0

  protected override doInit() {
    this.m_add.onTap = singleTap(this, () => {
      if (this.roleId === loginData.roleId) toast(CommonText.Tips.cannotAddSelf)
      else friendCtrl.reqInviteFriend(this.roleId)
    })
  }

  initRoleInfo(roleId: number) {
    this.roleId = roleId
    this.m_redPoint.initRedPoint(RedPointType.Friend, roleId)
    const record = friendData.getInviteDataByID(roleId)
    if (!record) return
    showVillager(this, record)
    // The player's own row counts as done too, which hides the add button; the tap handler checks
    // for the same case again.
    const isDone = friendData.hasInvite(roleId) || roleId === loginData.roleId
    this.m_add.visible = !isDone
    this.m_has_add.visible = isDone
  }
}

function showVillager(row: FriendItem | FriendAddItem, record: Proto.Friend.FriendData) {
  row.m_icon.url = mainData.getHeadIcon(record.icon) ?? ''
  row.m_name.text = record.nickName
  row.m_lv.text = record.level
  row.m_state.text = lastSeen(record)
}

function lastSeen(record: Proto.Friend.FriendData) {
  if (friendData.isOnline(record)) return CommonText.Friend.online
  // Reached only with a positive `lastOnline`, since `isOnline` takes the rest. The difference is
  // in seconds: 5400 gives 1 hour, 90000 gives 25 hours and so 1 day, and less than an hour gives
  // 0. `Math.max` keeps a time slightly ahead of the server clock from becoming negative.
  const hours = Math.max(0, Math.floor((TimeManager.serverTime - record.lastOnline) / HOUR))
  return hours < 24 ? CommonText.Friend.hourAgo.format(hours) : CommonText.Friend.dayAgo.format(Math.floor(hours / 24))
}
