/** What buildings and areas do to the grids, the path finder, the markers and the covers. */
import { expect, test } from 'vitest'
import { freshMap } from '../../../test/player/freshMap.ts'
import { Log } from '../../core/Log.ts'
import { PathFinding } from '../../core/PathFinding.ts'
import { Engine, Node, Scene } from '../../engine/index.ts'
import { MapLayerOrder, MapMode } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'

/**
 * Drives the shared `mapMgr` through its managers and reads the outcome back from tiles, paths,
 * layers and nodes. Each test begins with `freshMap`, because the one before has changed that
 * shared state. Tiles are mostly compared as "x,y" strings from `blockedIn`, so a failure shows
 * which tile differs. Covers move with time, so their test steps the engine by hand.
 */
const ONE = { width: 1, height: 1 }
const house = (tileX: number, tileY: number, width = 2, height = 3) => ({
  node: new Node(),
  tileX,
  tileY,
  tileSize: { width, height },
})
/**
 * Counts a tile only if it is neither buildable nor walkable; one that fails just one of the two
 * checks does not appear.
 */
const blockedIn = (areaID: number) =>
  mapMgr.grids
    .getAreaPoints(areaID)
    .filter(tile => !mapMgr.grids.isTileBuildable(tile, ONE) && !mapMgr.grids.isTileWalkable(tile))
    .map(({ x, y }) => `${x},${y}`)

test('a building blocks the tiles behind its front one, and leaves them all free', () => {
  freshMap()
  const building = house(53, 63)
  mapMgr.nodes.addBuildNode(building)
  // A footprint runs from the front tile towards lower x and y: front 53,63 with size 2 by 3 takes
  // x 52 to 53 and y 61 to 63.
  expect(blockedIn(1)).toEqual(['52,61', '53,61', '52,62', '53,62', '52,63', '53,63'])
  expect(PathFinding.findPath(55, 65, 53, 63)).toEqual([])
  mapMgr.nodes.removeBuildNode(building)
  // Tile 52,62 is blocked in the asset, as the test of a freed area shows, yet removing the
  // building on it frees it too.
  expect(blockedIn(1)).toEqual([])
  expect(PathFinding.findPath(55, 63, 53, 63)).toHaveLength(3)
})

test('a footprint over the edge is logged, written as far as it goes, and never buildable', () => {
  freshMap()
  const size = { width: 2, height: 1 }
  // With its front at x 0 and a width of 2, the footprint also needs x -1, which is outside; only
  // 0,5 can be written.
  mapMgr.grids.setTilesPointType(0, 5, size, 1, 2)
  expect(Log.e).toHaveBeenCalledWith('建筑超出地图范围!')
  expect(mapMgr.grids.getTilesPointType(0, 5, ONE, MapLayerOrder.buildpoint)[5][0]).toBe(1)
  expect(mapMgr.grids.getTilesPointType(0, 5, ONE, MapLayerOrder.areapoint)[5][0]).toBe(2)
  expect([mapMgr.grids.isTileBuildable({ x: 0, y: 5 }, size), mapMgr.grids.isTileWalkable({ x: -1, y: 5 })]).toEqual([
    false,
    false,
  ])
})

test("a freed area gets the asset's tiles back", () => {
  freshMap()
  mapMgr.land.lockArea(1)
  expect(blockedIn(1)).toHaveLength(100)
  mapMgr.nodes.addBuildNode(house(58, 68))
  mapMgr.land.freeArea(1)
  // The house's own tiles, such as 58,68, are not in the list: opening an area overwrites
  // footprints written while it was closed.
  expect(blockedIn(1)).toEqual(['52,62'])
})

// In the last two rows a width of 12 exceeds the ten tiles of an area, so the result turns on
// whether area 2 is closed as well.
test.each([
  ['a rock in the way', [1, 2], 1, 10, 10, false],
  ['as large as the area', [2], 2, 10, 10, true],
  ['across the border, with its front on open land', [1], 1, 12, 3, true],
  ['across the border of closed land', [1, 2], 1, 12, 3, false],
])('room on closed land: %s', (_, closed, areaID, width, height, fits) => {
  freshMap()
  for (const id of closed) mapMgr.land.lockArea(id)
  expect(mapMgr.grids.wouldFit(areaID, { width, height })).toBe(fits)
})

test('markers lie on the free tiles while buildings are laid out', () => {
  freshMap()
  const markers = () => [54, 55].map(x => mapMgr.layers.TiledMap!.getLayer('ground')!.getTile(x, 65))
  mapMgr.modes.MapMode = MapMode.changeLayout
  expect(markers()).toEqual([497, 497])
  mapMgr.nodes.addBuildNode(house(54, 65))
  // The house covers x 53 to 54, so 54,65 loses its marker and 55,65 keeps it.
  expect(markers()).toEqual([0, 497])
  mapMgr.modes.MapMode = MapMode.normal
  expect(markers()).toEqual([0, 0])
})

test('a cover that is laid again while it lifts lies as before; a lifted one stays away', () => {
  freshMap()
  const [cover] = mapMgr.land.LockNodeMap.get(2)!
  const look = () => [cover.active, cover.opacity, cover.y]
  const wait = (frames: number) => Array.from({ length: frames }, () => Engine.step(0.1))
  // The cover has to be in view, as `lift` hides an inactive node at once instead of starting a
  // tween.
  mapMgr.camera.moveMapToTile(61, 65)
  wait(1)
  const lying = look()
  mapMgr.land.freeArea(2, true)
  // After 0.7 s every random start is still under way: the latest, 0.45 s, has begun, and the
  // earliest ends at 0.9 s.
  wait(7)
  expect(cover.active && cover.opacity > 0 && cover.opacity < 255).toBe(true)
  mapMgr.land.lockArea(2)
  // Two seconds outlast the longest lift, 0.45 + 0.9 = 1.35 s, so a tween that `lay` failed to
  // stop would have hidden the cover by now.
  wait(20)
  expect(look()).toEqual(lying)
  mapMgr.land.freeArea(2, true)
  mapMgr.camera.moveMap({ x: 5, y: 0 })
  wait(20)
  expect(look()).toEqual([false, 0, lying[2]])
})

test('a map that is made again holds nothing of the former', () => {
  freshMap()
  mapMgr.nodes.addAreaNode({ node: new Node(), tileX: 61, tileY: 65, areaID: 2 })
  mapMgr.destroyMap()
  mapMgr.createMap()
  Engine.step(0)
  expect(Scene.children.filter(node => node.name === 'map')).toHaveLength(1)
  // The counts are those of a single map; leftovers would show as a second static node or as more
  // than 100 tiles.
  expect([mapMgr.nodes.AreaUIMap.size, mapMgr.land.StaticNodes.length, mapMgr.grids.getAreaPoints(2).length]).toEqual([
    0, 1, 100,
  ])
})
