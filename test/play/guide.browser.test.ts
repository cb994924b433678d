/** The guide, followed with real touches: to a button, to a building on the map, and along a drag. */
import { expect, test } from 'vitest'
import { guideOf } from '../../server/features/guide.ts'
import { linesOf } from '../../server/features/production/lines.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import { mainTaskTo } from '../../tables/data/tasks.ts'
import type { Player } from '../../tools/browser/Player.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [CLAIM, REPAIR, MILL] = [1002001, 1020001, 1013001]
const [FIELD, GRAIN_SHOP] = [20130001, 20131001]
const SHOP_ID = 103

const pointsAt = (player: Player) => player.find('GuideExWin', 'touchFinger')
