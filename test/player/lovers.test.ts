/** The lovers' controller and model against the real server, on a connection that breaks. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { WinType } from '../../src/core/Define.ts'
import { HouseDressCtrl } from '../../src/module/houseDress/HouseDressCtrl.ts'
import { HouseDressData } from '../../src/module/houseDress/HouseDressData.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { LoveCtrl } from '../../src/module/love/LoveCtrl.ts'
import { LoveData } from '../../src/module/love/LoveData.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { courting, propose, ROSE } from '../protocol/lovers.ts'
import { accessGame, first, roundTrip } from './accessGame.ts'

async function withBen(id: number) {
  const game = await accessGame({ features: [staging], line: first(1, id, 'cutReply') })
  await game.until(() => game.cover.destroy.mock.calls.length)
  const ben = await game.server.play('ben')
  return { ...game, ben, me: { roleId: loginData.roleId } as TestPlayer }
}

test('a yes whose answer is lost makes a couple, which both windows and player hear of once', async () => {
  const { ben, me, events, until } = await withBen(CSProtos.LoveAgreeInvite)
  await propose(ben, me)
  await roundTrip()
  expect(LoveData.getInviteIds()).toEqual([ben.roleId])
  LoveCtrl.reqAgree(ben.roleId)
  await until(() => LoveData.hasLover)
  await roundTrip()
  expect([LoveData.loverId, LoveData.getInviteIds()]).toEqual([ben.roleId, []])
  expect(events.filter(([name]) => name === 'LoveAgree')).toHaveLength(1)
  expect(mainData.hasAutoOpenWin(WinType.LoveInviteResultWin)).toBe(true)
})

test('a proposal whose answer is lost waits with the friend, and has cost one rose', async () => {
  const { ben, me, until } = await withBen(CSProtos.LoveInvite)
  await courting(ben, me)
  await roundTrip()
  const roses = mainData.getMyItemCount(ROSE)
  LoveCtrl.reqInvite(ben.roleId, 1)
  await until(() => LoveData.inviteId)
  await roundTrip()
  expect([LoveData.inviteId, roses - mainData.getMyItemCount(ROSE)]).toEqual([ben.roleId, 1])
  await ben.client.request(CSProtos.LoveRefuseInvite, me)
  await roundTrip()
  expect([LoveData.inviteId, LoveData.hasLover]).toEqual([0, false])
})

test('when the suitor finds somebody else, the player is asked nothing any more, and nobody reads of a refusal', async () => {
  const { ben, me, events, server } = await withBen(0)
  const cleo = await server.play('cleo')
  await propose(ben, me)
  await roundTrip()
  expect(LoveData.getInviteData(ben.roleId)).toBeDefined()
  await courting(ben, cleo)
  await propose(cleo, ben)
  events.length = 0
  await ben.client.request(CSProtos.LoveAgreeInvite, { roleId: cleo.roleId })
  await roundTrip()
  expect(LoveData.getInviteIds()).toEqual([])
  expect(events.map(([name]) => name)).toContain('UpdateChatState')
  expect(mainData.hasAutoOpenWin(WinType.LoveInviteResultWin)).toBe(false)
})

test('what the lover buys comes to light when the player would buy it too, and when he saves the room', async () => {
  const { ben, me } = await withBen(0)
  await propose(ben, me)
  LoveCtrl.reqAgree(ben.roleId)
  await roundTrip()
  await stage(ben.client, each => each.give([{ itemNo: GOLD_ITEM_ID, itemNum: 100_000 }]))
  const isThere = (id: number) => HouseDressData.isMyOwnDecoration(id) && HouseDressData.getTempUseList().includes(id)
  for (const [id, act] of [
    [301, () => HouseDressCtrl.requestDectBuy(301)],
    [401, () => HouseDressCtrl.requestDectUse([101, 201, 301])],
  ] as const) {
    await ben.client.request(CSProtos.DectBuy, { id })
    expect(isThere(id)).toBe(false)
    act()
    await vi.waitUntil(() => isThere(id))
  }
})
