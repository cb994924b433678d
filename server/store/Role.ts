/** One player's whole state, as it is stored. */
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
