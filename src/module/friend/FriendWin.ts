/** The window of the friends, and of people who could become some. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_FriendWin } from '../../ui/Friend/UI_FriendWin.ts'
import type { ItemRedPoint } from '../common/ItemRedPoint.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { FriendMark, FriendTabIndex, IntimacyState } from './FriendDefine.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

/**
 * Draws a tab of friends and a tab of candidates from what friendData holds, and turns taps into
 * calls on friendCtrl. Both tabs fill the same _friendIDs array and their rows look up an ID in it
 * by index, so a redraw replaces the array before it sets the row count. Opening the window sends
 * three requests and draws at once from stored data; the events listed here bring later redraws. A
 * countdown on server time limits how often the button can ask for new candidates.
 */
const REDRAWING = [
  EventType.ResetRandFriend,
  EventType.RefreshFriendView,
  EventType.FriendGiveCoin,
  EventType.FriendGetCoin,
  EventType.FriendGiveItem,
] as const

export class FriendWin extends BaseWindow<WinType.FriendWin, UI_FriendWin> {
  private _friendIDs: number[] = []
  private _lastRandomTime = 0

  protected override doInitRes() {
    this.initRes(UI_FriendWin.URL)
  }

  protected override doInit() {
    const view = UI_FriendWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.addTabs()
    const mark = (button: { m_redPoint: ItemRedPoint }, key: FriendMark) =>
      button.m_redPoint.initRedPoint(RedPointType.Friend, key)
    mark(view.m_borrow, FriendMark.lend)
    mark(view.m_one_get, FriendMark.collectAll)
    view.m_friend_list.renderItem = (index, row) => row.initRoleInfo(this._friendIDs[index])
    view.m_add_list.renderItem = (index, row) => row.initRoleInfo(this._friendIDs[index])
    // Switching tabs has to refill _friendIDs, which until then still holds the IDs of the other
    // tab.
    view.m_tab_content.onChange = () => this.doRefresh()
    view.m_btnClose.onTap = () => this.hide()
    view.m_borrow.onTap = () => UIManager.openWin(WinType.LendCardWin)
    view.m_one_get.onTap = singleTap(this, collectAndGive)
    view.m_find.onTap = singleTap(this, () => this.find())
    view.m_pid_input.onSubmit = () => this.find()
    view.m_random.onTap = singleTap(this, () => this.changeCandidates())
    view.m_add_all.onTap = singleTap(this, () => {
      for (const id of friendData.getInviteIDs()) friendCtrl.reqInviteFriend(id)
    })
  }

  protected override doShown() {
    for (const event of REDRAWING) EventManager.regEvent(event, this.doRefresh, this)
    // Zero lies so far back that countDown finds no pause left and enables the button, whatever
    // pause ran before.
    this._lastRandomTime = 0
    this.countDown()
    friendCtrl.reqFriendData()
    friendCtrl.reqRandFriend()
    friendCtrl.reqFriendCardList()
    // A window that comes back keeps its tab. A fresh opening takes the one in params, or the
    // friends tab if none is given.
    if (!this.comesBack) this.contentPane.m_tab_content.selectedIndex = this.params?.tabIndex ?? FriendTabIndex.friend
    this.doRefresh()
  }

  protected override doRefresh() {
    if (this.contentPane.m_tab_content.selectedIndex === FriendTabIndex.add) this.showCandidates()
    else this.showFriends()
  }

  private addTabs() {
    const { m_tab_list, m_tab_content } = this.contentPane
    m_tab_list.renderItem = (index, item) => {
      item.m_tab.selectedIndex = index
      item.tieTo(m_tab_content, FriendTabIndex[index])
      item.m_redPoint.initRedPoint(RedPointType.Friend, index, true)
    }
    m_tab_list.numItems = 2
  }

  private showFriends() {
    const { m_friend_list, m_friend_num, m_apply_tip } = this.contentPane
    const [friends, applicants] = [friendData.getFriendIDs(), friendData.getApplyIDs()]
    // The robot comes first, then applicants, then friends. The number shown below counts friends
    // alone, so with 1 robot, 2 applicants and 5 friends there are 8 rows and the text says 5.
    this._friendIDs = [...friendData.getRobotIDs(), ...applicants, ...friends]
    m_friend_num.text = CommonText.Friend.onlineNum.format(friends.length, friendData.maxFriendNum)
    m_apply_tip.visible = applicants.length > 0
    m_friend_list.numItems = this._friendIDs.length
  }

  private showCandidates() {
    const { m_add_list, m_add_all, m_nobody, m_nobodyTxt } = this.contentPane
    this._friendIDs = friendData.getInviteIDs()
    m_add_list.numItems = this._friendIDs.length
    // Stays usable while somebody is left to ask: on with 3 candidates of whom 2 are invited, off
    // once the third is. An empty list gives false as well.
    m_add_all.enabled = this._friendIDs.some(id => !friendData.hasInvite(id))
    m_nobody.visible = this._friendIDs.length === 0
    m_nobodyTxt.setValues({ id: loginData.roleId })
  }

  private find() {
    // Empty text becomes 0 and letters become NaN. Both are falsy, so they lead to the hint and
    // nothing is sent.
    const id = Number(this.contentPane.m_pid_input.text)
    if (id) friendCtrl.reqFindFriend(id)
    else toast(CommonText.Tips.inputNumCode)
  }

  private changeCandidates() {
    friendCtrl.reqRandFriend()
    this._lastRandomTime = TimeManager.serverTime
    TimerManager.scheduleForver(this.countDown, this)
    // Disables the button at once instead of at the first tick of the timer.
    this.countDown()
  }

  private countDown() {
    const { m_random, m_cd, m_cd_time } = this.contentPane
    // With a pause of 10 and 3.4 seconds gone, 6.6 is rounded up to 7, so the button stays off
    // until the whole pause is over. At 0 the timer is removed.
    const remaining = Math.ceil(friendData.changeCDLenght - (TimeManager.serverTime - this._lastRandomTime))
    m_random.enabled = remaining <= 0
    m_cd.visible = remaining > 0
    if (remaining > 0) m_cd_time.text = TextManager.getTimeStr(remaining)
    else TimerManager.unscheduleForTarget(this, this.countDown)
  }
}

function collectAndGive() {
  const [mayCollect, mayGive] = [!friendData.isLimitCoinGet(), !friendData.isLimitCoinGive()]
  // One request both collects and gives, so a single friend with either thing left to do is
  // enough. Each half counts only while its daily limit is open: a friend with waiting coins does
  // not help once collecting is used up.
  const hasOne = friendData.getFriendIDs().some(id => {
    const { intimacyCoin, intimacyState } = friendData.getFriendDataByID(id)!
    const canCollect = (intimacyCoin?.value ?? 0) > 0
    const canGive = (intimacyState?.value ?? 0) === IntimacyState.notOperating
    return (mayCollect && canCollect) || (mayGive && canGive)
  })
  if (hasOne) friendCtrl.reqGiveCoinAllFriend()
  else toast(CommonText.Friend.notCoinGetGive)
}
