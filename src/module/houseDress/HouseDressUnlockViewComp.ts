/** Offers the first piece for an empty place. A tap on it buys. */

import { once } from '../../core/singleTap.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { Component, Label } from '../../engine/index.ts'
import { showPicture } from '../../map/ui/showPicture.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { HouseDressData } from './HouseDressData.ts'
import { HouseDressMoneyType } from './HouseDressDefine.ts'

export class HouseDressUnlockViewComp extends Component {
  updateView(type: number, buy: (id: number) => void) {
    const id = HouseDressData.getDecorantionLVOne(type)
    const piece = HouseDressData.getDecorationCfgs(id)
    if (!piece) return
    this.write('labelName', piece.name)
    this.write('coinNode/labelCoin', formatNumber(piece.price, true, false))
    this.write('cozyNode/labelCozy', `+${piece.cozy}`)
    const money = piece.money_type === HouseDressMoneyType.Diamond ? DIAMOND_ITEM_ID : GOLD_ITEM_ID
    showPicture(this.find('coinNode/labelCoin/coin'), mainData.getItemSmallIcon(money))
    this.find().on('click', () => once(`furniture ${id}`, () => buy(id)))
  }

  /** It hangs below its button with an arrow at its top, or stands above it with one at its foot. */
  setTopArrowVisible(isBelow: boolean) {
    this.find('arrowTop').active = isBelow
    this.find('arrowBottom').active = !isBelow
  }

  private write(path: string, text: string) {
    this.find(path).getComponent(Label)!.text = text
  }

  private find(path?: string) {
    return this.node.find(path ? `bg/${path}` : 'bg')!
  }
}
