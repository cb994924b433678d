/** Typed events. `Events` maps each name to the parameters of its listeners. */
type Listener<Values extends unknown[]> = (...values: Values) => void

interface Subscription {
  listener: Listener<never>
  owner: unknown
  isOver: boolean
}

export class Emitter<Events extends Record<keyof Events, unknown[]>> {
  /** The lists are replaced and never changed, so that `emit` needs no copy. */
  private subscriptions?: Map<keyof Events, Subscription[]>

  /** The listener is called with `owner` as `this`. Adding the same pair again changes nothing. */
  on<Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>, owner?: unknown) {
    this.subscriptions ??= new Map()
    const others = this.subscriptions.get(event) ?? []
    if (others.some(other => other.listener === listener && other.owner === owner)) return
    this.subscriptions.set(event, [...others, { listener, owner, isOver: false }])
  }

  /** Without a listener it removes all listeners of the event. */
  off<Name extends keyof Events>(event: Name, listener?: Listener<Events[Name]>, owner?: unknown) {
    const all = this.subscriptions?.get(event)
    if (!all) return
    for (const one of all) one.isOver = !listener || (one.listener === listener && one.owner === owner)
    const others = all.filter(one => !one.isOver)
    this.subscriptions?.set(event, others)
  }

  hasListener(event: keyof Events) {
    return !!this.subscriptions?.get(event)?.length
  }

  /** A listener that throws is logged; the others are still called. */
  emit<Name extends keyof Events>(event: Name, ...values: Events[Name]) {
    const all = this.subscriptions?.get(event)
    if (!all) return
    for (const { listener, owner, isOver } of all) {
      try {
        if (!isOver) Reflect.apply(listener, owner, values)
      } catch (error) {
        console.error(error)
      }
    }
  }

  protected removeAllListeners() {
    for (const event of this.subscriptions?.keys() ?? []) this.off(event)
  }
}
