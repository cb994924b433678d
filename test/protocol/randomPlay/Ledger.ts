/** Stands in front of every handler, and notes the terms of each request that succeeds, at its own moment. */

import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { allFeatures } from '../../../server/features/allFeatures.ts'
import { cardItems } from '../../../server/features/card/giveCards.ts'
import { FRIEND_RULES } from '../../../server/features/friend/circle.ts'
import type { Handlers, Turn } from '../../../server/game/Handlers.ts'
import type { Amount } from '../../../tables/table.ts'
import { tables } from '../../../tables/tables.ts'
import type { Name, RequestNamed } from './Move.ts'
import { CARDS, TERMS } from './TERMS.ts'

export interface Entry {
  name: Name
  roleId: number
  request: object
  terms: readonly Amount[]
}

type AnyHandler = (turn: Turn, request: object) => object

export const GAME_HANDLERS: Handlers = Object.assign({}, ...allFeatures.map(feature => feature.handlers))

export class Ledger {
  /** Emptied by whoever checks them. */
  readonly entries: Entry[] = []
  readonly successes = new Map<Name, number>()
  readonly handlers: Handlers

  constructor(replaced: Handlers = {}) {
    const all = Object.entries({ ...GAME_HANDLERS, ...replaced }) as [Name, AnyHandler][]
    this.handlers = Object.fromEntries(all.map(([name, handler]) => [name, this.noting(name, handler)]))
  }

  neverDone() {
    return Object.keys(GAME_HANDLERS).filter(name => !this.successes.has(name as Name))
  }

  private noting(name: Name, handler: AnyHandler): AnyHandler {
    return (turn, request) => {
      const terms = termsOf(name, turn, request)
      const reply = handler(turn, request)
      this.entries.push({ name, roleId: turn.role.id, request, terms })
      if (name === 'FreindBorrowCard') this.noteLender(request as RequestNamed<typeof name>)
      this.successes.set(name, (this.successes.get(name) ?? 0) + 1)
      return reply
    }
  }

  /** The only request that pays somebody else. */
  private noteLender(request: { roleId: number }) {
    const terms = [{ id: GOLD_ITEM_ID, num: FRIEND_RULES.coinsOfLoan }]
    this.entries.push({ name: 'FreindBorrowCard', roleId: request.roleId, request, terms })
  }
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
