/** The areas of the land. So far a role has none. */
import type { Feature } from '../game/Feature.ts'

export const area: Feature = {
  handlers: {
    AreaList: () => ({}),
  },
}
