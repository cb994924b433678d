/** A new player's main screen: locks, folding, and the task bar from its opening to the first reward. */
import { expect, test } from 'vitest'
import { COINS } from '../../rules/ids.ts'
import { TaskState } from '../../rules/task.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import type { MainView } from '../../src/module/main/MainView.ts'
import { mainTaskTo } from '../../tables/data/tasks.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 30_000 }

/** Runs in the page. */
async function readButtons() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { m_lb, m_rt } = (UIManager.getWin(WinType.MainWin) as MainView).contentPane
  return {
    task: m_lb.m_task.m_islock.selectedPage,
    bar: m_lb.m_task_info.shown && `${m_lb.m_task_detail.text} ${m_lb.m_task_state.selectedPage}`,
    sites: m_lb.m_construction.shown,
    shop: m_rt.m_mall.shown,
  }
}

/** Runs in the page: begins two fields while the main screen is closed, as the layout editor does. */
async function beginFields() {
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { MapMode } = await import('/src/map/mapDefine.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  mapMgr.modes.MapMode = MapMode.changeLayout
  for (const y of [65, 67]) buildCtrl.reqBuildCreate(20130000, 57, y, 0)
  gmCtrl.reqGmCommand('level 2')
  await new Promise(done => NetManger.send(CSProtos.SystemTime, {}, done))
  mapMgr.modes.MapMode = MapMode.normal
}

/** Runs in the page. */
async function finishFields() {
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  for (const buildId of buildData.getBuildIDsByBuildingNo(10130001)) {
    buildCtrl.reqBuildAccelerate(buildId, 1, [{ itemNo: 10014006, itemNum: 1 }])
    buildCtrl.reqFinishBuild(buildId)
  }
}

/** Runs in the page: clears the screen, keeps all answers back until a key is pressed, and counts the claims in the title. */
async function slowClaims() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { taskCtrl } = await import('/src/module/task/taskCtrl.ts')
  mainData.enableAutoOpenWin = false
  UIManager.closeAllDialogBut([])
  const line = NetManger as unknown as { onMessage(data: unknown): void }
  const { onMessage } = line
  const kept: unknown[] = []
  line.onMessage = data => void kept.push(data)
  const goOn = () => {
    line.onMessage = onMessage
    for (const data of kept) line.onMessage(data)
  }
  window.addEventListener('keydown', goOn, { once: true })
  const claim = taskCtrl.onMainReward.bind(taskCtrl)
  document.title = 'claims'
  taskCtrl.onMainReward = (...args) => {
    document.title += '!'
    claim(...args)
  }
}

/** Runs in the page: fills the storehouse while a building's window has taken the buttons away. */
async function fillStorehouseUnseen() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { BuildingType } = await import('/src/module/building/BuildingDefine.ts')
  const { StorehouseData } = await import('/src/module/storehouse/StorehouseData.ts')
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  const { buildId } = buildData.getBuildMainHouseData()!
  UIManager.closeAllDialogBut([])
  await new Promise(shown => UIManager.openWin(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade }, shown))
  gmCtrl.reqGmCommand(`add 10030011 ${StorehouseData.getCapcity() - StorehouseData.getTotalCount() - 1}`)
  await new Promise(done => NetManger.send(CSProtos.SystemTime, {}, done))
  UIManager.closeWin(WinType.BuildingWin)
}

test('locks explain themselves, and the task bar opens, follows the work and pays once', async () => {
  const { page, player } = await enterVillage()
  const buttons = () => page.evaluate(readButtons)
  expect(await buttons()).toEqual({ task: 'locked', bar: false, sites: false, shop: true })

  await player.tap('MainWin', 'huoche')
  await player.reads('主屋7级解锁')
  await player.tap('MainWin', 'rt.switch')
  await page.evaluate(beginFields)
  await expect.poll(buttons, PATIENT).toEqual({ task: 'open', bar: '建造农田:0/2 doing', sites: true, shop: false })

  await page.evaluate(finishFields)
  await expect.poll(buttons, PATIENT).toMatchObject({ bar: '建造农田:2/2 finished', sites: false })
  await page.evaluate(slowClaims)
  for (const _ of [1, 2]) await player.tap('MainWin', 'lb.task_bg')
  expect(await page.title()).toBe('claims!')
  await page.keyboard.press('Shift')
  await player.sees('RewardTips')
  await expect.poll(buttons, PATIENT).toMatchObject({ bar: '生产稻子:0/3 unfinished' })

  await page.evaluate(fillStorehouseUnseen)
  // It never rests, so it is read, not aimed at.
  await player.reads('快满了')
})

/** Runs in the page. */
async function reclaimNextArea() {
  const { areaCtrl } = await import('/src/map/area/areaCtrl.ts')
  areaCtrl.requestUnlockArea(areaCtrl.offeredAreas()[0])
}

test('the task bar follows land too, from the first spadeful on', async () => {
  const { page } = await enterVillage({
    level: 5,
    items: { [COINS]: 100_000 },
    arrange(each) {
      tasksOf(each).mainTaskList = [{ taskNo: mainTaskTo('land'), taskValue: 4, status: TaskState.unfinished }]
    },
  })
  const buttons = () => page.evaluate(readButtons)
  await expect.poll(buttons, PATIENT).toMatchObject({ bar: '开垦土地:4/5 unfinished' })
  await page.evaluate(reclaimNextArea)
  await expect.poll(buttons, PATIENT).toMatchObject({ bar: '开垦土地:4/5 doing' })
})
