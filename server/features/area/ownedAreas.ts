/** A role's land: a record for each area that is reclaimed or being reclaimed. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AreaStatus } from '../../../rules/area.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

const START_AREAS_SETTING = 25

const landOf = rolePart<{ areas: Proto.Game.AreaData[] }>('land', () => ({
  areas: tables.Global[START_AREAS_SETTING].param2.map(areaId => ({
    areaId,
    status: AreaStatus.finish,
    unlockEnd: 0,
    areaNo: 0,
  })),
}))

/** Changed in place. */
export const areasOf = (player: Player) => landOf(player).areas

/** The ids of those that are reclaimed, the start areas included. */
export const ownedAreas = (player: Player): number[] =>
  areasOf(player)
    .filter(area => area.status === AreaStatus.finish)
    .map(area => area.areaId)
