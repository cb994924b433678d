/** The overlay above all dialogues on which gains fly to their counters, and an arrow points at a button. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_MainEffectView } from '../../ui/Main/UI_MainEffectView.ts'
import type { FlightRequest, FlyingView } from './effects/FlightRequest.ts'
import { worldPosOf } from './effects/FlightRequest.ts'
import { Flights } from './effects/Flights.ts'
import { StorehousePanel } from './effects/StorehousePanel.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GetEffectType, GOLD_ITEM_ID, SPINE_BUILD_ARROW_PATH } from './mainDefine.ts'

/**
 * Plays gains as flights from a starting point to a target, in answer to PlayGetEffect, and places
 * a touch arrow in answer to its own two events. play chooses the route by the request's effect
 * type: storehouse goods go to the StorehousePanel, the rest straight to Flights, which the panel
 * shares. Hiding the view clears the flights and resets the panel. This table covers the effect
 * types that reach play's default branch.
 */
const CURRENCIES = {
  [GetEffectType.Exp]: { itemNo: EXP_ITEM_ID, sound: undefined },
  [GetEffectType.Gold]: { itemNo: GOLD_ITEM_ID, sound: 'Coin' },
  [GetEffectType.Diamond]: { itemNo: DIAMOND_ITEM_ID, sound: 'Cash' },
}
const BAG_GAP_SECONDS = 0.2
const VIEW_GAP_SECONDS = 0.1
/**
 * Far enough to the side to take the arrow out of sight without removing it.
 */
const OFF_SCREEN = 3000

export class MainEffectView extends BaseWindow<WinType.MainEffectView, UI_MainEffectView> {
  private flights!: Flights
  private storehouse!: StorehousePanel
  private arrow?: SpineNode

  protected override doInitRes() {
    this.initRes(UI_MainEffectView.URL)
  }

  protected override doInit() {
    this.contentPane = UI_MainEffectView.create()
    this.flights = new Flights(this.contentPane.node)
    // The panel gets the same Flights, so that must exist first, and clearing it in doHide covers
    // the panel's flights too.
    this.storehouse = new StorehousePanel(this.contentPane, this.flights)
  }

  protected override doShown() {
    this.storehouse.reset()
    EventManager.regEvent(EventType.PlayGetEffect, this.play, this)
    EventManager.regEvent(EventType.ShowTouchArrow, this.showArrow, this)
    EventManager.regEvent(EventType.HideTouchArrow, this.hideArrow, this)
  }

  protected override doHide() {
    this.flights.clear()
    this.storehouse.reset()
  }

  /**
   * Worked out at every use, so it follows the marker when the layout moves it.
   */
  private get begin() {
    return worldPosOf(this.contentPane.m_begin)
  }

  private play(request: FlightRequest) {
    const { begin, flights } = this
    const { finishCB } = request
    switch (request.getEffectType) {
      case GetEffectType.StoreHouse:
        return this.storehouse.add(request.itemList, request.fromPos ?? begin)
      case GetEffectType.Bag:
        // Items start one after another: the third, with index 2, waits 0.4 seconds. finishCB goes
        // along with each item, so it is not a signal that the whole list is done.
        for (const [index, goods] of request.itemList.entries()) {
          flights.flyItem(goods, {
            from: begin,
            to: request.worldPos,
            delay: index * BAG_GAP_SECONDS,
            onLanded: finishCB,
          })
        }
        return
      case GetEffectType.ToTargetPos:
        return flights.flyView(request.itemObj, { from: begin, to: request.worldPos, onLanded: finishCB })
      case GetEffectType.ToTargetOneByOne:
        return this.flyOneByOne(request.itemList, finishCB)
      default: {
        // Only Exp, Gold and Diamond are left here. A new effect type needs a case above or an
        // entry in CURRENCIES.
        const { itemNo, sound } = CURRENCIES[request.getEffectType]
        const onLanded = () => {
          if (sound) SoundManager.play(sound, 'fly')
          finishCB?.()
        }
        // The only branch besides the storehouse that honours fromPos; a request without num flies
        // as 0.
        flights.flyItem(
          { itemNo, num: request.num ?? 0 },
          { from: request.fromPos ?? begin, to: request.worldPos, onLanded },
        )
      }
    }
  }

  private flyOneByOne(views: FlyingView[], onAllStarted?: () => void) {
    for (const [index, { itemObj, worldPos }] of views.entries()) {
      this.flights.flyView(itemObj, { from: this.begin, to: worldPos, delay: index * VIEW_GAP_SECONDS })
    }
    // Comes one gap after the last start, not after a landing: five views start between 0 and 0.4
    // seconds, and the callback follows at 0.5.
    TimerManager.scheduleOnce(() => onAllStarted?.(), this, views.length * VIEW_GAP_SECONDS)
  }

  private showArrow({ worldPos, angle }: PayloadOf<EventType.ShowTouchArrow>) {
    const sky = this.contentPane.node
    // Built on first use and kept; later calls only move and turn it. The animation starts in the
    // callback, in a loop.
    this.arrow ??= sky.addChild(new SpineNode(SPINE_BUILD_ARROW_PATH, arrow => arrow.play('animation', true)))
    // The target comes in world coordinates, but a child is placed in those of its parent.
    const { x, y } = sky.toLocal(worldPos)
    this.arrow.setPosition(x, y)
    this.arrow.rotation = -angle
  }

  private hideArrow() {
    // Only moved aside, so the next showArrow can bring it back by setting its position.
    if (this.arrow) this.arrow.x = OFF_SCREEN
  }
}
