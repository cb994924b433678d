/** The registration of the daily sign-in. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const InitSignIn = feature({})
