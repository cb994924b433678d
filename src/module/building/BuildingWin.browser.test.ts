/** The window of a building, with real taps. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { villageOf } from '../../../server/features/building/village.ts'
import { linesOf } from '../../../server/features/production/lines.ts'
import { tables } from '../../../tables/tables.ts'
import { loseAnswer } from '../../../test/browser/cutAfter.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { DIAMOND_ITEM_ID, UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingType } from './BuildingDefine.ts'

const [FIELD, GRAIN_SHOP, RICE] = [20130001, 20131001, 10030001]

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

/** Runs in the page: as by dragging the product into the queue. */
async function order(productNo: number) {
  const { LocalData } = await import('/src/core/LocalData.ts')
  const { orderProduct } = await import('/src/module/building/jobs.ts')
  LocalData.user.payTip = false
  orderProduct(101, productNo)
}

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
