/** The registration of the album of card sets. It registers nothing yet: its records come with the cards. */
import { feature } from '../../core/feature.ts'

export const initStamp = feature({})
