/** The forms in which features hand over red points, to the registry and to the player's record alike. */

/** A number and its decimal text are the same id. */
export type RedPointId = number | string

export type RedPointValue = boolean | { rp: boolean; data?: string }

export type RedPointsById = ReadonlyMap<RedPointId, RedPointValue> | Readonly<Record<RedPointId, RedPointValue>>
