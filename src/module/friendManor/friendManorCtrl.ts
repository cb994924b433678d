/** Takes the player to other villages and home again. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node } from '../../engine/index.ts'
import { mapCtrl } from '../../map/mapCtrl.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { loadingCtrl } from '../loading/loadingCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { friendManorData } from './friendManorData.ts'

/** The cover is drawn before the village is built, which takes a while. */
const FRAMES_TO_COVER = 5

class VisitController {
  /** Whose villages the player is on the way to: one journey after the other. */
  private journeys: number[] = []
  private cover?: Node

  init() {
    this.journeys = []
    this.uncover()
    NetManger.addMsgListener(SCProtos.GameVisitCount, this.recvGameVisitCount, this)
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

  /** Picks up one gift. */
  reqGameVisitDraw(roleId: number, awardId: number, onSuccess?: () => void) {
    NetManger.send(CSProtos.GameVisitDraw, { roleId, awardId }, reply => {
      if (reply.errorCode) return
      friendManorData.resetAwardList(friendManorData.getAwardList().filter(id => id !== reply.awardId))
      const rewards = reply.itemData.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum }))
      if (rewards.length > 0) UIManager.openWin(WinType.RewardTips, rewards)
      onSuccess?.()
    })
  }

  reqGameVisitCount() {
    NetManger.send(CSProtos.GameVisitCount, {}, this.recvGameVisitCount, this)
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

  /** Until both answers are there, the player stays where the map says. */
  private askForVillage(roleId: number) {
    const stay = () => this.arrive()
    const askForGifts = (village: Proto.Game.G2C_GameRoleData) => {
      if (village.errorCode) return stay()
      const enter = ({ errorCode, awardList }: Proto.Game.G2C_GameVisitData) => {
        if (errorCode) return stay()
        friendManorData.enter(village, awardList)
        this.showVillage(roleId)
      }
      NetManger.send(CSProtos.GameVisitData, { roleId }, enter, this, stay)
    }
    NetManger.send(CSProtos.GameRoleData, { roleId }, askForGifts, this, stay)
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
