/** All cards of the game by quality, as the player held them at their best. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_StampListWin } from '../../ui/StampAlbum/UI_StampListWin.ts'
import type { UI_stampCardItem } from '../../ui/StampAlbum/UI_stampCardItem.ts'
import { cardScene, getCardConf } from '../card/cardTables.ts'
import { StampData } from './StampData.ts'

/**
 * Lists the cards in nested lists, an outer one of qualities and an inner one of cards, both drawn
 * from the groups `StampData` builds at each refresh. A card counts as held when its best star is
 * above 0, and that decides the total, the look of a cell and whether a tap opens `CardInfoWin`.
 * The type is taken from the groups' own type, so it follows any change there.
 */
type Entry = ReturnType<typeof StampData.getCardIdListByQuality>[number]['card'][number]

export class StampListWin extends BaseWindow<WinType.StampListWin, UI_StampListWin> {
  /**
   * The cell marked last, remembered so that the next tap can clear it.
   */
  private chosen?: UI_stampCardItem

  protected override doInitRes() {
    this.initRes(UI_StampListWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StampListWin.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    this.doRefresh()
    if (!this.comesBack) this.contentPane.m_stampList.scrollTo(0)
  }

  protected override doRefresh() {
    const { m_stampList, m_collectNums } = this.contentPane
    const groups = StampData.getCardIdListByQuality()
    const all = groups.flatMap(group => group.card)
    // Counts kinds of cards, not copies: 30 held out of 80 read 30/80.
    m_collectNums.text = `${all.filter(isHeld).length}/${all.length}`
    m_stampList.renderItem = (index, view) => {
      const { quality, card } = groups[index]
      view.m_quality.text = CommonText.Stamp[quality]
      // The inner list gets its handlers with each group, as they hold on to that group's `card`.
      view.m_cardList.renderItem = (place, cell) => showCard(cell, card[place])
      view.m_cardList.onItemTap = (cell, place) => this.showDetails(cell, card[place])
      view.m_cardList.numItems = card.length
    }
    m_stampList.numItems = groups.length
  }

  /** As it could be at its best. */
  private showDetails(cell: UI_stampCardItem, entry: Entry) {
    const row = getCardConf(entry.id)
    // Cards never held have no details to open.
    if (!isHeld(entry) || !row) return
    // The old mark goes before the new one is set; the other way round, a second tap on the same
    // cell would clear its own mark.
    if (this.chosen) this.chosen.m_selected.selectedIndex = 0
    this.chosen = cell
    cell.m_selected.selectedIndex = 1
    // A card that can be upgraded is shown at level 100, else at 1; one that can gain stars at 5,
    // else at 1.
    const best = { cardId: entry.id, cardLv: row.upgrade ? 100 : 1, cardStar: row.upstar ? 5 : 1 }
    UIManager.openWin(WinType.CardInfoWin, { index: 0, cardList: [best], isStamp: true })
  }
}

/** The player has had it, though it may be gone. */
const isHeld = ({ star }: Entry) => star > 0

function showCard(cell: UI_stampCardItem, entry: Entry) {
  cell.m_unlock.selectedIndex = Number(isHeld(entry))
  cell.m_quality.selectedIndex = entry.quality
  cell.m_starList.numItems = entry.star
  cell.m_lv.text = CommonText.Tips.levelLabel.format(entry.lv)
  // A card never held gets an empty address instead of its picture.
  cell.m_icon.url = isHeld(entry) ? cardScene(entry.id, 'small') : ''
}
