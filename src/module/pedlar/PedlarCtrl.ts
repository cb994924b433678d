/** Sends the player's choices about pedlars and energy, follows the server's pushes, and tells the windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { peopleCtrl } from '../../map/people/peopleCtrl.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { AdType } from '../main/mainDefine.ts'
import { PedlarData } from './PedlarData.ts'
import { PedlarEventStatus } from './PedlarDefine.ts'

/**
 * Carries requests to the server and brings replies and pushes back into PedlarData. Nothing
 * changes locally when a request is sent; the data moves only once an accepted reply or a push
 * arrives. Each handler first updates the data, and the figures on the map where they are
 * concerned, and then sends PedlarUpdate, so that listeners read the new state. The status in that
 * event tells a window whether the change concerns it.
 */
class PedlarController {
  init() {
    NetManger.addMsgListener(SCProtos.PedlarRefresh, this.pedlarRefresh, this)
    NetManger.addMsgListener(SCProtos.PedlarRemove, this.pedlarRemove, this)
    NetManger.addMsgListener(SCProtos.PedlarEnergy, this.pedlarEnergy, this)
    hear(SCProtos.PedlarDeal, { accepted: reply => this.backRequestPedlarDeal(reply) })
    // The way by advertisement gives playRewardAd no handler, so its reply relies on this one to
    // reach recvPedlarRecover.
    hear(SCProtos.PedlarRecover, { accepted: reply => this.recvPedlarRecover(reply) })
  }

  newDay() {
    // Resets the day's counters without asking the server. The energy stays as it is.
    PedlarData.times = PedlarData.freeRecoverTimes = 0
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
  }

  requestPedlarDeal(id: number) {
    ask(CSProtos.PedlarDeal, { id }, { accepted: reply => this.backRequestPedlarDeal(reply) })
  }

  requestPedlarRefuse(id: number) {
    ask(CSProtos.PedlarRefuse, { id }, { accepted: reply => this.backRequestPedlarRefuse(reply) })
  }

  requestPedLarGoldUp(id: number) {
    ask(CSProtos.PedlarGoldUp, { id }, { accepted: reply => this.backRequestPedlarGoldUp(reply) })
  }

  /** Without an advertisement the server takes the refill item, or else diamonds. A refused one costs nothing. */
  requestPedlarRecover(byAd = true) {
    // The default is the advertisement. Pass false to pay with the item or diamonds.
    if (byAd) SdkManager.playRewardAd(CSProtos.PedlarRecover, {}, AdType.PedelarEnergy)
    else ask(CSProtos.PedlarRecover, {}, { accepted: reply => this.recvPedlarRecover(reply) })
  }

  requestPedlarFreeRecover() {
    ask(CSProtos.PedlarFreeRecover, {}, { accepted: reply => this.recvPedlarFreeRecover(reply) })
  }

  pedlarRefresh({ pedlar }: Proto.Pedlar.G2C_PedlarRefresh) {
    if (!pedlar) return
    // The figure that stood in this slot is finished before its data is replaced. The new id is
    // pushed only after updatePedlarData, so the map can already look it up.
    peopleCtrl.pedlars.pedlarFinishDeal(pedlar.id)
    PedlarData.updatePedlarData(pedlar.id, pedlar)
    peopleCtrl.pedlars.pushPedlarID(pedlar.id)
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Update })
  }

  pedlarRemove({ id }: Proto.Pedlar.G2C_PedlarRemove) {
    peopleCtrl.pedlars.pedlarFinishDeal(id)
    // Sets no pause for the slot, unlike seeOff, as this push brings an id and no time.
    PedlarData.removePedlarData(id)
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Update })
  }

  pedlarEnergy({ energy }: Proto.Pedlar.G2C_PedlarEnergy) {
    PedlarData.energy = energy
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
  }

  backRequestPedlarDeal(reply: Proto.Pedlar.G2C_PedlarDeal) {
    this.seeOff(PedlarEventStatus.Deal, reply)
    // Counts completed deals only, which is why it stands here and not in seeOff, which refusals
    // share.
    mainData.playerInfo.pedlar.value++
  }

  backRequestPedlarRefuse(reply: Proto.Pedlar.G2C_PedlarRefuse) {
    this.seeOff(PedlarEventStatus.Refuse, reply)
  }

  backRequestPedlarGoldUp(reply: Proto.Pedlar.G2C_PedlarGoldUp) {
    const pedlar = PedlarData.getPedlarData(reply.id)
    // The pedlar may have gone before the reply arrives. The rise is written into the stored
    // record, from which getDealTerms reads it, and the event goes out in either case.
    if (pedlar) pedlar.goldUp = reply.goldUp
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.GoldUp, data: reply })
  }

  /** The energy itself comes with its push. */
  recvPedlarRecover(reply: Proto.Pedlar.G2C_PedlarRecover) {
    // Kept as the server's count and not raised by one here, since the next diamond price and the
    // daily limit both depend on it.
    PedlarData.times = reply.recoverTimes
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
    toast(CommonText.Pedlar.recoverEnergy)
  }

  recvPedlarFreeRecover(reply: Proto.Pedlar.G2C_PedlarFreeRecover) {
    PedlarData.freeRecoverTimes = reply.freeRecoverTimes
    EventManager.sendEvent(EventType.PedlarUpdate, { status: PedlarEventStatus.Energy })
  }

  /**
   * The common end of a deal and a refusal: the pedlar leaves and his slot pauses until the time
   * in the reply.
   */
  private seeOff(status: PedlarEventStatus.Deal | PedlarEventStatus.Refuse, data: Proto.Pedlar.G2C_PedlarDeal) {
    // Removed as the pause is set, because getAllPedlarIds lists those present and those pausing
    // one after the other and would show an id held in both twice.
    PedlarData.removePedlarData(data.id)
    PedlarData.updatePedlarCdData(data.id, data.time)
    peopleCtrl.pedlars.pedlarFinishDeal(data.id)
    EventManager.sendEvent(EventType.PedlarUpdate, { status, data })
  }
}

export const PedlarCtrl = new PedlarController()
