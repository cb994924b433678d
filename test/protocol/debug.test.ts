/*
 * Sends text commands to a server and checks their effect on the player. On a development server
 * they change goods, cards and level; an ordinary server refuses them. Each refusal must give its
 * reason and leave the player's state as it was at the start.
 */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { COINS } from '../../rules/ids.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { startServer } from './startServer.ts'

test('a development server gives goods, cards and levels', async () => {
  const anna = await (await startServer({ development: true })).play('anna')
  // The order matters for the last check: the level command follows the experience command, and
  // the experience then reads 0.
  for (const text of [`add ${COINS} 700`, 'card 401 2', 'exp 1', 'level 12']) {
    expect(await anna.client.request(CSProtos.GmCommand, { text }), text).toEqual({ errorCode: 0 })
  }
  const state = await stateOf(anna)
  expect(countOf(state, COINS)).toBe(countOf(anna.info, COINS) + 700)
  expect(state.roleData).toMatchObject({ level: { value: 12 }, exp: { value: 0 } })
  expect((await anna.client.request(CSProtos.CardData, {})).card.map(card => card.cardId)).toEqual([401, 401])
})

// The word constructor is a property that every plain object inherits, so a careless lookup by
// name would find it.
test.each([
  [false, `add ${COINS} 700`, '只有开发服务器接受调试命令'],
  [true, 'constructor', '没有这个命令'],
  [true, `add ${COINS} -5`, '编号或数量不对'],
  [true, `add ${COINS}`, '编号或数量不对'],
  [true, 'card 7', '编号或数量不对'],
  [true, 'level 1', '编号或数量不对'],
])('development %s: "%s" is refused', async (development, text, reason) => {
  const anna = await (await startServer({ development })).play('anna')
  expect(errorText(SCProtos.GmCommand, await anna.client.request(CSProtos.GmCommand, { text }))).toBe(reason)
  expect(await stateOf(anna)).toEqual(anna.info)
})
