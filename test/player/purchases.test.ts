/** Purchases for money of which the client has heard nothing, because the connection broke. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { UNLOCK_SLOT_ITEM_ID } from '../../rules/items.ts'
import { WinType } from '../../src/core/Define.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { accumulativeData } from '../../src/module/accumulative/accumulativeData.ts'
import { GiftBagCtrl } from '../../src/module/giftBag/GiftBagCtrl.ts'
import { GiftBagData } from '../../src/module/giftBag/GiftBagData.ts'
import { mallCtrl } from '../../src/module/mall/mallCtrl.ts'
import { mallData } from '../../src/module/mall/mallData.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, staging } from '../../tools/client/staging.ts'
import { accessGame, arrange, roundTrip } from './accessGame.ts'

const [FIRST_GIFT, MONTHLY_CARD] = [11, 10]

test('they are told once after the reconnection, as if they had just arrived', async () => {
  let breaks = false
  const game = await accessGame({
    purchases: 'free',
    features: [staging],
    line(id) {
      if (!breaks || id !== CSProtos.GmCommand) return 'pass'
      breaks = false
      return 'cutReply'
    },
  })
  const told = () => game.events.filter(([name]) => name === 'RechargeResult').map(([, result]) => result)
  const buyInVain = async (id: number) => {
    breaks = true
    mallCtrl.reqRecharge(id)
    await game.until(() => mallData.getChargeTimes(id) === 1 && NetManger.requests.isIdle)
  }
  await game.until(() => game.cover.destroy.mock.calls.length)
  await buyInVain(FIRST_GIFT)
  expect(told()).toEqual([{ id: FIRST_GIFT, success: true }])

  await arrange(player => {
    player.role.record.level = 3
    raiseMainHouse(player, 2)
  })
  GiftBagCtrl.reqTimegiftTrigger(13, UNLOCK_SLOT_ITEM_ID)
  await roundTrip()
  const [bag] = GiftBagData.getGiftBagList()
  await buyInVain(bag.id)
  expect(told()).toHaveLength(2)
  expect(GiftBagData.haveGiftBag()).toBe(false)
  await buyInVain(MONTHLY_CARD)
  expect(game.windows(WinType.RewardTips).map(([, reward]) => reward)).toEqual([
    [{ id: UNLOCK_SLOT_ITEM_ID, num: 1 }],
    tables.Recharge[MONTHLY_CARD].reward,
  ])
  expect(accumulativeData.getTotalRecharge()).toBe(37)
})
