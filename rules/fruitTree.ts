/** What the player's fruit trees bear together. */
import type { Tables } from '../tables/generated/Tables.ts'

/** The two ways to collect what they have borne. */
export const TREE_DRAW = { once: 1, doubled: 2 }

/** The client sends the taps of so long in one request, and the server checks their number. */
export const BATCH_SECONDS = 3

/** The row for so many grown trees; further ones bear nothing more. */
export function treeRow(table: Tables['GoldTree'], trees: number) {
  return table[Math.min(trees, Object.keys(table).length)]
}
