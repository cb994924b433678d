/** The registration of the jumps to other features. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initJumpto = feature({})
