/** The answer to a proposal: for a yes two hearts become one, and the couple stands in it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { ResManager } from '../../core/ResManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { SkeletonAsset } from '../../engine/index.ts'
import type { WindowSource } from '../../gui/index.ts'
import { UI_LoveInviteResultWin } from '../../ui/Love/UI_LoveInviteResultWin.ts'
import { friendData } from '../friend/friendData.ts'
import { LOVE_SPINE_BG, LOVE_SPINE_RIBBON } from './LoveDefine.ts'
import { showMe, showOther } from './loveHeads.ts'

/** Until the great heart stands. */
const SECONDS_TO_HEART = 1.7

export class LoveInviteResultWin extends BaseWindow<WinType.LoveInviteResultWin, UI_LoveInviteResultWin> {
  protected override doInitRes() {
    this.initRes(UI_LoveInviteResultWin.URL)
    for (const path of [LOVE_SPINE_BG, LOVE_SPINE_RIBBON]) this.addSource(new EffectSource(path))
  }

  protected override doInit() {
    this.contentPane = UI_LoveInviteResultWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    const { m_type, m_me, m_lover, m_tipsSuccess, m_tipsFail } = this.contentPane
    const { id, success } = this.params
    // He may have ended the friendship while the answer waited to be shown.
    if (!friendData.isFriend(id)) return this.hide(true)
    m_type.selectedPage = success ? 'success' : 'fail'
    showMe(m_me)
    showOther(m_lover, id)
    m_me.visible = m_lover.visible = !success
    for (const text of [m_tipsSuccess, m_tipsFail]) text.setValues({ name: m_lover.title })
    if (success) this.celebrate()
  }

  protected override doHide() {
    const { m_bg, m_ribbon, m_aniShow } = this.contentPane
    m_aniShow.stop()
    m_bg.url = m_ribbon.url = ''
  }

  private celebrate() {
    const { m_me, m_lover, m_bg, m_ribbon, m_aniShow, m_answer } = this.contentPane
    m_answer.visible = false
    m_bg.url = LOVE_SPINE_BG
    m_bg.play('animation')
    SoundManager.play('Tips', 'reward')
    TimerManager.scheduleOnce(
      () => {
        m_ribbon.url = LOVE_SPINE_RIBBON
        m_ribbon.play('animation')
        m_me.visible = m_lover.visible = m_answer.visible = true
        m_aniShow.play()
      },
      this,
      SECONDS_TO_HEART,
    )
  }
}

/** The show keeps time with its effects, so the window waits for them. A missing one must not keep it closed. */
class EffectSource implements WindowSource {
  loaded = false

  constructor(readonly fileName: string) {}

  load(done: () => void) {
    ResManager.loadRes(this.fileName, SkeletonAsset, () => {
      this.loaded = true
      done()
    })
  }
}
