/** Shows a new find, and offers its story or, if that has just been played, what it has brought. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_StorylineCabinetItemRewardWin } from '../../ui/Storyline/UI_StorylineCabinetItemRewardWin.ts'
import { mainData } from '../main/mainData.ts'
import { storylineData } from './storylineData.ts'

/** Seconds. */
const FIRST_LOOK = 0.6

export class storylineCabinetItemRewardWin extends BaseWindow<
  WinType.StorylineCabinetItemRewardWin,
  UI_StorylineCabinetItemRewardWin
> {
  private playback?: (isPlayed: boolean) => void

  protected override doInitRes() {
    this.initRes(UI_StorylineCabinetItemRewardWin.URL)
  }

  protected override doInit() {
    const view = UI_StorylineCabinetItemRewardWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_title.renderItem = (index, item) => {
      item.title = this.letters[index]
    }
    view.m_cancel.onTap = () => this.hide()
    view.m_play.onTap = () => this.playStory()
  }

  protected override doShown() {
    const { id, noPlay = false, playback } = this.params
    this.playback = playback
    // A quick reader's last tap on the story must not sweep the find away unseen.
    this.enableBlankClose = false
    if (noPlay) TimerManager.scheduleOnce(() => (this.enableBlankClose = true), this, FIRST_LOOK)
    SoundManager.play('Tips', 'reward')
    Log.log('cabinet reward:', id)
    const { m_state, m_title, m_icon, m_name, m_num, m_desc } = this.contentPane
    const { reward = [], tips = '' } = storylineData.getCabinetCfg(id) ?? {}
    m_state.selectedPage = noPlay ? 'told' : 'offer'
    m_title.numItems = this.letters.length
    m_icon.url = storylineData.getCabinetIcon(id)
    m_name.text = mainData.getItemConf(reward[0]?.id)?.name ?? ''
    m_num.text = `×${reward[0]?.num}`
    m_desc.text = tips
  }

  protected override doHide() {
    this.takePlayback()?.(false)
  }

  private get letters() {
    return [...(storylineData.getCabinetCfg(this.params.id)?.name ?? '')]
  }

  private playStory() {
    const { story = 0 } = storylineData.getCabinetCfg(this.params.id) ?? {}
    const callback = this.takePlayback()
    this.hide(true)
    UIManager.openWin(WinType.StorylineStoryDisplayWin, { id: story, callback })
  }

  private takePlayback() {
    const { playback } = this
    this.playback = undefined
    return playback
  }
}
