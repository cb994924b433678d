/** What is sold for money and then lasts, bought and claimed with real taps, and a month later. */
import { expect, test } from 'vitest'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { creditPurchase, timesBought } from '../../server/features/recharge/offers.ts'
import { CommonText } from '../../src/core/CommonText.ts'
import { tables } from '../../tables/tables.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 90_000 }
/**
 * Diamonds start at zero, so a count read later is the sum of what the test has earned.
 */
const PLAN = { level: 15, items: { [DIAMOND_ITEM_ID]: 0 } }
const MONTH = 30 * 86_400

test('a monthly card pays once a day, and is for sale again after its month', PATIENT, async () => {
  const { player, role, pass } = await enterVillage(PLAN)
  const diamonds = () => role(each => each.count(DIAMOND_ITEM_ID))
  // Taken before the card is bought, because the card raises it and its end must bring back this
  // very number.
  const bank = await role(each => each.role.record.bank)
  await player.tap('MainWin', 'rt.monthlyCard')
  await player.tap('MonthlyCardWin', 'tab68')
  await player.tapTwice('MonthlyCardWin', 'btnBuy68')
  await player.tap('RewardTips', 'btnReceive')
  expect(await diamonds()).toBe(680)
  await player.tapTwice('MonthlyCardWin', 'btnGet')
  await player.tap('RewardTips', 'btnReceive')
  await player.tap('MonthlyCardWin', 'btnGot')
  await player.reads(CommonText.MCard.got)
  // The purchase gave 680 and the day's claim 340, which makes 1020; a second payment for the
  // double tap would make 1360. The bank is larger by 200 while the card runs.
  expect([await diamonds(), await role(each => each.role.record.bank)]).toEqual([1020, bank + 200])
  await pass(MONTH)
  expect(await role(each => each.role.record.bank)).toBe(bank)
  await player.find('MonthlyCardWin', 'btnBuy68')
})

test('a ladder offers its next pack, and after the last one it is sold out', PATIENT, async () => {
  const { player, role } = await enterVillage({
    ...PLAN,
    // The first three packs count as bought from the start, so the ladder stands at 5004.
    arrange: each => [5001, 5002, 5003].map(id => creditPurchase(each, tables.Recharge[id])),
  })
  await player.tap('MainWin', 'lt.purchaseLimits')
  for (const name of ['如鱼得水中产礼包', '如鱼得水富裕礼包']) {
    // Both packs are sold from the head of the list. Reading the name first makes sure that the
    // next one has moved up before the tap.
    await player.reads(name)
    await player.tapTwice('PurchaseLimitsWin', 'listItem.[0].btnBuy')
    await player.tap('RewardTips', 'btnReceive')
  }
  await player.reads(CommonText.Tips.sellOut)
  expect(await role(each => timesBought(each, 5004) + timesBought(each, 5005))).toBe(2)
})

test('the pass: claimed by the step and all at once, and a new season after a month', PATIENT, async () => {
  const { player, role, pass } = await enterVillage({
    ...PLAN,
    arrange(each) {
      for (let task = 0; task < 26; task++) each.emit('dailyTaskPaid', {})
    },
  })
  const claimed = () => role(each => (each.role.parts!.pass as { claimed: number[] }).claimed.length)
  await player.tap('MainWin', 'lt.pass')
  await player.tapTwice('PassWin', 'list.[0].sure')
  await player.tap('RewardTips', 'btnReceive')
  expect(await claimed()).toBe(1)
  // The same button claimed the first step above. Now that the step is claimed, it opens the
  // purchase window instead.
  await player.tap('PassWin', 'list.[0].sure')
  await player.tapTwice('PassBuyWin', 'sure')
  await player.leaves('PassBuyWin')
  await player.tapTwice('PassWin', 'btnRewardAll')
  await player.tap('RewardTips', 'btnReceive')
  // One step was claimed by hand, so the button for all of them adds eleven.
  expect(await claimed()).toBe(12)

  await player.open('AccumulativeGiftWin')
  await player.tapTwice('AccumulativeGiftWin', 'list.[0].sure')
  await player.tap('RewardTips', 'btnReceive')
  // The gift window is still open when the month passes, and has to go away by itself: no tap
  // closes it.
  await pass(MONTH)
  expect(await claimed()).toBe(0)
  await player.leaves('AccumulativeGiftWin')
  await player.open('PassWin')
  await player.find('PassWin', 'btnBuy')
})
