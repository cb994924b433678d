/** What a finished building has brought, rising over it: workers, or something that is unlocked. */
import { Label, tween } from '../../../engine/index.ts'
import { mainData } from '../../../module/main/mainData.ts'
import { SMALL_HUMAN_ICON_PATH } from '../../../module/main/mainDefine.ts'
import { BaseUI } from '../BaseUI.ts'
import { showPicture } from '../showPicture.ts'
import type { UIParams, UIType } from '../uiDefine.ts'

/**
 * Lights one of two children by `type`, fills it, and then moves and fades the whole widget until
 * it hides itself, so whoever made it need not remove it. `param1` changes its meaning with the
 * type: a number of workers, or the id of an item.
 */
const WORKERS = 1
const UNLOCKED = 2
const RISE_SECONDS = 1.2

export class UpgradeNumEffect extends BaseUI<UIParams[UIType.UpgradeNumEffect]> {
  protected override _onLoad() {
    const { type, param1 } = this.params
    this.child('peopel').active = type === WORKERS
    this.child('unlock').active = type === UNLOCKED
    if (type === WORKERS) {
      showPicture(this.child('peopel/icon'), SMALL_HUMAN_ICON_PATH)
      this.child('peopel/num').getComponent(Label)!.text = `+${param1}`
    }
    if (type === UNLOCKED) showPicture(this.child('unlock/icon'), mainData.getItemSmallIcon(param1))
    // Runs for an unknown type too, which shows neither child but must still end in `hide`.
    tween(this.uiNode)
      .to(RISE_SECONDS, { x: 0, y: 100, opacity: 100 })
      .call(() => this.hide())
      .start()
  }
}
