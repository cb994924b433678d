/** The page on which a card reads books. It shows beforehand what the server will make of them. */
import { booksWorth, starRow, withExp } from '../../../rules/card.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { ProgressBar, View } from '../../gui/index.ts'
import type { UI_BookItem } from '../../ui/Card/UI_BookItem.ts'
import type { UI_CardInfoWin } from '../../ui/Card/UI_CardInfoWin.ts'
import { BagData } from '../bag/BagData.ts'
import { toast } from '../common/toast.ts'
import { GiftBagCtrl } from '../giftBag/GiftBagCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import type { Card } from './cardDefine.ts'
import { cardTables, getCardUpGradeConf, TOP_STAR } from './cardTables.ts'

const BOOK_OFFER = 4
/** In seconds, while a finger rests on a book or its minus. */
const REPEAT = { after: 0.5, every: 0.01 }

interface Book {
  id: number
  held: number
  chosen: number
}

export class LevelPage {
  private books: Book[] = []

  constructor(
    private readonly view: UI_CardInfoWin,
    private readonly getCard: () => Card,
  ) {
    const { m_bookList, m_allAddBtn, m_finishBtn } = view
    m_bookList.renderItem = (index, cell) => {
      showBook(cell, this.books[index])
      this.repeatWhileHeld(cell.m_bookImg, () => this.add(this.books[index]))
      this.repeatWhileHeld(cell.m_reduce, () => this.putBack(this.books[index]))
    }
    m_bookList.onItemTap = (_cell, index, touched) => {
      const book = this.books[index]
      if (touched === 'reduce') this.putBack(book)
      else this.add(book)
      this.show()
    }
    m_allAddBtn.onTap = () => {
      for (const book of this.books) while (this.add(book));
      this.show()
    }
    m_finishBtn.onTap = singleTap(this, () => this.read())
    view.m_lvupGoldIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
  }

  /** With a first book in hand, so that one tap after the other trains the card. */
  prepare() {
    const kinds = setting('trainingBooks')
    this.books = kinds.map(id => ({ id, held: BagData.getItemCountByItemNo(id), chosen: 0 }))
    const first = this.books.find(book => book.held > 0)
    if (first) first.chosen = 1
    this.show()
    if (!first) GiftBagCtrl.reqTimegiftTrigger(BOOK_OFFER, 0)
  }

  /** Books and coins may change while the page is open. */
  recount() {
    for (const book of this.books) {
      book.held = BagData.getItemCountByItemNo(book.id)
      book.chosen = Math.min(book.chosen, book.held)
    }
    this.show()
  }

  private get chosen() {
    return this.books.filter(book => book.chosen > 0).map(({ id, chosen }) => ({ itemNo: id, itemNum: chosen }))
  }

  private preview() {
    const { exp, coins } = booksWorth(ConfigManager.getConfig('Item') ?? {}, this.chosen)
    return { ...withExp(cardTables(), this.getCard(), exp), coins }
  }

  private get limit() {
    const { cardId, cardStar } = this.getCard()
    return starRow(cardTables(), cardId, cardStar).level_limit
  }

  /** False when there is no further book, or no use for it. */
  private add(book: Book) {
    if (book.chosen >= book.held || this.preview().cardLv >= this.limit) return false
    book.chosen++
    return true
  }

  /** False for the last one, which stays. */
  private putBack(book: Book) {
    if (book.chosen === 0 || this.books.reduce((sum, { chosen }) => sum + chosen, 0) === 1) return false
    book.chosen--
    return true
  }

  /** Ends by itself when there is nothing more to do: a minus that vanishes under the finger is never released. */
  private repeatWhileHeld(view: View, step: () => boolean) {
    const stop = () => TimerManager.unscheduleForTarget(view)
    const repeat = () => (step() ? this.show() : stop())
    view.onPress = () => TimerManager.scheduleForver(repeat, view, REPEAT.every, REPEAT.after)
    view.onRelease = view.onRollOut = stop
  }

  private show() {
    const { view, books } = this
    const card = this.getCard()
    const { cardLv, cardExp, coins } = this.preview()
    const bar = getCardUpGradeConf(1000 * card.cardId + cardLv)?.exp ?? 0
    view.m_bookList.numItems = books.length
    showExp(view.m_lvupExpBar, card.cardExp, bar)
    showExp(view.m_preExpBar, cardExp, bar)
    view.m_lvupExpTxt.text = bar > 0 ? `${cardExp}/${bar}` : CommonText.Card.fullLevel
    view.m_addLv.text = `+${cardLv - card.cardLv}`
    view.m_lvupIsAdd.selectedIndex = Number(cardLv > card.cardLv)
    view.m_lvupIsFull.selectedPage = cardLv < this.limit ? 'no' : card.cardStar < TOP_STAR ? 'yes' : 'top'
    const after = CardData.getFinalAttrByCard({ ...card, cardLv })
    for (const [index, text] of [view.m_upattr1, view.m_upattr2, view.m_upattr3].entries()) text.text = after[index]
    view.m_lvupCostNums.text = view.m_lvupLackNums.text = coins
    view.m_lvupGoldEnough.selectedIndex = Number(coins <= BagData.getItemCountByItemNo(GOLD_ITEM_ID))
  }

  private read() {
    const { coins } = this.preview()
    if (coins > BagData.getItemCountByItemNo(GOLD_ITEM_ID)) {
      return UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num: coins }] })
    }
    const { onlyId, cardLv, cardStar } = this.getCard()
    if (cardLv >= this.limit) return toast(cardStar < TOP_STAR ? CommonText.Card.upStar : CommonText.Card.topLevel)
    if (this.chosen.length > 0) CardCtrl.CardUpgrade(onlyId, this.chosen)
  }
}

/** Full at the last level, which asks for no more experience. */
export function showExp(bar: ProgressBar, exp: number, needed: number) {
  bar.max = needed || 1
  bar.value = needed > 0 ? exp : 1
}

function showBook(cell: UI_BookItem, { id, held, chosen }: Book) {
  cell.m_bookImg.url = mainData.getItemIcon(id) ?? ''
  cell.m_bookImg.grayed = held === 0
  cell.m_nums.text = chosen > 0 ? `${chosen}/${held}` : held
  cell.m_selected.selectedIndex = Number(chosen > 0)
}
