/** One player's whole state, as it is stored. */
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'

export interface Role {
  readonly id: number
  /** Handlers just write to it: what has changed is pushed. */
  record: RoleRecord
  /** Counts by item number, in bag and storehouse alike. Changed only by `give` and `take`. */
  readonly items: Readonly<Record<number, number>>
  /** The number of the last day that has begun for this role. */
  day?: number
  /** What the features keep, each under the name of its `rolePart`. */
  parts?: Record<string, object>
}

type Wrapped = Proto.Game.WrapperRoleData

/** `WrapperRoleData` without its wrappers. */
export type RoleRecord = {
  [Field in keyof Wrapped]: NonNullable<Wrapped[Field]> extends { value: infer Value } ? Value : number[]
}

/** Puts fields of a role record into the wrappers in which they travel. */
export function wrapRecord(record: Partial<RoleRecord>): Draft<Proto.Game.WrapperRoleData> {
  const wrap = (value: unknown): unknown => (Array.isArray(value) ? value.map(wrap) : { value })
  return Object.fromEntries(Object.entries(record).map(([field, value]) => [field, wrap(value)]))
}
