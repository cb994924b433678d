/** The tile of the field that the tutorial's current step has the player build; none in its other steps. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { Point } from '../../engine/index.ts'
import { GuideData } from '../guide/GuideData.ts'

const FIELD_STEPS = [10023, 10026]
const FIELD_TILES_SETTING = 52

export function tutorialField(step = GuideData.guideId): Point | undefined {
  const which = FIELD_STEPS.indexOf(step)
  const tiles = ConfigManager.getConfigByKey('Global', FIELD_TILES_SETTING)?.param2
  return which >= 0 && tiles ? { x: tiles[2 * which], y: tiles[2 * which + 1] } : undefined
}
