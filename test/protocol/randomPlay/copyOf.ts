/** A role as it is stored, not caught up with time, in the shape that the features' readers take. */
import { Inventory } from '../../../server/game/Inventory.ts'
import type { Player } from '../../../server/game/Player.ts'

const KINDS = ['circle', 'villager', 'likes', 'heart'] as const

/** `observer` is another role, inside its own request. `stored` tells whether anything has changed. */
export function copyOf(observer: Player, roleId: number) {
  const { records } = observer
  const role = records.get('role', roleId)!
  const stored = JSON.stringify([role, ...KINDS.map(kind => records.get(kind, roleId))])
  const stock = new Inventory(role)
  return { ...observer, role, stored, count: stock.count.bind(stock), stacks: stock.stacks.bind(stock) }
}

export type Copy = ReturnType<typeof copyOf>
