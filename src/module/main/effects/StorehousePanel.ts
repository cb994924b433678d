/** Brings in the storehouse's gauge, lets goods fly into it one after the other, and takes it out after the last. */
import { TimerManager } from '../../../core/TimerManager.ts'
import type { Point } from '../../../engine/index.ts'
import type { UI_MainEffectView } from '../../../ui/Main/UI_MainEffectView.ts'
import { roomLeft, StorehouseData } from '../../storehouse/StorehouseData.ts'
import type { Goods } from './FlightRequest.ts'
import { worldPosOf } from './FlightRequest.ts'
import type { Flights } from './Flights.ts'

/**
 * Runs a small state machine around a queue of goods. `add` fills the queue and brings the gauge
 * in if it is out; once it has entered, a timer sends one entry per tick through `Flights`. Each
 * landing is counted, and the last one schedules the departure, which ends in `reset`.
 */
const GAP_SECONDS = 0.05
const LINGER_SECONDS = 0.2

export class StorehousePanel {
  private readonly queue: (Goods & { fromPos: Point })[] = []
  private state: 'out' | 'entering' | 'draining' | 'waiting' = 'out'
  /**
   * Raised at each take-off and lowered at each landing; with the queue it tells when the last
   * goods have arrived.
   */
  private inTheAir = 0

  constructor(
    private readonly view: UI_MainEffectView,
    private readonly flights: Flights,
  ) {}

  add(itemList: Goods[], fromPos: Point) {
    if (itemList.length === 0) return
    this.queue.push(...itemList.map(goods => ({ ...goods, fromPos })))
    // New goods call off a departure that is scheduled but has not begun.
    TimerManager.unscheduleForTarget(this, this.leave)
    // While entering or draining nothing needs starting, as the timer will reach the new entries.
    if (this.state === 'out') this.enter()
    else if (this.state === 'waiting') this.startDraining()
  }

  reset() {
    TimerManager.unscheduleForTarget(this)
    this.queue.length = this.inTheAir = 0
    this.state = 'out'
    this.view.m_house_add_item.stop()
    this.view.m_cangku.visible = false
  }

  private enter() {
    this.state = 'entering'
    // The goods are already counted in the store: with 50 held and 8 about to fly, the gauge
    // enters at 42.
    this.showGauge(this.queue.reduce((sum, { num }) => sum + num, 0))
    this.view.m_cangku.visible = true
    this.view.m_house_add_item.play({ onEnd: () => this.startDraining() })
  }

  private startDraining() {
    this.state = 'draining'
    TimerManager.scheduleForver(this.sendNext, this, GAP_SECONDS)
  }

  /**
   * The timer stops on the first tick that finds the queue empty, so goods added before that tick
   * still go out with this run.
   */
  private sendNext() {
    const goods = this.queue.shift()
    if (goods) {
      this.inTheAir++
      const to = worldPosOf(this.view.m_cangku.m_house)
      return this.flights.flyItem(goods, { from: goods.fromPos, to, onLanded: () => this.land() })
    }
    TimerManager.unscheduleForTarget(this, this.sendNext)
    this.state = 'waiting'
    this.showGauge()
  }

  private land() {
    this.view.m_cangku.m_bump.play()
    // An empty sky is not enough, since goods may still be queued; a full queue or another flight
    // keeps the gauge in place.
    if (--this.inTheAir > 0 || this.queue.length > 0) return
    this.showGauge()
    TimerManager.scheduleOnce(this.leave, this, LINGER_SECONDS)
  }

  private leave() {
    this.state = 'out'
    this.view.m_house_add_item.play({ reversed: true, onEnd: () => this.reset() })
  }

  /** The storehouse holds the goods before they fly. */
  private showGauge(toCome = 0) {
    const { m_progerss, m_num, m_room } = this.view.m_cangku
    // Goods may have left the store since they were queued, so the difference is kept from falling
    // below 0.
    const total = Math.max(0, StorehouseData.getTotalCount() - toCome)
    m_progerss.max = StorehouseData.getCurCapcity()
    m_progerss.value = total
    m_room.selectedPage = roomLeft(total, m_progerss.max)
    m_num.text = `${total}/${m_progerss.max}`
  }
}
