/** Areas and their widgets with the real tables, on a map that only notes what it is given. */
import { expect, test, vi } from 'vitest'
import { indexOf, insideScenery, SCENERY } from '../../../map/geometry.ts'
import { grids } from '../../../map/grids.ts'
import { FREE_AT_START } from '../../../map/plan/start.ts'
import { AreaStatus } from '../../../rules/area.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { Node, ProgressBar } from '../../engine/index.ts'
import { AccelerateType } from '../../module/accelerate/AccelerateDefine.ts'
import { constructingCtrl } from '../../module/constructing/constructingCtrl.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { viewLimits } from '../mgr/viewLimits.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { AreaObject } from './AreaObject.ts'
import { AreaProgressUI } from './AreaProgressUI.ts'
import { areaCtrl } from './areaCtrl.ts'
import { areaData } from './areaData.ts'
import { initArea } from './initArea.ts'

/**
 * Server time, in seconds, at which each test enters the village. An `unlockEnd` above it is work
 * still running, one below it is work that is over.
 */
const NOW = 1000
/** Map pixels. More than half a sign's width, so that the edge of the view cuts none. */
const SIGN_ROOM = 120
/** Area 5 lies behind the free areas; row 7 of the prices takes 300 seconds. */
const record = (areaId: number, status: AreaStatus, unlockEnd = 0) => ({ areaId, status, unlockEnd, areaNo: 7 })
const free = (areaIds: readonly number[]) => areaIds.map(areaId => record(areaId, AreaStatus.finish))
/**
 * Area 5 under work that ends `seconds` from now, with the starting land free around it. A
 * negative number gives finished work that nobody has collected: -5 ends at 995.
 */
const working = (seconds: number) => [...free(FREE_AT_START), record(5, AreaStatus.unlocking, NOW + seconds)]
type Records = ReturnType<typeof free>

/**
 * Enters the own village, or the host's when `visited` is given. The stubs and both sets of
 * records must be in place before `initAreas`, because an area locks its land and picks its widget
 * while it is being constructed.
 */
function enter(own: Records, visited?: Records) {
  const client = freshClient({}, [initArea, friendManorData, constructingCtrl])
  TimeManager.serverTime = NOW
  vi.spyOn(SoundManager, 'play').mockImplementation(() => {})
  // A bare node that carries the name of its type, so that the tests can tell a sign from a bar by
  // `node.name`.
  vi.spyOn(uiCtrl, 'createUI').mockImplementation(type => new Node(UIType[type]) as never)
  for (const call of ['lockArea', 'freeArea'] as const) vi.spyOn(mapMgr.land, call).mockImplementation(() => {})
  for (const call of ['addAreaNode', 'removeAreaNode'] as const) {
    vi.spyOn(mapMgr.nodes, call).mockImplementation(() => {})
  }
  vi.spyOn(mapMgr.camera, 'moveMapToTile').mockImplementation(() => {})
  areaData.resetAreaDataList(own)
  friendManorData.areas.resetAreaDataList(visited ?? [])
  areaCtrl.initAreas(!visited)
  // The request is only noted, so a tap on finished work leaves the records as they were.
  return { ...client, finish: vi.spyOn(areaCtrl, 'requestUnlockAreaFinish').mockImplementation(() => {}) }
}

/**
 * Builds by hand the nodes that the widget looks up by name, then runs `onLoad` and one `update`
 * itself, as no engine loop does it here. `tap` clicks whichever half is active, and `look` reads
 * what the player would see.
 */
function progressWidget() {
  const uiNode = new Node('ui')
  const [doing, finish] = ['doing', 'finish'].map(name => uiNode.addChild(new Node(name)))
  const bar = doing.addChild(new Node('progress')).addComponent(ProgressBar)
  // A real label needs a canvas.
  const time = { text: '' }
  vi.spyOn(doing.addChild(new Node('time')), 'getComponent').mockReturnValue(time as never)
  const widget = Object.assign(new Node().addComponent(AreaProgressUI), { params: 5, uiNode })
  widget.onLoad()
  widget.update(0)
  const tap = () => (doing.active ? doing : finish).emit('click', {} as never)
  return { widget, tap, look: () => (finish.active ? 'finished' : [time.text, bar.progress]) }
}

test('all 188 areas can be reached, each with its sign on its own land and inside the camera’s range', () => {
  enter(free(FREE_AT_START))
  const misplaced: string[] = []
  // Each round takes the first area on offer, checks it and frees it, which may bring its
  // neighbours on offer. The loop ends when nothing is offered, so an area that can't be reached
  // shows as a count below 188.
  for (let [areaId] = areaCtrl.offeredAreas(); areaId; [areaId] = areaCtrl.offeredAreas()) {
    const area = areaCtrl.getAreaObjectByID(areaId) as AreaObject
    // The widget was chosen from the records of an earlier moment. Neighbours freed since then may
    // have earned the area its sign, so it chooses again.
    area.updateAreaState()
    if (area.node?.name !== 'AreasignUI') misplaced.push(`${areaId} has no sign`)
    if (grids.areapoint[indexOf(area.tileX, area.tileY)] !== areaId) misplaced.push(`${areaId} is on other land`)
    if (insideScenery(area.tileX + 1, area.tileY + 1) < SIGN_ROOM) misplaced.push(`${areaId} is at the edge`)
    areaData.updateAreaDataList(free([areaId]))
  }
  expect([areaData.getFreeAreaIdList().length, misplaced]).toEqual([188, []])
})

test('a close-up of a sign at the lower edge leaves it in the middle from left to right', () => {
  const sign = { x: 8625, y: SCENERY.bottom + 125 }
  // The sign lies 125 map pixels above the lower edge, which is 250 on the screen at scale 2. At
  // the wished height of 700 the scenery would end at 450 with nothing below it, so the sign comes
  // down to 250. Sideways the wish of 375 is met.
  const place = viewLimits.reach(sign, { x: 375, y: 700 }, { width: 750, height: 1334, scale: 2 })
  expect(place).toEqual({ x: 375, y: 250 })
})

// Each row gives the records, the widget's name with the flag handed to `addAreaNode` (true for a
// sign, false for a bar), and the areas listed as building sites. An undefined widget means that
// none was added.
test.each([
  ['without a free neighbour', [], undefined, []],
  ['with one of its two neighbours free', free([4]), ['AreasignUI', true], []],
  ['with a neighbour under work', [record(4, AreaStatus.unlocking)], undefined, [4]],
  ['with a record that says locked', [...free([4]), record(5, AreaStatus.lock)], undefined, []],
  ['under work', working(60), ['AreaProgressUI', false], [5]],
])('the widget of an area %s', (_, records, widget, sites) => {
  enter(records)
  const added = vi.mocked(mapMgr.nodes.addAreaNode).mock.calls.find(([area]) => area.areaID === 5)
  expect(added && [added[0].node?.name, added[1]]).toEqual(widget)
  expect(constructingCtrl.getConstructingAreaIDs()).toEqual(sites)
  expect(mapMgr.land.lockArea).toHaveBeenCalledWith(5)
  // The camera is expected to move once if some land is free, and not at all otherwise.
  const looksAtLand = records.some(({ status }) => status === AreaStatus.finish)
  expect(mapMgr.camera.moveMapToTile).toHaveBeenCalledTimes(Number(looksAtLand))
})

test('the bar counts down and offers a speed-up; only afterwards a tap frees the land and takes the arrow away', () => {
  const { opened, finish } = enter(working(75))
  const hideArrow = vi.spyOn(mapMgr.overlays, 'hideArrowNode')
  const { widget, tap, look } = progressWidget()
  // 75 of the 300 seconds are left, so 225 / 300 = 0.75 of the bar is filled.
  expect(look()).toEqual(['1分15秒', 0.75])
  tap()
  expect(opened).toEqual([[WinType.AccelerateNWin, { type: AccelerateType.Building, areaID: 5 }]])
  expect(finish).not.toHaveBeenCalled()

  const running = areaCtrl.getAreaObjectByID(5)?.node
  // One second past the end at 1075. The next `update` makes the area replace its node, so the
  // finished state is then looked at through a fresh widget.
  TimeManager.serverTime += 76
  widget.update(0)
  expect(areaCtrl.getAreaObjectByID(5)?.node).not.toBe(running)
  const next = progressWidget()
  expect(hideArrow).not.toHaveBeenCalled()
  next.tap()
  expect([next.look(), finish.mock.calls, opened.length]).toEqual(['finished', [[5]], 1])
  expect(hideArrow).toHaveBeenCalled()
})

// Own and host's work differ in each row, so a widget reading the wrong village would show the
// other result. With 150 of 300 seconds left the bar stands at 0.5.
test.each([
  [-5, 150, ['2分30秒', 0.5]],
  [150, -5, 'finished'],
])('on a visit the widget shows the host’s work and ignores taps (own %i s, host’s %i s)', (own, hosts, shown) => {
  const { opened, finish } = enter(working(own), working(hosts))
  const { tap, look } = progressWidget()
  tap()
  expect([look(), opened, finish.mock.calls]).toEqual([shown, [], []])
})
