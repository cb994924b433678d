/** The registration of the tutorial. */
import { feature } from '../../core/feature.ts'
import { GuideData } from './GuideData.ts'

export const initGuide = feature({ services: [GuideData] })
