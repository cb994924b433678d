/** Pedlars played with real taps: a haggled deal, goods that are bought, a refusal, more energy, and a card at the booth. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { handOf } from '../../server/features/card/cards.ts'
import { boothOf } from '../../server/features/pedlar/boothOf.ts'
import { changeEnergy } from '../../server/features/pedlar/energy.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [RICE, BUN] = [10030001, 10000013]
/** More than any job takes, so no advertisement pays for it. */
const PLENTY = 3000

/**
 * A pedlar who asks for rice alone, and whose price has not been raised yet.
 */
const waiting = (id: number, itemNum: number, gold: number) => ({
  id,
  talkId: id,
  itemList: [{ itemNo: RICE, itemNum }],
  gold,
  exp: 1,
  goldUp: 0,
  expire: 0,
})

test('every tap at the tea booth may come twice, and pays once', async () => {
  const { player, role } = await enterVillage({
    level: 4,
    items: { [RICE]: 20, [BUN]: 1, [GOLD_ITEM_ID]: 0, [DIAMOND_ITEM_ID]: 1000 },
    cards: [405],
    arrange(each) {
      // The first can be served with exactly the 20 rice in store, and the second asks for far
      // more. The third is there to show that a double tap on the second leaves him alone.
      const pedlarList = [waiting(1, 20, 120), waiting(2, PLENTY, 50), waiting(3, 10, 10)]
      const cdList = [{ id: 4, time: each.now + 9999 }]
      Object.assign(boothOf(each), { energy: 80, specials: 9, pedlarList, cdList })
    },
  })
  const held = () => role(each => [RICE, GOLD_ITEM_ID, DIAMOND_ITEM_ID, BUN].map(each.count))
  const energy = () => role(each => boothOf(each).energy)
  const present = () => role(each => boothOf(each).pedlarList.map(({ id }) => id))

  await player.open('Pedelar', { pID: 1 })
  await player.tapTwice('Pedelar', 'btnGoldUp')
  await player.reads('600')
  // Haggling once costs 50 energy, 80 - 50 = 30, and lifts the price from 120 to 600.
  expect(await energy()).toBe(30)
  await player.tapTwice('Pedelar', 'btnDeal')
  await player.leaves('Pedelar')
  expect([await held(), await present()]).toEqual([
    [0, 600, 1000, 1],
    [2, 3],
  ])

  await player.open('PedlarTeaBoothWin')
  // The first pedlar has left, so this row now holds the second.
  await player.tap('PedlarTeaBoothWin', 'listPedlar.[0].btnJump')
  // Haggling needs 50 energy and only 30 are left, so the tap leads to the energy window.
  await player.tapTwice('Pedelar', 'btnGoldUp')
  // There is one bun: the second tap must not go on with vouchers.
  await player.tapTwice('PedlarEnergyWin', 'btnItem')
  await player.leaves('PedlarEnergyWin')
  // The bun brought 200 energy, 30 + 200 = 230. The 1000 diamonds are untouched, so the second tap
  // bought nothing with them.
  expect([await held(), await energy()]).toEqual([[0, 600, 1000, 0], 230])

  await player.tap('Pedelar', 'listItem.[0]')
  await player.find('LackMaterialWin', 'diamond')
  expect(await player.texts()).not.toContain('免费获取')
  await player.tapTwice('LackMaterialWin', 'diamond')
  await player.tapTwice('CommonUseTipsWin', 'btnSure')
  await player.leaves('LackMaterialWin')
  // No rice was left, so all 3000 are bought, for 300 diamonds. A second purchase would show as
  // 6000 rice and 400 diamonds.
  expect(await held()).toEqual([PLENTY, 600, 700, 0])

  await player.open('PedlarTeaBoothWin')
  await player.tap('PedlarTeaBoothWin', 'loderTouch')
  // The answer is lost after a double tap. The card must still end up at work, which its buildId
  // above 0 shows below.
  await loseAnswer(player, CSProtos.CardUse, () => player.tapTwice('SelectCardList', 'cardList.[0].useBtn'))
  await player.leaves('SelectCardList')
  await player.reads('地摊获取硬币增加')
  expect(await role(each => handOf(each).own[0].buildId)).toBeGreaterThan(0)
  // Once the second pedlar is gone, the third moves up into this row. The second tap must neither
  // refuse him nor open his window.
  await player.tapTwice('PedlarTeaBoothWin', 'listPedlar.[0].btnRefuse')
  await expect.poll(present).toEqual([3])
  expect(await player.windows()).not.toContain('Pedelar')
})

test('energy comes free, for an advertisement and for vouchers; what a broken line leaves open counts once', async () => {
  const { player, role } = await enterVillage({
    level: 4,
    items: { [RICE]: 20, [GOLD_ITEM_ID]: 0, [AD_TICKET_ITEM_ID]: 1, [DIAMOND_ITEM_ID]: 100, [BUN]: 0 },
    arrange(each) {
      Object.assign(boothOf(each), { energy: 0, specials: 9, pedlarList: [waiting(1, 20, 120)], cdList: [] })
    },
  })
  const held = () => role(each => [boothOf(each).energy, ...[AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID].map(each.count)])
  await player.open('PedlarTeaBoothWin')
  await player.tap('PedlarTeaBoothWin', 'listPedlar.[0].btnJump')
  for (const [button, left] of [
    ['btnFree', [200, 1, 100]],
    ['btnAd', [200, 0, 100]],
    ['btnDiamond', [200, 0, 90]],
  ] as const) {
    // Energy is emptied before each way, so the 200 are what that way alone brings. Tickets and
    // diamonds are not reset: what one way has spent is still missing in the next row.
    await role(each => changeEnergy(each, -boothOf(each).energy))
    await player.tap('Pedelar', 'btnAD')
    await player.tapTwice('PedlarEnergyWin', button)
    await player.leaves('PedlarEnergyWin')
    expect(await held()).toEqual(left)
  }

  await loseAnswer(player, CSProtos.PedlarGoldUp, () => player.tapTwice('Pedelar', 'btnGoldUp'))
  await player.reads('600')
  // Haggled once in spite of the double tap and the lost answer: 200 - 50 = 150. A second time
  // would leave 100.
  expect(await held()).toEqual([150, 0, 90])
  await loseAnswer(player, CSProtos.PedlarDeal, () => player.tapTwice('Pedelar', 'btnDeal'))
  await player.leaves('Pedelar')
  expect(await role(each => [RICE, GOLD_ITEM_ID].map(each.count))).toEqual([0, 600])
  await player.open('PedlarTeaBoothWin')
  await player.reads('下一位货郎')
})
