/** What a building's production still holds. */
import type { Player } from '../../game/Player.ts'
import { findLine } from './linesOf.ts'

/** It has jobs, or goods that wait to be collected. */
export const isProducing = (player: Player, buildId: number) => findLine(player, buildId) !== undefined

/** Running, waiting or stuck; goods in the box don't count. */
export const hasJobs = (player: Player, buildId: number) => Boolean(findLine(player, buildId)?.queue.length)
