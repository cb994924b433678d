/** The chat between real accounts: who hears what, what is refused, and what a restart leaves. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { cardShare, friendNotice, HOME_SHARE } from '../../rules/chat.ts'
import { cardsOf } from '../../server/features/card/cards.ts'
import { ErrorCode } from '../../tables/data/messages.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stage } from '../../tools/client/staging.ts'
import { befriend, deal, neighbours } from './neighbours.ts'
import { startServer } from './startServer.ts'

const CARD = 301

const say = ({ client }: TestPlayer, text: string) => client.request(CSProtos.SendChannelChat, { text })
const whisper = ({ client }: TestPlayer, { roleId }: TestPlayer, text: string) =>
  client.request(CSProtos.SendFriendChat, { targetId: roleId, text })
const record = ({ client }: TestPlayer) => client.request(CSProtos.ChatRecord, {})
/**
 * These are the lines pushed to the client so far, whereas the record is what the server answers
 * when asked. A line can therefore be checked both ways.
 */
const heard = ({ client }: TestPlayer) => client.messages(SCProtos.SendChannelChat).map(line => line.text)
const texts = (lines: { text: string }[]) => lines.map(line => line.text)

test('a world line reaches its channel alone, and those who come later read it', async () => {
  const { server, players } = await neighbours(3)
  const [anna, ben, cleo] = players
  for (const { client } of players) expect((await client.request(CSProtos.ChatData, {})).channelId).toBe(1)
  expect(await cleo.client.request(CSProtos.CutChannel, { channelId: 2 })).toMatchObject({ errorCode: 0, channelId: 2 })
  // A channel that does not exist is refused with code 1.
  expect((await cleo.client.request(CSProtos.CutChannel, { channelId: 99 })).errorCode).toBe(1)
  expect(await say(anna, '早上好')).toMatchObject({ errorCode: 0, roleId: anna.roleId, time: server.clock.time })
  expect([(await record(ben)).worldList, (await record(cleo)).worldList].map(texts)).toEqual([['早上好'], []])
  expect([heard(ben), heard(cleo)]).toEqual([['早上好'], []])
  // Blocking works on lines already said: the greeting that ben has read above is gone from his
  // next record.
  await ben.client.request(CSProtos.AddBlack, { roleId: anna.roleId })
  expect((await record(ben)).worldList).toEqual([])
})

test('only friends talk in private, and each finds the last twenty lines of both', async () => {
  const [anna, ben] = (await neighbours(2)).players
  expect((await whisper(anna, ben, '在吗')).errorCode).toBe(1)
  await befriend(anna, ben)
  // Anna sends the even lines and ben the odd ones, 0 to 20. Of these 21 the oldest, number 0,
  // falls out, so the list runs from 1 to 20 and its last line is anna's.
  for (let i = 0; i < 21; i++) await whisper(i % 2 ? ben : anna, i % 2 ? anna : ben, `第${i}句`)
  const lists = [(await record(anna)).friendList, (await record(ben)).friendList]
  expect(lists[0]).toEqual(lists[1])
  expect([lists[0].length, lists[0][0].text, lists[0][19].text]).toEqual([20, '第1句', '第20句'])
  expect(ben.client.messages(SCProtos.SendFriendChat).at(-1)).toMatchObject({ roleId: anna.roleId, text: '第20句' })
  await ben.client.request(CSProtos.AddBlack, { roleId: anna.roleId })
  // Blocking ends private talk with the same code 1 that strangers get.
  expect((await whisper(anna, ben, '在吗')).errorCode).toBe(1)
})

test('a friend’s line is pushed until it has surely arrived, and never again', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await befriend(anna, ben)
  const returns = async () => {
    await ben.client.close()
    // The new connection is copied into the same object, because the other helpers read ben.client
    // anew on each call and would otherwise use the closed one.
    Object.assign(ben, await server.enter(ben.login))
    await ben.client.request(CSProtos.FriendData, {})
  }
  const pushed = async () => {
    // Emptying the received messages first leaves just those lines that are pushed in answer to
    // this record request.
    ben.client.received.length = 0
    await record(ben)
    return texts(ben.client.messages(SCProtos.SendFriendChat))
  }
  await whisper(anna, ben, '在吗')
  // A further request on the same connection shows that ben still had it after the line was
  // pushed. From then on the line counts as arrived and is not pushed after his return.
  await ben.client.request(CSProtos.SystemTime, {})
  await returns()
  expect(await pushed()).toEqual([])
  // Ben is away while the next two lines are said, so they have to wait for him.
  await ben.client.close()
  await whisper(anna, ben, '人呢')
  await whisper(anna, ben, '我走了')
  // Each round ends with the record request as the last one on its connection. The first round's
  // connection is then closed without a further request, so the second must push both lines again.
  for (const _ of ['the line is cut before the answer', 'and holds this time']) {
    await returns()
    expect(await pushed()).toEqual(['人呢', '我走了'])
  }
  // The second connection does go on to another request, which settles the matter: neither a new
  // record nor a new login pushes the lines again.
  await ben.client.request(CSProtos.SystemTime, {})
  expect(await pushed()).toEqual([])
  await returns()
  expect(await pushed()).toEqual([])
  // Pushing twice must not store twice: the record holds each line once, in the order said.
  expect(texts((await record(ben)).friendList)).toEqual(['在吗', '人呢', '我走了'])
})

test('a card may be shared as the player last saw it, but not better than it is', async () => {
  const [anna] = (await neighbours(1)).players
  await deal(anna, [CARD])
  await stage(anna.client, player =>
    Object.assign(cardsOf(player).find(card => card.cardId === CARD)!, { cardLv: 4, cardExp: 5, cardStar: 1 }),
  )
  const share = async (cardLv: number, cardExp: number, cardStar = 1) =>
    (await say(anna, cardShare({ cardId: CARD, cardLv, cardExp, cardStar }))).errorCode
  // An older state of the card is accepted. Level 3 with 90 experience passes although 90 is more
  // than 5, because the level is compared before the experience.
  expect([await share(4, 5), await share(4, 3), await share(3, 90)]).toEqual([0, 0, 0])
  // One point of experience, one level or one star too many is each enough for a refusal with code
  // 2.
  expect([await share(4, 6), await share(5, 0), await share(4, 5, 2)]).toEqual([2, 2, 2])
})

test('what was said is still there after a restart', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await befriend(anna, ben)
  await say(anna, '早上好')
  await whisper(anna, ben, '晚上来吃饭')
  const before = await record(ben)
  await server.close()
  // The new server opens the same data folder, so everything ben reads from it must have been
  // stored there.
  const restarted = await startServer({ dataFolder: server.dataFolder })
  expect(await record(await restarted.enter(ben.login))).toEqual(before)
  expect([before.worldList, before.friendList].map(texts)).toEqual([['早上好'], ['晚上来吃饭']])
})

test('forged tags, unseen characters and cards of others are refused, and nobody hears them', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await befriend(anna, ben)
  await record(ben)
  await deal(anna, [CARD])
  const { cardId, cardLv, cardExp, cardStar } = (await anna.client.request(CSProtos.CardData, {})).card.find(
    card => card.cardId === CARD,
  )!
  // The share is built from the values the server reports, so the refused variant with one more
  // star differs from the truth in that alone.
  const own = { cardId, cardLv, cardExp, cardStar }
  // Several entries probe one rule each: blank text, 256 characters, control characters, the
  // direction override U+202E. In the nested tag, removing the inner one once would leave a
  // complete tag behind, so the text has to be refused as a whole. A genuine share with anything
  // added to it is refused too.
  const refused = [
    '',
    '   ',
    '长'.repeat(256),
    'a\u0007b',
    'a\nb',
    'a\u202eb',
    '<Type=2>',
    '<Type=1><Time=1999999999>',
    '你好<Type=5>',
    '<Type=<Type=5>5>',
    `${HOME_SHARE}你好`,
    friendNotice(1),
    cardShare({ ...own, cardStar: own.cardStar + 1 }),
    `${cardShare(own)}>`,
  ]
  for (const text of refused) {
    // Five seconds pass before each attempt, so that the pause between typed lines cannot answer
    // with code 1 in place of the expected 2.
    server.clock.time += 5
    // The text stands in both arrays so that a failure shows which entry caused it.
    expect([text, (await say(anna, text)).errorCode, (await whisper(anna, ben, text)).errorCode]).toEqual([text, 2, 2])
  }
  // The clock stands still here: one typed line is followed by shares, and the typing pause does
  // not hold these up.
  for (const text of ['[color=red]<b>你好</b>', cardShare(own), HOME_SHARE, friendNotice(12)]) {
    expect([text, (await say(anna, text)).errorCode]).toEqual([text, 0])
  }
  // Four lines in the record and four pushed are exactly the accepted ones, so no refused text got
  // through either way.
  expect((await record(ben)).worldList).toHaveLength(4)
  expect(heard(ben)).toHaveLength(4)
})

test('typed lines have a pause, shares a limit that lets one reach fifty friends', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await befriend(anna, ben)
  // The sends run one after another, so the codes are in the order in which the limits were
  // reached.
  const codes = async (count: number, send: () => Promise<{ errorCode: number }>) => {
    const sent = []
    for (let i = 0; i < count; i++) sent.push((await send()).errorCode)
    return sent
  }
  expect(await codes(2, () => say(anna, '好'))).toEqual([0, 1])
  expect((await codes(50, () => whisper(anna, ben, HOME_SHARE))).every(code => code === 0)).toBe(true)
  // Just the last code is checked, which proves that a limit exists below a hundred lines without
  // fixing where it lies. The channel shares below are tested in the same way.
  expect((await codes(100, () => whisper(anna, ben, '好'))).at(-1)).toBe(3)
  expect((await codes(20, () => say(anna, HOME_SHARE))).at(-1)).toBe(1)
  // After a minute typed lines, channel shares and whispers are all accepted again.
  server.clock.time += 60
  expect([await say(anna, '好'), await say(anna, HOME_SHARE), await whisper(anna, ben, '好')]).toMatchObject(
    Array(3).fill({ errorCode: 0 }),
  )
  for (const id of [180401, 180402, 180601, 180602, 180603, 180801, 180802]) expect(ErrorCode[id]?.text).toBeTruthy()
})
