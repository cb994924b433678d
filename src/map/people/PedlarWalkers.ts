/** Sends the pedlars to their stands, one at a time, and away again. */
import { TimerManager } from '../../core/TimerManager.ts'
import { PedlarData } from '../../module/pedlar/PedlarData.ts'
import type { Inhabitants } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleType } from './peopleDefine.ts'

export class PedlarWalkers {
  /** Those who have yet to set off, the first first. A pedlar who is replaced while he waits keeps his turn. */
  private readonly waitingPedlars = new Set<number>()
  /** From a pedlar's id to his person's. */
  private readonly walkers = new Map<number, number>()

  constructor(private readonly people: Inhabitants) {}

  /** Whoever was announced before the village stood is there already, and need not walk in. */
  comeHome() {
    this.waitingPedlars.clear()
    for (const pedlarId of PedlarData.getAllPedlarKeys()) {
      PedlarData.updatePedlarArriveCdData(pedlarId, 0)
      this.addPedlarPeople(pedlarId, true)
    }
    TimerManager.scheduleForver(this.onMakePedlarPeople, this, peopleData.pedlarCD)
  }

  leave() {
    TimerManager.unscheduleForTarget(this)
    this.waitingPedlars.clear()
    this.walkers.clear()
  }

  /** The pushes that told who came and who left may have been lost with the connection. */
  followRecords() {
    for (const [pedlarId, peopleId] of this.walkers) {
      const person = this.people.getPeopleObject(peopleId)?.peopleConf?.id
      if (PedlarData.getPedlarTalkPeople(pedlarId) !== person) this.pedlarFinishDeal(pedlarId)
    }
    for (const pedlarId of PedlarData.getAllPedlarKeys()) if (!this.walkers.has(pedlarId)) this.pushPedlarID(pedlarId)
  }

  pushPedlarID(pedlarId: number) {
    this.waitingPedlars.add(pedlarId)
    PedlarData.calArriveTime(pedlarId)
  }

  onMakePedlarPeople() {
    const [next] = this.waitingPedlars
    if (this.waitingPedlars.delete(next)) this.addPedlarPeople(next)
  }

  /** Nothing for a pedlar who has gone. */
  addPedlarPeople(pedlarId: number, isAtStand = false) {
    const people = PedlarData.getPedlarTalkPeople(pedlarId)
    if (!people) return
    this.pedlarFinishDeal(pedlarId)
    const stand = peopleData.randomTilePos4Pedlar()
    const walker = this.people.addPerson(PeopleType.Pedlar, people, isAtStand ? stand : peopleData.pedlarBornTilePos)
    walker.toDeal(pedlarId, stand)
    this.walkers.set(pedlarId, walker.peopleId)
  }

  pedlarFinishDeal(pedlarId: number) {
    const id = this.walkers.get(pedlarId)
    if (id === undefined) return
    this.walkers.delete(pedlarId)
    this.people.getPeopleObject(id)?.finishDeal()
  }
}
