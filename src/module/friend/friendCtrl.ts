/** Asks the server about friends, follows its pushes, and tells the windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { CardData } from '../card/CardData.ts'
import { ChatData } from '../chat/ChatData.ts'
import { toast } from '../common/toast.ts'
import { friendManorData } from '../friendManor/friendManorData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { type FriendChange, friendData } from './friendData.ts'

class FriendController {
  init() {
    NetManger.addMsgListener(SCProtos.ApplyNotifyFriend, this.recvApplyNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.RemoveNotifyFriend, this.recvRemoveNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.AddNotifyFriend, this.recvAddNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.UpdateFriendData, this.recvUpdateFriendData, this)
    NetManger.addMsgListener(SCProtos.FreindLikeList, this.recvFreindLikeList, this)
  }

  reload() {
    this.reqFriendData()
    this.reqFreindLikeList()
    this.reqFriendCardList()
  }

  reqFriendData() {
    const onFail = () => mainCtrl.failFirstLoad()
    const onReply = (reply: Proto.Friend.G2C_FriendData) => (reply.errorCode ? onFail() : this.takeLists(reply))
    NetManger.send(CSProtos.FriendData, {}, onReply, this, onFail)
  }

  /** For a player who stays over midnight: coins can be given and collected again. */
  startNewDay() {
    friendData.updateIntimacyGiveCount(0)
    friendData.updateIntimacyGetCount(0)
    friendData.updateRedPoint()
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  // Friends, applicants and blocked players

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

  // Coins, presents and likes. A friend's new record is pushed before the reply.

  reqGiveCoinFriend(roleId: number) {
    const showGain = watchIntimacy(roleId)
    if (!showGain) return
    NetManger.send(CSProtos.GiveCoinFriend, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
      EventManager.sendEvent(EventType.FriendGiveCoin)
      showGain()
    })
  }

  reqGetCoinFriend(roleId: number) {
    NetManger.send(CSProtos.GetCoinFriend, { roleId }, reply => {
      if (reply.errorCode) return
      countCollections(reply.intimacyGetCount)
      EventManager.sendEvent(EventType.FriendGetCoin)
    })
  }

  reqGiveCoinAllFriend() {
    NetManger.send(CSProtos.GiveCoinAllFriend, {}, reply => {
      if (reply.errorCode) return
      countCollections(reply.intimacyGetCount)
      friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
      EventManager.sendEvent(EventType.RefreshFriendView)
    })
  }

  reqGiveItemFriend(roleId: number, itemList: readonly Proto.Common.Item[]) {
    const showGain = watchIntimacy(roleId)
    if (!showGain) return
    NetManger.send(CSProtos.GiveItemFriend, { roleId, itemList }, reply => {
      if (reply.errorCode) return
      EventManager.sendEvent(EventType.FriendGiveItem)
      showGain()
    })
  }

  reqFreindLikeList() {
    NetManger.send(CSProtos.FreindLikeList, {}, this.recvFreindLikeList, this)
  }

  reqFreindAddLike(roleId: number, callback?: () => void) {
    NetManger.send(CSProtos.FreindAddLike, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.addLikeList(reply.roleId)
      if (reply.roleId === friendManorData.getRoleID()) friendManorData.setLikeNum(reply.likeValue)
      callback?.()
    })
  }

  // Lent and borrowed cards

  reqFriendCardList() {
    NetManger.send(CSProtos.FreindCardList, {}, reply => {
      Log.log('reqFriendCardList', reply)
      friendData.updateFriendCardList(reply.friendCardData)
      friendData.updateTargetCardList(reply.targetCardData)
      friendData.updateLendCardRecord(reply.recordList)
      EventManager.sendEvent(EventType.UpdateFriendCard)
    })
  }

  reqFriendTakeCard(onlyId: number, pos: number) {
    NetManger.send(CSProtos.FreindTakeCard, { onlyId, pos }, reply => {
      const card = !reply.errorCode && CardData.getCardData(reply.onlyId)
      if (!card) return
      const { cardId, cardLv, cardStar } = card
      friendData.setFriendCard({ cardId, cardLv, cardStar, onlyId: reply.onlyId, pos: reply.pos })
    })
  }

  reqFriendTakeOffCard(onlyId: number) {
    NetManger.send(CSProtos.FreindTakeOffCard, { onlyId }, reply => {
      if (!reply.errorCode) friendData.deleteFriendCard(reply.onlyId)
    })
  }

  /** The card itself comes as a push to the card model. */
  reqFriendBorrowCard(roleId: number, onlyId: number) {
    NetManger.send(CSProtos.FreindBorrowCard, { roleId, cardId: onlyId }, reply => {
      if (!reply.errorCode) UIManager.closeWin(WinType.BorrowCardListWin)
    })
  }

  // Pushes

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

  recvFreindLikeList({ likeList }: Proto.Friend.G2C_FreindLikeList) {
    friendData.resetLikeList(likeList)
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

/** After the day's last collection no red point may ask for another. */
function countCollections(count: number) {
  friendData.updateIntimacyGetCount(count)
  if (friendData.isLimitCoinGet()) friendData.updateRedPoint()
}

/** Gives a function that shows the gain since now; nothing for a stranger. */
function watchIntimacy(roleId: number) {
  const before = friendData.getFriendDataByID(roleId)?.intimacy ?? 0
  if (!friendData.isFriend(roleId)) return void Log.log('非好友', roleId)
  return () => {
    const friend = friendData.getFriendDataByID(roleId)
    if (!friend) return
    const msg = CommonText.Friend.intimacyAdd.format(friend.intimacy - before)
    toast(msg)
  }
}

export const friendCtrl = new FriendController()
