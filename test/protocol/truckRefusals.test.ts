/** Every refusal of a truck request names its reason, has a text, and changes nothing. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { findCard } from '../../server/features/card/cards.ts'
import { trucksOf } from '../../server/features/truck/crew.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { tables } from '../../tables/tables.ts'
import { playWithTrucks } from './playWithTrucks.ts'

const [SENT, WITH_TRUCK, BARE, BACK, MISSING] = [1, 2, 3, 9, 77].map(orderId => ({ mapId: 1, orderId }))
const items = (itemNo: number, itemNum: number) => ({ ...SENT, type: 1, itemList: [{ itemNo, itemNum }] })

const CASES: [request: keyof typeof CSProtos, message: object, code: number][] = [
  ['TruckUnlock', { id: 4 }, 1],
  ['TruckUnlock', { id: 3 }, 2],
  ['TruckUnlock', { id: 2 }, 3],
  ['TruckUnlock', { id: -1 }, 4],
  ['TruckUnlock', { id: 5 }, 4],
  ['TruckUpgrade', { id: 3 }, 1],
  ['TruckUpgrade', { id: 1 }, 2],
  ['TruckUpgrade', { id: 2 }, 3],
  ['TruckPutIn', { mapId: 2, orderId: 1, index: 1 }, 1],
  ['TruckPutIn', { ...BARE, index: 1 }, 2],
  ['TruckPutIn', { ...WITH_TRUCK, index: 1, diamonds: 5000 }, 3],
  ['TruckPutIn', { ...WITH_TRUCK, index: 1 }, 7],
  ['TruckPutIn', { ...SENT, index: 1 }, 4],
  ['TruckPutIn', { ...BARE, index: 0 }, 5],
  ['TruckPutIn', { ...BARE, index: 2 ** 31 - 1 }, 5],
  ['TruckAssign', { ...BARE, truckId: 1 }, 2],
  ['TruckAssign', { ...SENT, truckId: 2 }, 3],
  ['TruckAssign', { ...BARE, truckId: 3 }, 4],
  ['TruckCancel', SENT, 2],
  ['TruckCancel', BARE, 3],
  ['TruckAssignCard', { ...BARE, cardId: 99 }, 2],
  ['TruckAssignCard', { ...BARE, cardId: 3 }, 3],
  ['TruckAssignCard', { ...BARE, cardId: 1 }, 3],
  ['TruckAssignCard', { ...SENT, cardId: 1 }, 4],
  ['TruckCancelCard', BARE, 2],
  ['TruckCancelCard', SENT, 3],
  ['TruckStart', BARE, 2],
  ['TruckStart', WITH_TRUCK, 3],
  ['TruckStart', SENT, 4],
  ['TruckGiveUp', MISSING, 1],
  ['TruckGiveUp', SENT, 2],
  ['TruckAccelerate', { ...BARE, type: 3 }, 2],
  ['TruckAccelerate', { ...BACK, type: 3 }, 2],
  ['TruckAccelerate', items(10014016, 1), 3],
  ['TruckAccelerate', { ...SENT, type: 3 }, 4],
  ['TruckAccelerate', items(10014016, -1), 6],
  ['TruckAccelerate', items(10014021, 1), 6],
  ['TruckAccelerate', { ...SENT, type: 2 }, 6],
  ['TruckSubmit', { ...BACK, index: 4, opt: 1 }, 1],
  ['TruckSubmit', { ...BACK, index: 2, opt: 1 }, 2],
  ['TruckSubmit', { ...BACK, index: 1, opt: 1 }, 4],
  ['TruckSubmit', { ...BACK, index: 3, opt: 1, answer: 3 }, 5],
  ['TruckSubmit', { ...BACK, index: 3, opt: -1, answer: 1 }, 5],
  ['TruckGetPrize', SENT, 3],
  ['TruckGetPrize', BARE, 3],
]

test('refusals', async () => {
  const { client, arrange, send, data } = await playWithTrucks()
  await send(1, 3)
  await client.request(CSProtos.TruckUnlock, { id: 2 })
  await client.request(CSProtos.TruckAssign, { ...WITH_TRUCK, truckId: 2 })
  await client.request(CSProtos.TruckPutIn, { ...BARE, index: 1, diamonds: 5000 })
  await arrange(player => {
    const events = [1, 1001, 2000].map((cid, i) => ({ id: i + 1, cid, state: 0 }))
    const { orders } = destinationsOf(player)[0]
    orders.push({ ...orders[2], id: BACK.orderId, trip: { endsAt: 0, isBack: true, events } })
    trucksOf(player)[1].lv = 100
    findCard(player, 2)!.state = 1
    player.take(Object.entries(player.role.items).map(([itemNo, itemNum]) => ({ itemNo: Number(itemNo), itemNum })))
  })
  const before = await data()
  client.received.length = 0
  for (const [name, message, code] of CASES) {
    const id = CSProtos[name] as typeof CSProtos.TruckStart
    expect((await client.request(id, message)).errCode, `${name} ${JSON.stringify(message)}`).toBe(code)
    expect(tables.ErrorCode).toHaveProperty(String((id + 1) * 100 + code))
  }
  expect(client.received).toHaveLength(CASES.length)
  expect(await data()).toEqual(before)
})
