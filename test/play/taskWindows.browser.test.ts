/** The task window of a new player: its rows lead to the work and pay once; and the window of rewards. */
import { expect, test } from 'vitest'
import type { RewardTips } from '../../src/module/common/RewardTips.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 30_000 }
const FIRST_BUTTON = 'main.listTask.[0].btnSure'

/** Runs in the page: opens the task window at level 2, after building so many fields. */
async function openTasks(fields: number) {
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  const { jumptoCtrl } = await import('/src/module/jumpto/jumptoCtrl.ts')
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const { JumpType } = await import('/src/module/main/mainDefine.ts')
  const roundTrip = () => new Promise<void>(done => mainCtrl.requestSystemTime(done))
  gmCtrl.reqGmCommand('level 2')
  for (let i = 0; i < fields; i++) buildCtrl.reqBuildCreate(20130000, 57, 65 + 2 * i, 0)
  await roundTrip()
  for (const buildId of buildData.getBuildIDsByBuildingNo(10130001)) {
    buildCtrl.reqBuildAccelerate(buildId, 1, [{ itemNo: 10014006, itemNum: 1 }])
    buildCtrl.reqFinishBuild(buildId)
  }
  await roundTrip()
  jumptoCtrl.jumpToByType(JumpType.Task, 0)
}

/** Runs in the page: sends nothing until a key is pressed, and notes claims and closed windows in the title. */
async function holdClaims() {
  const { taskCtrl } = await import('/src/module/task/taskCtrl.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType, WinType } = await import('/src/core/Define.ts')
  const claim = taskCtrl.onMainReward
  const { send } = WebSocket.prototype
  const onKey = (action: () => void) => window.addEventListener('keydown', action, { once: true })
  WebSocket.prototype.send = function (data) {
    onKey(() => send.call(this, data))
  }
  onKey(() => (WebSocket.prototype.send = send))
  document.title = 'claims'
  EventManager.regEvent(EventType.CloseWin, win => (document.title += ` ${WinType[win.winType]}`), document)
  taskCtrl.onMainReward = (...args) => {
    document.title += '!'
    claim(...args)
    // A push fills the rows anew while the claim is on its way.
    EventManager.sendEvent(EventType.TaskUpdate, undefined)
  }
}

/** Runs in the page: shows more gains than fit, and tells whether every cell and the button have come. */
async function hasAllOfLongReward() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { Engine } = await import('/src/engine/index.ts')
  const gains = Array.from({ length: 30 }, (_, i) => ({ item: 10000001, num: i + 1 }))
  const win = await new Promise(done => UIManager.openWin(WinType.RewardTips, gains, done))
  const { m_listReward, m_btnReceive } = (win as RewardTips).contentPane
  for (let i = 0; i < 8; i++) Engine.step(0.3)
  return [m_btnReceive, ...gains.map((_, i) => m_listReward.itemAt(i))].every(view => view?.scale.x === 1)
}

test('a row leads to the catalogue, pays once when it is done, and then leads to the field', async () => {
  const { page, player } = await enterVillage()

  await page.evaluate(openTasks, 0)
  await player.tap('Task', FIRST_BUTTON)
  await player.sees('Buildmake')
  expect(await player.windows()).not.toContain('Task')

  await page.evaluate(openTasks, 2)
  await player.find('Task', FIRST_BUTTON)
  await player.reads('2/2')
  await page.evaluate(holdClaims)
  for (const _ of [1, 2]) await player.tap('Task', FIRST_BUTTON)
  expect(await page.title()).toBe('claims!')
  await page.keyboard.press('Shift')
  await player.reads('1/5')
  await expect.poll(() => page.title(), PATIENT).toBe('claims! TaskFloat')

  await player.tap('Task', FIRST_BUTTON)
  await player.sees('BuildingWin')
  expect(await page.evaluate(hasAllOfLongReward)).toBe(true)
})
