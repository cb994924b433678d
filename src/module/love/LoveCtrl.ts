/** Proposes, answers and parts, and follows what the other one does. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { LoveData } from './LoveData.ts'
import type { LoveDivorceType, LoveInviteType, SexType } from './LoveDefine.ts'

class LoveController {
  /** The answer that was shown last: after a reconnection it may come twice. */
  private shown = ''

  init() {
    this.shown = ''
    NetManger.addMsgListener(SCProtos.LoveInviteNotify, this.replyInvite, this)
    NetManger.addMsgListener(SCProtos.LoveAgreeNotify, this.replyAgree, this)
    NetManger.addMsgListener(SCProtos.LoveRefuseNotify, this.replyRefuse, this)
    NetManger.addMsgListener(SCProtos.LoveDivorceNotify, this.replyDivorce, this)
    EventManager.regEvent(EventType.AccessGame, () => this.reqData(), this)
  }

  /** What has happened meanwhile is told as the pushes would have told it. */
  reload() {
    const { loverId, inviteId } = LoveData
    this.reqData(() => {
      const { loverId: loveId, marryTime: loveTime } = LoveData
      if (loveId && loveId !== loverId) this.replyAgree({ loveId, loveTime })
      // If it was refused, that is told behind the reply.
      else if (inviteId && !LoveData.inviteId) this.replyRefuse({ roleId: 0 })
      if (loverId && !loveId) this.replyDivorce({ cdTime: LoveData.restsUntil })
      EventManager.sendEvent(EventType.UpdateChatState)
    })
  }

  /** Whether the love window may stay; otherwise what has to come first opens in its place. */
  checkOpenLoveWin() {
    if (!LoveData.chooseSex) {
      UIManager.openWin(WinType.LoveSettingWin, { callback: ok => ok && UIManager.openWin(WinType.LoveWin) })
      return false
    }
    if (LoveData.inviteId === 0) return true
    UIManager.openWin(WinType.LoveInviteTipsWin)
    return false
  }

  // Requests

  reqData(callback?: () => void) {
    const accepted = (reply: Proto.Love.G2C_LoveData) => {
      LoveData.initData(reply)
      callback?.()
    }
    ask(CSProtos.LoveData, {}, { accepted })
  }

  reqSex(sex: SexType, callback: (ok: boolean) => void) {
    const accepted = (reply: Proto.Love.G2C_LoveSetSex) => {
      LoveData.playerSex = reply.sex
      ChatCtrl.sendAddFriendChat(reply.sex)
      callback(true)
    }
    ask(CSProtos.LoveSetSex, { sex }, { accepted, refused: () => callback(false) })
  }

  reqInvite(roleId: number, type: LoveInviteType) {
    const accepted = (reply: Proto.Love.G2C_LoveInvite) => {
      LoveData.inviteId = reply.roleId
      this.shown = ''
      EventManager.sendEvent(EventType.UpdateChatState)
    }
    ask(CSProtos.LoveInvite, { roleId, type }, { accepted, refused: () => this.reload() })
  }

  // What these three change is told to both by pushes. After a refusal the player has seen something old.

  reqAgree(roleId: number) {
    ask(CSProtos.LoveAgreeInvite, { roleId }, { refused: () => this.reload() })
  }

  reqRefuse(roleId: number) {
    ask(CSProtos.LoveRefuseInvite, { roleId }, { refused: () => this.reload() })
  }

  reqDivorce(type: LoveDivorceType) {
    ask(CSProtos.LoveDivorce, { type }, { refused: () => this.reload() })
  }

  // Pushes

  /** A proposal to the player begins, or it is over. */
  replyInvite({ invite }: Proto.Love.G2C_LoveInviteNotify) {
    if (!invite) return
    if (invite.time > 0) LoveData.addInviteData(invite)
    else LoveData.delInviteData(invite.roleId)
    EventManager.sendEvent(EventType.LoveInvite, invite.roleId)
    EventManager.sendEvent(EventType.UpdateChatState)
  }

  replyAgree({ loveId, loveTime }: Proto.Love.G2C_LoveAgreeNotify) {
    LoveData.updateLoverData({ loveId, loveTime, inviteId: 0 })
    EventManager.sendEvent(EventType.UpdateChatState)
    EventManager.sendEvent(EventType.LoveAgree)
    this.showAnswer(loveId, true)
  }

  /** Without a role, the proposal has ended and nobody has answered it. */
  replyRefuse({ roleId }: Proto.Love.G2C_LoveRefuseNotify) {
    LoveData.inviteId = 0
    EventManager.sendEvent(EventType.LoveRefuse)
    if (roleId) this.showAnswer(roleId, false)
  }

  replyDivorce({ cdTime }: Proto.Love.G2C_LoveDivorceNotify) {
    LoveData.updateLoverData({ cdTime, loveId: 0, loveTime: 0 })
    this.shown = ''
    EventManager.sendEvent(EventType.LoveDivorce)
  }

  private showAnswer(id: number, success: boolean) {
    const answer = `${id} ${success}`
    if (answer !== this.shown) mainData.addAutoOpenWin(WinType.LoveInviteResultWin, { id, success })
    this.shown = answer
  }
}

export const LoveCtrl = new LoveController()
