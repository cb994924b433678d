/** The materials that a job lacks, and three ways to them: diamonds, an advertisement, or the place that makes them. */
import type { Need } from '../../../rules/items.ts'
import { areForOneJob, villageProducts } from '../../../rules/production.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_BuildingLackMaterialtem } from '../../ui/Building/UI_BuildingLackMaterialtem.ts'
import { UI_BuildingLackMaterialWin } from '../../ui/Building/UI_BuildingLackMaterialWin.ts'
import { affordsDiamonds, confirmSpending } from '../common/spendDiamonds.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { AdType, DIAMOND_ITEM_ID, JumpType } from '../main/mainDefine.ts'
import { ownStanding } from './ownStanding.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `materials` have the full amounts; `finishCB` pays the rest with diamonds and, for a building, orders the job. */
    [WinType.LackMaterialWin]: { buildId?: number; itemNo?: number; materials: Need[]; finishCB(byAd: boolean): void }
  }
}

export class BuildingLackMaterialWin extends BaseWindow<WinType.LackMaterialWin, UI_BuildingLackMaterialWin> {
  /** In the building's queue when the player came. */
  private jobs = 0

  protected override doInitRes() {
    this.initRes(UI_BuildingLackMaterialWin.URL)
  }

  protected override doInit() {
    const view = UI_BuildingLackMaterialWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_item_list.renderItem = (index, row) => drawRow(row, this.params.materials[index])
    view.m_item_list.onItemTap = (_row, index) => this.goTo(this.params.materials[index].id)
    view.m_diamond.onTap = singleTap(this, () => this.buy())
    view.m_ad.onTap = singleTap(this, () => this.watchAd())
    view.m_closeBtn.onTap = () => this.hide()
  }

  protected override doShown() {
    EventManager.regEvent(EventType.AddProductFinish, () => this.hide(true), this)
    EventManager.regEvent(EventType.updateStorehouseData, this.refresh, this)
    if (!this.comesBack) this.jobs = this.jobsNow
    this.contentPane.m_ctrlUse.selectedPage = this.params.buildId ? 'job' : 'trade'
    this.contentPane.m_adOffer.visible = isPaidByAd(this.params.materials)
    this.refresh()
  }

  /** If there are more jobs than before, the order was carried out, and only the answer was lost. */
  protected override doRefresh() {
    if (this.jobsNow > this.jobs) this.hide(true)
    else this.refresh()
  }

  private get jobsNow() {
    return buildData.getProductQueueCount(this.params.buildId ?? 0)
  }

  private get price() {
    return mainData.calNeedDiamon(this.params.materials)
  }

  private refresh() {
    const view = this.contentPane
    const { count, total } = SdkManager.getAdCount(AdType.BuildMaterials)
    view.m_item_list.numItems = this.params.materials.length
    view.m_diamond.title = `*${TextManager.formatNumber(this.price, true)}`
    view.m_diamond.icon = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    view.m_ctrlTimes.selectedPage = total > 0 && count === 0 ? 'gray' : 'red'
    view.m_txtAdCount.text = total > 0 ? CommonText.Ad.todayCount.format(count, total) : ''
  }

  private goTo(itemNo: number) {
    if (jumptoCtrl.jumpToByType(JumpType.Produce, itemNo) && this.isShowing) this.hide()
  }

  private buy() {
    const { finishCB } = this.params
    const { price } = this
    // First: it lies in the same layer as the dialogue about the lack, and would come back after that.
    if (price > mainData.getCurDiamond()) this.hide()
    if (affordsDiamonds(price)) confirmSpending(() => finishCB(false))
  }

  private watchAd() {
    const items = this.params.materials.map(({ id, num }) => ({ itemNo: id, itemNum: num }))
    if (items.length > 0) mainCtrl.reqPackBuyItemList(items, true)
    this.hide()
  }
}

/** As the server will judge it: traders often want more of a good than any job needs. */
function isPaidByAd(materials: readonly Need[]) {
  const { rows, level } = ownStanding()
  const offered = villageProducts(ConfigManager.getConfig('Product') ?? {}, rows, level)
  return areForOneJob(ConfigManager.getConfig('Item') ?? {}, materials, offered)
}

function drawRow(row: UI_BuildingLackMaterialtem, { id, num }: Need) {
  const held = mainData.getMyItemCount(id)
  row.m_icon.url = mainData.getItemIcon(id) ?? ''
  row.m_name.text = mainData.getItemConf(id)?.name ?? ''
  row.m_num.text = row.m_lackNum.text = `${held}/${num}`
  row.m_enough.selectedPage = held < num ? 'short' : 'enough'
}
