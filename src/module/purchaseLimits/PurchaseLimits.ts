/** The registration of the limited offers. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const PurchaseLimits = feature({})
