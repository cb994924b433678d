/** The stands, the ring in which villagers stroll, and the characters' pictures. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { Log } from '../../core/Log.ts'
import { mapMgr } from '../mapMgr.ts'
import { peopleData } from './peopleData.ts'

test('a pedlar gets the stand that is drawn, else the first free one by columns, else the corner', () => {
  freshClient({}, [peopleData])
  const warn = vi.spyOn(Log, 'w').mockImplementation(() => {})
  // A draw this near 1 picks the last column and row: 49,70, counted back from the corner 51,71.
  vi.spyOn(Math, 'random').mockReturnValue(0.999)
  peopleData.initPedlarDealPoint()
  // Column 51 - 52 = -1 is outside the area, so this warns and marks nothing.
  peopleData.setPedlarDealPoint({ x: 52, y: 71 }, true)
  expect(warn).toHaveBeenCalledOnce()
  // Drawing alone takes nothing, so each stand is marked before the next draw; the seventh finds
  // all six taken and gets the corner.
  const stands = Array.from({ length: 7 }, () => {
    const stand = peopleData.randomTilePos4Pedlar()
    peopleData.setPedlarDealPoint(stand, true)
    return `${stand.x},${stand.y}`
  })
  expect(stands.join(' ')).toBe('49,70 51,71 51,70 50,71 50,70 49,71 51,71')
  // The draw still hits 49,70, which is taken, so the scan must find the freed stand.
  peopleData.setPedlarDealPoint({ x: 50, y: 70 }, false)
  expect(peopleData.randomTilePos4Pedlar()).toEqual({ x: 50, y: 70 })
})

test.each([
  [{ x: 9, y: 5 }, '7,3 8,3 9,3 7,4 7,5 7,6'],
  [{ x: 2, y: 1 }, ''],
  [{ x: 5, y: 2 }, '3,1 3,2'],
])('the ring around %j keeps off the edges, the middle and what is blocked', (centre, expected) => {
  freshClient({}, [])
  vi.spyOn(mapMgr.grids, 'MapTileSize', 'get').mockReturnValue({ width: 10, height: 10 })
  // Only 3,3 is blocked, so the ring around 5,2 ends at 3,2.
  vi.spyOn(mapMgr.grids, 'isTileWalkable').mockImplementation(({ x, y }) => x !== 3 || y !== 3)
  const tiles = mapMgr.grids.searchWalkPos(centre, 2, 2)
  expect(tiles.map(({ x, y }) => `${x},${y}`).join(' ')).toBe(expected)
})

test('pictures and portraits, with and without their row', () => {
  const People = { 1: { photo: 'a', display: { res: 'b', premultipliedAlpha: 1 } }, 2: { display: '' } }
  freshClient({ People }, [])
  // Id 0 gives the whole table, as the same object.
  expect(peopleData.getPeopleConf(0)).toBe(People)
  expect([1, 3].map(id => peopleData.getHalfPhoto(id))).toEqual(['texture/pedlar/a', undefined])
  const portrait = { res: 'spine/display/b/spine', premultipliedAlpha: true }
  // Id 2 has a row without a portrait, id 3 no row at all.
  expect([1, 2, 3].map(id => peopleData.getDisplayAni(id))).toEqual([portrait, undefined, undefined])
})
