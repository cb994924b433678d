/** Every rule of the map that the game relies on. A breach names its tile, area or object. */
import { checkAreas } from './checkAreas.ts'
import { checkGround } from './checkGround.ts'
import { checkObjects } from './checkObjects.ts'
import { checkStartVillage } from './checkStartVillage.ts'
import { checkWays } from './checkWays.ts'
import type { Survey } from './Survey.ts'

const CHECKS = [checkAreas, checkWays, checkStartVillage, checkGround, checkObjects]

export const checkMap = (map: Survey): string[] => CHECKS.flatMap(check => [...check(map)])
