/** Gift codes pay once a player, and can't be guessed. */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { stateOf, type TestPlayer } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { newDataFolder, startServer } from './startServer.ts'

/**
 * The codes seen in these tests are 0 for paid, 1 for unknown, 2 for already used by this player,
 * 3 for locked out and 4 for used up.
 */
const redeem = async ({ client }: TestPlayer, code: string) =>
  (await client.request(CSProtos.GameUserCode, { code })).errorCode
/**
 * Gives 1 while the code can still be redeemed by this player, and 0 once it can't.
 */
const status = async ({ client }: TestPlayer, code: string) =>
  (await client.request(CSProtos.GameUserCodeStatus, { code })).status

test('the data folder’s codes replace those of the repository, but for the community’s', async () => {
  const dataFolder = newDataFolder()
  // The middle field allows one use in all, which is why the second player gets 4 below.
  writeFileSync(join(dataFolder, 'gift-codes.txt'), 'lantern7 | 1 | 信用券 5\n')
  const server = await startServer({ dataFolder })
  const [anna, ben] = [await server.play('anna'), await server.play('ben')]
  // Capitals make no difference, so the second spelling counts as the same code.
  expect([await redeem(anna, 'Lantern7'), await redeem(anna, 'lantern7'), await redeem(ben, 'lantern7')]).toEqual([
    0, 2, 4,
  ])
  expect(countOf(await stateOf(anna), DIAMOND_ITEM_ID) - countOf(anna.info, DIAMOND_ITEM_ID)).toBe(5)
  // A code of the repository is unknown once the folder has its own file.
  expect([await redeem(anna, 'welcomehome'), await status(anna, 'lantern7')]).toEqual([1, 0])
  expect([await status(anna, 'villagers'), await redeem(anna, 'villagers'), await status(anna, 'villagers')]).toEqual([
    1, 0, 0,
  ])
})

test('five wrong codes lock the right ones out for ten minutes', async () => {
  const server = await startServer()
  const anna = await server.play('anna')
  // The fifth wrong code is itself still answered as unknown; the lock shows from the next try on.
  for (let i = 0; i < 5; i++) expect(await redeem(anna, `guess${i}`)).toBe(1)
  expect(await redeem(anna, 'villagers')).toBe(3)
  // Exactly 600 seconds are enough, and the same code then pays.
  server.clock.time += 600
  expect(await redeem(anna, 'villagers')).toBe(0)
})
