/** The registration of the timed gift packs. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initGiftBag = feature({})
