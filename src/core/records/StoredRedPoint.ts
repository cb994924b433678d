/** A red point that outlasts a restart. */
import type { RedPointType } from '../Define.ts'
import type { RedPointId } from '../redPoints/RedPointValue.ts'

export interface StoredRedPoint {
  ty: RedPointType
  /** Absent for the entry of the whole channel. */
  id?: RedPointId
  rp: boolean
  /** Whatever the feature keeps with it. */
  data?: string
}
