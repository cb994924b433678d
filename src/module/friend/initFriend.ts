/** The registration of the friends. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initFriend = feature({})
