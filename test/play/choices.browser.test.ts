/** The line breaks while the player is choosing: what he has chosen stays, and what he has typed too. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { beginFriendship } from '../../server/features/friend/friendships.ts'
import { houseOf } from '../../server/features/houseDress.ts'
import type { Player as ServerPlayer } from '../../server/game/Player.ts'
import type { WinType } from '../../src/core/Define.ts'
import type { List } from '../../src/gui/index.ts'
import { BuildingType } from '../../src/module/building/BuildingDefine.ts'
import { ChatTab } from '../../src/module/chat/ChatDefine.ts'
import type { UI_ChatWin } from '../../src/ui/Chat/UI_ChatWin.ts'
import type { Player } from '../../tools/browser/Player.ts'
import { commandFor } from '../../tools/client/staging.ts'
import { loseAnswer, loseRequest } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'
import { holdAnswers } from '../browser/holdAnswers.ts'

type WindowName = keyof typeof WinType

const [FLOWERS, RICE, FIELD] = [10025001, 10030001, 20130001]

/** Ends when the windows have been told the truth. */
const hearTruth = ({ page }: Player) =>
  page.evaluate(async () => {
    const { EventType } = await import('/src/core/Define.ts')
    const { EventManager } = await import('/src/core/EventManager.ts')
    await new Promise<void>(resolve => EventManager.regEvent(EventType.StateRenewed, () => resolve(), {}))
  })

/** Likewise. Whatever `act` changes, the page has not heard of. */
async function breakLine(player: Player, act = (_: ServerPlayer) => {}) {
  const renewal = hearTruth(player)
  const send = async (text: string) => (await import('/src/module/gm/gmCtrl.ts')).gmCtrl.reqGmCommand(text)
  await loseAnswer(player, CSProtos.GmCommand, () => player.page.evaluate(send, commandFor(act)))
  await renewal
}

test('presents that are chosen stay chosen, and those that were given are not offered again', async () => {
  const { player, role, server } = await enterVillage({ level: 10, items: { [FLOWERS]: 5 } })
  const ben = await server.play('ben')
  await role(each => beginFriendship(each, ben.roleId))
  await player.open('FriendSelectItemWin', { roleID: ben.roleId })
  for (let n = 0; n < 2; n++) await player.tap('FriendSelectItemWin', 'item_list.[0].icon')
  await breakLine(player)
  await player.reads('2/5')
  await loseAnswer(player, CSProtos.GiveItemFriend, () => player.tapTwice('FriendSelectItemWin', 'sure'))
  await player.reads('+0')
  expect(await role(each => each.count(FLOWERS))).toBe(3)
})

test('a sale goes on where it was, though more goods have come in', async () => {
  const { player, role } = await enterVillage({ items: { [RICE]: 20 } })
  await player.open('ItemDesc', { itemId: RICE, type: 2, isShow: true })
  await player.tap('ItemDesc', 'btnSell')
  await player.type('ItemSell', 'inputSellCount', '15')
  await breakLine(player, each => each.give([{ itemNo: RICE, itemNum: 10 }]))
  await player.tapTwice('ItemSell', 'btnSell')
  await player.leaves('ItemSell')
  expect(await role(each => each.count(RICE))).toBe(15)
})

test('coins that came while the line was broken count for a building and for new land', async () => {
  const { player } = await enterVillage({
    level: 5,
    items: { [GOLD_ITEM_ID]: 0 },
    buildings: [{ buildNo: FIELD, posX: 57, posY: 65 }],
  })
  for (const [window, params, coins] of [
    ['BuildingWin', { buildId: 101, type: BuildingType.Produce }, '555'],
    ['AreaUnlockWin', { areaID: 1 }, '现有 1,110'],
  ] as const) {
    await player.open(window, params)
    await breakLine(player, each => each.give([{ itemNo: GOLD_ITEM_ID, itemNum: 555 }]))
    expect(await player.texts(), window).toContain(coins)
  }
})

test('a list stays where the player has scrolled it', async () => {
  const { player } = await enterVillage({ level: 10, cards: Array(30).fill(301) })
  const scroll = async ([window, list, row]: readonly [WindowName, string, number?]) => {
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { WinType } = await import('/src/core/Define.ts')
    const cards: List = Reflect.get(UIManager.getWin(WinType[window])!.contentPane, list)
    if (row !== undefined) cards.scrollToItem(row)
    return cards.firstInView
  }
  for (const [window, list, params] of [
    ['TalentListWin', 'm_list', { mapId: 1, orderId: 1 }],
    ['TruckSelectCardWin', 'm_cardList', { condition: { params: [1, 100] } }],
  ] as const) {
    await player.open(window, params)
    const top = await player.page.evaluate(scroll, [window, list, 12] as const)
    expect(top).toBeGreaterThan(0)
    await breakLine(player)
    expect(await player.page.evaluate(scroll, [window, list] as const)).toBe(top)
  }
})

test('the name of a plan is typed to its end, and kept by who saves the plan before the answer', async () => {
  const plan = { index: 1, planName: '旧家', useList: [101, 201] }
  const { player, role } = await enterVillage({
    level: 10,
    arrange: each => Object.assign(houseOf(each), { owned: [101, 201, 202], use: [101, 202], plans: [plan] }),
  })
  await player.page.evaluate(async () =>
    (await import('/src/module/houseDress/HouseDressCtrl.ts')).HouseDressCtrl.enterHouse(),
  )
  await player.sees('HouseDressMain')
  await player.open('HouseDressPlanWin')
  await player.tap('HouseDressPlanWin', 'listPlan.[0]')
  await player.type('HouseDressPlanWin', 'listPlan.[0].inputName', '冬天')
  await breakLine(player)
  await player.page.keyboard.insertText('的家')
  const letGo = await holdAnswers(player)
  await player.tap('HouseDressPlanWin', 'btnSave')
  await letGo()
  await expect.poll(() => role(each => houseOf(each).plans[0].useList)).toEqual([101, 202])
  expect(await role(each => houseOf(each).plans[0].planName)).toBe('冬天的家')
})

test('furniture that is only tried out goes with its window, whatever happens to the line', async () => {
  const { player } = await enterVillage({
    level: 10,
    arrange: each => Object.assign(houseOf(each), { owned: [101, 201, 202, 301, 401], use: [101, 201, 301, 401] }),
  })
  const shown = () =>
    player.page.evaluate(async () => {
      const { HouseDressData } = await import('/src/module/houseDress/HouseDressData.ts')
      return [HouseDressData.getTempUseByType(2), HouseDressData.getTempUseByType(3)]
    })
  await player.page.evaluate(async () =>
    (await import('/src/module/houseDress/HouseDressCtrl.ts')).HouseDressCtrl.enterHouse(),
  )
  await player.sees('HouseDressMain')
  for (const [type, tried] of [
    [2, [202, 301]],
    [3, [201, 302]],
  ] as const) {
    await player.open('HouseDressLayoutWin', { type })
    await player.tap('HouseDressLayoutWin', 'listLayout.[1]')
    await breakLine(player)
    expect(await shown()).toEqual(tried)
    await player.tap('HouseDressLayoutWin', 'btnCancel')
    await player.sees('HouseDressMain')
    expect(await shown()).toEqual([201, 301])
  }
})

test('a line that the server has not heard comes back into its field; one that it has heard is said once', async () => {
  const { player, role, server } = await enterVillage({ level: 15 })
  const ben = await server.play('ben')
  await role(each => beginFriendship(each, ben.roleId))
  const heard = async () => {
    const { worldList, friendList } = await ben.client.request(CSProtos.ChatRecord, {})
    return [...worldList, ...friendList].map(line => line.text)
  }
  const typed = (page: 'chatWorld' | 'chatFriend') =>
    player.page.evaluate(async page => {
      const { UIManager } = await import('/src/core/UIManager.ts')
      const { WinType } = await import('/src/core/Define.ts')
      const view = UIManager.getWin(WinType.ChatWin)!.contentPane as UI_ChatWin
      return view[`m_${page}`].m_inputChat.text
    }, page)
  const pages = [
    ['chatWorld', CSProtos.SendChannelChat, '早上好', undefined],
    ['chatFriend', CSProtos.SendFriendChat, '来吃饭', { index: ChatTab.Friend, data: ben.roleId }],
  ] as const
  for (const [page, request, text, params] of pages) {
    await player.open('ChatWin', params)
    await player.type('ChatWin', `${page}.inputChat`, text)
    const renewal = hearTruth(player)
    await loseRequest(player, request, () => player.tap('ChatWin', `${page}.btnSend`))
    await renewal
    expect(await typed(page)).toBe(text)
    expect(await heard()).not.toContain(text)
    // The world channel asks for a pause.
    await player.wait(6000)
    await loseAnswer(player, request, () => player.tap('ChatWin', `${page}.btnSend`))
    await player.wait(2000)
    expect(await typed(page)).toBe('')
  }
  expect(await heard()).toEqual(['早上好', '来吃饭'])
})
