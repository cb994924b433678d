/** Takes the items or diamonds of a speed-up request, unless an advertisement has paid, whatever it speeds up. */
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import type { AccelerateType } from '../../rules/speedUp.ts'
import { secondsSaved, speedUpPrice, UseType } from '../../rules/speedUp.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import { Refusal } from '../Refusal.ts'
import type { Turn } from './Handlers.ts'
import type { Items } from './Inventory.ts'
import type { Player } from './Player.ts'

/** Seconds by which the time that the player has seen may differ: an early clock; a late one, or a slow line. */
const CLOCK_SLACK = [-1, 10]

declare module './Happenings.ts' {
  interface Happenings {
    /** Whatever has been sped up, by whatever means. */
    timeSaved: { seconds: number }
  }
}

export interface SpeedUpTarget {
  /** Above 0: a job that has ended is the caller's to refuse. */
  secondsLeft: number
  subtype: AccelerateType
}

/** Gives the seconds gained, at most those that are left. */
export function paySpeedUp(player: Turn, payment: { type: number; itemList: Items }, target: SpeedUpTarget) {
  const seconds = pay(player, payment, target)
  player.emit('timeSaved', { seconds })
  return seconds
}

function pay(player: Turn, { type, itemList }: { type: number; itemList: Items }, target: SpeedUpTarget) {
  if (player.ad) return Math.min(target.secondsLeft, setting('secondsPerAd'))
  if (type === UseType.Diamond) return payDiamonds(player, target)
  if (type === UseType.Item) return payItems(player, itemList, target)
  throw new Refusal('wrongItem')
}

/** Never more than the player has seen, although the table's price rises at some points while the time runs out. */
function payDiamonds({ take }: Player, { secondsLeft }: SpeedUpTarget): number {
  const price = Math.min(...CLOCK_SLACK.map(slack => speedUpPrice(tables.Accelerate, Math.max(1, secondsLeft + slack))))
  // A time outside the table has no price, which doesn't make it free.
  if (price === 0) throw new Refusal()
  take([{ itemNo: DIAMOND_ITEM_ID, itemNum: price }], { orRefuse: 'diamonds' })
  return secondsLeft
}

function payItems({ take }: Player, items: Items, { secondsLeft, subtype }: SpeedUpTarget): number {
  const savings = items.map(({ itemNo, itemNum }) => secondsSaved(tables.Item[itemNo], subtype) * itemNum)
  if (savings.length === 0 || savings.some(seconds => seconds <= 0)) throw new Refusal('wrongItem')
  take(items, { orRefuse: 'items' })
  const saved = savings.reduce((sum, seconds) => sum + seconds)
  return Math.min(saved, secondsLeft)
}
