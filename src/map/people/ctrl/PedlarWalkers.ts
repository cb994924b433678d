/** The part of `peopleCtrl` that sends the pedlars to their stands, one at a time, and away again. */
import { PedlarCtrl } from '../../../module/pedlar/PedlarCtrl.ts'
import { PedlarData } from '../../../module/pedlar/PedlarData.ts'
import { peopleData } from '../peopleData.ts'
import { PeopleType } from '../peopleDefine.ts'
import { Villagers } from './Villagers.ts'

export class PedlarWalkers extends Villagers {
  /** Those who have yet to set off, the first first. A pedlar who is replaced while he waits keeps his turn. */
  protected readonly waitingPedlars = new Set<number>()
  /** From a pedlar's id to his person's. */
  private readonly walkers = new Map<number, number>()

  override init() {
    super.init()
    this.waitingPedlars.clear()
    this.walkers.clear()
  }

  override destroyAllPeopleObjects() {
    super.destroyAllPeopleObjects()
    this.walkers.clear()
  }

  pushPedlarID(pedlarId: number) {
    this.waitingPedlars.add(pedlarId)
    PedlarCtrl.calArriveTime(pedlarId)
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
    const walker = this.addPerson(PeopleType.Pedlar, people, isAtStand ? stand : peopleData.pedlarBornTilePos)
    walker.toDeal(pedlarId, stand)
    this.walkers.set(pedlarId, walker.peopleId)
  }

  pedlarFinishDeal(pedlarId: number) {
    const id = this.walkers.get(pedlarId)
    if (id === undefined) return
    this.walkers.delete(pedlarId)
    this.getPeopleObject(id)?.finishDeal()
  }

  /** The pushes that told who came and who left may have been lost with the connection. */
  protected callMissedPedlars() {
    for (const pedlarId of this.walkers.keys()) if (!PedlarData.getPedlarData(pedlarId)) this.pedlarFinishDeal(pedlarId)
    for (const pedlarId of PedlarData.getAllPedlarKeys()) if (!this.walkers.has(pedlarId)) this.pushPedlarID(pedlarId)
  }
}
