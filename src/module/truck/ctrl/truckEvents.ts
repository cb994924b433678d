/** What the trucks tell windows, main screen and village. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'

/**
 * Merges the payloads of the truck events into EventPayloads, so senders and listeners are checked
 * against one shape. The two functions below send the events that carry nothing; a change of
 * orders always announces the icon as well.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** The truck's id. */
    [EventType.UpdateTruckUnlock]: number
    /**
     * Cancelling leaves truckId out.
     */
    [EventType.UpdateAppoint]: { mapId: number; orderId: number; truckId?: number; isCancel: boolean }
    [EventType.UpdateAppointCard]: { mapId: number; orderId: number; cardId?: number; isCancel: boolean }
    [EventType.TruckPutIn]: Proto.Truck.G2C_TruckPutIn
    [EventType.TruckSendGood]: { truckID: number }
    [EventType.TruckFinishSend]: { truckID: number }
  }
}

export function announceIcon() {
  EventManager.sendEvent(EventType.UpdateMainTruckIcon)
}

export function announceOrders() {
  EventManager.sendEvent(EventType.UpdateLogisticsInfo)
  announceIcon()
}
