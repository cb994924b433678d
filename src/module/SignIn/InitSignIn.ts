/** The registration of the daily sign-in. */
import { feature } from '../../core/feature.ts'
import { SignInData } from './SignInData.ts'

export const InitSignIn = feature({ services: [SignInData] })
