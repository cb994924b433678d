/** Main and daily tasks. So far none is set. */
import type { Feature } from '../game/Feature.ts'

export const task: Feature = {
  handlers: {
    TaskList: () => ({}),
  },
}
