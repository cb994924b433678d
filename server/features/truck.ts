/** Trucks and their orders. So far a role has none. */
import type { Feature } from '../game/Feature.ts'

export const truck: Feature = {
  handlers: {
    TruckData: () => ({}),
  },
}
