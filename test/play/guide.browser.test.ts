/** The guide, followed with real touches: to a button, to a building on the map, and along a drag. */
import { expect, test } from 'vitest'
import { COINS } from '../../rules/ids.ts'
import { TaskState } from '../../rules/task.ts'
import { guideOf } from '../../server/features/guide.ts'
import { findLine } from '../../server/features/production/lines.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import { mainTaskTo } from '../../tables/data/tasks.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [CLAIM, REPAIR, MILL] = [1002001, 1020001, 1013001]
const [GRAIN_SHOP, SHOP_ID, RICE] = [20131001, 101, 10030001]

/** Runs in the page: the tutorial's mask comes and goes, and takes its layer along. */
async function closeTutorialMask() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  await new Promise(done => UIManager.openWin(WinType.GuideMask, undefined, done))
  UIManager.closeWin(WinType.GuideMask)
}

/** Runs in the page. */
async function bringNotice() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  UIManager.openWin(WinType.NotifyWin, { content: '村里来信了', sure() {} })
}

test('a lesson ends with the touch that it asks for; what comes between only puts it off', async () => {
  const { page, player, role } = await enterVillage({
    level: 3,
    guides: [CLAIM, REPAIR, MILL],
    items: { [RICE]: 40, [COINS]: 800 },
    buildings: [{ buildNo: GRAIN_SHOP, posX: 57, posY: 65 }],
    arrange(each) {
      const { mainTaskList } = tasksOf(each)
      mainTaskList.find(task => task.taskNo === mainTaskTo('build farmland'))!.status = TaskState.finished
      mainTaskList.push({ taskNo: mainTaskTo('make 大米'), taskValue: 0, status: TaskState.unfinished })
    },
  })
  const open = () => role(each => [CLAIM, REPAIR, MILL].filter(id => !guideOf(each).finished.includes(id)))

  await player.find('GuideExWin', 'touchFinger')
  await player.tap('MainWin', 'cb.package')
  expect(await player.windows()).not.toContain('Bag')
  await player.tap('GuideExWin', 'touchFinger')
  await player.tap('RewardTips', 'btnReceive')
  expect(await open()).toEqual([REPAIR, MILL])

  await player.find('GuideExWin', 'touchFinger')
  await page.evaluate(closeTutorialMask)
  await player.find('GuideExWin', 'touchFinger')
  await page.evaluate(bringNotice)
  await player.leaves('GuideExWin')
  await player.tap('NotifyWin', 'sure')
  await player.tap('GuideExWin', 'touchFinger')
  await player.sees('BuildingWin')
  expect(await open()).toEqual([MILL])

  await player.open('BuildingWin', { buildId: SHOP_ID, type: 0 })
  await player.find('GuideExWin', 'clickFinger')
  const product = await player.find('BuildingWin', 'buildProduceComp.produce_list.[0]')
  const place = await player.find('BuildingWin', 'buildProduceComp.queue_list.[0]')
  await page.mouse.move(product.x, product.y)
  await page.mouse.down()
  await page.mouse.move(place.x, place.y, { steps: 12 })
  await page.mouse.up()
  await player.leaves('GuideExWin')
  expect(await open()).toEqual([])
  expect(await role(each => findLine(each, SHOP_ID)?.queue.length)).toBe(1)
})
