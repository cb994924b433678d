/** Lets the players of a match send random requests: alone, twice at once or all together, while the clock jumps. */
import { DEEDS } from './chooseMove.ts'
import { GAME_HANDLERS } from './Ledger.ts'
import type { Match, SeatedMove } from './Match.ts'
import type { Name } from './Move.ts'
import { runErrand } from './runErrand.ts'

/** Steps of long ways, and what opens the way for others, come more often. */
const OFTEN: Name[] = [
  'AddProductToQueue',
  'BuildCollectProduct',
  'TrainPutIn',
  'InviteFriend',
  'AgreeFriend',
  'RemoveBlack',
  'PedlarGoldUp',
  'BuildFinish',
  'BuildLvlUp',
  'FreindTakeCard',
  'PackSellItem',
]
const POOL = [...DEEDS, ...OFTEN, ...OFTEN, ...OFTEN]
/** Sent alone: the replies of some can't be told from pushes. */
const QUESTIONS = (Object.keys(GAME_HANDLERS) as Name[]).filter(
  name => ![...DEEDS, 'GameWatchAds', 'GmCommand'].includes(name),
)
const JUMPS = [1, 5, 30, 60, 60, 300, 300, 900, 3600, 6 * 3600, 86400, 7 * 86400]

export async function playRandomly(match: Match, rounds: number) {
  const { dice } = match
  const anySeat = () => dice.int(0, match.copies.length - 1)
  for (let round = 0; round < rounds; round++) {
    if (dice.next() < 0.12) match.clock.time += dice.pick(JUMPS)
    const lot = dice.next()
    const seat = anySeat()
    if (round % 10 === 0) await match.step([{ seat, name: QUESTIONS[(round / 10) % QUESTIONS.length], body: {} }])
    else if (lot < 0.04) await runErrand(match, seat)
    else if (lot < 0.08) await crowdQueues(match, seat)
    else if (lot < 0.2) await match.step(Array(2).fill(draw(match, seat)))
    else if (lot < 0.6) await match.step(Array.from({ length: 6 }, () => draw(match, anySeat())))
    else await match.step([draw(match, seat)])
  }
}

/** So that jobs wait for each other and for workers. */
async function crowdQueues(match: Match, seat: number) {
  const jobs = Array.from({ length: 12 }, () => draw(match, seat, ['AddProductToQueue']))
  await match.step([...jobs, ...jobs])
  await match.step([draw(match, seat, ['CancelProductQueue', 'BuildAccelerateProduct', 'BuildStorePutIn'])])
}

function draw(match: Match, seat: number, only?: Name[]): SeatedMove {
  const rare = DEEDS.filter(match.isRare)
  for (;;) {
    const move = match.choose(seat, match.dice.pick(only ?? [...POOL, ...rare, ...rare, ...rare]))
    if (move) return { ...move, seat }
  }
}
