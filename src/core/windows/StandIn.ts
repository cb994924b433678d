/** Holds the place of a window whose code is on its way: a window like any other, which never finishes loading. */
import { BaseWindow } from '../BaseWindow.ts'

export class StandIn extends BaseWindow {
  protected override doInitRes() {
    this.addSource({ loaded: false, load() {} })
  }
}
