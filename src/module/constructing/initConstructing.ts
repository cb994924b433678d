/** The registration of the list of building sites. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initConstructing = feature({})
