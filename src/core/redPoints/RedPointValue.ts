/** The forms in which features hand over red points, to the registry and to the player's record alike. */
import type { RedPointType } from '../Define.ts'

/** A number and its decimal text are the same id. */
export type RedPointId = number | string

export type RedPointValue = boolean | { rp: boolean; data?: string }

export type RedPointsById = ReadonlyMap<RedPointId, RedPointValue> | Readonly<Record<RedPointId, RedPointValue>>

interface RedPoint {
  id?: RedPointId
  rp: boolean
  data?: string
}

/** Turns red points of any form into a list; a single value without an id stands for its whole channel. */
export function listRedPoints(value: RedPointValue | RedPoint | RedPointsById, id?: RedPointId): RedPoint[] {
  if (typeof value !== 'object' || value === null) return [{ id, rp: Boolean(value) }]
  if (isSingle(value)) return [{ id: id ?? value.id, rp: Boolean(value.rp), data: value.data }]
  const pairs = value instanceof Map ? [...value] : Object.entries(value)
  return pairs.flatMap(([key, one]) => listRedPoints(one, key))
}

const isSingle = (value: object): value is RedPoint => 'rp' in value

/** A red point that outlasts a restart. */
export interface StoredRedPoint {
  ty: RedPointType
  /** Absent for the entry of the whole channel. */
  id?: RedPointId
  rp: boolean
  /** Whatever the feature keeps with it. */
  data?: string
}
