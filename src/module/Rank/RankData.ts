/** The ranking as the server last told it, and when its seasons run, by the server's clock and calendar. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { latestSeason } from '../../../rules/rank.ts'
import type { PacesetterRewardRow } from '../../../tables/generated/Tables.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'

class Ranking {
  /** What the main screen was last told; absent before the first time. */
  isOpen?: boolean
  /** Of the season that runs, or else of the last one. */
  mRankInfo?: Proto.Rank.G2C_RankData

  init() {
    this.isOpen = undefined
    this.mRankInfo = undefined
  }

  get myPoints() {
    return this.mRankInfo?.score ?? 0
  }

  /** The prizes by rank. */
  getRankEndDatas() {
    return this.rowsOfType('PacesetterRankReward').sort((a, b) => a.sort_start - b.sort_start)
  }

  /** The lowest that is paid. */
  getLastRank() {
    return this.getRankEndDatas().at(-1)?.sort_end ?? 0
  }

  /** What earns points. */
  getPtInfoData() {
    return this.rowsOfType('PacesetterCredits')
  }

  /** The player's milestones. */
  getPointsDatas(): PacesetterRewardRow[] {
    const { buildLevel = 0 } = this.mRankInfo ?? {}
    const rows = this.rowsOfType('PacesetterReward')
    const level = Math.min(buildLevel, Math.max(...rows.map(row => row.level)))
    return rows.filter(row => row.level === level).sort((a, b) => a.credits - b.credits)
  }

  getIsGotReward(id: number) {
    return this.mRankInfo?.awardList.includes(id) ?? false
  }

  addGotRewardId(id: number) {
    if (!this.getIsGotReward(id)) this.mRankInfo?.awardList.push(id)
  }

  canClaim({ id, credits }: PacesetterRewardRow) {
    return credits <= this.myPoints && !this.getIsGotReward(id)
  }

  getInfoOfRank(rank: number) {
    return this.mRankInfo?.rankInfo.find(info => info.rank === rank)
  }

  /** In milliseconds; 0 while no season runs. Rewards can be claimed for an hour longer. */
  getRankTimeEndTime(withGrace = false) {
    const { serverTime, today } = TimeManager
    const season = latestSeason(setting('rankSeasons'), today, serverTime)
    const end = (withGrace ? season?.closing : season?.end) ?? 0
    return serverTime <= end ? end * 1000 : 0
  }

  checkOpen() {
    return this.getRankTimeEndTime(true) > 0
  }

  /** Whether its window is to open by itself now. */
  canShowWin() {
    return mainData.isFuncUnlock(FuncEnum.Rank) && mainData.isFirstTimeToday('rankDay') && this.checkOpen()
  }

  private rowsOfType<Name extends 'PacesetterCredits' | 'PacesetterReward' | 'PacesetterRankReward'>(name: Name) {
    const rows = Object.values(ConfigManager.getConfig(name) ?? {})
    return rows.filter(row => row.type === this.mRankInfo?.rankType)
  }
}

export const RankData = new Ranking()
