/** The first view: offers an update if the app has one, else preloads the game's data and hands over. */
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { ProtobufManager } from '../../core/ProtobufManager.ts'
import { ResManager } from '../../core/ResManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Audio, Component, Fonts, Label, type Node, Platform } from '../../engine/index.ts'
import { loadingBG } from './loadingBG.ts'
import { loadingUpdate } from './loadingUpdate.ts'
import { Splash } from './Splash.ts'
import { showProgress } from './showProgress.ts'

const RETRIES = 4

export class loadingView extends Component {
  callback?: () => unknown
  /** Called when the player goes on with the version that is there. */
  onVersionKept?: () => void
  private _retry = 0
  private updater!: loadingUpdate

  override onLoad() {
    this.part('list_bg').addComponent(loadingBG)
    showProgress(this.part('progress'), 0)
    this.updater = new loadingUpdate((done, total) => this.showDownload(done, total))
  }

  override start() {
    Splash.hide()
    performance.mark('loading')
    this.updater.checkUpdate((error, needUpdate) => {
      if (error) Log.log(error.message)
      if (needUpdate) this.offerUpdate()
      else this.preload()
    })
  }

  private preload() {
    this.onVersionKept?.()
    const progress = this.part('progress')
    ResManager.preloadAllRes(this.handOver, this, (done, total) => showProgress(progress, done / total))
    // The line would be idle while tables and map are being read.
    ResManager.loadPackage('Login', () => {})
    void UIManager.preloadWins([WinType.LoginWin, WinType.TipsMsg])
  }

  private async handOver() {
    performance.mark('preloaded')
    // Only now: the music weighs as much as the whole preload.
    SoundManager.play('Login')
    try {
      const nextScreen = this.callback?.()
      if (nextScreen instanceof Promise) await nextScreen
      this.node.parent?.destroy()
      Splash.ready()
      // While the player types. What does not come now is asked for again when he connects.
      ProtobufManager.load().catch(Log.w)
      void Fonts.loadAll()
      void ConfigManager.readAll()
    } catch (error) {
      Splash.fail(error)
    }
  }

  private offerUpdate() {
    showPrompt(this.part('tips'), CommonText.Update.offer.format(this.updater.getTotalSizeStr()), () => {
      this.part('updating').active = true
      this.part('progress/percent').active = true
      this.showDownload(0, 1)
      this.updater.update(error => this.onUpdateOver(error))
    })
  }

  private showDownload(done: number, total: number) {
    showProgress(this.part('progress'), done / total)
    const text = `${this.updater.getDownloadedSizeStr()}/${this.updater.getTotalSizeStr()}`
    this.part('progress/percent').getComponent(Label)!.text = text
  }

  private onUpdateOver(error: Error | null) {
    if (error) Log.log(error.message)
    if (error && this._retry < RETRIES) {
      this._retry++
      showPrompt(this.part('tips'), CommonText.Update.retry, () => this.updater.retry())
    } else {
      this.part('updating').active = false
      TimerManager.scheduleOnce(this.restart, this, 1)
    }
  }

  private restart() {
    Audio.stopAll()
    Platform.restart()
  }

  private part(path: string) {
    return this.node.find(path)!
  }
}

/** Asks a question on the panel of the loading view. Who says no leaves the game. */
function showPrompt(panel: Node, question: string, confirm: () => void) {
  panel.find('desc')!.getComponent(Label)!.text = question
  panel.find('btnCancel/Background/Label')!.getComponent(Label)!.text = CommonText.Update.leave
  bind(panel, 'btnOk', confirm)
  bind(panel, 'btnCancel', () => Platform.exit())
  panel.active = true
}

function bind(panel: Node, name: string, action: () => void) {
  const button = panel.find(name)!
  button.off('click')
  button.on('click', () => {
    panel.active = false
    action()
  })
}
