/** Draws a request from a player's state. Some get a wrong number, and some travel inside an advertisement. */

import type { Random } from '../../../map/random.ts'
import { AdType } from '../../../rules/AdType.ts'
import type { Choice, Move, Moves, Name } from './Move.ts'
import { cardMoves } from './moves/cardMoves.ts'
import { friendMoves } from './moves/friendMoves.ts'
import { ownMoves } from './moves/ownMoves.ts'
import { roomMoves } from './moves/roomMoves.ts'
import { tradeMoves } from './moves/tradeMoves.ts'
import { villageMoves } from './moves/villageMoves.ts'

const MOVES: Moves = { ...villageMoves, ...cardMoves, ...roomMoves, ...tradeMoves, ...friendMoves, ...ownMoves }
/** Those that change something. */
export const DEEDS = Object.keys(MOVES) as Name[]

const ODD_NUMBERS = [0, 1, 2, -1, -20, 2 ** 31 - 1, -(2 ** 31)]
const AD_TYPES: Partial<Record<Name, number>> = {
  AddProductToQueue: AdType.ProduceMaterials,
  PackBuyItem: AdType.BuildMaterials,
  PackBuyItemList: AdType.BuildMaterials,
  TruckAccelerate: AdType.TruckTransportAcc,
  TrainAccelerate: AdType.TrainTransportAcc,
  PedlarRecover: AdType.PedelarEnergy,
  MallBuy: 0,
  GameStoreEverCap: 0,
  GameStroeTmpCap: 0,
  TaskDailyReward: 0,
  SignDrawAd: 0,
  PedlarDeal: 0,
  CardRaffle: 0,
  TrainGetPrize: 0,
  TrainRefresh: 0,
  StorylineCommit: 0,
}

class NothingToChoose extends Error {}

/** Nothing when the state offers no ids for it. */
export function chooseMove(name: Name, setting: Omit<Choice, 'one'>): Move | undefined {
  const { dice } = setting
  const one: Choice['one'] = (list, isPromising) => {
    const choices = isPromising && dice.next() < 0.85 ? list.filter(isPromising) : list
    if (choices.length === 0) throw new NothingToChoose()
    return dice.pick(choices)
  }
  try {
    const body = MOVES[name]?.({ ...setting, one }) ?? {}
    return { name, body: dice.next() < 0.12 ? spoil(body, dice) : body, ad: adFor(name, dice) }
  } catch (error) {
    if (!(error instanceof NothingToChoose)) throw error
  }
}

function adFor(name: Name, dice: Random) {
  if (dice.next() < 0.03) return dice.pick([0, dice.int(1, 12)])
  return dice.next() < 0.4 ? AD_TYPES[name] : undefined
}

/** Changes one field: a number becomes an odd one, a list names its entries twice or gets an odd one. */
function spoil<Value>(value: Value, dice: Random): Value {
  if (typeof value === 'number') return dice.pick(ODD_NUMBERS) as Value
  if (typeof value !== 'object' || !value) return value
  if (Array.isArray(value)) return [...value, ...value.map(each => dice.pick([each, spoil(each, dice)]))] as Value
  const entries = Object.entries(value)
  if (entries.length === 0) return value
  const [field, old] = dice.pick(entries)
  return { ...value, [field]: spoil(old, dice) }
}
