/** A slot of the order that is being loaded. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_TruckNeedItem } from '../../ui/Truck/UI_TruckNeedItem.ts'
import { showSlot } from './TruckOrderItem.ts'

export class TruckNeedItem extends BaseComp(UI_TruckNeedItem) {
  setData(slot: Proto.Truck.OrderItem) {
    showSlot(this, slot)
  }
}
