/** Asks for the season, claims milestones, and brings the ranking to the player's notice. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum, WinAutoIndex } from '../main/mainDefine.ts'
import { RankData } from './RankData.ts'

const CHECK_EVERY = 2

class RankController {
  init() {
    TimerManager.unscheduleForTarget(this)
    EventManager.regEvent(EventType.AccessGame, this.reload, this)
    EventManager.regEvent(EventType.EnterMain, this.showRankWin, this)
    NetManger.addMsgListener(SCProtos.RankScoreUpdate, this.recvRankScoreUpdate, this)
  }

  reload() {
    this.reqRankData()
  }

  reqRankData() {
    ask(CSProtos.RankData, {}, { accepted: season => this.recvRankData(season) })
  }

  reqRankDraw(id: number) {
    const { reward = [] } = RankData.getPointsDatas().find(row => row.id === id) ?? {}
    const accepted = () => {
      RankData.addGotRewardId(id)
      this.tellViews()
      UIManager.openWin(WinType.RewardTips, reward)
    }
    const renewed = () => {
      if (RankData.getIsGotReward(id)) UIManager.openWin(WinType.RewardTips, reward)
    }
    ask(CSProtos.RankDraw, { id }, { accepted, refused: () => this.reqRankData(), renewed })
  }

  /** Once a day, while a season runs: with the login, or with the level that opens the ranking. */
  showRankWin() {
    if (RankData.canShowWin()) mainData.addAutoOpenWin(WinType.RankWin, undefined, WinAutoIndex.Rank)
  }

  checkRedPoint() {
    const canClaim = RankData.getPointsDatas().some(row => RankData.canClaim(row))
    const isOn = canClaim && RankData.checkOpen() && mainData.isFuncUnlock(FuncEnum.Rank)
    RedPointManager.update(RedPointType.Rank, isOn)
  }

  private recvRankData(reply: Proto.Rank.G2C_RankData) {
    RankData.mRankInfo = reply
    this.tellViews()
    this.checkRankTimer()
  }

  private recvRankScoreUpdate({ score }: Proto.Rank.G2C_RankScoreUpdate) {
    const { mRankInfo } = RankData
    // A score only rises: the record is of an earlier season, or from before the ranking was unlocked.
    if (!mRankInfo?.buildLevel || score < mRankInfo.score) return this.reqRankData()
    mRankInfo.score = score
    this.tellViews()
  }

  private tellViews() {
    EventManager.sendEvent(EventType.UpdateRankView)
    this.checkRedPoint()
  }

  private checkRankTimer() {
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.checkSeason, this, CHECK_EVERY)
  }

  private checkSeason() {
    const isOpen = RankData.checkOpen()
    if (isOpen === RankData.isOpen) return
    const isNews = RankData.isOpen !== undefined
    RankData.isOpen = isOpen
    EventManager.sendEvent(EventType.UpdateRankIcon, isOpen)
    if (isNews) this.reqRankData()
  }
}

export const RankCtrl = new RankController()
