/** The preview on a plain map, and the ways out of the layout modes. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { freshMap } from '../../../test/player/freshMap.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { ResManager } from '../../core/ResManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Camera, Engine, Input, type Point } from '../../engine/index.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { Base_Disable_Res, BuildState } from '../../map/build/buildDefine.ts'
import { initBuild } from '../../map/build/initBuild.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { initUI } from '../../map/ui/initUI.ts'
import { LayoutUI } from '../../map/ui/LayoutUI.ts'
import { centreOn } from '../jumpto/jumps.ts'
import { layoutWatch } from './layoutWatch.ts'

const HUT = 20100051
const HOME = { x: 56, y: 66 }
const ONE_TILE = { width: 1, height: 1 }

function hutInHand() {
  const client = freshMap()
  for (const service of [initBuild, initUI]) service.init()
  onTestFinished(() => Input.cancelAll())
  buildData.resetBuildData([{ buildId: 1, buildNo: HUT, posX: HOME.x, posY: HOME.y, direction: 0, queueLimit: 2 }])
  buildCtrl.initBuilds(true)
  mapMgr.modes.enterChangeLayout()
  mapMgr.modes.changeLayoutBuild(1, HUT)
  return { ...client, hut: buildCtrl.getBuildObject(1)!, preview: LayoutUI.current! }
}

function frames(count: number) {
  for (let frame = 0; frame < count; frame++) {
    TimerManager.doUpdate(0.03)
    Engine.step(0.03)
  }
}

function tileUnder(point: Point) {
  const { x, y } = mapMgr.camera.convertViewToPixelPos(point)
  const tile = mapMgr.grids.convertPixelToTilePos(x, y)!
  return { tileX: tile.x, tileY: tile.y }
}

test('a building in hand frees its tiles, is crossed out on a rock, and goes back as it stood', () => {
  const { hut, preview } = hutInHand()
  const hasCrosses = () => vi.mocked(ResManager.loadRes).mock.calls.some(([path]) => path === Base_Disable_Res)
  expect([hut.BuildState, mapMgr.grids.isTileBuildable(HOME, ONE_TILE), hasCrosses()]).toEqual([
    BuildState.layouting,
    true,
    false,
  ])
  EventManager.sendEvent(EventType.FlipTempBuild)
  EventManager.sendEvent(EventType.MoveTempBuild, { x: 52, y: 62 })
  expect([preview.placement, hasCrosses()]).toMatchObject([{ tileX: 52, tileY: 62, dir: 1 }, true])

  mapMgr.modes.destroyLayoutBuild()
  expect(hut).toMatchObject({ BuildState: BuildState.normal, tileX: HOME.x, tileY: HOME.y, dir: 0 })
  expect(mapMgr.grids.isTileBuildable(HOME, ONE_TILE)).toBe(false)
})

test('a push that replaces the building makes its preview outdated', () => {
  const { preview } = hutInHand()
  expect(preview.isOutdated).toBe(false)
  buildCtrl.createBuildObject(1)
  expect(preview.isOutdated).toBe(true)
})

test.each([
  ['lifts', 1.1, () => Input.release(1, { x: 700, y: 700 })],
  ['is taken away', 0.6, () => Input.cancel(1)],
  ['turns back', 2, () => Input.move(1, { x: 699, y: 700 })],
  ['loses the preview', 1.1, () => mapMgr.modes.destroyLayoutBuild()],
])('the map scrolls under a finger at the edge until it %s (scale %d)', (_, scale, stop) => {
  const { preview } = hutInHand()
  mapMgr.camera.scaleMap(scale)
  vi.spyOn(preview.node, 'getWorldBounds').mockReturnValue({ x: 0, y: 0, width: 750, height: 1334 })
  vi.spyOn(Camera, 'pixelAt').mockReturnValue({ alpha: 255 } as never)
  const start = mapMgr.layers.mapNode!.x
  Input.press(1, { x: 375, y: 700 })
  for (const x of [590, 695, 700]) Input.move(1, { x, y: 700 })
  frames(10)
  expect(preview.placement).toMatchObject(tileUnder({ x: 700, y: 700 }))
  stop()
  frames(10)
  expect(mapMgr.layers.mapNode!.x).toBeCloseTo(start - 150)
})

test('a jump to another place puts the building down and ends the laying out', () => {
  const { hut } = hutInHand()
  centreOn({ tileX: 65, tileY: 79 })
  expect([mapMgr.modes.isLayingOut, hut.BuildState]).toEqual([false, BuildState.normal])
})

const EDITOR = { winType: WinType.LayoutWin, winStack: WinStack.Layout }

test.each([
  ['goes on under a question', [EDITOR, { winType: WinType.NotifyWin, winStack: WinStack.Notify }], true],
  ['ends when its window has gone', [], false],
  [
    'ends under a window that uses the map',
    [EDITOR, { winType: WinType.AreaUnlockWin, winStack: WinStack.Win }],
    false,
  ],
])('laying out %s', (_, windows, goesOn) => {
  const { hut, opened } = hutInHand()
  layoutWatch.init()
  EventManager.sendEvent(EventType.CloseWin, {} as never)
  vi.spyOn(UIManager, 'getWinList').mockReturnValue(windows as never)
  vi.mocked(UIManager.closeAllWinBut).mockClear()
  frames(2)
  expect([mapMgr.modes.isLayingOut, hut.BuildState === BuildState.layouting]).toEqual([goesOn, goesOn])
  expect(opened.at(-1)?.[0]).toBe(goesOn ? WinType.LayoutWin : WinType.MainWin)
  expect(UIManager.closeAllWinBut).not.toHaveBeenCalled()
})
