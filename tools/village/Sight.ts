/** What a player knows of the own village, from the server's messages alone. */
import type { Draft } from '../../proto/Draft.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, type MessageOf, type RequestOf, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import type { Standing } from '../../rules/building.ts'
import { MAIN_HOUSE } from '../../tables/ids.ts'
import { tables } from '../../tables/tables.ts'
import type { TestPlayer } from '../client/Door.ts'
import { stateOf } from '../client/Door.ts'
import { errorText } from '../client/readReply.ts'

type Topic = 'state' | 'areas' | 'trucks' | 'trains'

/** A message with an id in these ranges makes its list out of date; it is then asked for again. */
const CHANGES: [from: number, to: number, topic: Topic][] = [
  [SCProtos.BuildCreate, SCProtos.BuildAccelerate, 'state'],
  [SCProtos.BuildUnlockProductSlot, SCProtos.BuildUnlockProductSlot, 'state'],
  [SCProtos.PedlarDeal, SCProtos.PedlarFreeRecover, 'state'],
  [SCProtos.UnlockArea, SCProtos.UpdateAreaList, 'areas'],
  [SCProtos.TruckUnlock, SCProtos.TruckAccelerateCd, 'trucks'],
  [SCProtos.TrainPutIn, SCProtos.TrainDoubleTimes, 'trains'],
]

export class Sight {
  state!: Proto.Game.G2C_LoginRole
  areas!: Proto.Game.AreaData[]
  trucks!: Proto.Truck.G2C_TruckData
  trains!: Proto.Train.TrainData[]
  production!: Proto.Building.G2C_BuildGetProductQueueList
  stock = new Map<number, number>()
  /** A player who reads the tables rightly gets none. */
  readonly refusals: string[] = []
  private readonly stale = new Set<Topic>(['state', 'areas', 'trucks', 'trains'])

  constructor(private readonly player: TestPlayer) {}

  async ask<Id extends keyof RequestOf>(id: Id, message: Draft<MessageOf[Id]>) {
    const reply = await this.player.client.request(id, message)
    const refusal = errorText(id + 1, reply)
    if (refusal) this.refusals.push(`${id} ${JSON.stringify(message)}: ${refusal}`)
    for (this.readMessages(); this.stale.size > 0; this.readMessages()) await this.lookAgain()
    return reply
  }

  count = (itemNo: number) => this.stock.get(itemNo) ?? 0
  jobsAt = (buildId: number) => this.production.productQueueList.filter(job => job.buildId === buildId)
  boxAt = (buildId: number) => this.production.finishProductList.filter(cell => cell.buildId === buildId)
  workAt = (buildId: number) => this.state.buildQueueData.find(work => work.buildId === buildId)
  record = (field: 'level' | 'exp' | 'curHuman' | 'humanLimit' | 'bank') => this.state.roleData![field]!.value

  /** Pieces in the storehouse. */
  get stored() {
    return [...this.stock].reduce((sum, [id, num]) => sum + (tables.Item[id].pack_type === 2 ? num : 0), 0)
  }

  get sites() {
    return this.state.buildData.map(building => ({ ...building, row: tables.Building[building.buildNo] }))
  }

  get standing(): Standing {
    const rows = this.sites.map(site => site.row)
    return {
      level: this.record('level'),
      houseLevel: rows.find(row => row.building === MAIN_HOUSE)!.level,
      freeWorkers: this.record('humanLimit') - this.record('curHuman'),
      rows,
      storedRows: [],
      times: buildNo => this.state.buildTimes.find(each => each.buildNo === buildNo)?.times ?? 0,
      count: this.count,
    }
  }

  private readMessages() {
    const { client } = this.player
    for (const { itemsChange } of client.messages(SCProtos.ItemChange)) {
      for (const { itemNo, itemNum } of itemsChange) this.stock.set(itemNo, itemNum)
    }
    for (const { roleData } of client.messages(SCProtos.UpdatePlayerInfo)) {
      const changed = Object.entries(roleData!).filter(([, value]) => value)
      Object.assign(this.state?.roleData ?? {}, Object.fromEntries(changed))
    }
    this.production = client.messages(SCProtos.BuildGetProductQueue).at(-1) ?? this.production
    for (const { id } of client.received.splice(0)) {
      for (const [from, to, topic] of CHANGES) if (from <= id && id <= to) this.stale.add(topic)
    }
  }

  private async lookAgain() {
    const { client } = this.player
    if (this.stale.delete('areas')) this.areas = (await client.request(CSProtos.AreaList, {})).areaDataList
    if (this.stale.delete('trucks')) this.trucks = await client.request(CSProtos.TruckData, {})
    if (this.stale.delete('trains')) this.trains = (await client.request(CSProtos.TrainGetData, {})).trainList
    if (!this.stale.has('state')) return
    const state = await stateOf(this.player)
    // What was pushed on the way is older than the reply.
    this.readMessages()
    this.stale.delete('state')
    this.state = state
    const stacks = [...this.state.itemData, ...this.state.bankItemData]
    this.stock = new Map(stacks.map(({ itemNo, itemNum }) => [itemNo, itemNum]))
  }
}
