/** The sign over a building whose next job waits for workers. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { BaseUI } from '../BaseUI.ts'

export class ProduceWaitingUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => {
      if (this.child('lack').active) UIManager.openWin(WinType.LackPeopleWin)
    })
  }
}
