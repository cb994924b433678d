/** Rewards that the server has paid although no answer came: they are shown as taken, and nothing else waits for them. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { MailState } from '../../rules/mail.ts'
import { HELP_STATUS, helpOf } from '../../server/features/helpTask.ts'
import { creditPurchase } from '../../server/features/recharge/offers.ts'
import { cabinetOf } from '../../server/features/story.ts'
import { talksOf } from '../../server/features/talks.ts'
import { WinType } from '../../src/core/Define.ts'
import { LocalData } from '../../src/core/LocalData.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { AccumulativeCtrl } from '../../src/module/accumulative/AccumulativeCtrl.ts'
import { accumulativeData } from '../../src/module/accumulative/accumulativeData.ts'
import { AccumulativeGiftState } from '../../src/module/accumulative/accumulativeDefine.ts'
import { MailCtrl } from '../../src/module/mail/MailCtrl.ts'
import { MailData } from '../../src/module/mail/MailData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { mallCtrl } from '../../src/module/mall/mallCtrl.ts'
import { mallData } from '../../src/module/mall/mallData.ts'
import { MonthlyCardCtrl } from '../../src/module/monthlyCard/MonthlyCardCtrl.ts'
import { MonthlyCardData } from '../../src/module/monthlyCard/MonthlyCardData.ts'
import { passCtrl } from '../../src/module/pass/passCtrl.ts'
import { passData } from '../../src/module/pass/passData.ts'
import { PassState } from '../../src/module/pass/passDefine.ts'
import { RankCtrl } from '../../src/module/Rank/RankCtrl.ts'
import { RankData } from '../../src/module/Rank/RankData.ts'
import { SignInCtrl } from '../../src/module/SignIn/SignInCtrl.ts'
import { SignInData } from '../../src/module/SignIn/SignInData.ts'
import { storylineCtrl } from '../../src/module/storyline/storylineCtrl.ts'
import { storylineData } from '../../src/module/storyline/storylineData.ts'
import { EventTriggerType } from '../../src/module/storyline/storylineDefine.ts'
import { taskCtrl } from '../../src/module/task/taskCtrl.ts'
import { taskData } from '../../src/module/task/taskData.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, staging } from '../../tools/client/staging.ts'
import { accessGame, arrange, first, type Line } from './accessGame.ts'

const [CARD, WEEK_GIFT, CAKE] = [10, 100, 3]
const THING = Object.values(tables.ShowcaseItem)[0].id
const [FIRST_STEP] = Object.values(tables.Pass).filter(row => row.type === 1)
const [FIRST_TOTAL] = Object.values(tables.TotalRecharge)
const GIFT_TALK = Object.values(tables.EventTalking).find(row => row.reward.length > 0)!
const TALK = { id: 77, type: EventTriggerType.random, eid: GIFT_TALK.id, card: [], partner: 0 }
const [WHEAT, HELP, HELP_AWARD] = [10030002, 1001, 81]

interface Claim {
  claim(): void
  isTaken(): boolean
  /** What tells the player of the reward, if more than his stock does. */
  news?: (game: Game) => number
  /** With a ticket. */
  isPaidByAd?: boolean
}

type Game = Awaited<ReturnType<typeof accessGame>>

const rewardWindows = (game: Game) => game.windows(WinType.RewardTips).length
const onGift = vi.fn()
const onEnd = vi.fn()
const onThanks = vi.fn()

const CLAIMS: Partial<Record<keyof typeof CSProtos, Claim>> = {
  MailDraw: {
    claim: () => MailCtrl.requestMailDraw([1]),
    isTaken: () => MailData.getMailData(1)?.mailState === MailState.Recv,
    news: rewardWindows,
  },
  RechargeMcardDraw: {
    claim: () => MonthlyCardCtrl.reqMcardDraw(CARD),
    isTaken: () => MonthlyCardData.getMCardInfo(CARD)?.drawState === 1,
    news: rewardWindows,
  },
  PassReward: {
    claim: () => passCtrl.reqReward([FIRST_STEP.id]),
    isTaken: () => passData.getPassState(FIRST_STEP.id) === PassState.rewarded,
    news: rewardWindows,
  },
  ActivityDraw: {
    claim: () => AccumulativeCtrl.reqGiftReward(FIRST_TOTAL.id, onGift),
    isTaken: () => accumulativeData.getAccumulativeState(FIRST_TOTAL) === AccumulativeGiftState.rewarded,
    news: () => onGift.mock.calls.length,
  },
  RechargeWeekDraw: {
    claim: () => mallCtrl.reqWeekGiftDraw(WEEK_GIFT),
    isTaken: () => mallData.getWeekGift(WEEK_GIFT)?.state === 1,
  },
  StorylineCabinetItemDraw: {
    claim: () => storylineCtrl.reqCabinetItemReward(THING, onEnd),
    // The next story waits for the end of each claim.
    isTaken: () => !storylineData.isRewardWaiting(THING) && onEnd.mock.calls.length > 1,
    news: rewardWindows,
  },
  SignDay: {
    claim: () => SignInCtrl.requestSignDay(),
    isTaken: () => SignInData.getSignInAlready(),
    news: rewardWindows,
  },
  SignDrawAd: {
    isPaidByAd: true,
    claim: () => SignInCtrl.requestSignDrawAd(1),
    isTaken: () => !SignInData.hasExtra(1),
    news: rewardWindows,
  },
  StorylineCommit: {
    isPaidByAd: true,
    claim: () => storylineCtrl.onCommitEventAd(TALK.id, TALK.eid),
    isTaken: () => !storylineData.getData(TALK.id),
    news: rewardWindows,
  },
  RankDraw: {
    claim: () => RankCtrl.reqRankDraw(RankData.getPointsDatas()[0].id),
    isTaken: () => RankData.getIsGotReward(RankData.getPointsDatas()[0].id),
    news: rewardWindows,
  },
  TimeLimitTaskDraw: {
    claim() {
      taskCtrl.onTimeLimitTaskReward(HELP, isPaid => isPaid && onThanks())
      // The window is closed before the answer.
      taskCtrl.dismissEndedHelpTask()
    },
    isTaken: () => !taskData.timeLimitTaskActive,
    news: () => onThanks.mock.calls.length,
  },
  MallBuy: { claim: () => mallCtrl.requestBuy(CAKE, 1, 2), isTaken: () => mallData.getBuyedmap(CAKE)?.num === 1 },
}

test('the community’s gift is still to be had after a refused question for it', async () => {
  const game = await accessGame({ line: first(1, CSProtos.GameUserCodeStatus, 'damage') })
  await game.until(() => game.cover.destroy.mock.calls.length)
  expect([LocalData.user.exchangedCode, mainData.checkQQOpen()]).toEqual([[], true])
})

/** A player who can claim all of these. `fates` tells what becomes of the next request with an id. */
async function enterWithRewards() {
  const fates: Partial<Record<number, ReturnType<Line>>> = {}
  const game = await accessGame({
    features: [staging],
    line(id) {
      const own = fates[id]
      delete fates[id]
      return own ?? 'pass'
    },
  })
  await game.until(() => game.cover.destroy.mock.calls.length)
  await arrange(player => {
    for (const id of [CARD, WEEK_GIFT]) creditPurchase(player, tables.Recharge[id])
    for (let task = 0; task < 2; task++) player.emit('dailyTaskPaid', {})
    cabinetOf(player).found.push({ id: THING, time: player.now, awardState: 0 })
    raiseMainHouse(player, 6)
    player.role.record.level = 6
    player.emit('productionCollected', { buildId: 1, kind: 1, productNo: 1, itemNo: WHEAT, itemNum: 500 })
    player.give([{ itemNo: AD_TICKET_ITEM_ID, itemNum: 5 }])
    talksOf(player).waiting = [{ ...TALK, itemList: [{ itemNo: DIAMOND_ITEM_ID, itemNum: 5 }] }]
    const taskStatus = HELP_STATUS.finished
    helpOf(player).task = { taskId: HELP, taskAward: HELP_AWARD, taskStatus, taskValue: 1, taskTime: player.now + 600 }
  })
  mainCtrl.renewState()
  await game.until(() => MailData.getMailData(1) && NetManger.requests.isIdle)
  for (const callback of [onGift, onEnd, onThanks]) callback.mockClear()
  return { game, fates }
}

const claims = () =>
  Object.entries(CLAIMS).map(([name, claim]) => ({
    name,
    id: CSProtos[claim.isPaidByAd ? 'GameWatchAds' : (name as keyof typeof CSProtos)],
    ...claim,
  }))

test.each([
  ['lost alone', 'loseReply'],
  ['lost with the connection', 'cutReply'],
  ['late', 'holdReply'],
] as const)('what is claimed is told once if its answer is %s and the player taps again', async (_, fate) => {
  const { game, fates } = await enterWithRewards()
  for (const { name, id, claim, isTaken, news } of claims()) {
    expect(isTaken(), name).toBe(false)
    const before = news?.(game) ?? 0
    fates[id] = fate
    claim()
    if (news) {
      claim()
      await game.until(() => NetManger.renewal.claims.size > 0)
      claim()
    }
    const isOver = () => isTaken() && NetManger.requests.isIdle && NetManger.renewal.claims.size === 0
    await game.until(isOver).catch(() => expect.fail(`${name} is still on offer`))
    if (news) expect(news(game) - before, name).toBe(1)
  }
  expect(game.events.filter(([event]) => event === 'ServerError')).toEqual([])
})

test.each([
  ['alone', 'lose'],
  ['with the line', 'cut'],
] as const)('a claim that is lost %s is paid at the next tap; an advertisement has paid by then', async (_, fate) => {
  const { game, fates } = await enterWithRewards()
  const isSettled = () => NetManger.requests.isIdle && NetManger.renewal.claims.size === 0
  for (const { name, id, claim, isTaken, news, isPaidByAd = false } of claims()) {
    if (!news) continue
    const before = news(game)
    fates[id] = fate
    claim()
    await game.until(() => NetManger.renewal.claims.size > 0)
    await game.until(isSettled)
    expect([name, news(game) - before, isTaken()]).toEqual([name, Number(isPaidByAd), isPaidByAd])
    if (!isPaidByAd) claim()
    await game.until(() => isTaken() && isSettled()).catch(() => expect.fail(`${name} is not to be had any more`))
    expect(news(game) - before, name).toBe(1)
  }
  expect(game.events.filter(([event]) => event === 'ServerError')).toEqual([])
})

test('an advertisement that the server has not heard of pays, though another one was answered meanwhile', async () => {
  const { game, fates } = await enterWithRewards()
  fates[CSProtos.GameWatchAds] = 'cut'
  storylineCtrl.onCommitEventAd(TALK.id, TALK.eid)
  await game.until(() => NetManger.renewal.claims.size > 0 && NetManger.isConnected())
  const [free] = setting('freeGoods')
  mallCtrl.requestBuy(free, 1, 0)
  await game.until(() => NetManger.requests.isIdle && NetManger.renewal.claims.size === 0)
  expect([mallData.getBuyedmap(free)?.num, storylineData.getData(TALK.id)]).toEqual([1, undefined])
})
