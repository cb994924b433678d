/** The window of a building, with real taps. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { IN_BUILDING } from '../../../rules/card.ts'
import { villageOf } from '../../../server/features/building/village.ts'
import { addBorrowedCard } from '../../../server/features/card/borrowedCards.ts'
import { linesOf } from '../../../server/features/production/lines.ts'
import { tables } from '../../../tables/tables.ts'
import { loseAnswer } from '../../../test/browser/cutAfter.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { DIAMOND_ITEM_ID, UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingType } from './BuildingDefine.ts'

const [FIELD, HOUSE, GRAIN_SHOP] = [20130001, 20100033, 20131001]
const [RICE, WHEAT, FLOUR] = [10030001, 10030002, 10201002]

test('back from the shop the window shows the field that the player had turned to, and the voucher is spent there', async () => {
  const { player, role } = await enterVillage({
    level: 8,
    items: { [UNLOCK_SLOT_ITEM_ID]: 0 },
    buildings: [
      { buildNo: FIELD, posX: 57, posY: 65 },
      { buildNo: FIELD, posX: 57, posY: 67 },
    ],
  })
  await player.open('BuildingWin', { buildId: 101, type: BuildingType.Upgrade })
  await player.tap('BuildingWin', 'next')
  await player.tap('BuildingWin', 'btnProduce')
  await player.tap('BuildingWin', 'buildProduceComp.queue_list.[2]')
  await player.tap('LackTipsWin', 'mall')
  await player.sees('MallWin')
  await role(each => each.give([{ itemNo: UNLOCK_SLOT_ITEM_ID, itemNum: 1 }]))
  await player.tap('MallWin', 'backBtn')
  await player.tap('BuildingWin', 'buildProduceComp.queue_list.[2]')
  await player.tap('UnlockProductSlotWin', 'sureBtn')
  await player.leaves('UnlockProductSlotWin')
  const places = await role(each =>
    villageOf(each)
      .buildings.slice(-2)
      .map(({ queueLimit }) => queueLimit),
  )
  expect(places).toEqual([2, 3])
})

test('back from the shop a house still shows its upgrade', async () => {
  const { player } = await enterVillage({
    level: 40,
    items: { [DIAMOND_ITEM_ID]: 0 },
    buildings: [{ buildNo: HOUSE, posX: 57, posY: 65 }],
  })
  await player.open('BuildingWin', { buildId: 101, type: BuildingType.Info })
  await player.tap('BuildingWin', 'buildingUpComp.btnUpgrade')
  await player.find('BuildingWin', 'buildingUpComp.btnUp')
  await player.tap('BuildingWin', 'buildingUpComp.listNeed.[2]')
  await player.tap('ShortTipsWin', 'itemList.[0].buy')
  await player.tap('LackTipsWin', 'mall')
  await player.tap('MallWin', 'backBtn')
  await player.find('BuildingWin', 'buildingUpComp.btnUp')
})

/** Runs in the page: as by dragging the product into the queue. */
async function order(productNo: number) {
  const { LocalData } = await import('/src/core/LocalData.ts')
  const { orderProduct } = await import('/src/module/building/jobs.ts')
  LocalData.user.payTip = false
  orderProduct(101, productNo)
}

test('a building promises only what it gives: less once a loan is over, and faster work while the player has a lover', async () => {
  const { player, role, pass } = await enterVillage({
    level: 15,
    buildings: [{ buildNo: FIELD, posX: 57, posY: 65 }],
    arrange(each) {
      const card = addBorrowedCard(
        each,
        { cardId: 301, cardLv: 60, cardStar: 3 },
        { lenderId: 5, endsAt: each.now + 60 },
      )
      Object.assign(card, { buildId: 101, state: IN_BUILDING })
    },
  })
  let terms: string | undefined
  const nextTerms = async () => {
    const before = terms
    await expect
      .poll(async () => (terms = (await player.texts()).find(text => text.startsWith('每次'))))
      .not.toBe(before)
    return terms
  }
  await player.open('BuildingWin', { buildId: 101, type: BuildingType.Produce })
  expect(await nextTerms()).toContain('+')
  await pass(60)
  const alone = await nextTerms()
  expect(alone).not.toContain('+')
  await role(each => each.push(SCProtos.LoveAgreeNotify, { loveId: 5, loveTime: each.now }))
  await nextTerms()
  await role(each => each.push(SCProtos.LoveDivorceNotify, { cdTime: 0 }))
  expect(await nextTerms()).toBe(alone)
})

test('materials that were bought while the answer was lost are not offered again', async () => {
  const { page, player, role } = await enterVillage({
    level: 8,
    items: { [DIAMOND_ITEM_ID]: 500, [RICE]: 0 },
    buildings: [{ buildNo: GRAIN_SHOP, posX: 57, posY: 65 }],
  })
  await page.evaluate(order, tables.Building[GRAIN_SHOP].product[0])
  await loseAnswer(player, CSProtos.AddProductToQueue, () => player.tap('LackMaterialWin', 'diamond'))
  await player.leaves('LackMaterialWin')
  expect(await role(each => linesOf(each).map(({ queue }) => queue.length))).toEqual([1])
})

test('whoever lacks a good finds it chosen where it is made', async () => {
  const { page, player } = await enterVillage({
    level: 8,
    buildings: [
      { buildNo: GRAIN_SHOP + 1, posX: 57, posY: 65 },
      { buildNo: FIELD + 1, posX: 60, posY: 65 },
    ],
    items: { [WHEAT]: 0 },
  })
  await page.evaluate(order, FLOUR)
  await player.tap('LackMaterialWin', 'item_list.[0]')
  expect((await player.find('BuildingWin', 'buildProduceComp.produce_list.[1]')).selected).toBe(true)
})
