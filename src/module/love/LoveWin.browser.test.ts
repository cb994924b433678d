/** Two players in two pages: a proposal, its answer in the chat, the room they share, and the end of it. */
import { expect, test } from 'vitest'
import { DIAMOND_ITEM_ID } from '../../../rules/items.ts'
import { addIntimacy, beginFriendship } from '../../../server/features/friend/friendships.ts'
import { heartOf, loverIdOf } from '../../../server/features/love/hearts.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { openPage } from '../../../test/browser/openPage.ts'
import { Player } from '../../../tools/browser/Player.ts'
import { raiseMainHouse, stage } from '../../../tools/client/staging.ts'

/**
 * Drives two pages against one server, and checks both what the windows show and what the server
 * holds. Levels, names, items and the friendship are prepared on the server first. Then Anna
 * proposes, Ben agrees, each finds the other's name in the room, and Anna parts while Ben stands
 * before the same question. Each step builds on the state the earlier ones left, down to the item
 * counts at the end.
 */
const ROSE = 10025101

import type { LoveWin } from './LoveWin.ts'

test('a rose is answered in the other page; the two share a room, and part for one price', async () => {
  // One rose and 50 diamonds: the counts further down tell from these what was paid.
  const { player: anna, role, server } = await enterVillage({ level: 12, items: { [ROSE]: 1, [DIAMOND_ITEM_ID]: 50 } })
  const { client, login, roleId: benId } = await server.play('ben')
  await stage(client, each => {
    raiseMainHouse(each, 12)
    each.role.record.nickName = '阿福'
    // With his sex set here, Ben's love window does not send him to LoveSettingWin, as Anna's
    // will.
    heartOf(each, benId).sex = 1
  })
  await client.close()
  const annaId = await role(each => {
    each.role.record.nickName = '小青'
    beginFriendship(each, benId)
    addIntimacy(each, benId, 60)
    return each.role.id
  })
  const ben = await Player.enter(await openPage('/', { paused: true, blind: true }), login)
  // The friendship was made directly on the server after Anna's page had entered, so the page asks
  // for its friends again before FriendChooseWin has to list Ben.
  await anna.page.evaluate(async () => (await import('/src/module/friend/friendCtrl.ts')).friendCtrl.reqFriendData())

  const formerIcon = await role(each => each.role.record.icon)
  await anna.tap('MainWin', 'talk')
  await anna.tap('LoveSettingWin', 'womanItem')
  await anna.tap('LoveSettingWin', 'sure')
  await anna.sees('LoveWin')
  const icon = await role(each => each.role.record.icon)
  // No head was tapped. The former one is not among those for the chosen sex, so the window took
  // the first of the list.
  expect(icon).not.toBe(formerIcon)
  expect(await anna.page.evaluate(shownHead)).toBe(await anna.page.evaluate(headOf, icon))
  await anna.tap('LoveWin', 'invite')
  await anna.tap('FriendChooseWin', 'list.[0].invite')
  // The second tap must change nothing: one proposal goes out, and the waiting window follows.
  await anna.tapTwice('LoveInviteWin', 'invite')
  await anna.sees('LoveInviteTipsWin')

  await ben.open('ChatWin', { index: 1, data: annaId })
  await ben.tap('ChatWin', 'chatFriend.listChat.[0].textImg')
  await ben.tapTwice('LoveInviteReceiveWin', 'agree')
  await ben.reads('你们在一起啦')
  await anna.leaves('LoveInviteTipsWin')
  // Each is the other's lover, and the single rose is spent.
  expect(await role(each => [loverIdOf(each, annaId), loverIdOf(each, benId), each.count(ROSE)])).toEqual([
    benId,
    annaId,
    0,
  ])

  // Rays shine behind the hint, which a tap closes all the same.
  await anna.open('LoveInviteResultWin', { id: benId, success: true })
  await anna.tap('LoveInviteResultWin', 'closeTips')
  await anna.leaves('LoveInviteResultWin')

  // Each player has to read the other one's name: Anna reads Ben's, and Ben reads hers.
  for (const [player, name] of [
    [anna, '阿福'],
    [ben, '小青'],
  ] as const) {
    await player.page.evaluate(enterRoom)
    await player.find('HouseDressMain', 'title.txtLoverName')
    await player.reads(name)
  }
  // Both go as far as the last question before anybody confirms, so that Anna's yes meets Ben's
  // windows while they are open.
  for (const player of [ben, anna]) {
    await player.tap('HouseDressMain', 'btns.btnLover')
    await player.tap('LoveWin', 'divorce')
    await player.tap('LoveDivorceWin', 'divorce')
    await player.sees('LoveDivorceTipsWin')
  }
  await anna.tapTwice('LoveDivorceTipsWin', 'sure')
  // Ben was about to do the same.
  for (const window of ['LoveDivorceTipsWin', 'LoveDivorceWin', 'LoveWin'] as const) await ben.leaves(window)
  await ben.find('HouseDressMain', 'title.txtName')
  // Of 50 diamonds 30 are left: 20 were taken once, although sure was tapped twice and Ben had
  // come just as far. A second charge would leave 10.
  expect(await role(each => [loverIdOf(each, annaId), loverIdOf(each, benId), each.count(DIAMOND_ITEM_ID)])).toEqual([
    0, 0, 30,
  ])
})

/** Runs in the page: the player's own in the love window. */
async function shownHead() {
  // The function is carried into the page without this module's imports, so it has to import there
  // what it uses. LoveWin is a mere type and leaves nothing behind at run time.
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  return (UIManager.getWin(WinType.LoveWin) as LoveWin).contentPane.m_me.icon
}

/** Runs in the page. */
async function headOf(icon: number) {
  return (await import('/src/module/main/mainData.ts')).mainData.getHeadIcon(icon)
}

/** Runs in the page. */
async function enterRoom() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { HouseDressCtrl } = await import('/src/module/houseDress/HouseDressCtrl.ts')
  // The empty list exempts no dialog, so windows left from the earlier steps do not lie over the
  // room.
  UIManager.closeAllDialogBut([])
  HouseDressCtrl.enterHouse()
}
