/** One kind of present: a tap on its picture chooses one more, the minus one less. */
import { BaseComp } from '../../core/BaseComp.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_FriendSelectItem } from '../../ui/Friend/UI_FriendSelectItem.ts'
import { mainData } from '../main/mainData.ts'

/**
 * Counts how many of one present are chosen, between 0 and what the player holds. The owner passes
 * the item, a starting count and a listener to initItemInfo, which draws but does not report; a
 * tap goes through choose, which checks the range, redraws and then tells the listener.
 */
type OnChange = (itemNo: number, count: number) => void

export class FriendSelectItem extends BaseComp(UI_FriendSelectItem) {
  private itemNo = 0
  private count = 0
  private onChange?: OnChange

  protected override doInit() {
    this.m_icon.onTap = () => this.choose(this.count + 1)
    this.m_reduce.onTap = () => this.choose(this.count - 1)
  }

  initItemInfo(itemNo: number, count: number, onChange: OnChange) {
    Object.assign(this, { itemNo, count, onChange })
    this.m_icon.url = mainData.getItemIcon(itemNo) ?? ''
    this.showCount()
  }

  private choose(count: number) {
    // The holding is read at each tap. With 3 held and 3 chosen, one more asks for 4 and is
    // dropped, and the listener hears nothing.
    if (count < 0 || count > mainData.getMyItemCount(this.itemNo)) return
    this.count = count
    this.showCount()
    this.onChange?.(this.itemNo, count)
  }

  private showCount() {
    const owned = formatNumber(mainData.getMyItemCount(this.itemNo), true)
    // With 2 chosen out of 5 both numbers are shown, parted by a slash; with none chosen just the
    // 5.
    this.m_nums.text = this.count > 0 ? `${formatNumber(this.count, true)}/${owned}` : owned
    this.m_reduce.visible = this.count > 0
  }
}
