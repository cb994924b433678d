/** The registration of the timed gift packs. */
import { feature } from '../../core/feature.ts'
import { GiftBagData } from './GiftBagData.ts'

export const initGiftBag = feature({ services: [GiftBagData] })
