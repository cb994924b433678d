/** Who has borrowed the player's cards lately. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_LendCardRecordListWin } from '../../ui/Friend/UI_LendCardRecordListWin.ts'
import { friendData } from './friendData.ts'

/**
 * Lists the loan records that friendData holds at the moment the window is shown. It sends no
 * request and registers no event itself, so what it shows depends on an earlier card list reply.
 */
export class LendCardRecordListWin extends BaseWindow<WinType.LendCardRecordListWin, UI_LendCardRecordListWin> {
  protected override doInitRes() {
    this.initRes(UI_LendCardRecordListWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_LendCardRecordListWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const records = friendData.getLendCardRecordList()
    const { m_haveData, m_recordList } = this.contentPane
    // The rows read this same array, so the renderer is set before the row count.
    m_recordList.renderItem = (index, row) => row.setData(records[index])
    m_haveData.selectedIndex = Number(records.length > 0)
    m_recordList.numItems = records.length
  }
}
