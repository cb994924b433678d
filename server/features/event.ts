/** Villagers who wait for a talk. So far none comes. */
import type { Feature } from '../game/Feature.ts'

export const event: Feature = {
  handlers: {
    StorylineData: () => ({}),
  },
}
