/** Gift bags that are offered for a few hours, when the player lacks what they hold or has drawn many cards. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { Purchases } from '../../rules/Purchases.ts'
import type { LimitTimeGiftRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'
import { sell, timesBought } from './recharge/offers.ts'

/** Types of `LimitTimeGift.trigger`. */
const TRIGGER = { cardsDrawn: 8, itemLacking: 13 }
/** Types of `LimitTimeGift.pre`: how often the series was triggered, and how many of its bags were bought. */
const BEFORE = { triggered: 10, bought: 11 }

interface Series {
  triggered: number
  /** No new bag before. */
  restsUntil: number
}

/**
 * `offered` can still hold bags whose time is over, so read it through `liveBags`.
 */
const bagsOf = rolePart('giftBags', () => ({
  offered: [] as Proto.Timegift.Timegift[],
  series: {} as Record<number, Series>,
  drawsSinceBag: 0,
}))

/**
 * The order decides which bag is offered, since `offer` takes the first row of a series that fits.
 */
const rows = Object.values(tables.LimitTimeGift).sort((a, b) => a.sort - b.sort)
const groups = [...new Set(rows.map(row => row.group))]

sell({
  sells: row => row.timegift > 0,
  check(player, { timegift: bagId }) {
    // Looked up at the moment of the check, so a bag whose time has run out can't be bought, even
    // if it is still stored.
    if (!liveBags(player).some(bag => bag.id === bagId)) throw new Refusal('notOffered')
  },
})

export const giftBag: Feature = {
  on: {
    purchased(player, { row }) {
      const bag = tables.LimitTimeGift[row.timegift]
      // Purchases of other things come here too, and have no bag.
      if (!bag) return
      const bags = bagsOf(player)
      bags.offered = bags.offered.filter(({ id }) => id !== bag.id)
      // Replaces the rest set when the bag was offered, which also covered its full duration. With
      // a duration of 100 and a `cd` of 50, a bag offered at 0 rests its series until 150, but
      // bought at 20 only until 70.
      seriesOf(player, bag.group).restsUntil = player.now + bag.cd
      player.push(SCProtos.TimegiftBuySuc, { id: bag.id })
    },

    missingBought(player, { itemNo }) {
      trigger(player, ({ type, id }) => type === TRIGGER.itemLacking && id === itemNo)
    },

    cardsDrawn(player, { count }) {
      const bags = bagsOf(player)
      bags.drawsSinceBag += count
      const isOffered = trigger(player, ({ type, num }) => type === TRIGGER.cardsDrawn && bags.drawsSinceBag >= num)
      // Reset only when a bag was really offered. While the series rests, the draws go on adding
      // up, and the next draw tries again.
      if (isOffered) bags.drawsSinceBag = 0
    },
  },

  handlers: {
    TimegiftList: player => ({ timegift: liveBags(player) }),

    /** Only a lack is believed: draws are counted here. */
    TimegiftTrigger(player, { type, param }) {
      if (type === TRIGGER.itemLacking) trigger(player, each => each.type === type && each.id === param)
      return {}
    },
  },
}

const liveBags = (player: Player) => bagsOf(player).offered.filter(bag => bag.time > player.now)

/**
 * Stores the fresh entry as well as returning it, so the changes that callers make to it are kept.
 */
const seriesOf = (player: Player, group: number) => (bagsOf(player).series[group] ??= { triggered: 0, restsUntil: 0 })

/** Offers a bag of each series that waits for this, and tells whether there was any. */
function trigger(player: Player, isMeant: (trigger: LimitTimeGiftRow['trigger'][number]) => boolean) {
  // Nobody is shown what he can't buy.
  if (player.purchases === Purchases.off) return false
  // The first row of a series speaks for all of it: the triggers of its later rows are not looked
  // at.
  const triggered = groups.filter(group => rows.find(row => row.group === group)!.trigger.some(isMeant))
  // `filter` runs through every triggered series, where `some` would stop at the first that offers
  // a bag.
  return triggered.filter(group => offer(player, group)).length > 0
}

function offer(player: Player, group: number) {
  const series = seriesOf(player, group)
  // Counted even while the series rests, and before `isNext` reads it, so the first triggering
  // already counts as 1.
  series.triggered++
  if (player.now < series.restsUntil) return false
  const bag = rows.find(row => row.group === group && isNext(player, row))
  if (!bag) return false
  const offered = { id: bag.id, time: player.now + bag.duration }
  // Writing back only the live bags also clears the expired ones from the store.
  bagsOf(player).offered = [...liveBags(player), offered]
  // The rest begins when the offer ends, so a series has no second bag while its last one is still
  // on offer.
  series.restsUntil = offered.time + bag.cd
  player.push(SCProtos.TimegiftUpdate, { timegift: offered })
  return true
}

function isNext(player: Player, bag: LimitTimeGiftRow) {
  const bought = (row: LimitTimeGiftRow) => timesBought(player, row.recharge)
  // Adds up the purchases of every bag in the series, while `limit` below concerns this one bag
  // alone.
  const boughtOfSeries = rows.filter(row => row.group === bag.group).reduce((sum, row) => sum + bought(row), 0)
  // A condition of any other type finds no count here, and comparing undefined with a number is
  // false, so its bag is not offered.
  const counts = { [BEFORE.triggered]: seriesOf(player, bag.group).triggered, [BEFORE.bought]: boughtOfSeries }
  return (
    bought(bag) < bag.limit &&
    player.role.record.level >= bag.role_level &&
    mainHouseLevel(player) >= bag.main_level &&
    bag.pre.every(({ type, num }) => counts[type] >= num)
  )
}
