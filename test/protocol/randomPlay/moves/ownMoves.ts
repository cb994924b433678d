/** Moves with the player's own things: stock, tasks and profile. */

import { AchievementState } from '../../../../rules/achievement.ts'
import { linesFrom } from '../../../../rules/story.ts'
import { TaskState } from '../../../../rules/task.ts'
import { achievementsOf } from '../../../../server/features/achievement.ts'
import { ownProducts } from '../../../../server/features/production/askableGoods.ts'
import { rankingOf } from '../../../../server/features/rank.ts'
import { cabinetOf } from '../../../../server/features/story.ts'
import { talksOf } from '../../../../server/features/talks.ts'
import { type Task, tasksOf } from '../../../../server/features/task/tasksOf.ts'
import { itemsOf } from '../../../../server/game/items.ts'
import { tables } from '../../../../tables/tables.ts'
import type { Choice, Moves } from '../Move.ts'

/**
 * Builds the bodies of requests about the player's own stock, tasks, story, rewards and profile.
 * Ids come from the tables or from what the player's state offers, while small numbers are rolled
 * without a look at the state, so that some requests ask for more than there is. The table rows
 * are listed once here and shared by all calls.
 */
const ITEMS = Object.values(tables.Item)
const OFFERS = Object.values(tables.Recharge)
/** The monthly cards and the gifts of seven days. */
const DRAWN_DAILY = [10, 12, ...Object.keys(tables.Specialgiftbag)]
const GIFT_BAGS = Object.values(tables.LimitTimeGift)

/**
 * Prefers finished tasks, though `one` ignores that now and then and hands over an unfinished one.
 */
const aTask = ({ one }: Choice, list: Task[]) => ({
  taskNo: one(list, task => task.status === TaskState.finished).taskNo,
})

export const ownMoves: Moves = {
  PackSellItem({ player, one, dice }) {
    // Prefers items that have a price and are in stock.
    const { id, pack_type } = one(ITEMS, item => item.price > 0 && player.count(item.id) > 0)
    // Half of the sales take the whole stock, the others one less or one more. With 5 in stock
    // that is 5, 4 or 6, and 6 is more than the player has.
    return { packType: pack_type, itemId: id, itemNum: player.count(id) - dice.pick([0, 0, 1, -1]) }
  },
  PackBuyItem: ({ one, dice }) => ({ itemNo: one(ITEMS, item => item.diamond.length).id, itemNum: dice.int(1, 20) }),
  // Buys what a product costs apart from the first entry of its cost. Products with just one entry
  // are avoided, as they would leave an empty list.
  PackBuyItemList: ({ player, one }) => ({
    item: itemsOf(one(ownProducts(player), product => product.cost.length > 1).cost.slice(1)),
  }),
  GoldTreeClick: ({ dice }) => ({ count: dice.int(1, 60) }),
  GoldTreeDraw: ({ dice }) => ({ type: dice.int(1, 2) }),
  GameStoreEverCap: () => ({}),
  GameStroeTmpCap: () => ({}),

  MallBuy: ({ one, dice }) => ({ id: one(Object.values(tables.Mall), good => good.item > 0).id, num: dice.int(1, 3) }),
  // Buys an offer, where purchases are free.
  GmCommand: ({ one, dice }) => ({
    text: `recharge ${dice.pick([one(OFFERS, offer => offer.limit === 0).id, dice.pick(DRAWN_DAILY)])}`,
  }),
  // Object keys are strings, so the id is turned back into a number.
  RechargeWeekDraw: ({ one }) => ({ id: Number(one(Object.keys(tables.Specialgiftbag))) }),
  // Uses the id in the first trigger of a random gift bag, which must therefore have at least one.
  TimegiftTrigger: ({ one }) => ({ type: 13, param: one(GIFT_BAGS).trigger[0].id }),

  TaskMainReward: choice => aTask(choice, tasksOf(choice.player).mainTaskList),
  TaskDailyReward: choice => aTask(choice, tasksOf(choice.player).dailyTaskList),
  TaskPartReward: () => ({}),
  TimeLimitTaskDraw: () => ({}),
  // Prefers goals that are finished but not yet in another state, so a reward is usually due.
  AchievementReward: ({ player, one }) => ({
    recordNo: one(achievementsOf(player).goals, goal => goal.status === AchievementState.finished).recordNo,
  }),
  SignDay: () => ({}),
  SignDrawAd: ({ dice }) => ({ id: dice.int(1, 7) }),

  // The reply must belong to the waiting talk, so its lines are looked up by eid. Lines whose
  // `next` begins with 0 are preferred.
  StorylineCommit({ player, one }) {
    const { id, eid } = one(talksOf(player).waiting)
    return { id, eid: one(linesFrom(tables.EventTalking, eid), line => line.next[0] === 0).id }
  },
  // The request wants the story's id, so the thing found is first looked up in the showcase table.
  StorylineCabinetRead: ({ player, one }) => ({
    id: tables.ShowcaseItem[one(cabinetOf(player).found).id].story,
    index: 1,
  }),
  StorylineCabinetCollectDraw: ({ one }) => ({ id: one(Object.values(tables.CollectReward)).id }),
  // Prefers things whose award state is still 0 or unset.
  StorylineCabinetItemDraw: ({ player, one }) => ({ id: one(cabinetOf(player).found, thing => !thing.awardState).id }),

  RechargeMcardDraw: ({ dice }) => ({ mcardType: dice.pick([10, 12]) }),
  PassReward: ({ one }) => ({ ids: [one(Object.values(tables.Pass), row => row.id === 101).id] }),
  TotalRechargeData: () => ({ eid: 1 }),
  ActivityDraw: ({ dice }) => ({ eid: 1, id: dice.int(1, 3) }),

  RankDraw({ player, one }) {
    // A player without an entry has no type and a score of 0. No row with a type fits then, and
    // the move mostly falls away.
    const { type, score = 0 } = rankingOf(player).entry ?? {}
    // Rewards are preferred if they are of the entry's type and within reach: with a score of 50,
    // a row of 50 credits fits and one of 60 doesn't.
    return { id: one(Object.values(tables.PacesetterReward), row => row.type === type && row.credits <= score).id }
  },

  MailRead: () => ({ list: [1] }),
  // Names the same mail twice, so the server meets a repeated id in one request.
  MailDraw: () => ({ list: [1, 1] }),
  MailDel: () => ({ list: [1] }),

  ChangeRoleData: ({ dice }) => ({ nickName: { value: dice.pick(['Anna', 'Bert', 'Cleo']) } }),
  GameGuideFinish: ({ one }) => ({ guide: one(Object.values(tables.GuideEx)).id }),
  GameUserCode: ({ dice }) => ({ code: dice.pick(['teatime', 'thankyou', 'villagers', 'guess']) }),
  GamePushModify: ({ dice }) => ({ id: 1001, state: dice.int(0, 1) }),
  RealName: () => ({ birthday: '19900101' }),
}
