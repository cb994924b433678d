/** A new player speeds two crops up, and extends the storehouse, with tickets and with an advertisement. */
import { expect, test } from 'vitest'
import { openBehindProxy } from '../browser/openBehindProxy.ts'
import { startServer } from '../protocol/startServer.ts'

/** Runs in the page: builds a field, sows it twice, and gives its id. */
async function sowTwice() {
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const { BuildingCtrl } = await import('/src/module/building/BuildingCtrl.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const answered = () => new Promise<void>(done => mainCtrl.requestSystemTime(done))
  buildCtrl.reqBuildCreate(20130000, 57, 65, 0)
  await answered()
  const buildId = Math.max(...buildData.getBuildList())
  buildCtrl.reqBuildAccelerate(buildId, 1, [{ itemNo: 10014006, itemNum: 1 }])
  buildCtrl.reqFinishBuild(buildId)
  for (const _ of [1, 2]) BuildingCtrl.AddProductToQueue(buildId, 10200001, 0)
  await answered()
  return buildId
}

/** Runs in the page. */
async function open([window, params]: readonly ['AccelerateNWin' | 'Storehouse', object?]) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  UIManager.closeAllDialogBut([])
  UIManager.openWin(WinType[window], params as never)
}

/** Runs in the page. */
async function stock(buildId: number) {
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const [diamonds, tickets] = [10000002, 10000007].map(itemNo => mainData.getMyItemCount(itemNo))
  return { diamonds, tickets, jobs: buildData.getProductQueueCount(buildId) }
}

/** Runs in the page: when the storehouse's extension ends, by the server's word. */
async function extensionEnd() {
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  await new Promise<void>(done => mainCtrl.requestSystemTime(done))
  return mainData.playerInfo.tmpBankTime.value
}

test('a double tap pays for one job; tickets stand in for advertisements until there are none', async () => {
  // A newcomer's crops take five seconds, so the clocks of server and page both stand still.
  const server = await startServer()
  const { player } = await openBehindProxy(`127.0.0.1:${server.port}`)
  const { page } = player
  await player.register('speedy')
  await player.isInGame()
  await page.evaluate(async () => {
    const { Engine } = await import('/src/engine/index.ts')
    const { TimeManager } = await import('/src/core/TimeManager.ts')
    const { TimerManager } = await import('/src/core/TimerManager.ts')
    Engine.frameRate = 5
    TimerManager.unscheduleForTarget(TimeManager)
  })
  const buildID = await page.evaluate(sowTwice)
  const before = await page.evaluate(stock, buildID)
  const now = () => expect.poll(() => page.evaluate(stock, buildID), { timeout: 20_000 })
  expect(before).toMatchObject({ tickets: 2, jobs: 2 })

  await page.evaluate(open, ['AccelerateNWin', { type: 3, buildID }] as const)
  const { x, y } = await player.find('AccelerateNWin', 'listItem.[0].btnDiamond')
  await page.mouse.dblclick(x, y)
  await now().toEqual({ diamonds: before.diamonds - 1, tickets: 2, jobs: 1 })
  await expect.poll(() => player.windows()).not.toContain('AccelerateNWin')

  await page.evaluate(open, ['Storehouse'] as const)
  await player.reads('还能放 400 件')
  // Both buttons lie under the same finger, and a double tap presses only the first.
  const tap = async (...button: Parameters<typeof player.tap>) => {
    await page.waitForTimeout(500)
    await player.tap(...button)
  }
  for (const tickets of [1, 0]) {
    await tap('Storehouse', 'btnCapcity')
    await tap('StoreHouseAdWin', 'btnWatch')
    await player.reads('还能放 500 件')
    await now().toMatchObject({ tickets })
  }

  const firstEnd = await page.evaluate(extensionEnd)
  server.clock.time += 1000
  const watch = async (seconds: number) => {
    await page.evaluate(async value => {
      const { PageAds } = await import('/src/native/PageAds.ts')
      PageAds.seconds = value
    }, seconds)
    await tap('Storehouse', 'btnCapcity')
    await player.reads('看一段广告就行')
    await tap('StoreHouseAdWin', 'btnWatch')
  }
  await watch(60)
  await page.getByRole('button', { name: '关闭' }).click()
  expect(await page.evaluate(extensionEnd)).toBe(firstEnd)
  await watch(1)
  await expect.poll(() => page.evaluate(extensionEnd), { timeout: 20_000 }).toBe(firstEnd + 1000)
})
