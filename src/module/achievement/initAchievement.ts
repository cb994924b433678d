/** The registration of the achievements. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const initAchievement = feature({})
