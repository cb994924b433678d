/** The card of one train: what its state allows, from the purchase to the prize. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_TrainItem } from '../../ui/Train/UI_TrainItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { affordsDiamonds, confirmSpending } from '../common/spendDiamonds.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { TrainCrtl } from './TrainCrtl.ts'
import { TrainData } from './TrainData.ts'
import { OrderState, TrainState } from './TrainDefine.ts'
import { getATrainTripTime, getRefreshConsume, getUnlockItemDiamondList, getUnlockItemLvList } from './trainTables.ts'

/** While the guide's first order stands, it cannot be changed. */
const GUIDED_GOODS = 10023002

export class TrainItem extends BaseComp(UI_TrainItem) {
  /** The window's bubble, in which a pressed prize is described. */
  tip!: CommonItemDesc
  trainId = -1
  /** As it was shown last: a train that leaves or comes back is heard. */
  private state?: TrainState

  protected override doInit() {
    this.m_listOrder.renderItem = (index, cell) => {
      const slot = this.train?.orderList[index]
      if (slot) cell.showSlot(slot)
    }
    this.m_listOrder.onItemTap = (_cell, index) => this.openSlot(index)
    this.m_listReward.renderItem = (index, cell) => {
      const prize = this.train?.prizeList[index]
      if (!prize) return
      cell.showPrize(prize)
      Utils.showItemInfo(cell, this.tip, prize.itemNo)
    }
    this.m_btnInfo.onTap = () => UIManager.openWin(WinType.TrainRewardPreview, { trainId: this.trainId })
    this.m_btnComplete.onTap = () =>
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Train, trainId: this.trainId })
    this.m_btnGet.onTap = singleTap(this, () => this.collect())
    this.m_btnOpen.onTap = singleTap(this, () => this.buyTrain())
    // One subject for all cards: there is one free change a day, and the next costs vouchers.
    this.m_btnRefresh.onTap = singleTap('train order', () => this.changeOrder())
  }

  protected override doShown() {
    for (const event of [EventType.TrainPutIn, EventType.UpdateTrainState] as const)
      EventManager.regEvent(event, ({ id }) => id === this.trainId && this.setTrain(id), this)
    if (this.trainId > 0) this.setTrain(this.trainId)
  }

  setTrain(trainId: number) {
    this.trainId = trainId
    const { train } = this
    this.m_loaderEngine.url = `ui://Train/engine-${trainId}`
    this.m_ctrlQulity.selectedIndex = train?.quality ?? 0
    this.m_stars.numItems = train?.quality ?? 0
    this.turnTo(train?.state ?? TrainState.Lock)
    if (!train) this.showPurchase()
    else if (train.state === TrainState.Waitting) this.showOrder(train)
    else if (train.state === TrainState.Transporting) this.showTrip(train)
    else this.m_listReward.numItems = train.prizeList.length
  }

  private get train() {
    return TrainData.getTrainData(this.trainId)
  }

  private turnTo(state: TrainState) {
    this.m_crtlStatus.selectedIndex = state
    const before = this.state
    this.state = state
    if (before === undefined || before === state) return
    SoundManager.stopAllEffect()
    if (state === TrainState.Transported) SoundManager.play('Train', 'back')
    if (state !== TrainState.Transporting) return
    SoundManager.play('Train', 'out')
    SoundManager.play('Train', 'going')
  }

  private get price() {
    return getUnlockItemDiamondList()[this.trainId - 1]
  }

  /** Trains are bought in their order. */
  private showPurchase() {
    const isNext = this.trainId === TrainData.getTrainMapKeys().length + 1
    this.m_txtLockTitle.text = CommonText.train.lock.format(getUnlockItemLvList()[this.trainId - 1])
    this.m_btnOpen.m_gold_num.text = this.price
    this.m_btnOpen.m_ctrlColor.selectedPage = mainData.getCurDiamond() >= this.price ? 'white' : 'red'
    this.m_ctrlUnlockBtn.selectedPage = isNext ? 'show' : 'hide'
  }

  private showOrder({ orderList }: Proto.Train.TrainData) {
    const price = getRefreshConsume()
    this.m_listOrder.numItems = orderList.length
    this.m_btnRefresh.visible = orderList[0]?.itemNo !== GUIDED_GOODS
    this.m_btnRefresh.m_ctrlState.selectedPage = TrainData.freeTimes > 0 ? 'free' : 'noFree'
    this.m_btnRefresh.m_gold_num.text = price
    this.m_btnRefresh.m_ctrlColor.selectedPage = mainData.getCurDiamond() >= price ? 'white' : 'red'
  }

  /** That it is back is told by the server. */
  private showTrip({ destination, finishTime }: Proto.Train.TrainData) {
    const seconds = getATrainTripTime(destination)
    this.m_processBar.max = seconds
    TimeManager.countdown(this.m_txtTime, this, finishTime, 1, left => {
      this.m_processBar.value = seconds - left
      return TextManager.getTimeStr(left)
    })
  }

  private openSlot(index: number) {
    const slot = this.train?.orderList[index]
    if (!slot) return
    const { itemNo, itemNum: count } = slot
    if (slot.state === OrderState.Empty) UIManager.openWin(WinType.TrainOrderInfoWin, { trainId: this.trainId, index })
    else UIManager.openWin(WinType.ItemDesc, { itemNo, count })
  }

  private changeOrder() {
    SoundManager.play('Train', 'refresh')
    if (TrainData.freeTimes > 0 || affordsDiamonds(getRefreshConsume())) TrainCrtl.requestTrainRefresh(this.trainId)
  }

  private buyTrain() {
    const { trainId, price } = this
    if (mainData.getCurDiamond() < price) return toast(CommonText.Tips.diamondLack)
    confirmSpending(() => once(`train ${trainId}`, () => TrainCrtl.requestTrainUnlock(trainId)))
  }

  private collect() {
    const { trainId } = this
    const take = (doubled: boolean) => () =>
      once(`train ${trainId}`, () => TrainCrtl.requestTrainGetPrize(trainId, doubled))
    UIManager.openWin(WinType.ADDoubleWin, {
      items: TrainData.getTripRewards(trainId),
      callback1: take(false),
      callback2: take(true),
    })
  }
}
