/** One way to pay for a speed-up: diamonds, the quick use, or one item. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_AccelerateNItem } from '../../ui/Accelerate/UI_AccelerateNItem.ts'
import { affordsDiamonds } from '../common/spendDiamonds.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { AccelerateData } from './AccelerateData.ts'
import { type AccelerateChoice, type AccelerateOption, type TargetIds, UseType } from './AccelerateDefine.ts'
import { speedUp } from './speedUp.ts'

export class AccelerateNItem extends BaseComp(UI_AccelerateNItem) {
  private choice?: AccelerateChoice

  setData(itemData: AccelerateOption, ids: TargetIds) {
    this.choice = { itemData, ids }
    if (itemData.item) this.showItem(itemData.item.itemNo)
    else this.showQuickUse(itemData)
    this.followClock()
  }

  protected override doInit() {
    this.m_btnDiamond.onTap = singleTap(this, () => this.choice && payDiamonds(this.choice))
    this.m_btnUse.onTap = singleTap(this, () => this.choice && useOne(this.choice))
    this.m_btnQuick.onTap = () => this.choice && UIManager.openWin(WinType.AccelerateQuicklyNWin, this.choice)
  }

  protected override doShown() {
    this.followClock()
  }

  private showItem(itemNo: number) {
    const row = mainData.getItemConf(itemNo)
    const isDiamond = itemNo === DIAMOND_ITEM_ID
    this.m_ctrlIcon.selectedIndex = 0
    this.m_ctrlBtn.selectedPage = isDiamond ? 'diamond' : 'use'
    this.m_icon2.url = row ? ITEM_ICON_PATH + row.icon : ''
    this.m_txtName.text = isDiamond ? CommonText.Accelerate.complete : (row?.name ?? '')
    this.m_txtDesc2.text = row?.tips ?? ''
    this.m_txtCount.text = isDiamond ? '' : String(mainData.getMyItemCount(itemNo))
    if (isDiamond) this.m_btnDiamond.m_image.url = this.m_icon2.url
  }

  private showQuickUse({ type }: AccelerateOption) {
    this.m_ctrlIcon.selectedIndex = type
    this.m_ctrlBtn.selectedPage = 'quickuse'
    this.m_txtName.text = CommonText.Accelerate.quick
    this.m_txtCount.text = ''
  }

  /** The price and the quick use depend on the time left. */
  private followClock() {
    TimerManager.unscheduleForTarget(this)
    if (!this.choice || this.m_ctrlBtn.selectedPage === 'use') return
    TimerManager.scheduleForver(this.showTerms, this)
    this.showTerms()
  }

  private showTerms() {
    const option = this.choice!.itemData
    if (option.endTime <= TimeManager.serverTime) TimerManager.unscheduleForTarget(this)
    else if (option.item) this.m_btnDiamond.m_num.text = String(priceOf(option))
    else {
      const saving = AccelerateData.getSaving(AccelerateData.getUseItems(option.type, option.endTime))
      this.m_txtDesc1.setValues({ name: TextManager.getTimeStr(saving) })
    }
  }
}

const priceOf = ({ endTime }: AccelerateOption) =>
  mainData.getConsumeDiamond(Math.trunc(endTime - TimeManager.serverTime))

function payDiamonds(choice: AccelerateChoice) {
  if (affordsDiamonds(priceOf(choice.itemData))) speedUp(choice, UseType.Diamond)
  else UIManager.closeWin(WinType.AccelerateNWin)
}

function useOne(choice: AccelerateChoice) {
  const { item } = choice.itemData
  if (item) speedUp(choice, UseType.Item, [{ itemNo: item.itemNo, itemNum: 1 }])
}
