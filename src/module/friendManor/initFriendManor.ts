/** The registration of the visits to other villages. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initFriendManor = feature({})
