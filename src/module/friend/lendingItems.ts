/** The cells of the lending windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardRank } from '../../../rules/card.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UI_borrowCardItem } from '../../ui/Friend/UI_borrowCardItem.ts'
import { UI_friendCardItem } from '../../ui/Friend/UI_friendCardItem.ts'
import { UI_lendCardItem } from '../../ui/Friend/UI_lendCardItem.ts'
import { UI_recordItem } from '../../ui/Friend/UI_recordItem.ts'
import { CardData } from '../card/CardData.ts'
import { getCardConf } from '../card/cardTables.ts'
import { PEDLAR_IMAGE_PATH } from '../pedlar/PedlarDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

/** The lowest quality that a card has. */
const LOWEST_QUALITY = 3

/**
 * Paints the cards of the lending windows: the player's own and borrowed ones, those on offer, and
 * the lines of the lending record. Cells receive either an `onlyId`, which names one card the
 * player has, or a `cardId`, which names a kind in the `Card` table; mixing them up finds the
 * wrong card or none. Pictures go from the kind to its person and from there to a path, and a gap
 * on the way yields an empty string.
 */
function pictureOf(cardId: number, kind: 'head' | 'photo') {
  const person = getPeopleConf(getCardConf(cardId)?.people ?? 0)
  return person ? PEDLAR_IMAGE_PATH + person[kind] : ''
}

/**
 * Anyone who is not in the friend list gets an empty name, and `setBorrowCardData` relies on that
 * to choose its page.
 */
const nameOf = (roleId: number) => friendData.getFriendDataByID(roleId)?.nickName ?? ''

export class friendCardItem extends BaseComp(UI_friendCardItem) {
  setData(onlyId: number) {
    const card = CardData.getCardData(onlyId)
    if (!card) return
    this.setTemplateCardData(card.cardId)
    this.setStar(card.cardStar)
    this.setLv(card.cardLv)
  }

  /** Of the `Card` table. */
  setTemplateCardData(cardId: number) {
    const row = getCardConf(cardId)
    this.setTemplate(true)
    // A kind that the table does not know falls back to the first page of both controllers.
    this.m_type.selectedIndex = row?.type ?? 0
    this.m_quality.selectedIndex = row?.quality ?? 0
    this.m_cardImg.url = pictureOf(cardId, 'head')
  }

  /** A kind has neither level nor stars. */
  setTemplate(isKind: boolean) {
    this.m_template.selectedIndex = Number(isKind)
  }

  setLend(page: 'free' | 'lent' | 'nobody') {
    this.m_lend.selectedPage = page
  }

  setStar(count: number) {
    // The stars are the items of a list, so a count of 3 shows three of them.
    this.m_starList.numItems = count
  }

  setLv(level: number) {
    this.m_lv.text = level
  }
}

export class lendCardItem extends BaseComp(UI_lendCardItem) {
  setData(card?: CardRank) {
    this.m_isBorrow.selectedPage = 'own'
    this.show(card)
  }

  setBorrowCardData(card?: CardRank & { borrowId: number }) {
    // The card stays for its time, also when its lender is no friend any more.
    const lender = nameOf(card?.borrowId ?? 0)
    // The empty name decides: without a card the id is 0, which finds no friend, and the cell
    // shows the `own` page just as it does for a lender who has left the list.
    this.m_isBorrow.selectedPage = lender ? 'borrowed' : 'own'
    this.m_nickName.text = lender
    this.show(card)
  }

  private show(card?: CardRank) {
    // Page 0 is the empty place, page 1 the card. Without a card the rest is left untouched.
    this.m_haveCard.selectedIndex = Number(!!card)
    if (!card) return
    const row = getCardConf(card.cardId)
    // The pages start at the lowest quality: 3 becomes page 0 and 5 becomes page 2. A missing row
    // is taken as the lowest, so the index stays at 0.
    this.m_quality.selectedIndex = (row?.quality ?? LOWEST_QUALITY) - LOWEST_QUALITY
    this.m_star.selectedIndex = card.cardStar
    this.m_lv.text = card.cardLv
    this.m_name.text = row?.name ?? ''
    this.m_cardImg.url = pictureOf(card.cardId, 'photo')
  }
}

export class borrowCardItem extends BaseComp(UI_borrowCardItem) {
  setData({ roleId, onlyId, cardId, cardLv, cardStar }: Proto.Friend.TargetCardData) {
    const cell = this.m_cardItem
    cell.setTemplateCardData(cardId)
    cell.setLv(cardLv)
    cell.setStar(cardStar)
    // Has to follow `setTemplateCardData`, which switches the cell to the page of a mere kind; an
    // offered card has a level and stars to show.
    cell.setTemplate(false)
    this.m_roleName.text = nameOf(roleId)
    // Assigned anew with each filling, so the tap borrows the offer that the cell shows now.
    this.m_borrowBtn.onTap = singleTap('borrow a card', () => friendCtrl.reqFriendBorrowCard(roleId, onlyId))
  }
}

export class recordItem extends BaseComp(UI_recordItem) {
  setData({ time, nickName, cardId, addIntimacy, addCoin }: Proto.Friend.RecordData) {
    // Despite its name, the record's `cardId` is used as an `onlyId` here, and the kind is read
    // from the card found. If the player no longer has that card, the line is written with an
    // empty card name.
    const card = CardData.getCardData(cardId)
    const cardName = card ? getCardConf(card.cardId)?.name : undefined
    this.m_time.text = TextManager.getFomatTimeStrFull(time)
    this.m_recordTxt.text = CommonText.Friend.lendRecord.format(nickName, cardName ?? '', addIntimacy, addCoin)
  }
}
