/** The help task through the protocol. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { itemOf } from '../../rules/ids.ts'
import { buildingsOf } from '../../server/features/building/village.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const FIELD = 10130001
/**
 * Integer-like keys come out in ascending order, so `findLast` yields the row of this building
 * with the highest key.
 */
const TOP_FIELD = Object.values(tables.Building).findLast(row => row.building === FIELD)!

/** A village whose only work place is a field. */
async function play(house = 8) {
  const server = await startServer({ features: [staging] })
  const { client, login } = await server.play('anna')
  await stage(client, player => {
    raiseMainHouse(player, house)
    buildingsOf(player).push({ buildId: 900, buildNo: TOP_FIELD.id, posX: 0, posY: 0, direction: 0, queueLimit: 2 })
  })
  const held = async () => (await client.request(CSProtos.TimeLimitTaskData, {})).timetask!
  const draw = async () => (await client.request(CSProtos.TimeLimitTaskDraw, {})).errorCode
  const pushes = () => client.messages(SCProtos.TimeLimitTaskUpdate).map(push => push.timetask!)

  // The clock counts in seconds and moves one minute per request. The first request comes before
  // it moves, so time skipped by hand beforehand does not pass for time online. `stay(0)` is
  // therefore a single heartbeat that lets the server notice the present time.
  async function stay(minutes: number) {
    await client.request(CSProtos.SystemTime, {})
    for (let i = 0; i < minutes; i++) {
      server.clock.time += 60
      await client.request(CSProtos.SystemTime, {})
    }
  }
  // Progress counts collections, not items: each event carries ten items, yet `count` events are
  // what a task with that count needs.
  const collect = (productNo: number, count: number) =>
    stage(client, ({ emit }) => {
      for (let i = 0; i < count; i++)
        emit('productionCollected', { buildId: 900, kind: FIELD, productNo, itemNo: itemOf(productNo), itemNum: 10 })
    })
  function fulfil(taskId: number) {
    const [productNo, count] = tables.Helptaskcontent[taskId].params
    return collect(productNo, count)
  }
  return { server, client, login, held, draw, pushes, stay, collect, fulfil }
}

test('nobody asks before the function is unlocked', async () => {
  // Main house 7 is one below the default of `play`, and twenty minutes would be more than the
  // fifteen that a task takes.
  const { stay, pushes, draw } = await play(7)
  await stay(20)
  expect([pushes(), await draw()]).toEqual([[], 1])
})

test('it comes after fifteen minutes online, asks for what can be made, and pays once', async () => {
  const { server, client, held, draw, pushes, stay, collect } = await play()
  await stay(10)
  // The skipped hour must not count as time online: 10 + 4 minutes make 14, so nothing is pushed
  // until the next minute.
  server.clock.time += 3600
  await stay(4)
  expect(pushes()).toEqual([])
  await stay(1)
  const { taskId, taskAward, taskTime } = await held()
  const { params, duration } = tables.Helptaskcontent[taskId]
  // The field is the one work place here, so the good asked for has to be one that comes from it.
  expect(tables.Item[itemOf(params[0])].get_jump).toEqual([1, FIELD])
  expect(taskTime).toBe(server.clock.time + duration)

  await collect(params[0] + 1, params[1])
  await collect(params[0], params[1] - 1)
  expect(await draw()).toBe(2)
  // One collection is missing and two are made; the value stops at the required count. Once
  // fulfilled, the task also outlives its deadline, as the week that follows shows.
  await collect(params[0], 2)
  server.clock.time += 7 * 86400
  await stay(0)
  expect(await held()).toMatchObject({ taskId, taskStatus: 1, taskValue: params[1] })

  client.received.length = 0
  // Both draws are under way together. The second finds no task and gets 1, the same code as
  // before any task had come.
  expect(await Promise.all([draw(), draw()])).toEqual([0, 1])
  const gains = client.messages(SCProtos.ItemChange).flatMap(push => push.itemsChange)
  expect(gains.map(item => ({ id: item.itemNo, num: item.changeNum }))).toEqual(tables.Dropgroup[taskAward].reward)
  expect(pushes().map(task => task.taskId)).toEqual([0])
})

test('it fails at its deadline: with a push while online, silently for a player who comes back', async () => {
  const { server, login, held, draw, pushes, stay, fulfil } = await play()
  await stay(15)
  const { taskId, taskTime } = await held()
  // The deadline itself is already too late: work done at exactly `taskTime` no longer counts.
  server.clock.time = taskTime
  await fulfil(taskId)
  expect(await draw()).toBe(1)
  await stay(0)
  expect(pushes().map(task => task.taskId)).toEqual([taskId, 0])

  server.clock.time += 86400
  await stay(15)
  expect((await held()).taskId).not.toBe(0)
  // This task runs out while no request is made, so the new client finds it gone and hears no
  // push, even after a heartbeat.
  server.clock.time += 86400
  const { client } = await server.enter(login)
  await client.request(CSProtos.PlayerInfo, { roleId: login.roleId, roleToken: login.roleToken })
  expect((await client.request(CSProtos.TimeLimitTaskData, {})).timetask?.taskId).toBe(0)
  await client.request(CSProtos.SystemTime, {})
  expect(client.messages(SCProtos.TimeLimitTaskUpdate)).toEqual([])
})

test('there are three a day', async () => {
  const { server, held, draw, stay, fulfil } = await play()
  const start = server.clock.time
  const minutes: number[] = []
  // Looking every five minutes for 200 minutes leaves 80 after the third task, long enough for a
  // fourth to show. Each task is fulfilled and drawn without moving the clock, so the gaps of 45
  // and 60 minutes are pure waiting.
  while (server.clock.time < start + 200 * 60) {
    await stay(5)
    const { taskId } = await held()
    if (taskId === 0) continue
    minutes.push((server.clock.time - start) / 60)
    await fulfil(taskId)
    await draw()
  }
  expect(minutes).toEqual([15, 60, 120])
})
