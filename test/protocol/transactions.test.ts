/** What the frame promises to handlers, tried with handlers that stand in for the heartbeat. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { COINS } from '../../rules/ids.ts'
import type { Turn } from '../../server/game/Handlers.ts'
import { Refusal } from '../../server/Refusal.ts'
import { Item } from '../../tables/data/items.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { handlers as payEachOther } from './payEachOther.ts'
import { startServer } from './startServer.ts'

/**
 * Goods of this pack type are looked for in `bankItemData` below, while coins are in `itemData`;
 * using both covers two containers.
 */
const GOOD = Object.values(Item).find(item => item.pack_type === 2)!.id
const coins = (itemNum: number) => [{ itemNo: COINS, itemNum }]
const goods = (itemNum: number) => [{ itemNo: GOOD, itemNum }]

/** Anna asks once; `work` is the handler and also gets Bert's role id. */
async function playOnce(work: (turn: Turn, bertId: number) => unknown) {
  // The request has one number to spare, so `clientTime` carries Bert's role id to the handler.
  // Work that returns nothing still has to answer, hence the empty reply.
  const SystemTime = (turn: Turn, { clientTime }: { clientTime: number }) => work(turn, clientTime) ?? {}
  const server = await startServer({ handlers: { SystemTime } })
  const [anna, bert] = [await server.play('anna'), await server.play('bert')]
  const reply = await anna.client.request(CSProtos.SystemTime, { clientTime: bert.roleId })
  // A copy, because the `PlayerInfo` requests below add to the same list.
  const heard = [...anna.client.received]
  const [annaAfter, bertAfter] = await Promise.all(
    [anna, bert].map(({ client, login: { roleId, roleToken } }) =>
      client.request(CSProtos.PlayerInfo, { roleId, roleToken }),
    ),
  )
  return { anna, bert, reply, heard, annaAfter, bertAfter }
}

test('changed items and fields are pushed before the reply, and kept in their containers', async () => {
  const { anna, heard, annaAfter } = await playOnce(({ role, count, give, take }) => {
    take(coins(count(COINS)))
    // The two stacks of goods and the later 3e9 share a cause and end up as one change of 3e9 + 5,
    // more than 32 bits can hold. The zero coins leave no trace in the pushes.
    give([...goods(2), ...goods(3), ...coins(0)], { changeType: 26 })
    give(goods(3e9), { changeType: 26 })
    role.record.level++
    role.record.photos[1] = 7
  })
  const spent = { itemNo: COINS, itemNum: 0, changeNum: -countOf(anna.info, COINS) }
  const roleData = { level: { value: 2 }, exp: { value: 0 }, photos: [0, 7, 0, 0, 0].map(value => ({ value })) }
  // An array must match in length too, so this fixes both the order and the number of messages.
  // `exp` travels with the level although it did not change, whereas the untouched `nickName`
  // stays null.
  expect(heard).toMatchObject([
    { id: SCProtos.ItemChange, message: { changeType: 0, itemsChange: [spent] } },
    { id: SCProtos.ItemChange, message: { changeType: 26, itemsChange: [{ itemNum: 3e9 + 5, changeNum: 3e9 + 5 }] } },
    { id: SCProtos.UpdatePlayerInfo, message: { roleData: { ...roleData, nickName: null } } },
    // The new level counts.
    { id: SCProtos.AchievementChange },
    { id: SCProtos.SystemTime },
  ])
  expect(annaAfter.roleData).toMatchObject(roleData)
  expect(annaAfter.bankItemData).toMatchObject(goods(3e9 + 5))
  // A stack that falls to zero disappears from the container; it is not kept with a count of 0.
  expect(annaAfter.itemData).toEqual(anna.info.itemData.filter(stack => stack.itemNo !== COINS))
})

/**
 * The outer call builds the step for the table; the error is thrown when the handler runs it.
 */
const fail = (error: Error) => () => {
  throw error
}

// The last column says whether the server logs an error: an ordinary refusal does not, a bug or a
// reason without a text does. The two halves add up to a whole coin and are still refused, so each
// entry is checked by itself. 2 ** 31 is one above the largest signed 32-bit number.
test.each<[string, (turn: Turn) => unknown, boolean]>([
  ['refuses', fail(new Refusal()), false],
  ['takes too many', ({ take, count }) => take(coins(count(COINS) + 1)), false],
  ['takes too many in two entries', ({ take, count }) => take([...coins(count(COINS)), ...coins(1)]), false],
  ['takes a negative count', ({ take }) => take(coins(-1)), false],
  ['gives a fraction', ({ give }) => give([...coins(0.5), ...coins(0.5)]), false],
  ['gives more than can be counted', ({ give }) => give(coins(Number.MAX_SAFE_INTEGER)), false],
  ['gives an unknown item', ({ give }) => give([{ itemNo: 5, itemNum: 1 }]), false],
  ['refuses for a reason without a text', fail(new Refusal('noTruck')), true],
  ['throws', fail(new TypeError('a bug')), true],
  ['spoils the role record', ({ role }) => void Object.assign(role.record, { exp: Number.NaN }), true],
  ['returns a reply that cannot be sent', () => ({ systemTime: 2 ** 31 }), true],
])('a handler that %s changes nothing and pushes nothing', async (_, lastStep, isLogged) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  onTestFinished(() => log.mockRestore())
  // Before the last step the handler has changed Anna's items and record, Bert's items, and queued
  // a push for him. A failure has to undo these for both players.
  const { anna, bert, reply, heard, annaAfter, bertAfter } = await playOnce((turn, bertId) => {
    turn.give(goods(1))
    turn.role.record.sign = 'changed'
    turn.player(bertId)!.give(coins(1))
    turn.player(bertId)!.push(SCProtos.SystemTime, {})
    return lastStep(turn)
  })
  expect(errorText(SCProtos.SystemTime, reply)).toBe('失败')
  // Bert has only asked for his state since, which brings the task lists along.
  expect([heard.length, bert.client.received.map(({ id }) => id)]).toEqual([
    1,
    [SCProtos.TaskList, SCProtos.PlayerInfo],
  ])
  expect([annaAfter, bertAfter]).toEqual([anna.info, bert.info])
  expect(log).toHaveBeenCalledTimes(isLogged ? 1 : 0)
})

test('a payment that is not covered is refused for the reason that the handler names', async () => {
  const server = await startServer({
    handlers: {
      // Entering the game asks for `PlayerInfo`, so this refusal surfaces as a rejected `play`,
      // with the code of the named reason in its message.
      PlayerInfo({ take }) {
        take(goods(1), { orRefuse: 'minors' })
        return {}
      },
    },
  })
  await expect(server.play('anna')).rejects.toThrow('code 2')
})

test('players who pay each other at the same moment hear every change in order', async () => {
  const server = await startServer({ handlers: payEachOther })
  const players = await Promise.all(['anna', 'bert', 'cora'].map(name => server.play(name)))
  // Dora is logged in but has not entered, so she is paid while offline.
  const offline = await server.logIn('dora')
  const payees = [...players, offline]
  const counts = Array.from({ length: 40 }, (_, i) => i + 1)
  const replies = await Promise.all(
    players.map(({ client }) =>
      Promise.all(counts.map(i => client.request(CSProtos.SystemTime, { clientTime: payees[i % 4].roleId }))),
    ),
  )
  const start = countOf(players[0].info, COINS)
  for (const [i, { client, login }] of players.entries()) {
    expect(replies[i].map(reply => reply.systemTime)).toEqual(counts)
    const stored = await client.request(CSProtos.PlayerInfo, { roleId: login.roleId, roleToken: login.roleToken })
    let held = start
    for (const { itemNum, changeNum } of client.messages(SCProtos.ItemChange).flatMap(push => push.itemsChange)) {
      // Adding up the changes must give the total that each push states; a lost or swapped push
      // would break the chain at that point.
      held += changeNum
      expect(itemNum).toBe(held)
    }
    // Each player pays 40 coins and receives ten from each of the three payers, so 40 - 30 = 10
    // are gone. Dora pays nothing and gains 30.
    expect([held, countOf(stored, COINS)]).toEqual([start - 10, start - 10])
  }
  expect(countOf((await server.enter(offline)).info, COINS)).toBe(start + 30)
})
