/** Every refusal of production names its reason and changes nothing. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { villageOf } from '../../server/features/building/village.ts'
import { answerId } from '../../server/net/requests.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { stage } from '../../tools/client/staging.ts'
import { FELL_WOOD, FIELD, GRAIN_SHOP, GROW_RICE, HUSK_RICE, playProducer, RICE, TREE_FARM } from './playProducer.ts'

/**
 * The ids follow the order of the rows given to `playProducer` below, from 101 on. The names tell
 * the state that the test brings each building into.
 */
const [DONE, FULL, WAITING, SHOP, UNDER_WORK, MAIN_HOUSE] = [101, 102, 103, 104, 105, 1]
/**
 * A speed-up with items, aimed at the one building whose job is running.
 */
const items = (itemNo: number, itemNum: number) => ({ buildId: FULL, type: 1, itemList: [{ itemNo, itemNum }] })

/**
 * Each case has one reason to fail, and none may change the village, so their order does not
 * matter. `as const` keeps the names literal, so that they can index `CSProtos`.
 */
const CASES = [
  ['AddProductToQueue', { buildId: 999, productNo: GROW_RICE }, '建筑不存在'],
  ['AddProductToQueue', { buildId: UNDER_WORK, productNo: GROW_RICE }, '建筑正在施工'],
  ['AddProductToQueue', { buildId: DONE, productNo: HUSK_RICE }, '这里不能生产它'],
  ['AddProductToQueue', { buildId: DONE, productNo: GROW_RICE + 1 }, '这里不能生产它'],
  ['AddProductToQueue', { buildId: MAIN_HOUSE, productNo: -1 }, '这里不能生产它'],
  ['AddProductToQueue', { buildId: FULL, productNo: FELL_WOOD }, '生产队列已满'],
  ['AddProductToQueue', { buildId: WAITING, productNo: FELL_WOOD }, '硬币不足'],
  ['AddProductToQueue', { buildId: SHOP, productNo: HUSK_RICE }, '原料不足'],
  ['AddProductToQueue', { buildId: SHOP, productNo: HUSK_RICE, type: 1 }, '信用券不足'],
  ['AddProductToQueue', { buildId: SHOP, productNo: HUSK_RICE, type: 2 }, '不能这样补齐原料'],
  ['AddProductToQueue', { buildId: SHOP, productNo: HUSK_RICE, type: 3 }, '不能这样补齐原料'],
  ['CancelProductQueue', { buildId: 999, slot: 2 }, '建筑不存在'],
  ['CancelProductQueue', { buildId: FULL, slot: 1 }, '正在生产，无法取消'],
  ['CancelProductQueue', { buildId: FULL, slot: 0 }, '这一格是空的'],
  ['CancelProductQueue', { buildId: FULL, slot: 5 }, '这一格是空的'],
  ['BuildCollectProduct', { buildId: 999, slot: 1 }, '建筑不存在'],
  ['BuildCollectProduct', { buildId: FULL, slot: 1 }, '这一格是空的'],
  ['BuildCollectProduct', { buildId: DONE, slot: -1 }, '没有这一格'],
  ['BuildCollectProduct', { buildId: DONE, slot: 3 }, '没有这一格'],
  ['BuildCollectProduct', { buildId: DONE, slot: 1 }, '需升级仓库或出售物品才能继续储存'],
  ['BuildUnlockProductSlot', { buildId: 999 }, '建筑不存在'],
  ['BuildUnlockProductSlot', { buildId: MAIN_HOUSE }, '已经全部解锁'],
  ['BuildUnlockProductSlot', { buildId: DONE }, '扩产券不足'],
  ['BuildUnlockProductSlot', { buildId: UNDER_WORK }, '建筑正在施工'],
  ['BuildUpdateFinishProduct', { buildId: 999 }, '建筑不存在'],
  ['BuildAccelerateProduct', { buildId: 999, type: 3 }, '建筑不存在'],
  ['BuildAccelerateProduct', { buildId: SHOP, type: 3 }, '没有在生产'],
  ['BuildAccelerateProduct', { buildId: DONE, type: 3 }, '已经完成了'],
  ['BuildAccelerateProduct', { buildId: WAITING, type: 3 }, '没有可加速的生产'],
  ['BuildAccelerateProduct', { buildId: FULL, type: 3 }, '信用券不足'],
  ['BuildAccelerateProduct', { buildId: FULL, type: 2 }, '该道具不能用在这里'],
  ['BuildAccelerateProduct', { buildId: FULL, type: 1 }, '该道具不能用在这里'],
  ['BuildAccelerateProduct', items(10014006, 1), '该道具不能用在这里'],
  ['BuildAccelerateProduct', items(10014011, -1), '该道具不能用在这里'],
  ['BuildAccelerateProduct', items(10014011, 2 ** 31 - 1), '道具不足'],
] as const

test('a poor and busy village', async () => {
  const anna = await playProducer([FIELD, TREE_FARM, TREE_FARM, GRAIN_SHOP, FIELD])
  await anna.add(DONE, GROW_RICE)
  // Four jobs fill the queue. The first takes 3 of the 4 workers and the rice has the last one, so
  // the next building can only wait.
  await anna.add(FULL, FELL_WOOD, FELL_WOOD, FELL_WOOD, FELL_WOOD)
  await anna.add(WAITING, FELL_WOOD)
  // Exactly the length of the rice job: its lot now lies in the box, while felling runs on. The
  // one worker it frees is too few for the waiting job.
  anna.clock.time += 50
  await stage(anna.client, player => {
    const { count, now } = player
    // Has to come after the jobs, since they cost coins. The 29 left are too few for felling but
    // enough for husking, which therefore fails for its materials.
    player.take([{ itemNo: GOLD_ITEM_ID, itemNum: count(GOLD_ITEM_ID) - 29 }])
    player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: count(DIAMOND_ITEM_ID) - 1 }])
    // Leaves room for 9 goods at most, so the finished lot of 10 rice cannot be collected. It is a
    // different good, because rice would let the shop work.
    player.give([{ itemNo: RICE + 1, itemNum: player.role.record.bank - 9 }])
    // Building work entered by hand. It would end in 9 seconds, but the clock stands still from
    // here on, so the building stays under work for all cases.
    villageOf(player).work.push({
      buildId: UNDER_WORK,
      queueType: 2,
      startTime: now,
      endTime: now + 9,
      accelerateTime: 0,
    })
  })
  // Role and queues together, so that a change in either is noticed.
  const state = async () => [await stateOf(anna), await anna.queues()]
  const before = await state()
  for (const [name, request, text] of CASES) {
    const reply = await anna.client.request(CSProtos[name], request)
    // The label names the case, since all of them share one test.
    expect(errorText(answerId(CSProtos[name]), reply), `${name} ${JSON.stringify(request)}`).toBe(text)
    // Checked after every case, so that a change is blamed on the request that made it and cannot
    // distort the next.
    expect(await state()).toEqual(before)
  }
})
