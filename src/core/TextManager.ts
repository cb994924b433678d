/** Writes templates, numbers, durations, dates and rich text the way the whole game shows them. */
import * as dates from './text/dates.ts'
import * as durations from './text/durations.ts'
import { dynamicChange } from './text/dynamicChange.ts'
import { format } from './text/format.ts'
import { formatNumber } from './text/formatNumber.ts'
import * as markup from './text/markup.ts'
import { validateIdCard } from './text/validateIdCard.ts'

export const TextManager = {
  /** There is no state to reset. */
  init() {},
  format,
  formatNumber,
  dynamicChange,
  validateIdCard,
  ...markup,
  ...durations,
  ...dates,
}
