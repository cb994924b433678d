/** Couples between real accounts: proposals, their answers and their races, and parting. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { timeCutOf } from '../../server/features/building/village.ts'
import { addIntimacy } from '../../server/features/friend/friendships.ts'
import { heartOf } from '../../server/features/love/hearts.ts'
import type { Player } from '../../server/game/Player.ts'
import { stateOf, type TestPlayer } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { raiseMainHouse, stage } from '../../tools/client/staging.ts'
import { courting, propose, ROSE } from './lovers.ts'
import { neighbours } from './neighbours.ts'

const DAY = 86400
/** No refusal's text. */
const DONE = undefined
const UNANSWERED = { roleId: 0 }
const over = ({ roleId }: TestPlayer) => ({ invite: { roleId, type: 1, time: 0 } })
type Answer = 'LoveAgreeInvite' | 'LoveRefuseInvite' | 'RemoveFriend' | 'AddBlack'

const invite = async ({ client }: TestPlayer, { roleId }: TestPlayer, type = 1) =>
  errorText(SCProtos.LoveInvite, await client.request(CSProtos.LoveInvite, { roleId, type }))
const answer = async ({ client }: TestPlayer, { roleId }: TestPlayer, name: Answer = 'LoveAgreeInvite') =>
  errorText(SCProtos[name], await client.request(CSProtos[name], { roleId }))
const divorce = async ({ client }: TestPlayer, type = 1) =>
  errorText(SCProtos.LoveDivorce, await client.request(CSProtos.LoveDivorce, { type }))
const love = ({ client }: TestPlayer) => client.request(CSProtos.LoveData, {})
const roses = async (...players: TestPlayer[]) => {
  const counts = []
  for (const player of players) counts.push(countOf(await stateOf(player), ROSE))
  return counts
}
const loverIds = async (...players: TestPlayer[]) => {
  const ids = []
  for (const player of players) ids.push((await love(player)).loveId)
  return ids
}
const talk = async ({ client }: TestPlayer) =>
  (await client.request(CSProtos.ChatRecord, {})).friendList.map(line => line.text)

test('a proposal costs a rose, is answered in the chat, and makes a couple that saves time', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await propose(anna, ben)
  const time = server.clock.time + DAY
  expect(await love(ben)).toMatchObject({ loveList: [{ roleId: anna.roleId, type: 1, time }], loveId: 0 })
  expect(ben.client.messages(SCProtos.LoveInviteNotify)).toEqual([{ invite: { roleId: anna.roleId, type: 1, time } }])
  expect(await love(anna)).toMatchObject({ inviteId: ben.roleId, loveList: [] })
  expect(await answer(ben, { ...anna, roleId: 0 })).toBe('对方不在申请列表中')
  expect(await Promise.all([answer(ben, anna), answer(ben, anna)])).toEqual([DONE, DONE])
  expect([await loverIds(anna, ben), await roses(anna, ben)]).toEqual([
    [ben.roleId, anna.roleId],
    [0, 1],
  ])
  for (const [one, other] of [players, [ben, anna]]) {
    expect(one.client.messages(SCProtos.LoveAgreeNotify)).toEqual([
      { loveId: other.roleId, loveTime: server.clock.time },
    ])
    expect(await talk(one)).toEqual([`<Type=1><Time=${time}>`, '<Type=2>'])
  }
  const card = await anna.client.request(CSProtos.GameRoleSimple, { roleId: ben.roleId })
  expect(card.loveName).toBe((await stateOf(anna)).roleData?.nickName?.value)
  // Newcomers save 20 % at this level, and lovers 15 % of the rest.
  await stage(anna.client, player => expect(timeCutOf(player)).toBe(3200))
})

test.each<[string, string, (anna: Player, benId: number) => void]>([
  ['too little intimacy', '好感度不足，可以多送TA一些小礼物哦', (anna, benId) => addIntimacy(anna, benId, -30)],
  ['no rose', '道具不足', anna => anna.take([{ itemNo: ROSE, itemNum: 1 }])],
  ['the same sex', '邀请方非异性', (anna, benId) => Object.assign(heartOf(anna, benId), { sex: 1 })],
  ['a small house', '邀请方尚未解锁恋人功能', (anna, benId) => raiseMainHouse(anna.player(benId)!, 9)],
  ['no sex chosen', '邀请方尚未选择性别', (anna, benId) => Object.assign(heartOf(anna, benId), { sex: 0 })],
  ['a small house of one’s own', '主屋10级后才能表白', anna => raiseMainHouse(anna, 9)],
])('%s: the proposal is refused with "%s", and costs nothing', async (_, text, spoil) => {
  const [anna, ben] = (await neighbours(2)).players
  await courting(ben, anna)
  await stage(anna.client, player => spoil(player, ben.roleId))
  const before = await roses(anna)
  expect([await invite(anna, ben), await roses(anna), (await love(ben)).loveList]).toEqual([text, before, []])
})

test('of two suitors one is accepted; every other rose that is on its way returns once', async () => {
  const [anna, ben, cleo, dora] = (await neighbours(4)).players
  await propose(anna, ben)
  await propose(cleo, ben)
  await stage(ben.client, player => Object.assign(heartOf(player, dora.roleId), { sex: 2 }))
  await propose(ben, dora)
  expect(await roses(anna, ben, cleo)).toEqual([0, 0, 0])
  const answers = await Promise.all([answer(ben, anna), answer(ben, cleo), answer(dora, ben)])
  expect(answers).toEqual([DONE, '对方不在申请列表中', '对方不在申请列表中'])
  expect(await roses(anna, ben, cleo, dora)).toEqual([0, 1, 1, 1])
  expect(await loverIds(anna, ben, cleo, dora)).toEqual([ben.roleId, anna.roleId, 0, 0])
  expect(cleo.client.messages(SCProtos.LoveRefuseNotify)).toEqual([UNANSWERED])
  expect(dora.client.messages(SCProtos.LoveInviteNotify).at(-1)).toEqual(over(ben))
  expect([await invite(ben, dora), await invite(cleo, ben)]).toEqual([
    '您已有恋人，禁止三心二意哦',
    '对方已有主，再考虑考虑别人呗',
  ])
})

test('two who propose to each other at the same moment are a couple, for one rose', async () => {
  const [anna, ben] = (await neighbours(2)).players
  await courting(anna, ben)
  expect(await Promise.all([invite(anna, ben), invite(ben, anna)])).toEqual([DONE, DONE])
  expect(await loverIds(anna, ben)).toEqual([ben.roleId, anna.roleId])
  expect((await roses(anna, ben)).sort()).toEqual([0, 1])
  expect([(await love(anna)).inviteId, (await love(ben)).inviteId]).toEqual([0, 0])
})

test('who has no rose can answer a proposal with one of his own', async () => {
  const [anna, ben] = (await neighbours(2)).players
  await propose(anna, ben)
  await stage(ben.client, player => player.take([{ itemNo: ROSE, itemNum: 1 }]))
  expect([await invite(ben, anna), await loverIds(anna, ben)]).toEqual([DONE, [ben.roleId, anna.roleId]])
})

test.each<[Answer, 'friend' | 'suitor', string, number[]]>([
  ['LoveRefuseInvite', 'friend', 'stays with the friend', [0]],
  ['RemoveFriend', 'friend', 'returns', [1]],
  ['RemoveFriend', 'suitor', 'returns', [1]],
  ['AddBlack', 'friend', 'returns', [1]],
])(
  'after %s by the %s the rose %s; both know at once, and only a refusal is told as one',
  async (name, who, _, left) => {
    const [anna, ben] = (await neighbours(2)).players
    await propose(anna, ben)
    const [one, other] = who === 'suitor' ? [anna, ben] : [ben, anna]
    await Promise.all([answer(one, other, name), answer(one, other, name)])
    const told = name === 'LoveRefuseInvite' ? { roleId: ben.roleId } : UNANSWERED
    expect(anna.client.messages(SCProtos.LoveRefuseNotify)).toEqual([told])
    expect(ben.client.messages(SCProtos.LoveInviteNotify).slice(1)).toEqual([over(anna)])
    expect([await roses(anna), (await love(anna)).inviteId, (await love(ben)).loveList]).toEqual([left, 0, []])
  },
)

test('a refusal that came as the line broke is told again, until it has been heard', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await propose(anna, ben)
  await answer(ben, anna, 'LoveRefuseInvite')
  const heard = []
  for (let i = 0; i < 2; i++) {
    const back = await server.enter(anna.login)
    await love(back)
    await love(back)
    heard.push(back.client.messages(SCProtos.LoveRefuseNotify))
  }
  expect(heard).toEqual([[{ roleId: ben.roleId }], []])
})

test('an open proposal outlasts twenty further lines; after a day it lapses, and nobody has refused', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await propose(anna, ben)
  const [line] = await talk(ben)
  for (let i = 0; i < 21; i++)
    await ben.client.request(CSProtos.SendFriendChat, { targetId: anna.roleId, text: `${i}` })
  expect([(await talk(ben)).length, (await talk(ben))[0]]).toEqual([20, line])
  await anna.client.close()
  server.clock.time += DAY
  expect([(await love(ben)).loveList, await answer(ben, anna)]).toEqual([[], '对方不在申请列表中'])
  const back = await server.enter(anna.login)
  expect((await love(back)).inviteId).toBe(0)
  await love(back)
  expect(back.client.messages(SCProtos.LoveRefuseNotify)).toEqual([])
  expect(await roses(back)).toEqual([1])
})

test('two who part at the same moment pay once; then both rest for a day', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await propose(anna, ben)
  await answer(ben, anna)
  const diamonds = async () =>
    countOf(await stateOf(anna), DIAMOND_ITEM_ID) + countOf(await stateOf(ben), DIAMOND_ITEM_ID)
  for (const { client } of players) await stage(client, ({ give }) => give([{ itemNo: DIAMOND_ITEM_ID, itemNum: 50 }]))
  const before = await diamonds()
  expect(await answer(anna, ben, 'RemoveFriend')).toBe('你们是恋人，不能删除好友')
  expect(await divorce(anna, 2)).toBe('恋人未失踪')
  expect((await Promise.all([divorce(anna), divorce(ben)])).sort()).toEqual(['对方不是恋人', DONE])
  expect([before - (await diamonds()), await loverIds(anna, ben)]).toEqual([20, [0, 0]])
  const { friendList } = await anna.client.request(CSProtos.FriendData, {})
  expect(friendList).toMatchObject([{ roleId: ben.roleId, intimacy: 10 }])
  await courting(anna, ben)
  expect(await invite(anna, ben)).toBe('先给自己一点时间吧')
  server.clock.time += DAY
  expect(await invite(anna, ben)).toBe(DONE)
})

test('blocking parts a couple, and so does a week without the other, for nothing', async () => {
  const { server, players } = await neighbours(3)
  const [anna, ben, cleo] = players
  await propose(anna, ben)
  await answer(ben, anna)
  expect(await answer(ben, anna, 'AddBlack')).toBe(DONE)
  expect(await loverIds(anna, ben)).toEqual([0, 0])
  expect(anna.client.messages(SCProtos.LoveDivorceNotify)).toEqual([{ cdTime: server.clock.time + DAY }])
  server.clock.time += DAY
  await propose(cleo, ben)
  await answer(ben, cleo)
  await ben.client.close()
  server.clock.time += 7 * DAY
  expect([await divorce(cleo, 2), await loverIds(cleo)]).toEqual([DONE, [0]])
})
