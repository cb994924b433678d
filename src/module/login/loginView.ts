/** The first window: the game's name over the moving landscape, and the form for account and password. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../tables/generated/Refusals.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, GameVersion, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Platform } from '../../engine/index.ts'
import { UI_LoginView } from '../../ui/Login/UI_LoginView.ts'
import { toast } from '../common/toast.ts'
import { loadingCtrl } from '../loading/loadingCtrl.ts'
import { LoginRoad } from './LoginRoad.ts'
import { loginCtrl } from './loginCtrl.ts'
import { loginData } from './loginData.ts'
import { type Done, LoginType } from './loginDefine.ts'
import { PlatformLogin } from './PlatformLogin.ts'

/**
 * The parameters may be missing, as at the start of the game; `doShown` then takes
 * `LoginType.login`.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LoginWin]: { loginType: LoginType } | undefined
  }
}

/** A mini game has its host's own buttons in the upper right corner. */
const MINI_GAME_DROP = 50
const { nameTaken } = REFUSALS[SCProtos.RegisterAccount]

/**
 * The form and the platform both log in over the same `LoginRoad`. Where the platform has an SDK
 * the form stays hidden and `PlatformLogin` takes over in `doShown`; elsewhere `submit` and
 * `register` start the attempt.
 */
export class LoginView extends BaseWindow<WinType.LoginWin, UI_LoginView> {
  private road!: LoginRoad
  private platformLogin!: PlatformLogin
  /** The form that has made an account, or may have: the answer or the way on was lost. */
  private registered = ''

  protected override doInitRes() {
    this.initRes(UI_LoginView.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_LoginView.create()
    const view = this.contentPane
    view.nodeBehind.addChild(loadingCtrl.createBG())
    view.m_version.setValues({ ver: versions() })
    view.m_btnGM.visible = BridgeMgr.isDebug()
    view.m_btnDrop.height = Platform.isMiniGame ? MINI_GAME_DROP : 0
    // The server is asked for through a function, so each attempt can use the current choice; the
    // list itself is filled only further down. `PlatformLogin` needs the finished road.
    this.road = new LoginRoad(() => view.m_serverList.value!)
    this.platformLogin = new PlatformLogin(this.road, this)
    this.fillServerList()
    this.wireForm()
    this.wireNotices()
  }

  protected override doShown() {
    const view = this.contentPane
    SoundManager.play('Login')
    EventManager.regEvent(EventType.ConnectResult, ok => this.road.onConnectResult(ok), this)
    // `onKey` is a field and not a method, so `doHide` removes the very function that was added
    // here.
    document.addEventListener('keydown', this.onKey)
    view.m_accountInput.text = LocalData.game.lastAccount
    // The way for newcomers shows only while no last account is stored.
    view.m_newcomer.visible = !LocalData.game.lastAccount
    view.m_login.visible = !loginCtrl.platform.hasSdk()
    view.m_float.play({ times: -1 })
    // A successful login leaves the buttons busy, so the next showing after a logout has to free
    // them.
    this.setBusy(false)
    if (loginCtrl.platform.hasSdk()) this.platformLogin.awaitPlatform(this.params?.loginType ?? LoginType.login)
  }

  protected override doHide() {
    document.removeEventListener('keydown', this.onKey)
    this.contentPane.m_passwordInput.text = ''
  }

  /**
   * The values are IDs and the default is a position. The two agree because each entry's ID is its
   * place in the list: index 11 selects ID "11".
   */
  private fillServerList() {
    const list = this.contentPane.m_serverList
    list.values = loginData.getServerIDs()
    list.choices = list.values.map(id => loginData.getServerInfoByID(id)!.name)
    list.selectedIndex = loginData.getDefaultServerIdx()
  }

  private wireForm() {
    const { m_accountInput, m_passwordInput, m_togPWD, m_btnLogin, m_btnRegister, m_newcomer } = this.contentPane
    m_accountInput.next = m_passwordInput
    m_passwordInput.onSubmit = m_btnLogin.onTap = () => this.submit()
    m_newcomer.onTap = m_btnRegister.onTap = () => this.openRegister()
    m_togPWD.onChange = () => {
      m_passwordInput.password = !m_togPWD.selected
    }
  }

  private wireNotices() {
    const { m_btnComplain, m_btnNotice, m_btnGM, m_btnPlayTips, m_btnAgree } = this.contentPane
    const { playTips, agreement, agreementTitle } = CommonText.Login
    m_btnComplain.onTap = () => UIManager.openWin(WinType.Complain)
    m_btnNotice.onTap = () => UIManager.openWin(WinType.Notice)
    m_btnGM.onTap = () => UIManager.openWin(WinType.GMWin)
    m_btnPlayTips.onTap = () => showText(playTips)
    m_btnAgree.onTap = () => showText(agreement, agreementTitle)
  }

  /** Enter works outside the fields too, as after ticking the agreement. */
  private readonly onKey = ({ key, target, repeat }: KeyboardEvent) => {
    // A held key counts once. Enter inside a field has that field as its target and is left to
    // `onSubmit`, or one press would submit twice.
    if (key !== 'Enter' || repeat || target !== document.body) return
    // With another window on top, Enter is not meant for this form.
    if (this.contentPane.m_login.visible && UIManager.isTopWin(WinType.LoginWin)) this.submit()
  }

  /**
   * The road has two parts, the connection to the login service and then the login itself. An
   * error in either reaches the same `done`, which frees the buttons.
   */
  private submit() {
    const { m_accountInput, m_passwordInput, m_togAgree, m_btnLogin, m_remind } = this.contentPane
    // A phone's keyboard puts a blank behind a word that it has suggested.
    const [account, password] = [m_accountInput.text.trim(), m_passwordInput.text]
    // Enter gets here even while the button is disabled; without this line a second attempt would
    // start beside the first.
    if (!m_btnLogin.enabled) return
    if (!account) return toast(CommonText.Login.accountEmpty)
    if (!m_togAgree.selected) {
      m_remind.play()
      return toast(CommonText.Login.agreementSelect)
    }
    this.setBusy(true)
    // Only an error frees the buttons: after a success they stay busy while the game opens.
    const done = attemptEnd(error => error && this.setBusy(false))
    this.road.connectLogin(error => (error ? done(error) : this.road.loginGame(account, password, done)))
  }

  private openRegister() {
    const { m_login, m_btnLogin } = this.contentPane
    // `setBusy` does not touch the newcomer's button, so a running attempt has to be noticed here.
    if (!m_login.visible || !m_btnLogin.enabled) return
    UIManager.openWin(
      WinType.Register,
      {
        register: (account, password, done) => this.register(account, password, attemptEnd(done)),
        // Not called after a success: the form then stays hidden until `doShown` decides anew.
        close: () => {
          m_login.visible = true
        },
      },
      () => {
        m_login.visible = false
      },
    )
  }

  /**
   * Registers and goes straight on to log in. Say the answer for "anna" is lost: the error has
   * code 0, the form is remembered and the player is told. The next tap brings `nameTaken`, but
   * the form is the remembered one, so the account is the player's own and the login goes ahead.
   * With another password the form differs, and the refusal stands.
   */
  private register(account: string, password: string, done: Done) {
    // The register window lets no blank into an account or a password, so two different pairs
    // never give the same text.
    const form = `${account} ${password}`
    const logIn: Done = (error, code) => {
      // `nameTaken` proves nothing about who owns the name, so it must not overwrite the
      // remembered form.
      if (code !== nameTaken) this.registered = form
      if (error && (code !== nameTaken || form !== this.registered)) done(error, code)
      else this.road.loginGame(account, password, done)
    }
    this.road.connectLogin(error => (error ? done(error) : loginCtrl.regAccount(account, password, logIn)))
  }

  /**
   * The login button's `enabled` is also the lock that `submit` and `openRegister` check.
   */
  private setBusy(isBusy: boolean) {
    const { m_btnLogin, m_btnRegister } = this.contentPane
    m_btnLogin.enabled = m_btnRegister.touchable = !isBusy
    m_btnLogin.title = isBusy ? CommonText.Login.loggingIn : CommonText.Login.logIn
  }
}

/** A refusal has shown its reason already; silence and a lost connection have not. */
const attemptEnd =
  (done: (error?: Error) => void): Done =>
  (error, errorCode) => {
    // The form is released first, then the connection of the failed attempt is closed, so the next
    // one starts with a new socket.
    done(error)
    if (error) NetManger.closeSocket()
    // Compared with 0 exactly: a player who gave up has no code at all and needs no message.
    if (error && errorCode === 0) toast(CommonText.Login.noAnswer)
  }

function showText(content: string, title?: string) {
  UIManager.openWin(WinType.NotifyWin, { title, content, align: 'left', sure() {} })
}

/**
 * Where no app answers, only the game's own line remains.
 */
function versions() {
  const app = BridgeMgr.hasHandler('app.version') ? `\napp:${BridgeMgr.callHandler('app.version')} ` : ''
  return `${app}\ngame:${GameVersion}`
}
