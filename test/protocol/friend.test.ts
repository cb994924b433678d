/** Friendships between real accounts: making and ending them, who is online, gifts and likes. */
import { expect, test, vi } from 'vitest'
import { random } from '../../map/random.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { findVillager } from '../../server/features/friend/villagers.ts'
import { ErrorCode } from '../../tables/data/messages.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { befriend, neighbours } from './neighbours.ts'
import { stockUp } from './stockUp.ts'

const DAY = 86400
const [FLOWERS, SCARF, CAKE] = [10025001, 10025002, 10025003]
const ROBOT = 10000

const listsOf = ({ client }: TestPlayer) => client.request(CSProtos.FriendData, {})
const ids = (list: { roleId: number }[]) => list.map(each => each.roleId)
/**
 * An item the player does not hold is missing from the list, and counts as 0.
 */
const held = async (player: TestPlayer, itemNo = GOLD_ITEM_ID) =>
  (await stateOf(player)).itemData.find(item => item.itemNo === itemNo)?.itemNum ?? 0
/**
 * The cast lets any request go through the type of one of them. What comes back is the error code,
 * 0 for success.
 */
const ask = async (player: TestPlayer, name: keyof typeof CSProtos, body: object = {}) =>
  (await player.client.request(CSProtos[name] as typeof CSProtos.InviteFriend, body)).errorCode
/**
 * Serves both as the body of a request and as the part of a list entry that toMatchObject looks
 * for.
 */
const about = ({ roleId }: TestPlayer) => ({ roleId })
const lastChange = ({ client }: TestPlayer) => client.messages(SCProtos.UpdateFriendData).at(-1)?.friendData

test('two who apply, agree or part at the same moment do it once, and neither is refused', async () => {
  const [anna, ben] = (await neighbours(2)).players
  // Sends both requests without waiting in between, so the server has each player's wish about the
  // other at the same moment.
  const both = (name: keyof typeof CSProtos) => Promise.all([ask(anna, name, about(ben)), ask(ben, name, about(anna))])
  expect([await both('InviteFriend'), await both('InviteFriend')].flat()).toEqual([0, 0, 0, 0])
  // Two rounds of applying were accepted, yet the other player was notified once: a repeated
  // application succeeds quietly.
  expect(ben.client.messages(SCProtos.ApplyNotifyFriend)).toMatchObject([{ friendData: about(anna) }])
  expect(await both('AgreeFriend')).toEqual([0, 0])
  expect(await listsOf(anna)).toMatchObject({ friendList: [about(ben)], applyList: [] })
  expect(await listsOf(ben)).toMatchObject({ friendList: [about(anna)], applyList: [] })
  expect(ben.client.messages(SCProtos.AddNotifyFriend)).toMatchObject([{ friendData: about(anna) }])
  expect(await both('RemoveFriend')).toEqual([0, 0])
  expect([(await listsOf(anna)).friendList, (await listsOf(ben)).friendList]).toEqual([[], []])
})

test('blocking ends the friendship for both, and keeps them apart until it is lifted', async () => {
  const [anna, ben, cleo] = (await neighbours(3)).players
  const suggested = async ({ client }: TestPlayer) =>
    ids((await client.request(CSProtos.RandFriend, {})).randList).sort()
  await befriend(anna, ben)
  // Friends are not suggested, so of the two others just the third player is left.
  expect(await suggested(anna)).toEqual([cleo.roleId])
  // Leaves an application open, so that blocking is tried on a friend and on an applicant. Both
  // lists must be empty afterwards.
  await ask(cleo, 'InviteFriend', about(anna))
  for (const other of [ben, cleo]) await ask(anna, 'AddBlack', about(other))
  expect(await listsOf(anna)).toMatchObject({ friendList: [], applyList: [], blackList: [about(ben), about(cleo)] })
  // A block hides both from each other: the blocked friend is not offered the one who blocked him,
  // though his own black list is untouched.
  expect([await suggested(anna), await suggested(ben)]).toEqual([[], [cleo.roleId]])
  expect(anna.client.messages(SCProtos.RemoveNotifyFriend)).toEqual([about(ben)])
  expect(ben.client.messages(SCProtos.RemoveNotifyFriend)).toEqual([about(anna)])
  await ask(anna, 'RemoveBlack', about(ben))
  await befriend(ben, anna)
})

test('friends see a new name, the leaving and the return; reading them opens no role, and heartbeats write once a minute', async () => {
  const opened = new Set<number>()
  const written = new Set<number>()
  const { server, players } = await neighbours(2, [
    {
      // Notes whose role is brought up to date, which tells whether reading a friend list opens
      // the friends' roles as well.
      catchUp: ({ role }) => void opened.add(role.id),
      // Collects the different times at which the requesting player was recorded as last seen.
      afterRequest: player => void written.add(findVillager(player, player.role.id)!.seenAt),
    },
  ])
  const [anna, ben] = players
  await befriend(anna, ben)
  await ask(ben, 'ChangeRoleData', { nickName: { value: '小满' } })
  for (let beat = 0; beat < 40; beat++) {
    server.clock.time += 5
    await ask(ben, 'SystemTime')
  }
  // Forty beats of five seconds make 200 seconds, which hold three full minutes. With the time
  // recorded at the start that gives four values, not forty.
  expect(written.size).toBe(4)
  // Forgets who was opened so far, so that the check below sees the reading of the list alone.
  opened.clear()
  expect((await listsOf(anna)).friendList).toMatchObject([{ nickName: '小满', lastOnline: 0 }])
  expect([lastChange(anna)?.[0].nickName, [...opened]]).toEqual(['小满', [anna.roleId]])

  await ben.client.close()
  // The leaving is noticed by the server in its own time, so the test waits for the news instead
  // of expecting it at once.
  await vi.waitFor(() => expect(lastChange(anna)).toMatchObject([{ lastOnline: server.clock.time }]))
  // Moves the clock by a second, so that the time of return can be told from the time of leaving.
  const returned = ++server.clock.time
  await server.enter(ben.login)
  await vi.waitFor(() => expect(lastChange(anna)).toMatchObject([{ lastOnline: 0 }]))
  server.clock.time += 3600
  // The friend is still connected here but has sent nothing for an hour, so he no longer counts as
  // online: the list shows the moment of his return instead of 0.
  expect((await listsOf(anna)).friendList).toMatchObject([{ lastOnline: returned }])
})

test('lists are bounded, also when two take the last place at the same moment', async () => {
  const [star, ...fans] = (await neighbours(53)).players
  // 51 apply for 50 places at the same moment, so exactly one gets code 3. Which one is not fixed.
  const applied = await Promise.all(fans.slice(0, 51).map(fan => ask(fan, 'InviteFriend', about(star))))
  expect(applied.filter(Boolean)).toEqual([3])
  expect((await star.client.request(CSProtos.RandFriend, {})).randList).toHaveLength(10)
  // One applicant is held back. Agreeing to the other 49 leaves a single free place.
  const [last, ...others] = ids((await listsOf(star)).applyList)
  for (const roleId of others) await ask(star, 'AgreeFriend', { roleId })
  await ask(star, 'InviteFriend', about(fans[51]))
  // Two friendships now compete for that place: the applicant held back, and the fan whom the star
  // has invited.
  const agreed = await Promise.all([
    ask(star, 'AgreeFriend', { roleId: last }),
    ask(fans[51], 'AgreeFriend', about(star)),
  ])
  // Either may win. Code 2 says that one's own list is full, code 3 that the other's is, so the
  // loser's code depends on who was asking.
  expect([
    [0, 3],
    [2, 0],
  ]).toContainEqual(agreed)
  expect((await listsOf(star)).friendList).toHaveLength(50)
  // Looks up the fan whose application was turned away, by the position of code 3 among the
  // answers. With 50 friends the star can't invite him either.
  expect(await ask(star, 'InviteFriend', about(fans[applied.indexOf(3)]))).toBe(2)
}, 30_000)

test('coins keep to the day’s limits, wait for the next day, and add up', async () => {
  const { server, players } = await neighbours(13)
  const [anna, ...friends] = players
  const coins = await held(anna)
  for (const friend of friends) await befriend(friend, anna)
  // Eleven of the twelve friends give, one more than can be collected in a day. The first friend
  // gives nothing and so is not among the ten served.
  for (const friend of friends.slice(1)) await ask(friend, 'GiveCoinFriend', about(anna))
  const all = () => anna.client.request(CSProtos.GiveCoinAllFriend, {})
  expect(await all()).toEqual({ errorCode: 0, intimacyGetCount: 10, intimacyGiveCount: 10 })
  expect(lastChange(anna)).toMatchObject(
    friends
      .slice(1, 11)
      .map(({ roleId }) => ({ roleId, intimacy: 10, intimacyCoin: { value: 0 }, intimacyState: { value: 1 } })),
  )
  const late = friends[11]
  // Both daily limits are used up, so the eleventh giver can neither be collected from nor given
  // to, by the common request or singly.
  const refused = [
    (await all()).errorCode,
    await ask(anna, 'GetCoinFriend', about(late)),
    await ask(anna, 'GiveCoinFriend', about(late)),
  ]
  // Ten gifts of 100 coins each.
  expect([refused, await held(anna)]).toEqual([[1, 1, 1], coins + 1000])

  server.clock.time += 7 * DAY
  await ask(anna, 'SystemTime')
  // The new day clears the mark of having given for the ten friends who had it.
  expect(lastChange(anna)?.map(each => each.intimacyState?.value)).toEqual(Array(10).fill(0))
  await ask(late, 'GiveCoinFriend', about(anna))
  expect(await anna.client.request(CSProtos.GetCoinFriend, about(late))).toEqual({ errorCode: 0, intimacyGetCount: 1 })
  // The gift left over from the first day and the new one are collected together: 200 coins more,
  // though this counts as one collection.
  expect(await held(anna)).toBe(coins + 1200)
})

test('presents are used up for the intimacy of both', async () => {
  const [anna, ben] = (await neighbours(2)).players
  await befriend(anna, ben)
  await stockUp(anna.client, { [FLOWERS]: 3, [CAKE]: 1 })
  // An entry with number 0 is allowed as long as another one gives something.
  const itemList = [
    { itemNo: FLOWERS, itemNum: 2 },
    { itemNo: SCARF, itemNum: 0 },
    { itemNo: CAKE, itemNum: 1 },
  ]
  const give = () => ask(anna, 'GiveItemFriend', { ...about(ben), itemList })
  // The first present takes two of three flowers and the one cake, so the second finds too little
  // and is refused as a whole.
  expect(await Promise.all([give(), give()])).toEqual([0, 1])
  // Presents do not change hands: the receiver holds no flowers afterwards.
  expect([await held(anna, FLOWERS), await held(ben, FLOWERS)]).toEqual([1, 0])
  expect([lastChange(anna), lastChange(ben)]).toMatchObject([[{ intimacy: 30 }], [{ intimacy: 30 }]])
})

test('a village is liked once a day, the robot’s too, and its owner hears of it', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  const like = async (roleId: number) => (await anna.client.request(CSProtos.FreindAddLike, { roleId })).likeValue
  expect([await like(ben.roleId), await like(ROBOT)]).toEqual([1, 1])
  expect((await anna.client.request(CSProtos.FreindLikeList, {})).likeList).toEqual([ben.roleId, ROBOT])
  server.clock.time += DAY
  expect(await like(ben.roleId)).toBe(2)
  // The list of villages liked today was emptied when the day changed.
  expect(anna.client.messages(SCProtos.FreindLikeList).at(-1)?.likeList).toEqual([])
  await ask(ben, 'SystemTime')
  expect(ben.client.messages(SCProtos.GameLikeValue).map(each => each.likeValue)).toEqual([1, 2])
  expect((await ben.client.request(CSProtos.GameLikeValue, {})).likeValue).toBe(2)
})

test('a refusal names its reason and changes nothing', async () => {
  const { players } = await neighbours(4)
  const [anna, friend, stranger, blocker] = players
  // These steps prepare the cases: a friend who already had coins and a like today, a player who
  // has blocked the asker, and a small stock of presents.
  await befriend(anna, friend)
  await ask(blocker, 'AddBlack', about(anna))
  await ask(anna, 'GiveCoinFriend', about(friend))
  await ask(anna, 'FreindAddLike', about(friend))
  await stockUp(anna.client, { [FLOWERS]: 2, [CAKE]: 1 })
  const present = (...pairs: number[][]) => ({
    ...about(friend),
    itemList: pairs.map(([itemNo, itemNum]) => ({ itemNo, itemNum })),
  })
  // Entries of the same item are added up, so 2 and 1 flowers ask for 3 where 2 are held. One
  // negative or unsuitable entry spoils the whole present. In the case with the stranger, the
  // later spread replaces the friend's id.
  const cases: [keyof typeof CSProtos, object, string][] = [
    ['InviteFriend', about(anna), '玩家ID错误'],
    ['InviteFriend', { roleId: ROBOT }, '玩家ID错误'],
    ['InviteFriend', about(friend), '你们已经是好友了'],
    ['InviteFriend', about(blocker), '该玩家在黑名单'],
    ['AgreeFriend', about(stranger), '玩家ID错误'],
    ['RemoveFriend', { roleId: ROBOT }, '玩家ID错误'],
    ['FindFriend', { roleId: -1 }, '找不到这个玩家'],
    ['AddBlack', about(anna), '玩家ID错误'],
    ['GiveCoinFriend', about(friend), '今天已经送过了'],
    ['GiveCoinFriend', about(stranger), '对方不是你的好友'],
    ['GetCoinFriend', about(friend), '没有可以领取的硬币'],
    ['GetCoinFriend', about(anna), '对方不是你的好友'],
    ['GiveCoinAllFriend', {}, '没有可赠送和收取的硬币'],
    ['GiveItemFriend', present([FLOWERS, 2], [FLOWERS, 1]), '礼物不足'],
    ['GiveItemFriend', present([CAKE, 2 ** 31 - 1]), '礼物不足'],
    ['GiveItemFriend', present([CAKE, 1], [FLOWERS, -1]), '请选择可以赠送的礼物'],
    ['GiveItemFriend', present([CAKE, 1], [GOLD_ITEM_ID, 1]), '请选择可以赠送的礼物'],
    ['GiveItemFriend', present([CAKE, 0]), '请选择可以赠送的礼物'],
    ['GiveItemFriend', { ...present([CAKE, 1]), ...about(stranger) }, '对方不是你的好友'],
    ['FreindAddLike', about(friend), '今天已经赞过了'],
    ['FreindAddLike', about(anna), '不能给自己点赞'],
    ['FreindAddLike', { roleId: 999_999 }, '找不到这个村子'],
  ]
  // Covers the lists and states of all four players, so a refusal that touched somebody else would
  // show too.
  const everything = () => Promise.all(players.flatMap(each => [listsOf(each), stateOf(each)]))
  const before = await everything()
  for (const [name, body, text] of cases) {
    const code = await ask(anna, name, body)
    // The table's key is the request's number plus one, times 100, plus the code: request 41 with
    // code 3 would give 4203.
    expect(ErrorCode[(CSProtos[name] + 1) * 100 + code]?.text, `${name} ${JSON.stringify(body)}`).toBe(text)
  }
  expect(await everything()).toEqual(before)
})

test('in any order of meeting, giving and parting, each gets one gift a day from each other at most', async () => {
  const { server, players } = await neighbours(3)
  // A fixed seed, and each choice is made before the first wait, so every run draws the same
  // moves.
  const { next } = random(7)
  const pick = <Choice>(choices: readonly Choice[]) => choices[Math.floor(next() * choices.length)]
  const often = ['InviteFriend', 'AgreeFriend', 'GiveCoinFriend', 'GetCoinFriend', 'RemoveBlack'] as const
  // The frequent moves appear three times, which makes 19 entries in all. Blocking comes up once
  // in 19 and so does not keep everybody apart for long.
  const names = [...often, ...often, ...often, 'RemoveFriend', 'RemoveFriend', 'RefuseFriend', 'AddBlack'] as const
  const start = await held(players[0])
  const gifts: string[] = []
  for (let round = 0; round < 400; round++) {
    // Also true for round 0, so the 400 rounds cover four days.
    if (round % 100 === 0) server.clock.time += DAY
    const moves = players.map(async player => {
      const [name, other] = [pick(names), pick(players)]
      const code = await ask(player, name, about(other))
      // Within a hundred rounds the clock stands still, so its time stands for the day. A second
      // gift between the same two on one day would repeat a line.
      if (name === 'GiveCoinFriend' && code === 0) gifts.push(`${server.clock.time} ${player.roleId} ${other.roleId}`)
    })
    await Promise.all(moves)
  }
  // Guards against a run in which hardly anything was given and the checks below would prove
  // little.
  expect(gifts.length).toBeGreaterThan(5)
  expect([...new Set(gifts)]).toEqual(gifts)
  const ties: string[][] = [[], []]
  for (const player of players) {
    const { friendList } = await listsOf(player)
    const waiting = friendList.reduce((sum, each) => sum + each.intimacyCoin!.value, 0)
    // The space before the id keeps 12 from matching a gift to 112.
    const received = gifts.filter(gift => gift.endsWith(` ${player.roleId}`)).length
    // An upper bound, not an equality: waiting coins are counted for present friends alone. It
    // uses the first player's coins as everybody's start.
    expect((await held(player)) - start + waiting).toBeLessThanOrEqual(100 * received)
    ties[0].push(...friendList.map(each => `${player.roleId} ${each.roleId} ${each.intimacy}`))
    ties[1].push(...friendList.map(each => `${each.roleId} ${player.roleId} ${each.intimacy}`))
  }
  // Each tie is written once as its owner sees it and once turned round. The two lists agree only
  // if every friendship exists on both sides with the same intimacy.
  expect(ties[0].sort()).toEqual(ties[1].sort())
}, 30_000)
