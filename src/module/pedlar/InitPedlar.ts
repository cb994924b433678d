/** The registration of the pedlars. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const InitPedlar = feature({})
