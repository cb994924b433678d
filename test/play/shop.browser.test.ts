/** The shop and its gifts, bought with real taps: free of charge, through an app, and where nothing can be bought. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, UNLOCK_SLOT_ITEM_ID } from '../../rules/items.ts'
import type { GameServerOptions } from '../../server/createGameServer.ts'
import { cabinetOf } from '../../server/features/story.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import { CommonText } from '../../src/core/CommonText.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 120_000 }
const CHARGE_TAB = { selTabIndex: 3 }
const EMPTY = { level: 15, items: { [DIAMOND_ITEM_ID]: 0, [GOLD_ITEM_ID]: 0, [UNLOCK_SLOT_ITEM_ID]: 0 } }

const diamonds = (player: ServerPlayer) => player.count(DIAMOND_ITEM_ID)
const coins = (player: ServerPlayer) => player.count(GOLD_ITEM_ID)

test('the shelves: free coins once, vouchers doubled the first time, and a gift of seven days', PATIENT, async () => {
  const { player, role, pass } = await enterVillage(EMPTY)
  await player.open('MallWin')
  await player.tapTwice('MallWin', 'firstGoodsList.[0].freeBtn')
  await player.find('MallWin', 'firstGoodsList.[0].advBtn')
  expect(await role(coins)).toBe(26_000)

  await player.open('MallWin', CHARGE_TAB)
  await player.tapTwice('MallWin', 'listCharge.[1].buy')
  await player.reads(CommonText.Mall.nothingCharged)
  expect(await role(diamonds)).toBe(120)
  await player.find('MallWin', 'listCharge.[1].ext')
  await player.tap('MallWin', 'listCharge.[1].buy')
  expect(await role(diamonds)).toBe(186)

  await player.open('MallWin')
  await player.tap('MallWin', 'secondGoodsList.[0].buyBtn')
  await player.tapTwice('MallWin', 'secondGoodsList.[0].getBtn')
  await player.reads('还能领取:6天')
  await pass(86_400)
  await player.tap('MallWin', 'secondGoodsList.[0].getBtn')
  await player.reads('还能领取:5天')
  await player.find('MallWin', 'firstGoodsList.[0].freeBtn')
  expect(await role(coins)).toBe(26_000 + 2 * 8888)
})

test('gifts close when they have arrived, and the next of a series follows', PATIENT, async () => {
  // So many coins bring old things to light, and their stories would come first.
  const findAll = (each: ServerPlayer) => {
    cabinetOf(each).coins = 10 ** 9
  }
  const { page, player, role } = await enterVillage({ ...EMPTY, arrange: findAll })
  await player.open('FirstChargeWin')
  await player.tapTwice('FirstChargeWin', 'btnBuy')
  await player.leaves('FirstChargeWin')
  await player.tap('RewardTips', 'btnReceive')
  expect(await role(coins)).toBe(50_000)

  await player.open('CardGiftWin')
  await player.tap('CardGiftWin', 'btnBuy')
  await page.evaluate(async () => {
    ;(await import('/src/module/main/mainData.ts')).mainData.enableAutoOpenWin = true
  })
  await player.tap('RewardTips', 'btnReceive')
  await player.reads('陆青囊礼包二')

  await page.evaluate(async itemNo => {
    ;(await import('/src/module/giftBag/GiftBagCtrl.ts')).GiftBagCtrl.reqTimegiftTrigger(13, itemNo)
  }, UNLOCK_SLOT_ITEM_ID)
  // Until the bag has come, another window would open in its place.
  await role(() => {})
  await player.tap('CardGiftWin', 'btnClose')
  await player.tapTwice('GiftBagWin', 'buyBtn')
  await player.leaves('GiftBagWin')
  await player.tap('RewardTips', 'btnReceive')
  expect(await role(each => each.count(UNLOCK_SLOT_ITEM_ID))).toBe(7)
})

test('a purchase whose answer is lost with the line happens once, and the next one works', PATIENT, async () => {
  const { player, role } = await enterVillage(EMPTY)
  await player.open('FirstChargeWin')
  await loseAnswer(player, CSProtos.GmCommand, () => player.tapTwice('FirstChargeWin', 'btnBuy'))
  await player.tap('RewardTips', 'btnReceive')
  expect(await role(coins)).toBe(50_000)
  await player.open('MallWin', CHARGE_TAB)
  await player.tap('MallWin', 'listCharge.[0].buy')
  await player.reads(CommonText.Mall.nothingCharged)
  expect(await role(diamonds)).toBe(20)
  await player.open('PassBuyWin')
  await loseAnswer(player, CSProtos.GmCommand, () => player.tapTwice('PassBuyWin', 'sure'))
  await player.leaves('PassBuyWin')
})

test('an app pays for an order, and the goods come once the payment is confirmed', PATIENT, async () => {
  let settle!: Parameters<NonNullable<GameServerOptions['payments']>>[0]
  const { page, player, role } = await enterVillage(EMPTY, {
    payments: confirm => {
      settle = confirm
    },
  })
  await player.open('MallWin', CHARGE_TAB)
  await player.tap('MallWin', 'listCharge.[1].buy')
  await player.reads(CommonText.Mall.noPayments)
  await page.evaluate(async () => {
    const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
    ScriptedNative.install({
      'sdk.pay.pay': (order, callBack) => {
        document.title = order
        callBack('sdk.pay.pay.result', { result: true })
      },
    })
  })
  await player.tapTwice('MallWin', 'listCharge.[1].buy')
  await page.waitForFunction(() => document.title.startsWith('{'))
  const { productId, billNo, money } = JSON.parse(await page.title())
  expect([productId, money, await role(diamonds)]).toEqual(['2', 6, 0])
  expect(await settle({ orderNo: billNo, money })).toBe(true)
  await player.find('MallWin', 'listCharge.[1].ext')
  expect(await role(diamonds)).toBe(120)
})

test('where nothing can be bought, every button says so', PATIENT, async () => {
  const { player, role } = await enterVillage(EMPTY, { purchases: 'off' })
  await player.open('FirstChargeWin')
  await player.tap('FirstChargeWin', 'btnBuy')
  await player.reads(CommonText.Mall.noPayments)
  await player.open('MallWin')
  await player.tap('MallWin', 'secondGoodsList.[0].buyBtn')
  await player.open('MallWin', CHARGE_TAB)
  await player.tap('MallWin', 'listCharge.[0].buy')
  expect([await role(diamonds), await role(coins)]).toEqual([0, 0])
})
