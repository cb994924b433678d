/** The way into a room takes a while, and the player may have turned to something else by then. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { mainHouseOf } from '../../../server/features/building/village.ts'
import { beginFriendship } from '../../../server/features/friend/friendships.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { holdAnswers } from '../../../test/browser/holdAnswers.ts'
import type { Player } from '../../../tools/browser/Player.ts'
import { settle } from '../../../tools/client/staging.ts'
import { BuildingType } from '../building/BuildingDefine.ts'

/** Ends when all has been answered, and whatever the answers have begun to load is there. */
async function settled({ page }: Player) {
  const look = () =>
    page.evaluate(async () => {
      const { getCanvas } = await import('/src/core/getCanvas.ts')
      const { NetManger } = await import('/src/core/NetManger.ts')
      const { HouseDressCtrl } = await import('/src/module/houseDress/HouseDressCtrl.ts')
      const { mapMgr } = await import('/src/map/mapMgr.ts')
      const house = HouseDressCtrl.getHouseNode()
      const isQuiet =
        NetManger.requests.isIdle &&
        getCanvas().children.length === 0 &&
        (!house || !!HouseDressCtrl.getHouseNodeComp())
      return isQuiet && { hasRoom: !!house, seesVillage: mapMgr.layers.mapNode!.display.renderable }
    })
  return vi.waitFor(async () => {
    const state = await look()
    expect(state).toBeTruthy()
    return state
  }, 30_000)
}

const IN_THE_VILLAGE = { hasRoom: false, seesVillage: true }

test('who has left before the answer stays where he is, and nothing that he has opened goes', async () => {
  const { player, role, server } = await enterVillage({ level: 15 })
  const ben = await settle(server, { level: 15 }, 'ben')
  const buildId = await role(each => {
    beginFriendship(each, ben.roleId)
    return mainHouseOf(each).buildId
  })

  await player.open('BuildingWin', { buildId, type: BuildingType.Dress })
  let letGo = await holdAnswers(player)
  await player.tap('BuildingWin', 'buildingHouseDress.btnEnter')
  await player.open('Bag')
  await letGo()
  expect(await settled(player)).toEqual(IN_THE_VILLAGE)
  expect(await player.windows()).toContain('Bag')

  await player.open('RoleInfoWin', { roleID: ben.roleId })
  await player.find('RoleInfoWin', 'village')
  letGo = await holdAnswers(player)
  await player.tap('RoleInfoWin', 'village')
  await player.page.evaluate(async () => (await import('/src/map/mapMgr.ts')).mapMgr.modes.enterChangeLayout())
  await player.sees('LayoutWin')
  await letGo()
  expect(await settled(player)).toEqual(IN_THE_VILLAGE)
  expect(await player.windows()).toContain('LayoutWin')
  await player.page.evaluate(async () => (await import('/src/map/mapMgr.ts')).mapMgr.modes.abandonLayout())

  await player.open('RoleInfoWin', { roleID: ben.roleId })
  await player.tap('RoleInfoWin', 'village')
  await player.sees('ManorMainWin')
  await settled(player)
  letGo = await holdAnswers(player)
  await player.tap('ManorMainWin', 'mainhouse')
  await player.tap('ManorMainWin', 'exit')
  await player.sees('MainWin')
  await letGo()
  expect(await settled(player)).toEqual(IN_THE_VILLAGE)
  expect(await player.windows()).not.toContain('HouseDressMain')
})

test('the visitors’ window opens at once, and fills itself', async () => {
  const { page, player, server, role } = await enterVillage({ level: 15 })
  const ben = await server.play('ben')
  const roleId = await role(each => each.role.id)
  await page.evaluate(async () =>
    (await import('/src/module/houseDress/HouseDressCtrl.ts')).HouseDressCtrl.enterHouse(),
  )
  await player.sees('HouseDressMain')
  await ben.client.request(CSProtos.DectOtherData, { roleId })
  const letGo = await holdAnswers(player)
  for (const _ of ['the first time', 'and again']) {
    await player.tapTwice('HouseDressMain', 'btns.btnVisit')
    await player.reads('还没有人来做客')
    await player.page.evaluate(closeVisitors)
  }
  await player.tap('HouseDressMain', 'btns.btnVisit')
  await letGo()
  await player.reads('来过')
  await player.find('HouseDressVisitWin', 'listVisit.[0].txtContent')
})

test.each(['stands', 'is loading'])('a room that %s ends when the player goes over to laying out', async state => {
  const { page, player } = await enterVillage({ level: 15 })
  if (state === 'stands') {
    await page.evaluate(async () =>
      (await import('/src/module/houseDress/HouseDressCtrl.ts')).HouseDressCtrl.enterHouse(),
    )
    await player.sees('HouseDressMain')
  }
  await page.evaluate(async isLoading => {
    const { HouseDressCtrl } = await import('/src/module/houseDress/HouseDressCtrl.ts')
    const { mapMgr } = await import('/src/map/mapMgr.ts')
    if (isLoading) HouseDressCtrl.createHouse()
    mapMgr.modes.enterChangeLayout()
  }, state === 'is loading')
  await player.sees('LayoutWin')
  expect(await settled(player)).toEqual(IN_THE_VILLAGE)
  expect((await player.windows())[0]).toBe('LayoutWin')
})

/** Runs in the page. */
async function closeVisitors() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  UIManager.closeWin(WinType.HouseDressVisitWin)
}
