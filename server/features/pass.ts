/** The season pass. So far no season runs. */
import type { Feature } from '../game/Feature.ts'

export const pass: Feature = {
  handlers: {
    PassData: () => ({ reward: 'reward1' }),
  },
}
