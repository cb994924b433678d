/** The part of `friendCtrl` that gives coins, presents and likes. A friend's new record is pushed before the reply. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { Log } from '../../../core/Log.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { toast } from '../../common/toast.ts'
import { friendManorData } from '../../friendManor/friendManorData.ts'
import { friendData } from '../friendData.ts'
import { LendingRequests } from './LendingRequests.ts'

/**
 * Sends the requests for coins, presents and likes, and writes accepted replies into friendData. A
 * reply with an error code is dropped without any change. Data is stored before the event goes
 * out, because listeners redraw from friendData. For a single friend the intimacy is noted before
 * sending and compared after the reply, which relies on the friend's new record having arrived by
 * then.
 */
export class GiftRequests extends LendingRequests {
  reqGiveCoinFriend(roleId: number) {
    const showGain = watchIntimacy(roleId)
    // No watcher means the player is not a friend, and then nothing is sent.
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
      // One reply carries both counters, since the request collects and gives in one go. Both are
      // stored before the single redraw event.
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

  recvFreindLikeList({ likeList }: Proto.Friend.G2C_FreindLikeList) {
    friendData.resetLikeList(likeList)
  }

  reqFreindAddLike(roleId: number, callback?: () => void) {
    NetManger.send(CSProtos.FreindAddLike, { roleId }, reply => {
      if (reply.errorCode) return
      friendData.addLikeList(reply.roleId)
      // The new number of likes matters to the manor data only while it holds this same player.
      if (reply.roleId === friendManorData.getRoleID()) friendManorData.setLikeNum(reply.likeValue)
      callback?.()
    })
  }
}

/** After the day's last collection no red point may ask for another. */
function countCollections(count: number) {
  // The count has to be stored first, because the limit check below reads it.
  friendData.updateIntimacyGetCount(count)
  if (friendData.isLimitCoinGet()) friendData.updateRedPoint()
}

/** Gives a function that shows the gain since now; nothing for a stranger. */
function watchIntimacy(roleId: number) {
  // Keeps the number, not the record: friendData updates known records in place, so a kept record
  // would already hold the new value. From 120 to 130 the message says 10.
  const before = friendData.getFriendDataByID(roleId)?.intimacy ?? 0
  if (!friendData.isFriend(roleId)) return void Log.log('非好友', roleId)
  return () => {
    // Looked up again, as the friend may have been removed while the request was under way.
    const friend = friendData.getFriendDataByID(roleId)
    if (!friend) return
    const msg = CommonText.Friend.intimacyAdd.format(friend.intimacy - before)
    toast(msg)
  }
}
