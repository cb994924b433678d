/** Rewards that the server has paid although no answer came: they are shown as taken, and nothing else waits for them. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { MailState } from '../../rules/mail.ts'
import { creditPurchase } from '../../server/features/recharge/offers.ts'
import { LocalData } from '../../src/core/LocalData.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { AccumulativeCtrl } from '../../src/module/accumulative/AccumulativeCtrl.ts'
import { accumulativeData } from '../../src/module/accumulative/accumulativeData.ts'
import { AccumulativeGiftState } from '../../src/module/accumulative/accumulativeDefine.ts'
import { MailCtrl } from '../../src/module/mail/MailCtrl.ts'
import { MailData } from '../../src/module/mail/MailData.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { mallCtrl } from '../../src/module/mall/mallCtrl.ts'
import { mallData } from '../../src/module/mall/mallData.ts'
import { MonthlyCardCtrl } from '../../src/module/monthlyCard/MonthlyCardCtrl.ts'
import { MonthlyCardData } from '../../src/module/monthlyCard/MonthlyCardData.ts'
import { passCtrl } from '../../src/module/pass/passCtrl.ts'
import { passData } from '../../src/module/pass/passData.ts'
import { PassState } from '../../src/module/pass/passDefine.ts'
import { tables } from '../../tables/tables.ts'
import { staging } from '../../tools/client/staging.ts'
import { accessGame, arrange, first, type Line } from './accessGame.ts'

const [CARD, WEEK_GIFT, CAKE] = [10, 100, 3]
const [FIRST_STEP] = Object.values(tables.Pass).filter(row => row.type === 1)
const [FIRST_TOTAL] = Object.values(tables.TotalRecharge)

const CLAIMS: Partial<Record<keyof typeof CSProtos, [claim: () => void, isTaken: () => boolean]>> = {
  MailDraw: [() => MailCtrl.requestMailDraw([1]), () => MailData.getMailData(1)?.mailState === MailState.Recv],
  RechargeMcardDraw: [
    () => MonthlyCardCtrl.reqMcardDraw(CARD),
    () => MonthlyCardData.getMCardInfo(CARD)?.drawState === 1,
  ],
  PassReward: [
    () => passCtrl.reqReward([FIRST_STEP.id]),
    () => passData.getPassState(FIRST_STEP.id) === PassState.rewarded,
  ],
  ActivityDraw: [
    () => AccumulativeCtrl.reqGiftReward(FIRST_TOTAL.id, () => {}),
    () => accumulativeData.getAccumulativeState(FIRST_TOTAL) === AccumulativeGiftState.rewarded,
  ],
  RechargeWeekDraw: [() => mallCtrl.reqWeekGiftDraw(WEEK_GIFT), () => mallData.getWeekGift(WEEK_GIFT)?.state === 1],
  MallBuy: [() => mallCtrl.requestBuy(CAKE, 1, 2), () => mallData.getBuyedmap(CAKE)?.num === 1],
}

test('the community’s gift is still to be had after a refused question for it', async () => {
  const game = await accessGame({ line: first(1, CSProtos.GameUserCodeStatus, 'damage') })
  await game.until(() => game.cover.destroy.mock.calls.length)
  expect([LocalData.user.exchangedCode, mainData.checkQQOpen()]).toEqual([[], true])
})

test.each([
  ['alone', 'loseReply'],
  ['with the connection', 'cutReply'],
] as const)('answers lost %s', async (_, fate) => {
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
    player.emit('dailyTaskPaid', {})
  })
  for (const [name, [claim, isTaken]] of Object.entries(CLAIMS)) {
    expect(isTaken(), name).toBe(false)
    fates[CSProtos[name as keyof typeof CSProtos]] = fate
    claim()
    await game.until(() => isTaken() && NetManger.requests.isIdle).catch(() => expect.fail(`${name} is still on offer`))
  }
})
