/** The shop: its own goods and the gifts of seven days on one tab, vouchers for money on the other. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import type { List } from '../../gui/index.ts'
import { UI_MallWin } from '../../ui/Mall/UI_MallWin.ts'
import { mallData } from './mallData.ts'
import { Layer, MallType } from './mallDefine.ts'
import type { mallGoodsItem } from './mallGoodsItem.ts'

/** Pages of a good's `m_itemType`. */
const DAILY = 0
/**
 * Page given to the goods of the third shelf, as DAILY is to those of the first.
 */
const ALWAYS = 2

export class MallWin extends BaseWindow<WinType.MallWin, UI_MallWin> {
  /**
   * Rows of `Recharge` to sell, in the order of display. They come from the tables and are read
   * once in doInit.
   */
  private chargeIds: number[] = []

  protected override doInitRes() {
    this.initRes(UI_MallWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_MallWin.create()
    this.contentPane.m_backBtn.onTap = () => this.hide()
    const rows = Object.values(ConfigManager.getConfig('MallRecharge') ?? {})
    // Sorted by the row's own id before that id is dropped: rows 2 and 1 with charges 12 and 11
    // give [11, 12]. Object.values makes a new array, so the table itself keeps its order.
    this.chargeIds = rows.sort((a, b) => a.id - b.id).map(row => row.charge)
  }

  protected override doShown() {
    // A new level redraws the goods and the gifts, but not the vouchers.
    EventManager.regEvent(EventType.UpdateLevel, this.fillShelves, this)
    this.fillCharge()
    this.fillShelves()
    // A window that comes back keeps the tab the player had left it on.
    if (this.comesBack) return
    // Without parameters, or with any other tab, the shop's goods are shown.
    this.contentPane.m_tab.selectedPage = this.params?.selTabIndex === MallType.Recharge ? 'charge' : 'shop'
  }

  protected override doRefresh() {
    this.fillCharge()
    this.fillShelves()
  }

  private fillCharge() {
    const { m_listCharge, m_tips } = this.contentPane
    m_listCharge.renderItem = (index, item) => item.init(this.chargeIds[index], m_tips)
    m_listCharge.numItems = this.chargeIds.length
  }

  private fillShelves() {
    const { m_firstGoodsList, m_secondGoodsList, m_thirdGoodsList, m_tips } = this.contentPane
    // Must come first: it sorts the goods onto the shelves that getMallItemMap reads below. The
    // shelf is the location divided by 100 and rounded down, so location 203 lies on shelf 2.
    mallData.setMallItemMap()
    this.fillShelf(m_firstGoodsList, Layer.First, DAILY)
    this.fillShelf(m_thirdGoodsList, Layer.Third, ALWAYS)
    // The second shelf holds the gifts of seven days, whose items take no page, so fillShelf
    // doesn't fit them.
    const gifts = mallData.getMallItemMap(Layer.Second)
    m_secondGoodsList.renderItem = (index, item) => item.setData(gifts[index], m_tips)
    m_secondGoodsList.numItems = gifts.length
  }

  private fillShelf(list: List<mallGoodsItem>, shelf: Layer, page: number) {
    const goods = mallData.getMallItemMap(shelf)
    list.renderItem = (index, item) => item.setData(goods[index], page, this.contentPane.m_tips)
    list.numItems = goods.length
  }
}
