/** What is sold for money and then lasts: ladders, monthly cards, the season pass, and rewards for what was spent. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { ladderOf } from '../../rules/ladder.ts'
import { TaskState } from '../../rules/task.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import { itemsOf } from '../../server/game/items.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const DAY = 86400
const [SMALL_CARD, LARGE_CARD, PASS] = [10, 12, 200001]
const WELCOME = 1
const SOLD_OUT = '购买次数超过上限'

async function enter() {
  const server = await startServer({ purchases: 'free', features: [staging] })
  const anna = await server.play('anna')
  const { client } = anna
  return {
    client,
    server,
    pass(days: number) {
      server.clock.time += days * DAY
    },
    buy: async (id: number) =>
      errorText(SCProtos.GmCommand, await client.request(CSProtos.GmCommand, { text: `recharge ${id}` })),
    offers: () => client.request(CSProtos.RechargeData, {}),
    state: () => stateOf(anna),
    diamonds: async () => countOf(await stateOf(anna), DIAMOND_ITEM_ID),
    letters: async () => (await client.request(CSProtos.MailData, {})).mailList.filter(each => each.mailId !== WELCOME),
    /** Finishes so many daily tasks and takes their rewards. */
    async workOff(count: number) {
      let done: number[] = []
      await stage(client, player => {
        const tasks = tasksOf(player).dailyTaskList.slice(0, count)
        for (const task of tasks) task.status = TaskState.finished
        done = tasks.map(each => each.taskNo)
      })
      for (const taskNo of done) await client.request(CSProtos.TaskDailyReward, { taskNo })
    },
  }
}

test('a ladder is climbed one pack after the other; some begin anew after a week', async () => {
  const anna = await enter()
  const climb = async (ladder: number) => {
    const answers = []
    for (const { id } of ladderOf(tables.Recharge, ladder)) answers.push(await anna.buy(id), await anna.buy(id))
    return answers
  }
  expect(await anna.buy(5002)).toBe('这份礼包现在买不到')
  const twice = (packs: number) => Array(packs).fill([undefined, SOLD_OUT]).flat()
  expect([await climb(1), await climb(5)]).toEqual([twice(5), twice(2)])
  expect((await anna.offers()).limitGiftList).toHaveLength(7)

  const [{ time }] = (await anna.offers()).limitBuyGift
  anna.server.clock.time = time
  expect((await anna.offers()).limitGiftList.map(each => each.id)).toEqual([5001, 5002, 5003, 5004, 5005])
  expect(anna.client.messages(SCProtos.RechargeUpdateLimitGift).at(-3)).toEqual({
    limitBuyGift: { id: 5, time: time + 7 * DAY },
  })
  expect([await anna.buy(1001), await anna.buy(5001)]).toEqual([undefined, SOLD_OUT])
})

test('a monthly card pays once a day for 30 days, and the large one brings room meanwhile', async () => {
  const anna = await enter()
  const { bank } = (await anna.state()).roleData!
  const draw = async (mcardType: number) =>
    errorText(SCProtos.RechargeMcardDraw, await anna.client.request(CSProtos.RechargeMcardDraw, { mcardType }))
  const room = async () => (await anna.state()).roleData!.bank!.value - bank!.value
  expect(await draw(LARGE_CARD)).toBe('还没有这张月卡')
  await anna.buy(LARGE_CARD)
  await anna.buy(SMALL_CARD)
  await anna.buy(SMALL_CARD)
  const before = await anna.diamonds()
  expect([await draw(LARGE_CARD), await draw(LARGE_CARD), await draw(SMALL_CARD)]).toEqual([
    undefined,
    '今天的奖励已经领取',
    undefined,
  ])
  expect([(await anna.diamonds()) - before, await room()]).toEqual([440, 200])

  anna.pass(29)
  expect((await anna.offers()).mcardInfo).toEqual([
    { mcardType: SMALL_CARD, mcardDay: 31, drawState: 0 },
    { mcardType: LARGE_CARD, mcardDay: 1, drawState: 0 },
  ])
  expect([await draw(LARGE_CARD), await room()]).toEqual([undefined, 200])
  anna.pass(1)
  expect([await draw(LARGE_CARD), await draw(SMALL_CARD), await room()]).toEqual(['还没有这张月卡', undefined, 0])
  expect(anna.client.messages(SCProtos.RechargeMcardUpdate).at(-1)).toEqual({
    mcardType: LARGE_CARD,
    mcardDay: 0,
    drawState: 0,
  })
})

test('the pass pays each step once; what nobody claimed comes by mail, and the next season begins', async () => {
  const anna = await enter()
  const claim = async (...ids: number[]) =>
    errorText(SCProtos.PassReward, await anna.client.request(CSProtos.PassReward, { ids }))
  const season = () => anna.client.request(CSProtos.PassData, {})
  await anna.workOff(5)
  anna.pass(1)
  await anna.workOff(3)
  const first = await season()
  expect(first).toMatchObject({ prizeList: [], buyFlag: 0, reward: 'reward1', score: 80 })
  expect([await claim(101, 101), await claim(101), await claim(103), await claim(141), await claim(7)]).toEqual([
    undefined,
    '奖励已经领取',
    '积分不足',
    '还没有丰收令',
    '没有这个奖励',
  ])
  expect([await anna.buy(PASS), await anna.buy(PASS)]).toEqual([undefined, SOLD_OUT])
  // All at once, although the first was claimed a moment before.
  expect([await claim(141), await claim(141, 142)]).toEqual([undefined, undefined])

  anna.server.clock.time = first.closeTime
  const [letter] = await anna.letters()
  expect([letter.mailId, letter.itemList]).toEqual([10011, itemsOf(tables.Pass[102].reward1)])
  expect(await season()).toEqual({
    errorCode: 0,
    prizeList: [],
    buyFlag: 0,
    closeTime: first.closeTime + 30 * DAY,
    reward: 'reward2',
    score: 0,
  })
  anna.pass(3650)
  expect((await season()).closeTime).toBeGreaterThan(anna.server.clock.time)
  expect(await anna.buy(PASS)).toBeUndefined()
})

test('what was spent is rewarded once a step, by mail if nobody claims it before the activity ends', async () => {
  const anna = await enter()
  const claim = async (id: number, eid = 1) =>
    errorText(SCProtos.ActivityDraw, await anna.client.request(CSProtos.ActivityDraw, { eid, id }))
  const total = () => anna.client.request(CSProtos.TotalRechargeData, { eid: 1 })
  await anna.buy(PASS)
  expect([await claim(1), await claim(1), await claim(3), await claim(1, 2)]).toEqual([
    undefined,
    '奖励已经领取',
    '还没有达到要求',
    '活动已经结束',
  ])
  expect(await total()).toMatchObject({ rechargeNum: 68, awardList: [1] })
  const [{ endTime }] = (await anna.client.request(CSProtos.ActivityData, {})).list
  anna.server.clock.time = endTime - 1
  expect(await anna.letters()).toEqual([])
  anna.pass(45)
  expect((await anna.letters()).map(each => each.mailId)).toEqual([10002])
  expect(await total()).toMatchObject({ rechargeNum: 0, awardList: [] })
  expect(anna.client.messages(SCProtos.ActivityOpen)).toHaveLength(1)
})
