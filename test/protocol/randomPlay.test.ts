/** No order of requests breaks a sum. More seeds: `SEEDS=2-40 npx vitest run test/protocol/randomPlay`. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { circleOf } from '../../server/features/friend/circle.ts'
import { houseOf } from '../../server/features/houseDress.ts'
import type { Handlers, Turn } from '../../server/game/Handlers.ts'
import type { Player } from '../../server/game/Player.ts'
import { growVillages } from './randomPlay/growVillages.ts'
import { GAME_HANDLERS } from './randomPlay/Ledger.ts'
import { Match } from './randomPlay/Match.ts'
import type { Name } from './randomPlay/Move.ts'
import { playAmidKills } from './randomPlay/playAmidKills.ts'
import { playRandomly } from './randomPlay/playRandomly.ts'

/**
 * A single number is both first and last: `7` plays seed 7 alone, while `2-40` plays 39 seeds.
 */
const [FIRST, LAST = FIRST] = (process.env.SEEDS ?? '1').split('-').map(Number)
const SEEDS = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i)
const ROUNDS = 500
const TIMEOUT = 600_000

/**
 * Opening comes first, since it takes the copies of the players from which moves are chosen.
 * `replaced` swaps single handlers for faulty ones.
 */
async function play(seed: number, replaced?: Handlers) {
  const match = new Match(seed, replaced)
  await match.open()
  await growVillages(match)
  // After these 500 rounds, up to eight more runs of 250 follow while more than two requests have
  // never succeeded.
  await playRandomly(match, ROUNDS)
  // Requests of the same moment arrive in any order, so no fixed length is sure to reach them all.
  for (let more = 0; more < 8 && match.neverDone().length > 2; more++) await playRandomly(match, ROUNDS / 2)
  return match
}

test.each(SEEDS)(
  'seed %i: all sums hold, also when the server is killed, and every request succeeds but pulling down and an app’s orders',
  { timeout: TIMEOUT },
  async seed => {
    // The spy only records, and errors are still printed. They are checked at the end, because a
    // logged error alone fails no test.
    const faults = vi.spyOn(console, 'error')
    onTestFinished(() => faults.mockRestore())
    const match = await play(seed)
    // The order counts: it is that of the handlers in the game's features.
    expect(match.neverDone()).toEqual(['BuildDestroy', 'RechargeOrder'])
    await playAmidKills(match)
    expect(faults.mock.calls).toEqual([])
  },
)

/** The game's handler, and then a slip. */
function withSlip(name: Name, slip: (player: Player) => unknown): Handlers {
  // The other handlers remain the game's own, as these are laid over them.
  return {
    [name](turn: Turn, request: never) {
      const reply = GAME_HANDLERS[name]!(turn, request)
      // The slip comes after the handler has succeeded, so the reply looks right and only the
      // checks of the sums or the state can notice.
      slip(turn)
      return reply
    },
  }
}

test.each<[Name, RegExp, (player: Player) => unknown]>([
  ['BuildFinish', /more than the 0 shown/, ({ give }) => give([{ itemNo: GOLD_ITEM_ID, itemNum: 1 }])],
  ['UnlockAreaFinish', /workers are busy/, ({ role }) => role.record.curHuman++],
  ['DectShopBuy', /-3 has changed/, player => Object.assign(houseOf(player).points, { parts: 1e9 })],
  ['AgreeFriend', /not mutual/, player => circleOf(player, player.role.id).friends.pop()],
])('a fault planted in %s is found', { timeout: TIMEOUT }, async (name, finding, slip) => {
  // Seed 1 is played whatever `SEEDS` says. The step that finds the fault throws, and its message
  // must match.
  await expect(play(1, withSlip(name, slip))).rejects.toThrow(finding)
})
