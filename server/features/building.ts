/** Buildings, their production and their store. So far a village has none. */
import type { Feature } from '../game/Feature.ts'

export const building: Feature = {
  handlers: {
    BuildGetProductQueue: () => ({}),
    BuildStoreData: () => ({}),
  },
}
