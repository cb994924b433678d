/** A card learns by its work; the player is told, and finds it in the records. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Player } from '../../game/Player.ts'
import type { Card } from './cards.ts'
import { raiseCard } from './raiseCard.ts'
import { noteWork } from './workRecords.ts'

const ADD_TYPE = { building: 1, booth: 2, truck: 3 }

export interface Work {
  exp: number
  at: keyof typeof ADD_TYPE
  /** With `building`: its row of the `Building` table. */
  buildNo?: number
}

/** Nothing happens without a card, or to one that is at its star's limit. */
export function gainCardExp(player: Player, card: Card | undefined, { exp, at, buildNo = 0 }: Work) {
  if (!card || !raiseCard(player, card, exp)) return
  const { onlyId, cardId, cardLv, cardExp, cardStar } = card
  player.push(SCProtos.CardUpdateExp, { onlyId, cardExp, cardLv })
  noteWork(player, { cardId, cardLv, cardStar, addExp: exp, addType: ADD_TYPE[at], buildId: buildNo })
}
