/** The registration of the decorations and wonders. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const Decoration = feature({})
