/** Takes the player to other villages and home again. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node } from '../../engine/index.ts'
import { mapCtrl } from '../../map/mapCtrl.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { loadingCtrl } from '../loading/loadingCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { friendManorData } from './friendManorData.ts'
import { notePlace } from './notePlace.ts'

/** The cover is drawn before the village is built, which takes a while. */
const FRAMES_TO_COVER = 5

class VisitController {
  /** Whose villages the player is on the way to: one journey after the other. */
  private journeys: number[] = []
  private cover?: Node

  init() {
    this.journeys = []
    this.uncover()
    hear(SCProtos.GameVisitCount, { accepted: reply => this.recvGameVisitCount(reply) })
  }

  reload() {
    this.reqGameVisitCount()
  }

  enterToOtherManor(roleId: number) {
    this.travelTo(roleId)
  }

  backToSelfManor() {
    this.travelTo(loginData.roleId)
  }

  /** For the guide: the kite with this gift. */
  searchGiftObject(target: string) {
    const id = target.includes(':') ? 0 : Number(target)
    return id ? mapCtrl.getGiftObject(id)?.node?.getChildByName('ui') : undefined
  }

  /** Picks up one gift. `onGone` hears that it lies there no more. */
  reqGameVisitDraw(roleId: number, awardId: number, onGone?: () => void) {
    const accepted = (reply: Proto.Game.G2C_GameVisitDraw) => {
      friendManorData.resetAwardList(friendManorData.getAwardList().filter(id => id !== reply.awardId))
      const rewards = reply.itemData.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum }))
      if (rewards.length > 0) UIManager.openWin(WinType.RewardTips, rewards)
      onGone?.()
    }
    // It may have been taken by a tap whose answer was lost: what it was, nobody knows any more.
    const lookAgain = ({ awardList }: Proto.Game.G2C_GameVisitData) => {
      if (friendManorData.getRoleID() === roleId) friendManorData.resetAwardList(awardList)
      if (!awardList.includes(awardId)) onGone?.()
    }
    const look = () => ask(CSProtos.GameVisitData, { roleId }, { accepted: lookAgain })
    const draw = () => ask(CSProtos.GameVisitDraw, { roleId, awardId }, { accepted, refused: look, renewed: look })
    once(`gift ${roleId} ${awardId}`, draw)
  }

  reqGameVisitCount() {
    ask(CSProtos.GameVisitCount, {}, { accepted: reply => this.recvGameVisitCount(reply) })
  }

  recvGameVisitCount({ awardCount }: Proto.Game.G2C_GameVisitCount) {
    friendManorData.setAwardCount(awardCount)
  }

  private travelTo(roleId: number) {
    if (this.journeys.at(-1) === roleId) return
    this.journeys.push(roleId)
    if (this.journeys.length === 1) this.depart()
  }

  private depart() {
    const [roleId] = this.journeys
    if (roleId === undefined) return
    if (roleId !== loginData.roleId) return this.askForVillage(roleId)
    friendManorData.leave()
    this.showVillage(roleId)
  }

  private arrive() {
    this.journeys.shift()
    this.depart()
  }

  /** Until both answers are there, the player stays where the map says; and if he has turned to something else by then. */
  private askForVillage(roleId: number) {
    const isStillHere = notePlace(mapMgr.modes)
    const failed = () => this.arrive()
    const askForGifts = (village: Proto.Game.G2C_GameRoleData) => {
      const accepted = ({ awardList }: Proto.Game.G2C_GameVisitData) => {
        if (!isStillHere()) return this.arrive()
        friendManorData.enter(village, awardList)
        this.showVillage(roleId)
      }
      ask(CSProtos.GameVisitData, { roleId }, { accepted, failed })
    }
    ask(CSProtos.GameRoleData, { roleId }, { accepted: askForGifts, failed })
  }

  private showVillage(roleId: number) {
    this.cover = loadingCtrl.createLoadMapBg()
    const build = () => {
      mapMgr.enterManor(roleId)
      mapMgr.whenVillageIsDrawn(() => {
        this.uncover()
        if (friendManorData.isInFriendManor()) EventManager.sendEvent(EventType.EnterManorFinish)
        this.arrive()
      })
    }
    TimerManager.scheduleOnceByFrame(build, this, FRAMES_TO_COVER)
  }

  private uncover() {
    if (this.cover?.isValid) this.cover.destroy()
    this.cover = undefined
  }
}

export const friendManorCtrl = new VisitController()
