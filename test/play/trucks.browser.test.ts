/** Deliveries played with real taps: loaded, crewed, sent, stopped on the road, and paid; and the fleet grows. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { trucksOf } from '../../server/features/truck/crew.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { openYard } from '../../server/features/truck/fleet.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import type { TruckWin } from '../../src/module/truck/TruckWin.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [RICE, BOOK] = [10030001, 10010002]
const [GOODS_WANTED, HELPER_WANTED, RIDDLE] = [1, 1001, 2000]
const FIRST_PLACE = 'listBigMap.[7].map0'

const enterYard = (items: Record<number, number>) =>
  enterVillage({
    level: 4,
    items,
    cards: [404],
    arrange(player) {
      buildingsOfKind(player, 10110011)[0].buildNo = 20110012
      openYard(player)
      const { orders } = destinationsOf(player)[0]
      orders.splice(0, 1)
      Object.assign(orders[0], {
        id: 2,
        goods: [
          [RICE, 30],
          [RICE, 20],
        ],
        time: 600,
        prize: [10020005, 1],
      })
    },
  })

const firstOrder = (player: ServerPlayer) => destinationsOf(player)[0].orders[0]

test('an order is loaded, crewed and sent; the road asks and pays; every tap may come twice', async () => {
  const { player, role, pass } = await enterYard({ [RICE]: 40, [DIAMOND_ITEM_ID]: 50, [GOLD_ITEM_ID]: 1000 })
  const held = (itemNo: number) => role(each => each.count(itemNo))
  await player.open('TruckWin')
  await player.tap('TruckWin', FIRST_PLACE)
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')

  // Stock for one slot of two: the second tap must not buy the other.
  await player.tap('TruckLogisticsInfoWin', 'listNeed.[0]')
  await player.tapTwice('TruckOrderInfoWin', 'btnPutIn')
  await player.leaves('TruckOrderInfoWin')
  expect([await held(RICE), await held(DIAMOND_ITEM_ID)]).toEqual([10, 50])
  await player.tap('TruckLogisticsInfoWin', 'listNeed.[1]')
  await player.tapTwice('TruckOrderInfoWin', 'btnBuy')
  await player.tapTwice('CommonUseTipsWin', 'btnSure')
  await player.leaves('TruckOrderInfoWin')
  expect([await held(RICE), await held(DIAMOND_ITEM_ID)]).toEqual([0, 49])

  await player.tap('TruckLogisticsInfoWin', 'leftCard')
  await player.tapTwice('TruckListWin', 'list.[0]')
  await player.leaves('TruckListWin')
  await player.tap('TruckLogisticsInfoWin', 'rightCard')
  // Who looks a villager up has not chosen him.
  await player.tap('TalentListWin', 'list.[0].detailBtn')
  await player.tap('CardInfoWin', 'backBtn')
  expect(await role(each => firstOrder(each).cardId ?? 0)).toBe(0)
  await player.tapTwice('TalentListWin', 'list.[0]')
  await player.sees('skillAniWin')
  await player.leaves('skillAniWin')
  expect(await role(each => [firstOrder(each).truckId, firstOrder(each).cardId])).toEqual([1, 1])
  await player.tapTwice('TruckLogisticsInfoWin', 'btnTransport')
  await player.reads('货车正在路上')

  await role(each => {
    firstOrder(each).trip!.events = [GOODS_WANTED, RIDDLE].map((cid, i) => ({ id: i + 1, cid, state: 0 }))
    each.give([{ itemNo: RICE, itemNum: 10 }])
  })
  // It comes back while the player is in the shop.
  await player.tap('TruckWin', 'currency.item2')
  await player.sees('MallWin')
  await pass(600)
  await player.tap('MallWin', 'backBtn')
  await player.reads('货车回来了')
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')
  await player.tapTwice('TruckEventWin', 'btnSure')
  await player.sees('RewardTips')
  // The riddle that came up under the finger is still to be answered.
  expect(await role(each => firstOrder(each).trip!.events.map(event => event.state))).toEqual([1, 0])
  await player.tap('RewardTips', 'btnReceive')
  await player.leaves('RewardTips')
  await player.tap('TruckEventWin', 'listKey.[1]')
  const [books, coins] = [await held(BOOK), await held(GOLD_ITEM_ID)]
  await player.tap('TruckEventWin', 'btnSure')
  await player.leaves('TruckEventWin')
  expect(await held(BOOK)).toBeGreaterThanOrEqual(books + 5)
  expect(await held(GOLD_ITEM_ID)).toBeGreaterThan(coins)
  expect(await role(each => [destinationsOf(each)[0].finishCount, each.role.record.truck])).toEqual([1, 1])
})

test('a truck is bought once and levelled, and lacking coins are said', async () => {
  const { player, role } = await enterYard({ [GOLD_ITEM_ID]: 50_250 })
  await player.tap('MainWin', 'huoyun')
  await player.tap('TruckWin', 'btnTruck')
  await player.tap('TruckLvUpWin', 'btnExp')
  await player.reads('获取经验+10')
  await player.tap('TruckLvUpWin', 'listTruck.[1]')
  await player.tapTwice('TruckUnlockWin', 'btnSure')
  await player.reads('解锁成功')
  expect(await role(each => [trucksOf(each).length, each.count(GOLD_ITEM_ID)])).toEqual([2, 150])
  await player.tap('TruckLvUpWin', 'btnExp')
  await player.sees('TruckLevelTipsWin')
  await player.tap('TruckLevelTipsWin', 'btnSure')
  await player.tap('TruckLvUpWin', 'btnExp')
  await player.sees('ShortTipsWin')
})

test('an order is given up, events are skipped, and the prize is paid without them', async () => {
  const { player, role } = await enterYard({ [RICE]: 30, [GOLD_ITEM_ID]: 0 })
  await player.open('TruckWin')
  await player.tap('TruckWin', FIRST_PLACE)
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')
  await player.tap('TruckLogisticsInfoWin', 'listNeed.[0]')
  await player.tap('TruckOrderInfoWin', 'btnPutIn')
  await player.leaves('TruckOrderInfoWin')
  expect(await role(each => each.count(RICE))).toBe(0)
  await player.tapTwice('TruckLogisticsInfoWin', 'btnGiveUp')
  await player.leaves('TruckLogisticsInfoWin')
  expect(await role(each => [destinationsOf(each)[0].orders.length, each.count(RICE)])).toEqual([1, 30])

  await role(each => {
    const events = [GOODS_WANTED, RIDDLE, RIDDLE].map((cid, i) => ({ id: i + 1, cid, state: 0 }))
    Object.assign(firstOrder(each), { truckId: 1, trip: { endsAt: each.now, isBack: false, events } })
  })
  await player.reads('去看看')
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')
  await player.tapTwice('TruckEventWin', 'btnSkip')
  await player.find('TruckEventWin', 'listKey.[0]')
  expect(await role(each => firstOrder(each).trip!.events.map(event => event.state))).toEqual([1, 0, 0])
  await player.tapTwice('TruckEventWin', 'btnLSkip')
  await player.leaves('TruckEventWin')
  expect(await role(each => destinationsOf(each)[0].finishCount)).toBe(1)
  expect(await role(each => each.count(GOLD_ITEM_ID))).toBeGreaterThan(0)
})

test('who looks a helper up, or buys vouchers in the shop, goes on where he was', async () => {
  const { player, role } = await enterYard({ [RICE]: 5, [DIAMOND_ITEM_ID]: 0 })
  await role(each => {
    const events = [{ id: 1, cid: HELPER_WANTED, state: 0 }]
    Object.assign(firstOrder(each), { truckId: 1, trip: { endsAt: each.now, isBack: false, events } })
  })
  await player.open('TruckWin')
  await player.tap('TruckWin', FIRST_PLACE)
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')
  await player.tap('TruckEventWin', 'loaderTouch')
  await player.tap('TruckSelectCardWin', 'cardList.[0].detailBtn')
  await player.tap('CardInfoWin', 'backBtn')
  await player.leaves('CardInfoWin')
  await player.tap('TruckSelectCardWin', 'cardList.[0]')
  await player.leaves('TruckSelectCardWin')
  await player.tap('TruckEventWin', 'btnClose')

  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[1]')
  await player.tap('TruckLogisticsInfoWin', 'listNeed.[0]')
  await player.tap('TruckOrderInfoWin', 'btnBuy')
  await player.tap('LackTipsWin', 'mall')
  await player.sees('MallWin')
  await role(each => each.give([{ itemNo: DIAMOND_ITEM_ID, itemNum: 50 }]))
  await player.tap('MallWin', 'backBtn')
  await player.leaves('MallWin')
  await player.tap('TruckLogisticsInfoWin', 'listNeed.[0]')
  await player.tap('TruckOrderInfoWin', 'btnBuy')
  await player.tap('CommonUseTipsWin', 'btnSure')
  await player.leaves('TruckOrderInfoWin')
  expect(await role(each => destinationsOf(each)[0].orders[1].loaded)).toEqual([0])
})

test('a prize whose answer is lost with the line is paid once, and the orders show the truth afterwards', async () => {
  const { player, role } = await enterYard({ [GOLD_ITEM_ID]: 0 })
  await role(each => {
    Object.assign(firstOrder(each), { truckId: 1, trip: { endsAt: each.now, isBack: false, events: [] } })
  })
  await player.open('TruckWin')
  await player.tap('TruckWin', FIRST_PLACE)
  await player.reads('货车回来了')
  await loseAnswer(player, CSProtos.TruckGetPrize, () => player.tapTwice('TruckWin', 'truckAllOrderComp.listOrder.[0]'))
  await expect.poll(async () => (await player.texts()).join(), { timeout: 20_000 }).not.toContain('货车回来了')
  expect(await role(each => [destinationsOf(each)[0].finishCount, each.count(GOLD_ITEM_ID)])).toEqual([1, 50])
})

test('when the phone is turned, the land reaches both edges', async () => {
  const { page, player } = await enterYard({})
  await player.open('TruckWin')
  await page.setViewportSize({ width: 897, height: 390 })
  await expect.poll(() => page.evaluate(landAtTheEdges)).toEqual(['texture/truck/left_0', 'texture/truck/right_0'])
})

/** Runs in the page. */
async function landAtTheEdges() {
  const { rectContains, Screen } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { m_listBigMap } = (UIManager.getWin(WinType.TruckWin) as TruckWin).contentPane
  const { m_left, m_right } = m_listBigMap.itemAt(m_listBigMap.numItems - 1)!
  const urlAt = (x: number) => [m_left, m_right].find(side => rectContains(side.rectIn(), { x, y: 600 }))?.url
  return [urlAt(0), urlAt(Screen.width)]
}
