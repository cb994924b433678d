/** One card at full size, with its pages; the arrows lead through the list that it was opened from. */
import { setLevelId } from '../../../rules/card.ts'
import { ChatType } from '../../../rules/chat.ts'
import type { CardSkillRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { arrangeNow, type View } from '../../gui/index.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_CardInfoWin } from '../../ui/Card/UI_CardInfoWin.ts'
import type { UI_skillItem } from '../../ui/Card/UI_skillItem.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { GOLD_ITEM_ID, SKILL_PATH } from '../main/mainDefine.ts'
import { getPeopleConf } from '../pedlar/pedlarTables.ts'
import { CardData } from './CardData.ts'
import type { CardItem } from './CardItem.ts'
import { type Card, CardState, PageType } from './cardDefine.ts'
import {
  cardScene,
  getCardConf,
  getCardPartnerConf,
  getCardPartnerUpgradeConf,
  getCardSkillConf,
  getCardSkills,
  getCardUpGradeConf,
  starLevelLimit,
  TOP_STAR,
} from './cardTables.ts'
import { LevelPage, showExp } from './LevelPage.ts'
import { StarPage } from './StarPage.ts'
import { showGrades } from './showGrades.ts'

/** What a preview doesn't have. */
const NOBODYS = { onlyId: 0, cardExp: 0, buildId: 0, state: CardState.Free, borrowId: 0, time: 0 }

/**
 * The window is given a list and an index, and `card` looks the record up afresh whenever it is
 * read. `showCard` fills what the pages share, and `fillPage` the page that is open. Events end in
 * `follow` when the card itself may have changed, or in `recount` when only the player's means
 * have. Both leave out the hidden pages, which are filled when `showPage` turns to them.
 */
export class CardInfoView extends BaseWindow<WinType.CardInfoWin, UI_CardInfoWin> {
  private levelPage!: LevelPage
  private starPage!: StarPage
  /** As it was shown last. */
  private shownCard?: Card

  protected override doInitRes() {
    this.initRes(UI_CardInfoWin.URL)
  }

  protected override doInit() {
    const view = UI_CardInfoWin.create()
    this.contentPane = view
    this.addBlackBg()
    // The pages are built once, while the arrows and the server change the card. They therefore
    // get a function to ask for it and not the card itself.
    this.levelPage = new LevelPage(view, () => this.card)
    this.starPage = new StarPage(view, () => this.card)
    view.m_backBtn.onTap = () => this.hide()
    view.m_infoTab.onTap = () => this.showPage(PageType.Info)
    view.m_lvUpTab.onTap = () => this.showPage(PageType.Upgrade)
    view.m_starUpTab.onTap = () => this.showPage(PageType.UpStar)
    view.m_partnerTab.onTap = () => this.showPage(PageType.Fetters)
    view.m_lastBtn.onTap = () => this.step(-1)
    view.m_nextBtn.onTap = () => this.step(1)
    view.m_enlargeBtn.onTap = view.m_cardEnlarge.onTap = () =>
      UIManager.openWin(WinType.cardEnlargeWin, this.card.cardId)
    // The picture leads on to the stamp's window only when this one was opened from the album.
    view.m_roleImg.onTap = () => {
      if (this.params.isStamp) UIManager.openWin(WinType.StampInfoWin, this.card.cardId)
    }
    view.m_attrDetailBtn.onTap = () => UIManager.openWin(WinType.cardAttrDesc)
    view.m_buildingBtn.onTap = () => this.goToBuilding()
    for (const cover of [view.m_skillTipsPanel, view.m_sharePanel, view.m_selectClose]) cover.coversScreen = true
    view.m_skillTipsPanel.onTap = () => this.hideSkillTips()
    view.m_shareBtn.onTap = () => this.offerToShare(true)
    view.m_sharePanel.onTap = () => this.offerToShare(false)
    view.m_shareFriendBtn.onTap = () =>
      UIManager.openWin(WinType.ShareSelectFriendWin, { chat: ChatType.ShareCard, card: this.card })
    view.m_shareWorldBtn.onTap = singleTap(this, () => ChatCtrl.sendCardShare(this.card))
    view.m_skillList.onItemTap = (cell, index) => this.explain(this.skills[index], cell)
    // This list belongs to the star page, so the bubble marks the level that would come next, not
    // the present one.
    view.m_upstarSkillList.onItemTap = (cell, index) => this.explain(nextLevelOf(this.skills[index]), cell)
    view.m_currency.itemId = GOLD_ITEM_ID
  }

  protected override doShown() {
    // Heard for any card, because a star uses up other cards, and those may stand in the list
    // behind the arrows. A gain in level concerns the card itself, hence the comparison of ids in
    // the next handler.
    EventManager.regEvent(EventType.cardUpStar, () => this.follow(), this)
    EventManager.regEvent(EventType.cardUpGrade, ({ onlyId }) => onlyId === this.card.onlyId && this.follow(), this)
    // Items and money change what can be afforded but not the card, so the open page is counted
    // again without losing what was chosen on it.
    EventManager.regEvent(EventType.UpdataBagItem, this.recount, this)
    EventManager.regEvent(EventType.MoneyChange, this.recount, this)
    this.contentPane.m_isStamp.selectedIndex = Number(!!this.params.isStamp)
    // Before anything reads the index: cards may have gone while another window lay on top, which
    // shifts the positions.
    this.dropLeavers()
    this.offerToShare(false)
    this.showCard()
    this.speak()
    // On coming back the page that was open is filled again; a new visit starts with the
    // information.
    this.showPage(this.comesBack ? this.contentPane.m_type.selectedIndex : PageType.Info)
  }

  /** What has been chosen for the card stays, as long as the card is as it was. */
  protected override doRefresh() {
    const { cardLv, cardExp, cardStar } = this.card
    const before = this.shownCard
    // Before the first showing there is nothing to compare with, so the first test fails and the
    // page is prepared in full.
    const isSame = before?.cardLv === cardLv && before.cardExp === cardExp && before.cardStar === cardStar
    this.follow({ keepsChoice: isSame })
  }

  protected override doHide() {
    SoundManager.stopAllEffect()
  }

  /** Records are replaced after a reconnection. Of somebody else's card, or a preview, only what was given is known. */
  private get card(): Card {
    const { cardList, index, isStamp } = this.params
    // The defaults come first, so that the list's entry overrides them. An index without an entry
    // gives the bare defaults, whose id 0 `follow` can tell from the card it had before.
    const given = { ...NOBODYS, ...cardList[index] }
    // An entry from the album is not looked up even if its id is held. The fallback is a new
    // object at each reading: compare cards by `onlyId`, not by identity, and don't write to it.
    return (!isStamp && CardData.getCardData(given.onlyId)) || given
  }

  private get skills() {
    return getCardSkills(this.card.cardId, this.card.cardStar)
  }

  /** The card has changed, or others have gone for its star. */
  private follow({ keepsChoice = false } = {}) {
    // Remembered before the list shrinks, since afterwards the same index may mean another card.
    const { onlyId } = this.card
    this.dropLeavers()
    // The shown card is gone itself. The index has fallen back to 0, where another card or none
    // stands, and showing that one unasked would confuse.
    if (onlyId !== this.card.onlyId) return this.hide(true)
    this.showCard()
    // `recount` leaves the choice on the page alone, whereas `fillPage` prepares the page from the
    // start.
    if (keepsChoice) this.recount()
    else this.fillPage()
  }

  private recount() {
    // A preview has no material or money to count.
    if (this.params.isStamp) return
    const page = this.contentPane.m_type.selectedIndex
    if (page === PageType.Upgrade) this.levelPage.recount()
    if (page === PageType.UpStar) this.starPage.recount()
  }

  private dropLeavers() {
    const { params } = this
    // Entries of a preview aren't held by the player, so the filter below would empty the list.
    if (params.isStamp) return
    const shown = params.cardList[params.index]
    // Makes a new list and leaves the caller's array as it is, since the card list draws its cells
    // from that one.
    params.cardList = params.cardList.filter(({ onlyId = 0 }) => CardData.getCardData(onlyId))
    // Follows the entry, not the position: with A, B and C and C shown at 2, losing B gives A and
    // C, and the index becomes 1. If the shown entry is gone itself, -1 is raised to 0.
    params.index = Math.max(0, params.cardList.indexOf(shown))
  }

  private step(by: number) {
    const index = this.params.index + by
    // Also stops a step to -1 or past the end, should an arrow be tapped that leads nowhere.
    if (!this.params.cardList[index]) return
    this.params.index = index
    this.showCard()
    this.speak()
    this.showPage(PageType.Info)
  }

  private showPage(page: PageType) {
    const view = this.contentPane
    // `fillPage` reads the page back from this controller, so it has to be set before the call
    // below.
    CardData.curPage = view.m_type.selectedIndex = page
    // In the order of the `PageType` values, because the position is compared with the page.
    const tabs = [view.m_infoTab, view.m_lvUpTab, view.m_starUpTab, view.m_partnerTab]
    for (const [index, tab] of tabs.entries()) tab.selected = index === page
    // An open selection and the skill bubble belong to the page that is being left.
    view.m_select.selectedIndex = 0
    this.hideSkillTips()
    this.fillPage()
  }

  /** Only the page that is seen: the others would double the time that the window takes to open. */
  private fillPage() {
    const page = this.contentPane.m_type.selectedIndex
    if (page === PageType.Upgrade) this.levelPage.prepare()
    if (page === PageType.UpStar) this.starPage.prepare()
    if (page === PageType.Fetters) this.showSet()
  }

  private showCard() {
    const { card, contentPane: view } = this
    const row = getCardConf(card.cardId)
    // A card without a row leaves the screen as it was.
    if (!row) return
    // A copy, because a record changed in place would otherwise equal itself in `doRefresh`, and
    // the change would go unnoticed.
    this.shownCard = { ...card }
    view.m_quality.selectedIndex = row.quality
    view.m_star.selectedIndex = card.cardStar
    // Page 0 stands for the full number of stars, 1 for a card that can still gain some.
    view.m_fullStar.selectedIndex = Number(card.cardStar < TOP_STAR)
    view.m_canUpgrade.selectedIndex = row.upgrade
    view.m_canUpStar.selectedIndex = row.upstar
    view.m_showPartner.selectedIndex = row.partner_show
    view.m_name.text = row.name
    view.m_title.text = row.nick_name
    view.m_cardTips.text = row.tips
    view.m_roleImg.url = cardScene(card.cardId, 'big')
    view.m_lv.text = `Lv.${card.cardLv}`
    this.showArrows()
    this.showWork()
    this.showExperience()
    this.showAttributes()
    view.m_skillList.renderItem = (index, cell) => showSkill(cell, this.skills[index])
    view.m_skillList.numItems = this.skills.length
  }

  private showArrows() {
    const { m_lastBtn, m_nextBtn } = this.contentPane
    const { index, cardList } = this.params
    // A list of one is at both ends, since 0 is the first index and also the last. The second test
    // allows for an empty list too, where the last index would be -1.
    for (const [arrow, isEnd] of [
      [m_lastBtn, index === 0],
      [m_nextBtn, index >= cardList.length - 1],
    ] as const) {
      arrow.touchable = !isEnd
      arrow.m_state.selectedIndex = Number(isEnd)
    }
  }

  /** The building in which the card works, or that of its truck. */
  private get workplace() {
    const { buildId, state } = this.card
    // A card on a truck is shown at the truck station, which may be undefined if there is none.
    // Otherwise the id is that of its building, or 0 in the defaults of a preview.
    return state === CardState.onTruck ? CardData.getTruckOnlyId() : buildId
  }

  private showWork() {
    const { m_working, m_buildingBtn } = this.contentPane
    const row = this.workplace ? buildData.rowOfBuilding(this.workplace) : undefined
    const kind = row && buildData.getBuildingDescConf(row.building)
    m_working.selectedIndex = Number(!!row)
    if (kind) m_buildingBtn.title = CommonText.Card.worksAt.format(kind.name)
  }

  private goToBuilding() {
    // Looked up while this window still has its card. The building is touched last, when both
    // windows are closed, so that whatever it opens isn't covered by them.
    const building = buildCtrl.getBuildObject(this.workplace ?? 0)
    UIManager.closeWin(WinType.CardListWin)
    this.hide(true)
    building?.onHit()
  }

  private showExperience() {
    const { card, contentPane: view } = this
    // Rows are keyed by card and level together: card 12 at level 30 is row 12030. No row, or one
    // without experience, means that the card can't rise further, and the text then says so in
    // place of the numbers.
    const bar = getCardUpGradeConf(1000 * card.cardId + card.cardLv)?.exp ?? 0
    view.m_cardLv.text = card.cardLv
    view.m_maxLv.text = `/${starLevelLimit(card.cardId, card.cardStar)}`
    view.m_expTxt.text = bar > 0 ? card.cardExp : CommonText.Card.fullLevel
    view.m_maxExpTxt.text = bar > 0 ? `/${bar}` : ''
    showExp(view.m_expBar, card.cardExp, bar)
  }

  private showAttributes() {
    const view = this.contentPane
    // Asked for with the card itself and not its id, as an id that the player doesn't hold would
    // give three zeros for a preview.
    const values = CardData.getFinalAttrByCard(this.card)
    const texts = [
      [view.m_attr1, view.m_lvupAttr1, view.m_starupAttr1],
      [view.m_attr2, view.m_lvupAttr2, view.m_starupAttr2],
      [view.m_attr3, view.m_lvupAttr3, view.m_starupAttr3],
    ]
    // One value goes to the same attribute on three pages. `texts` has three rows, so there must
    // be no more than three values.
    for (const [index, value] of values.entries()) for (const text of texts[index]) text.text = value
    const { cardId } = this.card
    showGrades([view.m_attrQ1, view.m_attrQ2, view.m_attrQ3], cardId)
    showGrades([view.m_lvAttrQ1, view.m_lvAttrQ2, view.m_lvAttrQ3], cardId)
    showGrades([view.m_starupAttrQ1, view.m_starupAttrQ2, view.m_starupAttrQ3], cardId)
  }

  /** The set reaches as far as its weakest member; the card that is shown counts with its own star. */
  private showSet() {
    const { card, contentPane: view } = this
    // The first set that names the card counts; a card without a set leaves the page untouched.
    const set = Object.values(getCardPartnerConf() ?? {}).find(each => each.card.includes(card.cardId))
    if (!set) return
    // The shown card is put in front, and the others keep the set's order.
    const members = [card.cardId, ...set.card.filter(cardId => cardId !== card.cardId)].map(cardId => ({
      cardId,
      star: cardId === card.cardId ? card.cardStar : CardData.getMaxStarByCardId(cardId),
    }))
    // Stars 4, 2 and 3 make a set of level 2. A member that isn't held counts as 0, so a single
    // gap leaves the set without any level.
    const level = Math.min(...members.map(({ star }) => star))
    view.m_fetterName.text = set.name
    view.m_haveFetter.selectedIndex = Number(level > 0)
    view.m_fetterLv.text = `Lv.${level}`
    view.m_fetterAttr.text = getCardPartnerUpgradeConf(setLevelId(set.id, level))?.tips ?? ''
    view.m_partnerList.renderItem = (index, cell) => showMember(cell, members[index])
    view.m_partnerList.numItems = members.length
  }

  /** All levels of a skill, above the one that was tapped. */
  private explain(skill: CardSkillRow, cell: View) {
    const view = this.contentPane
    // Each row is one level: `skill_id` is shared by the levels of a skill, while `id` names a
    // single level and so marks the current line below.
    const levels = Object.values(getCardSkillConf()).filter(each => each.skill_id === skill.skill_id)
    view.m_skillName.text = skill.name
    view.m_skillTipsList.renderItem = (index, line) => {
      const level = levels[index]
      line.m_desc.text = `${CommonText.Card.skillLv.format(level.level)}:${level.tips}`
      line.m_isCurLv.selectedIndex = Number(level.id === skill.id)
    }
    view.m_skillTipsList.numItems = levels.length
    view.m_skillTips.selectedIndex = 1
    // After filling and showing the bubble, because its place depends on its height, and that on
    // the number of lines.
    pointAt(cell, view.m_skillTipsFrame, view.m_skillTipsArrow)
  }

  private hideSkillTips() {
    this.contentPane.m_skillTips.selectedIndex = 0
  }

  private offerToShare(offers: boolean) {
    this.contentPane.m_shareShow.selectedIndex = Number(offers)
  }

  private speak() {
    const person = getPeopleConf(getCardConf(this.card.cardId)?.people ?? 0)
    // Without this, stepping quickly through the list would let the voices overlap.
    SoundManager.stopAllEffect()
    SoundManager.playCfg(SoundManager.getCfg(person?.music ?? ''))
  }
}

/**
 * Relies on the levels of a skill having successive ids. Where no row follows, the skill stands
 * for itself.
 */
const nextLevelOf = (skill: CardSkillRow) => getCardSkillConf(skill.id + 1) ?? skill

function showSkill(cell: UI_skillItem, { icon, level, name }: CardSkillRow) {
  cell.m_icon.url = SKILL_PATH + icon
  cell.m_skillLv.text = level
  cell.m_skillName.text = name
}

function showMember(cell: CardItem, { cardId, star }: { cardId: number; star: number }) {
  // Goes first, since it writes the level and the quality that the next lines take back. Star 0
  // means that the card isn't held: grey picture, empty frame.
  cell.setData({ cardId, cardLv: 0, cardStar: star }, star === 0)
  cell.showLevel(false)
  if (star === 0) cell.setQuality(0)
}

/** Puts a bubble above a view, and its tail between them. */
function pointAt(target: View, bubble: View, tail: View) {
  // The list in the bubble has just been filled, and without this the old sizes would be measured.
  arrangeNow()
  const space = bubble.parent as View
  // Measured in the bubble's own parent, so the tail must lie in that parent too.
  const { x, y, width } = target.rectIn(space)
  // Centred over the target but kept within the parent: for a target at 10, 40 wide, a bubble of
  // 200 would start at -70 and is moved to 0. The tail below isn't held back, so it still points
  // at the target.
  bubble.x = Math.max(0, Math.min(x + (width - bubble.width) / 2, space.width - bubble.width))
  bubble.y = y - bubble.height - 18
  tail.x = x + (width - tail.width) / 2
  // The bubble ends 18 above the target and the tail begins 24 above it, so they overlap by 6 and
  // no gap shows.
  tail.y = y - 24
}
