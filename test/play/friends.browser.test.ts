/** Two neighbours become friends, help each other out, and visit: with real taps. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { ChatType } from '../../rules/chat.ts'
import { addBorrowedCard } from '../../server/features/card/borrowedCards.ts'
import { cardsOf, handOf } from '../../server/features/card/cards.ts'
import { circleOf } from '../../server/features/friend/circle.ts'
import { beginFriendship } from '../../server/features/friend/friendships.ts'
import { houseOf } from '../../server/features/houseDress.ts'
import { heartOf } from '../../server/features/love/hearts.ts'
import { visitsOf } from '../../server/features/visit/visit.ts'
import type { Player } from '../../server/game/Player.ts'
import type { UINode } from '../../src/core/UINode.ts'
import { Player as Neighbour } from '../../tools/browser/Player.ts'
import { settle } from '../../tools/client/staging.ts'
import { enterVillage } from '../browser/enterVillage.ts'
import { openPage } from '../browser/openPage.ts'
import { deal } from '../protocol/neighbours.ts'

const FLOWERS = 10025001
const KNOWN_CARD = 301
const DAY = 86400

test('from an application to presents, coins and a borrowed card', async () => {
  const { player, role, server } = await enterVillage({ level: 10, items: { [FLOWERS]: 5 } })
  const ben = await server.play('ben')
  const roleId = await role(each => each.role.id)
  const tie = (each: Player) => circleOf(each, each.role.id).friends[0]
  await ben.client.request(CSProtos.InviteFriend, { roleId })

  await player.open('FriendWin')
  await player.tapTwice('FriendWin', 'friend_list.[1].pass')
  await player.reads('1/50')
  await player.tapTwice('FriendWin', 'friend_list.[1].give')
  await player.reads('亲密度增加5')
  await player.reads('今日已送')
  await ben.client.request(CSProtos.GiveCoinFriend, { roleId })
  await player.tapTwice('FriendWin', 'friend_list.[1].get')
  await player.reads('今日已送')
  await player.tap('FriendWin', 'friend_list.[1].give_item')
  await player.tap('FriendSelectItemWin', 'item_list.[0].icon')
  await player.tap('FriendSelectItemWin', 'item_list.[0].icon')
  await player.tapTwice('FriendSelectItemWin', 'sure')
  await player.reads('亲密度增加10')
  expect(await role(each => [tie(each).intimacy, each.count(FLOWERS)])).toEqual([20, 3])

  const [onlyId] = await deal(ben, [KNOWN_CARD])
  await ben.client.request(CSProtos.FreindTakeCard, { onlyId, pos: 0 })
  await player.open('FriendWin')
  await player.tap('FriendWin', 'borrow')
  await player.tap('LendCardWin', 'borrowBtn')
  // The cards that somebody lends come first, once their list has arrived.
  await role(() => {})
  await player.tap('LendCardWin', 'cardList.[0]')
  await player.tapTwice('BorrowCardListWin', 'cardList.[0].borrowBtn')
  await player.leaves('BorrowCardListWin')
  expect(await role(each => tie(each).intimacy)).toBe(22)

  await player.open('FriendWin')
  await player.tap('FriendWin', 'friend_list.[1].give_item')
  await player.sees('FriendSelectItemWin')
  await ben.client.request(CSProtos.RemoveFriend, { roleId })
  await player.leaves('FriendSelectItemWin')
})

test("the neighbour's village: a gift, a like, and home again", async () => {
  const { page, player, role } = await enterVillage({ level: 10 })
  await player.open('FriendWin')
  await player.tapTwice('FriendWin', 'friend_list.[0].icon')
  await player.sees('ManorMainWin')
  await player.reads('隔壁小芳的村庄')
  await vi.waitFor(async () => expect(await page.evaluate(isCovered)).toBe(false), 30_000)
  await player.tapTwice('ManorMainWin', 'giveLike')
  expect(await role(each => circleOf(each, each.role.id).daily.liked)).toEqual([10000])
  const gifts = () =>
    page.evaluate(async () => {
      const { friendManorData } = await import('/src/module/friendManor/friendManorData.ts')
      return friendManorData.getAwardList()
    })
  const before = await gifts()
  await tapKite(player)
  await player.sees('RewardTips')
  expect(await gifts()).toHaveLength(before.length - 1)
  await page.evaluate(async () => (await import('/src/core/UIManager.ts')).UIManager.closeAllDialogBut())
  await player.tapTwice('ManorMainWin', 'exit')
  await player.sees('MainWin')
  expect(await gifts()).toEqual([])
})

test("a friend's card leads to his village; he can be reported, and blocking him ends the friendship", async () => {
  const { page, player, role, pass, server } = await enterVillage({ level: 10 })
  const ben = await server.play('ben')
  const roleId = await role(each => each.role.id)
  await ben.client.request(CSProtos.ChangeRoleData, { nickName: { value: '阿本' }, sign: { value: '来我家玩' } })
  await ben.client.request(CSProtos.InviteFriend, { roleId })
  await player.open('FriendWin')
  await player.tap('FriendWin', 'friend_list.[1].pass')
  await player.reads('1/50')

  await player.tap('FriendWin', 'friend_list.[1].icon')
  await player.reads('来我家玩')
  await player.reads('删除好友')
  await player.tapTwice('RoleInfoWin', 'village')
  await player.sees('ManorMainWin')
  await player.reads('阿本的村庄')
  await vi.waitFor(async () => expect(await page.evaluate(isCovered)).toBe(false), 30_000)
  await player.tapTwice('ManorMainWin', 'giveLike')
  await player.reads('已赞')
  await pass(DAY)
  await player.find('ManorMainWin', 'giveLike')
  await player.tap('ManorMainWin', 'exit')
  await player.sees('MainWin')
  await vi.waitFor(async () => expect(await page.evaluate(isCovered)).toBe(false), 30_000)

  await ben.client.request(CSProtos.SendChannelChat, { text: '早上好' })
  await player.open('ChatWin')
  await player.tap('ChatWin', 'chatWorld.listChat.[0]')
  const reports: (string | null)[] = []
  await page.route('**/api/fcm/feedback', route => {
    reports.push(route.request().postData())
    return route.fulfill()
  })
  await player.tap('RoleInfoWin', 'reportBtn')
  await player.tap('ReportWin', 'reasonList.[2]')
  await player.tapTwice('ReportWin', 'reportBtn')
  await player.reads('已收到反馈，谢谢!')
  await player.leaves('ReportWin')
  expect(reports).toEqual([`举报玩家${ben.roleId}：诈骗（来自${roleId}）`])
  await player.tapTwice('RoleInfoWin', 'blackListBtn')
  await player.reads('移出黑名单')
  await player.reads('加为好友')
  expect(await role(each => circleOf(each, each.role.id))).toMatchObject({ friends: [], blocked: [ben.roleId] })
})

test('two players, each in a page: what one says, shares and lends, the other reads, visits and borrows', async () => {
  const { page, player: anna, role, server } = await enterVillage({ level: 10 })
  const login = await settle(
    server,
    { level: 10, cards: [KNOWN_CARD], arrange: each => Object.assign(each.role.record, { nickName: '阿本' }) },
    'ben',
  )
  await role(each => beginFriendship(each, login.roleId))
  const ben = await Neighbour.enter(await openPage('/', { paused: true, blind: true }), login)

  await anna.open('ChatWin')
  await ben.open('ChatWin')
  await ben.type('ChatWin', 'chatWorld.inputChat', '早上好')
  await ben.tapTwice('ChatWin', 'chatWorld.btnSend')
  await anna.reads('早上好')

  await ben.open('CardListWin')
  await ben.tap('CardListWin', 'cardList.[0]')
  await ben.tap('CardInfoWin', 'shareBtn')
  await ben.tap('CardInfoWin', 'shareFriendBtn')
  await ben.tap('ShareSelectFriendWin', 'friendList.[0].shareSelectBtn')
  await ben.tapTwice('ShareSelectFriendWin', 'shareBtn')
  await anna.tap('ChatWin', 'btnFriend')
  await anna.tap('ChatWin', 'chatFriend.listPeople.[0]')
  await anna.tap('ChatWin', 'chatFriend.listChat.[0].txtContent')
  await anna.sees('CardInfoWin')

  await ben.open('LendCardWin')
  await ben.tapTwice('LendCardWin', 'cardList.[0]')
  await ben.reads('使用中')
  await anna.open('LendCardWin')
  await anna.tap('LendCardWin', 'borrowBtn')
  // The cards that somebody lends come first, once their list has arrived.
  await role(() => {})
  await anna.tap('LendCardWin', 'cardList.[0]')
  await anna.tapTwice('BorrowCardListWin', 'cardList.[0].borrowBtn')
  await anna.leaves('BorrowCardListWin')
  expect(await role(each => handOf(each).borrowed)).toMatchObject([{ cardId: KNOWN_CARD, borrowId: login.roleId }])

  await anna.open('FriendWin')
  await anna.tap('FriendWin', 'friend_list.[1].icon')
  await anna.tapTwice('RoleInfoWin', 'village')
  await anna.reads('阿本的村庄')
  await vi.waitFor(async () => expect(await page.evaluate(isCovered)).toBe(false), 30_000)
  await tapKite(anna)
  await anna.sees('RewardTips')
  expect(await role(each => visitsOf(each).today)).toMatchObject([{ roleId: login.roleId, taken: true }])

  await ben.page.evaluate(async () =>
    (await import('/src/module/houseDress/HouseDressCtrl.ts')).HouseDressCtrl.enterHouse(),
  )
  await ben.tap('HouseDressMain', 'title.btnShare')
  await ben.tapTwice('HouseDressMain', 'btnWorld')
  await anna.open('ChatWin')
  await anna.tap('ChatWin', 'chatWorld.listChat.[1].txtContent')
  await anna.sees('HouseDressMain')
  expect(await role(each => houseOf(each.player(login.roleId)!).visits)).toMatchObject([{ roleName: '村民100001' }])
  await ben.tap('HouseDressMain', 'btns.btnVisit')
  await ben.reads('来过')
})

test('what a friendship brought leaves the open windows with it', async () => {
  const { player, role, server } = await enterVillage({ level: 10, cards: [KNOWN_CARD] })
  const [ben, cleo] = [await server.play('ben'), await server.play('cleo')]
  for (const [{ client }, value] of [
    [ben, '阿本'],
    [cleo, '小青'],
  ] as const)
    await client.request(CSProtos.ChangeRoleData, { nickName: { value } })
  const roleId = await role(each => {
    const [card] = cardsOf(each)
    for (const friend of [ben, cleo]) {
      beginFriendship(each, friend.roleId)
      addBorrowedCard(each, card, { lenderId: friend.roleId, endsAt: each.now + DAY })
    }
    heartOf(each, each.role.id).loverId = cleo.roleId
    heartOf(each, cleo.roleId).loverId = each.role.id
    each.role.record.nickName = '小满'
    return each.role.id
  })
  await player.page.evaluate(async () => (await import('/src/module/friend/friendCtrl.ts')).friendCtrl.reqFriendData())

  await player.open('ShareSelectFriendWin', { chat: ChatType.ShareHome })
  await player.tap('ShareSelectFriendWin', 'friendList.[0].shareSelectBtn')
  await ben.client.request(CSProtos.RemoveFriend, { roleId })
  await role(() => {})
  expect(await player.texts()).not.toContain('阿本')
  await player.tap('ShareSelectFriendWin', 'shareBtn')
  await player.leaves('ShareSelectFriendWin')
  expect((await player.texts()).join()).not.toContain('分享成功')

  await player.open('LendCardWin')
  await player.tap('LendCardWin', 'borrowBtn')
  await player.find('LendCardWin', 'lendCardList.[1].nickName')
  expect(await player.notices(['find', 'LendCardWin', 'lendCardList.[0].nickName'], 1)).toBeUndefined()

  await player.open('RoleInfoWin', { roleID: cleo.roleId })
  await player.reads('小满')
  await player.tap('RoleInfoWin', 'blackListBtn')
  await player.reads('暂无')
})

/** Runs in the page. */
async function isCovered() {
  const { getCanvas } = await import('/src/core/getCanvas.ts')
  return getCanvas().children.length > 0
}

async function tapKite(player: Neighbour) {
  const { page } = player
  // Sooner, the game would take it for a part of the last tap.
  await player.wait(450)
  const { x, y } = await page.evaluate(aimAtKite)
  await page.touchscreen.tap(x, y)
}

/** Runs in the page: goes to the first gift, and tells where on the page it is. */
async function aimAtKite() {
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { mapCtrl } = await import('/src/map/mapCtrl.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { friendManorData } = await import('/src/module/friendManor/friendManorData.ts')
  const { tileX, tileY, node } = mapCtrl.getGiftObject(friendManorData.getAwardList()[0])!
  const kite = node as UINode
  mapMgr.camera.moveMapToTile(tileX, tileY)
  // Until then there is nothing to hit.
  while (kite.isLoading) await new Promise(resolve => setTimeout(resolve, 10))
  Engine.step(0)
  const { x, y, width, height } = kite.getWorldBounds()
  return { x: (x + width / 2) * Screen.scale, y: (Screen.height - y - height / 2) * Screen.scale }
}
