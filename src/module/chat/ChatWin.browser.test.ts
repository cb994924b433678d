/** Two neighbours talk: in the world, and in private. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { beginFriendship } from '../../../server/features/friend/friendships.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import type { UI_ChatWin } from '../../ui/Chat/UI_ChatWin.ts'

test('a line to the world and one to a friend arrive once, and theirs are read', async () => {
  const { player, role, server } = await enterVillage({ level: 15 })
  const ben = await server.play('ben')
  const roleId = await role(each => {
    beginFriendship(each, ben.roleId)
    return each.role.id
  })
  const heard = async () => {
    const { worldList, friendList } = await ben.client.request(CSProtos.ChatRecord, {})
    return [...worldList, ...friendList].map(line => line.text)
  }
  await player.open('ChatWin')
  await player.reads('这里静悄悄的')
  await player.type('ChatWin', 'chatWorld.inputChat', '[u]早上好')
  await player.tapTwice('ChatWin', 'chatWorld.btnSend')
  await player.reads('[u]早上好')
  await role(() => {})
  expect(await heard()).toEqual(['[u]早上好'])

  await ben.client.request(CSProtos.SendFriendChat, { targetId: roleId, text: '来吃饭' })
  await player.open('FriendWin')
  await player.tap('FriendWin', 'friend_list.[1].chat')
  await player.reads('来吃饭')
  await player.type('ChatWin', 'chatFriend.inputChat', '马上来')
  await player.tapTwice('ChatWin', 'chatFriend.btnSend')
  await player.reads('马上来')
  await role(() => {})
  expect(await heard()).toEqual(['[u]早上好', '来吃饭', '马上来'])

  // Whoever parts in the middle of a talk leaves no page without a name.
  await ben.client.request(CSProtos.RemoveFriend, { roleId })
  await player.reads('还没有和好友聊过天')
})

test('what is typed for one friend waits in that talk, and goes with it', async () => {
  const { player, role, server } = await enterVillage({ level: 15 })
  const [ben, cleo] = [await server.play('ben'), await server.play('cleo')]
  const roleId = await role(each => {
    for (const friend of [ben, cleo]) beginFriendship(each, friend.roleId)
    return each.role.id
  })
  const talkWith = async (row: number) => {
    await player.open('FriendWin')
    await player.tap('FriendWin', `friend_list.[${row}].chat`)
    await player.sees('ChatWin')
  }
  const field = () =>
    player.page.evaluate(async () => {
      const { UIManager } = await import('/src/core/UIManager.ts')
      const { WinType } = await import('/src/core/Define.ts')
      const { m_chatFriend } = UIManager.getWin(WinType.ChatWin)!.contentPane as unknown as UI_ChatWin
      return m_chatFriend.m_inputChat.text
    })
  await talkWith(1)
  await player.type('ChatWin', 'chatFriend.inputChat', '阿本，晚上来吃饭')
  await player.tap('ChatWin', 'chatFriend.btnBack')
  await talkWith(2)
  expect(await field()).toBe('')
  await player.type('ChatWin', 'chatFriend.inputChat', '别告诉阿本')
  await player.tap('ChatWin', 'chatFriend.btnBack')
  await player.tap('ChatWin', 'chatFriend.listPeople.[0]')
  expect(await field()).toBe('阿本，晚上来吃饭')

  await player.tap('ChatWin', 'chatFriend.inputChat')
  await ben.client.request(CSProtos.RemoveFriend, { roleId })
  await player.tap('ChatWin', 'chatFriend.listPeople.[0]')
  expect(await field()).toBe('别告诉阿本')
  await player.tapTwice('ChatWin', 'chatFriend.btnSend')
  await player.reads('别告诉阿本')
  expect(await field()).toBe('')
  await role(() => {})
  expect((await cleo.client.request(CSProtos.ChatRecord, {})).friendList.map(line => line.text)).toEqual(['别告诉阿本'])
})
