/** The rare buildings that are sold for money. */
import type { OrnamentRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import type { List } from '../../gui/index.ts'
import type { UI_DecorationRewardItem } from '../../ui/Decoration/UI_DecorationRewardItem.ts'
import { UI_DecorationWin } from '../../ui/Decoration/UI_DecorationWin.ts'
import { mainData } from '../main/mainData.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { mallData } from '../mall/mallData.ts'
import { DecorationData } from './DecorationData.ts'
import { OrnamentStage } from './OrnamentStage.ts'

/**
 * Offers decorations for money and keeps no copy of the choice, which lives in OrnamentStage.
 * Showing the window and every RechargeResult refill the stage with what is still on offer; the
 * stage then calls showOffer with the row it has chosen, and that fills in the rewards and the
 * price. The buy button asks the stage for its chosen row at the moment of the tap.
 */
type Rewards = readonly { id: number; num: number }[]

export class DecorationWin extends BaseWindow<WinType.DecorationWin, UI_DecorationWin> {
  private stage!: OrnamentStage

  protected override doInitRes() {
    this.initRes(UI_DecorationWin.URL)
  }

  protected override doInit() {
    const view = UI_DecorationWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.stage = new OrnamentStage(view, { choose: row => this.showOffer(row), leave: () => this.hide(true) })
    view.m_btnBack.onTap = () => this.hide()
    view.m_btnBuy.onTap = singleTap(this, () => this.buy())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RechargeResult, this.doRefresh, this)
    // The purchase may have been left without an answer.
    this.contentPane.m_btnBuy.touchable = true
    const offers = DecorationData.getAllDecorationDatas().map(row => row.rechargeid)
    // Comes before fillStage, which may hide the window at once, so an opening with nothing on
    // offer is reported as well.
    ReportsManager.reportWinOpen(this.winType, this.params?.autoOpen, offers)
    // On coming back, undefined lets the stage keep its choice. Otherwise the wanted buildId goes
    // in, or 0 when none was given, and a number that matches no offer leads to the first one.
    this.fillStage(this.comesBack ? undefined : (this.params?.buildId ?? 0))
  }

  protected override doRefresh() {
    this.fillStage()
  }

  /** Once everything is sold there is nothing left to show. */
  private fillStage(building?: number) {
    const offered = DecorationData.getAllDecorationDatas()
    // After a purchase no building is passed, so the choice stays while it is on offer. If it has
    // just sold out, it is missing from the new rows and the stage moves to the first.
    this.stage.fill(offered, building)
    if (offered.length === 0) this.hide()
  }

  private showOffer({ rechargeid }: OrnamentRow) {
    const view = this.contentPane
    const offer = mallData.getRechargeCfg(rechargeid)
    // The first reward is taken as the blueprint and gets a list of its own, so its order in the
    // table matters. Three rewards leave two others and the page 'two'; four leave three and the
    // page 'other'.
    const [blueprint, ...others] = offer?.reward ?? []
    view.m_ctrlSize.selectedPage = others.length <= 2 ? 'two' : 'other'
    this.showRewards(view.m_listReward1, blueprint ? [blueprint] : [])
    this.showRewards(view.m_listReward2, others)
    view.m_btnBuy.title = CommonText.Tips.moneyRMB.format(offer?.money ?? '')
  }

  private showRewards(list: List<UI_DecorationRewardItem>, rewards: Rewards) {
    // The renderer holds the rewards of this call, so it is replaced for each offer, and before
    // the count is set: cells drawn from then on must not read the previous offer.
    list.renderItem = (index, cell) => {
      const { id, num } = rewards[index]
      cell.m_icon.url = mainData.getItemIcon(id) ?? ''
      cell.m_name.text = mainData.getItemConf(id)?.name ?? ''
      cell.m_count.text = String(num)
      Utils.showItemInfo(cell, this.contentPane.m_desc, id)
    }
    list.numItems = rewards.length
  }

  private buy() {
    const offer = this.stage.chosen?.rechargeid
    if (!offer) return
    const { m_btnBuy } = this.contentPane
    // Touch stays off until reqRecharge calls back, so that a second tap does not ask for the same
    // purchase again.
    m_btnBuy.touchable = false
    mallCtrl.reqRecharge(offer, () => {
      m_btnBuy.touchable = true
    })
  }
}
