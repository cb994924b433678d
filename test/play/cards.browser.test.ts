/** Cards trained and collected with real taps: a level from books, a star from other cards, a set of the album. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { albumOf } from '../../server/features/card/album.ts'
import { ownCardsOf } from '../../server/features/card/cards.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import { cutAfter } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [FARMER, MILLER, BOOK] = [301, 302, 10010001]
const farmer = (player: ServerPlayer) => ownCardsOf(player).find(card => card.cardId === FARMER)!
const held = (itemNo: number) => (player: ServerPlayer) => player.count(itemNo)

test('a card gains a level and a star, and its set pays, each once for a double tap', async () => {
  const items = { [BOOK]: 3, [GOLD_ITEM_ID]: 5000, [DIAMOND_ITEM_ID]: 0 }
  const { player, role } = await enterVillage({ level: 5, items, cards: [FARMER, FARMER, FARMER, MILLER] })
  await player.open('CardListWin')
  await player.tap('CardListWin', 'cardList.[0]')
  await player.tap('CardInfoWin', 'lvUpTab')
  await player.reads('1/3')
  await player.tapTwice('CardInfoWin', 'finishBtn')
  await player.sees('LvUpInfo')
  await player.leaves('LvUpInfo')
  expect(await role(each => [farmer(each).cardLv, each.count(BOOK), each.count(GOLD_ITEM_ID)])).toEqual([5, 2, 4500])
  // Nothing is in hand now that a tap too many could spend.
  await player.tap('CardInfoWin', 'finishBtn')
  expect(await role(held(BOOK))).toBe(2)

  await player.tap('CardInfoWin', 'starUpTab')
  await player.reads('2/2')
  await player.tapTwice('CardInfoWin', 'upstatBtn')
  await player.sees('UpStarResultWin')
  expect(await role(each => [farmer(each).cardStar, ownCardsOf(each).length, each.count(GOLD_ITEM_ID)])).toEqual([
    2, 2, 3500,
  ])

  await player.open('StampAlbum')
  await player.tap('StampAlbum', 'stampList.[5]')
  await player.tapTwice('FetterWin', 'titleList.[0]')
  await player.reads('已领取')
  expect(await role(each => [albumOf(each).claimed, each.count(DIAMOND_ITEM_ID)])).toEqual([[601], 10])
})

test('books whose answer is lost with the line are read once, and the window shows the truth', async () => {
  const items = { [BOOK]: 3, [GOLD_ITEM_ID]: 5000 }
  const { page, player, role } = await enterVillage({ level: 5, items, cards: [FARMER] })
  await player.open('CardListWin')
  await player.tap('CardListWin', 'cardList.[0]')
  await player.tap('CardInfoWin', 'lvUpTab')
  await page.evaluate(cutAfter, CSProtos.CardUpgrade)
  await player.tapTwice('CardInfoWin', 'finishBtn')
  await player.sees('ReconnectMask')
  await player.leaves('ReconnectMask')
  await player.reads('Lv.5')
  expect(await role(each => [farmer(each).cardLv, each.count(BOOK)])).toEqual([5, 2])
})
