/** Asks the server about friends, follows its pushes, and tells the windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { ChatData } from '../chat/ChatData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { GiftRequests } from './ctrl/GiftRequests.ts'
import { friendData } from './friendData.ts'
import type { FriendChange } from './model/FriendLists.ts'

class FriendController extends GiftRequests {
  init() {
    NetManger.addMsgListener(SCProtos.ApplyNotifyFriend, this.recvApplyNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.RemoveNotifyFriend, this.recvRemoveNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.AddNotifyFriend, this.recvAddNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.UpdateFriendData, this.recvUpdateFriendData, this)
    NetManger.addMsgListener(SCProtos.FreindLikeList, this.recvFreindLikeList, this)
    EventManager.regEvent(EventType.ReconnectLogin, this.askAgain, this)
  }

  reqFriendData() {
    const onFail = () => mainCtrl.failFirstLoad()
    const onReply = (reply: Proto.Friend.G2C_FriendData) => (reply.errorCode ? onFail() : this.takeLists(reply))
    NetManger.send(CSProtos.FriendData, {}, onReply, this, onFail)
  }

  reqInviteFriend(roleId: number) {
    NetManger.send(CSProtos.InviteFriend, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.inviteAddFriend(roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    })
  }

  reqAgreeFriend(roleId: number) {
    NetManger.send(CSProtos.AgreeFriend, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.change2Friend(reply.roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    })
  }

  reqRefuseFriend(roleId: number) {
    NetManger.send(CSProtos.RefuseFriend, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.delApplyDataByID(roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    })
  }

  reqRemoveFriend(roleId: number) {
    NetManger.send(CSProtos.RemoveFriend, { roleId }, reply => {
      if (reply.errorCode) return
      this.recvRemoveNotifyFriend({ roleId })
      EventManager.sendEvent(EventType.RefreshFriendView)
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    })
  }

  reqRandFriend() {
    NetManger.send(CSProtos.RandFriend, {}, reply => offerCandidates(reply.randList))
  }

  reqFindFriend(roleId: number) {
    NetManger.send(CSProtos.FindFriend, { roleId }, reply => {
      if (!reply.errorCode && reply.friendData) offerCandidates([reply.friendData])
    })
  }

  reqAddBlack(roleId: number) {
    NetManger.send(CSProtos.AddBlack, { roleId }, reply => {
      if (reply.errorCode) return
      ChatData.removeFriendChatData(reply.friendData?.roleId ?? roleId)
      friendData.change2Black(reply.friendData)
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    })
  }

  reqRemoveBlack(roleId: number) {
    NetManger.send(CSProtos.RemoveBlack, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.delBlackDataByID(roleId)
      EventManager.sendEvent(EventType.UpdateForbidden)
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    })
  }

  recvApplyNotifyFriend({ friendData: applicant }: Proto.Friend.G2C_ApplyNotifyFriend) {
    if (!applicant) return
    friendData.updateApplyData([applicant])
    EventManager.sendEvent(EventType.ResetRandFriend)
  }

  recvRemoveNotifyFriend({ roleId }: Proto.Friend.G2C_RemoveNotifyFriend) {
    friendData.delFriendDataByID(roleId)
    ChatData.removeFriendChatData(roleId)
  }

  recvAddNotifyFriend({ friendData: friend }: Proto.Friend.G2C_AddNotifyFriend) {
    if (!friend) return
    friendData.updateFriendData([friend])
    if (friendData.getApplyDataByID(friend.roleId)) friendData.delApplyDataByID(friend.roleId)
  }

  recvUpdateFriendData({ friendData: changes }: Proto.Friend.G2C_UpdateFriendData) {
    friendData.updateFriendData(changes.map(carriedFields))
  }

  private takeLists(reply: Proto.Friend.G2C_FriendData) {
    // The counters come first: the red points of the lists depend on them.
    friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
    friendData.updateIntimacyGetCount(reply.intimacyGetCount)
    friendData.resetFriendData(reply.friendList)
    friendData.resetApplyData(reply.applyList)
    friendData.resetBlackData(reply.blackList)
    EventManager.sendEvent(EventType.RefreshFriendView)
    EventManager.sendEvent(EventType.GameDataLoadFinish)
  }

  private askAgain() {
    this.reqFriendData()
    this.reqFreindLikeList()
    this.reqFriendCardList()
  }
}

function offerCandidates(list: readonly Proto.Friend.FriendData[]) {
  friendData.resetInviteList(list)
  EventManager.sendEvent(EventType.ResetRandFriend)
}

/** A record without a name is a partial one, and its zeros stand for the fields that were left out. */
function carriedFields(record: Proto.Friend.FriendData): FriendChange {
  if (record.nickName !== '') return record
  return { ...Object.fromEntries(Object.entries(record).filter(([, value]) => value)), roleId: record.roleId }
}

export const friendCtrl = new FriendController()
