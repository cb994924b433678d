/** Asks the server about friends, follows its pushes, and tells the windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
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
import { askFirstLoad } from '../main/firstLoads.ts'
import { type FriendChange, friendData } from './friendData.ts'

/**
 * Stands between the server and friendData: requests go out through ask, accepted replies and
 * pushes change the model, and an event then tells the windows to redraw. The order matters
 * throughout, because listeners read the model and get no data with the event. Some replies reuse
 * the handler of the matching push, so both routes leave the same state. Where a request is
 * refused, most of the handlers load the lists concerned again instead of repairing single
 * entries.
 */
class FriendController {
  init() {
    NetManger.addMsgListener(SCProtos.ApplyNotifyFriend, this.recvApplyNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.RemoveNotifyFriend, this.recvRemoveNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.AddNotifyFriend, this.recvAddNotifyFriend, this)
    NetManger.addMsgListener(SCProtos.UpdateFriendData, this.recvUpdateFriendData, this)
    // The list of likes can come as a push or as a reply, and both end in the same handler.
    hear(SCProtos.FreindLikeList, { accepted: list => this.recvFreindLikeList(list) })
  }

  reload() {
    this.reqFriendData()
    this.reqFreindLikeList()
    this.reqFriendCardList()
  }

  reqFriendData() {
    askFirstLoad('friends', CSProtos.FriendData, reply => this.takeLists(reply))
  }

  /** Coins can be given and collected again. */
  newDay() {
    friendData.updateIntimacyGiveCount(0)
    // Both counters are back at zero before the red points are worked out, since friends with
    // waiting coins are marked only while collecting is allowed.
    friendData.updateIntimacyGetCount(0)
    friendData.updateRedPoint()
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  // Friends, applicants and blocked players. After a refusal the player has seen old lists, and after silence the server
  // may have acted: both times they are asked for again.

  reqInviteFriend(roleId: number) {
    const accepted = () => {
      // Marks the candidate as asked. The player stays in the list of candidates, and the redraw
      // can show the mark.
      friendData.inviteAddFriend(roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    }
    ask(CSProtos.InviteFriend, { roleId }, { accepted })
  }

  reqAgreeFriend(roleId: number) {
    const accepted = (reply: Proto.Friend.G2C_AgreeFriend) => {
      // Moves the applicant's stored record over to the friends, so the reply needs to name no
      // more than the player.
      friendData.change2Friend(reply.roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    }
    ask(CSProtos.AgreeFriend, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqRefuseFriend(roleId: number) {
    const accepted = () => {
      friendData.delApplyDataByID(roleId)
      EventManager.sendEvent(EventType.RefreshFriendView)
    }
    ask(CSProtos.RefuseFriend, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqRemoveFriend(roleId: number) {
    const accepted = () => {
      // Takes the same path as the push for a removal, which clears friend data and chat together.
      // If the push arrives too, deleting the friend a second time changes nothing in the map.
      this.recvRemoveNotifyFriend({ roleId })
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    }
    ask(CSProtos.RemoveFriend, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqRandFriend() {
    ask(CSProtos.RandFriend, {}, { accepted: reply => offerCandidates(reply.randList) })
  }

  reqFindFriend(roleId: number) {
    // The player who was found replaces the whole batch of candidates, leaving a list of one. A
    // reply without a record leaves the current batch as it is.
    const accepted = (reply: Proto.Friend.G2C_FindFriend) => reply.friendData && offerCandidates([reply.friendData])
    ask(CSProtos.FindFriend, { roleId }, { accepted })
  }

  reqAddBlack(roleId: number) {
    const accepted = (reply: Proto.Friend.G2C_AddBlack) => {
      // The record may be missing from the reply. The chat is then still cleared by the requested
      // ID, while change2Black ignores the missing record.
      ChatData.removeFriendChatData(reply.friendData?.roleId ?? roleId)
      friendData.change2Black(reply.friendData)
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    }
    ask(CSProtos.AddBlack, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqRemoveBlack(roleId: number) {
    const accepted = () => {
      // Deletes the entry before the two events, so that listeners already see the player as not
      // blocked.
      friendData.delBlackDataByID(roleId)
      EventManager.sendEvent(EventType.UpdateForbidden)
      EventManager.sendEvent(EventType.UpdataRoleInfo)
    }
    ask(CSProtos.RemoveBlack, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  // Coins, presents and likes. A friend's new record is pushed before the reply.

  reqGiveCoinFriend(roleId: number) {
    // Has to run before the request is sent: it remembers the intimacy that the gain is later
    // measured from.
    const showGain = watchIntimacy(roleId)
    if (!showGain) return
    const accepted = (reply: Proto.Friend.G2C_GiveCoinFriend) => {
      friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
      EventManager.sendEvent(EventType.FriendGiveCoin)
      showGain()
    }
    ask(CSProtos.GiveCoinFriend, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqGetCoinFriend(roleId: number) {
    const accepted = (reply: Proto.Friend.G2C_GetCoinFriend) => {
      // Goes through countCollections because this reply may use up the day's limit, and then the
      // marks on other friends must go as well.
      countCollections(reply.intimacyGetCount)
      EventManager.sendEvent(EventType.FriendGetCoin)
    }
    ask(CSProtos.GetCoinFriend, { roleId }, { accepted, refused: () => this.reqFriendData() })
  }

  reqGiveCoinAllFriend() {
    const accepted = (reply: Proto.Friend.G2C_GiveCoinAllFriend) => {
      countCollections(reply.intimacyGetCount)
      // The reply holds both counters because the request collects and gives at once. No gain is
      // shown, as it would differ from friend to friend.
      friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
      EventManager.sendEvent(EventType.RefreshFriendView)
    }
    ask(CSProtos.GiveCoinAllFriend, {}, { accepted, refused: () => this.reqFriendData() })
  }

  reqGiveItemFriend(roleId: number, itemList: readonly Proto.Common.Item[]) {
    const showGain = watchIntimacy(roleId)
    // For a player who is not a friend the request ends here and no items are sent.
    if (!showGain) return
    const accepted = () => {
      EventManager.sendEvent(EventType.FriendGiveItem)
      showGain()
    }
    ask(CSProtos.GiveItemFriend, { roleId, itemList }, { accepted, refused: () => this.reqFriendData() })
  }

  reqFreindLikeList() {
    ask(CSProtos.FreindLikeList, {}, { accepted: list => this.recvFreindLikeList(list) })
  }

  reqFreindAddLike(roleId: number) {
    const accepted = (reply: Proto.Friend.G2C_FreindAddLike) => {
      friendData.addLikeList(reply.roleId)
      // The manor data holds one player at a time, so the number of likes is passed on only if it
      // belongs to that player.
      if (reply.roleId === friendManorData.getRoleID()) friendManorData.setLikeNum(reply.likeValue)
      EventManager.sendEvent(EventType.RefreshFriendView)
    }
    ask(CSProtos.FreindAddLike, { roleId }, { accepted, failed: () => this.reqFreindLikeList() })
  }

  // Lent and borrowed cards

  reqFriendCardList() {
    const accepted = (reply: Proto.Friend.G2C_FreindCardList) => {
      Log.log('reqFriendCardList', reply)
      friendData.updateFriendCardList(reply.friendCardData)
      friendData.updateTargetCardList(reply.targetCardData)
      friendData.updateLendCardRecord(reply.recordList)
      // Sent once, after the three lists are stored, so a window does not draw new offers next to
      // old records.
      EventManager.sendEvent(EventType.UpdateFriendCard)
    }
    ask(CSProtos.FreindCardList, {}, { accepted })
  }

  reqFriendTakeCard(onlyId: number, pos: number) {
    const accepted = (reply: Proto.Friend.G2C_FreindTakeCard) => {
      const card = CardData.getCardData(reply.onlyId)
      if (!card) return
      const { cardId, cardLv, cardStar } = card
      // The place is taken from the reply, not from the request. The event follows from
      // setFriendCard itself, so none is sent here.
      friendData.setFriendCard({ cardId, cardLv, cardStar, onlyId: reply.onlyId, pos: reply.pos })
    }
    // A refusal suggests that the places shown are out of date, so the whole card list is loaded
    // again.
    ask(CSProtos.FreindTakeCard, { onlyId, pos }, { accepted, refused: () => this.reqFriendCardList() })
  }

  reqFriendTakeOffCard(onlyId: number) {
    const accepted = (reply: Proto.Friend.G2C_FreindTakeOffCard) => friendData.deleteFriendCard(reply.onlyId)
    ask(CSProtos.FreindTakeOffCard, { onlyId }, { accepted, refused: () => this.reqFriendCardList() })
  }

  /** The card itself comes as a push to the card model. */
  reqFriendBorrowCard(roleId: number, onlyId: number) {
    const accepted = () => UIManager.closeWin(WinType.BorrowCardListWin)
    // The onlyId travels in the field cardId, since a loan is about one particular card and not a
    // kind.
    ask(CSProtos.FreindBorrowCard, { roleId, cardId: onlyId }, { accepted, refused: () => this.reqFriendCardList() })
  }

  // Pushes

  recvApplyNotifyFriend({ friendData: applicant }: Proto.Friend.G2C_ApplyNotifyFriend) {
    // A push without a record changes nothing and causes no redraw.
    if (!applicant) return
    friendData.updateApplyData([applicant])
    EventManager.sendEvent(EventType.ResetRandFriend)
  }

  recvRemoveNotifyFriend({ roleId }: Proto.Friend.G2C_RemoveNotifyFriend) {
    friendData.delFriendDataByID(roleId)
    // Chat data goes with the friendship, and before the event, so that listeners find both gone.
    ChatData.removeFriendChatData(roleId)
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  recvAddNotifyFriend({ friendData: friend }: Proto.Friend.G2C_AddNotifyFriend) {
    if (!friend) return
    friendData.updateFriendData([friend])
    // The new friend may have been an applicant, who would otherwise be listed twice. The check
    // spares the second pass over the red points when there was no application.
    if (friendData.getApplyDataByID(friend.roleId)) friendData.delApplyDataByID(friend.roleId)
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  recvUpdateFriendData({ friendData: changes }: Proto.Friend.G2C_UpdateFriendData) {
    // Partial records lose their empty fields first, so that updateFriendData does not overwrite
    // known values with zeros.
    friendData.updateFriendData(changes.map(carriedFields))
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  recvFreindLikeList({ likeList }: Proto.Friend.G2C_FreindLikeList) {
    friendData.resetLikeList(likeList)
    EventManager.sendEvent(EventType.RefreshFriendView)
  }

  private takeLists(reply: Proto.Friend.G2C_FriendData) {
    // The counters come first: the red points of the lists depend on them.
    friendData.updateIntimacyGiveCount(reply.intimacyGiveCount)
    friendData.updateIntimacyGetCount(reply.intimacyGetCount)
    friendData.resetFriendData(reply.friendList)
    friendData.resetApplyData(reply.applyList)
    friendData.resetBlackData(reply.blackList)
    // Runs once friends, applicants and blocked players have all been replaced, so the chat data
    // is not tidied against old lists.
    ChatData.dropStrangers()
    EventManager.sendEvent(EventType.RefreshFriendView)
  }
}

function offerCandidates(list: readonly Proto.Friend.FriendData[]) {
  // A new batch also wipes the marks of who was invited, even if the same player appears in it
  // again.
  friendData.resetInviteList(list)
  EventManager.sendEvent(EventType.ResetRandFriend)
}

/** A record without a name is a partial one, and its zeros stand for the fields that were left out. */
function carriedFields(record: Proto.Friend.FriendData): FriendChange {
  if (record.nickName !== '') return record
  // A partial record with roleId 7, intimacy 130 and an empty name shrinks to those two fields,
  // and the stored name survives. Wrapped numbers such as intimacyCoin are objects and therefore
  // truthy, so one whose value is 0 still passes and can report that the coins are gone. The
  // roleId is set once more because the filtered object no longer promises it.
  return { ...Object.fromEntries(Object.entries(record).filter(([, value]) => value)), roleId: record.roleId }
}

/** After the day's last collection no red point may ask for another. */
function countCollections(count: number) {
  // Must come before the check, which compares this stored count with the limit.
  friendData.updateIntimacyGetCount(count)
  if (friendData.isLimitCoinGet()) friendData.updateRedPoint()
}

/** Gives a function that shows the gain since now; nothing for a stranger. */
function watchIntimacy(roleId: number) {
  // A plain number is kept because updateFriendData changes the stored record in place; a
  // reference to it would make the gain 0. With 50 before and 55 after, the message says 5.
  const before = friendData.getFriendDataByID(roleId)?.intimacy ?? 0
  if (!friendData.isFriend(roleId)) return void Log.log('非好友', roleId)
  return () => {
    // Reads the record afresh, and stays silent if the friendship ended in the meantime.
    const friend = friendData.getFriendDataByID(roleId)
    if (!friend) return
    const msg = CommonText.Friend.intimacyAdd.format(friend.intimacy - before)
    toast(msg)
  }
}

/**
 * The one instance the windows share. Its listeners exist only after init has been called.
 */
export const friendCtrl = new FriendController()
