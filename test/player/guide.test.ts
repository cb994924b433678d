/** What the guide waits for, what it does first, and in which order its stages come. */
import { expect, test, vi } from 'vitest'
import { WinType } from '../../src/core/Define.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { UIManager } from '../../src/core/UIManager.ts'
import { areaData } from '../../src/map/area/areaData.ts'
import { buildCtrl } from '../../src/map/build/buildCtrl.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { BuildState } from '../../src/map/build/buildDefine.ts'
import { BagData } from '../../src/module/bag/BagData.ts'
import { BuildingData } from '../../src/module/building/BuildingData.ts'
import { BuildingType } from '../../src/module/building/BuildingDefine.ts'
import { CardData } from '../../src/module/card/CardData.ts'
import { GuideData } from '../../src/module/guide/GuideData.ts'
import { GuideActionEx } from '../../src/module/guideAdvise/GuideActionEx.ts'
import { GuideAdviseCtrl } from '../../src/module/guideAdvise/GuideAdviseCtrl.ts'
import { GuideAdviseData } from '../../src/module/guideAdvise/GuideAdviseData.ts'
import { GuideActionExType, GuideConditionExType } from '../../src/module/guideAdvise/GuideAdviseDefine.ts'
import { GuideConditionExtend } from '../../src/module/guideAdvise/GuideConditionExtend.ts'
import { getMoveInfo } from '../../src/module/guideAdvise/guideTarget.ts'
import { HouseDressData } from '../../src/module/houseDress/HouseDressData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { PedlarData } from '../../src/module/pedlar/PedlarData.ts'
import { StorehouseData } from '../../src/module/storehouse/StorehouseData.ts'
import { taskData } from '../../src/module/task/taskData.ts'
import { TrainData } from '../../src/module/train/TrainData.ts'
import { TruckData } from '../../src/module/truck/TruckData.ts'
import { allTables } from '../../tables/allTables.ts'
import type { GuideExRow } from '../../tables/generated/Tables.ts'
import { freshClient } from './freshClient.ts'

const [HOUSE, HUT, FIELD, TRUCKS, RUIN] = [10100001, 10100051, 10130001, 10110012, 10110011]
const [RICE, FLOUR, VOUCHER] = [10030001, 10031001, 10000005]
const MODELS = [buildData, mainData, mainCtrl, BagData, StorehouseData, taskData, PedlarData, TruckData, TrainData]

/** Building 1 is the main house, under work; 2 a hut; 3 a field that is shown, grows rice and holds some. */
function village(stages: Partial<GuideExRow>[] = []) {
  const GuideEx = Object.fromEntries(stages.map(stage => [stage.id, { ...plain, ...stage }]))
  const client = freshClient({ GuideEx }, [...MODELS, areaData, CardData, GuideAdviseData, GuideAdviseCtrl])
  const now = TimeManager.serverTime
  const place = { posX: 0, posY: 0, direction: 0, queueLimit: 2 }
  const rows = [20101003, 20100051, 20130001]
  buildData.resetBuildData(rows.map((buildNo, i) => ({ ...place, buildId: i + 1, buildNo })))
  buildData.resetBuildQueue([{ buildId: 1, type: 2, startTime: now, endTime: now + 200 } as never])
  const job = { buildId: 3, productNo: 10200001, startTime: now, accelerateTime: 0 }
  buildData.resetProductQueue([{ ...job, status: 1, endTime: now + 60 }])
  buildData.resetFinishProduct([{ buildId: 3, productNo: RICE } as never])
  const states = [BuildState.upgrading, BuildState.normal, BuildState.producing]
  vi.spyOn(buildCtrl, 'getBuildObject').mockImplementation(id => ({ BuildState: states[id - 1] }) as never)
  Object.assign(BuildingData, { showingBuildingUID: 3, buildingUIType: BuildingType.Produce })

  const stack = (itemId: number, itemNo: number, itemNum: number) => ({ itemId, itemNo, itemNum, endTime: 0 })
  BagData.intBagData([stack(1, VOUCHER, 2), stack(2, VOUCHER, 3)])
  StorehouseData.intStorehouseData([stack(1, RICE, 10)])
  const wants = { talkId: 1001, gold: 100, exp: 1, expire: now + 500 }
  const pedlarList = [
    { ...wants, id: 1, itemList: [{ itemNo: RICE, itemNum: 10 }], goldUp: 0 },
    { ...wants, id: 2, itemList: [RICE, FLOUR].map(itemNo => ({ itemNo, itemNum: 5 })), goldUp: 30 },
  ]
  PedlarData.initPedlarData({ energy: 50, recoverTimes: 0, freeRecoverTimes: 0, cdList: [], pedlarList } as never)
  PedlarData.showingId = 1
  const order = { id: 1, state: 1, truckId: 1, itemList: [{ state: 1 }, { state: 0 }], time: 90, finishTime: now + 90 }
  TruckData.initAllTruckData({ truckList: [{ id: 1, lv: 2 }], mapList: [{ id: 4, orderList: [order] }] } as never)
  TrainData.updateTrainData(1, { id: 1, state: 3, finishTime: now - 100, orderList: [] } as never)
  areaData.resetAreaDataList([{ areaId: 5, status: 1, unlockEnd: now - 1, areaNo: 1 }])
  return client
}

const plain: GuideExRow = {
  ...Object.values(allTables.GuideEx)[0],
  ...{ player_lv: 0, house_lv: 0, top_win: '', item: [], task: [], condition_ex: [], action_ex: [], auto_win: 0 },
}

test.each<[keyof typeof GuideConditionExType, number[], boolean]>([
  ['pedlarEnergy', [50, -1], true],
  ['pedlarEnergy', [-1, 49], false],
  ['pedlarState', [1], true],
  ['pedlarState', [0], false],
  ['pedlarGoldUp', [0], true],
  ['pedlarGoldUp', [1], false],
  ['pedlarItem', [RICE], true],
  ['pedlarItem', [RICE, FLOUR], false],
  ['buildState', [HOUSE, BuildState.upgrading], true],
  ['buildState', [HOUSE, -1], false],
  ['buildState', [TRUCKS, -1], true],
  ['buildLeftTime', [HOUSE, BuildState.upgrading, 120, 300], true],
  ['buildLeftTime', [HOUSE, BuildState.upgrading, -1, 120], false],
  ['buildFullLv', [1, 1], true],
  ['buildFullLv', [1, 0], false],
  ['buildAllLessLv', [HOUSE, 2], false],
  ['buildAllLessLv', [HOUSE, 3], true],
  ['buildFinishProduct', [FIELD, RICE], true],
  ['productTime', [10200001, 30, 60], true],
  ['productTime', [10200002, -1, -1], false],
  ['productPlaceState', [3, 0], true],
  ['productPlaceState', [2, 0], false],
  ['productWaiting', [0], false],
  ['buildingWinType', [BuildingType.Produce], true],
  ['buildProduct', [FIELD], true],
  ['buildLv', [FIELD], false],
  ['buildCard', [0], true],
  ['haveCard', [0], false],
  ['truckOrderState', [0, 0, 1], true],
  ['truckOrderState', [1, 0, 1], false],
  ['truckOrderLoader', [4, 1, 0], true],
  ['truckOrderAppointCar', [4, 1, 1], true],
  ['truckOrderAppointCar', [4, 2, 0], false],
  ['truckOrder', [4, 2, 0], true],
  ['truckOrderTime', [4, 1, 60], true],
  ['truckCarLv', [1, 3], false],
  ['truckVillage', [2, 0], true],
  ['trainState', [1, 3], true],
  ['trainTime', [1, 60], true],
  ['trainTime', [2, 60], false],
  ['areaUnlockFinish', [5], true],
  ['areaUnlockFinish', [6], false],
  ['limitTaskState', [0], true],
  ['limitTaskState', [1], false],
  ['expandProductionItemCount', [VOUCHER, 2, 2], true],
  ['haveMiddleRankBook', [VOUCHER, 2], false],
])('%s %j: %s', (name, params, expected) => {
  village()
  expect(GuideConditionExtend[GuideConditionExType[name]](...params)).toBe(expected)
})

test('a lesson about the own room does not come in one that is visited', () => {
  village()
  HouseDressData.init()
  const lacksBed = () => GuideConditionExtend[GuideConditionExType.houseDressBought](301, 0)
  expect(lacksBed()).toBe(true)
  HouseDressData.other = true
  expect(lacksBed()).toBe(false)
  HouseDressData.init()
})

test('nothing that is missing meets a condition by accident, and nothing throws', () => {
  village()
  for (const model of [...MODELS, areaData, CardData]) model.init()
  Object.assign(BuildingData, { showingBuildingUID: -1, buildingUIType: BuildingType.none })
  const absent = ['pedlarGoldUp', 'pedlarItem', 'productPlaceState', 'productTime', 'buildCard', 'buildFullLv'] as const
  for (const test of Object.values(GuideConditionExtend)) expect(test(1, 0)).toBeTypeOf('boolean')
  const met = absent.filter(name => [0, 1].some(flag => GuideConditionExtend[GuideConditionExType[name]](flag, flag)))
  expect(met).toEqual([])
})

test.each<[keyof typeof GuideActionExType, number[], string, string | false, number?]>([
  ['searchBuildUID', [HUT], 'build:{uid}:ui', 'build:2:ui'],
  ['searchBuildUID', [RUIN], 'build:{uid}', false],
  ['searchBuildUID', [HUT], 'empty', false],
  ['searchBuildUIDOnCondition', [HOUSE, BuildState.upgrading, -1, -1], 'build:{uid}', 'build:1'],
  ['searchBuildUIDOnCondition', [HOUSE, BuildState.upgrading, 201, -1], 'build:{uid}', false],
  [
    'searchTaskIdxInTaskView',
    [100103],
    'ui:TaskWin:main.listTask.[{uid}].btnSure',
    'ui:TaskWin:main.listTask.[2].btnSure',
  ],
  ['searchTaskIdxInTaskView', [100105], 'ui:TaskWin:main.listTask.[{uid}].btnSure', false],
  ['searchAreaUID', [5], 'area:{uid}', 'area:5'],
  ['searchFunitureByUID', [301], 'house:{uid}:ui', 'house:301:ui'],
  ['buildTimeout', [], 'build:1:ui', 'build:1:ui', 200],
  ['buildTimeout', [], 'build:2:ui', 'build:2:ui'],
  ['productWinTimeout', [], 'x', 'x', 60],
  ['pedlarTimeout', [], 'x', 'x', 500],
])('%s %j makes "%s" %j', (name, params, target, expected, seconds) => {
  village()
  taskData.taskShowingMainIds = [100101, 100102, 100103]
  const context = { target, action: [], timeout: undefined as number | undefined }
  const isDone = GuideActionEx[GuideActionExType[name]](context, params, { params_string: [] } as never)
  expect(isDone && context.target).toBe(expected)
  expect(context.timeout).toBe(seconds && TimeManager.serverTime + seconds)
})

test('a shown drag counts its height from the foot of the target', () => {
  const rect = { x: 100, y: 300, width: 50, height: 200 }
  const { point, t } = getMoveInfo({ ...plain, move: [3, 0, 0.25, 0, 0.75, 1, 0.75, 3] }, rect)
  expect(point.map(({ x, y }) => [x, y])).toEqual([
    [100, 450],
    [100, 350],
    [150, 350],
  ])
  expect([point.map(leg => Math.round(leg.t * 10) / 10), t]).toEqual([[0, 2, 1], 3])
})

/** Stages of three chains. `goOn` lets the calm pass after which the next one is looked for. */
function chains() {
  const stage = (id: number, more: Partial<GuideExRow> = {}) => ({
    id,
    type: Math.floor(id / 10),
    stage: id % 10,
    ...more,
  })
  const client = village([stage(21, { house_lv: 9 }), stage(22), stage(31), stage(32), stage(41)])
  const sent = vi.spyOn(NetManger, 'send').mockImplementation(() => {})
  vi.spyOn(GuideData, 'guideFinish', 'get').mockReturnValue(true)
  const shown = { MainWin: true }
  vi.spyOn(UIManager, 'isTopWin').mockImplementation(type => shown.MainWin && type === WinType.MainWin)
  GuideAdviseData.initGuideData([])
  const goOn = (seconds = 0.2) => {
    GuideAdviseCtrl.checkGuide()
    for (const passed of [0, seconds, 0]) TimerManager.doUpdate(passed)
    return GuideAdviseData.activeGuide
  }
  return { ...client, goOn, sent }
}

test('a chain waits for its next stage; the one that has just gone on comes before the others', () => {
  const { goOn, sent } = chains()
  expect(goOn(0.1)).toBe(0)
  const order = [goOn()]
  while (order.length < 4) {
    GuideAdviseCtrl.finishGuide(GuideAdviseData.activeGuide)
    order.push(goOn())
  }
  expect(order).toEqual([31, 32, 41, 0])
  expect(sent.mock.calls.map(([, request]) => (request as { guide: number }).guide)).toEqual([31, 32, 41])
  expect(GuideAdviseData.getGuideTypes()).toEqual([2])
})

test('windows that open by themselves come first, wait for a stage that runs, and follow it', () => {
  const { goOn } = chains()
  mainData.addAutoOpenWin(WinType.RankWin)
  expect(goOn()).toBe(0)
  expect(mainData.getAutoOpenWin()?.win).toBe(WinType.RankWin)
  expect(goOn()).toBe(31)
  mainData.addAutoOpenWin(WinType.SignIn)
  expect(mainData.getAutoOpenWin()).toBeUndefined()
  GuideAdviseCtrl.putOff()
  expect(goOn()).toBe(0)
  expect(mainData.getAutoOpenWin()?.win).toBe(WinType.SignIn)
  expect(goOn()).toBe(31)
})

test('neither a refused list nor a lost report brings a finished lesson back', () => {
  const { goOn, sent } = chains()
  GuideAdviseCtrl.finishGuide(goOn())
  const [, , , lose] = sent.mock.calls[0]
  ;(lose as (error: Error) => void)(new Error('The line is down'))
  GuideAdviseCtrl.queryData()
  sent.mock.calls[1][2]?.({ errorCode: 1, guideList: [] } as never)
  expect(goOn()).toBe(32)
  GuideAdviseCtrl.reload()
  expect(sent.mock.calls.slice(2).map(([, request]) => request)).toEqual([{ guide: 31 }])
})
