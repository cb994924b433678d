/** Rewards that the server has paid although no answer came: they are shown as taken, and nothing else waits for them. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { MailState } from '../../rules/mail.ts'
import { creditPurchase } from '../../server/features/recharge/offers.ts'
import { cabinetOf } from '../../server/features/story.ts'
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
import { storylineCtrl } from '../../src/module/storyline/storylineCtrl.ts'
import { storylineData } from '../../src/module/storyline/storylineData.ts'
import { tables } from '../../tables/tables.ts'
import { staging } from '../../tools/client/staging.ts'
import { accessGame, arrange, first, type Line } from './accessGame.ts'

const [CARD, WEEK_GIFT, CAKE] = [10, 100, 3]
const THING = Object.values(tables.ShowcaseItem)[0].id
const [FIRST_STEP] = Object.values(tables.Pass).filter(row => row.type === 1)
const [FIRST_TOTAL] = Object.values(tables.TotalRecharge)

interface Claim {
  claim(): void
  isTaken(): boolean
  /** What tells the player of the reward, if more than his stock does. */
  news?: (game: Game) => number
}

type Game = Awaited<ReturnType<typeof accessGame>>

const rewardWindows = (game: Game) => game.windows(WinType.RewardTips).length
const onGift = vi.fn()
const onEnd = vi.fn()

const CLAIMS: Partial<Record<keyof typeof CSProtos, Claim>> = {
  MailDraw: {
    claim: () => MailCtrl.requestMailDraw([1]),
    isTaken: () => MailData.getMailData(1)?.mailState === MailState.Recv,
    news: rewardWindows,
  },
  RechargeMcardDraw: {
    claim: () => MonthlyCardCtrl.reqMcardDraw(CARD),
    isTaken: () => MonthlyCardData.getMCardInfo(CARD)?.drawState === 1,
    news: ({ events }) => events.filter(([name]) => name === 'MCardDrawResult').length,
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
    isTaken: () => !storylineData.isRewardWaiting(THING) && onEnd.mock.calls.length === 2,
    news: rewardWindows,
  },
  MallBuy: { claim: () => mallCtrl.requestBuy(CAKE, 1, 2), isTaken: () => mallData.getBuyedmap(CAKE)?.num === 1 },
}

test('the community’s gift is still to be had after a refused question for it', async () => {
  const game = await accessGame({ line: first(1, CSProtos.GameUserCodeStatus, 'damage') })
  await game.until(() => game.cover.destroy.mock.calls.length)
  expect([LocalData.user.exchangedCode, mainData.checkQQOpen()]).toEqual([[], true])
})

test.each([
  ['lost alone', 'loseReply'],
  ['lost with the connection', 'cutReply'],
  ['late', 'holdReply'],
] as const)('what is claimed is told once if its answer is %s and the player taps again', async (_, fate) => {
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
  })
  mainCtrl.renewState()
  await game.until(() => MailData.getMailData(1) && NetManger.requests.isIdle)
  for (const callback of [onGift, onEnd]) callback.mockClear()
  for (const [name, { claim, isTaken, news }] of Object.entries(CLAIMS)) {
    expect(isTaken(), name).toBe(false)
    const before = news?.(game) ?? 0
    fates[CSProtos[name as keyof typeof CSProtos]] = fate
    claim()
    if (news) {
      await game.until(() => NetManger.renewal.claims.size > 0)
      claim()
    }
    const isOver = () => isTaken() && NetManger.requests.isIdle && NetManger.renewal.claims.size === 0
    await game.until(isOver).catch(() => expect.fail(`${name} is still on offer`))
    if (news) expect(news(game) - before, name).toBe(1)
  }
  expect(game.events.filter(([event]) => event === 'ServerError')).toEqual([])
})
