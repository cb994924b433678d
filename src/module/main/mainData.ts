/** The player's own state on the client, and the way into the shared tables. `mainCtrl` writes it; features read. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { missingGoodsPrice, type Need } from '../../../rules/items.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BagData } from '../bag/BagData.ts'
import { MainBuildingData } from '../mainBuilding/MainBuildingData.ts'
import { RankData } from '../Rank/RankData.ts'
import { SignInData } from '../SignIn/SignInData.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { DIAMOND_ITEM_ID, FuncEnum, GOLD_ITEM_ID, ItemPackType, MAXGUIDESTEP, WinAutoIndex } from './mainDefine.ts'
import { AutoOpenQueue } from './model/AutoOpenQueue.ts'
import { completePlayerInfo } from './model/PlayerInfo.ts'
import { TableLookups } from './model/TableLookups.ts'

/** The `Global` row with the main-house level from which missing goods may be paid with diamonds. */
const DIAMOND_BUY_SETTING = 90

class PlayerModel extends TableLookups {
  playerInfo = completePlayerInfo({})
  likeValue = 0
  /** Whether the question before spending the premium currency is still asked in this login. */
  tips = true
  /** A guide holds the automatic windows back with it. */
  enableAutoOpenWin = true
  /** The task in the main screen's task bar, −1 for none. Outlives a logout. */
  showingTaskID?: number
  private autoOpenWins = new AutoOpenQueue()

  init() {
    this.playerInfo = completePlayerInfo({})
    this.likeValue = 0
    this.tips = true
    this.enableAutoOpenWin = true
    this.autoOpenWins = new AutoOpenQueue()
  }

  /** For everybody but the step tutorial itself, that tutorial is over. */
  get guideFinish() {
    return true
  }

  get guideStep() {
    return MAXGUIDESTEP + 1
  }

  setPlayerInfo(record: Partial<Proto.Game.WrapperRoleData>) {
    this.playerInfo = completePlayerInfo(record)
  }

  getPlayerHead() {
    return this.getHeadIcon(this.playerInfo.icon.value)
  }

  /** Free workers. */
  getCanUseHuman() {
    return this.playerInfo.humanLimit.value - this.playerInfo.curHuman.value
  }

  getCurGold() {
    return BagData.getItemCountByItemNo(GOLD_ITEM_ID)
  }

  getCurDiamond() {
    return BagData.getItemCountByItemNo(DIAMOND_ITEM_ID)
  }

  getMyItemCount(itemNo: number) {
    const item = this.getItemConf(itemNo)
    if (!item) Log.e(`can't find item , item no is ${itemNo}`)
    if (item?.pack_type === ItemPackType.Bag) return BagData.getItemCountByItemNo(itemNo)
    if (item?.pack_type === ItemPackType.Storehouse) return StorehouseData.getItemCountByItemNo(itemNo)
    return 0
  }

  /** Takes the full amounts, and counts what the storehouse holds against them. */
  calNeedDiamon(needs: readonly Need[]) {
    const held = (itemNo: number) => StorehouseData.getItemCountByItemNo(itemNo)
    return missingGoodsPrice(ConfigManager.getConfig('Item') ?? {}, needs, held)
  }

  canUseDiamondBuy() {
    return buildData.getBuildMainHouseLv() >= (this.getGlobalConf(DIAMOND_BUY_SETTING)?.param2[0] ?? Infinity)
  }

  /** By the player's level alone; `mainCtrl.checkFuncMatchCondition` is the whole test. */
  isFuncUnlock(id: FuncEnum) {
    return !this.checkFuncLimit(id)
  }

  checkFuncLimit(id: FuncEnum) {
    return (this.getFuncConf(id)?.lv_limit ?? 0) > this.playerInfo.level.value
  }

  /** Whether an activity of the main screen runs now. */
  checkLtActIsOpen(id: FuncEnum) {
    if (id === FuncEnum.SignIn) return SignInData.isOpen()
    return id === FuncEnum.Rank && RankData.checkOpen()
  }

  getLtActShowList(ids: readonly FuncEnum[]) {
    return ids.filter(id => this.checkLtActIsOpen(id))
  }

  /** The beginner's bonus that the main house still grants. */
  getCurRookieBuff() {
    const buff = MainBuildingData.getCurLvMainHouseCfg()?.buff
    return buff ? this.getBuffCfg(buff) : undefined
  }

  /** Whether the community group's gift is still to be had. */
  checkQQOpen() {
    const code = this.getQQExchangeCode()
    return !code || !LocalData.user.exchangedCode.includes(code)
  }

  /** The main screen opens the next one whenever no dialogue shows. A record of parameters gets `autoOpen`. */
  addAutoOpenWin(win: WinType, params?: unknown, sort = WinAutoIndex.Other) {
    this.autoOpenWins.add(win, params, sort)
    UIManager.checkWinStackEmpty()
  }

  /** Without a window: whether any waits. */
  hasAutoOpenWin(win?: WinType) {
    return this.autoOpenWins.has(win)
  }

  getAutoOpenWin() {
    return this.enableAutoOpenWin ? this.autoOpenWins.take() : undefined
  }
}

export const mainData = new PlayerModel()
