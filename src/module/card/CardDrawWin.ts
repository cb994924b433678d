/** Recruiting: the player chooses a pool, and draws one card or ten, or one for an advertisement. */
import { AD_POOL, guaranteesOf } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_CardDrawWin } from '../../ui/Card/UI_CardDrawWin.ts'
import type { UI_drawTab } from '../../ui/Card/UI_drawTab.ts'
import { toast } from '../common/toast.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import { CardType, DrawType } from './cardDefine.ts'
import { cardTables, getCardRollConf, getPreCardList } from './cardTables.ts'
import { canDraw, choosePool, draw, drawTap, followDrawItems, hasRoom, showDrawItems } from './drawing.ts'

/**
 * Tab picture for the usual pool. The featured tab takes the trade's number minus 1, which starts
 * at 0, so this page has to stay clear of the trades' pages.
 */
const NORMAL_TAB = 3
/** The pools that favour one trade follow the trades' numbers. */
const tradeOf = (pool: number): CardType => pool - 2
/**
 * Best first, which is the order of the lines in the chance panel. The first entry also serves as
 * the top quality when the guarantees are worded.
 */
const QUALITIES = [5, 4, 3]

/**
 * The chosen pool, the day's featured pool and the animation switch live in CardData, so they
 * outlast this window. A tap on a tab, an event or a refresh ends in `showPool`, which writes
 * whatever depends on the pool anew.
 */
export class CardDrawWin extends BaseWindow<WinType.CardDrawWin, UI_CardDrawWin> {
  /**
   * Not reset on showing, so the panel comes back the way it was left.
   */
  private isPanelOpen = false

  protected override doInitRes() {
    this.initRes(UI_CardDrawWin.URL)
  }

  protected override doInit() {
    const view = UI_CardDrawWin.create()
    this.contentPane = view
    view.m_close.onTap = () => this.hide()
    view.m_drawTypeList.renderItem = (index, tab: UI_drawTab) => {
      // With `todayCardUp` 3 the trade is 3 - 2 = 1, and the featured tab shows page 0.
      tab.m_tab.selectedIndex = index === DrawType.Mastery ? tradeOf(CardData.todayCardUp) - 1 : NORMAL_TAB
    }
    view.m_drawTypeList.onItemTap = (_tab, index) => this.selectType(index)
    view.m_drawOneBtn.onTap = drawTap(() => this.drawOne())
    view.m_drawTenBtn.onTap = drawTap(() => this.drawTen())
    view.m_advDrawBtn.onTap = drawTap(() => this.advDraw())
    view.m_previewCardBtn.onTap = () => UIManager.openWin(WinType.PreviewCardList)
    view.m_jumpAniBtn.onTap = () => this.setJumpAni()
    view.m_showCardUpBtn.onTap = view.m_cardupTips.onTap = () => this.showCardUp()
  }

  protected override doShown() {
    const view = this.contentPane
    EventManager.regEvent(EventType.updateFreeCount, this.doRefresh, this)
    view.m_redPoint.initRedPoint(RedPointType.CardDraw, DrawType.Advert)
    followDrawItems(this, view)
    this.doRefresh()
    // The setter works both points out again instead of just clearing them: the normal one stays
    // lit while the bag holds items for drawing.
    CardData.freeCountRedPoint = false
  }

  /** Also when midnight has brought another featured pool and new draws for advertisements. */
  protected override doRefresh() {
    const view = this.contentPane
    showDrawItems(view)
    this.showPool()
    this.updateFreeCount()
    view.m_jumpAni.selectedIndex = Number(CardData.isJumpAni)
    view.m_showCardUpPanel.selectedIndex = Number(this.isPanelOpen)
  }

  protected override doHide() {
    // Put out on leaving and not on opening, because the point on this window's own button follows
    // the same entry and should be seen. It stays dark, even with draws left, until `advRedPoint`
    // is set again or CardData starts afresh.
    CardData.advRedPoint = false
  }

  selectType(tab: number) {
    // The choice is handed over here; `showPool` then calls `choosePool` without one and asks
    // which pool is in force.
    choosePool(tab === DrawType.Mastery)
    this.showPool()
  }

  drawOne() {
    if (canDraw(1)) draw(1)
  }

  drawTen() {
    if (canDraw(10)) draw(10)
  }

  /** Whoever has no room must not watch an advertisement in vain. */
  advDraw() {
    // The reasons to refuse go from the longest lasting to the shortest: spent draws, then the
    // pause after the last one. The request goes out when neither applies and there is room for
    // one card.
    if (!CardData.hasAdDrawsLeft()) toast(CommonText.Card.lackFreeCount)
    else if (CardData.advDrawRefresh) toast(CommonText.Card.advDrawCD)
    else if (hasRoom(1)) CardCtrl.CardRaffle(AD_POOL, 1)
  }

  setJumpAni() {
    CardData.isJumpAni = !CardData.isJumpAni
    this.contentPane.m_jumpAni.selectedIndex = Number(CardData.isJumpAni)
  }

  showCardUp() {
    this.isPanelOpen = !this.isPanelOpen
    this.contentPane.m_showCardUpPanel.selectedIndex = Number(this.isPanelOpen)
  }

  private showPool() {
    const view = this.contentPane
    // Has to come first, since the chances and guarantees below are read for
    // `CardData.curDrawType`.
    const isFeatured = choosePool()
    const { featured, featuredChance, usual, usualChance } = CommonText.Card
    const talents = CommonText.Card.talents[tradeOf(CardData.todayCardUp) - 1]
    view.m_drawType.selectedIndex = isFeatured ? DrawType.Mastery : DrawType.Normal
    view.m_cardPool.selectedIndex = tradeOf(CardData.todayCardUp)
    // Set again although it stays 2: this has the tabs drawn anew when the featured pool changes.
    view.m_drawTypeList.numItems = 2
    view.m_drawTypeList.selectedIndex = isFeatured ? 0 : 1
    view.m_poolTitle.text = isFeatured ? featured.format(talents) : usual
    view.m_cardupTips.m_featured.text = isFeatured ? featuredChance.format(talents) : usualChance
    view.m_cardupTips.m_chances.text = QUALITIES.map(chanceOf).join('\n')
    view.m_cardupTips.m_guarantees.text = guarantees()
  }

  private updateFreeCount() {
    const { m_nums, m_canDraw } = this.contentPane.m_advDrawBtn
    const limit = getCardRollConf(AD_POOL)?.limit ?? 0
    // With a limit of 5 and 2 used this reads "3/5". The lower bound keeps a count beyond the
    // limit from showing as negative, and a missing row gives "0/0".
    m_nums.text = `${Math.max(0, limit - CardData.getFreeCount())}/${limit}`
    m_canDraw.selectedIndex = Number(CardData.hasAdDrawsLeft())
  }
}

function chanceOf(quality: number) {
  const cards = getPreCardList(CardData.curDrawType, CardType.All)
  // Adds up the ratios of the pool's cards of this quality. They are hundredths of a percent: 150
  // and 50 make 200, shown as 2%. Each card of the pool needs a row in the card table, as its
  // quality is read unchecked.
  const sum = cards.reduce((total, { id, ratio }) => total + (cardTables().Card[id].quality === quality ? ratio : 0), 0)
  return `${CommonText.Stamp[quality]} ${sum / 100}%`
}

function guarantees() {
  const row = getCardRollConf(CardData.curDrawType)
  const pools = ConfigManager.getConfig('CardPool')
  // Without the pool's row or the pool table the text stays empty, and the window still opens.
  if (!row || !pools) return ''
  const { Card, Stamp } = CommonText
  return guaranteesOf({ ...cardTables(), CardPool: pools }, row)
    .map(({ every, quality }) =>
      (quality < QUALITIES[0] ? Card.guaranteeOrBetter : Card.guarantee).format(every, Stamp[quality]),
    )
    .join('\n')
}
