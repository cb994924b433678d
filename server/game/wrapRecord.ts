/** Puts fields of a role record into the wrappers in which they travel. */
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import type { RoleRecord } from '../store/Role.ts'

export function wrapRecord(record: Partial<RoleRecord>): Draft<Proto.Game.WrapperRoleData> {
  const wrap = (value: unknown): unknown => (Array.isArray(value) ? value.map(wrap) : { value })
  return Object.fromEntries(Object.entries(record).map(([field, value]) => [field, wrap(value)]))
}
