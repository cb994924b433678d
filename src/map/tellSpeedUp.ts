/** The toast that answers a speed-up of a building or an area. */
import { CommonText } from '../core/CommonText.ts'
import { EventType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'

export function tellSpeedUp(hasWorked: boolean) {
  const { accelerationSucces, accelerationFail } = CommonText.Tips
  EventManager.sendEvent(EventType.AddTipsMsg, { msg: hasWorked ? accelerationSucces : accelerationFail })
}
