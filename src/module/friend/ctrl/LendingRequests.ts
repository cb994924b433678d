/** The part of `friendCtrl` that offers and borrows cards. */
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { WinType } from '../../../core/Define.ts'
import { Log } from '../../../core/Log.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { CardData } from '../../card/CardData.ts'
import { friendData } from '../friendData.ts'

/**
 * Sends the requests about lent and borrowed cards. Replies about the player's own offers and the
 * friends' offers end up in friendData, while an accepted loan just closes the window with the
 * list.
 */
export class LendingRequests {
  reqFriendCardList() {
    NetManger.send(CSProtos.FreindCardList, {}, reply => {
      Log.log('reqFriendCardList', reply)
      friendData.updateFriendCardList(reply.friendCardData)
      friendData.updateTargetCardList(reply.targetCardData)
      friendData.updateLendCardRecord(reply.recordList)
    })
  }

  reqFriendTakeCard(onlyId: number, pos: number) {
    NetManger.send(CSProtos.FreindTakeCard, { onlyId, pos }, reply => {
      // A refusal gives false and a card that is not found a falsy value, so one check covers
      // both.
      const card = !reply.errorCode && CardData.getCardData(reply.onlyId)
      if (!card) return
      const { cardId, cardLv, cardStar } = card
      // Level and star come from the player's own card; the reply supplies the card's onlyId and
      // the place it went to.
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
    // The field named cardId carries the onlyId of one particular card, not its kind.
    NetManger.send(CSProtos.FreindBorrowCard, { roleId, cardId: onlyId }, reply => {
      if (!reply.errorCode) UIManager.closeWin(WinType.BorrowCardListWin)
    })
  }
}
