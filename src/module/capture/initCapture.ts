/** The registration of the photo mode. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initCapture = feature({})
