/** The ranking by seasons: what earns points, who stands where, and that everything is paid once. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../rules/items.ts'
import { RankPointType } from '../../rules/rank.ts'
import { itemsOf } from '../../server/game/items.ts'
import type { Player } from '../../server/game/Player.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf, type TestPlayer } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { type Act, raiseMainHouse, stage, standing } from '../../tools/client/staging.ts'
import { neighbours } from './neighbours.ts'

const { Goods, Truck, Train } = RankPointType
const HOUR = 3600
const DAY = 24 * HOUR
/** 8 o'clock in Shanghai, when the first season of a week begins. */
const MONDAY = Date.UTC(2027, 0, 18) / 1000
const [WEDNESDAY, FRIDAY] = [MONDAY + 2 * DAY, MONDAY + 4 * DAY]
/**
 * A season that begins on Monday at 8 o'clock thus ends on Tuesday at 22 o'clock.
 */
const LENGTH = 38 * HOUR
const TRUCK_YARD_ROW = 20110012
const trains = standing(20110022)
const [WHEAT, TOFU] = [10030002, 10031012]

/**
 * Raises the event of a collected product directly, so points can be tested without growing
 * anything. The building and product numbers are fillers; the item and its amount differ between
 * cases.
 */
const harvest = (itemNo: number, itemNum: number) => (player: Player) =>
  player.emit('productionCollected', { buildId: 1, kind: 1, productNo: 1, itemNo, itemNum })
/**
 * Without a changeType the coins have no source that the ranking could count.
 */
const coins = (itemNum: number, changeType?: number) => (player: Player) =>
  player.give([{ itemNo: GOLD_ITEM_ID, itemNum }], { changeType })

/**
 * The clock is set before the houses are raised, so that whatever the staging triggers falls into
 * the season under test. A main house of level 6 is the first at which the ranking is open.
 */
async function play(count: number, { time = MONDAY, house = 6 } = {}) {
  const { server, players } = await neighbours(count)
  server.clock.time = time
  for (const { client } of players) {
    await stage(client, player => raiseMainHouse(player, house))
    await stage(client, standing(TRUCK_YARD_ROW))
  }
  return { server, players }
}

const look = ({ client }: TestPlayer) => client.request(CSProtos.RankData, {})
const claim = async ({ client }: TestPlayer, id: number) => (await client.request(CSProtos.RankDraw, { id })).errorCode
/**
 * The first letter in the mailbox is dropped, so the tests compare just what came after it.
 */
const letters = async ({ client }: TestPlayer) =>
  (await client.request(CSProtos.MailData, {})).mailList.slice(1).map(({ mailId, itemList }) => ({ mailId, itemList }))

// Ten wheat are worth 3 points. Rounding each harvest down by itself would give 5 and 0 for 19 and
// 1, so a score of 6 shows that the fraction is carried over. The last second of the season still
// counts, and the one after it does not.
test.each<[string, number, Act[], { rankType: number; score: number }]>([
  ['harvests, whose rest is kept', MONDAY, [harvest(WHEAT, 19), harvest(WHEAT, 1)], { rankType: Goods, score: 6 }],
  ['no harvest before the first second', MONDAY - 1, [harvest(WHEAT, 10)], { rankType: Goods, score: 0 }],
  ['harvests of the last second', MONDAY + LENGTH, [harvest(WHEAT, 10)], { rankType: Goods, score: 3 }],
  ['no harvest after it', MONDAY + LENGTH + 1, [harvest(WHEAT, 10)], { rankType: Goods, score: 0 }],
  ['coins that trucks bring', WEDNESDAY, [coins(45, ItemsSource.Truck), coins(900)], { rankType: Truck, score: 2 }],
  ['coins that trains bring', FRIDAY, [trains, coins(45, ItemsSource.Train)], { rankType: Train, score: 5 }],
  ['trucks, where no train runs yet', FRIDAY, [coins(45, ItemsSource.Truck)], { rankType: Truck, score: 2 }],
])('what counts: %s', async (_, time, acts, expected) => {
  const { players } = await play(1, { time })
  for (const act of acts) await stage(players[0].client, act)
  expect(await look(players[0])).toMatchObject(expected)
})

test('nobody takes part before the function is unlocked, but may from then on', async () => {
  const { players } = await play(1, { house: 5 })
  const [anna] = players
  // At house level 5 this harvest must leave no trace, not even a stored rest that would count
  // later.
  await stage(anna.client, harvest(TOFU, 10))
  expect(await look(anna)).toMatchObject({ score: 0, buildLevel: 0, rankInfo: [] })
  await stage(anna.client, player => raiseMainHouse(player, 6))
  expect(await look(anna)).toMatchObject({ score: 0, buildLevel: 1 })
  await stage(anna.client, harvest(TOFU, 10))
  // Ten tofu give 46 points, and the single update shows that the earlier ten were not added after
  // unlocking.
  expect(anna.client.messages(SCProtos.RankScoreUpdate)).toEqual([{ score: 46 }])
})

test('a milestone pays once, until an hour after the end; what was forgotten comes by mail', async () => {
  const { server, players } = await play(1)
  const [anna] = players
  await stage(anna.client, harvest(TOFU, 250))
  const before = await stateOf(anna)
  // The requests go out together, so the second claim of 1001 arrives without waiting for the
  // first reply. Code 0 means paid, 3 refuses the repeat, 2 refuses 1004, and 1 answers ids that
  // do not belong to this ranking.
  expect(await Promise.all([1001, 1001, 1004, 1301, 7].map(id => claim(anna, id)))).toEqual([0, 3, 2, 1, 1])
  expect(countOf(await stateOf(anna), GOLD_ITEM_ID) - countOf(before, GOLD_ITEM_ID)).toBe(1500)

  // The hour of grace includes its last second: 1002 is still paid here, and one second later 1003
  // is refused.
  server.clock.time = MONDAY + LENGTH + HOUR
  expect([await claim(anna, 1002), await claim(anna, 1001)]).toEqual([0, 3])
  server.clock.time++
  expect(await claim(anna, 1003)).toBe(3)
  // Of the milestones only 1003 was left unclaimed, so it alone comes by mail, next to the reward
  // for the rank.
  expect(await letters(anna)).toEqual([
    { mailId: 2, itemList: itemsOf(tables.PacesetterRankReward[10001].reward) },
    { mailId: 10012, itemList: itemsOf(tables.PacesetterReward[1003].reward) },
  ])
  server.clock.time = WEDNESDAY
  expect(await look(anna)).toMatchObject({ rankType: Truck, score: 0, myRank: 0, awardList: [], rankInfo: [] })
  // Looking again in the next season must not send the letters a second time.
  expect(await letters(anna)).toHaveLength(2)
})

test('all roles are ranked together, the earlier first among equals, and each is paid once, however late it returns', async () => {
  const { server, players } = await play(4)
  const [anna, bert, cleo, dora] = players
  // Cleo reaches Bert's 30 tofu in two harvests, but later than he does. Both have 138 points, 4.6
  // for each tofu, and Bert stands first.
  for (const [{ client }, amount] of [
    [anna, 20],
    [bert, 30],
    [cleo, 10],
    [cleo, 20],
  ] as const) {
    await stage(client, harvest(TOFU, amount))
  }
  const { rankInfo } = await look(dora)
  expect(rankInfo.map(({ rank, roleId, score }) => [rank, roleId, score])).toEqual([
    [1, bert.roleId, 138],
    [2, cleo.roleId, 138],
    [3, anna.roleId, 92],
  ])
  expect(rankInfo[0].name).toBe(bert.info.roleData?.nickName?.value)

  server.clock.time = MONDAY + LENGTH + 1
  // A large harvest one second after the end must not lift Anna from third place.
  await stage(anna.client, harvest(TOFU, 900))
  expect((await look(anna)).myRank).toBe(3)
  server.clock.time += 60 * DAY
  const vouchers = async (player: TestPlayer) =>
    (await letters(player))
      .filter(letter => letter.mailId === 2)
      .map(letter => letter.itemList.find(item => item.itemNo === DIAMOND_ITEM_ID)?.itemNum)
  // Cleo asks twice at the same time and both replies show one letter of 200. Dora had no points,
  // so there is none for her.
  expect(await Promise.all([bert, cleo, dora, cleo].map(vouchers))).toEqual([[300], [200], [], [200]])
})
