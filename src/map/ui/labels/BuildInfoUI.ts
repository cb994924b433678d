/** The name that pops up over a tapped decoration, for one play of its animation. */
import { Animation, Label } from '../../../engine/index.ts'
import { buildCtrl } from '../../build/buildCtrl.ts'
import { BaseUI } from '../BaseUI.ts'
import { rowOfBuilding } from '../rowOfBuilding.ts'

export class BuildInfoUI extends BaseUI<number> {
  private isOver = false

  protected override _start() {
    this.child('bg/name').getComponent(Label)!.text = rowOfBuilding(this.params)?.name ?? ''
    this.uiNode.getComponent(Animation)?.events.on('finished', this.leave, this)
  }

  protected override _onDestroy() {
    this.leave()
  }

  /** Only once: by the end of the frame the building may have its next pop-up. */
  private leave() {
    if (this.isOver) return
    this.isOver = true
    buildCtrl.getBuildObject(this.params)?.widgets.removeInfoNode()
  }
}
