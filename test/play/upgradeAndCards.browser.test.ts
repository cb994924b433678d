/** A new player puts a villager on a field, swaps him, and upgrades the storehouse; every tap that costs is doubled. */
import { expect, test } from 'vitest'
import { Player } from '../../tools/browser/Player.ts'
import { openPage } from '../browser/openPage.ts'

const [FIELD, STOREHOUSE] = [10130001, 10110001]
const [FARMER, MILLER] = [301, 302]

/** Runs in the page. From here on, the requests that matter are noted in its title. */
async function prepare(cards: number[]) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
  const { Engine } = await import('/src/engine/index.ts')
  const { buildCtrl } = await import('/src/map/build/buildCtrl.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const answered = () => new Promise(done => NetManger.send(CSProtos.SystemTime, {}, done))
  Engine.frameRate = 8
  mainData.enableAutoOpenWin = false
  for (const card of cards) gmCtrl.reqGmCommand(`card ${card}`)
  buildCtrl.reqBuildCreate(20130000, 57, 65, 0)
  await answered()
  const buildId = Math.max(...buildData.getBuildList())
  buildCtrl.reqBuildAccelerate(buildId, 1, [{ itemNo: 10014006, itemNum: 1 }])
  buildCtrl.reqFinishBuild(buildId)
  await answered()
  const { send } = NetManger
  document.title = ''
  NetManger.send = (id, ...rest) => {
    const name = (['CardUse', 'CardTakeoff', 'BuildLvlUp'] as const).find(each => CSProtos[each] === id)
    if (name) document.title += ` ${name}`
    Reflect.apply(send, NetManger, [id, ...rest])
  }
}

/** Runs in the page. */
async function openBuilding([kind, type]: number[]) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  UIManager.closeWin(WinType.BuildingWin)
  UIManager.openWin(WinType.BuildingWin, { buildId: buildData.getBuildIDsByBuildingNo(kind)[0], type })
}

/** Runs in the page: all taps arrive before the server can answer the first. */
async function tapOn([window, path, times]: readonly ['BuildingWin' | 'SelectCardList', string, number]) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { findView } = await import('/src/gui/index.ts')
  Engine.step(0)
  const { x, y, width, height } = findView(UIManager.getWin(WinType[window])!.contentPane, path)!.rectIn()
  const [clientX, clientY] = [(x + width / 2) * Screen.scale, (y + height / 2) * Screen.scale]
  for (const type of Array(times).fill(['pointerdown', 'pointerup']).flat()) {
    const touch = { clientX, clientY, bubbles: true, pointerType: 'touch', pointerId: 9 }
    Engine.renderer.canvas.dispatchEvent(new PointerEvent(type, touch))
  }
}

/** Runs in the page. */
async function isUnderWork(kind: number) {
  const { buildData } = await import('/src/map/build/buildData.ts')
  return Boolean(buildData.getBuildQueue(buildData.getBuildIDsByBuildingNo(kind)[0]))
}

test('a card is placed and swapped, and an upgrade is begun, each once', async () => {
  const page = await openPage('/')
  const player = await Player.at(page)
  await player.register(`grow${Date.now() % 1e6}`)
  await player.isInGame()
  await page.evaluate(prepare, [FARMER, MILLER])

  const chooseFirst = async (name: string) => {
    await player.find('SelectCardList', 'cardList')
    await page.evaluate(tapOn, ['SelectCardList', 'cardList.[0].useBtn', 2] as const)
    await expect.poll(() => player.windows(), { timeout: 30_000 }).not.toContain('SelectCardList')
    expect(await player.texts()).toContain(name)
  }
  await page.evaluate(openBuilding, [FIELD, 0])
  await player.find('BuildingWin', 'buildProduceComp')
  await page.evaluate(tapOn, ['BuildingWin', 'buildProduceComp.addCardBtn', 1] as const)
  await chooseFirst('田大壮')
  await page.evaluate(tapOn, ['BuildingWin', 'buildProduceComp.cardItem', 1] as const)
  await page.evaluate(tapOn, ['BuildingWin', 'buildProduceComp.changeCardBtn', 1] as const)
  await chooseFirst('胡小磨')

  await page.evaluate(openBuilding, [STOREHOUSE, 2])
  await player.reads('升级增加100容量')
  await page.evaluate(tapOn, ['BuildingWin', 'buildingUpComp.btnUp', 2] as const)
  await expect.poll(() => page.evaluate(isUnderWork, STOREHOUSE), { timeout: 30_000 }).toBe(true)
  expect(await page.title()).toBe('CardUse CardTakeoff CardUse BuildLvlUp')
})
