/** The guides that a player has finished. So far none. */
import type { Feature } from '../game/Feature.ts'

export const guide: Feature = {
  handlers: {
    GameGuideList: () => ({}),
  },
}
