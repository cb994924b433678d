/** The cell of an item: picture, quality frame, count and name. It listens to nothing: its owner refills it. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { Log } from '../../core/Log.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_ItemGrid } from '../../ui/Common/UI_ItemGrid.ts'
import { ItemType } from '../bag/BagDefine.ts'
import { mainData } from '../main/mainData.ts'
import { ITEM_ICON_PATH, ItemQuailty } from '../main/mainDefine.ts'

/** `id` is the stack, `itemId` the item's number. */
type ItemTouch = (item: { id: number; itemId: number; count: number }) => void

export class ItemGrid extends BaseComp(UI_ItemGrid) {
  type = 0
  /** The item's number. */
  itemId = 0
  /** The stack of the bag or storehouse that it shows; set by the owner. */
  uId = 0

  private _itemCfg?: ItemRow
  #quality = ItemQuailty.White
  #itemIcon?: string | null
  #count = 0
  #touchCallback?: ItemTouch | null

  protected override doInit() {
    this.m_ctrlBg.selectedPage = 'big'
    this.onTap = () => this.#touchCallback?.({ id: this.uId, itemId: this.itemId, count: this.count })
  }

  protected override doHide() {
    this.m_effect.stop(true)
  }

  setItemByItemNo(itemNo: number, count?: number) {
    this.resetItem()
    const item = mainData.getItemConf(itemNo)
    if (!item) return Log.e(`item is not exist! itemId is ${itemNo}`)
    this._itemCfg = item
    this.itemIcon = item.icon
    this.itemName = item.name
    this.type = item.type
    this.quality = item.quality
    this.count = count
    this.itemId = itemNo
  }

  /** The picture and the middle text stay. */
  resetItem() {
    this.touchCallback = this._itemCfg = undefined
    this.itemName = this.bottomRightTxt = ''
    this.count = this.uId = this.itemId = this.type = 0
    this.#quality = ItemQuailty.White
    this.m_ctrItem.selectedPage = 'nothing'
    this.setBottomTxtRed(false)
    this.setGray(false)
  }

  get itemName() {
    return this.m_txtName.text
  }
  set itemName(name) {
    this.m_txtName.text = name
  }

  get middleTxt() {
    return this.m_txtMiddle.text
  }
  set middleTxt(text) {
    this.m_txtMiddle.text = text
  }

  get quality() {
    return this.#quality
  }
  set quality(quality) {
    this.#quality = quality
    this.m_ctrItem.selectedIndex = (this._itemCfg?.type === ItemType.Product ? ItemQuailty.Nothing : quality) - 1
  }

  /** The picture's name without its folder. */
  get itemIcon() {
    return this.#itemIcon
  }
  set itemIcon(name) {
    this.#itemIcon = name
    this.m_loaderIcon.visible = Boolean(name)
    if (name) this.m_loaderIcon.url = ITEM_ICON_PATH + name
  }

  get count(): number {
    return this.#count
  }
  set count(count: number | null | undefined) {
    this.#count = count ?? 0
    this.m_txtCount.visible = this.#count > 1
    if (this.#count > 1) this.m_txtCount.text = formatNumber(this.#count, true, false)
  }

  /** Set it after `setItemByItemNo`, which forgets it. */
  set touchCallback(callback: ItemTouch | null | undefined) {
    this.#touchCallback = callback
  }

  set bottomRightTxt(text: string) {
    this.m_txtBottomRight.text = text
  }

  setBottomTxtRed(isRed: boolean) {
    this.m_ctrlBottomColor.selectedPage = isRed ? 'red' : 'black'
  }

  setGray(gray: boolean) {
    this.m_loaderIcon.grayed = gray
  }

  playEffect(onComplete?: (() => void) | null, delaySeconds = 0) {
    this.m_effect.play({ delay: delaySeconds, onEnd: onComplete ?? undefined })
  }
}
