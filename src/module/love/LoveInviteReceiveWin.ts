/** A friend has proposed: yes or no. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_LoveInviteReceiveWin } from '../../ui/Love/UI_LoveInviteReceiveWin.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'
import { LoveCtrl } from './LoveCtrl.ts'
import { LoveData } from './LoveData.ts'
import { showMe, showOther } from './loveHeads.ts'

/**
 * Shows the proposal of one friend and sends the answer. What is on view is worked out anew from
 * LoveData at showing and at each UpdateChatState, so the window also ends itself when the
 * proposal no longer holds. A yes leaves it open until the push has stored the lover; a no closes
 * it at once. If the server refuses either, LoveCtrl reloads, which sends the same event.
 */
const LETTER = 2

export class LoveInviteReceiveWin extends BaseWindow<WinType.LoveInviteReceiveWin, UI_LoveInviteReceiveWin> {
  protected override doInitRes() {
    this.initRes(UI_LoveInviteReceiveWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveInviteReceiveWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_desc.text = mainData.getStringCfg(LETTER)
    view.m_agree.onTap = singleTap(this, () => LoveCtrl.reqAgree(this.inviterId))
    view.m_refuse.onTap = singleTap(this, () => this.refuse())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateChatState, this.showProposal, this)
    this.showProposal()
  }

  /**
   * The id may come as a string, while LoveData keeps the proposals in a Map by number, where '7'
   * would not find 7.
   */
  private get inviterId() {
    return Number(this.params.id)
  }

  /** It may lapse, or its sender may find somebody else. */
  private showProposal() {
    const invitation = LoveData.getInviteData(this.inviterId)
    const inviter = friendData.getFriendDataByID(this.inviterId)
    // After a yes this is what closes the window. It works because replyAgree stores the lover
    // before it sends UpdateChatState; the other way round, the check would come too early.
    if (!invitation || !inviter || LoveData.hasLover) return this.hide(true)
    const { m_me, m_lover, m_icon, m_tips } = this.contentPane
    // The item is found by way of the type: normal leads to proposalCost, whose first entry is the
    // item.
    const cost = LoveData.inviteTy2Global.get(invitation.type)
    const [itemNo] = cost ? setting(cost) : []
    showMe(m_me)
    showOther(m_lover, this.inviterId)
    m_icon.url = mainData.getItemIcon(itemNo) ?? ''
    m_tips.setValues({ name: inviter.nickName, item: mainData.getItemConf(itemNo)?.name ?? '' })
  }

  private refuse() {
    LoveCtrl.reqRefuse(this.inviterId)
    this.hide()
  }
}
