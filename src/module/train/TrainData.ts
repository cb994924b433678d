/** The player's trains as the server last sent them. All records carry the same level and experience. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { RUINED_TRAIN_STATION } from '../../../rules/building.ts'
import { trainIncome } from '../../../rules/train.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { EXP_ITEM_ID, FuncEnum, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { MainTrainIcon, OrderState, TrainState } from './TrainDefine.ts'
import { getTrainCfg, getTrainDestinationCfg } from './trainTables.ts'

type Train = Proto.Train.TrainData

/** In place of a state: the train is back if its new finish time has come. */
export const BY_FINISH_TIME = -1

class TrainModel {
  /** Above 0 while a change of order is free. */
  freeTimes = 0
  /** Prizes doubled today. */
  doubleTimes = 0
  private readonly _trainDataMap = new Map<number, Train>()

  init() {
    this._trainDataMap.clear()
    this.freeTimes = 0
  }

  initTrainDatas({ freeTimes, doubleTimes, trainList }: Proto.Train.G2C_TrainGetData) {
    this.init()
    this.freeTimes = freeTimes
    this.doubleTimes = doubleTimes
    if (!trainList) return
    for (const train of trainList) this._trainDataMap.set(train.id, train)
    RedPointManager.reset(RedPointType.Train)
  }

  updateTrainData(id: number, train: Train) {
    this._trainDataMap.set(id, train)
    this.shareLevel(train.lv, train.exp)
  }

  getTrainMapKeys() {
    return [...this._trainDataMap.keys()].sort((a, b) => a - b)
  }

  getTrainData(id: number) {
    return this._trainDataMap.get(id)
  }

  updateTrainState(id: number, state: TrainState | typeof BY_FINISH_TIME, finishTime: number) {
    const train = this.ownedTrain(id)
    if (!train) return
    if (state !== BY_FINISH_TIME) train.state = state
    else if (finishTime <= TimeManager.serverTime) train.state = TrainState.Transported
    train.finishTime = finishTime
  }

  updateTrainLv(id: number, lv: number, exp: number) {
    const train = this.ownedTrain(id)
    if (!train) return
    if (train.lv !== lv) EventManager.sendEvent(EventType.ShowTrainLevelTipsWin, lv)
    this.shareLevel(lv, exp)
  }

  /** `index` counts from 0. */
  updateOrderState(id: number, index: number, state: OrderState) {
    const slot = this.ownedTrain(id)?.orderList[index]
    if (slot) slot.state = state
  }

  getAllPassStation(id: number): readonly number[] {
    const train = this.getTrainData(id)
    if (!train) Log.log(`没有该火车，Id为 ${id}`)
    return train ? routeOf(train) : []
  }

  getTrainTerminalStation(id: number) {
    const train = this.getTrainData(id)
    return (train && routeOf(train).at(-1)) ?? -1
  }

  getTrainOrderIncome(id: number) {
    const train = this.getTrainData(id)
    if (!train) return { exp: 0, coin: 0 }
    const Item = ConfigManager.getConfig('Item') ?? {}
    const TrainTemplate = ConfigManager.getConfig('TrainTemplate') ?? {}
    return trainIncome({ Item, TrainTemplate, TrainDestination: getTrainDestinationCfg() ?? {} }, train)
  }

  /** Coins and experience, then the prizes. */
  getTripRewards(id: number): Proto.Common.Item[] {
    const { coin, exp } = this.getTrainOrderIncome(id)
    const income = [
      { itemNo: GOLD_ITEM_ID, itemNum: coin },
      { itemNo: EXP_ITEM_ID, itemNum: exp },
    ]
    return [...income.filter(({ itemNum }) => itemNum > 0), ...(this.getTrainData(id)?.prizeList ?? [])]
  }

  /** The chances of the orders' qualities now (`left`) and at the next level (`right`). */
  getTrainQulityDatas() {
    const row = getTrainCfg(this.getTrainData(1)?.lv ?? 1)
    const next = row?.next_level ? getTrainCfg(row.next_level) : undefined
    return { left: row?.quality ?? [], ...(next && { right: next.quality }) }
  }

  getMainIconState() {
    if (!buildData.isTrainRepaired() || !mainData.isFuncUnlock(FuncEnum.Train)) {
      return MainTrainIcon.None
    }
    const trains = [...this._trainDataMap.values()]
    if (trains.some(({ state }) => state === TrainState.Transported)) return MainTrainIcon.Reward
    if (trains.some(({ state }) => state === TrainState.Waitting)) return MainTrainIcon.Free
    return trains.some(({ orderList }) => orderList.some(canBeLoaded)) ? MainTrainIcon.Loader : MainTrainIcon.None
  }

  /** Whether the station glows. */
  isShowOutFlow() {
    return this.getMainIconState() !== MainTrainIcon.None
  }

  /** 0 once the station is repaired. */
  getRepaireBuildId() {
    return buildData.getBuildDataByCfgBuilding(RUINED_TRAIN_STATION)?.buildId ?? 0
  }

  private ownedTrain(id: number) {
    const train = this.getTrainData(id)
    if (!train) Log.log(`不存在该火车，火车id ${id}`)
    return train
  }

  private shareLevel(lv: number, exp: number) {
    for (const train of this._trainDataMap.values()) Object.assign(train, { lv, exp })
  }
}

function routeOf({ destination }: Train) {
  const row = getTrainDestinationCfg(destination)
  if (!row) Log.log(`没有该火车途径站点信息，目的地Id为 ${destination}`)
  return row?.sites ?? []
}

const canBeLoaded = ({ state, itemNo, itemNum }: Proto.Train.OrderData) =>
  state === OrderState.Empty && mainData.getMyItemCount(itemNo) >= itemNum

export const TrainData = new TrainModel()
