/** Coins or diamonds in the role panel: a loss is counted down at once, a gain when it has flown in. */

import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { dynamicChange } from '../../../core/text/dynamicChange.ts'
import { formatNumber } from '../../../core/text/formatNumber.ts'
import type { Loader, TextView, Transition } from '../../../gui/index.ts'
import { BagData } from '../../bag/BagData.ts'
import type { CurrencyChange } from '../ctrl/applyItemChange.ts'
import type { Gain } from '../effects/FlightRequest.ts'
import { worldPosOf } from '../effects/FlightRequest.ts'
import { mainData } from '../mainData.ts'
import { type GetEffectType, PackSourceType } from '../mainDefine.ts'

interface Parts {
  itemNo: number
  flight: GetEffectType.Gold | GetEffectType.Diamond
  icon: Loader
  label: TextView
  bump: Transition
}

/** Longer than a flight. One that never lands, as while the overlay loads, must not leave an old amount. */
const PATIENCE_SECONDS = 2

export class CurrencyCounter {
  /** What the label shows, or is counting to. */
  private amount = 0

  constructor(private readonly parts: Parts) {
    parts.icon.url = mainData.getItemSmallIcon(parts.itemNo)
    parts.label.on('hidden', () => TimerManager.unscheduleForTarget(this))
  }

  showNow() {
    // Takes the place of a count that is still on its way to an older amount.
    this.countFrom(this.owned)
    this.parts.label.text = formatNumber(this.amount, true)
  }

  follow({ changeValue, changeType }: CurrencyChange) {
    if (changeValue === 0) this.showNow()
    else if (changeValue < 0 || changeType === PackSourceType.Pack_Source_Type60)
      this.countFrom(this.owned - changeValue)
    else this.fly({ num: changeValue })
  }

  fly({ num = 0, fromPos }: Gain) {
    const { flight: getEffectType, icon } = this.parts
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(this.showNow, this, PATIENCE_SECONDS)
    const finishCB = () => this.land(num)
    EventManager.sendEvent(EventType.PlayGetEffect, {
      getEffectType,
      num,
      fromPos,
      worldPos: worldPosOf(icon),
      finishCB,
    })
  }

  private get owned() {
    return BagData.getItemCountByItemNo(this.parts.itemNo)
  }

  private land(gain: number) {
    if (!this.parts.label.shown) return
    this.parts.bump.play()
    // The label may have the gain already, from a flight that landed earlier. It must not dip.
    this.countFrom(Math.max(this.owned - gain, Math.min(this.amount, this.owned)))
  }

  private countFrom(start: number) {
    this.amount = this.owned
    dynamicChange(this.parts.label, start, this.amount)
  }
}
