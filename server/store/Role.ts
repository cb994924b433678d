/** One player's whole state, as it is stored. */
import type { Proto } from '../../proto/generated/Proto.ts'

export interface Role {
  readonly id: number
  /** Handlers just write to it: what has changed is pushed. */
  record: RoleRecord
  /** Counts by item number, in bag and storehouse alike. Changed only by `give` and `take`. */
  readonly items: Readonly<Record<number, number>>
}

type Wrapped = Proto.Game.WrapperRoleData

/** `WrapperRoleData` without its wrappers. */
export type RoleRecord = {
  [Field in keyof Wrapped]: NonNullable<Wrapped[Field]> extends { value: infer Value } ? Value : number[]
}
