/** What the frame offers to features: their part of the role, time, and each other's news. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import type { Feature } from '../../server/game/Feature.ts'
import { rolePart } from '../../server/game/rolePart.ts'
import { Refusal } from '../../server/Refusal.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { startServer } from './startServer.ts'

/**
 * Gives access to this feature's own part of a role, which starts with 30 left where the role has
 * none yet.
 */
const spendingOf = rolePart('spending', () => ({ left: 30 }))
/** Allows thirty diamonds to be spent, and tells what is left in place of the pedlars' energy. */
const thrift: Feature = {
  playerInfo: player => ({ pedlarData: { energy: spendingOf(player).left } }),
  on: {
    // The amount is taken off before the check, so a refusal leaves it below zero in memory. The
    // test relies on the transaction to undo this together with the purchase.
    itemSpent(player, { itemNo, itemNum }) {
      if (itemNo === DIAMOND_ITEM_ID) spendingOf(player).left -= itemNum
      if (spendingOf(player).left < 0) throw new Refusal()
    },
  },
}

test('a feature that is newer than a role gets its part, and listens inside the transaction', async () => {
  // This server runs without the feature, so the role is stored without its part. The second one
  // opens the same data folder with the feature added.
  const earlier = await startServer()
  const login = await earlier.logIn('anna')
  await earlier.close()
  const anna = await (await startServer({ dataFolder: earlier.dataFolder, features: [thrift] })).enter(login)
  const buy = () => anna.client.request(CSProtos.PackBuyItem, { itemNo: 10000005, itemNum: 1 })

  await buy()
  const once = await stateOf(anna)
  // One purchase costs 20 diamonds, so 30 becomes 10. The next would make it -10, is refused, and
  // must leave the state exactly as it was.
  expect([anna.info.pedlarData!.energy, once.pedlarData!.energy]).toEqual([30, 10])
  await buy()
  expect(await stateOf(anna)).toEqual(once)
})

test.each([
  [undefined, '2027-01-16T00:00+08:00'],
  ['America/New_York', '2027-01-16T00:00-05:00'],
])('in time zone %s the day begins once, at %s, after what was due before it', async (timeZone, moment) => {
  const midnight = Date.parse(moment) / 1000
  const calls: (number | 'day')[] = []
  // Both hooks write into one list, which makes their order visible: numbers are seconds from
  // midnight up to which time was caught up.
  const diary: Feature = { catchUp: (_, until) => calls.push(until - midnight), newDay: () => calls.push('day') }
  const server = await startServer({ timeZone, features: [diary] })
  const { client } = await server.play('anna')
  expect(calls.splice(0)[0]).toBe('day')

  const week = 7 * 86400
  // At offset 0 the old day is first caught up to -1, then the new day begins, then time runs on
  // to 0. Going back to -5 leaves the game at 0, and the ten seconds to 5 bring it to 10. The last
  // leap crosses seven midnights but begins one day.
  for (const offset of [-1, 0, -5, 5, week + 9]) {
    server.clock.time = midnight + offset
    await client.request(CSProtos.SystemTime, {})
  }
  // The clock is put back by five seconds, and the game's time leads it from then on.
  expect(calls).toEqual([-1, -1, 'day', 0, 0, 10, week - 1, 'day', week + 14])
  expect(client.messages(SCProtos.GameAdsUpdate)).toHaveLength(2)
})

test('a heartbeat that changes nothing writes nothing', async () => {
  const server = await startServer()
  const { client } = await server.play('anna')
  // Compares the bytes of the database file, so even a write that stores equal values would
  // probably show.
  const onDisk = () => readFileSync(join(server.dataFolder, 'players.mdb'))
  const before = onDisk()
  server.clock.time += 5
  await client.request(CSProtos.SystemTime, {})
  expect(onDisk().equals(before)).toBe(true)
})
