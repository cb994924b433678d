/** Friends offer and borrow cards. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { handOf } from '../../server/features/card/cards.ts'
import { ErrorCode } from '../../tables/data/messages.ts'
import { tables } from '../../tables/tables.ts'
import type { TestPlayer } from '../../tools/client/Door.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { stage } from '../../tools/client/staging.ts'
import { befriend, deal, neighbours } from './neighbours.ts'

const KINDS = Object.values(tables.Card).map(card => card.id)

const listOf = ({ client }: TestPlayer) => client.request(CSProtos.FreindCardList, {})
const coinsOf = async (player: TestPlayer) =>
  (await stateOf(player)).itemData.find(item => item.itemNo === GOLD_ITEM_ID)!.itemNum
const borrow = async ({ client }: TestPlayer, { roleId }: TestPlayer, cardId: number) =>
  (await client.request(CSProtos.FreindBorrowCard, { roleId, cardId })).errorCode

/**
 * Uses the index of each card as its place. Places run from 0 to 2, so at most three kinds can be
 * offered at once; the replies are not checked here.
 */
async function offer(player: TestPlayer, kinds: number[]) {
  const cards = await deal(player, kinds)
  for (const [pos, onlyId] of cards.entries()) await player.client.request(CSProtos.FreindTakeCard, { onlyId, pos })
  return cards
}

test('a loan pays its lender once, outlasts the friendship, and ends after a day', async () => {
  const { server, players } = await neighbours(2)
  const [anna, ben] = players
  await befriend(anna, ben)
  const [onlyId] = await offer(ben, [KINDS[0]])
  const coins = await coinsOf(ben)
  expect((await listOf(anna)).targetCardData).toMatchObject([{ onlyId, cardId: KINDS[0], roleId: ben.roleId }])
  // Both requests are sent before either is answered, as with a double tap. One loan is made, and
  // the other try gets 3 for a card already on loan.
  expect(await Promise.all([borrow(anna, ben, onlyId), borrow(anna, ben, onlyId)])).toEqual([0, 3])
  const time = server.clock.time
  // There is a single message, so the double tap brought one card, with its end set exactly a day
  // ahead.
  expect(anna.client.messages(SCProtos.CardAdd)).toMatchObject([
    { card: { cardId: KINDS[0], borrowId: ben.roleId, time: time + 86400 } },
  ])
  const nickName = `村民${anna.roleId}`
  expect((await listOf(ben)).recordList).toEqual([{ time, nickName, cardId: onlyId, addIntimacy: 2, addCoin: 1000 }])
  expect(ben.client.messages(SCProtos.UpdateFriendData).at(-1)?.friendData).toMatchObject([{ intimacy: 2 }])

  // Ending and renewing the friendship must not clear the loan, or the two could repeat this to
  // earn coins without waiting.
  await anna.client.request(CSProtos.RemoveFriend, { roleId: ben.roleId })
  await befriend(anna, ben)
  // One second short of a day the card is still on loan and nothing more is paid. At 86400 seconds
  // it can be borrowed again, and the lender gets his second 1000.
  server.clock.time += 86399
  expect([await borrow(anna, ben, onlyId), await coinsOf(ben)]).toEqual([3, coins + 1000])
  server.clock.time += 1
  expect([await borrow(anna, ben, onlyId), await coinsOf(ben)]).toEqual([0, coins + 2000])
})

test('an offer follows its card, and ends when it is withdrawn or the card is gone', async () => {
  const [anna, ben] = (await neighbours(2)).players
  await befriend(anna, ben)
  const [withdrawn, trained, gone] = await offer(ben, KINDS.slice(0, 3))
  await ben.client.request(CSProtos.FreindTakeOffCard, { onlyId: withdrawn })
  // The dealt cards are the last in the hand: removing the end one makes away with the third
  // offer, and the new last card is the second, whose level is then raised.
  await stage(ben.client, player => {
    const { own } = handOf(player)
    own.pop()
    own.at(-1)!.cardLv = 7
  })
  expect((await listOf(anna)).targetCardData).toMatchObject([{ onlyId: trained, cardLv: 7 }])
  // The remaining card keeps place 1, although the offers on both sides of it have ended.
  expect((await listOf(ben)).friendCardData).toMatchObject([{ onlyId: trained, pos: 1 }])
  expect([await borrow(anna, ben, withdrawn), await borrow(anna, ben, gone)]).toEqual([1, 1])
})

test('a refusal names its reason and changes nothing', async () => {
  const { players } = await neighbours(4)
  const [anna, ben, cleo, stranger] = players
  for (const friend of [ben, cleo]) await befriend(anna, friend)
  // Three loans bring anna to her limit, so borrowing a fourth card from cleo, who is also a
  // friend, can only fail for that reason.
  for (const onlyId of await offer(ben, KINDS.slice(0, 3))) await borrow(anna, ben, onlyId)
  const borrowed = anna.client.messages(SCProtos.CardAdd)[0].card!.onlyId
  const [fourth] = await offer(cleo, [KINDS[3]])
  // Offered properly, so the one thing in the way of this loan is that its owner is no friend of
  // anna's.
  const [strangers] = await offer(stranger, [KINDS[4]])
  // This card takes place 0, which makes 0 an occupied place in the cases below, while -1 and 3
  // lie outside the range.
  const [offered] = await offer(anna, [KINDS[5]])
  const [spare] = await deal(anna, [KINDS[6]])
  const { FreindTakeCard, FreindTakeOffCard, FreindBorrowCard } = CSProtos
  const cases = [
    [FreindTakeCard, { onlyId: 999, pos: 1 }, '只能出借自己的人才'],
    [FreindTakeCard, { onlyId: borrowed, pos: 1 }, '只能出借自己的人才'],
    [FreindTakeCard, { onlyId: offered, pos: 1 }, '这位人才已经在出借了'],
    [FreindTakeCard, { onlyId: spare, pos: 0 }, '这个位置不能用'],
    [FreindTakeCard, { onlyId: spare, pos: -1 }, '这个位置不能用'],
    [FreindTakeCard, { onlyId: spare, pos: 3 }, '这个位置不能用'],
    [FreindTakeOffCard, { onlyId: spare }, '这位人才没有在出借'],
    [FreindBorrowCard, { roleId: cleo.roleId, cardId: fourth }, '已达到借用上限'],
    [FreindBorrowCard, { roleId: stranger.roleId, cardId: strangers }, '对方不是你的好友'],
    [FreindBorrowCard, { roleId: anna.roleId, cardId: offered }, '对方不是你的好友'],
  ] as const
  // Reads the offers, coins and hands of all four players, because a refused request could also
  // change something for the other side.
  const everything = () =>
    Promise.all(players.flatMap(each => [listOf(each), coinsOf(each), each.client.request(CSProtos.CardData, {})]))
  const before = await everything()
  for (const [id, body, text] of cases) {
    const { errorCode } = await anna.client.request(id, body)
    // The key of an error text is the reply number times 100 plus the code: code 2 of a reply
    // numbered 1203 would be found under 120302.
    expect(ErrorCode[(id + 1) * 100 + errorCode]?.text, JSON.stringify(body)).toBe(text)
  }
  expect(await everything()).toEqual(before)
})

// Seven borrowers with three cards each make 21 loans, one more than is paid for. The last one
// still succeeds but adds no coins, so the lender ends at 20,000.
test('throwaway accounts earn a lender no more than twenty loans a day', async () => {
  const { server, players } = await neighbours(8)
  const [lender, ...borrowers] = players
  const cards = await offer(lender, KINDS.slice(0, 3))
  const coins = await coinsOf(lender)
  for (const borrower of borrowers) {
    await befriend(borrower, lender)
    for (const onlyId of cards) expect(await borrow(borrower, lender, onlyId)).toBe(0)
  }
  expect(await coinsOf(lender)).toBe(coins + 20_000)
  expect((await listOf(lender)).recordList.slice(-2)).toMatchObject([{ addCoin: 1000 }, { addCoin: 0 }])
  // A day later the count starts afresh, and one more loan pays its 1000 again.
  server.clock.time += 86400
  await borrow(borrowers[0], lender, cards[0])
  expect(await coinsOf(lender)).toBe(coins + 21_000)
})
