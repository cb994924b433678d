/** The screen over another player's village, in place of the main screen. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_ManorMainView } from '../../ui/Main/UI_ManorMainView.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { friendData } from '../friend/friendData.ts'
import { friendManorCtrl } from '../friendManor/friendManorCtrl.ts'
import { friendManorData } from '../friendManor/friendManorData.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'
import { FuncEnum } from './mainDefine.ts'

/**
 * Fills one view with the details of the village owner and wires its buttons. The owner's id and
 * data come from friendManorData, while friendData decides whether the owner is a robot and
 * whether a like may still be given. Opening, refreshing and two events all lead to showOwner,
 * which redraws everything from that shared data, so nothing about the owner is stored here.
 */
export class ManorMainView extends BaseWindow<WinType.ManorMainWin, UI_ManorMainView> {
  protected override doInitRes() {
    this.initRes(UI_ManorMainView.URL)
  }

  protected override doInit() {
    const view = UI_ManorMainView.create()
    this.contentPane = view
    view.m_chat.m_redPoint.initRedPoint(RedPointType.Chat)
    view.m_exit.onTap = () => friendManorCtrl.backToSelfManor()
    view.m_package.onTap = () => mainCtrl.openFuncByID(FuncEnum.Bag)
    view.m_chat.onTap = () => mainCtrl.openFuncByID(FuncEnum.Chat)
    // The role id is read at the tap, not while the view is built, so the button follows whichever
    // village friendManorData holds by then.
    view.m_mainhouse.onTap = singleTap(this, () => HouseDressCtrl.enterOtherPeopleHouse(friendManorData.getRoleID()))
    view.m_capture.onTap = () => this.takePicture()
    view.m_giveLike.onTap = singleTap(this, () => {
      // The check is repeated here because the button stays tappable after a like; a second tap
      // then sends nothing.
      const roleId = friendManorData.getRoleID()
      if (friendData.canGiveLike(roleId)) friendCtrl.reqFreindAddLike(roleId)
    })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.EnterManorFinish, this.showOwner, this)
    // Also when a new day begins, and everybody can be liked again.
    EventManager.regEvent(EventType.RefreshFriendView, this.showOwner, this)
    this.showOwner()
  }

  protected override doRefresh() {
    this.showOwner()
  }

  private showOwner() {
    const { m_mainhouse, m_capture, m_hasGive, m_player, m_name, m_like_num, m_canGiveLike } = this.contentPane
    // The owner's data may be missing, so each use below has a fallback: icon 0 and an empty name.
    const [roleId, owner] = [friendManorData.getRoleID(), friendManorData.getRoleData()]
    const isRobot = friendData.isRobot(roleId)
    const mayLike = friendData.canGiveLike(roleId)
    m_mainhouse.visible = !isRobot
    m_capture.visible = !isRobot
    m_hasGive.visible = !isRobot
    // A robot has one fixed picture, a player's is looked up by icon number.
    const head = isRobot ? `texture/head/${friendData.RobotHeadIcon}` : mainData.getHeadIcon(owner?.icon?.value ?? 0)
    m_player.url = head ?? ''
    m_name.text = CommonText.Main.roleManor.format(owner?.nickName?.value ?? '')
    // The count stays at 0 until the viewer has given a like: with 12 likes the label reads 0
    // before and 12 after.
    m_like_num.text = mayLike ? 0 : friendManorData.getLikeNum()
    // The pages are chosen by name, so the flag has to become text.
    m_canGiveLike.selectedPage = mayLike ? 'true' : 'false'
  }

  private takePicture() {
    const screen = this.contentPane
    const exit = () => {
      screen.visible = true
    }
    // Only the content turns invisible while the window stays open. Nothing else here makes it
    // visible again, so the capture window has to call exit.
    screen.visible = false
    UIManager.openWin(WinType.CaptureWin, { nickName: friendManorData.getRoleData()?.nickName?.value ?? '', exit })
  }
}
