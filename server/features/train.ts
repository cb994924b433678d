/** Trains and their orders. So far a role has none. */
import type { Feature } from '../game/Feature.ts'

export const train: Feature = {
  handlers: {
    TrainGetData: () => ({}),
  },
}
