/** The registration of the login. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initLogin = feature({})
