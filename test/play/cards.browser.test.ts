/** Cards trained and collected with real taps: a level from books, a star from other cards, a set of the album. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { albumOf } from '../../server/features/card/album.ts'
import { ownCardsOf } from '../../server/features/card/cards.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [FARMER, MILLER, BOOK] = [301, 302, 10010001]
const farmer = (player: ServerPlayer) => ownCardsOf(player).find(card => card.cardId === FARMER)!
const held = (itemNo: number) => (player: ServerPlayer) => player.count(itemNo)

test('a card gains a level and a star, and its set pays, each once for a double tap', async () => {
  const items = { [BOOK]: 3, [GOLD_ITEM_ID]: 5000, [DIAMOND_ITEM_ID]: 0 }
  const { page, player, role } = await enterVillage({ level: 5, items, cards: [FARMER, FARMER, FARMER, MILLER] })
  await player.open('CardListWin')
  await player.tap('CardListWin', 'expRecordBtn')
  await player.reads('最近的成长')
  await player.waitAfterTap()
  // Beside the panel, which closes it.
  await page.touchscreen.tap(3, 3)
  await player.tap('CardListWin', 'cardList.[0]')
  await player.tap('CardInfoWin', 'lvUpTab')
  await player.reads('1/3')
  await player.tapTwice('CardInfoWin', 'finishBtn')
  await player.sees('LvUpInfo')
  await player.leaves('LvUpInfo')
  expect(await role(each => [farmer(each).cardLv, each.count(BOOK), each.count(GOLD_ITEM_ID)])).toEqual([5, 2, 4500])
  // The next book is in hand.
  await player.tap('CardInfoWin', 'finishBtn')
  await player.reads('1/1')
  expect(await role(held(BOOK))).toBe(1)
  await player.leaves('LvUpInfo')

  await player.tap('CardInfoWin', 'starUpTab')
  await player.tap('CardInfoWin', 'selectList.[0]')
  await player.find('CardInfoWin', 'materialList.[0]')
  // Beside the window: only the list of the chosen cards closes.
  await page.touchscreen.tap(3, 3)
  await player.find('CardInfoWin', 'upstatBtn')
  await player.reads('2/2')
  await player.tapTwice('CardInfoWin', 'upstatBtn')
  await player.sees('UpStarResultWin')
  expect(await role(each => [farmer(each).cardStar, ownCardsOf(each).length, each.count(GOLD_ITEM_ID)])).toEqual([
    2, 2, 3000,
  ])

  await player.open('StampAlbum')
  await player.tap('StampAlbum', 'stampList.[5]')
  await player.tapTwice('FetterWin', 'titleList.[0]')
  await player.reads('已领取')
  expect(await role(each => [albumOf(each).claimed, each.count(DIAMOND_ITEM_ID)])).toEqual([[601], 10])
})

test('a level, a star and a set whose answers are lost with the line count once, and the windows show the truth', async () => {
  const items = { [BOOK]: 3, [GOLD_ITEM_ID]: 5000, [DIAMOND_ITEM_ID]: 0 }
  const { player, role } = await enterVillage({ level: 5, items, cards: [FARMER, FARMER, FARMER, MILLER] })
  await player.open('CardListWin')
  await player.tap('CardListWin', 'cardList.[0]')
  await player.tap('CardInfoWin', 'lvUpTab')
  await loseAnswer(player, CSProtos.CardUpgrade, () => player.tapTwice('CardInfoWin', 'finishBtn'))
  await player.reads('Lv.5')
  expect(await role(each => [farmer(each).cardLv, each.count(BOOK)])).toEqual([5, 2])

  await player.tap('CardInfoWin', 'starUpTab')
  await loseAnswer(player, CSProtos.CardUpgradeStar, () => player.tapTwice('CardInfoWin', 'upstatBtn'))
  // What the next star takes, of which nothing is left.
  await player.reads('0/')
  expect(await role(each => [farmer(each).cardStar, ownCardsOf(each).length, each.count(GOLD_ITEM_ID)])).toEqual([
    2, 2, 3500,
  ])

  await player.open('StampAlbum')
  await player.tap('StampAlbum', 'stampList.[5]')
  await loseAnswer(player, CSProtos.CardDrawCollection, () => player.tapTwice('FetterWin', 'titleList.[0]'))
  await player.reads('已领取')
  expect(await role(each => [albumOf(each).claimed, each.count(DIAMOND_ITEM_ID)])).toEqual([[601], 10])
})

test('skills that start while others are shown are told of as well', async () => {
  const { page } = await enterVillage({ level: 5, cards: [FARMER] })
  const told = await page.evaluate(async () => {
    const { EventType } = await import('/src/core/Define.ts')
    const { EventManager } = await import('/src/core/EventManager.ts')
    const { CardData } = await import('/src/module/card/CardData.ts')
    const { launchSkills } = await import('/src/module/card/launchSkills.ts')
    const [card] = CardData.getCardList()
    return new Promise<number[]>(resolve => {
      const told: number[] = []
      EventManager.regEvent(EventType.LaunchSkill, skills => told.push(...skills) === 2 && resolve(told), told)
      launchSkills(card, [1])
      launchSkills(card, [2])
    })
  })
  expect(told).toEqual([2, 1])
})

test('a card is shared with a friend and with the world, each once for a double tap', async () => {
  const { player, role, server } = await enterVillage({ level: 10, cards: [FARMER] })
  const ben = await server.play('ben')
  await ben.client.request(CSProtos.InviteFriend, { roleId: await role(each => each.role.id) })
  await player.open('FriendWin')
  await player.tap('FriendWin', 'friend_list.[1].pass')
  await player.reads('1/50')

  await player.open('CardListWin')
  await player.tap('CardListWin', 'cardList.[0]')
  await player.tap('CardInfoWin', 'shareBtn')
  await player.tap('CardInfoWin', 'shareFriendBtn')
  await player.tap('ShareSelectFriendWin', 'friendList.[0].shareSelectBtn')
  await player.tapTwice('ShareSelectFriendWin', 'shareBtn')
  await player.leaves('ShareSelectFriendWin')
  await player.tap('CardInfoWin', 'shareBtn')
  await player.tapTwice('CardInfoWin', 'shareWorldBtn')
  await player.open('ChatWin')
  await player.reads('田大壮')
  expect(ben.client.messages(SCProtos.SendFriendChat)).toHaveLength(1)
  expect((await player.texts()).filter(text => text.includes('田大壮'))).toHaveLength(1)
})
