/** The registration of the complaints. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initComplaint = feature({})
