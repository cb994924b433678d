/** The last steps into the game, once the first loads have come: the clock, then the village and its window behind a cover. */
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { guarded, type Node, Platform } from '../../../engine/index.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { whenVillageIsDrawn } from '../../../map/whenVillageIsDrawn.ts'
import { loadingCtrl } from '../../loading/loadingCtrl.ts'
import { loginData } from '../../login/loginData.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { preloadWindows } from './preloadWindows.ts'

const CLOCK_TRIES = 3
const COVER_FRAMES = 5

export class Entrance {
  private stage: 'outside' | 'covered' | 'opening' | 'inside' | 'cancelled' = 'outside'
  private cover?: Node

  /** Whether the login window has gone. */
  get isPassed() {
    return this.stage !== 'outside' && this.stage !== 'cancelled'
  }

  enter(triesLeft = CLOCK_TRIES) {
    if (this.stage !== 'outside') return
    if (triesLeft === 0) return mainCtrl.failFirstLoad()
    mainCtrl.requestSystemTime(
      () => this.leaveLogin(),
      () => this.enter(triesLeft - 1),
    )
  }

  /** The main window's code may have been lost together with the connection. */
  resume() {
    if (this.stage === 'opening') this.openMainWin()
  }

  /** A clock request that still waits in the queue no longer leads into the game. */
  cancel() {
    this.stage = 'cancelled'
    this.removeCover()
  }

  private leaveLogin() {
    if (this.stage !== 'outside') return
    this.stage = 'covered'
    UIManager.closeWin(WinType.LoginWin)
    this.cover = loadingCtrl.createLoadMapBg()
    TimerManager.scheduleOnceByFrame(this.showGame, this, COVER_FRAMES)
  }

  private showGame() {
    this.stage = 'opening'
    // Whatever fails in the village, the player gets the main window and with it the way out.
    guarded(showVillage)
    this.openMainWin()
    TimerManager.scheduleOnceByFrame(this.uncover, this, COVER_FRAMES)
    TimerManager.scheduleForver(this.watchMainWin, this, 1, 1)
  }

  /** A browser does not fetch a script again that has failed once, so only a new start helps. */
  private watchMainWin() {
    const isOpening = this.stage === 'opening'
    if (isOpening && (UIManager.getWin(WinType.MainWin) || !NetManger.isConnected())) return
    TimerManager.unscheduleForTarget(this, this.watchMainWin)
    if (!isOpening) return
    const content = CommonText.Tips.reconnectFailed
    UIManager.openWin(WinType.NotifyWin, { content, blank: false, sure: () => Platform.restart() })
  }

  private openMainWin() {
    UIManager.openWin(WinType.MainWin, undefined, () => {
      this.stage = 'inside'
    })
  }

  private uncover() {
    whenVillageIsDrawn(() => {
      this.removeCover()
      void preloadWindows()
    })
  }

  private removeCover() {
    if (this.cover?.isValid) this.cover.destroy()
    this.cover = undefined
  }
}

function showVillage() {
  mapMgr.createMap()
  mapMgr.enterManor(loginData.roleId)
}
