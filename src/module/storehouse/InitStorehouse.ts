/** The registration of the storehouse. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const InitStorehouse = feature({})
