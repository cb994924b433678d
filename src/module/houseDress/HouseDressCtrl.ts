/** The door of the main house. */
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'

export const HouseDressCtrl = {
  /** There are no rooms behind it yet. */
  enterHouse() {
    EventManager.sendEvent(EventType.AddTipsMsg, { msg: CommonText.Tips.notOpenYet })
  },
}
