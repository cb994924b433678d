/** Three offers side by side. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_HouseDressStoreItem } from '../../ui/HouseDress/UI_HouseDressStoreItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'

type Offer = Proto.Dect.DectShopData

const PLACES = [0, 1, 2] as const

export class HouseDressStoreItem extends BaseComp(UI_HouseDressStoreItem) {
  setData(offers: readonly Offer[], tip: CommonItemDesc) {
    for (const place of PLACES) {
      this[`m_gp${place}`].visible = place < offers.length
      if (place < offers.length) this.showOffer(place, offers[place], tip)
    }
  }

  private showOffer(place: (typeof PLACES)[number], { id, num, times }: Offer, tip: CommonItemDesc) {
    const row = ConfigManager.getConfigByKey('DecorationShop', id)
    const item = row && mainData.getItemConf(row.item)
    if (!row || !item) return
    const icon = this[`m_loaderIcon${place}`]
    icon.url = mainData.getItemIcon(item.id) ?? ''
    Utils.showItemInfo(icon, tip, item.id)
    this[`m_txtName${place}`].text = item.name
    this[`m_txtCount${place}`].text = `x${num}`
    this[`m_txtLimit${place}`].text = `${times}/${row.limit}`
    const button = this[`m_btnBuy${place}`]
    button.title = String(row.price)
    button.grayed = times >= row.limit
    button.onTap = singleTap(`room offer ${id}`, () => {
      if (HouseDressData.dectValue < row.price) toast(CommonText.Tips.lackDect)
      else HouseDressCtrl.requestDectShopBuy(id)
    })
  }
}
