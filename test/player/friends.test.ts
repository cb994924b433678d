/** The friends' controller and model against the real server, with a second player beside them. */
import { expect, test, vi } from 'vitest'
import { decodeBody } from '../../proto/decodeBody.ts'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { HOME_SHARE } from '../../rules/chat.ts'
import { RedPointType } from '../../src/core/Define.ts'
import { LocalData } from '../../src/core/LocalData.ts'
import { RedPointManager } from '../../src/core/RedPointManager.ts'
import { CardData } from '../../src/module/card/CardData.ts'
import { getTemplateCardList } from '../../src/module/card/cardTables.ts'
import { ChatCtrl } from '../../src/module/chat/ChatCtrl.ts'
import { ChatData } from '../../src/module/chat/ChatData.ts'
import { friendCtrl } from '../../src/module/friend/friendCtrl.ts'
import { friendData } from '../../src/module/friend/friendData.ts'
import { friendManorCtrl } from '../../src/module/friendManor/friendManorCtrl.ts'
import { friendManorData } from '../../src/module/friendManor/friendManorData.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { accessGame, first, type Line, roundTrip } from './accessGame.ts'

const marks = (id?: number, inGroup?: boolean) => RedPointManager.getRedPoint(RedPointType.Friend, id, inGroup)

async function withApplicant(line?: Line) {
  RedPointManager.init()
  const game = await accessGame({ line })
  await game.until(() => game.cover.destroy.mock.calls.length)
  const ben = await game.server.play('ben')
  const me = { roleId: loginData.roleId }
  await ben.client.request(CSProtos.InviteFriend, me)
  await roundTrip()
  return { ...game, ben, me }
}

test('a friendship from the application to the parting', async () => {
  const { ben, me, events } = await withApplicant()
  expect([friendData.getApplyIDs(), marks(ben.roleId), marks(0, true)]).toEqual([[ben.roleId], 1, 1])
  friendCtrl.reqRandFriend()
  await roundTrip()
  expect(friendData.getInviteIDs()).toEqual([ben.roleId])
  friendCtrl.reqAgreeFriend(ben.roleId)
  await roundTrip()
  expect([friendData.getApplyIDs(), friendData.isFriendOnline(ben.roleId), marks()]).toEqual([[], true, 0])
  expect(friendData.getInviteIDs()).toEqual([])

  await ben.client.request(CSProtos.GiveCoinFriend, me)
  await ben.client.request(CSProtos.ChangeRoleData, { nickName: { value: '阿本' } })
  await roundTrip()
  expect(friendData.getFriendDataByID(ben.roleId)).toMatchObject({ nickName: '阿本', intimacyCoin: { value: 100 } })
  expect([marks(ben.roleId), marks(3)]).toEqual([1, 1])
  const coins = mainData.getCurGold()
  friendManorData.setRoleID(ben.roleId)
  friendCtrl.reqGetCoinFriend(ben.roleId)
  friendCtrl.reqGiveCoinFriend(ben.roleId)
  friendCtrl.reqFreindAddLike(ben.roleId)
  await roundTrip()
  expect([mainData.getCurGold() - coins, marks()]).toEqual([100, 0])
  expect([friendManorData.getLikeNum(), friendData.canGiveLike(ben.roleId)]).toEqual([1, false])
  expect(events).toContainEqual(['AddTipsMsg', { msg: '亲密度增加5' }])

  LocalData.setRedPoint(RedPointType.Chat, { id: ben.roleId, rp: true })
  await ben.client.request(CSProtos.RemoveFriend, me)
  await roundTrip()
  expect([friendData.getFriendIDs(), LocalData.getRedPoint(RedPointType.Chat)]).toEqual([[], []])

  // He may have parted while the player was away.
  ChatData.setHaveRead(ben.roleId, false)
  friendCtrl.reqFriendData()
  await roundTrip()
  expect(LocalData.getRedPoint(RedPointType.Chat)).toEqual([])
})

test('a friend who was made while the connection broke is there after it', async () => {
  const { ben, until } = await withApplicant(first(1, CSProtos.AgreeFriend, 'cutReply'))
  friendCtrl.reqAgreeFriend(ben.roleId)
  await until(() => friendData.isFriend(ben.roleId))
  expect(friendData.getApplyIDs()).toEqual([])
})

test('a visit outlasts the connection, and knows of a like whose reply was lost', async () => {
  const { ben, events, until } = await withApplicant(first(1, CSProtos.FreindAddLike, 'cutReply'))
  friendManorCtrl.enterToOtherManor(ben.roleId)
  await until(() => events.some(([name]) => name === 'EnterManorFinish'))
  const buildings = friendManorData.builds.getBuildList()
  friendCtrl.reqFreindAddLike(ben.roleId)
  await until(() => !friendData.canGiveLike(ben.roleId))
  expect(events.map(([name]) => name)).toContain('ReconnectLogin')
  expect([friendManorData.getRoleID(), friendManorData.builds.getBuildList()]).toEqual([ben.roleId, buildings])
})

test('a line that a friend writes while the connection is down is marked once, and shown once', async () => {
  let isDown = false
  const line: Line = id => (isDown && id === CSProtos.PlayerInfo ? 'lose' : isDown ? 'cut' : 'pass')
  const { ben, until, me } = await withApplicant(line)
  friendCtrl.reqAgreeFriend(ben.roleId)
  await roundTrip()
  const unread = () => LocalData.getRedPoint(RedPointType.Chat).filter(mark => mark.rp).length
  isDown = true
  friendCtrl.reqFriendData()
  await ben.client.request(CSProtos.SendFriendChat, { targetId: me.roleId, text: '在吗' })
  isDown = false
  await until(unread)
  await roundTrip()
  expect(ChatData.getFriendChatData(ben.roleId).map(({ text }) => text)).toEqual(['在吗'])
  ChatData.setHaveRead(ben.roleId, true)
  ChatCtrl.reload()
  await roundTrip()
  await roundTrip()
  expect(unread()).toBe(0)
})

test('what the player writes to a friend or shares stays in their talk, also while its record is on its way', async () => {
  const { ben } = await withApplicant()
  friendCtrl.reqAgreeFriend(ben.roleId)
  await roundTrip()
  ChatCtrl.requestChatRecord()
  ChatCtrl.sendFriendChat(ben.roleId, '你好')
  ChatCtrl.sendHomeShare(ben.roleId)
  await roundTrip()
  expect(ChatData.getFriendChatData(ben.roleId).map(({ text }) => text)).toEqual(['你好', HOME_SHARE])
})

test('a refusal empties no list', async () => {
  let isRefused = false
  const { ben } = await withApplicant(id => (isRefused && id !== CSProtos.SystemTime ? 'damage' : 'pass'))
  const known = { roleId: ben.roleId, cardId: getTemplateCardList()[0].id, onlyId: 1, cardLv: 1, cardStar: 0, pos: 0 }
  friendData.updateFriendCardList([known])
  friendData.updateTargetCardList([known])
  friendData.resetLikeList([7])
  friendData.resetInviteList([friendData.getApplyDataByID(ben.roleId)!])
  friendManorData.setAwardCount(3)
  isRefused = true
  friendCtrl.reqFriendCardList()
  friendCtrl.reqFreindLikeList()
  friendCtrl.reqRandFriend()
  friendManorCtrl.reqGameVisitCount()
  await roundTrip()
  expect([friendData.getFriendCardByPos(0), friendData.getTargetCardList(known.cardId)]).toEqual([known, [known]])
  expect([friendData.canGiveLike(7), friendData.getInviteIDs(), friendManorData.getAwardCount()]).toEqual([
    false,
    [ben.roleId],
    3,
  ])
})

test('a partial push keeps the rest of a friend, and no list’s change touches the mark for lending', async () => {
  const { ben } = await withApplicant()
  const { roleId } = ben
  friendData.change2Friend(roleId)
  vi.spyOn(CardData, 'getCardNums').mockReturnValue(10)
  friendData.updateFriendCardRedPoint()
  friendData.updateIntimacyGetCount(10)
  const frame = encodeFrame(SCProtos.UpdateFriendData, { friendData: [{ roleId, intimacyCoin: { value: 100 } }] })
  friendCtrl.recvUpdateFriendData(decodeBody(SCProtos.UpdateFriendData, frame.subarray(2)))
  expect(friendData.getFriendDataByID(roleId)).toMatchObject({ level: 1, intimacyCoin: { value: 100 } })
  expect([marks(2), marks(3), marks(roleId)]).toEqual([1, 0, 0])

  const { id: cardId } = getTemplateCardList().at(-1)!
  friendData.updateTargetCardList([{ roleId, cardId, onlyId: 1, cardLv: 1, cardStar: 0 }])
  expect(friendData.getBorrowCardList().slice(0, 2)).toMatchObject([
    { canBorrow: true, card: { id: cardId } },
    { canBorrow: false },
  ])
})
