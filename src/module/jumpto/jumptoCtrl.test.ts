/** Where the jumps lead in a small village, what they close on the way, and how they refuse. */
import { expect, test, vi } from 'vitest'
import { TaskGoal } from '../../../rules/task.ts'
import { allTables } from '../../../tables/allTables.ts'
import { rowId } from '../../../tables/data/buildings.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildQueueType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { mainData } from '../main/mainData.ts'
import { JumpType } from '../main/mainDefine.ts'
import { jumptoCtrl } from './jumptoCtrl.ts'

const [FIELD, RICE, MAIN_HOUSE] = [10130001, 10030001, 10100001]
const { Building, Upgrading, Finish } = BuildQueueType
const { Produce, BuildInfo, BuildUpgrade, FocusConstructBuild, FocusBuild } = JumpType

type House = [row: number, queueType?: BuildQueueType, endTime?: number]

const field = (level: number, queueType?: BuildQueueType, end?: number): House => [rowId(FIELD, level), queueType, end]

/** The buildings are numbered from 1, and each stands on the tile of its number. Returns all that the player notices. */
function village(houses: House[]) {
  freshClient()
  const seen: string[] = []
  const note = (line: string) => void seen.push(line)
  mainData.playerInfo.level.value = 1
  buildData.resetBuildData(
    houses.map(([buildNo], i) => ({ buildId: i + 1, buildNo, posX: 0, posY: 0, direction: 0, queueLimit: 1 })),
  )
  buildData.resetBuildQueue(
    houses.flatMap(([, queueType, endTime = 0], i) =>
      queueType ? { buildId: i + 1, queueType, endTime, startTime: 0, accelerateTime: 0 } : [],
    ),
  )
  vi.spyOn(buildCtrl, 'getBuildObject').mockImplementation(
    id => houses[id - 1] && ({ tileX: id, tileY: 0, onHit: () => note(`tap ${id}`) } as never),
  )
  vi.spyOn(mapMgr.slides, 'recoverMapScale').mockImplementation(() => {})
  vi.spyOn(mapMgr.overlays, 'showArrowNode').mockImplementation(() => note('arrow'))
  vi.spyOn(mapMgr.camera, 'moveMapToTile').mockImplementation(x => note(`centre ${x}`))
  vi.spyOn(UIManager, 'closeAllDialogBut').mockImplementation(() => note('close'))
  vi.spyOn(UIManager, 'closeAllWinBut').mockImplementation(() => note('close all'))
  vi.spyOn(UIManager, 'openWin').mockImplementation((type, ...[params]) =>
    note([WinType[type], ...Object.values(params as object).filter(value => value !== undefined)].join(' ')),
  )
  vi.spyOn(EventManager, 'sendEvent').mockImplementation((_, ...[toast]) => note((toast as { msg: string }).msg))
  return seen
}

const TWO_FREE = [field(3), field(2), field(4, Upgrading)]
const BUSY = [field(1, Upgrading), field(2, Upgrading)]
const NO_FIELD = ['没有可用的建筑：农田', 'close', `Buildmake 6 ${FIELD} true`]
const RUINS: House[] = [[rowId(MAIN_HOUSE, 7)], [20110011], [20110021]]

test.each<[string, House[], Parameters<typeof jumptoCtrl.jumpToByType>, boolean, string[]]>([
  ['the best free field produces', TWO_FREE, [Produce, RICE], true, ['close', `BuildingWin 1 0 ${RICE} true`]],
  ['the least one informs', TWO_FREE, [BuildInfo, FIELD], true, ['close', 'BuildingWin 2 1 true']],
  ['an upgrade closes nothing', TWO_FREE, [BuildUpgrade, FIELD], true, ['centre 1', 'BuildingWin 1 2 true']],
  ['no field to produce in', [], [Produce, RICE], true, NO_FIELD],
  ['no field to upgrade', [], [BuildUpgrade, FIELD, null], false, NO_FIELD],
  ['all fields busy', BUSY, [Produce, RICE], true, ['建筑在升级中', 'arrow', 'centre 1', 'close']],
  ['all busy, without messages', BUSY, [BuildUpgrade, FIELD, false], false, []],
  ['no site, without messages', [field(1)], [FocusConstructBuild, FIELD, false], false, []],
  [
    'finished work before all other',
    [field(0, Building, 1), field(1, Finish, 9)],
    [FocusConstructBuild, FIELD],
    true,
    ['arrow', 'centre 2', 'close'],
  ],
  [
    'then the new building that is ready first',
    [field(1, Upgrading, 1), field(0, Building, 9), field(0, Building, 5)],
    [FocusConstructBuild, FIELD],
    true,
    ['arrow', 'centre 3', 'close'],
  ],
  ['the oldest, with all closed', TWO_FREE, [FocusBuild, FIELD], true, ['arrow', 'centre 1', 'close all']],
  ['a ruined station is tapped', RUINS, [JumpType.Train], true, ['请先修复火车站', 'close', 'centre 3', 'tap 3']],
  ['a ruined truck yard is not', RUINS, [JumpType.Truck, 0], false, ['请先修复货运站']],
  ['a busy main house lets in', [[20101007, Upgrading]], [JumpType.Room], true, ['close', 'BuildingWin 1 3 true']],
  ['locked by the player level', [], [JumpType.Task, 1], false, ['人物2级解锁']],
  ['locked by the main house', [], [JumpType.Card], false, ['主屋4级解锁']],
  ['an ornament without an offer', [], [JumpType.Decoration, 1], false, ['不销售']],
  ['no type', [], [JumpType.None], false, []],
])('%s', (_, houses, jump, result, noticed) => {
  const seen = village(houses)
  expect([jumptoCtrl.jumpToByType(...jump), seen]).toEqual([result, noticed])
})

test('every task about a building leads to that building, on the page where it is done', () => {
  const PAGES: Record<number, string> = {
    [TaskGoal.buildingLevel]: '2',
    [TaskGoal.productionsInKind]: '0',
    [TaskGoal.slotsUnlocked]: '0',
  }
  for (const { type, params, tips, jumpID, jump2 } of Object.values(allTables.Task)) {
    const [kind] = params
    if (!(type in PAGES || type === TaskGoal.buildings)) continue
    const seen = village([[rowId(kind, 1)], [rowId(kind, 1), Upgrading]])
    jumptoCtrl.jumpToByJumpID(jumpID)
    expect(seen.at(-1), tips).toMatch(
      type in PAGES ? `BuildingWin 1 ${PAGES[type]} true` : new RegExp(`Buildmake . ${kind}`),
    )
    if (type !== TaskGoal.buildings && type !== TaskGoal.buildingLevel) continue
    jumptoCtrl.jumpToByJumpID(jump2)
    expect(seen.slice(-3), tips).toEqual(['arrow', 'centre 2', 'close'])
  }
})

test('an upgrade takes the place of a building window that is open', () => {
  const seen = village(TWO_FREE)
  vi.spyOn(UIManager, 'getWin').mockReturnValueOnce({} as never)
  vi.spyOn(UIManager, 'closeWin').mockImplementationOnce(type => void seen.push(`close ${WinType[type]}`))
  jumptoCtrl.jumpToByType(BuildUpgrade, FIELD)
  expect(seen).toEqual(['close BuildingWin', 'centre 1', 'BuildingWin 1 2 true'])
})

test.each([
  ['the first on offer', 0, [], 17],
  ['the first with room for a building, even if it must be turned', MAIN_HOUSE, [19, 23], 19],
  ['the first on offer if none has room', MAIN_HOUSE, [], 17],
])('new land is %s', (_, kind, roomy, expected) => {
  village([])
  vi.spyOn(areaCtrl, 'offeredAreas').mockReturnValue([17, 18, 19, 23])
  const wouldFit = vi.spyOn(mapMgr.grids, 'wouldFit')
  wouldFit.mockImplementation((areaId, { width, height }) => roomy.includes(areaId) && width <= height)
  const hit = vi.spyOn(mapMgr.taps, 'onAreaHit').mockImplementation(() => {})
  expect(jumptoCtrl.jumpToByType(JumpType.UnlockArea, kind)).toBe(true)
  expect(hit).toHaveBeenCalledExactlyOnceWith(expected)
})
