/** The catalogue's order and red points, and the search for room. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { freshMap } from '../../../test/player/freshMap.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE, BuildDirection, BuildType } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { buildmakeCtrl, tilesAround } from './buildmakeCtrl.ts'
import { buildmakeData } from './buildmakeData.ts'
import { findPlacement } from './placing.ts'

/** `limits` are by main-house level. A kind's first row has the kind's own id. */
const KINDS = [
  { id: 11, priority: 1, limits: {} },
  { id: 12, priority: 2, opensAt: 1, limits: { 1: 1, 3: 2 } },
  { id: 13, priority: 3, opensAt: 2, limits: { 2: 1 } },
  { id: 14, priority: 5, opensAt: 1, limits: { 1: 2 } },
  { id: 15, priority: 4, opensAt: 1, limits: { 1: 2 } },
]

const byId = (rows: { id: number }[]) => Object.fromEntries(rows.map(row => [row.id, row]))
/**
 * The house keeps building id 1 and changes its row: in `village` the rows 1 to 3 have their level
 * as id, so `buildNo` is the level.
 */
const raiseHouse = (level: number) => buildData.updateBuildData([{ buildId: 1, buildNo: level } as never])
/**
 * The result follows the order of `KINDS`, not that of the catalogue.
 */
const marked = () => KINDS.map(({ id }) => id).filter(id => RedPointManager.getRedPoint(RedPointType.BuildMake, id))

/** Main house 1, and the one allowed building of kind 12 in the store. */
function village() {
  const houses = [1, 2, 3].map(level => ({ id: level, level, building: BUILD_NO_MAINHOUSE }))
  // A kind without `opensAt` gets an empty `build_limit`, which puts it in the catalogue's last
  // group.
  const rows = KINDS.map(({ id, opensAt, limits }) => ({
    id,
    building: id,
    build_limit: opensAt ? [{ param2: opensAt }] : [],
    limit: Object.entries(limits).map(([level, limit]) => ({ level: Number(level), limit })),
  }))
  const kinds = KINDS.map(({ id, priority }) => ({ id, priority, building: id, type: BuildType.Resident, is_show: 1 }))
  const tables = { Building: byId([...houses, ...rows]), BuildingDesc: byId(kinds) }
  freshClient(tables, [RedPointManager, buildData, buildmakeData])
  raiseHouse(1)
  // Row 12 belongs to kind 12, whose limit at level 1 is 1, so the stored building alone makes
  // that kind complete.
  buildmakeData.updateBuildStoreData([{ buildId: 2, buildNo: 12, queueLimit: 2 }])
}

test('a tab lists what can be built, then the locked, the complete and the unconditioned kinds', () => {
  village()
  // At level 1, kinds 15 and 14 have room and go by priority, 4 before 5. Kind 13 opens at level
  // 2, kind 12 has 1 of 1, and kind 11 has no condition, so its priority of 1 does not bring it
  // forward.
  expect(buildmakeData.getKindsOfTab(0)).toEqual([15, 14, 13, 12, 11])
})

test.each([
  ["the player's level", EventType.UpdateLevel],
  ["the main house's level", EventType.MainHouseUpdate],
])('with %s, a kind that has been seen is marked again only when more of it are allowed, and stays so', (_, rise) => {
  village()
  buildmakeData.initRedPoint()
  expect(marked()).toEqual([11, 14, 15])
  // This remembers level 1 for the open kinds, including 12, which is complete. Kind 13 is still
  // locked and gets no record, so it counts as unseen once it opens.
  buildmakeData.cleanRedPoint(0)
  // Level 2 opens kind 13. Level 3 raises the limit of kind 12 from the remembered 1 to 2. The
  // second 3 checks that a repeated event leaves the marks alone.
  const afterLevelUps = [1, 2, 3, 3].map(houseLevel => {
    raiseHouse(houseLevel)
    EventManager.sendEvent(rise, {} as never)
    return marked()
  })
  expect(afterLevelUps).toEqual([[], [13], [12, 13], [12, 13]])

  // Here the marks are worked out again without a rise in level: 12 comes from its remembered
  // record, 13 from having none.
  RedPointManager.init()
  buildmakeData.initRedPoint()
  expect(marked()).toEqual([12, 13])
})

test('after a reconnection the store tells of what went in and out while the replies were lost', () => {
  village()
  buildmakeCtrl.init()
  // Building 2 now stands on the map although the store still lists it, as if the reply to taking
  // it out had been lost. The server's list below lacks it and has building 3 instead.
  buildData.updateBuildData([{ buildId: 2, buildNo: 12 } as never])
  const storeList = [{ buildId: 3, buildNo: 14, queueLimit: 2 }]
  // The reply comes within the call to `send`, so `reload` has done its work before the
  // expectation is checked.
  vi.spyOn(NetManger, 'send').mockImplementation((...[, , onReply]) => onReply?.({ storeList } as never))
  const told: number[][] = []
  // Reading the ids inside the listener shows that the store is replaced before the event goes
  // out, and the single entry that it goes out once.
  EventManager.regEvent(EventType.StoreBuildsUpdate, () => told.push(buildmakeData.getBuildStoreIDs()), told)
  buildmakeCtrl.reload()
  expect(told).toEqual([[3]])
})

test('the rings begin behind the centre, and visit every tile of their square once', () => {
  const tiles = [...tilesAround({ x: 10, y: 10 }, 3)].map(({ x, y }) => `${x},${y}`)
  // The first ring is the 2 by 2 square whose highest corner is the centre, so the centre itself
  // comes fourth. The second ring starts at 11,10.
  expect(tiles.slice(0, 8).join(' ')).toBe('10,9 9,9 9,10 10,10 11,10 11,9 11,8 10,8')
  // Ring `far` has 8 * `far` + 4 tiles: 4 + 12 + 20 = 36, the square of side 6.
  expect([tiles.length, new Set(tiles).size]).toEqual([36, 36])
})

// The second footprint is tried as 10 by 17 and as 17 by 10 on each tile; the third is square, so
// turning it gains nothing.
test.each([
  ['the nearest place', 2, 2, { x: 55, y: 64 }],
  ['a place that fits only turned', 10, 17, { x: 69, y: 69 }],
  ['none', 11, 11, undefined],
])('the search for room finds %s', (_, width, height, tile) => {
  freshMap()
  mapMgr.camera.moveMapToTile(54.5, 64.5)
  expect(buildmakeCtrl.searchCanBuildPoint({ width, height })).toEqual(tile)
})

test('a building that fits only turned is shown turned', () => {
  freshMap()
  mapMgr.camera.moveMapToTile(54.5, 64.5)
  // With the row replaced, the kind passed to `findPlacement` does not matter. The row's `length`
  // of 17 becomes the width once the building is turned.
  vi.spyOn(buildData, 'getBuildingDescConf').mockReturnValue({ width: 10, length: 17 } as never)
  const turned = { tileSize: { width: 17, height: 10 }, dir: BuildDirection.flip }
  expect(findPlacement(1)).toEqual({ tileX: 69, tileY: 69, ...turned })
})
