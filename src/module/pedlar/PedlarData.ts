/** The pedlars and the energy for price rises, as the server last sent them; also the way into the `People` table. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { PEDLAR_SETTING, refillPrice } from '../../../rules/pedlar.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TEABOOTH2 } from '../../map/build/buildDefine.ts'
import { mainData } from '../main/mainData.ts'
import { MainBuildingData } from '../mainBuilding/MainBuildingData.ts'
import { PedlarSlots } from './model/PedlarSlots.ts'

/** The one pedlar whose portrait moves. */
const ANIMATED_PERSON = 10026

class PedlarModel extends PedlarSlots {
  readonly getPeopleConf = rowOrTable('People', 0)
  readonly getPedlarTalkingConf = rowOrTable('PedlarTalking', 0)
  energy = 0
  /** Refills that diamonds have paid today. */
  times = 0
  freeRecoverTimes = 0
  /** The pedlar whom the deal window showed last, for the guide. */
  showingId = 0

  override init() {
    super.init()
    this.energy = 0
    this.times = 0
    this.freeRecoverTimes = 0
  }

  /** Adds to what is held: the server says by a push who has left. */
  initPedlarData(record?: Proto.Pedlar.PedlarData | null) {
    if (!record) return
    this.energy = record.energy
    this.times = record.recoverTimes
    this.freeRecoverTimes = record.freeRecoverTimes
    for (const pedlar of record.pedlarList ?? []) this.updatePedlarData(pedlar.id, pedlar)
    for (const { id, time } of record.cdList ?? []) this.updatePedlarCdData(id, time)
  }

  getPedlarTalkPeople(pedlarId: number) {
    const talkId = this.getPedlarData(pedlarId)?.talkId
    return talkId ? this.getPedlarTalkingConf(talkId)?.people : undefined
  }

  getPedlarHalfPhoto(pedlarId: number) {
    return this.personOf(pedlarId)?.photo
  }

  getPedlarImage(pedlarId: number) {
    return this.personOf(pedlarId)?.image
  }

  getPedlarSound(pedlarId: number) {
    return this.personOf(pedlarId)?.music
  }

  isSpineHalfNode(pedlarId: number) {
    return this.getPedlarTalkPeople(pedlarId) === ANIMATED_PERSON
  }

  /** The tea booth. */
  getCurPedlarBuildData() {
    return buildData.getBuildDataByCfgBuilding(BUILD_NO_TEABOOTH2)
  }

  getConsumeAllDiamondTimesDone() {
    return this.times >= this.getConsumeDiamondMaxTimes()
  }

  getCurConsumeDiamond() {
    return refillPrice(refillPrices(), this.times)
  }

  getConsumeDiamondMaxTimes() {
    return refillPrices().length
  }

  /** Energy comes back up to this; refills can pass it. */
  getSuperriorLimitEnergy() {
    return MainBuildingData.getCurLvMainHouseCfg()?.energy ?? 0
  }

  private personOf(pedlarId: number) {
    const id = this.getPedlarTalkPeople(pedlarId)
    return id ? this.getPeopleConf(id) : undefined
  }
}

const refillPrices = () => mainData.getGlobalConf(PEDLAR_SETTING.refillPrices)?.param2 ?? []

export const PedlarData = new PedlarModel()
