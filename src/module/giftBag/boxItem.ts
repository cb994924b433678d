/** One of several gift bags on offer, with the time that it has left. */
import { BaseComp } from '../../core/BaseComp.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UI_boxItem } from '../../ui/GiftBag/UI_boxItem.ts'
import { GiftBagData, type Timegift } from './GiftBagData.ts'

export class boxItem extends BaseComp(UI_boxItem) {
  private bag?: Timegift

  protected override doShown() {
    if (this.bag) TimeManager.countdown(this.m_time, this, this.bag.time)
  }

  setData(bag: Timegift) {
    this.bag = bag
    this.m_type.selectedIndex = (GiftBagData.getLimitTimeGiftConf(bag.id)?.gift_type ?? 1) - 1
    TimeManager.countdown(this.m_time, this, bag.time)
  }

  setSelect(isSelected: boolean) {
    this.m_select.selectedPage = isSelected ? 'yes' : 'no'
  }
}
