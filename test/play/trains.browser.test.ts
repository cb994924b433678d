/** A train played with real taps: changed, loaded, sent, hurried and paid, each once however often it is tapped. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { TrainState } from '../../rules/train.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { drawOrder } from '../../server/features/train/orders.ts'
import { railwayOf } from '../../server/features/train/railway.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const RICE = 10030001
const CARD = 'listTrain.[0]'

test('a trip from the change of order to the prize', async () => {
  const { player, role } = await enterVillage({
    level: 7,
    items: { [RICE]: 30, [DIAMOND_ITEM_ID]: 1000 },
    arrange(each) {
      buildingsOfKind(each, 10110021)[0].buildNo = 20110022
      railwayOf(each).exp = 9
      const [first] = railwayOf(each).trains
      first.orderList = [20, 20, 20].map(itemNum => ({ itemNo: RICE, itemNum, state: 0 }))
    },
  })
  const held = () => role(each => [RICE, DIAMOND_ITEM_ID].map(each.count))
  const first = () => role(each => railwayOf(each).trains[0])
  const load = async (index: number, button: string) => {
    await player.tap('TrainWin', `${CARD}.listOrder.[${index}]`)
    await player.tapTwice('TrainOrderInfoWin', button)
  }
  await player.open('TrainWin')

  // Stock for one wagon of three: the second tap must not buy the next.
  await load(0, 'btnPutIn')
  await player.leaves('TrainOrderInfoWin')
  expect(await held()).toEqual([10, 1000])
  for (const [index, diamonds] of [
    [1, 999],
    [2, 997],
  ]) {
    await load(index, 'btnBuy')
    await player.tapTwice('CommonUseTipsWin', 'btnSure')
    await player.leaves('TrainOrderInfoWin')
    expect(await held()).toEqual([0, diamonds])
  }
  expect((await first()).state).toBe(2)

  await player.tap('TrainWin', `${CARD}.btnComplete`)
  await player.tapTwice('AccelerateNWin', 'listItem.[0].btnDiamond')
  await player.reads('收货')
  const [, left] = await held()
  await player.tapTwice('TrainWin', `${CARD}.btnGet`)
  await player.tapTwice('ADDoubleWin', 'btnDiamond')
  await player.sees('TrainLvTipsWin')
  expect([await held(), (await first()).state]).toEqual([[0, left - 5], 1])
  expect(await role(each => each.role.record.train)).toBe(1)
  // The new level is told over the reward, and leaves it open.
  await player.tap('TrainLvTipsWin', 'btnSure')
  await player.tap('RewardTips', 'btnReceive')
  await player.leaves('RewardTips')
})

test('an order is changed, a train bought and a prize taken; what a broken line leaves open counts once', async () => {
  const { player, role } = await enterVillage({
    level: 7,
    items: { [DIAMOND_ITEM_ID]: 2010 },
    arrange(each) {
      buildingsOfKind(each, 10110021)[0].buildNo = 20110022
      const { trains } = railwayOf(each)
      Object.assign(trains[0], drawOrder(each), { state: TrainState.Transported })
      trains.push({ ...trains[0], ...drawOrder(each), id: 2, state: TrainState.Waitting })
    },
  })
  const diamonds = () => role(each => each.count(DIAMOND_ITEM_ID))
  const trains = () => role(each => railwayOf(each).trains.map(({ state }) => state))
  await player.open('TrainWin')

  await player.tapTwice('TrainWin', `${CARD}.btnGet`)
  await loseAnswer(player, CSProtos.TrainGetPrize, () => player.tapTwice('ADDoubleWin', 'btnGet'))
  await player.find('TrainWin', `${CARD}.btnRefresh`)
  expect([await trains(), await role(each => each.role.record.train)]).toEqual([[1, 1], 1])
  // Beneath the second touch lay the next train's wagons.
  expect(await player.windows()).not.toContain('TrainOrderInfoWin')

  await player.tapTwice('TrainWin', `${CARD}.btnRefresh`)
  expect(await diamonds()).toBe(2010)
  await loseAnswer(player, CSProtos.TrainRefresh, () => player.tapTwice('TrainWin', `${CARD}.btnRefresh`))
  expect(await diamonds()).toBe(2000)
  await player.reads('2,000')

  await player.tapTwice('TrainWin', 'listTrain.[2].btnOpen')
  await loseAnswer(player, CSProtos.TrainUnlock, () => player.tapTwice('CommonUseTipsWin', 'btnSure'))
  await player.find('TrainWin', 'listTrain.[2].btnRefresh')
  expect([await trains(), await diamonds()]).toEqual([[1, 1, 1], 0])
})
