/** Chapters and daily tasks through the protocol. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { dayAt } from '../../rules/days.ts'
import { COINS, itemOf } from '../../rules/ids.ts'
import { TaskState } from '../../rules/task.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import type { Player } from '../../server/game/Player.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const { unfinished, finished, rewarded } = TaskState
const [FIELD, RICE, WHEAT] = [10130001, 10200001, 10200002]
const [LIVENESS, FIVE_DEALS, TRUCK_ORDERS] = [10000, 10002, 10006]
const [TWO_FIELDS, THREE_RICE, TWENTY_COINS, TWO_TRUCKS, ONE_SLOT] = [100101, 100102, 100104, 100303, 100503]

async function play() {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')
  const { client } = anna
  const lists = () => client.request(CSProtos.TaskList, {})
  return {
    ...anna,
    server,
    lists,
    act: (act: (player: Player) => void) => stage(client, act),
    coins: async () => (await stateOf(anna)).itemData.find(item => item.itemNo === COINS)!.itemNum,
    async progress(taskNo: number) {
      const { mainTaskList, dailyTaskList } = await lists()
      const task = [...mainTaskList, ...dailyTaskList].find(each => each.taskNo === taskNo)
      return task && [task.taskValue, task.status]
    },
  }
}

const deals = (count: number) => (player: Player) => {
  for (let i = 0; i < count; i++) player.emit('pedlarDealDone', {})
}
const sell = (coins: number) => (player: Player) => player.emit('goodsSold', { coins })
const settleChapter = (player: Player) => {
  for (const task of tasksOf(player).mainTaskList) task.status = rewarded
}
const coinsIn = ({ reward }: { reward: { id: number; num: number }[] }) => reward.find(({ id }) => id === COINS)!.num

test('a building counts when its work is confirmed, and a production when its goods are collected', async () => {
  const { server, client, progress } = await play()
  const [posX, posY] = setting('firstFieldTiles')
  const site = Object.values(tables.Building).find(row => row.building === FIELD && row.level === 0)!
  const { buildId } = (await client.request(CSProtos.BuildCreate, { buildNo: site.id, posX, posY })).buildData!
  server.clock.time += 600
  expect(await progress(TWO_FIELDS)).toEqual([0, unfinished])
  await client.request(CSProtos.BuildFinish, { buildId })
  expect(client.messages(SCProtos.TaskChange)).toEqual([
    { taskList: [{ taskNo: TWO_FIELDS, taskValue: 1, status: unfinished }] },
  ])

  await client.request(CSProtos.AddProductToQueue, { buildId, productNo: RICE })
  server.clock.time += 600
  expect(await progress(THREE_RICE)).toEqual([0, unfinished])
  await client.request(CSProtos.BuildCollectProduct, { buildId, slot: 1 })
  expect(await progress(THREE_RICE)).toEqual([1, unfinished])
})

test('only the product that is asked for counts, and progress stops at the target', async () => {
  const { act, progress } = await play()
  await act(({ emit }) =>
    emit('productionCollected', { buildId: 1, kind: FIELD, productNo: WHEAT, itemNo: itemOf(WHEAT), itemNum: 10 }),
  )
  await act(deals(4))
  await act(sell(30))
  expect(await progress(THREE_RICE)).toEqual([0, unfinished])
  expect(await progress(TWENTY_COINS)).toEqual([20, finished])
  expect(await progress(FIVE_DEALS)).toEqual([4, unfinished])
})

test('only coins from sales do the selling for the player', async () => {
  const { client, act, progress } = await play()
  await act(player => {
    tasksOf(player).mainTaskList[0].status = finished
    player.give([{ itemNo: itemOf(RICE), itemNum: 10 }])
  })
  expect((await client.request(CSProtos.TaskMainReward, { taskNo: TWO_FIELDS })).errorCode).toBe(0)
  await client.request(CSProtos.PackSellItem, { packType: 2, itemId: itemOf(RICE), itemNum: 10 })
  expect(await progress(TWENTY_COINS)).toEqual([10, unfinished])
})

test('a task pays once, also when it is claimed twice at once; refusals change nothing', async () => {
  const { client, act, coins } = await play()
  await act(sell(20))
  const before = await coins()
  const claims = await Promise.all([
    client.request(CSProtos.TaskMainReward, { taskNo: TWENTY_COINS }),
    client.request(CSProtos.TaskMainReward, { taskNo: TWENTY_COINS }),
    client.request(CSProtos.TaskMainReward, { taskNo: THREE_RICE }),
    client.request(CSProtos.TaskMainReward, { taskNo: 100201 }),
    client.request(CSProtos.TaskMainReward, { taskNo: -1 }),
    client.request(CSProtos.TaskDailyReward, { taskNo: TWENTY_COINS }),
    client.request(CSProtos.TaskDailyReward, { taskNo: FIVE_DEALS }),
    client.request(CSProtos.TaskDailyReward, { taskNo: TRUCK_ORDERS }),
    client.request(CSProtos.TaskPartReward, {}),
  ])
  expect(claims.map(claim => claim.errorCode)).toEqual([0, 3, 2, 1, 1, 1, 2, 1, 2])
  expect((await coins()) - before).toBe(coinsIn(tables.Task[TWENTY_COINS]))
})

test('a new chapter counts what the village has, but not earlier deeds', async () => {
  const { client, act, coins, progress } = await play()
  await act(player => {
    raiseMainHouse(player, 3)
    player.emit('slotUnlocked', { buildId: 1, kind: FIELD })
    player.emit('truckOrderDone', { mapId: 1 })
    settleChapter(player)
  })
  const before = await coins()
  await client.request(CSProtos.TaskPartReward, {})
  expect((await coins()) - before).toBe(coinsIn(tables.TaskPart[100100]))
  const [{ taskPart, mainTaskList }] = client.messages(SCProtos.TaskUpdateMain)
  expect([taskPart, mainTaskList.map(task => task.status)]).toEqual([100200, [1, 1, 1, 1, finished]])

  await act(settleChapter)
  await client.request(CSProtos.TaskPartReward, {})
  expect(await progress(TWO_TRUCKS)).toEqual([0, unfinished])

  for (const _ of [3, 4]) {
    await act(settleChapter)
    await client.request(CSProtos.TaskPartReward, {})
  }
  expect(await progress(ONE_SLOT)).toEqual([1, finished])
})

test('after the last chapter there is nothing more to claim', async () => {
  const { client, act, lists } = await play()
  for (const _ of Object.values(tables.TaskPart)) {
    await act(settleChapter)
    expect((await client.request(CSProtos.TaskPartReward, {})).errorCode).toBe(0)
  }
  expect(await lists()).toMatchObject({ taskPart: 0, mainTaskList: [] })
  expect((await client.request(CSProtos.TaskPartReward, {})).errorCode).toBe(1)
})

test('the daily list grows with the main house, and seven finished tasks fill the liveness', async () => {
  const { act, progress } = await play()
  await act(deals(5))
  await act(player => raiseMainHouse(player, 8))
  expect(await progress(LIVENESS)).toEqual([1, unfinished])
  await act(({ emit, give }) => {
    emit('treePicked', {})
    emit('worldChatSent', {})
    emit('trainOrderDone', {})
    emit('cardsDrawn', { count: 10 })
    give([{ itemNo: COINS, itemNum: 4999 }])
  })
  expect(await progress(LIVENESS)).toEqual([6, unfinished])
  await act(({ give }) => give([{ itemNo: COINS, itemNum: 1 }]))
  expect(await progress(LIVENESS)).toEqual([7, finished])
})

test('an advertisement doubles a daily reward, once', async () => {
  const { client, act, coins } = await play()
  await act(deals(5))
  const before = await coins()
  const buff = encodeFrame(CSProtos.TaskDailyReward, { taskNo: FIVE_DEALS })
  for (const _ of [1, 2]) await client.request(CSProtos.GameWatchAds, { type: 0, buff })
  expect(client.messages(SCProtos.TaskDailyReward).map(reply => reply.errorCode)).toEqual([0, 3])
  expect((await coins()) - before).toBe(2 * coinsIn(tables.Task[FIVE_DEALS]))
})

test('daily tasks begin anew at five in the morning, also after a week away; the chapter stays', async () => {
  const { server, client, act, progress } = await play()
  const five = dayAt(server.clock.time, 'Asia/Shanghai').end + 5 * 3600
  await act(sell(20))
  await act(deals(5))
  server.clock.time = five - 1
  expect(await progress(FIVE_DEALS)).toEqual([5, finished])
  server.clock.time = five
  expect(await progress(FIVE_DEALS)).toEqual([0, unfinished])
  expect(client.messages(SCProtos.TaskUpdateDaily)).toHaveLength(1)

  await act(deals(1))
  server.clock.time = five + 7 * 86400 - 1
  await act(deals(2))
  expect(await progress(FIVE_DEALS)).toEqual([2, unfinished])
  server.clock.time++
  expect(await progress(FIVE_DEALS)).toEqual([0, unfinished])
  expect(await progress(TWENTY_COINS)).toEqual([20, finished])
})
