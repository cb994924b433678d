/** Two neighbours talk: in the world, and in private. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { beginFriendship } from '../../../server/features/friend/friendships.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'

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
