/** The role record as its readers know it: with every field present. */
import type { Proto } from '../../../../proto/generated/Proto.ts'

type RoleData = Proto.Game.WrapperRoleData

export type PlayerInfo = { [Field in keyof RoleData]: NonNullable<RoleData[Field]> }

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
const PHOTO_SLOTS = 5

/** Gives the record itself an empty value for every field that it lacks. */
export function completePlayerInfo(record: Partial<RoleData>) {
  for (const field of TEXTS) record[field] ??= { value: '' }
  for (const field of NUMBERS) record[field] ??= { value: 0 }
  if (!record.photos?.length) record.photos = Array.from({ length: PHOTO_SLOTS }, () => ({ value: 0 }))
  return record as PlayerInfo
}
