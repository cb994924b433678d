/** What both windows of rare buildings share: a row to choose from, and the chosen one on the stage above it. */
import type { OrnamentRow } from '../../../tables/generated/Tables.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_WonderWin } from '../../ui/Decoration/UI_WonderWin.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { JumpType } from '../main/mainDefine.ts'
import { DECORATION_NAME_PATH, DECORATION_PATH } from './DecorationData.ts'

/**
 * Runs the row, its arrows and the large picture on a view that the window owns. The window hands
 * in rows through fill; from there, as from a tap on a cell, select redraws the row, fills the
 * stage and tells the window through the optional choose callback. The renderer, the chosen getter
 * and the build button all read the same rows and selected index, so both are set before the row
 * is refreshed.
 */
const IN_VIEW = 3
const ONE_ITEM = 198
/** The left arrow waits until the row has moved so far. */
const SCROLLED = 20

type View = Pick<
  UI_WonderWin,
  | 'm_listDecoration'
  | 'm_btnLeft'
  | 'm_btnRight'
  | 'm_btnJump'
  | 'm_txtDesc'
  | 'm_loaderName'
  | 'm_loaderIcon'
  | 'm_loaderIcon2'
>

export class OrnamentStage {
  private rows: readonly OrnamentRow[] = []
  private selected = 0

  constructor(
    private readonly view: View,
    private readonly on: { choose?: (row: OrnamentRow) => void; leave: () => void },
  ) {
    const { m_listDecoration: list, m_btnLeft, m_btnRight, m_btnJump } = view
    // Looks up rows and selected while drawing, so a refresh is enough to move the highlight.
    list.renderItem = (index, cell) => {
      cell.setData(this.rows[index])
      cell.showLight(index === this.selected)
    }
    // A tap on the chosen cell is dropped, so choose is not called again for the same row.
    list.onItemTap = (_, index) => index !== this.selected && this.select(index)
    list.onScroll = () => this.showArrows()
    m_btnLeft.onTap = () => list.scrollBy(-ONE_ITEM, true)
    m_btnRight.onTap = () => list.scrollBy(ONE_ITEM, true)
    m_btnJump.onTap = () => this.build()
  }

  get chosen(): OrnamentRow | undefined {
    return this.rows[this.selected]
  }

  /** Chooses the one of that row of `Building`, or else the first. Without a row, the chosen one stays. */
  fill(rows: readonly OrnamentRow[], building = this.chosen?.building) {
    // The default for building was read from the old rows on entry, before they are replaced here.
    // The choice therefore follows the building and not the index: if it stood at 2 and an earlier
    // row has gone, it is found again at 1.
    this.rows = rows
    this.view.m_listDecoration.numItems = rows.length
    // select reads a row at its index and would fail on an empty list.
    if (rows.length > 0) {
      // findIndex gives -1 for a building that is not among the rows, and the maximum with 0 turns
      // that into the first row.
      this.select(
        Math.max(
          0,
          rows.findIndex(row => row.building === building),
        ),
      )
    }
    this.showArrows()
  }

  private select(index: number) {
    this.selected = index
    this.view.m_listDecoration.refresh()
    const row = this.rows[index]
    const { m_txtDesc, m_loaderName, m_loaderIcon, m_loaderIcon2 } = this.view
    const model = buildData.getBuildingConf(row.building)?.spine_model
    m_txtDesc.text = row.desc
    m_txtDesc.visible = row.desc !== ''
    m_loaderName.url = DECORATION_NAME_PATH + row.name
    // Both loaders are set each time, one of them to an empty url: a building with a spine_model
    // uses the second, one without it the first. Setting just one would leave the previous
    // building on the stage.
    m_loaderIcon.url = model ? '' : DECORATION_PATH + row.name
    m_loaderIcon2.url = model ? `spine/build/${model}/spine` : ''
    this.on.choose?.(row)
  }

  private showArrows() {
    const { m_listDecoration: list, m_btnLeft, m_btnRight } = this.view
    // Three rows or fewer show no arrows. With four, the left one is still hidden at a scroll
    // position of 20 and appears at 21, while the right one goes at the end of the list.
    const isLong = this.rows.length > IN_VIEW
    m_btnLeft.visible = isLong && list.scrollPosition > SCROLLED
    m_btnRight.visible = isLong && !list.atEnd
  }

  private build() {
    const kind = this.chosen && buildData.getBuildingConf(this.chosen.building)?.building
    // Without a known kind the window stays open, since there would be nowhere to jump to.
    if (!kind) return
    this.on.leave()
    jumptoCtrl.jumpToByType(JumpType.MakeBuild, kind)
  }
}
