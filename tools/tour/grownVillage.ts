/** A village in which nearly every window has something to show: grown, at work, and on good terms with a neighbour. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { handOf } from '../../server/features/card/cards.ts'
import { HELP_STATUS, helpOf } from '../../server/features/helpTask.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { openYard } from '../../server/features/truck/fleet.ts'
import type { Player } from '../../server/game/Player.ts'
import { tables } from '../../tables/tables.ts'
import type { Door, Login } from '../client/Door.ts'
import { settle } from '../client/staging.ts'

const [PADDY, RICE, WHEAT] = [10200001, 10030001, 10030002]
const REPAIRED = { 10110011: 20110012, 10110021: 20110022 }
const ROAD_EVENT = 1

/** A field, the grain shop, a hut and a wonder, with the ids 101 to 104. */
const buildings = [
  { buildNo: 20130001, posX: 57, posY: 65 },
  { buildNo: 20131001, posX: 57, posY: 63 },
  { buildNo: 20100051, posX: 57, posY: 67 },
  { buildNo: 20121021, posX: 57, posY: 60 },
]

export async function settleGrownVillage(door: Door): Promise<Login> {
  const login = await settle(door, {
    level: 30,
    items: { [GOLD_ITEM_ID]: 54_321, [DIAMOND_ITEM_ID]: 890, [RICE]: 120, [WHEAT]: 45 },
    cards: Object.keys(tables.Card).map(Number),
    buildings,
    arrange(player) {
      handOf(player).own[0].cardStar = 2
      repairStations(player)
      bringTruckBack(player)
      askForHelp(player)
    },
  })
  const [{ client }, neighbour] = [await door.enter(login), await door.play('ben')]
  await client.request(CSProtos.AddProductToQueue, { buildId: 101, productNo: PADDY })
  await neighbour.client.request(CSProtos.InviteFriend, { roleId: login.roleId })
  await client.request(CSProtos.AgreeFriend, { roleId: neighbour.roleId })
  await Promise.all([client.close(), neighbour.client.close()])
  return login
}

function repairStations(player: Player) {
  for (const [kind, row] of Object.entries(REPAIRED)) buildingsOfKind(player, Number(kind))[0].buildNo = row
  openYard(player)
}

/** Something has happened on its way. */
function bringTruckBack(player: Player) {
  const [{ orders }] = destinationsOf(player)
  // In place of what the guide gives away.
  orders[0].goods = [[RICE, 30]]
  const trip = { endsAt: player.now, isBack: true, events: [{ id: 1, cid: ROAD_EVENT, state: 0 }] }
  orders.push({ ...structuredClone(orders[0]), id: 99, truckId: 1, cardId: 1, trip })
}

function askForHelp(player: Player) {
  const [{ id, duration }] = Object.values(tables.Helptaskcontent)
  const taskAward = Number(Object.keys(tables.Dropgroup)[0])
  const task = {
    taskId: id,
    taskAward,
    taskStatus: HELP_STATUS.unfinished,
    taskValue: 0,
    taskTime: player.now + duration,
  }
  helpOf(player).task = task
}
