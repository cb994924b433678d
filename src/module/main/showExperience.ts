/** Sets a bar to the player's experience, and returns its numbers. The top level needs none: its bar is full. */
import type { ProgressBar } from '../../gui/index.ts'
import { mainData } from './mainData.ts'

export function showExperience(bar: ProgressBar) {
  const exp = mainData.playerInfo.exp.value
  const needed = mainData.getLvConf(mainData.playerInfo.level.value)?.exp ?? 0
  bar.max = needed || 1
  bar.value = needed ? exp : 1
  return { exp, needed }
}
