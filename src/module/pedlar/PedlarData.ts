/** The pedlars in their slots and the energy for price rises, as the server last sent them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { dealTerms, refillPrice } from '../../../rules/pedlar.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH2 } from '../../map/build/buildDefine.ts'
import { cardBonusIn } from '../building/cardAtWork.ts'
import { ownStanding } from '../building/ownStanding.ts'
import { mainData } from '../main/mainData.ts'
import { MainBuildingData } from '../mainBuilding/MainBuildingData.ts'
import { getConsumeDiamondMaxTimes, getPedlarTalkingConf, getPeopleConf } from './pedlarTables.ts'

type Pedlar = Proto.Pedlar.Pedlar

const LOCKED_SLOT = 0
/** The one pedlar whose portrait moves. */
const ANIMATED_PERSON = 10026

class PedlarModel {
  energy = 0
  /** Refills that diamonds have paid today. */
  times = 0
  freeRecoverTimes = 0
  /** The pedlar whom the deal window showed last, for the guide. */
  showingId = 0
  private readonly pedlars = new Map<number, Pedlar>()
  /** When the next one comes to a slot that pauses. */
  private readonly pauses = new Map<number, Proto.Pedlar.PedlarCd>()
  /** When a pedlar reaches his stand. The client alone knows. */
  private readonly arrivals = new Map<number, Proto.Pedlar.PedlarCd>()

  init() {
    this.pedlars.clear()
    this.pauses.clear()
    this.arrivals.clear()
    this.energy = 0
    this.times = 0
    this.freeRecoverTimes = 0
  }

  /** Replaces who is there and which slots pause. */
  initPedlarData(record?: Proto.Pedlar.PedlarData | null) {
    if (!record) return
    this.energy = record.energy
    this.times = record.recoverTimes
    this.freeRecoverTimes = record.freeRecoverTimes
    this.pedlars.clear()
    this.pauses.clear()
    for (const pedlar of record.pedlarList ?? []) this.updatePedlarData(pedlar.id, pedlar)
    for (const { id, time } of record.cdList ?? []) this.updatePedlarCdData(id, time)
  }

  // Slots

  getAllPedlarKeys() {
    return [...this.pedlars.keys()]
  }

  getPedlarData(id: number) {
    return this.pedlars.get(id)
  }

  updatePedlarData(id: number, pedlar: Pedlar) {
    this.pauses.delete(id)
    this.pedlars.set(id, pedlar)
  }

  removePedlarData(id: number) {
    this.pedlars.delete(id)
  }

  getPedlarCdData(id: number) {
    return this.pauses.get(id)
  }

  /** The earliest first. */
  getAddPedlarCdArr() {
    return [...this.pauses.values()].sort((a, b) => a.time - b.time)
  }

  updatePedlarCdData(id: number, time: number) {
    this.pauses.set(id, { id, time })
  }

  getPedlarArriveCdData(id: number) {
    return this.arrivals.get(id)
  }

  updatePedlarArriveCdData(id: number, time: number) {
    this.arrivals.set(id, { id, time })
  }

  /** For one who is about to set off. An arrival that is still to come is not moved. */
  calArriveTime(id: number, offset = 0) {
    const now = TimeManager.serverTime
    if ((this.getPedlarArriveCdData(id)?.time ?? 0) > now) return
    const walk = setting('pedlarWalkingTime')
    this.updatePedlarArriveCdData(id, now + walk + offset)
  }

  /** The tea booth's rows: who is there, then the slots that pause, then 0 for one that is still locked. */
  getAllPedlarIds() {
    const present = this.getAllPedlarKeys().sort((a, b) => a - b)
    const pausing = this.getAddPedlarCdArr().filter(({ time }) => time > TimeManager.serverTime)
    const locked = this.getNextIncreaseCountLvl() === mainData.playerInfo.level.value ? [] : [LOCKED_SLOT]
    return [...present, ...pausing.map(({ id }) => id), ...locked]
  }

  /** The player's own level when no further slot will open. */
  getNextIncreaseCountLvl() {
    const current = mainData.playerInfo.level.value
    const rows = mainData.getAllLvConf() ?? {}
    for (let level = current; rows[level]; level++) if (rows[level].pedlar > rows[current].pedlar) return level
    return current
  }

  /** The tea booth. */
  getCurPedlarBuildData() {
    return buildData.getBuildDataByCfgBuilding(BUILD_NO_TEABOOTH2)
  }

  // One pedlar

  /** Also true when the pedlar has gone. */
  checkLackMaterials(id: number) {
    return this.getLackMaterials(id) !== undefined || !this.pedlars.has(id)
  }

  /** The first good of which the player holds too few. */
  getLackMaterials(id: number) {
    const pedlar = this.getPedlarData(id)
    if (!pedlar) Log.log('没有该货郎')
    return pedlar?.itemList.find(({ itemNo, itemNum }) => mainData.getMyItemCount(itemNo) < itemNum)
  }

  /** What he pays now and what a rise costs, by the rule that the server pays by. */
  getDealTerms(id: number) {
    const booth = this.getCurPedlarBuildData()
    return dealTerms(ConfigManager.getConfig('Global')!, this.getPedlarData(id) ?? { gold: 0, goldUp: 0 }, {
      card: (booth && cardBonusIn(booth.buildId)) || undefined,
      villageRows: ownStanding().rows,
    })
  }

  getExpireTime(id: number) {
    return this.getPedlarData(id)?.expire ?? 0
  }

  getExpireCountDown(id: number) {
    return Math.max(0, this.getExpireTime(id) - TimeManager.serverTime)
  }

  getPedlarTalkPeople(id: number) {
    const talkId = this.getPedlarData(id)?.talkId
    return talkId ? getPedlarTalkingConf(talkId)?.people : undefined
  }

  getPedlarHalfPhoto(id: number) {
    return this.personOf(id)?.photo
  }

  getPedlarImage(id: number) {
    return this.personOf(id)?.image
  }

  getPedlarSound(id: number) {
    return this.personOf(id)?.music
  }

  isSpineHalfNode(id: number) {
    return this.getPedlarTalkPeople(id) === ANIMATED_PERSON
  }

  // Energy

  getConsumeAllDiamondTimesDone() {
    return this.times >= getConsumeDiamondMaxTimes()
  }

  getCurConsumeDiamond() {
    return refillPrice(setting('pedlarRefillPrices'), this.times)
  }

  /** Energy comes back up to this; refills can pass it. */
  getSuperriorLimitEnergy() {
    return MainBuildingData.getCurLvMainHouseCfg()?.energy ?? 0
  }

  get isEnergyFull() {
    return this.energy >= this.getSuperriorLimitEnergy()
  }

  private personOf(pedlarId: number) {
    const id = this.getPedlarTalkPeople(pedlarId)
    return id ? getPeopleConf(id) : undefined
  }
}

export const PedlarData = new PedlarModel()
