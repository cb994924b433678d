/** The part of the main screen that tells the overlay of effects which button a gain or an arrow belongs to. */
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../../core/EventManager.ts'
import { Log } from '../../../core/Log.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { View } from '../../../gui/index.ts'
import { LevelTipsItemType, type UnlockEntry } from '../../LevelTips/LevelTipsDefine.ts'
import { worldPosOf } from '../effects/worldPosOf.ts'
import { FuncEnum, GetEffectType } from '../mainDefine.ts'
import { AutoWindows } from './AutoWindows.ts'

/**
 * Turns four events into requests for the effects overlay. followGains opens MainEffectView unless
 * it is showing and registers the handlers; each handler then finds a world position from a button
 * of the screen and sends PlayGetEffect or ShowTouchArrow. homeOf and arrowAt hold the choice of
 * button, and where they know none the position is ORIGIN, so the event still goes out.
 */
const ORIGIN = { x: 0, y: 0 }
const ARROW_DISTANCE = 100

export abstract class EffectStarters extends AutoWindows {
  abstract _funcID2Gobj: Map<FuncEnum, View>

  /**
   * Each entry carries its own worldPos here, unlike the two handlers below, which name one target
   * for the whole list.
   */
  onCloseLevelTips(entries: PayloadOf<EventType.CloseLevelTips>) {
    const itemList = entries.map(({ itemObj, unlockData }) => ({ worldPos: this.homeOf(unlockData), itemObj }))
    const getEffectType = GetEffectType.ToTargetOneByOne
    EventManager.sendEvent(EventType.PlayGetEffect, { getEffectType, itemList, finishCB() {} })
  }

  _onBagItemChange({ changeList }: PayloadOf<EventType.UpdataBagItem>) {
    // Only gains fly: changes of +3 and -2 leave just the +3, and a list of pure losses sends
    // nothing.
    const itemList = changeList.filter(({ num }) => num > 0).map(({ num, itemNo }) => ({ num, itemNo }))
    if (itemList.length === 0) return
    const { m_package, m_bag_shake } = this.contentPane.m_cb
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType: GetEffectType.Bag,
      worldPos: worldPosOf(m_package),
      itemList,
      // The shake is handed over as a callback, so the receiver of the event decides when it
      // plays.
      finishCB: () => m_bag_shake.play(),
    })
  }

  _onPlayGetStorehouseEffect({ itemList, fromPos }: PayloadOf<EventType.PlayGetStorehouseEffect>) {
    if (itemList.length === 0) return
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType: GetEffectType.StoreHouse,
      worldPos: worldPosOf(this.contentPane.m_rt.m_store),
      fromPos,
      itemList,
      finishCB() {},
    })
  }

  onEventShowFuncArrow({ funcID }: PayloadOf<EventType.ShowFuncArrow>) {
    EventManager.sendEvent(EventType.ShowTouchArrow, this.arrowAt(funcID))
  }

  protected followGains() {
    if (!UIManager.isWinShowing(WinType.MainEffectView)) UIManager.openWin(WinType.MainEffectView)
    EventManager.regEvent(EventType.CloseLevelTips, this.onCloseLevelTips, this)
    EventManager.regEvent(EventType.UpdataBagItem, this._onBagItemChange, this)
    EventManager.regEvent(EventType.PlayGetStorehouseEffect, this._onPlayGetStorehouseEffect, this)
    EventManager.regEvent(EventType.ShowFuncArrow, this.onEventShowFuncArrow, this)
  }

  /**
   * Buildings and materials share the build button whatever their id. The id is looked up only for
   * a function; if the map has no button for it, that is logged before ORIGIN is returned, while
   * the remaining types get ORIGIN without a word.
   */
  private homeOf({ type, id }: UnlockEntry) {
    const isBuilt = type === LevelTipsItemType.Building || type === LevelTipsItemType.Matirial
    if (isBuilt) return worldPosOf(this.contentPane.m_cb.m_build)
    if (type !== LevelTipsItemType.Function) return ORIGIN
    const button = this._funcID2Gobj.get(id)
    if (!button) Log.w('_funcID2Gobj没有配置功能按键', id)
    return button ? worldPosOf(button) : ORIGIN
  }

  /**
   * The pedlar's arrow is offset by -100 along x and has angle 90; those of the two card buttons
   * are offset by 100 along y and have angle 0.
   */
  private arrowAt(id: FuncEnum) {
    const { m_pedlart, m_cb } = this.contentPane
    const above = (button: View) => ({ worldPos: worldPosOf(button, { x: 0, y: ARROW_DISTANCE }), angle: 0 })
    if (id === FuncEnum.Pedlar) return { worldPos: worldPosOf(m_pedlart, { x: -ARROW_DISTANCE, y: 0 }), angle: 90 }
    if (id === FuncEnum.Card) return above(m_cb.m_rencai)
    return id === FuncEnum.CardDraw ? above(m_cb.m_recruit) : { worldPos: ORIGIN, angle: 0 }
  }
}
