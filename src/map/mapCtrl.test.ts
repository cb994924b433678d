/** Trucks, trains, sky and kites on a plain map, driven by their events and by time. */
import { expect, test, vi } from 'vitest'
import { AreaStatus } from '../../rules/area.ts'
import { freshMap } from '../../test/player/freshMap.ts'
import { EventType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'
import { Log } from '../core/Log.ts'
import { ResManager } from '../core/ResManager.ts'
import { TimerManager } from '../core/TimerManager.ts'
import { Utils } from '../core/Utils.ts'
import { Engine, type Node } from '../engine/index.ts'
import { friendData } from '../module/friend/friendData.ts'
import { friendManorData } from '../module/friendManor/friendManorData.ts'
import { TrainData } from '../module/train/TrainData.ts'
import { TrainState } from '../module/train/TrainDefine.ts'
import { TruckData } from '../module/truck/TruckData.ts'
import { mapCtrl } from './mapCtrl.ts'
import { MapMode } from './mapDefine.ts'
import { mapMgr } from './mapMgr.ts'
import { initUI } from './ui/initUI.ts'

const { Waitting, Transporting, Transported } = TrainState
/** An eighth of a second adds up without rounding. */
const FRAME = 0.125

function enter() {
  freshMap()
  vi.spyOn(Log, 'w').mockImplementation(() => {})
  for (const service of [mapCtrl, initUI, TruckData, TrainData, friendManorData]) service.init()
  for (const [i, lv] of [2, 5, 9999].entries()) TruckData.updateTruckData({ id: i + 1, lv } as never)
}

function pass(seconds: number) {
  for (let time = 0; time < seconds; time += FRAME) {
    TimerManager.doUpdate(FRAME)
    Engine.step(FRAME)
  }
}

const tileOf = ({ x, y }: Node) => Object.values(mapMgr.grids.convertPixelToTilePos(x, y) ?? {})
const trucks = () => mapCtrl.getAllTruckObjects().map(({ node }) => [...tileOf(node), Math.sign(node.scaleX)])
const trains = () => mapCtrl.getAllTrainObjects().map(train => [...tileOf(train.node), train._spineNode.active])
const sky = () => mapMgr.layers.mapNode?.find('cloudLayer')?.children ?? []
const setTrain = (id: number, state: TrainState) => TrainData.updateTrainData(id, { id, state, lv: 1 } as never)

function pushState(trianID: number, state: TrainState) {
  setTrain(trianID, state)
  EventManager.sendEvent(EventType.UpdateTrainStateByID, { trianID })
}

test('one truck waits in the yard: the best of those that are back, if it has a row', () => {
  enter()
  const parked = [[1], [1, 2], [], [3]].map(back => {
    vi.spyOn(TruckData, 'getFinishOrderTruckIDs').mockReturnValue(back)
    EventManager.sendEvent(EventType.UpdateWaitingTruck)
    return mapCtrl.getAllTruckObjects().map(truck => [truck._truckNo, ...tileOf(truck.node)])
  })
  expect(parked).toEqual([[[2, 66, 77]], [[5, 66, 77]], [], []])
})

test.each([
  [EventType.TruckSendGood, [67, 77, -1], [67, 95, 1]],
  [EventType.TruckFinishSend, [132, 96, -1], [66, 96, 1]],
] as const)('on event %i a truck drives, turns at the corner, and goes', (event, start, corner) => {
  enter()
  EventManager.sendEvent(event, { truckID: 1 })
  expect(trucks()).toEqual([start])
  pass(10)
  expect(trucks()).toEqual([corner])
  pass(10)
  expect(trucks()).toEqual([])
})

test('trains stand by their state, each on its track, and a fifth has none', () => {
  enter()
  for (const [id, state] of [
    [3, Transported],
    [1, Waitting],
    [2, Transporting],
  ])
    setTrain(id, state)
  mapCtrl.initTrain()
  for (const id of [4, 5]) setTrain(id, Waitting)
  for (const trianID of [1, 9, 4, 5]) EventManager.sendEvent(EventType.UpdateTrainByID, { trianID })
  expect(trains()).toEqual([
    [62, 99, true],
    [135, 100, false],
    [62, 101, true],
    [62, 102, true],
  ])
})

test('a train starts slowly and vanishes, comes back, and news on the way ends its journey', () => {
  enter()
  setTrain(1, Waitting)
  mapCtrl.initTrain()
  const steps = [
    [Transporting, 7.5],
    [undefined, 7.5],
    [Transported, 0],
    [undefined, 8],
    [Transporting, 5],
    [Waitting, 20],
  ] as const
  const seen = steps.map(([state, seconds]) => {
    if (state !== undefined) pushState(1, state)
    pass(seconds)
    const [[x, , isShown]] = trains()
    return isShown ? x : 'away'
  })
  expect(seen).toEqual([72, 'away', 43, 62, 66, 62])
})

test("the player's vehicles stay out of a visited village", () => {
  enter()
  mapMgr.modes.MapMode = MapMode.friendManor
  setTrain(1, Waitting)
  vi.spyOn(TruckData, 'getFinishOrderTruckIDs').mockReturnValue([1])
  EventManager.sendEvent(EventType.UpdateTrainByID, { trianID: 1 })
  EventManager.sendEvent(EventType.TruckSendGood, { truckID: 1 })
  EventManager.sendEvent(EventType.TruckFinishSend, { truckID: 1 })
  EventManager.sendEvent(EventType.UpdateWaitingTruck)
  expect([...trucks(), ...trains()]).toEqual([])
})

test('the sky holds five at most, and fills again', () => {
  enter()
  mapCtrl.initSkyObjects()
  pass(150)
  expect(sky()).toHaveLength(5)
  mapCtrl.destroyAllSkyOjbects()
  pass(20)
  expect(sky()).toHaveLength(1)
})

test.each([
  { kind: 'cloud', draws: [2.5, 0, 1500, 1.5, 60], seconds: 50, way: [1500, 0] },
  { kind: 'bird', draws: [2.5, 2, 0, 0.01, 40], seconds: 80, way: [0, 3200] },
])('a $kind goes its way and ends', ({ draws, seconds, way }) => {
  enter()
  mapCtrl.initSkyObjects()
  vi.spyOn(Utils, 'randomFromTo').mockImplementation(min => draws.shift() ?? min)
  pass(2)
  const [node] = sky()
  // A real skeleton needs its atlas.
  vi.spyOn(node as unknown as { onResLoaded(): void }, 'onResLoaded').mockImplementation(() => {})
  vi.mocked(ResManager.loadRes).mock.lastCall?.[2]?.(null as never, {} as never)
  pass(seconds - FRAME)
  expect(node.isValid).toBe(true)
  expect([node.x - 10450, node.y - 5212]).toEqual(way.map(pixels => expect.closeTo(pixels, -1.2)))
  pass(2 * FRAME)
  expect(node.isValid).toBe(false)
})

function visit(roleId: number) {
  enter()
  friendManorData.setRoleID(roleId)
  friendManorData.resetAwardList([11, 12, 13])
  const statuses = [AreaStatus.finish, AreaStatus.finish, AreaStatus.unlocking]
  friendManorData.areas.resetAreaDataList(statuses.map((status, i) => ({ areaId: i + 1, status }) as never))
  mapCtrl.initGiftObjects(false)
  return [11, 12, 13].flatMap(id => mapCtrl.getGiftObject(id)?.node ?? []).map(tileOf)
}

test("a robot's kites share one tile", () => {
  expect(visit(friendData.getRobotIDs()[0])).toEqual(Array(3).fill([55, 63]))
})

test("a player's kites get a free area each, as long as there are any", () => {
  expect(
    visit(123456)
      .map(([x, y]) => mapMgr.grids.getAreaId({ x, y }))
      .sort(),
  ).toEqual([1, 2])
  expect(Log.log).toHaveBeenCalledWith('没有区域了')
})
