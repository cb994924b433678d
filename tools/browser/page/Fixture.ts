/** Runs in a page: a window with the component `Try/Dialog`, whose screen file the test or benchmark supplies. */
import { BaseWindow } from '../../../src/core/BaseWindow.ts'
import { createByName } from '../../../src/gui/index.ts'

export class Fixture extends BaseWindow {
  protected override doInitRes() {
    this.initRes('ui://Try/Dialog')
  }

  protected override doInit() {
    this.contentPane = createByName('Try', 'Dialog')
    this.addBlackBg()
  }
}
