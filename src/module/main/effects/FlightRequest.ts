/** What the overlay of effects can be asked for. All points are in the world, with y upwards. */
import type { EventType } from '../../../core/Define.ts'
import type { Point } from '../../../engine/index.ts'
import { arrangeNow, type View } from '../../../gui/index.ts'
import type { GetEffectType } from '../mainDefine.ts'

declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.PlayGetEffect]: FlightRequest
    [EventType.PlayGetMoneyEffect]: Gain
    [EventType.PlayGetDiamondEffect]: Gain
    /** At 0 degrees it points down, at 90 to the right. */
    [EventType.ShowTouchArrow]: { worldPos: Point; angle: number }
  }
}

export interface Gain {
  num?: number
  /** Without it, the middle of the screen. */
  fromPos?: Point
}

export interface Goods {
  itemNo: number
  num: number
}

export interface FlyingView {
  /** It is destroyed when it lands. */
  itemObj: View
  worldPos: Point
}

export type FlightRequest = { finishCB?: () => void } & (
  | ({ getEffectType: GetEffectType.Exp | GetEffectType.Gold | GetEffectType.Diamond; worldPos: Point } & Gain)
  | { getEffectType: GetEffectType.StoreHouse; itemList: Goods[]; fromPos?: Point; worldPos?: Point }
  | { getEffectType: GetEffectType.Bag; itemList: Goods[]; worldPos: Point }
  | ({ getEffectType: GetEffectType.ToTargetPos } & FlyingView)
  | { getEffectType: GetEffectType.ToTargetOneByOne; itemList: FlyingView[] }
)

/** The middle of a view, or a point beside it, as a point of the world. */
export function worldPosOf(view: View, offset: Point = { x: 0, y: 0 }) {
  arrangeNow()
  return view.node.toWorld(offset)
}
