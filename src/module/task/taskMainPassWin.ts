/** Announces the chapter that begins, and lets its story follow. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UI_TaskMainPassWin } from '../../ui/Task/UI_TaskMainPassWin.ts'
import { mainData } from '../main/mainData.ts'
import { taskCtrl } from './taskCtrl.ts'
import { taskData } from './taskData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `cb` is called after the story, or after the announcement where there is none. */
    [WinType.TaskMainPassWin]: { cb?: () => void } | undefined
  }
}

export class taskMainPassWin extends BaseWindow<WinType.TaskMainPassWin, UI_TaskMainPassWin> {
  private _cb?: () => void

  protected override doInitRes() {
    this.initRes(UI_TaskMainPassWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TaskMainPassWin.create()
  }

  protected override doShown() {
    // It is shown a second time, without parameters, if a notice has covered it.
    this._cb = this.params?.cb ?? this._cb
    this.params = undefined
    if (!taskData.mainPart) return this.onComplete()
    const { m_show, m_spine, m_title } = this.contentPane
    m_show.play({ onEnd: () => this.onComplete() })
    m_spine.play('animation')
    m_title.url = taskData.getTaskPartTitle(taskData.mainPart) ?? ''
    taskData.newPart = true
    SoundManager.play('Tips', 'reward')
  }

  protected override doHide() {
    this.contentPane.m_show.stop()
  }

  onComplete() {
    const done = this._cb
    this._cb = undefined
    const callback = (isPlayed: boolean, isSkipped: boolean) => {
      if (isPlayed || isSkipped) taskCtrl.onChapterTold()
      done?.()
    }
    const id = taskData.mainPart && taskData.getTaskPartCfg(taskData.mainPart)?.part_story
    this.hide(true)
    if (id) mainData.addAutoOpenWin(WinType.StorylineStoryDisplayWin, { id, ignoreServer: true, force: true, callback })
    else callback(true, false)
  }
}
