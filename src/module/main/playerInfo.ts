/**
 * The player's role record. All read it as `mainData.playerInfo`; only bag and storehouse, on which `mainData` stands,
 * import it from here.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SHOWN_VILLAGERS } from '../../../rules/profile.ts'

type RoleData = Proto.Game.WrapperRoleData

const TEXTS = ['nickName', 'sign'] as const
const NUMBERS = [
  'gender',
  'icon',
  'iconFrame',
  'level',
  'exp',
  'areaId',
  'configId',
  'bag',
  'bank',
  'tmpBank',
  'tmpBankNum',
  'tmpBankTime',
  'curHuman',
  'humanLimit',
  'changeCount',
  'guideStep',
  'pedlar',
  'truck',
  'train',
] as const

/** With every field present. */
export const playerInfo = completePlayerInfo({})

/** Gives the record itself an empty value for every field that it lacks. */
export function completePlayerInfo(record: Partial<RoleData>) {
  for (const field of TEXTS) record[field] ??= { value: '' }
  for (const field of NUMBERS) record[field] ??= { value: 0 }
  if (!record.photos?.length) record.photos = Array.from({ length: SHOWN_VILLAGERS }, () => ({ value: 0 }))
  return record as { [Field in keyof RoleData]: NonNullable<RoleData[Field]> }
}
