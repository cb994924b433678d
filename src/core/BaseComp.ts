/** Gives a generated view class three hooks, and ends its listeners and timers whenever it is no longer shown. */
import { guarded } from '../engine/index.ts'
import type { Component } from '../gui/index.ts'
import { dropListenersAndTimers, followRenewals } from './windows/subscriptions.ts'

declare class Hooks {
  /** Once, when its members `m_…` are there. */
  protected doInit(): void
  /** Each time it comes onto the screen: the place for listeners and timers. */
  protected doShown(): void
  /** After a reconnection, when the models know the truth again: fill the view anew. */
  protected doRefresh(): void
  protected doHide(): void
}

/** `class MailItem extends BaseComp(UI_MailItem) { … }` */
export function BaseComp<Binding extends new () => Component>(binding: Binding) {
  class Comp extends (binding as new () => Component) {
    protected doInit() {}
    protected doShown() {}
    protected doRefresh() {}
    protected doHide() {}

    protected override onBuilt() {
      // One that was never shown is never disabled.
      this.once('destroyed', () => dropListenersAndTimers(this))
      super.onBuilt()
      this.doInit()
    }

    protected override onEnable() {
      super.onEnable()
      this.doShown()
      if (this.doRefresh !== Comp.prototype.doRefresh) followRenewals(this, this.doRefresh)
    }

    protected override onDisable() {
      super.onDisable()
      guarded(this.doHide, this)
      dropListenersAndTimers(this)
    }
  }
  return Comp as unknown as Omit<Binding, 'prototype'> & (new () => InstanceType<Binding> & Hooks)
}
