/** The album: a stamp for each set, and how many of their levels are claimed. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_StampAlbum } from '../../ui/StampAlbum/UI_StampAlbum.ts'
import type { UI_stampItem } from '../../ui/StampAlbum/UI_stampItem.ts'
import { LEVELS, STAMP_PIC, StampData } from './StampData.ts'

/**
 * Draws a tile for each shown set and a total of the claimed levels, and opens `FetterWin` for the
 * tile tapped. Tiles and taps find their set by index in `getStampList`, which holds what
 * `getStampListKey` last gathered; `doRefresh` therefore calls the latter before it sets the
 * number of tiles. The events listed here are those that redraw the album: a claim changes the
 * totals, a new card or star can make a level claimable.
 */
const CHANGES = [EventType.UpdateCollectId, EventType.AddCard, EventType.cardUpStar] as const

export class StampAlbum extends BaseWindow<WinType.StampAlbum, UI_StampAlbum> {
  /**
   * The id of the set tapped last, whose tile is marked; it starts at 0, before any tap.
   */
  private opened = 0

  protected override doInitRes() {
    this.initRes(UI_StampAlbum.URL)
  }

  protected override doInit() {
    const view = UI_StampAlbum.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_openStampListBtn.onTap = () => UIManager.openWin(WinType.StampListWin)
    view.m_stampList.renderItem = (index, tile) => this.showTile(tile, index)
    view.m_stampList.onItemTap = (_tile, index) => {
      this.opened = StampData.getStampList()[index].id
      UIManager.openWin(WinType.FetterWin, this.opened)
      // Draws the tiles again, so that the mark moves to the set just opened.
      this.doRefresh()
    }
  }

  protected override doShown() {
    for (const event of CHANGES) EventManager.regEvent(event, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const sets = StampData.getStampListKey().map(Number)
    const claimed = sets.reduce((sum, set) => sum + StampData.getCollectFinishCount(set), 0)
    // Twelve sets of five levels with seven claimed read 7/60.
    this.contentPane.m_collectProgress.text = `${claimed}/${sets.length * LEVELS.length}`
    this.contentPane.m_stampList.numItems = sets.length
  }

  private showTile(tile: UI_stampItem, index: number) {
    const { id, name, pic_small } = StampData.getStampList()[index]
    tile.m_storyTitle.text = name
    tile.m_cardIcon.url = STAMP_PIC + pic_small
    tile.m_curNums.text = StampData.getCollectFinishCount(id)
    // The controller has two pages, so false and true become 0 and 1.
    tile.m_canGet.selectedIndex = Number(StampData.getRedPointByFetterId(id))
    tile.m_selected.selectedIndex = Number(id === this.opened)
  }
}
