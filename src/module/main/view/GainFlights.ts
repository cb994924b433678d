/** Tells the overlay of effects which button of the main screen a gain flies to, or an arrow points at. */
import { EventType } from '../../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../../core/EventManager.ts'
import { Log } from '../../../core/Log.ts'
import type { Transition, View } from '../../../gui/index.ts'
import { LevelTipsItemType, type UnlockEntry } from '../../LevelTips/LevelTipsDefine.ts'
import { worldPosOf } from '../effects/FlightRequest.ts'
import { FuncEnum, GetEffectType } from '../mainDefine.ts'

/**
 * Translates the payloads of gain and arrow events into PlayGetEffect and ShowTouchArrow events
 * with world positions. It registers nothing itself, so its owner has to attach the handlers.
 * homeOf and arrowAt choose a function, and placeOf turns that into a position, worked out anew at
 * each call so that a button that has moved is found where it is now.
 */
const ORIGIN = { x: 0, y: 0 }
const ARROW_DISTANCE = 100

/**
 * The buttons and the shake come in through the constructor, so no reference to the screen is
 * needed.
 */
export class GainFlights {
  constructor(
    private readonly buttons: ReadonlyMap<FuncEnum, View>,
    private readonly bagShake: Transition,
  ) {}

  onCloseLevelTips(entries: PayloadOf<EventType.CloseLevelTips>) {
    const itemList = entries.map(({ itemObj, unlockData }) => ({ worldPos: this.homeOf(unlockData), itemObj }))
    const getEffectType = GetEffectType.ToTargetOneByOne
    EventManager.sendEvent(EventType.PlayGetEffect, { getEffectType, itemList, finishCB() {} })
  }

  _onBagItemChange({ changeList }: PayloadOf<EventType.UpdataBagItem>) {
    // Of changes of 5, 0 and -1 only the 5 flies. With nothing left no event goes out, and so the
    // bag does not shake either.
    const itemList = changeList.filter(({ num }) => num > 0).map(({ num, itemNo }) => ({ num, itemNo }))
    if (itemList.length === 0) return
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType: GetEffectType.Bag,
      worldPos: this.placeOf(FuncEnum.Bag),
      itemList,
      finishCB: () => this.bagShake.play(),
    })
  }

  _onPlayGetStorehouseEffect({ itemList, fromPos }: PayloadOf<EventType.PlayGetStorehouseEffect>) {
    if (itemList.length === 0) return
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType: GetEffectType.StoreHouse,
      worldPos: this.placeOf(FuncEnum.Storehouse),
      fromPos,
      itemList,
      finishCB() {},
    })
  }

  onEventShowFuncArrow({ funcID }: PayloadOf<EventType.ShowFuncArrow>) {
    EventManager.sendEvent(EventType.ShowTouchArrow, this.arrowAt(funcID))
  }

  /**
   * The id counts only for a function; buildings and materials go to the build button whatever
   * theirs is.
   */
  private homeOf({ type, id }: UnlockEntry) {
    const isBuilt = type === LevelTipsItemType.Building || type === LevelTipsItemType.Matirial
    if (isBuilt) return this.placeOf(FuncEnum.MakeBuild)
    return type === LevelTipsItemType.Function ? this.placeOf(id) : ORIGIN
  }

  /**
   * For ids other than these three, placeOf is not asked, so ORIGIN goes out without a warning in
   * the log.
   */
  private arrowAt(id: FuncEnum) {
    if (id === FuncEnum.Pedlar) return { worldPos: this.placeOf(id, { x: -ARROW_DISTANCE, y: 0 }), angle: 90 }
    const isPointedAt = id === FuncEnum.Card || id === FuncEnum.CardDraw
    return { worldPos: isPointedAt ? this.placeOf(id, { x: 0, y: ARROW_DISTANCE }) : ORIGIN, angle: 0 }
  }

  /**
   * A missing button gives plain ORIGIN: an offset of 100 along y is not added to it.
   */
  private placeOf(id: FuncEnum, offset = ORIGIN) {
    const button = this.buttons.get(id)
    if (!button) Log.w('_funcID2Gobj没有配置功能按键', id)
    return button ? worldPosOf(button, offset) : ORIGIN
  }
}
