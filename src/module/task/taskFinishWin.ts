/** Tells that a daily task is done, and what it pays. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_TaskFinishWin } from '../../ui/Task/UI_TaskFinishWin.ts'
import { showInCells } from './showInCells.ts'
import { taskData } from './taskData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** The task's number. */
    [WinType.TaskFinish]: number | undefined
  }
}

export class taskFinishWin extends BaseWindow<WinType.TaskFinish, UI_TaskFinishWin> {
  protected override doInitRes() {
    this.initRes(UI_TaskFinishWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskFinishWin.create()
    this.addBlackBg()
    this.contentPane.m_sure.onTap = () => this.hide()
  }

  protected override doShown() {
    if (this.params) showInCells(this.contentPane.m_listReward, taskData.getTaskCfg(this.params)?.reward ?? [])
  }
}
