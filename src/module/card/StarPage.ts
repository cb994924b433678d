/** The page on which a card gains a star: what it brings, and which other cards it uses up. */
import { type StarSlot, starMaterials } from '../../../rules/card.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { arrangeNow } from '../../gui/index.ts'
import type { UI_CardInfoWin } from '../../ui/Card/UI_CardInfoWin.ts'
import type { UI_preSkillItem } from '../../ui/Card/UI_preSkillItem.ts'
import type { UI_upStarItem } from '../../ui/Card/UI_upStarItem.ts'
import { BagData } from '../bag/BagData.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID, SKILL_PATH } from '../main/mainDefine.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import type { CardItem } from './CardItem.ts'
import { type Card, CardState } from './cardDefine.ts'
import { cardTables, getCardSkills, getCardUpstarConf, starGain, starLevelLimit, TOP_STAR } from './cardTables.ts'

interface Slot extends StarSlot {
  /** The cards that fill it, by their `onlyId`. */
  chosen: number[]
}

export class StarPage {
  private slots: Slot[] = []
  /** The one whose cards are listed. */
  private open = 0
  private candidates: Card[] = []

  constructor(
    private readonly view: UI_CardInfoWin,
    private readonly getCard: () => Card,
  ) {
    view.m_selectList.renderItem = (index, cell) => this.showSlot(cell, index)
    view.m_selectList.onItemTap = (_cell, index) => this.offer(index)
    view.m_materialList.renderItem = (index, cell) => this.showCandidate(cell, this.candidates[index])
    view.m_materialList.onItemTap = (_cell, index) => this.choose(this.candidates[index])
    view.m_selectClose.onTap = () => this.closePicker()
    view.m_picker.onTap = event => event.stopPropagation()
    view.m_showMaterialBtn.onTap = () => this.showMaterials(true)
    view.m_materialClose.onTap = () => this.showMaterials(false)
    view.m_upstatBtn.onTap = singleTap(this, () => this.addStar())
    view.m_goldIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
  }

  /** Fills the first place by itself. */
  prepare() {
    const card = this.getCard()
    this.closePicker()
    this.open = 0
    this.slots = this.isTrainable ? starMaterials(cardTables(), card).map(slot => ({ ...slot, chosen: [] })) : []
    const [first] = this.slots
    if (first) first.chosen = ids(this.candidatesFor(first).filter(isFree)).slice(0, first.num)
    this.showMaterials(this.slots.length > 0)
    this.showGain(card)
    this.showCoins()
    this.view.m_selectList.numItems = this.slots.length
  }

  /** Coins and cards may change while the page is open. */
  recount() {
    for (const slot of this.slots) {
      const free = ids(this.candidatesFor(slot).filter(isFree))
      slot.chosen = slot.chosen.filter(id => free.includes(id))
    }
    this.listCandidates()
    this.view.m_selectList.refresh()
    this.showCoins()
  }

  private showCoins() {
    const { view, coins } = this
    view.m_costNums.text = view.m_lackNums.text = coins
    view.m_upstarCostEnough.selectedIndex = Number(coins <= BagData.getItemCountByItemNo(GOLD_ITEM_ID))
  }

  private get coins() {
    const { cardId, cardStar } = this.getCard()
    return getCardUpstarConf(10 * cardId + cardStar)?.gold ?? 0
  }

  /** Previews have no id, and a card at its best needs nothing more. */
  private get isTrainable() {
    const { onlyId, cardStar } = this.getCard()
    return onlyId > 0 && cardStar < TOP_STAR
  }

  private showGain(card: Card) {
    const { view } = this
    const next = card.cardStar + 1
    view.m_starCurMaxLv.text = starLevelLimit(card.cardId, card.cardStar)
    if (next > TOP_STAR) return
    view.m_starNextMaxLv.text = starLevelLimit(card.cardId, next)
    const [values, gain] = [CardData.getFinalAttrByCard(card), starGain(card.cardId, next)]
    const texts = [view.m_starupPreAttr1, view.m_starupPreAttr2, view.m_starupPreAttr3]
    for (const [index, text] of texts.entries()) text.text = values[index] + gain[index]
    const skills = getCardSkills(card.cardId, card.cardStar)
    view.m_upstarSkillList.renderItem = (index, cell) => showSkillGain(cell, skills[index])
    view.m_upstarSkillList.numItems = skills.length
  }

  private showMaterials(shown: boolean) {
    this.view.m_showMaterial.selectedIndex = Number(shown)
  }

  private showSlot(cell: UI_upStarItem, index: number) {
    const { chosen, num, star, isSame } = this.slots[index]
    const card = this.getCard()
    const face = cell.m_card
    const first = CardData.getCardData(chosen[0])
    cell.m_isfinal.selectedIndex = Number(index === this.slots.length - 1)
    cell.m_showAdd.selectedIndex = Number(!first && !isSame)
    cell.m_nums.text = `${chosen.length}/${num}`
    face.visible = !!first || isSame
    if (first) return face.setData(first)
    face.setData({ ...card, cardStar: star }, true)
    face.showLevel(false)
    face.setQuality(0)
  }

  /** Own cards that fit, free ones first, and the least trained of them first: what they have learnt is lost. */
  private candidatesFor(slot: Slot) {
    const { onlyId } = this.getCard()
    return CardData.getCardList()
      .filter(each => each.onlyId !== onlyId && slot.fits(each))
      .sort((a, b) => Number(isFree(b)) - Number(isFree(a)) || a.cardLv - b.cardLv || a.cardExp - b.cardExp)
  }

  private offer(index: number) {
    const { view } = this
    this.open = index
    this.listCandidates()
    if (this.candidates.length === 0) return lackCards()
    view.m_select.selectedIndex = 1
    arrangeNow()
    const place = view.m_selectList.itemAt(index)?.rectIn(view.m_selectClose)
    if (place) view.m_selectArrow.x = place.x + (place.width - view.m_selectArrow.width) / 2
    view.m_materialList.scrollTo(0)
  }

  private listCandidates() {
    const slot = this.slots[this.open]
    this.candidates = slot ? this.candidatesFor(slot) : []
    this.view.m_materialList.numItems = this.candidates.length
  }

  private showCandidate(cell: CardItem, card: Card) {
    cell.setData(card)
    cell.setState(Number(!isFree(card)))
    cell.setSelect(this.slots[this.open].chosen.includes(card.onlyId))
  }

  private choose(card: Card) {
    const slot = this.slots[this.open]
    if (!isFree(card)) return
    const others = slot.chosen.filter(id => id !== card.onlyId)
    if (others.length === slot.chosen.length && others.length >= slot.num) return
    const wanted = others.length === slot.chosen.length ? [...others, card.onlyId] : others
    slot.chosen = ids(this.candidates).filter(id => wanted.includes(id))
    this.view.m_materialList.refresh()
    this.view.m_selectList.refresh()
  }

  private closePicker() {
    this.view.m_select.selectedIndex = 0
  }

  private addStar() {
    if (!this.isTrainable) return
    if (this.slots.some(slot => this.candidatesFor(slot).length < slot.num)) return lackCards()
    const unfilled = this.slots.findIndex(slot => slot.chosen.length < slot.num)
    if (unfilled >= 0) {
      return UIManager.openWin(WinType.LackTipsWin, { isSelectCard: true, jumpcallback: () => this.offer(unfilled) })
    }
    if (this.coins > BagData.getItemCountByItemNo(GOLD_ITEM_ID)) {
      return UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num: this.coins }] })
    }
    const materials = this.slots.flatMap(slot => slot.chosen)
    CardCtrl.CardUpgradeStar(this.getCard().onlyId, materials)
  }
}

const ids = (cards: Card[]) => cards.map(card => card.onlyId)
const isFree = ({ buildId, state }: Card) => buildId === 0 && state === CardState.Free
const lackCards = () => UIManager.openWin(WinType.LackTipsWin, { isCard: true })

/** `mini_tips` names the effect, its value now and at the next level. */
function showSkillGain(cell: UI_preSkillItem, skill: { icon: string; level: number; mini_tips: string }) {
  const [effect, now, next] = skill.mini_tips.split('&')
  cell.m_icon.url = SKILL_PATH + skill.icon
  cell.m_skillLv.text = skill.level + 1
  cell.m_skillDesc.text = effect
  cell.m_curAttr.text = now
  cell.m_nextAttr.text = next
}
