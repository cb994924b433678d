/** Leads into rooms and out of them, and asks the server for all that happens there. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, SceneOrder, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Align, type Node, Scene } from '../../engine/index.ts'
import { toast } from '../common/toast.ts'
import { friendManorData } from '../friendManor/friendManorData.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { HouseDressComp } from './HouseDressComp.ts'
import { HouseDressData } from './HouseDressData.ts'
import { HOUSE_DRESS_PREFAB, HouseDressMoneyType } from './HouseDressDefine.ts'

const NODE_NAME = 'houseNode'

class HouseDressController {
  init() {
    // Before its windows close: some of them open the room's main screen again.
    EventManager.regEvent(EventType.LogoutGame, () => this.getHouseNode()?.destroy(), this)
    for (const event of [EventType.EnterMain, EventType.LoveAgree, EventType.LoveDivorce]) {
      EventManager.regEvent(event, this.reload, this)
    }
  }

  reload() {
    this.requestDectData()
  }

  // ---- in and out --------------------------------------------------------------------------------

  enterHouse() {
    this.requestDectData(() => this.createHouse())
  }

  enterOtherPeopleHouse(roleId: number) {
    NetManger.send(CSProtos.DectOtherData, { roleId }, reply => {
      if (reply.errorCode) return
      if (reply.useList.length === 0) return toast(CommonText.Tips.dressHouseLock)
      HouseDressData.setOtherData(reply)
      this.createHouse(true)
    })
  }

  /** Does nothing while the player is in a room. */
  createHouse(other = false) {
    if (this.getHouseNode()) return
    HouseDressData.other = other
    const house = new UINode(HOUSE_DRESS_PREFAB, ok => {
      if (ok) return house.ui?.addComponent(HouseDressComp)
      Log.e('create house dress prefab is fail!')
      house.destroy()
    })
    house.name = NODE_NAME
    house.addComponent(Align)
    Scene.addChild(house, SceneOrder.House)
  }

  destroyHouse() {
    const house = this.getHouseNode()
    if (!house) return
    house.destroy()
    const { HouseDressLayoutWin, HouseDressPlanWin, HouseDressStoreWin, HouseDressMain } = WinType
    for (const win of [HouseDressLayoutWin, HouseDressPlanWin, HouseDressStoreWin, HouseDressMain]) {
      if (UIManager.getWin(win)) UIManager.closeWinAlone(win)
    }
    HouseDressData.other = false
    // What was not saved is given up.
    HouseDressData.applyUse(HouseDressData.getUseList())
    const outside = friendManorData.isInFriendManor() ? WinType.ManorMainWin : WinType.MainWin
    if (!UIManager.isWinShowing(outside)) UIManager.openWin(outside)
  }

  /** For the windows that have taken the place of the room's main screen, when they close. */
  showMain() {
    if (this.getHouseNode()) UIManager.openWin(WinType.HouseDressMain)
  }

  getHouseNode() {
    const node = Scene.getChildByName(NODE_NAME)
    return node?.isValid ? node : undefined
  }

  getHouseNodeComp() {
    return this.getHouseNode()?.getChildByName('ui')?.getComponent(HouseDressComp)
  }

  // ---- for the guide -----------------------------------------------------------------------------

  /**
   * `key` is the id of a piece. Of a first piece that is still to be bought it gives the button, and with ":ui" behind
   * the id the open offer; of any other the piece itself, if it stands there.
   */
  searchHouseUIObj(key: string): Node | undefined {
    const room = this.getHouseNodeComp()
    const [id, part] = key.split(':')
    const piece = HouseDressData.getDecorationCfgs(Number(id))
    if (!room || !piece) return undefined
    if (piece.level > 1) return part ? undefined : room.getPiece(piece.id)
    const place = part === 'ui' ? room.getUnlockView(piece.type) : room.getUnlockBtn(piece.type)
    return place?.getChildByName('ui')
  }

  /** Brings a piece, or its button, to the middle of the screen. */
  moveTo(id: number, callback?: () => void) {
    const [target, house, room] = [this.searchHouseUIObj(String(id)), this.getHouseNode(), this.getHouseNodeComp()]
    if (!target || !house || !room) return
    room.moveHouse(-house.toLocal(target.toWorld({ x: 0, y: 0 })).x)
    callback?.()
  }

  // ---- requests ----------------------------------------------------------------------------------

  requestDectData(onLoaded = () => EventManager.sendEvent(EventType.HouseDressUpdataData)) {
    NetManger.send(CSProtos.DectData, {}, reply => {
      if (reply.errorCode) return
      HouseDressData.setData(reply)
      onLoaded()
    })
  }

  /** Where the money is short, the dialogue about it opens instead. */
  buy(id: number) {
    const piece = HouseDressData.getDecorationCfgs(id)
    if (!piece) return
    const isForCoins = piece.money_type === HouseDressMoneyType.Coin
    const count = piece.price - (isForCoins ? mainData.getCurGold() : mainData.getCurDiamond())
    const type = isForCoins ? GOLD_ITEM_ID : DIAMOND_ITEM_ID
    if (count > 0) UIManager.openWin(WinType.LackTipsWin, { type, count })
    else this.requestDectBuy(id)
  }

  requestDectBuy(id: number) {
    NetManger.send(CSProtos.DectBuy, { id }, reply => {
      if (reply.errorCode) return
      HouseDressData.addBought(reply.id)
      EventManager.sendEvent(EventType.HouseDressUpdataData, { buy: reply.id })
      EventManager.sendEvent(EventType.HouseDressShowLayoutEffect, { id: reply.id })
    })
  }

  requestDectUse(ids: number[]) {
    NetManger.send(CSProtos.DectUse, { ids }, reply => !reply.errorCode && useLayout(reply.ids))
  }

  /** Saves what is in use. */
  requestDectSavePlan(index: number, planName: string) {
    NetManger.send(CSProtos.DectSavePlan, { index, planName }, ({ errorCode, plan }) => {
      if (errorCode || !plan) return
      HouseDressData.updatePlanMap(plan)
      EventManager.sendEvent(EventType.HouseDressPlan)
    })
  }

  /** A refusal also redraws the plans, so that the old name comes back. */
  requestDectPlanName(index: number, planName: string) {
    NetManger.send(CSProtos.DectPlanName, { index, planName }, reply => {
      if (!reply.errorCode) HouseDressData.updatePlanName(reply.index, reply.planName)
      EventManager.sendEvent(EventType.HouseDressPlan)
    })
  }

  requestDectUsePlan(index: number) {
    NetManger.send(CSProtos.DectUsePlan, { index }, reply => {
      const plan = reply.errorCode ? undefined : HouseDressData.getPlan(reply.index)
      if (plan) useLayout(plan.useList)
    })
  }

  requestDectRefresh() {
    NetManger.send(CSProtos.DectRefresh, {}, ({ errorCode, shopList }) => {
      if (errorCode) return
      HouseDressData.refreshCount++
      HouseDressData.updateShopList(shopList)
      EventManager.sendEvent(EventType.HouseDressUpdateStore)
    })
  }

  requestDectShopBuy(id: number) {
    NetManger.send(CSProtos.DectShopBuy, { id }, (reply: Proto.Dect.G2C_DectShopBuy) => {
      if (reply.errorCode) return
      HouseDressData.addPurchase(reply.id, reply.dectValue)
      EventManager.sendEvent(EventType.HouseDressUpdateStore)
    })
  }
}

function useLayout(ids: readonly number[]) {
  HouseDressData.applyUse(ids)
  EventManager.sendEvent(EventType.HouseDressChangeFurniture)
}

export const HouseDressCtrl = new HouseDressController()
