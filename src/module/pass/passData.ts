/** The season pass: score, what is claimed, and what each step of it is worth. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { PassType } from '../../../rules/pass.ts'
import type { PassRow, PassTimeRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { PassItemState, PassState, type PassStep } from './passDefine.ts'

/** Reminds who has not bought the pass of its window, once a login. */
const REMINDER = 0

/**
 * Keeps only what the server sent. The state of a reward is worked out on each call from score,
 * purchase and claimed ids, so there is no second copy to bring up to date.
 */
class PassModel {
  isBuy = false
  private score = 0
  private closeTime = 0
  private column = ''
  private readonly rewarded = new Set<number>()
  private isReminding = false

  init() {
    this.isBuy = this.isReminding = false
    this.score = this.closeTime = 0
    this.column = ''
    this.rewarded.clear()
  }

  setData({ prizeList, buyFlag, closeTime, reward, score }: Proto.Pass.G2C_PassData) {
    // Compared before closeTime is overwritten. Data that comes again with the same closing time
    // leaves isReminding alone, so the reminder does not return once the window has been opened.
    const isNewSeason = closeTime !== this.closeTime
    this.isBuy = buyFlag !== 0
    if (isNewSeason) this.isReminding = !this.isBuy
    this.closeTime = closeTime
    this.column = reward
    // updateReward only adds ids, so claims of an earlier season would stay without this.
    this.rewarded.clear()
    this.updateReward(prizeList)
    // Comes last because updateScore refreshes the red points, and these read the purchase, the
    // claims and the reminder set above.
    this.updateScore(score)
  }

  getCountdown() {
    return this.closeTime
  }

  getTotalScore() {
    return this.score
  }

  updateScore(score: number) {
    this.score = score
    this.checkRedPoint()
  }

  updateBuy(isBuy: boolean) {
    this.isBuy = isBuy
    this.checkRedPoint()
  }

  /**
   * Leaves the red points as they are. Whoever calls it has to see to the refresh, as setData does
   * through updateScore.
   */
  updateReward(ids: readonly number[]) {
    for (const id of ids) this.rewarded.add(id)
  }

  /** While the season runs and something is left to be had. */
  isOpen() {
    if (TimeManager.serverTime >= this.closeTime) return false
    return this.getPassCfg().some(row => this.getPassState(row.id) !== PassState.rewarded)
  }

  getPassCfg(): PassRow[] {
    return Object.values(ConfigManager.getConfig('Pass') ?? {})
  }

  getSteps(): PassStep[] {
    const paid = this.getPassCfg().filter(row => row.type === PassType.pass)
    const free = this.getPassCfg().filter(row => row.type === PassType.normal)
    // Ascending by score, because the place in this list becomes the step's number in the window.
    free.sort((a, b) => a.conditions - b.conditions)
    // Each free row needs a paid row with exactly the same conditions. Without one, reading its id
    // throws.
    return free.map(row => ({ normalId: row.id, passId: paid.find(each => each.conditions === row.conditions)!.id }))
  }

  getPassState(id: number) {
    const row = ConfigManager.getConfigByKey('Pass', id)
    if (!row || this.score < row.conditions || (row.type === PassType.pass && !this.isBuy)) return PassState.todo
    return this.rewarded.has(id) ? PassState.rewarded : PassState.finished
  }

  getPassItemState({ normalId, passId }: PassStep) {
    const free = this.getPassState(normalId)
    if (free === PassState.todo) return PassItemState.todo
    if (free === PassState.finished) return PassItemState.finished
    // The state again covers a paid reward that waits as well as one that is not bought. Use
    // claimable to tell them apart.
    return this.getPassState(passId) === PassState.rewarded ? PassItemState.rewarded : PassItemState.again
  }

  /** What can be claimed now, of a step or of the whole season. */
  claimable({ normalId, passId }: PassStep) {
    return [normalId, passId].filter(id => this.getPassState(id) === PassState.finished)
  }

  /** In this season. */
  getPassReward(id: number) {
    return ConfigManager.getConfigByKey('Pass', id)?.[this.column as PassTimeRow['reward']] ?? []
  }

  checkRedPoint() {
    // Every row goes in, with false for those that do not wait. The reminder is added under
    // REMINDER, so no row may use that id.
    const points = new Map(this.getPassCfg().map(({ id }) => [id, this.getPassState(id) === PassState.finished]))
    RedPointManager.update(RedPointType.Pass, Object.fromEntries(points.set(REMINDER, this.isReminding)))
  }

  onWinOpen() {
    this.isReminding = false
    this.checkRedPoint()
  }
}

export const passData = new PassModel()
