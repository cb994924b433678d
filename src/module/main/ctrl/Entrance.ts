/** The way into the game: the first loads, then the clock, then the village and its window behind a cover. */
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { LocalData } from '../../../core/LocalData.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { Engine, guarded, type Node, Platform } from '../../../engine/index.ts'
import { areaCtrl } from '../../../map/area/areaCtrl.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { BuildingCtrl } from '../../building/BuildingCtrl.ts'
import { CardCtrl } from '../../card/CardCtrl.ts'
import { friendCtrl } from '../../friend/friendCtrl.ts'
import { friendManorCtrl } from '../../friendManor/friendManorCtrl.ts'
import { fruitTreeCtrl } from '../../fruittree/fruitTreeCtrl.ts'
import { GiftBagCtrl } from '../../giftBag/GiftBagCtrl.ts'
import { loadingCtrl } from '../../loading/loadingCtrl.ts'
import { loginData } from '../../login/loginData.ts'
import { TrainCrtl } from '../../train/TrainCrtl.ts'
import { failFirstLoad } from '../firstLoads.ts'
import type { PlayerController } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { preloadWhenIdle } from './preloadWindows.ts'

const CLOCK_TRIES = 3
const COVER_FRAMES = 5

export class Entrance {
  private stage: 'outside' | 'covered' | 'opening' | 'inside' | 'cancelled' = 'outside'
  private cover?: Node

  constructor(private readonly player: PlayerController) {}

  /** Whether the login window has gone. */
  get isPassed() {
    return this.stage !== 'outside' && this.stage !== 'cancelled'
  }

  /** As soon as the game server is reached. Building store, tasks and other features ask by themselves on `AccessGame`. */
  sendFirstRequests(roleId: number, token: string) {
    this.player.requestPlayerInfo(roleId, token, (error, code) => {
      if (error) failFirstLoad(CSProtos.PlayerInfo, code)
    })
    BuildingCtrl.preGetProductQueueList()
    areaCtrl.requestAreaList()
    friendCtrl.reqFriendData()
    friendCtrl.reqFreindLikeList()
    this.player.reqGameLikeValue()
    friendManorCtrl.reqGameVisitCount()
    CardCtrl.reqCardData()
    CardCtrl.CardUp()
    GiftBagCtrl.reqTimegiftList()
    fruitTreeCtrl.reqGoldTreeData()
    TrainCrtl.requestTrainGetData()
    friendCtrl.reqFriendCardList()
    this.askForCommunityGift()
  }

  enter(triesLeft = CLOCK_TRIES) {
    if (this.stage !== 'outside') return
    if (triesLeft === 0) return this.player.endEntering()
    this.player.requestSystemTime(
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

  /** The gift may have been drawn on another device. */
  private askForCommunityGift() {
    const code = mainData.getQQExchangeCode()
    if (!code || !mainData.checkQQOpen()) return
    this.player.queryCodeStatus(code, canRedeem => {
      if (!canRedeem) LocalData.user.exchangedCode.push(code)
    })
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
    mapMgr.whenVillageIsDrawn(() => {
      this.removeCover()
      // The pictures of loading view and login are as large as those of the village.
      Engine.dropUnseen()
      void preloadWhenIdle()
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
