/** A season with real taps: a truck brings the last points, a milestone is claimed, the season ends, and the prize comes by mail. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { openYard } from '../../server/features/truck/fleet.ts'
import type { Player } from '../../server/game/Player.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const HOUR = 3600
/** The clock stands on a Friday at 16:00, and the season ends on Saturday at 22:00. */
const UNTIL_END = 30 * HOUR
/**
 * Monday at 08:00, counted from the same Friday as UNTIL_END, so the way from one to the other is
 * the difference, 34 hours.
 */
const UNTIL_MONDAY = 64 * HOUR
/**
 * The milestone is paid in gold and the prize in diamonds.
 */
const [MILESTONE, PRIZE] = [1500, 300]

/** Two points are lacking to the first milestone, and a truck is back with as much. */
const enterSeason = () =>
  enterVillage({
    level: 6,
    arrange(each) {
      buildingsOfKind(each, 10110011)[0].buildNo = 20110012
      openYard(each)
      const [order] = destinationsOf(each)[0].orders
      const trip = { endsAt: each.now, isBack: false, events: [] }
      // The trip ends now but is not marked as back, so the truck is due at once and its 50 gold
      // are still to come.
      Object.assign(order, { id: 2, goods: [[10030001, 50]], prize: [10020005, 1], truckId: 1, trip })
      // Gold from trucks counts for the season, 20 for a point: 1960 make 98 of the 100 points.
      each.give([{ itemNo: GOLD_ITEM_ID, itemNum: 1960 }], { changeType: ItemsSource.Truck })
      // Taken away only after it has counted: the points stay, and money starts at [0, 0].
      each.take([GOLD_ITEM_ID, DIAMOND_ITEM_ID].map(itemNo => ({ itemNo, itemNum: each.count(itemNo) })))
    },
  })
const money = (each: Player) => [each.count(GOLD_ITEM_ID), each.count(DIAMOND_ITEM_ID)]

test('points, a milestone, the end, the letter with the prize, and the next season', async () => {
  const { player, role, pass } = await enterSeason()
  await player.open('TruckWin')
  await player.tap('TruckWin', 'listBigMap.[7].map0')
  await player.tap('TruckWin', 'truckAllOrderComp.listOrder.[0]')
  await expect.poll(() => role(money)).toEqual([50, 0])
  await player.open('MainWin')
  await player.tap('MainWin', 'lt.rank')
  await player.reads('100/100')
  // The second milestone is not reached. The tap is refused, and the sum checked below shows that
  // it paid nothing.
  await player.tap('RankWin', 'listItem.[1].btnGet')
  await player.reads('未达到条件')
  await player.tapTwice('RankWin', 'listItem.[0].btnGet')
  await player.tap('RewardTips', 'btnReceive')
  await player.reads('已领取')
  expect(await role(money)).toEqual([50 + MILESTONE, 0])

  // One second beyond the end, with the ranking still open, so the window has to change by itself.
  await pass(UNTIL_END + 1)
  await player.reads('这一季结束了')
  await player.tap('RankWin', 'btnMyRank')
  await player.reads('我第')
  await player.open('MailWin')
  await player.tap('MailWin', 'listMail.[0]')
  await player.reads('这一季的排名出来了')
  await player.tapTwice('MailContentWin', 'btnGet')
  await player.sees('RewardTips')
  expect(await role(money)).toEqual([50 + MILESTONE, PRIZE])

  // Together with the first step this lands one second after Monday 08:00, when the points start
  // again at 0.
  await pass(UNTIL_MONDAY - UNTIL_END)
  await player.open('RankWin')
  await expect.poll(() => player.texts(), { timeout: 20_000 }).toContain('0/100')
})

test('a claim whose answer is lost with the line is paid once, and shown as claimed afterwards', async () => {
  const { player, role } = await enterSeason()
  // These 40 gold are the two missing points. They stay with the player, hence 40 + 1500 at the
  // end.
  await role(each => each.give([{ itemNo: GOLD_ITEM_ID, itemNum: 40 }], { changeType: ItemsSource.Truck }))
  await player.open('RankWin')
  await player.reads('100/100')
  await loseAnswer(player, CSProtos.RankDraw, () => player.tapTwice('RankWin', 'listItem.[0].btnGet'))
  await player.reads('已领取')
  expect(await role(money)).toEqual([40 + MILESTONE, 0])
})

test('the first login of a day brings the ranking, the rare buildings and the sign-in, one after the other', async () => {
  const { page, player } = await enterSeason()
  await page.evaluate(async () => {
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { mainData } = await import('/src/module/main/mainData.ts')
    // Allows the windows that open by themselves, then has the manager look at its stack, which
    // starts the first one.
    mainData.enableAutoOpenWin = true
    UIManager.checkWinStackEmpty()
  })
  // Closing one window brings the next, so the order of these taps is the order under test.
  await player.tap('RankWin', 'btnBack')
  await player.tap('DecorationWin', 'btnBack')
  await player.tap('SignIn', 'btnClose')
})
