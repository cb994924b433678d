/** The registration of the tasks. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initTask = feature({})
