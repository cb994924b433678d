/** Turns red points of any form into a list; a single value without an id stands for its whole channel. */
import type { RedPointId, RedPointsById, RedPointValue } from './RedPointValue.ts'

interface RedPoint {
  id?: RedPointId
  rp: boolean
  data?: string
}

export function listRedPoints(value: RedPointValue | RedPoint | RedPointsById, id?: RedPointId): RedPoint[] {
  if (typeof value !== 'object' || value === null) return [{ id, rp: Boolean(value) }]
  if (isSingle(value)) return [{ id: id ?? value.id, rp: Boolean(value.rp), data: value.data }]
  const pairs = value instanceof Map ? [...value] : Object.entries(value)
  return pairs.flatMap(([key, one]) => listRedPoints(one, key))
}

const isSingle = (value: object): value is RedPoint => 'rp' in value
