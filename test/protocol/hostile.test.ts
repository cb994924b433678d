/** A player with a client of his own tries what no window offers, against a friend and somebody who has blocked him. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { HOME_SHARE, proposalLine } from '../../rules/chat.ts'
import { LoveInviteType } from '../../rules/love.ts'
import { heartOf } from '../../server/features/love/hearts.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { stage } from '../../tools/client/staging.ts'
import { propose } from './lovers.ts'
import { befriend, deal, neighbours } from './neighbours.ts'
import { copyOf } from './randomPlay/copyOf.ts'

test('each attack is refused in words of its own, and changes nothing for anybody', async () => {
  const { server, players } = await neighbours(3)
  const [mallory, anna, ben] = players
  const { client } = mallory
  await befriend(mallory, anna)
  await propose(anna, ben)
  // Fetched before the block below, so the draw from ben is tried with a gift id that mallory was
  // really given and can fail only because of the block.
  const gifts = await client.request(CSProtos.GameVisitData, { roleId: ben.roleId })
  const [offered] = await deal(anna, [301])
  await ben.client.request(CSProtos.AddBlack, { roleId: mallory.roleId })

  const [self, friend, blocker] = players.map(({ roleId }) => ({ roleId }))
  const toFriend = (text: string) => ({ targetId: anna.roleId, text })
  const proposal = proposalLine(server.clock.time + 86400)
  // Each row holds the request, its body and the text expected back. The order matters little,
  // because no row may change anything that a later one relies on.
  const attacks: [keyof typeof CSProtos, object, string][] = [
    ['GameRoleData', self, '这里就是你的村子'],
    ['GameRoleData', blocker, '现在不能去这个村子做客'],
    ['GameVisitDraw', { ...blocker, awardId: gifts.awardList[0] }, '现在不能去这个村子做客'],
    ['GameVisitDraw', { ...friend, awardId: 1 }, '礼物已经被拿走了'],
    ['DectOtherData', self, '这就是您自己的家'],
    ['DectOtherData', blocker, '对方暂时不接待您'],
    ['SendFriendChat', toFriend(proposal), '这句话发不出去'],
    ['SendFriendChat', toFriend(`${HOME_SHARE}${proposal}`), '这句话发不出去'],
    ['SendFriendChat', { targetId: ben.roleId, text: '在吗' }, '对方暂时收不到消息'],
    ['SendChannelChat', { text: '< type =2>' }, '这句话发不出去'],
    ['LoveAgreeInvite', friend, '对方不在申请列表中'],
    ['LoveAgreeInvite', blocker, '对方不在申请列表中'],
    ['LoveRefuseInvite', friend, '对方不在申请列表中'],
    ['LoveInvite', { ...self, type: LoveInviteType.normal }, '好感度不足，可以多送TA一些小礼物哦'],
    ['LoveDivorce', { type: 2 }, '对方不是恋人'],
    ['FreindBorrowCard', { ...friend, cardId: offered }, '这位人才已经不出借了'],
    ['InviteFriend', blocker, '该玩家在黑名单'],
  ]
  // One staging call through anna's connection copies the stored record of all three players, and
  // the two chat histories are added to it. Comparing the whole lot catches side effects that a
  // reply would not show.
  const everything = async () => {
    const stored: string[] = []
    await stage(anna.client, each => stored.push(...players.map(({ roleId }) => copyOf(each, roleId).stored)))
    return [
      stored,
      await ben.client.request(CSProtos.ChatRecord, {}),
      await anna.client.request(CSProtos.ChatRecord, {}),
    ]
  }
  const before = await everything()
  // Drops what the setup pushed, after the first snapshot and before the first attack, so whatever
  // is in these lists later was caused by an attack.
  for (const { client } of players) client.received.length = 0
  for (const [name, body, text] of attacks) {
    const id = CSProtos[name] as typeof CSProtos.GameRoleData
    // A reply has the number of its request plus one, and the error text is looked up by that
    // reply number.
    expect(errorText(id + 1, await client.request(id, body as never)), `${name} ${JSON.stringify(body)}`).toBe(text)
  }
  // Even a refused attack could disturb its target with a message, so nothing at all may have been
  // pushed to anna or ben.
  expect([anna.client.received, ben.client.received]).toEqual([[], []])
  expect(await everything()).toEqual(before)
  // The one suitor left is anna, from the setup. It shows that mallory's tries neither used up her
  // proposal nor added one of his own.
  await stage(anna.client, each => expect(heartOf(each, ben.roleId).suitors).toEqual([anna.roleId]))
})
