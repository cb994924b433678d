/** What two people have together; for whoever is single, the way to a proposal. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { getTimeStr4 } from '../../core/text/durations.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LoveWin } from '../../ui/Love/UI_LoveWin.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'
import { LoveCtrl } from './LoveCtrl.ts'
import { LoveData } from './LoveData.ts'
import { showMe, showOther } from './loveHeads.ts'

/**
 * Shows the couple, or the single player beside an empty place, and leads on to a proposal or a
 * parting. At showing it first asks LoveCtrl whether it may stay: if no sex is chosen or a
 * proposal is pending, another window has been opened by then and this one gives way. Otherwise
 * doRefresh draws everything from LoveData and friendData, and does so again when the friend view
 * is refreshed. A proposal made or a parting confirmed closes it through the callbacks it hands
 * out.
 */
const BENEFITS = 1

export class LoveWin extends BaseWindow<WinType.LoveWin, UI_LoveWin> {
  /** What stands where the other one will be. */
  private nobody = ''

  protected override doInitRes() {
    this.initRes(UI_LoveWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveWin.create()
    this.contentPane = view
    this.addBlackBg()
    // Read before showOther can write over it; doRefresh puts it back for a single player.
    this.nobody = view.m_lover.title
    view.m_desc.text = mainData.getStringCfg(BENEFITS)
    view.m_btnClose.onTap = () => this.hide()
    // The callback gets 0 when no friend was chosen, and then nothing more opens.
    view.m_invite.onTap = () => UIManager.openWin(WinType.FriendChooseWin, { callback: id => id && this.propose(id) })
    view.m_divorce.onTap = () => UIManager.openWin(WinType.LoveDivorceWin, { callback: ok => ok && this.hide(true) })
  }

  protected override doShown() {
    if (!LoveCtrl.checkOpenLoveWin()) return this.hide(true)
    // This serves a parting that the other one asks for; the player's own already closes the
    // window through the callback of LoveDivorceWin.
    EventManager.regEvent(EventType.LoveDivorce, () => this.hide(true), this)
    EventManager.regEvent(EventType.RefreshFriendView, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_state, m_me, m_lover, m_point, m_marryTime, m_totalTime } = this.contentPane
    const { hasLover, loverId, marryTime, marryTotalTime } = LoveData
    showMe(m_me)
    showOther(m_lover, loverId)
    m_state.selectedPage = hasLover ? 'marry' : 'single'
    m_lover.m_state.selectedPage = hasLover ? 'somebody' : 'nobody'
    // Has to follow showOther, which also runs for loverId 0 and may set the title.
    if (!hasLover) m_lover.title = this.nobody
    // The intimacy belongs to the friend data. While the lover is not found there, 0 is shown, and
    // RefreshFriendView brings the number later.
    m_point.text = friendData.getFriendDataByID(loverId)?.intimacy ?? 0
    m_marryTime.setValues({ time: TimeManager.formatDate(CommonText.time.fullData, marryTime) })
    // An hour after the wedding this still gets 86400 seconds, since LoveData counts at least one
    // day.
    m_totalTime.setValues({ time: getTimeStr4(marryTotalTime) })
  }

  private propose(id: number) {
    // Only a true closes this window too; if the player backs out of the proposal, it stays.
    UIManager.openWin(WinType.LoveInviteWin, { id, callback: ok => ok && this.hide(true) })
  }
}
