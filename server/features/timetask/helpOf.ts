/** A role's help task as it is stored, and what leads to the next one. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { rolePart } from '../../game/rolePart.ts'

/** As it travels. A rewarded task is not kept. */
export const HELP_STATUS = { unfinished: 0, finished: 1 }

interface Help {
  task?: Proto.Timetask.Timetask
  /** How many were offered today. */
  offered: number
  /** Today's seconds online, up to `countedAt`. */
  online: number
  countedAt: number
}

export const helpOf = rolePart<Help>('help', () => ({ offered: 0, online: 0, countedAt: 0 }))
