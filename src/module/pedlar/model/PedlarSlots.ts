/** The part of `PedlarData` that holds the slots: who is there, when he reaches his stand, when the next one comes. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { Log } from '../../../core/Log.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { mainData } from '../../main/mainData.ts'

type Pedlar = Proto.Pedlar.Pedlar
type SlotTimes = Map<number, Proto.Pedlar.PedlarCd>

const LOCKED_SLOT = 0

export class PedlarSlots {
  private readonly _pedlarMap = new Map<number, Pedlar>()
  private readonly _cdMap: SlotTimes = new Map()
  private readonly _arriveCdMap: SlotTimes = new Map()

  init() {
    this._pedlarMap.clear()
    this._cdMap.clear()
    this._arriveCdMap.clear()
  }

  getAllPedlarKeys() {
    return [...this._pedlarMap.keys()]
  }

  getPedlarData(id: number) {
    return this._pedlarMap.get(id)
  }

  updatePedlarData(id: number, pedlar: Pedlar) {
    this._cdMap.delete(id)
    this._pedlarMap.set(id, pedlar)
  }

  removePedlarData(id: number) {
    this._pedlarMap.delete(id)
  }

  getPedlarCdData(id: number) {
    return this._cdMap.get(id)
  }

  /** The earliest first. */
  getAddPedlarCdArr() {
    return [...this._cdMap.values()].sort((a, b) => a.time - b.time)
  }

  updatePedlarCdData(id: number, time: number) {
    setTime(this._cdMap, id, time)
  }

  getPedlarArriveCdData(id: number) {
    return this._arriveCdMap.get(id)
  }

  updatePedlarArriveCdData(id: number, time: number) {
    setTime(this._arriveCdMap, id, time)
  }

  /** Also true when the pedlar has gone. */
  checkLackMaterials(id: number) {
    return this.getLackMaterials(id) !== undefined || !this._pedlarMap.has(id)
  }

  /** The first good of which the player holds too few. */
  getLackMaterials(id: number) {
    const pedlar = this.getPedlarData(id)
    if (!pedlar) Log.log('没有该货郎')
    return pedlar?.itemList.find(({ itemNo, itemNum }) => mainData.getMyItemCount(itemNo) < itemNum)
  }

  getExpireTime(id: number) {
    return this.getPedlarData(id)?.expire ?? 0
  }

  getExpireCountDown(id: number) {
    return Math.max(0, this.getExpireTime(id) - TimeManager.serverTime)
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
}

function setTime(times: SlotTimes, id: number, time: number) {
  times.set(id, Object.assign(times.get(id) ?? { id }, { time }))
}
