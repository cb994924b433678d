/** A building is chosen, placed, picked up by a long press, dragged, stored and taken out; double taps ask once. */
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

const SOON = { timeout: 30_000 }

/** Runs in the page: no window opens by itself, and from now on the requests for buildings are noted. */
async function prepare() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  mainData.enableAutoOpenWin = false
  UIManager.closeAllDialogBut()
  const send = NetManger.send.bind(NetManger) as (...args: unknown[]) => void
  NetManger.send = (id, ...rest) => {
    const [name] = Object.entries(CSProtos).find(([, known]) => known === id)!
    if (/^Build(Create|Change|Store)/.test(name)) document.title += ` ${name}`
    send(id, ...rest)
  }
  document.title = ''
}

/** Runs in the page: the newest building, where its ground is on the page, and what the preview shows. */
async function look() {
  const { Screen } = await import('/src/engine/index.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { LayoutUI } = await import('/src/map/ui/LayoutUI.ts')
  const ids = buildData.getBuildList()
  const { tileX, tileY, dir, BuildState } = buildCtrl.getBuildObject(Math.max(...ids))!
  const onPage = (x: number, y: number) => {
    const point = mapMgr.camera.convertPixelToViewPos(mapMgr.grids.convertTileCenterToPixelPos(x, y))
    return { x: point.x * Screen.scale, y: (Screen.height - point.y) * Screen.scale }
  }
  const [ground, beside] = [onPage(tileX - 0.5, tileY - 0.5), onPage(tileX + 1, tileY - 1)]
  return {
    count: ids.length,
    place: { tileX, tileY, dir },
    BuildState,
    ground,
    beside,
    preview: LayoutUI.current?.placement,
  }
}

/** Runs in the page. */
async function finishNewest() {
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { UseType } = await import('/rules/speedUp.ts')
  const id = Math.max(...buildData.getBuildList())
  buildCtrl.reqBuildAccelerate(id, UseType.Diamond)
  buildCtrl.reqFinishBuild(id)
}

test('from the catalogue onto the map, into the store and back', async () => {
  const { page, player } = await enterVillage()
  await page.evaluate(prepare)
  const see = () => page.evaluate(look)
  const { count } = await see()

  await player.tap('MainWin', 'cb.build')
  await player.tapTwice('Buildmake', 'list.[0]')
  const create = await player.find('LayoutWin', 'create')
  const chosen = (await see()).preview!
  await page.touchscreen.tap(create.x, create.y)
  await expect.poll(see, SOON).toMatchObject({ count: count + 1, place: { tileX: chosen.tileX, tileY: chosen.tileY } })
  await player.sees('MainWin')
  await page.evaluate(finishNewest)
  await expect.poll(see, SOON).toMatchObject({ BuildState: 0 })
  await page.evaluate(async () => (await import('/src/core/UIManager.ts')).UIManager.closeAllDialogBut())

  const { ground, beside, place } = await see()
  await page.mouse.move(ground.x, ground.y)
  await page.mouse.down()
  await player.sees('LayoutWin')
  await page.mouse.move(beside.x, beside.y, { steps: 2 })
  await page.mouse.up()
  expect((await see()).preview).toMatchObject({ tileX: place.tileX + 1, tileY: place.tileY - 1 })
  await player.tap('LayoutWin', 'cancel')
  expect(await see()).toMatchObject({ place, BuildState: 0, preview: undefined })

  await page.touchscreen.tap(ground.x, ground.y)
  await player.tap('LayoutWin', 'flip')
  await player.tapTwice('LayoutWin', 'ok')
  await expect.poll(see, SOON).toMatchObject({ place: { ...place, dir: 1 }, BuildState: 0 })

  await page.touchscreen.tap(ground.x, ground.y)
  await player.tapTwice('LayoutWin', 'store')
  await expect.poll(see, SOON).toMatchObject({ count, preview: undefined })
  const { y } = await player.find('LayoutWin', 'build_list')
  for (const x of [55, 125]) await page.touchscreen.tap(x, y + 15)
  await player.tapTwice('LayoutWin', 'takeout')
  await expect.poll(see, SOON).toMatchObject({ count: count + 1, preview: undefined })
  await player.tap('LayoutWin', 'finish')
  await player.sees('MainWin')
  expect(await page.title()).toBe('BuildCreate BuildChangeLayout BuildStorePutIn BuildStoreTakeOut')
})
