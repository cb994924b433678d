/** A new player puts a villager on a field, swaps him, and upgrades the storehouse; every tap that costs is doubled. */
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

const [FIELD, STOREHOUSE] = [10130001, 10110001]
const [FARMER, MILLER] = [301, 302]

/** Runs in the page: notes the requests that matter in its title. */
async function noteRequests() {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { CSProtos } = await import('/proto/generated/ProtoDefine.ts')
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

/** Runs in the page. */
async function isUnderWork(kind: number) {
  const { buildData } = await import('/src/map/build/buildData.ts')
  return Boolean(buildData.getBuildQueue(buildData.getBuildIDsByBuildingNo(kind)[0]))
}

/** Runs in the page. */
async function isSkillShown() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  return Boolean(UIManager.getWin(WinType.skillAniWin))
}

test('a card is placed and swapped, and an upgrade is begun, each once', async () => {
  const plan = { buildings: [{ buildNo: 20130001, posX: 57, posY: 65 }], cards: [FARMER, MILLER] }
  const { page, player } = await enterVillage(plan)
  await page.evaluate(noteRequests)

  const chooseFirst = async (name: string) => {
    await player.find('SelectCardList', 'cardList')
    await player.tapTwice('SelectCardList', 'cardList.[0].useBtn')
    await expect.poll(() => player.windows(), { timeout: 30_000 }).not.toContain('SelectCardList')
    await player.reads(name)
    // His skills are shown first, over the building.
    await expect.poll(() => page.evaluate(isSkillShown), { timeout: 30_000 }).toBe(false)
  }
  await page.evaluate(openBuilding, [FIELD, 0])
  await player.find('BuildingWin', 'buildProduceComp')
  await player.tap('BuildingWin', 'buildProduceComp.addCardBtn')
  await chooseFirst('田大壮')
  await player.tap('BuildingWin', 'buildProduceComp.cardItem')
  await player.tap('BuildingWin', 'buildProduceComp.changeCardBtn')
  await chooseFirst('胡小磨')

  await page.evaluate(openBuilding, [STOREHOUSE, 2])
  await player.reads('升级增加100容量')
  await player.tapTwice('BuildingWin', 'buildingUpComp.btnUp')
  await expect.poll(() => page.evaluate(isUnderWork, STOREHOUSE), { timeout: 30_000 }).toBe(true)
  expect(await page.title()).toBe('CardUse CardTakeoff CardUse BuildLvlUp')
})
