/** Asks the server for the talks that wait in the village, and tells the map when one comes or goes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { storylineData } from './storylineData.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.EventTalkTrigger]: number
    [EventType.EventTalkDel]: number
  }
}

class StorylineController {
  init() {
    NetManger.addMsgListener(SCProtos.StorylineTrigger, this.onEventTrigger, this)
    NetManger.addMsgListener(SCProtos.StorylineDel, this.onEventDel, this)
  }

  queryData(done?: () => void) {
    NetManger.send(CSProtos.StorylineData, {}, ({ eventList }) => {
      storylineData.setData(eventList)
      done?.()
    })
  }

  /** Notes which branch of a story was taken; nobody waits for the answer. */
  reqStoryRead(id: number, index: number) {
    NetManger.send(CSProtos.StorylineCabinetRead, { id, index })
  }

  onEventTrigger({ event }: Proto.Event.G2C_EventTrigger) {
    if (!event) return
    storylineData.setData([event])
    EventManager.sendEvent(EventType.EventTalkTrigger, event.id)
  }

  onEventDel({ id }: Proto.Event.G2C_EventDelete) {
    storylineData.delData(id)
    EventManager.sendEvent(EventType.EventTalkDel, id)
  }
}

export const storylineCtrl = new StorylineController()
