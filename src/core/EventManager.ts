/** The event bus through which services, features and windows tell each other about changes. */
import type { EventType } from './Define.ts'
import { TimerManager } from './TimerManager.ts'
import { hasEnded } from './timers/hasEnded.ts'

/**
 * What each event carries; one without an entry carries nothing. The sender adds its entry from its own file:
 * `declare module '../../core/EventManager.ts' { interface EventPayloads { [EventType.UpdateExp]: number } }`
 */
export interface EventPayloads {
  [EventType.GamePause]: undefined
  [EventType.GameResume]: undefined
}

export type PayloadOf<Type extends EventType> = Type extends keyof EventPayloads ? EventPayloads[Type] : undefined

type SendArguments<Payload> = undefined extends Payload
  ? [payload?: Payload, deferred?: boolean]
  : [payload: Payload, deferred?: boolean]

interface Listener {
  callback(payload: unknown): void
  target: object
}

class EventBus {
  private readonly listeners = new Map<EventType, Set<Listener>>()
  private deferred: { type: EventType; userdata: unknown }[] = []
  private flushing: typeof this.deferred = []

  /** Also ends a delivery or a flush that is under way: its events were meant for the last player. */
  init() {
    for (const listeners of this.listeners.values()) listeners.clear()
    this.listeners.clear()
    this.deferred.length = 0
    this.flushing.length = 0
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForverByFrame(this.flushDelayEvents, this)
  }

  /** `target` is the callback's `this`, and what the listener is removed by. Registered twice, it is called twice. */
  regEvent<Type extends EventType, Target extends object>(
    type: Type,
    callback: (this: NoInfer<Target>, payload: PayloadOf<Type>) => void,
    target: Target,
  ) {
    if (hasEnded(target)) return
    const listeners = this.listeners.get(type) ?? new Set()
    this.listeners.set(type, listeners.add({ callback, target }))
  }

  unregEvent(type: EventType, target: object) {
    const listeners = this.listeners.get(type)
    if (listeners) removeTarget(listeners, target)
  }

  unregAllEvent(target: object) {
    for (const listeners of this.listeners.values()) removeTarget(listeners, target)
  }

  /** Delivers now or, if deferred, in the next tick. A listener that throws ends the delivery and fails the sender. */
  sendEvent<Type extends EventType>(type: Type, ...[payload, deferred]: SendArguments<PayloadOf<Type>>) {
    if (deferred) this.deferred.push({ type, userdata: payload })
    else this.deliver(type, payload)
  }

  /** Events that are deferred meanwhile wait for the next frame. */
  flushDelayEvents() {
    if (this.deferred.length === 0) return
    const taken = this.deferred
    this.deferred = []
    this.flushing = taken
    for (let event = taken.shift(); event; event = taken.shift()) this.deliver(event.type, event.userdata)
  }

  private deliver(type: EventType, payload: unknown) {
    // Walking the live set reaches listeners that are added on the way and skips those that are removed.
    for (const { callback, target } of this.listeners.get(type) ?? []) callback.call(target, payload)
  }
}

function removeTarget(listeners: Set<Listener>, target: object) {
  for (const listener of listeners) if (listener.target === target) listeners.delete(listener)
}

export const EventManager = new EventBus()
