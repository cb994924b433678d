/** The loads that the game cannot do without: the way in waits for each of them, and ends if one fails. */
import type { Draft } from '../../../proto/Draft.ts'
import { ProtoIdMap, type ReplyOf, type RequestOf } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { refusalKey } from '../../core/NetManger.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.GameDataLoadFinish]: FirstLoad
    /** The key of the refusal's text; 0 if no answer will come. */
    [EventType.GameDataLoadFail]: number
  }
}

export const FIRST_LOADS = ['player', 'production', 'areas', 'friends', 'train', 'buildingStore', 'tasks'] as const
export type FirstLoad = (typeof FIRST_LOADS)[number]

/** Inside the game the two events change nothing, so the same can be asked again at any time. */
export function askFirstLoad<Id extends keyof ReplyOf>(
  load: FirstLoad,
  id: Id,
  accepted: (reply: ReplyOf[Id]) => void,
) {
  ask(id, {} as Draft<RequestOf[Id]>, {
    accepted(reply) {
      accepted(reply)
      EventManager.sendEvent(EventType.GameDataLoadFinish, load)
    },
    refused: code => failFirstLoad(id, code),
    lost: () => failFirstLoad(id, 0),
  })
}

/** `code` is 0 if no answer will come. */
export function failFirstLoad(id: keyof ReplyOf, code: number) {
  EventManager.sendEvent(EventType.GameDataLoadFail, code && refusalKey(ProtoIdMap[id], code))
}
