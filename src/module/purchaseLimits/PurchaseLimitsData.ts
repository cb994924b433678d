/** The packs that are sold in ladders: how many of each were bought, and which one of each ladder is on offer now. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ladderOf, nextPack } from '../../../rules/ladder.ts'
import type { RechargeRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'

export interface LadderOffer {
  conf: RechargeRow
  /** When the ladder begins anew; 0 for one that never does. */
  time: number
  /** Everything in the ladder is bought; this was the last pack. */
  isDone: boolean
}

const DAY = 86400

class PurchaseLimitsModel {
  private readonly counts = new Map<number, number>()
  private readonly renewals = new Map<number, number>()

  init() {
    this.counts.clear()
    this.renewals.clear()
  }

  setChargeData({ limitBuyGift, limitGiftList }: Proto.Recharge.G2C_RechargeData) {
    this.init()
    for (const { id, time } of limitBuyGift) this.renewals.set(id, time)
    for (const { id, count } of limitGiftList) this.counts.set(id, count)
  }

  addTimes(rechargeId: number) {
    this.counts.set(rechargeId, this.getTimes(rechargeId) + 1)
  }

  /** The ladder begins anew. */
  renew(ladder: number, nextRenewal: number) {
    this.renewals.set(ladder, nextRenewal)
    for (const pack of this.ladder(ladder)) this.counts.delete(pack.id)
  }

  getTimes(rechargeId: number) {
    return this.counts.get(rechargeId) ?? 0
  }

  getTime(ladder: number) {
    return this.renewals.get(ladder) ?? 0
  }

  /** One of each ladder, unless it is exhausted and those are not wanted. */
  getPurchaseLimitsDatas(includeDone = true): LadderOffer[] {
    const ladders = new Set(Object.values(this.packs).map(pack => pack.limit_type))
    ladders.delete(0)
    return [...ladders]
      .sort((a, b) => a - b)
      .flatMap(id => {
        const ladder = this.ladder(id)
        const next = nextPack(ladder, pack => this.getTimes(pack.id))
        if (!next && !includeDone) return []
        return { conf: next ?? ladder[ladder.length - 1], time: this.getTime(id), isDone: !next }
      })
  }

  checkOpen() {
    const days = setting('packsOpeningDay')
    const isOpen = TimeManager.serverTime - TimeManager.openTime >= days * DAY
    return isOpen && this.getPurchaseLimitsDatas(false).length > 0
  }

  /** Once a login, until the window is opened. */
  initData() {
    RedPointManager.update(RedPointType.PurchaseLimits, this.getPurchaseLimitsDatas(false).length > 0)
  }

  onOpenWin() {
    RedPointManager.update(RedPointType.PurchaseLimits, false)
  }

  private get packs() {
    return ConfigManager.getConfig('Recharge') ?? {}
  }

  private ladder(id: number) {
    return ladderOf(this.packs, id)
  }
}

export const PurchaseLimitsData = new PurchaseLimitsModel()
