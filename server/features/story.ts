/** The cabinet of stories. So far it is empty. */
import type { Feature } from '../game/Feature.ts'

export const story: Feature = {
  handlers: {
    StorylineCabinetData: () => ({}),
  },
}
