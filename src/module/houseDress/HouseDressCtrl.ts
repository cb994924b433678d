/** Leads into rooms and out of them, and asks the server for all that happens there. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../tables/generated/Refusals.ts'
import { ask } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, SceneOrder, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Align, type Node, Scene } from '../../engine/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { toast } from '../common/toast.ts'
import { friendManorData } from '../friendManor/friendManorData.ts'
import { notePlace } from '../friendManor/notePlace.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { HouseDressComp } from './HouseDressComp.ts'
import { HouseDressData } from './HouseDressData.ts'
import { HOUSE_DRESS_PREFAB, HouseDressMoneyType } from './HouseDressDefine.ts'

const NODE_NAME = 'houseNode'
const { boughtByLover, owned } = REFUSALS[SCProtos.DectBuy]

class HouseDressController {
  init() {
    // Before its windows close: some of them open the room's main screen again.
    EventManager.regEvent(EventType.LogoutGame, () => this.getHouseNode()?.destroy(), this)
    for (const event of [EventType.EnterMain, EventType.LoveAgree, EventType.LoveDivorce]) {
      EventManager.regEvent(event, this.reload, this)
    }
    // Another village, or another use of it, has windows of its own.
    for (const event of [EventType.MapModeChange, EventType.EnterManorFinish]) {
      EventManager.regEvent(event, this.destroyHouse, this)
    }
  }

  reload() {
    this.requestDectData()
  }

  // ---- in and out --------------------------------------------------------------------------------

  enterHouse() {
    const isStillHere = notePlace(mapMgr.modes)
    this.requestDectData(() => isStillHere() && this.createHouse(false, isStillHere))
  }

  enterOtherPeopleHouse(roleId: number) {
    // A share in the chat also leads its sender home.
    if (roleId === loginData.roleId) return this.enterHouse()
    const isStillHere = notePlace(mapMgr.modes)
    const accepted = (reply: Proto.Dect.G2C_DectOtherData) => {
      if (!isStillHere()) return
      if (reply.useList.length === 0) return toast(CommonText.Tips.dressHouseLock)
      HouseDressData.setOtherData(reply)
      this.createHouse(true, isStillHere)
    }
    ask(CSProtos.DectOtherData, { roleId }, { accepted })
  }

  /** Does nothing while the player is in a room. One that is still loading makes way. */
  createHouse(other = false, isStillHere = () => true) {
    if (this.getHouseNodeComp()) return
    this.getHouseNode()?.destroy()
    HouseDressData.other = other
    const house = new UINode(HOUSE_DRESS_PREFAB, ok => {
      if (ok && isStillHere()) {
        house.ui!.addComponent(HouseDressComp).buy = id => this.buy(id)
        return
      }
      if (!ok) Log.e('create house dress prefab is fail!')
      house.destroy()
      HouseDressData.other = false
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
    if (mapMgr.modes.isLayingOut) return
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
    const accepted = (reply: Proto.Dect.G2C_DectData) => {
      HouseDressData.setData(reply)
      onLoaded()
    }
    ask(CSProtos.DectData, {}, { accepted })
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
    const accepted = (reply: Proto.Dect.G2C_DectBuy) => {
      HouseDressData.addBought(reply.id)
      EventManager.sendEvent(EventType.HouseDressUpdataData, { buy: reply.id })
      EventManager.sendEvent(EventType.HouseDressShowLayoutEffect, { id: reply.id })
    }
    const refused = (code: number) => {
      // The piece is there already: the lover has bought it, or the player has, and the answer was lost.
      if (code === boughtByLover || code === owned) this.reload()
    }
    ask(CSProtos.DectBuy, { id }, { accepted, refused })
  }

  requestDectUse(ids: number[]) {
    const accepted = (reply: Proto.Dect.G2C_DectUse) => {
      useLayout(reply.ids)
      // The lover has bought something meanwhile, and it has kept its place.
      if (!reply.ids.every(id => HouseDressData.isMyOwnDecoration(id))) this.reload()
    }
    ask(CSProtos.DectUse, { ids }, { accepted, refused: () => this.reload() })
  }

  /** Saves what is in use. */
  requestDectSavePlan(index: number, planName: string) {
    const accepted = ({ plan }: Proto.Dect.G2C_DectSavePlan) => {
      if (plan) HouseDressData.updatePlanMap(plan)
      EventManager.sendEvent(EventType.HouseDressPlan)
    }
    ask(CSProtos.DectSavePlan, { index, planName }, { accepted })
  }

  /** The plan has its name at once: who saves it in the same breath sends it along. */
  requestDectPlanName(index: number, planName: string) {
    const before = HouseDressData.getPlan(index)?.planName ?? ''
    HouseDressData.updatePlanName(index, planName)
    const accepted = (reply: Proto.Dect.G2C_DectPlanName) => {
      HouseDressData.updatePlanName(reply.index, reply.planName)
      EventManager.sendEvent(EventType.HouseDressPlan)
    }
    const refused = () => {
      HouseDressData.updatePlanName(index, before)
      EventManager.sendEvent(EventType.HouseDressPlan)
    }
    ask(CSProtos.DectPlanName, { index, planName }, { accepted, refused })
  }

  requestDectUsePlan(index: number) {
    const accepted = (reply: Proto.Dect.G2C_DectUsePlan) => {
      const plan = HouseDressData.getPlan(reply.index)
      if (plan) useLayout(plan.useList)
    }
    ask(CSProtos.DectUsePlan, { index }, { accepted, refused: () => this.reload() })
  }

  requestDectRefresh() {
    const accepted = ({ shopList }: Proto.Dect.G2C_DectRefresh) => {
      HouseDressData.refreshCount++
      HouseDressData.updateShopList(shopList)
      EventManager.sendEvent(EventType.HouseDressUpdateStore)
    }
    ask(CSProtos.DectRefresh, {}, { accepted, refused: () => this.reload() })
  }

  requestDectShopBuy(id: number) {
    const accepted = (reply: Proto.Dect.G2C_DectShopBuy) => {
      HouseDressData.addPurchase(reply.id, reply.dectValue)
      EventManager.sendEvent(EventType.HouseDressUpdateStore)
    }
    ask(CSProtos.DectShopBuy, { id }, { accepted, refused: () => this.reload() })
  }
}

function useLayout(ids: readonly number[]) {
  HouseDressData.applyUse(ids)
  EventManager.sendEvent(EventType.HouseDressChangeFurniture)
}

export const HouseDressCtrl = new HouseDressController()
