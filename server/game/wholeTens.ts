/** Rounds the pieces that an order asks for to whole jobs, at least one. */
import { BATCH } from '../../tables/economy.ts'

export const wholeTens = (pieces: number) => Math.max(1, Math.round(pieces / BATCH)) * BATCH
