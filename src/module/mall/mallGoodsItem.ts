/** One of the shop's own goods on its shelf. */
import { MallPay, mallAmount } from '../../../rules/mall.ts'
import type { MallRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_LevelTipsDesc } from '../../ui/LevelTips/UI_LevelTipsDesc.ts'
import { UI_GoodsItem } from '../../ui/Mall/UI_GoodsItem.ts'
import { toast } from '../common/toast.ts'
import { explainOnPress } from '../LevelTips/explainOnPress.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

export class mallGoodsItem extends BaseComp(UI_GoodsItem) {
  private good!: MallRow

  protected override doInit() {
    this.m_buyBtn.m_diamondIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    this.m_buyBtn.onTap = this.m_advBtn.onTap = singleTap(this, () => this.buy())
    // A second tap would be taken for a good that an advertisement pays.
    this.m_freeBtn.onTap = singleTap(this, () => mallCtrl.requestBuy(this.good.id, 1, 0))
  }

  protected override doShown() {
    EventManager.regEvent(EventType.MallBuyResult, ({ id }) => id === this.good.id && this.showLeft(), this)
    // At midnight all counts begin anew.
    EventManager.regEvent(EventType.RedPoint, type => type === RedPointType.Mall && this.showLeft(), this)
  }

  setData(good: MallRow, page: number, tip: UI_LevelTipsDesc) {
    this.good = good
    this.m_freeBtn.m_redPoint.initRedPoint(RedPointType.Mall, good.id)
    this.m_itemType.selectedIndex = page
    this.m_name.text = good.name
    this.m_icon.url = ITEM_ICON_PATH + good.icon
    const amount = mallAmount(good, buildData.getBuildMainHouseLv())
    this.m_num.text = amount === 1 ? '' : `*${amount}`
    this.m_costType.selectedPage = good.type === MallPay.Advertisement ? 'ad' : 'diamond'
    this.m_costNums.text = good.diamond
    this.showLeft()
    explainOnPress(this.m_icon, tip, good.item)
  }

  private get bought() {
    return mallData.getBuyedmap(this.good.id)?.num ?? 0
  }

  private showLeft() {
    const { id, limit } = this.good
    if (limit === 0) return
    const isFree = mallData.isFreeItem(id) && this.bought === 0
    this.m_free.selectedPage = isFree ? 'free' : 'normal'
    this.m_leftNums.text = isFree ? 1 : limit - this.bought
  }

  private buy() {
    const { id, limit, type, diamond } = this.good
    if (limit > 0 && this.bought >= limit) return toast(CommonText.Mall.lackBuyCount)
    if (type === MallPay.Diamond && mainData.getCurDiamond() < diamond) return toast(CommonText.Mall.lackDiamont)
    if (id === mallData.refreshId) return toast(CommonText.Mall.coolingDown)
    mallCtrl.requestBuy(id, 1, type)
  }
}
