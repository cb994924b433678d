/** What has happened when the pedlar's windows are told to refresh, and where all people's pictures lie. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { EventType, WinType } from '../../core/Define.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.PedlarUpdate]:
      | { status: PedlarEventStatus.Deal | PedlarEventStatus.Refuse; data: Proto.Pedlar.G2C_PedlarDeal }
      | { status: PedlarEventStatus.GoldUp; data: Proto.Pedlar.G2C_PedlarGoldUp }
      | { status: PedlarEventStatus.Energy | PedlarEventStatus.Update }
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.Pedelar]: { pID: number }
  }
}

export enum PedlarEventStatus {
  Deal = 0,
  Refuse = 1,
  GoldUp = 2,
  Energy = 3,
  Update = 4,
}

export const PEDLAR_IMAGE_PATH = 'texture/pedlar/'
