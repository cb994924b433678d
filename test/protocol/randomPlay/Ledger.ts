/** Notes each request that succeeds with its terms, in the transaction that carries it out: a killed server has done what stands here. */

import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { allFeatures } from '../../../server/features/allFeatures.ts'
import { cardItems } from '../../../server/features/card/giveCards.ts'
import { FRIEND_RULES } from '../../../server/features/friend/circle.ts'
import type { Handlers, Turn } from '../../../server/game/Handlers.ts'
import type { Surroundings } from '../../../server/game/Player.ts'
import { WORLD } from '../../../server/store/Stored.ts'
import type { Amount } from '../../../tables/table.ts'
import { tables } from '../../../tables/tables.ts'
import type { Name, RequestNamed } from './Move.ts'
import { CARDS, TERMS } from './TERMS.ts'

declare module '../../../server/store/Stored.ts' {
  interface Stored {
    /** One record, under `WORLD`. */
    ledger: { entries: Entry[] }
  }
}

export interface Entry {
  name: Name
  roleId: number
  request: object
  terms: readonly Amount[]
  /** Somebody else's request has paid this role. */
  isPassive?: boolean
}

type AnyHandler = (turn: Turn, request: object) => object

export const GAME_HANDLERS: Handlers = Object.assign({}, ...allFeatures.map(feature => feature.handlers))

/** Whoever has checked them takes them out. */
export const ledgerOf = ({ records }: Surroundings) => records.ensure('ledger', WORLD, () => ({ entries: [] })).entries

/** The game's handlers, with others in place of some of them. */
export function notingHandlers(replaced: Handlers = {}): Handlers {
  const all = Object.entries({ ...GAME_HANDLERS, ...replaced }) as [Name, AnyHandler][]
  return Object.fromEntries(all.map(([name, handler]) => [name, noting(name, handler)]))
}

function noting(name: Name, handler: AnyHandler): AnyHandler {
  return (turn, request) => {
    const terms = termsOf(name, turn, request)
    const reply = handler(turn, request)
    const entry = { name, roleId: turn.role.id, request, terms }
    ledgerOf(turn).push(entry)
    if (name === 'FreindBorrowCard') ledgerOf(turn).push(lendersEntry(entry))
    return reply
  }
}

/** The only request that pays somebody else. */
function lendersEntry(entry: Entry): Entry {
  const { roleId } = entry.request as RequestNamed<'FreindBorrowCard'>
  return { ...entry, roleId, isPassive: true, terms: [{ id: GOLD_ITEM_ID, num: FRIEND_RULES.coinsOfLoan }] }
}

function termsOf(name: Name, turn: Turn, request: object) {
  try {
    return TERMS[name]?.(turn, request as never).flatMap(unpacked) ?? []
  } catch {
    return []
  }
}

/** A box may bring any of its entries, and a card's item brings the card. */
function unpacked({ id, num }: Amount): Amount[] {
  const box = tables.RandomBox[id]
  if (box) return box.list.flatMap(entry => unpacked({ id: entry.id, num: entry.num * num }))
  return [{ id: tables.Item[id] && cardItems.wants(tables.Item[id]) ? CARDS : id, num }]
}
