/** What is refused about buildings: the player reads the reason, and nothing changes. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { beginWork } from '../../server/features/building/construction.ts'
import { findBuilding, villageOf } from '../../server/features/building/village.ts'
import { handOf } from '../../server/features/card/cards.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { type Arrangement, grownTo, playBuilder } from './playBuilder.ts'

const ID = { mainHouse: 1, storehouse: 2, yard: 5, mailbox: 9, field: 101, hut: 102, site: 103, stored: 104 }
const [FIELD, HUT, FLOWERPOT, RICE] = [20130000, 20100050, 20120000, 10200001]
const FREE = { posX: 53, posY: 65 }

/** Beside the start buildings: a field, a hut, a hut under construction and a hut in the store. */
const village: Arrangement = player => {
  const { buildings, stored } = villageOf(player)
  const plain = { direction: 0, queueLimit: 2 }
  buildings.push(
    { ...plain, buildId: ID.field, buildNo: FIELD + 1, posX: 57, posY: 65 },
    { ...plain, buildId: ID.hut, buildNo: HUT + 1, posX: 57, posY: 67 },
    { ...plain, buildId: ID.site, buildNo: HUT, posX: 50, posY: 66 },
  )
  stored.push({ buildId: ID.stored, buildNo: HUT + 1, queueLimit: 2 })
  beginWork(player, findBuilding(player, ID.site)!)
  grownTo(1)(player)
}
const allBusy: Arrangement = ({ role: { record } }) => {
  record.curHuman = record.humanLimit
}
const timeIsUp: Arrangement = player => {
  villageOf(player).work[0].endTime = player.now
}
const withCard: Arrangement = player => {
  const card = { onlyId: 1, cardId: 301, cardLv: 1, cardExp: 0, cardStar: 1, borrowId: 0, time: 0 }
  handOf(player).own.push({ ...card, buildId: ID.field, state: 1 })
}
const noDiamonds: Arrangement = ({ take, count }) =>
  take([{ itemNo: DIAMOND_ITEM_ID, itemNum: count(DIAMOND_ITEM_ID) }])
const largeStorehouse: Arrangement = player => {
  findBuilding(player, ID.storehouse)!.buildNo = 20111010
  grownTo(20, 1e9)(player)
}
const using = (itemNo: number, itemNum: number) => ({ buildId: ID.site, type: 1, itemList: [{ itemNo, itemNum }] })

type Name = Extract<keyof typeof CSProtos & keyof typeof SCProtos, `Build${string}`>

test.for<[Name, object, string, Arrangement?]>([
  ['BuildCreate', { ...FREE, buildNo: -1 }, '没有这种建筑'],
  ['BuildCreate', { ...FREE, buildNo: HUT + 1 }, '没有这种建筑'],
  ['BuildCreate', { ...FREE, buildNo: 20110051 }, '没有这种建筑', grownTo(9)],
  ['BuildCreate', { ...FREE, buildNo: 20131000 }, '主屋等级不足'],
  ['BuildCreate', { ...FREE, buildNo: FLOWERPOT }, '主屋等级不足', grownTo(4)],
  ['BuildCreate', { ...FREE, buildNo: FIELD }, '硬币或材料不足', grownTo(1, 19)],
  ['BuildCreate', { buildNo: FIELD, posX: 58, posY: 64 }, '这里放不下'],
  ['BuildCreate', { buildNo: FIELD, posX: 41, posY: 71 }, '这里放不下'],
  ['BuildCreate', { buildNo: FIELD, posX: 45, posY: 68 }, '这里放不下'],
  ['BuildCreate', { buildNo: FIELD, posX: 52, posY: 62 }, '这里放不下'],
  ['BuildCreate', { buildNo: FIELD, posX: 53 + 140, posY: 64 }, '这里放不下'],
  ['BuildCreate', { buildNo: FIELD, posX: 53 - 140, posY: 66 }, '这里放不下'],
  ['BuildCreate', { ...FREE, buildNo: FIELD, direction: 2 }, '这里放不下'],
  ['BuildLvlUp', { buildId: ID.stored }, '建筑不存在'],
  ['BuildLvlUp', { buildId: ID.mailbox }, '已经是最高等级'],
  ['BuildLvlUp', { buildId: ID.site }, '建筑正在忙', timeIsUp],
  ['BuildLvlUp', { buildId: ID.mainHouse }, '等级不足'],
  ['BuildLvlUp', { buildId: ID.mainHouse }, '空闲人口不足', player => [grownTo(2), allBusy].map(each => each(player))],
  ['BuildLvlUp', { buildId: ID.field }, '还有建筑没达到要求'],
  ['BuildLvlUp', { buildId: ID.yard }, '硬币或信用券不足', grownTo(3, 799)],
  ['BuildLvlUp', { buildId: ID.storehouse }, '材料不足', largeStorehouse],
  ['BuildFinish', { buildId: 0 }, '建筑不存在'],
  ['BuildFinish', { buildId: ID.hut }, '没有在施工'],
  ['BuildFinish', { buildId: ID.site }, '还没有完工'],
  ['BuildAccelerate', { buildId: ID.hut, type: 3 }, '没有在施工'],
  ['BuildAccelerate', { buildId: ID.site, type: 3 }, '已经完工了', timeIsUp],
  ['BuildAccelerate', { buildId: ID.site, type: 3 }, '信用券不足', noDiamonds],
  ['BuildAccelerate', using(10014011, 1), '该道具不能用在这里'],
  ['BuildAccelerate', using(10014006, -1), '该道具不能用在这里'],
  ['BuildAccelerate', using(10014006, 2 ** 31 - 1), '道具不足'],
  ['BuildChangeLayout', { ...FREE, buildId: ID.stored }, '建筑不存在'],
  ['BuildChangeLayout', { ...FREE, buildId: ID.mainHouse }, '该建筑不能移动'],
  ['BuildChangeLayout', { buildId: ID.hut, posX: 57, posY: 66 }, '这里放不下'],
  ['BuildDestroy', { buildId: ID.hut }, '该建筑不能拆除'],
  ['BuildStorePutIn', { buildId: ID.stored }, '建筑不存在'],
  ['BuildStorePutIn', { buildId: ID.site }, '建筑正在忙，不能收起'],
  ['BuildStorePutIn', { buildId: ID.storehouse }, '该建筑不能收起'],
  ['BuildStorePutIn', { buildId: ID.field }, '请先让里面的人才下岗', withCard],
  ['BuildStorePutIn', { buildId: ID.hut }, '住在这里的人还在干活，等他们忙完吧', allBusy],
  ['BuildStoreTakeOut', { ...FREE, buildId: ID.hut }, '建筑不存在'],
  ['BuildStoreTakeOut', { buildId: ID.stored, posX: 57, posY: 65 }, '这里放不下'],
])('%s %j is refused: %s', async ([name, request, text, arrangement]) => {
  const anna = await playBuilder(village, arrangement ?? (() => {}))
  const before = await anna.state()
  expect(errorText(SCProtos[name], await anna.client.request(CSProtos[name], request))).toBe(text)
  expect(await anna.state()).toEqual(before)
})

test('a building with a job or with goods in its box can be moved, but neither upgraded nor stored', async () => {
  const { client, clock } = await playBuilder(village, grownTo(2))
  const buildId = ID.field
  const codes = async () => [
    (await client.request(CSProtos.BuildChangeLayout, { ...FREE, buildId })).errorCode,
    (await client.request(CSProtos.BuildLvlUp, { buildId })).errorCode,
    (await client.request(CSProtos.BuildStorePutIn, { buildId })).errorCode,
  ]
  expect((await client.request(CSProtos.AddProductToQueue, { buildId, productNo: RICE })).errorCode).toBe(0)
  expect(await codes()).toEqual([0, 3, 2])
  clock.time += 86400
  expect(await codes()).toEqual([0, 3, 2])
  await client.request(CSProtos.BuildCollectProduct, { buildId, slot: 1 })
  expect(await codes()).toEqual([0, 0, 2])
})
