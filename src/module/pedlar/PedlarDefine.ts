/** What has happened when the pedlar's windows are told to refresh. */
import type { EventType } from '../../core/Define.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.PedlarUpdate]: { status: PedlarEventStatus }
  }
}

export enum PedlarEventStatus {
  Deal = 0,
  Refuse = 1,
  GoldUp = 2,
  Energy = 3,
  Update = 4,
}
