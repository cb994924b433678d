/** The task with a time limit. So far none is set. */
import type { Feature } from '../game/Feature.ts'

export const timetask: Feature = {
  handlers: {
    TimeLimitTaskData: () => ({ timetask: {} }),
  },
}
