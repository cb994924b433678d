/** What cards have learnt at work lately, newest first. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

const MOST_KEPT = 30

export const workRecordsOf = rolePart('cardRecords', () => ({ list: [] as Proto.Card.CardRecord[], unread: false }))

export function noteWork(player: Player, record: Proto.Card.CardRecord) {
  const records = workRecordsOf(player)
  // Builds a new list with the latest record in front; with 30 already kept, the oldest drops off
  // the end.
  records.list = [record, ...records.list].slice(0, MOST_KEPT)
  // One notice is enough until `unread` is cleared: five records in a row push one update.
  if (!records.unread) player.push(SCProtos.CardRecordUpdate, {})
  records.unread = true
}
