/** Where the pictures of the jumps lie, and the event that points at a button of the main screen. */
import type { EventType } from '../../core/Define.ts'
import type { FuncEnum } from '../main/mainDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.ShowFuncArrow]: { funcID: FuncEnum }
  }
}

export const JumpToIconPath = 'texture/taskicon/'
