/** Works out anew how many workers live in the village and how much its storehouse holds. */
import { EFFECT, grantOf, workersOf } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { roomFromCards } from '../card/roomFromCards.ts'
import { buildingsOf, rowOf } from './village.ts'

export function refreshCapacities(player: Player) {
  const { record } = player.role
  const rows = buildingsOf(player).map(rowOf)
  const workersBefore = record.humanLimit
  record.bank = grantOf(rows, EFFECT.room) + roomFromCards(player)
  record.humanLimit = rows.reduce((sum, row) => sum + workersOf(tables, row), 0)
  if (record.humanLimit > workersBefore) player.emit('workersFreed', {})
}
