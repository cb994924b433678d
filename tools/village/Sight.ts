/** What a player knows of the own village, from the server's messages alone. */
import type { Draft } from '../../proto/Draft.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, type MessageOf, type RequestOf, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import type { Standing } from '../../rules/building.ts'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { type TaskGoal, TaskState } from '../../rules/task.ts'
import { type FuncEnum, unmetLimit } from '../../rules/unlocking.ts'
import { tables } from '../../tables/tables.ts'
import type { TestPlayer } from '../client/Door.ts'
import { stateOf } from '../client/Door.ts'
import { errorText } from '../client/readReply.ts'

type Topic = 'state' | 'areas' | 'trucks' | 'trains'

/** A message with an id in these ranges makes its list out of date; it is then asked for again. */
const CHANGES: [from: number, to: number, topic: Topic][] = [
  [SCProtos.BuildCreate, SCProtos.BuildAccelerate, 'state'],
  [SCProtos.BuildUnlockProductSlot, SCProtos.BuildUnlockProductSlot, 'state'],
  [SCProtos.SignDay, SCProtos.SignResetNotify, 'state'],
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
  tasks!: Omit<Proto.Task.G2C_TaskList, 'errorCode'>
  stock = new Map<number, number>()
  /** Tasks that were rewarded, and chains of achievements of which a goal was. */
  readonly done = new Set<number>()
  readonly achieved = new Set<number>()
  /** The building that gets no new jobs, since it is to be raised when it has run empty. */
  resting?: number
  /** A player who reads the tables rightly gets none. */
  readonly refusals: string[] = []
  private readonly stale = new Set<Topic>(['state', 'areas', 'trucks', 'trains'])

  constructor(
    private readonly player: TestPlayer,
    private readonly worksForTasks = true,
  ) {}

  async ask<Id extends keyof RequestOf>(id: Id, message: Draft<MessageOf[Id]>) {
    const reply = await this.player.client.request(id, message)
    const refusal = errorText(id + 1, reply)
    if (refusal) this.refusals.push(`${id} ${JSON.stringify(message)}: ${refusal}`)
    for (this.readMessages(); this.stale.size > 0; this.readMessages()) await this.lookAgain()
    return reply
  }

  /** For an advertisement without a daily limit of its own. */
  watchAd<Id extends keyof RequestOf>(id: Id, message: Draft<MessageOf[Id]>) {
    return this.ask(CSProtos.GameWatchAds, { type: 0, buff: encodeFrame(id, message) })
  }

  isOpen(feature: FuncEnum) {
    const { level, houseLevel } = this.standing
    return !unmetLimit(tables.FuncUnlock[feature], level, houseLevel)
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

  /** What open tasks still ask for, the chapter's first: kinds, products or items, or 0 where a task names none. */
  wishes(goal: TaskGoal) {
    if (!this.worksForTasks) return []
    return [...this.tasks.mainTaskList, ...this.tasks.dailyTaskList]
      .filter(({ status }) => status === TaskState.unfinished)
      .map(({ taskNo, taskValue }) => ({ row: tables.Task[taskNo], taskValue }))
      .filter(({ row }) => row.type === goal)
      .map(({ row, taskValue }) => ({ subject: row.params[0], left: row.params[1] - taskValue }))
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
    this.followPedlars()
    this.followTasks()
    for (const { id } of client.received.splice(0)) {
      for (const [from, to, topic] of CHANGES) if (from <= id && id <= to) this.stale.add(topic)
    }
  }

  /** They come and go all the time: asking for the whole state each time would take half of a long run. */
  private followPedlars() {
    const { client } = this.player
    const booth = this.state?.pedlarData
    if (!booth) return
    const gone = [...client.messages(SCProtos.PedlarDeal), ...client.messages(SCProtos.PedlarRefuse)]
    const come = client.messages(SCProtos.PedlarRefresh).map(({ pedlar }) => pedlar!)
    const left = booth.pedlarList.filter(({ id }) => !gone.some(each => each.errCode === 0 && each.id === id))
    booth.pedlarList = [...left, ...come]
    for (const { errCode, id, goldUp } of client.messages(SCProtos.PedlarGoldUp)) {
      if (errCode === 0) booth.pedlarList.find(each => each.id === id)!.goldUp = goldUp
    }
    booth.energy = client.messages(SCProtos.PedlarEnergy).at(-1)?.energy ?? booth.energy
  }

  private followTasks() {
    const { client } = this.player
    this.tasks = client.messages(SCProtos.TaskList).at(-1) ?? this.tasks
    for (const chapter of client.messages(SCProtos.TaskUpdateMain)) Object.assign(this.tasks, chapter)
    for (const day of client.messages(SCProtos.TaskUpdateDaily)) Object.assign(this.tasks, day)
    for (const { taskList } of client.messages(SCProtos.TaskChange)) {
      const held = [...this.tasks.mainTaskList, ...this.tasks.dailyTaskList]
      for (const task of taskList) {
        Object.assign(held.find(each => each.taskNo === task.taskNo) ?? {}, task)
        if (task.status === TaskState.rewarded) this.done.add(task.taskNo)
      }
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
