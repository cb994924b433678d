/** The bubble over the notice board while its notice is unread. */
import { WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { BaseUI } from '../BaseUI.ts'

export class BuildNoticeUI extends BaseUI<undefined> {
  protected override _onLoad() {
    this.uiNode.on('click', () => UIManager.openWin(WinType.Notice))
  }
}
