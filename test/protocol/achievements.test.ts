/** Achievements through the protocol. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AchievementGoal, AchievementState } from '../../rules/achievement.ts'
import { dayAt } from '../../rules/days.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { UseType } from '../../rules/speedUp.ts'
import { achievementsOf } from '../../server/features/achievement.ts'
import { villageOf } from '../../server/features/building/village.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import { circleOf } from '../../server/features/friend/circle.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import type { Player } from '../../server/game/Player.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'
import { playWithTrucks } from './playWithTrucks.ts'
import { startServer } from './startServer.ts'

const { unfinished, finished, rewarded } = AchievementState
const [RICE, WHEAT] = [10200001, 10200002]
const [FIRST_DEALS, FIRST_FRIEND, SECOND_FRIEND, LAST_FRIEND] = [10201, 12101, 12102, 12112]

const goalsOf = async (client: TestClient) => (await client.request(CSProtos.AchievementList, {})).recordList

/** The progress of the first chain of a kind. */
const progressOf = async (client: TestClient, kind: AchievementGoal) =>
  (await goalsOf(client)).find(({ recordNo }) => tables.Record[recordNo].type === kind)!.recordValue

/**
 * Starts a server of its own for each test, so counts begin fresh. `act` changes the player on the
 * server, `claim` gives only the error code, and `coins` reads the purse from the player's state.
 */
async function play() {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')
  const { client } = anna
  return {
    ...anna,
    clock: server.clock,
    act: (act: (player: Player) => void) => stage(client, act),
    claim: async (recordNo: number) => (await client.request(CSProtos.AchievementReward, { recordNo })).errorCode,
    coins: async () => (await stateOf(anna)).itemData.find(item => item.itemNo === GOLD_ITEM_ID)!.itemNum,
  }
}

/**
 * Sets the total and adds nothing: `deals(40)` after `deals(4)` makes 40.
 */
const deals = (count: number) => (player: Player) => {
  player.role.record.pedlar = count
}
/**
 * Replaces the whole list, so `friends(0)` takes all friends away again.
 */
const friends = (count: number) => (player: Player) => {
  circleOf(player, player.role.id).friends = Array.from({ length: count }, (_, i) => ({
    roleId: 500 + i,
    intimacy: 0,
    coins: 0,
  }))
}
const make = (productNo: number) => (player: Player) =>
  player.emit('productionCollected', { buildId: 1, kind: 1, productNo, itemNo: 1, itemNum: 10 })
/**
 * Puts the building straight into the village, with no request and no event, so the goal has to be
 * worked out from what stands there. Counting `lastBuildId` up keeps the id unique.
 */
const stand = (buildNo: number) => (player: Player) => {
  const village = villageOf(player)
  const buildId = ++village.lastBuildId
  village.buildings.push({ buildId, buildNo, posX: 0, posY: 0, direction: 0, queueLimit: 0 })
}

// Each row holds a name, the kind of goal, the growth expected and the deed. Rows with 0 are near
// misses that must not count, such as a refund or a building site. Raising the main house to 5
// counts 4, as only the growth over its first level is measured.
test.each<[string, AchievementGoal, number, (player: Player) => void]>([
  ['rice made', AchievementGoal.goodsMade, 10, make(RICE)],
  ['other goods made', AchievementGoal.goodsMade, 0, make(WHEAT)],
  ['coins earned', AchievementGoal.coinsGained, 70, player => player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 70 }])],
  [
    'coins given back',
    AchievementGoal.coinsGained,
    0,
    player => player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 70 }], { isRefund: true }),
  ],
  ['a house', AchievementGoal.buildings, 1, stand(20100051)],
  ['a building site', AchievementGoal.buildings, 0, stand(20100050)],
  ['a flower pot', AchievementGoal.decorations, 1, stand(20120001)],
  ['the main house', AchievementGoal.houseLevel, 4, player => raiseMainHouse(player, 5)],
  ['a villager', AchievementGoal.cards, 1, player => giveCards(player, [301])],
  ['a friend', AchievementGoal.friends, 1, friends(1)],
  [
    'daily tasks',
    AchievementGoal.dailyTasks,
    1,
    player => {
      // Five deals finish one daily task, so the goal grows by 1 and not by 5.
      for (let i = 0; i < 5; i++) player.emit('pedlarDealDone', {})
    },
  ],
])('%s: counted as it happens', async (_, kind, growth, deed) => {
  const { client, act } = await play()
  // Only the growth is compared, because a new village already has buildings and a house level of
  // its own.
  const before = await progressOf(client, kind)
  await act(deed)
  expect((await progressOf(client, kind)) - before).toBe(growth)
})

test.each([
  ['helping on the way', 1, 1],
  ['passing by', 0, 0],
])('a journey counts its saved minutes, and %s', async (_, opt, helped) => {
  const { client, arrange, send } = await playWithTrucks()
  // The truck has to be sent and brought to its end before the prize can be fetched. The event is
  // put on the trip in between.
  await send(1)
  await client.request(CSProtos.TruckAccelerate, { mapId: 1, orderId: 1, type: UseType.Diamond })
  await arrange(player => {
    // Replaces the trip's events by a single known one, so the outcome depends on `opt` alone.
    destinationsOf(player)[0].orders[0].trip!.events = [{ id: 1, cid: 2000, state: 0 }]
  })
  await client.request(CSProtos.TruckSubmit, { mapId: 1, orderId: 1, index: 1, opt, answer: 1 })
  await client.request(CSProtos.TruckGetPrize, { mapId: 1, orderId: 1 })
  const { minutesSaved, roadHelp, truckOrders } = AchievementGoal
  // The saved minutes and the order count the same in both rows; only the help differs.
  expect(await Promise.all([minutesSaved, roadHelp, truckOrders].map(kind => progressOf(client, kind)))).toEqual([
    5,
    helped,
    1,
  ])
})

test('only days on which the player comes count', async () => {
  const { client, clock } = await play()
  // The clock goes to the start of the next day, and later to the start of the fifth day after
  // that. With the first day this makes 3: the four days between are not counted, and neither is
  // the second request on a day.
  for (const days of [1, 5]) {
    clock.time = dayAt(clock.time, 'Asia/Shanghai').end + (days - 1) * 86400
    await client.request(CSProtos.SystemTime, {})
    await client.request(CSProtos.SystemTime, {})
  }
  expect(await progressOf(client, AchievementGoal.days)).toBe(3)
})

test('a goal pays once; the next one goes on from the same count', async () => {
  const { client, act, claim, coins } = await play()
  await act(deals(4))
  // Code 2 is the answer for a goal that is not finished yet; four deals are too few.
  expect(await claim(FIRST_DEALS)).toBe(2)
  await act(deals(40))
  // Forgets earlier messages, so the first AchievementChange below is the one that the claim
  // caused.
  client.received.length = 0
  const before = await coins()
  // The next goal takes over all 40 deals, none of them used up by the first, and is therefore
  // finished at once.
  const next = { recordNo: FIRST_DEALS + 1, recordValue: 40, status: finished }
  // Both claims are under way together. The first is paid and the second gets 3, already rewarded;
  // the coins below confirm a single payment.
  expect(await Promise.all([claim(FIRST_DEALS), claim(FIRST_DEALS)])).toEqual([0, 3])
  expect(client.messages(SCProtos.AchievementChange)[0]).toEqual({ recordList: [next] })
  expect(await goalsOf(client)).toContainEqual(next)
  expect((await coins()) - before).toBe(tables.Record[FIRST_DEALS].reward[0].num)
  // A goal further along the chain answers 2 like an unfinished one, while 0 and -1 answer 1.
  expect([await claim(FIRST_DEALS + 9), await claim(0), await claim(-1)]).toEqual([2, 1, 1])
})

test('a finished goal outlasts what it counted, and the last one stays rewarded', async () => {
  const { client, act, claim } = await play()
  // Looks for the group and not for a number, since the goal shown for a chain changes with each
  // claim.
  const goal = async () => (await goalsOf(client)).find(({ recordNo }) => tables.Record[recordNo].group === 12100)
  await act(friends(1))
  // The friend is gone before the reward is claimed. The finished goal must still pay, while the
  // next one shows the present count of 0.
  await act(friends(0))
  expect(await claim(FIRST_FRIEND)).toBe(0)
  expect(await goal()).toEqual({ recordNo: SECOND_FRIEND, recordValue: 0, status: unfinished })
  await act(friends(50))
  // One claim after the other, because each goal can be claimed only once the one before it has
  // been. Afterwards the last goal stays in the list as rewarded, and a further claim gets 3.
  for (let recordNo = SECOND_FRIEND; recordNo <= LAST_FRIEND; recordNo++) expect(await claim(recordNo)).toBe(0)
  expect(await goal()).toEqual({ recordNo: LAST_FRIEND, recordValue: 50, status: rewarded })
  expect(await claim(LAST_FRIEND)).toBe(3)
})

test('an older village starts with what can still be told of it', async () => {
  const { client, act } = await play()
  // The achievements are deleted last, after the coins and villagers were given, so nothing
  // counted on the way survives and the starting values must come from the rest of the player's
  // data.
  await act(player => {
    player.role.record.truck = 30
    player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 20_000 }])
    giveCards(player, [301, 302])
    delete player.role.parts!.achievements
  })
  const { truckOrders, coinsGained, cards } = AchievementGoal
  const [orders, gained, villagers] = await Promise.all(
    [truckOrders, coinsGained, cards].map(kind => progressOf(client, kind)),
  )
  // The coins are only compared from below, as the village can have others besides the 20,000;
  // trucks and villagers must match exactly.
  expect([orders, gained >= 20_000, villagers]).toEqual([30, true, 2])
})

test('a chain that is younger than the village begins with the next login', async () => {
  const { act, client } = await play()
  const all = await goalsOf(client)
  // Takes one goal out of the player's list, as if its chain had been unknown until now. The list
  // must come back complete; both sides are sorted because the restored goal may stand at another
  // place.
  await act(player => achievementsOf(player).goals.splice(3, 1))
  expect((await goalsOf(client)).map(({ recordNo }) => recordNo).sort()).toEqual(
    all.map(({ recordNo }) => recordNo).sort(),
  )
})
