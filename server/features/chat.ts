/** The chat. So far nothing is said. */
import type { Feature } from '../game/Feature.ts'

export const chat: Feature = {
  handlers: {
    ChatRecord: () => ({}),
  },
}
