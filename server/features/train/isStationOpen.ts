/** Trains run once the station's repair has been confirmed. */
import type { Player } from '../../game/Player.ts'
import { buildingsOfKind } from '../building/village.ts'

const STATION = 10110022

export const isStationOpen = (player: Player) => buildingsOfKind(player, STATION).length > 0
