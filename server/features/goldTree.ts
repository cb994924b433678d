/** The fruit tree. So far it bears nothing. */
import type { Feature } from '../game/Feature.ts'

export const goldTree: Feature = {
  handlers: {
    GoldTreeData: () => ({}),
  },
}
