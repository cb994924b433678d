/** The kinds and states of tasks, and when the daily ones change. */
import { dayAt } from './days.ts'

/** What a task counts: the `type` field of its row. `params` holds the subject (0 for any) and the target. */
export enum TaskGoal {
  buildings = 3,
  productionsInKind = 5,
  productions = 6,
  buildingLevel = 8,
  pedlarDeals = 9,
  trainOrders = 10,
  cardLevel = 13,
  slotsUnlocked = 14,
  cardsDrawn = 15,
  cards = 16,
  worldChat = 18,
  itemsGained = 20,
  liveness = 21,
  truckOrders = 22,
  areas = 23,
  treePickings = 24,
  truckLevel = 26,
  cardsAtWork = 27,
  booksUsed = 28,
  coinsFromSales = 29,
}

/** How far a task is. */
export enum TaskState {
  unfinished = 1,
  finished = 2,
  rewarded = 3,
  /** Never sent: the client shows it for an unfinished task whose work is under way. */
  doing = 4,
}

/** What a neighbour asks for: the `type` field of a `Helptaskcontent` row. */
export enum TaskTimeLimitType {
  truck = 1,
  train = 2,
  pedlar = 3,
  product = 4,
}

/** The list to which a task belongs: the `task` field of its row. */
export enum TaskType {
  main = 1,
  daily = 2,
}

/** Whether a daily task is handed out at that level of the main house. */
export const isForHouse = ({ house, house_to }: { house: number; house_to: number }, level: number) =>
  house <= level && (level <= house_to || house_to === 0)

/** Counted back from the day's end, because clocks are put forward and back in the hours before five. */
const BEFORE_MIDNIGHT = 19 * 3600

/** The first 05:00 after a moment, in a time zone: then the daily tasks begin anew. */
export function nextTaskRefresh(time: number, timeZone: string | undefined): number {
  const { end } = dayAt(time, timeZone)
  return (time < end - BEFORE_MIDNIGHT ? end : dayAt(end, timeZone).end) - BEFORE_MIDNIGHT
}
