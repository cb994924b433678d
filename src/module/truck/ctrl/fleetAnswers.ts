/** Replies and pushes about the whole state, the trucks and the destinations. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { toast } from '../../common/toast.ts'
import { TruckData } from '../TruckData.ts'
import { announceIcon, announceOrders } from './truckEvents.ts'

/**
 * Each handler first writes the message into TruckData and then sends events, because the windows
 * that listen read TruckData again. A refused unlock or upgrade only shows a toast, and a push
 * without its record is ignored.
 */
export const fleetAnswers = {
  data(reply: Proto.Truck.G2C_TruckData) {
    TruckData.initAllTruckData(reply)
    EventManager.sendEvent(EventType.UpdateTruck)
    announceOrders()
  },

  /** The truck itself has come by its push. */
  unlock({ errCode, id }: Proto.Truck.G2C_TruckUnlock) {
    if (errCode) return toast(CommonText.truck.unLockFail)
    EventManager.sendEvent(EventType.UpdateTruckUnlock, id)
    toast(CommonText.truck.unLockSucc)
    announceIcon()
  },

  // Shares its event with unlocking: TruckLvUpWin redraws on it, and the stored lv and exp give
  // its next step a new key.
  upgrade({ errCode, id, lv, exp }: Proto.Truck.G2C_TruckUpgrade) {
    if (errCode) return toast(CommonText.truck.upgradeFail)
    TruckData.updateTruckUpgradeData(id, lv, exp)
    EventManager.sendEvent(EventType.UpdateTruckUnlock, id)
  },

  truckPush({ truck }: Proto.Truck.G2C_TruckUnlockNotify) {
    if (!truck) return
    TruckData.updateTruckData(truck)
    EventManager.sendEvent(EventType.UpdateTruckUnlock, truck.id)
    announceIcon()
  },

  destinationPush({ map }: Proto.Truck.G2C_TruckMapData) {
    if (!map) return
    TruckData.updateMapData(map)
    // Makes an open TruckWin draw its map again, so a destination that has just got its record
    // appears open.
    EventManager.sendEvent(EventType.UpdateTruck)
    announceIcon()
  },
}
