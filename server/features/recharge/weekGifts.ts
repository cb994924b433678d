/** Gifts that are paid once and drawn on seven days. A day without the player is not lost. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { sell } from './offers.ts'

type WeekInfo = Proto.Recharge.WeekInfo

const OPEN = 0
const DRAWN = 1
/** In place of the days left; drawn, or the shop's badge would stay. */
const OVER = { day: -1, state: DRAWN }

const giftsOf = rolePart<{ running: WeekInfo[] }>('weekGifts', () => ({ running: [] }))

const runningGift = (player: Player, weekId: number) => giftsOf(player).running.find(gift => gift.weekId === weekId)

sell({
  sells: row => row.id in tables.Specialgiftbag,
  check(player, { id }) {
    if (runningGift(player, id)) throw new Refusal('stillRunning')
  },
  credit(player, { id }) {
    const gift = { weekId: id, day: tables.Specialgiftbag[id].duration, state: OPEN }
    giftsOf(player).running.push(gift)
    player.push(SCProtos.RechargeWeekUpdate, { weekInfo: gift })
  },
  data: player => ({ weekList: giftsOf(player).running }),
})

export function drawWeekGift(player: Player, weekId: number) {
  const gift = runningGift(player, weekId)
  if (!gift) throw new Refusal('notBought')
  if (gift.state === DRAWN) throw new Refusal('claimed')
  player.give(itemsOf(tables.Specialgiftbag[weekId].reward))
  gift.day--
  gift.state = DRAWN
  player.push(SCProtos.RechargeWeekUpdate, { weekInfo: gift })
}

/** One whose last day was drawn can be bought again. */
export function renewWeekGifts(player: Player) {
  const gifts = giftsOf(player)
  for (const gift of gifts.running) {
    if (gift.day > 0) gift.state = OPEN
    player.push(SCProtos.RechargeWeekUpdate, { weekInfo: gift.day > 0 ? gift : { weekId: gift.weekId, ...OVER } })
  }
  gifts.running = gifts.running.filter(gift => gift.day > 0)
}
