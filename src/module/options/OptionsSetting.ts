/** Sound, questions, gift codes and the account. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_OptionsSetting } from '../../ui/Options/UI_OptionsSetting.ts'
import { toast } from '../common/toast.ts'
import { loginCtrl } from '../login/loginCtrl.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { OptionsCtrl } from './OptionsCtrl.ts'

/**
 * Puts the stored settings on the page when it is shown and writes each change into LocalData at
 * once. Volumes are kept as the sliders give them and divided by 100 for SoundManager, so 40
 * becomes 0.4. Gift codes go on to OptionsCtrl and the account buttons to the main and login
 * controllers, with accountPage choosing the page of buttons to offer.
 */
export class OptionsSetting extends BaseComp(UI_OptionsSetting) {
  protected override doInit() {
    const { game, user } = LocalData
    this.m_sliderMusic.onChange = () => {
      // A drag can bring many changes, so this only sets the value in memory and the sound. doHide
      // does the saving.
      game.musicVolume = this.m_sliderMusic.value
      SoundManager.setMusicVolume(game.musicVolume / 100)
    }
    this.m_sliderEffect.onChange = () => {
      game.effectVolume = this.m_sliderEffect.value
      SoundManager.setEffectVolume(game.effectVolume / 100)
    }
    this.m_btnTwice.onChange = () => {
      // Selected means that the reminder is off, so the flag is the opposite of the button, and
      // doShown turns it round again.
      user.payTip = !this.m_btnTwice.selected
      LocalData.saveUser()
    }
    this.m_btnNotice.onChange = () => {
      user.showNotice = !this.m_btnNotice.selected
      LocalData.saveUser()
      EventManager.sendEvent(EventType.NoticeChange)
    }
    this.m_btnExchange.onTap = singleTap(this, () => this.exchange())
    this.m_btnLogout.onTap = singleTap(this, () => mainCtrl.logoutGame())
    this.m_btnSwitch.onTap = () => loginCtrl.switchAccount()
    this.m_btnBind.onTap = () =>
      loginCtrl.platform.bindAccount(isBound => {
        // The answer may come after the page was destroyed, and its views must then be left alone.
        if (isBound && !this.destroyed) this.m_state.selectedPage = 'switch'
      })
  }

  protected override doShown() {
    const { game, user } = LocalData
    SoundManager.setMusicVolume(game.musicVolume / 100)
    SoundManager.setEffectVolume(game.effectVolume / 100)
    this.m_sliderMusic.value = game.musicVolume
    this.m_sliderEffect.value = game.effectVolume
    this.m_btnTwice.selected = !user.payTip
    this.m_btnNotice.selected = !user.showNotice
    this.m_txtAccount.text = game.lastAccount
    this.m_state.selectedPage = accountPage()
  }

  protected override doHide() {
    // The sliders have changed LocalData only in memory. Without this their values could be lost
    // when the app ends.
    LocalData.saveGame()
    LocalData.saveUser()
  }

  private exchange() {
    const code = this.m_fieldExchange.text
    if (code === '') return toast(CommonText.Tips.exchangeFail)
    // Only Latin letters and digits pass, from beginning to end: "Ab12" is sent, "AB-12" is not.
    if (!/^[A-Za-z0-9]+$/.test(code)) return toast(CommonText.Tips.exchangeCodeError)
    OptionsCtrl.reqExchange(code)
    // Emptied without waiting for the answer, so a second tap finds no code and sends nothing.
    this.m_fieldExchange.text = ''
  }
}

/**
 * The order matters: a visitor is offered the binding even where the platform could switch
 * accounts. Without an SDK only the logout page is left.
 */
function accountPage() {
  const { platform } = loginCtrl
  if (!platform.hasSdk()) return 'logout'
  if (platform.isVisitor()) return 'bind'
  return platform.hasSwitch() ? 'switch' : 'logout'
}
