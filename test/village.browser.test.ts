/** The real village under real fingers. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { ResNode } from '../src/core/ResNode.ts'
import { enterVillage } from './browser/enterVillage.ts'

type Finger = { x: number; y: number }

async function touch(page: Page, from: Finger[], to: Finger[]) {
  const session = await page.context().newCDPSession(page)
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: from })
  await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: to })
  // Long enough not to be a flick.
  await page.waitForTimeout(300)
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** Runs in the page. */
async function readCamera() {
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { x, y, scale } = mapMgr.layers.mapNode!
  return { x, y, scale }
}

/** Runs in the page. Centres the main house, notes its taps, and answers its wall and the air beside its roof. */
async function aimAtHouse() {
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const house = buildCtrl.getAllBuildObjects().find(one => buildData.getBuildData(one.buildId)?.buildNo === 20101001)!
  house.onHit = () => {
    document.title += '!'
  }
  document.title = 'taps'
  mapMgr.camera.scaleMap(0.7)
  mapMgr.camera.moveMapToTile(house.tileX, house.tileY)
  // Until then there is nothing to hit.
  while ((house.node as ResNode).isLoading) await new Promise(resolve => setTimeout(resolve, 10))
  Engine.step(0)
  const { x, y, width, height } = house.node!.getWorldBounds()
  const onPage = (across: number, up: number) => ({
    x: (x + across * width) * Screen.scale,
    y: (Screen.height - y - up * height) * Screen.scale,
  })
  return { wall: onPage(0.5, 0.55), air: onPage(0.08, 0.92) }
}

test('a new player drags, pinches, zooms and taps', async () => {
  const { page } = await enterVillage()
  const camera = () => page.evaluate(readCamera)
  const start = await camera()

  // It begins between the main screen's columns of buttons, where the screen lets it through.
  await touch(page, [{ x: 180, y: 170 }], [{ x: 180, y: 370 }])
  expect((await camera()).y).toBeCloseTo(start.y - 400, -1)

  const pair = (span: number) => [-span, span].map(side => ({ x: 180 + side, y: 400 }))
  await touch(page, pair(40), pair(80))
  expect((await camera()).scale).toBeCloseTo(2.2)

  await page.mouse.move(180, 400)
  await page.mouse.wheel(0, 400)
  await expect.poll(async () => (await camera()).scale, { timeout: 20_000 }).toBeLessThan(1.5)

  const { wall, air } = await page.evaluate(aimAtHouse)
  await page.touchscreen.tap(wall.x, wall.y)
  await page.touchscreen.tap(air.x, air.y)
  expect(await page.title()).toBe('taps!')
})

/** Runs in the page. */
async function isWonderInFrame() {
  const { WinType } = await import('/src/core/Define.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { findView } = await import('/src/gui/index.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  Engine.step(0)
  const wonder = buildCtrl.getBuildObject(101)!.node!.getWorldBounds()
  const frame = findView(UIManager.getWin(WinType.BuildInfoWin)!.contentPane, 'hole')!.rectIn()
  const across = (wonder.x + wonder.width / 2 - frame.x) / frame.width
  const down = (Screen.height - wonder.y - wonder.height / 2 - frame.y) / frame.height
  return across > 0 && across < 1 && down > 0 && down < 1
}

test('a wonder stays in the frame of its window when the phone is turned', async () => {
  const { page, player } = await enterVillage({ level: 30, buildings: [{ buildNo: 20121021, posX: 57, posY: 60 }] })
  await player.open('BuildInfoWin', { buildID: 101 })
  for (const size of [
    { width: 667, height: 375 },
    { width: 375, height: 667 },
  ]) {
    await page.setViewportSize(size)
    await player.wait(1500)
    expect(await page.evaluate(isWonderInFrame)).toBe(true)
  }
})
