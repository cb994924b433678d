/** Buildings follow their records from state to state, and answer taps. The map and the assets are only noted. */
import { expect, test, vi } from 'vitest'
import { accessGame, roundTrip } from '../../../test/player/accessGame.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { Log } from '../../core/Log.ts'
import { ResManager } from '../../core/ResManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Camera, Engine, Node, Scene } from '../../engine/index.ts'
import { BuildingType } from '../../module/building/BuildingDefine.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { fruitTreeCtrl } from '../../module/fruittree/fruitTreeCtrl.ts'
import { loginData } from '../../module/login/loginData.ts'
import { mainData } from '../../module/main/mainData.ts'
import { GOLD_ITEM_ID } from '../../module/main/mainDefine.ts'
import { MapMode, MapViewMode } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { buildCtrl } from './buildCtrl.ts'
import { buildData } from './buildData.ts'
import { BuildQueueType, BuildState, ProductQueueType } from './buildDefine.ts'
import { initBuild } from './initBuild.ts'

const Row = { site: 20130000, field: 20130001, ruin: 20110021, hut: 20100051, mainHouse: 20101001, board: 20120121 }
const TREE_ROW = 20110067
const { Building, Upgrading, Finish } = BuildQueueType
const { producing, lineup } = ProductQueueType

interface Records {
  work?: [BuildQueueType, secondsLeft: number]
  job?: ProductQueueType
  hasGoods?: boolean
}

const record = (buildId: number, buildNo: number, place = {}) =>
  ({ buildId, buildNo, posX: 20, posY: 20, direction: 0, queueLimit: 2, ...place }) as const
const goods = [{ buildId: 1, slot: 1, productNo: 10030001, productNum: 10 }]

/** Gives the paths that are asked for. They all fail, when `failLoads` is called. */
function standInMap() {
  vi.spyOn(Log, 'w').mockImplementation(() => {})
  const loadRes = vi.spyOn(ResManager, 'loadRes').mockImplementation(() => {})
  vi.spyOn(uiCtrl, 'createUI').mockImplementation(type => new Node(UIType[type]) as never)
  vi.spyOn(mapMgr.grids, 'MapTileSize', 'get').mockReturnValue({ width: 140, height: 140 })
  vi.spyOn(mapMgr.modes, 'MapMode', 'get').mockReturnValue(MapMode.normal)
  vi.spyOn(mapMgr.nodes, 'addBuildNode').mockImplementation(({ node }) => void Scene.addChild(node!))
  vi.spyOn(mapMgr.nodes, 'removeBuildNode').mockImplementation(({ node }) => node!.removeFromParent())
  const paths = () => loadRes.mock.calls.map(([path]) => path)
  const failLoads = () => loadRes.mock.calls.map(([, , done]) => done?.(new Error() as never, undefined as never))
  return { paths, failLoads }
}

function village(buildNo: number, { work, job, hasGoods }: Records = {}) {
  const client = freshClient({}, [initBuild, mainData, friendManorData])
  const map = standInMap()
  const times = { buildId: 1, startTime: 0, accelerateTime: 0 }
  buildData.resetBuildData([record(1, buildNo)])
  if (work) buildData.resetBuildQueue([{ ...times, queueType: work[0], endTime: TimeManager.serverTime + work[1] }])
  if (job) buildData.resetProductQueue([{ ...times, productNo: 10200001, status: job, endTime: 0 }])
  if (hasGoods) buildData.resetFinishProduct(goods)
  buildCtrl.initBuilds(true)
  return { ...client, ...map, building: buildCtrl.getBuildObject(1)! }
}

let taps = 0
const page = (type: BuildingType) => [WinType.BuildingWin, { buildId: 1, type }]
const speedUp = [WinType.AccelerateNWin, { type: 2, buildID: 1 }]

test.each<[number, Records, keyof typeof BuildState, string | undefined, unknown]>([
  [Row.site, { work: [Building, 1] }, 'building', 'BuildProgressUI', speedUp],
  [Row.site, { work: [Building, 0] }, 'buildFinish', 'BuildFinishUI', 'finish'],
  [Row.field, { work: [Upgrading, 1], hasGoods: true }, 'upgrading', 'UpProgressUI', speedUp],
  [Row.ruin, { work: [Upgrading, 1] }, 'repairing', 'UpProgressUI', speedUp],
  [Row.ruin, { work: [Upgrading, 0] }, 'repairFinish', 'UpgradeFinishUI', 'finish'],
  [Row.ruin, { work: [Finish, 0] }, 'upgradeFinish', 'UpgradeFinishUI', 'finish'],
  [Row.field, { job: producing, hasGoods: true }, 'producing', 'ProduceWaitUI', page(BuildingType.Produce)],
  [Row.field, { job: lineup, hasGoods: true }, 'produceFinish', 'ProduceWaitUI', page(BuildingType.Produce)],
  [Row.field, { job: lineup }, 'produceWaiting', 'ProduceWaitingUI', page(BuildingType.Produce)],
  [Row.mainHouse, {}, 'normal', undefined, page(BuildingType.Upgrade)],
  [Row.hut, {}, 'normal', undefined, page(BuildingType.Info)],
  [20111001, {}, 'normal', undefined, [WinType.Storehouse, { autoOpen: true }]],
  [Row.ruin, {}, 'normal', undefined, undefined],
])('row %i with %j is %s under %s', (buildNo, records, state, widget, answer) => {
  const { building, opened } = village(buildNo, records)
  const finish = vi.spyOn(buildCtrl, 'reqFinishBuild').mockImplementation(() => {})
  vi.spyOn(performance, 'now').mockReturnValue(++taps * 1000)
  expect([BuildState[building.BuildState], building.widgets.uiNode?.name]).toEqual([state, widget])
  building.onHit()
  if (answer === 'finish') building.onHit()
  expect([...opened, ...finish.mock.calls.map(() => 'finish')]).toEqual(answer ? [answer] : [])
})

test.each([
  [Row.hut, 'finishEffect'],
  [Row.ruin, ''],
])('work on row %i ends by time, and its scaffold stays until it is confirmed', (buildNo, shown) => {
  const { building, failLoads } = village(buildNo, { work: [Upgrading, 1] })
  const scaffold = building.model.children.at(-1)!
  TimeManager.serverTime++
  TimerManager.doUpdate(0)
  expect([building.widgets.uiNode?.name, scaffold.isValid]).toEqual(['UpgradeFinishUI', true])

  buildData.removeBuildQueue(1)
  building.updateState()
  expect([building.node.name, scaffold.isValid]).toEqual([shown, false])
  failLoads()
  building.node.getChildByName('UpgradeNumEffect')?.destroy()
  Engine.step(0.1)
  Engine.step(0.1)
  expect([building.node === building.model, building.node.parent === Scene]).toEqual([true, true])
})

test('the light of a finish effect takes no taps, the building in it does', () => {
  const { building } = village(Row.hut, { work: [Upgrading, 0] })
  buildData.removeBuildQueue(1)
  building.updateState()
  let painted: Node | undefined
  vi.spyOn(Node.prototype, 'getWorldBounds').mockReturnValue({ x: 0, y: 0, width: 9, height: 9 })
  vi.spyOn(Camera, 'pixelAt').mockImplementation(subject => ({ alpha: Number(subject === painted) }) as never)
  const hits = [building.node, building.model].map(node => {
    painted = node
    return building.hitTest({ x: 5, y: 5 })
  })
  expect([building.node.name, ...hits]).toEqual(['finishEffect', false, true])
})

test('a house that had faded before another one when its work was finished can be seen again', () => {
  const { building } = village(Row.hut, { work: [Upgrading, 0] })
  building.node.opacity = 0
  buildData.removeBuildQueue(1)
  building.updateState()
  expect([building.node.name, building.model.opacity]).toEqual(['finishEffect', 255])
})

test('put down elsewhere and turned, it takes its new place and goes on with its goods', () => {
  const { building, paths } = village(Row.field, { hasGoods: true })
  building.BuildState = BuildState.layouting
  buildData.updateBuildData([record(1, Row.field, { posX: 30, direction: 1 })])
  building.updateState()
  expect([building.node.parent, building.widgets.uiNode, building.tileX]).toEqual([null, null, 20])
  building.BuildState = BuildState.normal
  expect([building.BuildState, building.tileX]).toEqual([BuildState.produceFinish, 30])
  expect(paths().at(-1)).toBe('spine/build/farmland_1_ready_turned/spine')
})

test('coins leave the bar of a tree under work alone, and a destroyed object hears nothing', () => {
  const { building } = village(TREE_ROW, { work: [Upgrading, 5] })
  vi.spyOn(fruitTreeCtrl, 'getTotalRewardNum').mockReturnValue(5)
  EventManager.sendEvent(EventType.FruitTreeRewardChange)
  expect(building.widgets.uiNode?.name).toBe('UpProgressUI')
  buildData.removeBuildQueue(1)
  building.updateState()
  const nodes = [building.widgets.uiNode!, building.node, building.baseNode!]
  expect(nodes[0].name).toBe('BuildEarningUI')
  building.destroy()
  EventManager.sendEvent(EventType.FruitTreeRewardChange)
  expect([building.widgets.uiNode, nodes.some(node => node.isValid)]).toEqual([null, false])
})

test.each([
  ['', true, undefined],
  ['News', false, undefined],
  ['News', true, 'BuildNoticeUI'],
])('the board asks once for the notice %j; the player wants to hear of it: %s', (text, showNotice, widget) => {
  loginData.isNoticeFetched = false
  const ask = vi.spyOn(loginData, 'reqNoticeContent').mockImplementation(() => {})
  const { building } = village(Row.board)
  loginData.isNoticeFetched = true
  LocalData.user.showNotice = showNotice
  vi.spyOn(loginData, 'getNoticeContent').mockReturnValue(text)
  EventManager.sendEvent(EventType.NoticeChange)
  expect([ask.mock.calls.length, building.widgets.uiNode?.name]).toEqual([1, widget])
})

test('unknown, outside and overlapping records are left out', () => {
  village(Row.hut)
  const places = [{ posX: 21 }, { posX: 22 }, { posX: 0 }, { posY: 140 }]
  buildData.updateBuildData([record(9, 123), ...places.map((place, i) => record(i + 2, Row.hut, place))])
  buildCtrl.initBuilds(true)
  expect(buildCtrl.getAllBuildObjects().map(each => each.buildId)).toEqual([1, 3])
})

test('a visited building shows its goods, also in the base view, and nothing else', () => {
  const { events, paths } = village(Row.hut)
  vi.spyOn(mapMgr.modes, 'MapViewMode', 'get').mockReturnValue(MapViewMode.base)
  friendManorData.builds.resetBuildData([record(1, Row.field)])
  friendManorData.builds.resetFinishProduct(goods)
  events.length = 0
  buildCtrl.initBuilds(false)
  const { node, baseNode, widgets } = buildCtrl.getBuildObject(1)!
  expect([node.parent === Scene, baseNode, widgets.uiNode, events]).toEqual([true, undefined, null, []])
  expect(paths().at(-1)).toBe('spine/build/farmland_1_ready/spine')
})

test('in the base view its plate stands for a building, and the arrow points at it', () => {
  vi.spyOn(mapMgr.modes, 'MapViewMode', 'get').mockReturnValue(MapViewMode.base)
  vi.spyOn(mapMgr.nodes, 'addBaseNode').mockImplementation(({ baseNode }) => void Scene.addChild(baseNode!))
  vi.spyOn(mapMgr.grids, 'convertTileToPixelPos').mockReturnValue({ x: 700, y: 400 })
  mapMgr.layers._uiLayer = new Node()
  const { building } = village(Row.hut)
  expect(building.picture).toBe(building.baseNode)
  mapMgr.overlays.showArrowNode(building)
  const [{ x, y }] = mapMgr.layers._uiLayer.children
  expect([x - 700, y - 400]).toEqual([building.row.ation_offX, building.row.ation_offY])
})

test('the server pays for taps on the fruit tree, but for no more than a finger can make', async () => {
  const { until, cover } = await accessGame()
  await until(() => cover.destroy.mock.calls.length)
  standInMap()
  buildCtrl.initBuilds(true)
  const tree = buildCtrl.getAllBuildObjects().find(({ row }) => row.id === TREE_ROW)!
  const before = mainData.getMyItemCount(GOLD_ITEM_ID)
  for (const [taps, earned] of [
    [4, 4],
    [40, 30],
  ]) {
    for (let i = 0; i < taps; i++) tree.onHit()
    TimerManager.doUpdate(3)
    TimerManager.doUpdate(0)
    await roundTrip()
    expect(mainData.getMyItemCount(GOLD_ITEM_ID) - before).toBe(earned)
  }
})
