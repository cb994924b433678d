/** A thing of the cabinet, how it was found, and its story, which pays the first time. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_StorylineCabinetItemDescWin } from '../../ui/Storyline/UI_StorylineCabinetItemDescWin.ts'
import { storylineCtrl } from './storylineCtrl.ts'
import { storylineData } from './storylineData.ts'

export class storylineCabinetItemDescWin extends BaseWindow<
  WinType.StorylineCabinetItemDescWin,
  UI_StorylineCabinetItemDescWin
> {
  protected override doInitRes() {
    this.initRes(UI_StorylineCabinetItemDescWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_StorylineCabinetItemDescWin.create()
    this.addBlackBg()
    this.contentPane.m_play.onTap = () => this.playStory()
  }

  protected override doShown() {
    const { id } = this.params
    const { name = '', tips = '', get_tips = '' } = storylineData.getCabinetCfg(id) ?? {}
    const { m_icon, m_name, m_desc, m_tips, m_time } = this.contentPane
    m_icon.url = storylineData.getCabinetIcon(id)
    m_name.text = name
    m_desc.text = tips
    m_tips.setValues({ tips: get_tips })
    m_time.setValues({ time: TextManager.getDayStr(storylineData.getCabinet(id)?.time ?? 0) })
  }

  private playStory() {
    const { id } = this.params
    const story = storylineData.getCabinetCfg(id)?.story ?? 0
    const callback = (isPlayed: boolean) => {
      if (isPlayed && storylineData.isRewardWaiting(id)) storylineCtrl.reqCabinetItemReward(id)
    }
    this.hide(true)
    UIManager.openWin(WinType.StorylineStoryDisplayWin, { id: story, callback })
  }
}
