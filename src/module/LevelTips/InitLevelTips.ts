/** The registration of the level-up notice. It registers nothing yet. */
import { feature } from '../../core/feature.ts'

export const LevelTips = feature({})
