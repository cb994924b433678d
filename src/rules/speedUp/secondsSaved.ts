/** The seconds that one piece of an item takes off a target; 0 if it cannot be used there. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { AccelerateType } from './AccelerateType.ts'

const USABLE = 2
const SAVES_TIME = 1

export function secondsSaved(item: ItemRow | undefined, target: AccelerateType): number {
  if (item?.type !== USABLE || (item.subtype !== target && item.subtype !== AccelerateType.Common)) return 0
  const [effect] = item.effect
  return effect?.type === SAVES_TIME ? effect.param1 : 0
}
