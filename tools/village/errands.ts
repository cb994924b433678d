/** At the end of a visit: what lies ready is taken, and what it brought is put to use. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { ROBOT_ROLE_ID } from '../../rules/friend.ts'
import { TREE_DRAW } from '../../rules/fruitTree.ts'
import { HouseDressMoneyType, isUnlocked } from '../../rules/houseDress.ts'
import { COINS } from '../../rules/ids.ts'
import { MailState } from '../../rules/mail.ts'
import { MallPay } from '../../rules/mall.ts'
import { PassType } from '../../rules/pass.ts'
import { nextSlotCost } from '../../rules/production.ts'
import { MAX_SIGNIN_DAY, SignInStatus } from '../../rules/signIn.ts'
import { CabinetRewardState, linesFrom } from '../../rules/story.ts'
import { TaskGoal, TaskState } from '../../rules/task.ts'
import { FuncEnum } from '../../rules/unlocking.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import { drawCards, tendCards } from './cards.ts'
import { decorate } from './growth.ts'
import type { Sight } from './Sight.ts'
import type { Habit } from './SteadyPlayer.ts'
import { saveTime } from './saveTime.ts'

/**
 * Runs the errands of a visit one after the other, in the order of the table and only where the
 * matching function is open. Most errands ask for the current state first and then claim what that
 * answer shows as due. Rewards and letters come before the errands that spend, and drawCards comes
 * before tendCards, so that new cards are in the list which tendCards fetches. claimTasks stands
 * apart from the table: it is a habit that makes one claim per call and returns the seconds spent.
 */
type Errand = (sight: Sight) => Promise<unknown>

/** `MakeBuild` is open from the start. */
const ERRANDS: [opensWith: FuncEnum, errand: Errand][] = [
  [FuncEnum.SignIn, signIn],
  [FuncEnum.Mail, openLetters],
  [FuncEnum.MakeBuild, takeFreeGoods],
  [FuncEnum.MakeBuild, shakeTrees],
  [FuncEnum.Friend, visitNeighbour],
  [FuncEnum.Friend, meetPeople],
  [FuncEnum.Story, listen],
  [FuncEnum.Story, openCabinet],
  [FuncEnum.Rank, takeRankRewards],
  [FuncEnum.Pass, takePassRewards],
  [FuncEnum.TimeLimitTask, takeThanks],
  [FuncEnum.Chat, greet],
  [FuncEnum.MakeBuild, unlockSlots],
  [FuncEnum.Decoration, decorate],
  [FuncEnum.MakeBuild, furnish],
  [FuncEnum.CardDraw, drawCards],
  [FuncEnum.Card, tendCards],
  [FuncEnum.Achievement, takeAchievements],
  [FuncEnum.MakeBuild, saveTime],
]

export async function runErrands(sight: Sight) {
  // Whether a function is open is asked just before its errand, not once for the whole round. An
  // errand that throws ends the round, and those after it do not run.
  for (const [opensWith, errand] of ERRANDS) if (sight.isOpen(opensWith)) await errand(sight)
}

/**
 * What a claim reports as time spent; a return of 0 means that there was nothing to claim.
 */
const CLAIM_SECONDS = 2

/** Claims a finished task, or the chapter. */
export const claimTasks: Habit = async sight => {
  if (!sight.isOpen(FuncEnum.Task)) return 0
  const { taskPart, mainTaskList, dailyTaskList } = sight.tasks
  // One claim per call: a finished main task goes before a daily one, and the chapter waits until
  // each main task has been rewarded, not merely finished.
  const main = mainTaskList.find(({ status }) => status === TaskState.finished)
  const daily = dailyTaskList.find(({ status }) => status === TaskState.finished)
  if (main) await sight.ask(CSProtos.TaskMainReward, { taskNo: main.taskNo })
  else if (daily) await sight.ask(CSProtos.TaskDailyReward, { taskNo: daily.taskNo })
  else if (taskPart > 0 && mainTaskList.every(({ status }) => status === TaskState.rewarded)) {
    await sight.ask(CSProtos.TaskPartReward, {})
  } else return 0
  return CLAIM_SECONDS
}

async function signIn(sight: Sight) {
  const { sign, signState } = sight.state.signData!
  // Nothing to do once today is signed or the last day is reached.
  if (signState === SignInStatus.SignIn || sign === MAX_SIGNIN_DAY) return
  await sight.ask(CSProtos.SignDay, {})
  // sign was read before today's signature, so the day just signed is one more: after 3 signed
  // days the advertisement is for id 4.
  await sight.watchAd(CSProtos.SignDrawAd, { id: sign + 1 })
}

async function openLetters(sight: Sight) {
  const { mailList } = await sight.ask(CSProtos.MailData, {})
  // Letters without goods, or already emptied, are left out; the rest go into a single request,
  // which is not sent for an empty list.
  const full = mailList.filter(({ itemList, mailState }) => itemList.length > 0 && mailState !== MailState.Recv)
  if (full.length > 0) await sight.ask(CSProtos.MailDraw, { list: full.map(({ mid }) => mid) })
}

/** Of the shop's goods for nothing or an advertisement: patience ends before the day's last one. */
const OFFERS_A_DAY = 2

async function takeFreeGoods(sight: Sight) {
  const { buyList } = await sight.ask(CSProtos.MallData, {})
  for (const { id, type } of Object.values(tables.Mall)) {
    // Goods that were not bought yet have no entry in buyList and count as 0.
    const bought = buyList.find(each => each.id === id)?.num ?? 0
    if (type === MallPay.Advertisement && bought < OFFERS_A_DAY) await sight.watchAd(CSProtos.MallBuy, { id, num: 1 })
  }
}

const TAPS = 30

async function shakeTrees(sight: Sight) {
  // The taps go first, as one request with a count, so that the total read next already includes
  // them.
  await sight.ask(CSProtos.GoldTreeClick, { count: TAPS })
  const { totalNum } = await sight.ask(CSProtos.GoldTreeData, {})
  if (totalNum > 0) await sight.ask(CSProtos.GoldTreeDraw, { type: TREE_DRAW.once })
}

async function visitNeighbour(sight: Sight) {
  const { awardList } = await sight.ask(CSProtos.GameVisitData, { roleId: ROBOT_ROLE_ID })
  for (const awardId of awardList) await sight.ask(CSProtos.GameVisitDraw, { roleId: ROBOT_ROLE_ID, awardId })
}

async function meetPeople(sight: Sight) {
  const { applyList, friendList, intimacyGiveCount } = await sight.ask(CSProtos.FriendData, {})
  for (const { roleId } of applyList) await sight.ask(CSProtos.AgreeFriend, { roleId })
  // friendList was answered before the applications were accepted. Coins go out only while none
  // have been given, and in one request for all friends.
  if (friendList.length > 0 && intimacyGiveCount === 0) await sight.ask(CSProtos.GiveCoinAllFriend, {})
}

/** Hears out every villager who waits with something to tell. */
async function listen(sight: Sight) {
  const { eventList } = await sight.ask(CSProtos.StorylineData, {})
  for (const { id, eid } of eventList) {
    // A talk ends at the line whose first next is 0, and that line is committed directly, without
    // walking through the ones before it. Each event needs such a line in the table, or reading
    // last.id throws.
    const last = linesFrom(tables.EventTalking, eid).find(({ next }) => next[0] === 0)!
    await sight.ask(CSProtos.StorylineCommit, { id, eid: last.id })
  }
}

async function openCabinet(sight: Sight) {
  const { cabinetData, awardList } = await sight.ask(CSProtos.StorylineCabinetData, {})
  for (const { id, awardState } of cabinetData) {
    if (awardState === CabinetRewardState.unreceived) await sight.ask(CSProtos.StorylineCabinetItemDraw, { id })
  }
  // These rewards go by the number of pieces in the cabinet, whether or not the pieces' own awards
  // were taken: with 6 pieces, a reward for num 5 is due.
  for (const { id, num } of Object.values(tables.CollectReward)) {
    if (num <= cabinetData.length && !awardList.includes(id))
      await sight.ask(CSProtos.StorylineCabinetCollectDraw, { id })
  }
}

async function takeRankRewards(sight: Sight) {
  const { rankType, buildLevel, score, awardList } = await sight.ask(CSProtos.RankData, {})
  for (const { id, type, level, credits } of Object.values(tables.PacesetterReward)) {
    // Type and level must match exactly, while credits are a threshold: a score of 120 reaches the
    // rewards for 100 and for 120.
    const isReached = type === rankType && level === buildLevel && credits <= score
    if (isReached && !awardList.includes(id)) await sight.ask(CSProtos.RankDraw, { id })
  }
}

async function takePassRewards(sight: Sight) {
  const { prizeList, score } = await sight.ask(CSProtos.PassData, {})
  // Only rewards of the normal type are collected, all of them in one request.
  const ids = Object.values(tables.Pass)
    .filter(({ id, type, conditions }) => type === PassType.normal && conditions <= score && !prizeList.includes(id))
    .map(({ id }) => id)
  if (ids.length > 0) await sight.ask(CSProtos.PassReward, { ids })
}

async function takeThanks(sight: Sight) {
  const { timetask } = await sight.ask(CSProtos.TimeLimitTaskData, {})
  // A missing task, or a task id of 0, ends the errand before the status matters.
  if (timetask?.taskId && timetask.taskStatus === 1) await sight.ask(CSProtos.TimeLimitTaskDraw, {})
}

/** What a piece of furniture may cost, of the coins at hand. */
const FURNITURE_SHARE = 0.02

/** One more piece for the room, and what its points buy. */
async function furnish(sight: Sight) {
  if (sight.standing.houseLevel < setting('roomOpeningLevel')) return
  const { cozy, dectList, dectValue, shopList } = await sight.ask(CSProtos.DectData, {})
  // The first offer within its limit that the points can pay for is taken, at most one per visit.
  const offer = shopList.find(({ id, times }) => {
    const { limit, price } = tables.DecorationShop[id]
    return times < limit && price <= dectValue
  })
  if (offer) await sight.ask(CSProtos.DectShopBuy, { id: offer.id })
  // Of 50,000 coins a piece may cost 1,000; the cheapest one that is unlocked and cozy enough is
  // bought.
  const budget = sight.count(COINS) * FURNITURE_SHARE
  const [piece] = Object.values(tables.MainHouseDecoration)
    .filter(({ id, money_type }) => money_type === HouseDressMoneyType.Coin && !dectList.includes(id))
    .filter(({ price, needcozy }) => price <= budget && needcozy <= cozy)
    .filter(each => isUnlocked(each, dectList))
    .sort((a, b) => a.price - b.price)
  if (piece) await sight.ask(CSProtos.DectBuy, { id: piece.id })
}

async function takeAchievements(sight: Sight) {
  const { recordList } = await sight.ask(CSProtos.AchievementList, {})
  for (const { recordNo, status } of recordList) {
    if (status !== TaskState.finished) continue
    const { errorCode } = await sight.ask(CSProtos.AchievementReward, { recordNo })
    // The group is noted only after the claim succeeded, so a refused claim leaves sight.achieved
    // as it was.
    if (errorCode === 0) sight.achieved.add(tables.Record[recordNo].group)
  }
}

async function greet(sight: Sight) {
  if (sight.wishes(TaskGoal.worldChat).length > 0) await sight.ask(CSProtos.SendChannelChat, { text: '大家好' })
}

/** Where a task asks for it, then the shortest queue. */
async function unlockSlots(sight: Sight) {
  // Each round buys one slot and then looks again, because the purchase changes both the stock and
  // the price of the next slot. The loop ends when no site passes the filter.
  for (;;) {
    const wished = sight.wishes(TaskGoal.slotsUnlocked).map(({ subject }) => subject)
    // filter makes a new array, so sorting it leaves the order of sight.sites alone. A queue of 3
    // goes before one of 5, unless a task asks for the building with 5.
    const [site] = sight.sites
      .filter(({ buildId, row, queueLimit }) => {
        // No cost means that the queue cannot grow further.
        const cost = nextSlotCost(row, queueLimit)
        return cost && sight.count(cost.id) >= cost.num && !sight.workAt(buildId) && row.level > 0
      })
      .sort(
        (a, b) =>
          Number(wished.includes(b.row.building)) - Number(wished.includes(a.row.building)) ||
          a.queueLimit - b.queueLimit,
      )
    if (!site) return
    await sight.ask(CSProtos.BuildUnlockProductSlot, { buildId: site.buildId })
  }
}
