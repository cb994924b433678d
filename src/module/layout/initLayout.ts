/** The registration of the layout editor. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initLayout = feature({})
