/** The entries of a product's cost that the player cannot pay, each with its full amount. */
import type { ProductRow } from '../../../../tables/generated/Tables.ts'
import { mainData } from '../../main/mainData.ts'

export const lacking = ({ cost }: ProductRow) =>
  cost.filter(({ id, num }) => mainData.getMyItemCount(id) < num).map(({ id, num }) => ({ id, num }))
