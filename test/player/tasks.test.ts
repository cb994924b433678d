/** The client's task model and controller against the real server. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { helpOf } from '../../server/features/helpTask.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import type { Player } from '../../server/game/Player.ts'
import { EventType, RedPointType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { LocalData } from '../../src/core/LocalData.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { RedPointManager } from '../../src/core/RedPointManager.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { initTask } from '../../src/module/task/initTask.ts'
import { taskCtrl } from '../../src/module/task/taskCtrl.ts'
import { taskData } from '../../src/module/task/taskData.ts'
import { TaskState, TaskType } from '../../src/module/task/taskDefine.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from '../protocol/startServer.ts'
import { connectTo } from './connectTo.ts'
import { freshClient } from './freshClient.ts'

const [TWENTY_COINS, MAIN_HOUSE_2] = [100104, 100105]
const HELP = { id: 1001, award: 81 }

/** `prepare` runs on the server before the client enters. */
async function enter(prepare: (player: Player) => void = () => {}) {
  const server = await startServer({ features: [staging] })
  const { client, login } = await server.play('anna')
  await stage(client, prepare)
  const { events } = freshClient()
  RedPointManager.init()
  initTask.init()
  await connectTo(login.url)
  const askForPlayer = () => new Promise(done => mainCtrl.requestPlayerInfo(login.roleId, login.roleToken, done))
  await askForPlayer()
  TimeManager.serverTime = server.clock.time

  /** Behind all that has been sent; it is a heartbeat too. */
  const settle = () => new Promise(done => NetManger.send(CSProtos.SystemTime, {}, done))
  const raised = (name: string) => events.filter(([each]) => each === name).length
  events.length = 0
  taskCtrl.onLogin()
  await settle()
  return { server, askForPlayer, settle, raised }
}

const offer = (taskStatus: number) => (player: Player) => {
  helpOf(player).task = { taskId: HELP.id, taskAward: HELP.award, taskStatus, taskValue: 0, taskTime: player.now + 60 }
}
const claimable = (kind: TaskType) => RedPointManager.getRedPoint(RedPointType.Task, kind, true)
const isHelpMarked = () => RedPointManager.getRedPoint(RedPointType.TimeLimitTask) === 1
const shown = () => taskData.sortTask(taskData.getTaskList(TaskType.main)).map(task => task.taskNo)

test('the lists are a first load; a claim changes record, order and red point', async () => {
  const { raised } = await enter(({ emit }) => {
    emit('goodsSold', { coins: 20 })
    for (let i = 0; i < 5; i++) emit('pedlarDealDone', {})
  })
  expect([raised('GameDataLoadFinish'), raised('TaskUpdate')]).toEqual([1, 0])
  expect([claimable(TaskType.main), claimable(TaskType.daily), shown()[0]]).toEqual([1, 1, TWENTY_COINS])
  expect(taskData.getLivenessTask()?.taskValue).toBe(1)
  expect(taskData.getDailyTask()).not.toContain(taskData.getLivenessTask())

  const held = taskData.getTask(TWENTY_COINS)!
  const claim = () => new Promise(done => taskCtrl.onMainReward(TWENTY_COINS, (...result) => done(result)))
  expect([await claim(), await claim()]).toEqual([
    [true, TWENTY_COINS],
    [false, TWENTY_COINS],
  ])
  expect([held.status, claimable(TaskType.main), shown().at(-1)]).toEqual([TaskState.rewarded, 0, TWENTY_COINS])
})

test('the next chapter replaces the list, and comes again with the data of a reconnection', async () => {
  const { askForPlayer } = await enter(player => {
    for (const task of tasksOf(player).mainTaskList) task.status = TaskState.rewarded
  })
  const second = [100200, [100201, 100202, 100203, 100204, 100205]]
  expect(await new Promise(done => taskCtrl.onPartReward(done))).toBe(true)
  expect([taskData.mainPart, shown()]).toEqual(second)

  taskData.setData({ taskPart: 100100, mainTaskList: [], dailyTaskList: [] })
  await askForPlayer()
  expect([taskData.mainPart, shown()]).toEqual(second)
})

test('many changes of buildings lead to one check, which tells only of work under way', async () => {
  const { raised } = await enter()
  const change = () => {
    for (let i = 0; i < 20; i++) EventManager.sendEvent(EventType.BuildStateChange, i)
    for (let i = 0; i < 3; i++) TimerManager.doUpdate(0.1)
  }
  change()
  expect(raised('TaskUpdate')).toBe(0)
  vi.spyOn(buildData, 'getBuildQueue').mockReturnValue({} as never)
  change()
  expect([raised('TaskUpdate'), taskData.getTaskState(taskData.getTask(MAIN_HOUSE_2)!)]).toEqual([1, TaskState.doing])
})

test('an open help task is marked until it is seen, survives a refused claim, and fails at its deadline', async () => {
  const { server, settle } = await enter(offer(0))
  expect([taskData.timeLimitTaskActive, isHelpMarked(), LocalData.user.timeLimitTask]).toEqual([true, true, HELP])
  taskData.clearTimeLimitTrigger()
  expect(await new Promise(done => taskCtrl.onTimeLimitTaskReward(HELP.id, done))).toBe(false)
  expect([taskData.timeLimitTaskActive, isHelpMarked()]).toEqual([true, false])

  server.clock.time += 60
  await settle()
  expect([taskData.timeLimitTaskFail, LocalData.user.timeLimitTask.id]).toEqual([true, 0])
})

test('a help task that ran out in the absence of the player is shown as failed', async () => {
  const { server } = await enter(offer(0))
  server.clock.time += 60
  await new Promise<void>(done => taskCtrl.queryTimeLimitTask(done))
  expect(taskData.timeLimitTask).toMatchObject({ taskId: HELP.id, taskAward: HELP.award, taskTime: 0 })
  expect([taskData.timeLimitTaskFail, mainData.hasAutoOpenWin(WinType.TaskTimeLimitWin)]).toEqual([true, true])
  expect(LocalData.user.timeLimitTask).toEqual({ id: 0, award: 0 })
})

test('a help task that was paid on another device, or as the page was closed, is not told as failed', async () => {
  await enter(offer(1))
  await new Promise(done => NetManger.send(CSProtos.TimeLimitTaskDraw, {}, done))
  LocalData.user.timeLimitTask = { ...HELP }
  await new Promise<void>(done => taskCtrl.queryTimeLimitTask(done))
  expect([taskData.timeLimitTaskValid, mainData.hasAutoOpenWin(WinType.TaskTimeLimitWin)]).toEqual([false, false])
  expect(LocalData.user.timeLimitTask.id).toBe(0)
})

test('a double tap claims a finished help task once, and nothing is left to show as failed', async () => {
  const { raised } = await enter(offer(1))
  const claim = () => new Promise(done => taskCtrl.onTimeLimitTaskReward(HELP.id, done))
  expect(await Promise.all([claim(), claim()])).toEqual([true, false])
  expect([taskData.timeLimitTask?.taskStatus, isHelpMarked()]).toEqual([TaskState.rewarded, false])
  expect([raised('ServerError'), LocalData.user.timeLimitTask.id]).toEqual([0, 0])
})
