/** How many goods a storehouse holds: what the server grants, and the permanent extension once it is taken. */
import type { Tables } from '../../tables/generated/Tables.ts'

const EXTENSION_SETTING = 54

export function storehouseCapacity(settings: Tables['Global'], role: { bank: number; tmpBank: number }) {
  return role.bank + (role.tmpBank > 0 ? (settings[EXTENSION_SETTING]?.param2[0] ?? 0) : 0)
}
