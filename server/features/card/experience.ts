/** Cards learn by books and by work, and the player can look up what they have learnt at work. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { isBorrowed, withExp } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import type { Card } from './cards.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** An own card has risen to `level`. */
    cardLevelled: { level: number }
  }
}

const ADD_TYPE = { building: 1, booth: 2, truck: 3 }
const MOST_KEPT = 30

interface Work {
  exp: number
  at: keyof typeof ADD_TYPE
  /** With `building`: its row of the `Building` table. */
  buildNo?: number
}

/** By its work. Nothing happens without a card, or to one that is at its star's limit. */
export function gainCardExp(player: Player, card: Card | undefined, { exp, at, buildNo = 0 }: Work) {
  if (!card || !raiseCard(player, card, exp)) return
  const { onlyId, cardId, cardLv, cardExp, cardStar } = card
  player.push(SCProtos.CardUpdateExp, { onlyId, cardExp, cardLv })
  noteWork(player, { cardId, cardLv, cardStar, addExp: exp, addType: ADD_TYPE[at], buildId: buildNo })
}

/** False when the card can take nothing in. */
export function raiseCard(player: Player, card: Card, exp: number): boolean {
  if (!tables.Card[card.cardId].upgrade) return false
  const { cardLv: before, cardExp } = card
  Object.assign(card, withExp(tables, card, exp))
  if (card.cardLv > before && !isBorrowed(card)) player.emit('cardLevelled', { level: card.cardLv })
  return card.cardLv > before || card.cardExp > cardExp
}

/** What cards have learnt at work lately, newest first. */
export const workRecordsOf = rolePart('cardRecords', () => ({ list: [] as Proto.Card.CardRecord[], unread: false }))

function noteWork(player: Player, record: Proto.Card.CardRecord) {
  const records = workRecordsOf(player)
  records.list = [record, ...records.list].slice(0, MOST_KEPT)
  if (!records.unread) player.push(SCProtos.CardRecordUpdate, {})
  records.unread = true
}
