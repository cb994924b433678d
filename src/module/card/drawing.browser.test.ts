/** Recruits villagers with real taps. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { MOST_CARDS, ownCardsOf } from '../../../server/features/card/cards.ts'
import { drawsOf } from '../../../server/features/card/drawing.ts'
import { giveCards } from '../../../server/features/card/giveCards.ts'
import type { Player } from '../../../server/game/Player.ts'
import { loseAnswer } from '../../../test/browser/cutAfter.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { CommonText } from '../../core/CommonText.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { DRAW_CARD_ITEM_ID } from './cardDefine.ts'

/**
 * Plays the draw window through a browser and compares what the player sees with what the server
 * holds. Each test is one continuous story, so every expected count builds on the steps before it.
 * `state` gives cards, horns and diamonds in that order.
 */
const HORN = DRAW_CARD_ITEM_ID
/** Cards in the hand, and what is left to pay with. */
const state = (each: Player) => [ownCardsOf(each).length, each.count(HORN), each.count(DIAMOND_ITEM_ID)]

test('one card, ten, one for an advertisement, and one of the featured pool', async () => {
  const { player, role } = await enterVillage({
    level: 5,
    items: { [HORN]: 12, [AD_TICKET_ITEM_ID]: 2, [DIAMOND_ITEM_ID]: 200 },
  })
  await player.tap('MainWin', 'cb.recruit')
  // Two quick taps must draw once: of 12 horns 11 are left, and there is one card.
  await player.tapTwice('CardDrawWin', 'drawOneBtn')
  // Everybody's first card, whom nobody has yet.
  await player.sees('newCardAniWin')
  await player.leaves('newCardAniWin')
  await player.reads('钱多多')
  expect(await role(state)).toEqual([1, 11, 200])

  await player.tapTwice('DrawOneResult', 'sureBtn')
  // From here on the animation is skipped, so results open without the wait.
  await player.tap('CardDrawWin', 'jumpAniBtn')
  await player.tapTwice('CardDrawWin', 'drawTenBtn')
  await player.tap('DrawTenResult', 'getBtn')
  // Ten more cards for ten horns: 1 + 10 cards, 11 - 10 horns.
  expect(await role(state)).toEqual([11, 1, 200])

  await player.tapTwice('CardDrawWin', 'advDrawBtn')
  await player.sees('DrawOneResult')
  await player.leaves('newCardAniWin')
  await player.tap('DrawOneResult', 'sureABtn')
  await player.reads('2/3')
  // The advertisement draw costs one of the two tickets and leaves the horn alone.
  expect(await role(each => [...state(each), each.count(AD_TICKET_ITEM_ID)])).toEqual([12, 1, 200, 1])

  await player.tap('CardDrawWin', 'drawTypeList.[0]')
  await player.reads('概率翻倍')
  await player.tap('CardDrawWin', 'drawOneBtn')
  await player.sees('DrawOneResult')
  expect(await role(state)).toEqual([13, 0, 200])

  // The horns are used up: two taps buy one, and draw nothing.
  await player.leaves('newCardAniWin')
  await player.tap('DrawOneResult', 'drawOneBtn')
  await player.tapTwice('LackDrawItemTips', 'bugItemBtn')
  await player.leaves('LackDrawItemTips')
  // The purchase takes 150 of the 200 diamonds for one horn, and the hand stays at 13 cards.
  expect(await role(state)).toEqual([13, 1, 50])

  // No advertisement is spent on a card for which there is no room.
  await role(each => giveCards(each, Array(MOST_CARDS - 13).fill(301)))
  await player.open('CardDrawWin')
  // Seven diamonds on top of 50 make a number that can be waited for: once 57 is on the screen,
  // the client has heard from the server again.
  await role(each => each.give([{ itemNo: DIAMOND_ITEM_ID, itemNum: 7 }]))
  await player.reads('57')
  await player.tap('CardDrawWin', 'advDrawBtn')
  await player.reads(CommonText.Card.cardBagFull)
  expect(await role(each => each.count(AD_TICKET_ITEM_ID))).toBe(1)
})

// Covers draws that the server has carried out while the client never got the answer. Ten cards
// and then one use up exactly the 11 horns, so a draw that was repeated or dropped would show in
// the counts.
test('a draw whose answer is lost with the connection is shown after it', async () => {
  const { player, role } = await enterVillage({ level: 5, items: { [HORN]: 11 } })
  await player.open('CardDrawWin')
  await player.tap('CardDrawWin', 'jumpAniBtn')
  for (const [button, result, close] of [
    ['drawTenBtn', 'DrawTenResult', 'getBtn'],
    ['drawOneBtn', 'DrawOneResult', 'sureBtn'],
  ] as const) {
    // The connection is cut around the answer to this tap, so the result seen next has to come by
    // another way.
    await loseAnswer(player, CSProtos.CardRaffle, () => player.tap('CardDrawWin', button))
    await player.sees(result)
    await player.leaves('newCardAniWin')
    await player.tap(result, close)
  }
  expect(await role(state)).toEqual([11, 0, expect.anything()])
  // Once both results have been shown, the server keeps no draw waiting for this player.
  expect(await role(each => drawsOf(each).waiting)).toEqual([])
})
