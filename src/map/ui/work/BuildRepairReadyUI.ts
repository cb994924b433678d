/** The bubble over a building that can be repaired. A tap on it is a tap on the building. */
import { buildCtrl } from '../../build/buildCtrl.ts'
import { BaseUI } from '../BaseUI.ts'

export class BuildRepairReadyUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => buildCtrl.getBuildObject(this.params)?.onHit())
  }
}
