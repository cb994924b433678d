/** The seven days of signing in. So far none is signed. */
import type { Feature } from '../game/Feature.ts'

export const sign: Feature = {
  playerInfo: () => ({ signData: {} }),
}
