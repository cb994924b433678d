/** Pedlars and their deals. So far none comes. */
import type { Feature } from '../game/Feature.ts'

export const pedlar: Feature = {
  playerInfo: () => ({ pedlarData: {} }),
}
