/** The camera, the fingers and the modes, on the real land. Buildings and people are stand-ins. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { SCENERY } from '../../map/geometry.ts'
import { freshMap } from '../../test/player/freshMap.ts'
import { EventType, WinStack, WinType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'
import { TimerManager } from '../core/TimerManager.ts'
import { UIManager } from '../core/UIManager.ts'
import { Engine, Input, Node, type Point, Screen } from '../engine/index.ts'
import { GuideData } from '../module/guide/GuideData.ts'
import { loginData } from '../module/login/loginData.ts'
import { buildCtrl } from './build/buildCtrl.ts'
import { buildData } from './build/buildData.ts'
import { MapMode, MapViewMode } from './mapDefine.ts'
import { mapMgr } from './mapMgr.ts'
import { uiCtrl } from './ui/uiCtrl.ts'

const at = (x: number, y: number) => ({ x, y })
const near = ({ x, y }: Point) => ({ x: expect.closeTo(x), y: expect.closeTo(y) })
const scale = () => mapMgr.layers.mapNode!.scale
const SPOT = at(300, 500)

function start() {
  freshMap()
  GuideData.guideId = 10044
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => {
    Input.cancelAll()
    vi.useRealTimers()
  })
}

function play(seconds: number) {
  for (let frame = 0; frame < Math.round(seconds * 50); frame++) {
    TimerManager.doUpdate(0.02)
    Engine.step(0.02)
  }
}

function stroke(to = SPOT, restMilliseconds = 150) {
  Input.press(1, SPOT)
  Input.move(1, to)
  vi.advanceTimersByTime(restMilliseconds)
  Input.release(1, to)
}

/** A building behind a person behind a building, all under the finger. Answers who was tapped. */
function crowd() {
  const tapped: string[] = []
  const one = (name: string, zIndex: number) => ({
    buildId: 7,
    node: Object.assign(new Node(), { zIndex }),
    hitTest: () => true,
    onHit: () => tapped.push(name),
    destroy() {},
  })
  vi.spyOn(buildCtrl, 'getAllBuildObjects').mockReturnValue([one('back', 1), one('front', 3)] as never)
  mapMgr.nodes.people.add(one('person', 2) as never)
  return tapped
}

function expectNoEdge() {
  const { x, y, width, height } = mapMgr.layers.TiledMap!.view
  const margins = [x - SCENERY.left, SCENERY.right - x - width, y - SCENERY.bottom, SCENERY.top - y - height]
  expect(Math.min(...margins)).toBeGreaterThan(-0.001)
}

test('zooming keeps its pivot and its limits', () => {
  start()
  expect([mapMgr.camera.calViewCenterTilePos(), scale()]).toEqual([at(55, 65), 1.1])
  const held = mapMgr.camera.convertViewToPixelPos(SPOT)
  Input.wheel(SPOT, -5000)
  expect([mapMgr.camera.convertPixelToViewPos(held), scale()]).toEqual([near(SPOT), 3])
  mapMgr.camera.scaleMap(1)
  for (let step = 0; step < 10; step++) mapMgr.camera.zoomMap(false)
  expect(scale()).toBe(0.35)
})

test('a view past the edge springs back by a tenth of the overshoot', () => {
  start()
  mapMgr.camera.scaleMap(1)
  const edge = SCENERY.top - Screen.height / 2
  mapMgr.camera.moveMapTo(375 - 10500, Screen.height / 2 - (edge + 200))
  expect(mapMgr.camera.calViewCenterPixelPos()).toEqual(near(at(10500, edge - 20)))
})

test.each([
  [390, 844],
  [844, 390],
  [3440, 600],
  [200, 2400],
])('a screen of %i × %i never shows the edge', (width, height) => {
  start()
  mapMgr.camera.scaleMap(0)
  mapMgr.camera.moveMap(at(-3000, -3000))
  Screen.fit({ width, height })
  expectNoEdge()
  for (const far of [at(0, 0), at(-1e6, 40), at(900, -1e5), at(Number.NaN, 0)]) {
    mapMgr.layers.mapNode!.scale = 0.01
    mapMgr.camera.moveMapTo(far.x, far.y)
    expectNoEdge()
  }
  mapMgr.slides.slipMapTo({ tileX: 0, tileY: 139 })
  for (let frame = 0; frame < 25; frame++) {
    play(0.02)
    expectNoEdge()
  }
})

test.each([
  [10, 50.5],
  [150, 0],
])('a drag of 20 that rests %i ms glides %d further', (rest, further) => {
  start()
  const { x } = mapMgr.layers.mapNode!
  stroke(at(320, 500), rest)
  play(3)
  expect(mapMgr.layers.mapNode!.x - x).toBeCloseTo(20 + further)
})

test('a pinch holds what lies between the fingers, and neither taps nor glides', () => {
  start()
  const tapped = crowd()
  const held = mapMgr.camera.convertViewToPixelPos(at(350, 500))
  Input.press(1, SPOT)
  Input.press(2, at(400, 500))
  Input.move(2, at(500, 500))
  Input.release(2, at(500, 500))
  Input.release(1, SPOT)
  play(1)
  expect([mapMgr.camera.convertPixelToViewPos(held), scale(), tapped]).toEqual([near(at(400, 500)), 2.2, []])
})

test.each([
  ['the front one', {}, at(310, 500), ['front']],
  ['nobody after a drag', {}, at(311, 500), []],
  ['people first among base plates', { MapViewMode: MapViewMode.base }, SPOT, ['person']],
  ['only buildings in the layout', { MapMode: MapMode.changeLayout, MapViewMode: MapViewMode.base }, SPOT, ['back']],
  ['nobody while placing', { MapMode: MapMode.buildLayout }, SPOT, []],
  ['nobody on a visit', { MapMode: MapMode.friendManor }, SPOT, []],
])('a tap hits %s', (_, modes, to, expected) => {
  start()
  const tapped = crowd()
  Object.assign(mapMgr.modes, modes)
  stroke(to)
  expect(tapped).toEqual(expected)
})

test('during the tutorial the map stands still, and a drag is no tap, but a trembling finger taps', () => {
  start()
  const tapped = crowd()
  GuideData.init()
  stroke(at(600, 900))
  Input.wheel(SPOT, 300)
  expect([mapMgr.camera.calViewCenterTilePos(), scale(), tapped]).toEqual([at(55, 65), 1.1, []])
  stroke(at(310, 500))
  expect(tapped).toEqual(['front'])
})

test('a long press shows its bar until the finger lifts, and is no tap', () => {
  start()
  const tapped = crowd()
  const bar = new Node()
  vi.spyOn(uiCtrl, 'createUI').mockReturnValue(bar as never)
  vi.spyOn(buildData, 'getBuildData').mockReturnValue({ posX: 55, posY: 65 } as never)
  vi.spyOn(buildData, 'canMove').mockReturnValue(true)
  Input.press(1, SPOT)
  play(0.9)
  expect(bar.parent).toBeNull()
  play(0.2)
  expect([bar.parent?.name, at(bar.x, bar.y)]).toEqual(['uiLayer', mapMgr.grids.convertTileToPixelPos(55, 65)])
  Input.release(1, SPOT)
  expect([bar.isValid, tapped]).toEqual([false, []])
})

test('a slide brings the middle of a building to its point, calls back, and then zooms', () => {
  start()
  const callback = vi.fn(scale)
  const building = { tileX: 60, tileY: 70, tileSize: { width: 2, height: 3 } }
  mapMgr.slides.slipMapTo(building, callback, { viewPos: SPOT, isScale: true })
  play(0.6)
  expect(callback.mock.results.map(({ value }) => value)).toEqual([1.1])
  expect(scale()).toBeCloseTo(1.85)
  expect(mapMgr.camera.convertPixelToViewPos(mapMgr.grids.convertTileToPixelPos(59, 68.5))).toEqual(near(SPOT))
})

test('only what covers the shown building fades, and all comes back when its window closes on the way', () => {
  start()
  const picture = () => {
    const node = new Node()
    node.setSize(300, 300)
    node.setAnchor(0.5, 0)
    return node
  }
  const stand = (tileX: number, tileY: number) => {
    const building = { node: picture(), tileX, tileY, tileSize: { width: 2, height: 2 }, signs: [new Node()] }
    mapMgr.nodes.addBuildNode(building)
    return building
  }
  const village = [stand(53, 63), stand(55, 65), stand(58, 62), stand(57, 67)]
  const [behind, shown, , before] = village
  const onLand = picture()
  mapMgr.nodes.addAreaNode({ node: onLand, tileX: 57, tileY: 67, areaID: 2 }, true)
  vi.spyOn(buildCtrl, 'getAllBuildObjects').mockReturnValue(village as never)
  const look = () => ({
    opacity: [...village.map(({ node }) => node), onLand, mapMgr.layers._cloudLayer!].map(node => node.opacity),
    signs: village.map(({ signs: [sign] }) => sign.active),
  })
  const signs = (areShown: boolean) => village.map(() => areShown)

  mapMgr.slides.slipMapTo(shown, null, { subjects: () => [shown] })
  play(0.5)
  expect(look()).toEqual({ opacity: [255, 255, 255, 0, 0, 0], signs: signs(false) })
  // It begins another job.
  mapMgr.nodes.removeBuildNode(before)
  before.node = picture()
  mapMgr.nodes.addBuildNode(before)
  play(0.02)
  expect(before.node.opacity).toBe(0)

  mapMgr.slides.slipMapTo(behind, null, { subjects: () => [behind] })
  play(0.2)
  mapMgr.slides.recoverMapScale()
  play(0.5)
  expect(look()).toEqual({ opacity: [255, 255, 255, 255, 255, 255], signs: signs(true) })
})

const openWindow = (touchable: boolean) => () =>
  vi.spyOn(UIManager, 'getWinList').mockReturnValue([{ winStack: WinStack.Win, touchable }] as never)
test.each([
  ['nothing else', () => {}, 1],
  ['a notice that lets touches through', openWindow(false), 1],
  ['another window', openWindow(true), 0],
  ['the layout editor', () => mapMgr.modes.enterChangeLayout(), 0],
  ['another place', () => mapMgr.slides.slipMapTo(2), 0],
])('a slide opens its window, and zooms in for it, if the player has gone to %s', (_, goOn, count) => {
  start()
  const open = vi.fn()
  mapMgr.slides.slipMapTo(3, open, { isScale: true, opens: true })
  play(0.2)
  goOn()
  play(1)
  expect([open.mock.calls.length, scale()]).toEqual([count, count ? expect.closeTo(2) : 1.1])
})

test('touch is off during a slide, and comes back although a window opens at its end', () => {
  start()
  const tapped = crowd()
  mapMgr.slides.slipMapTo(2, () => EventManager.sendEvent(EventType.OpenWin, {} as never, true))
  stroke()
  expect(tapped).toEqual([])
  play(0.6)
  stroke()
  expect(tapped).toEqual(['front'])
})

test('visits and layouts change the windows, and the first coming home does not', () => {
  start()
  const home = loginData.roleId
  for (const roleId of [home, home + 1, home + 2, home]) mapMgr.enterManor(roleId)
  mapMgr.modes.enterChangeLayout()
  expect(mapMgr.layers.mapNode!.find('uiLayer')!.active).toBe(false)
  mapMgr.modes.MapMode = MapMode.normal
  const opened = vi.mocked(UIManager.openWin).mock.calls.map(([type]) => WinType[type])
  expect(opened).toEqual(['ManorMainWin', 'MainWin', 'LayoutWin', 'MainWin'])
})

test('the arrow does not come along to another village', () => {
  start()
  mapMgr.overlays.showArrowNode(3)
  expect(mapMgr.layers._uiLayer!.children).toHaveLength(1)
  mapMgr.enterManor(loginData.roleId + 1)
  play(0.02)
  expect(mapMgr.layers._uiLayer!.children).toHaveLength(0)
})
