/** What the player and a friend say to each other, on good lines and bad: each line once, in one order, or back in its field. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { HOME_SHARE, PRIVATE_LINES } from '../../rules/chat.ts'
import { RedPointManager } from '../../src/core/RedPointManager.ts'
import { ChatCtrl } from '../../src/module/chat/ChatCtrl.ts'
import { ChatData } from '../../src/module/chat/ChatData.ts'
import { WORLD } from '../../src/module/chat/ChatDefine.ts'
import { friendCtrl } from '../../src/module/friend/friendCtrl.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { accessGame, first, type Line, roundTrip } from './accessGame.ts'

async function withFriend(line?: Line) {
  RedPointManager.init()
  const game = await accessGame({ line })
  await game.until(() => game.cover.destroy.mock.calls.length)
  const ben = await game.server.play('ben')
  const { roleId } = loginData
  const befriend = async () => {
    await ben.client.request(CSProtos.InviteFriend, { roleId })
    await roundTrip()
    friendCtrl.reqAgreeFriend(ben.roleId)
    await roundTrip()
  }
  await befriend()
  const hears = (text: string) => ben.client.request(CSProtos.SendFriendChat, { targetId: roleId, text })
  const texts = () => ChatData.getFriendChatData(ben.roleId).map(each => each.text)
  const stored = async () => (await ben.client.request(CSProtos.ChatRecord, {})).friendList.map(each => each.text)
  return { ...game, ben, befriend, hears, texts, stored }
}

/** As a field shows it, which is emptied again. */
function returned(place: number) {
  const field = { text: '' }
  const talk = ChatData.talkIn(place)
  talk.showDraft(field)
  talk.draft = ''
  return field.text
}

test('both write at the same moment: each line stands there once, in the same order on both sides', async () => {
  const { ben, hears, texts, stored } = await withFriend()
  for (let i = 0; i < 5; i++) {
    const theirs = hears(`来信${i}`)
    ChatCtrl.sendHomeShare(ben.roleId)
    ChatCtrl.sendFriendChat(ben.roleId, '好')
    await Promise.all([theirs, roundTrip()])
  }
  await roundTrip()
  expect(texts()).toHaveLength(15)
  expect(texts()).toEqual(await stored())
})

test('a line that equals the oldest of a full talk stands there once', async () => {
  const { ben, hears, texts, stored } = await withFriend()
  ChatCtrl.sendFriendChat(ben.roleId, '在吗')
  await roundTrip()
  for (let i = 1; i < PRIVATE_LINES; i++) await hears(`第${i}句`)
  await roundTrip()
  ChatCtrl.sendFriendChat(ben.roleId, '在吗')
  expect([texts().length, texts().at(-1)]).toEqual([PRIVATE_LINES, '在吗'])
  await roundTrip()
  expect(texts()).toEqual(await stored())
  expect(returned(ben.roleId)).toBe('')
})

test.each([
  ['lose', 2, ['好', '好', '']],
  ['loseReply', 2, ['', '', '']],
  ['cut', 2, ['好', '好', '']],
  ['cutReply', 2, ['', '', '']],
  ['holdReply', 1, ['', '', '']],
  ['damage', 1, ['好', '', '']],
] as const)(
  'the same words twice, and a line that will %s %i: what has not arrived comes back',
  async (fate, times, back) => {
    const { ben, hears, texts, stored, until } = await withFriend(first(times, CSProtos.SendFriendChat, fate))
    ChatCtrl.sendFriendChat(ben.roleId, '好')
    ChatCtrl.sendFriendChat(ben.roleId, '好')
    await hears('在吗')
    await until(() => ChatData.talkIn(ben.roleId).onTheirWay.length === 0)
    await roundTrip()
    expect(texts()).toEqual(await stored())
    expect(back.map(() => returned(ben.roleId))).toEqual(back)
  },
)

test('the answer to one line is not taken for that to another', async () => {
  const { ben, texts, until } = await withFriend(first(1, CSProtos.SendFriendChat, 'lose'))
  ChatCtrl.sendFriendChat(ben.roleId, '在吗')
  ChatCtrl.sendFriendChat(ben.roleId, '来吃饭')
  await until(() => ChatData.talkIn(ben.roleId).onTheirWay.length === 0)
  expect([texts(), returned(ben.roleId)]).toEqual([['来吃饭'], '在吗'])
})

test('a line to the world that has not arrived comes back into the field there, and no share does', async () => {
  const { until } = await withFriend(first(2, CSProtos.SendChannelChat, 'lose'))
  ChatCtrl.sendHomeShare()
  ChatCtrl.sendChannelChat('早上好')
  await until(() => ChatData.talkIn(WORLD).onTheirWay.length === 0)
  expect([returned(WORLD), returned(WORLD)]).toEqual(['早上好', ''])
})

test('a talk ends with its friendship, for both and with all that was typed', async () => {
  const { ben, befriend, texts, stored } = await withFriend()
  ChatCtrl.sendFriendChat(ben.roleId, '在吗')
  ChatData.talkIn(ben.roleId).draft = '明天来吃饭'
  await roundTrip()
  const parting = ben.client.request(CSProtos.RemoveFriend, { roleId: loginData.roleId })
  ChatCtrl.sendFriendChat(ben.roleId, '人呢')
  await parting
  await roundTrip()
  await befriend()
  ChatCtrl.sendHomeShare(ben.roleId)
  await roundTrip()
  expect([texts(), await stored(), returned(ben.roleId)]).toEqual([[HOME_SHARE], [HOME_SHARE], ''])
  expect(ben.client.messages(SCProtos.SendFriendChat).at(-1)?.text).toBe(HOME_SHARE)
})
