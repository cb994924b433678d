/** The bar that fills while a finger rests on a building. When it is full, that finger has picked the building up. */
import { ProgressBar } from '../../../engine/index.ts'
import { buildCtrl } from '../../build/buildCtrl.ts'
import { mapMgr } from '../../mapMgr.ts'
import { BaseUI } from '../BaseUI.ts'
import { LayoutUI } from './LayoutUI.ts'

/**
 * Adds up frame times from the moment the widget exists, and hands the finger over to the layout
 * mode when the sum is reached. The bar counts from zero though it is hidden at first, so it
 * appears already about 27 percent full (0.2 / 0.75).
 */
const SHOWN_AFTER = 0.2
const FULL_AFTER = 0.75

export class LayoutProgressUI extends BaseUI<number> {
  private elapsed = 0

  protected override _onLoad() {
    this.uiNode.active = false
  }

  protected override _update(seconds: number) {
    // Keeps `pickUp` from running more than once.
    if (this.elapsed >= FULL_AFTER) return
    this.elapsed += seconds
    this.uiNode.active = this.elapsed >= SHOWN_AFTER
    this.child('progress').getComponent(ProgressBar)!.progress = Math.min(1, this.elapsed / FULL_AFTER)
    if (this.elapsed >= FULL_AFTER) this.pickUp()
  }

  private pickUp() {
    const building = buildCtrl.getBuildObject(this.params)
    if (!building) return
    const { buildId, row, tileX, tileY, tileSize, dir } = building
    // The finger is taken from the map before the mode changes, and passed on last, when
    // `changeLayoutBuild` has been told which building moves.
    const finger = mapMgr.touch.handOverFinger()
    mapMgr.modes.enterChangeLayout()
    mapMgr.modes.changeLayoutBuild(buildId, row.id, { tileX, tileY, tileSize, dir })
    if (finger) LayoutUI.current?.follow(finger)
  }
}
