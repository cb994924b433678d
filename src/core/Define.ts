/** The words that all parts of the game share. */
export { EventType } from './define/EventType.ts'
export { RedPointType } from './define/RedPointType.ts'
export { SceneOrder } from './define/SceneOrder.ts'
export { ShareType } from './define/ShareType.ts'
export { WinStack } from './define/WinStack.ts'
export { WinType } from './define/WinType.ts'

export const GameVersion = '0.11.4'
