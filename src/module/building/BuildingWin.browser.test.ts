/** The window of a building, with real taps. */
import { expect, test } from 'vitest'
import { villageOf } from '../../../server/features/building/village.ts'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import { UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingType } from './BuildingDefine.ts'

const FIELD = 20130001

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
