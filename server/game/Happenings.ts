/** What can happen to a player, by name. A feature adds its own from its own file, by merging into this interface. */
import type { Proto } from '../../proto/generated/Proto.ts'
import type { Cause } from './Inventory.ts'

export interface Happenings {
  /** Also for items that a feature takes over. */
  itemGained: Proto.Common.Item & Cause
  itemSpent: Proto.Common.Item & Cause
}
