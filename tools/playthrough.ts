/**
 * `npm run playthrough [-- --days 150]`: the steady player plays a new village until all chapters are done, and every
 * daily task and a goal of every achievement with them. Fails at whatever can't be finished, and at a refused request.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { random } from '../map/random.ts'
import { CSProtos } from '../proto/generated/ProtoDefine.ts'
import { COINS } from '../rules/ids.ts'
import { DIAMOND_ITEM_ID } from '../rules/items.ts'
import { TaskState, TaskType } from '../rules/task.ts'
import { BUILDING_MATERIALS } from '../tables/economy.ts'
import { tables } from '../tables/tables.ts'
import { Door } from './client/Door.ts'
import { listen } from './client/listen.ts'
import { runTool } from './common/runTool.ts'
import type { Sight } from './village/Sight.ts'
import { SteadyPlayer } from './village/SteadyPlayer.ts'

/** So long may one chapter take. */
const PATIENCE = 14
const TOP_LEVEL = 100
/**
 * In seconds, where `Date.UTC` gives milliseconds. A fixed start, like the fixed seed of the
 * server's `random`, keeps one run comparable with the next.
 */
const START = Date.UTC(2027, 0, 15, 0) / 1000

/**
 * Keys that are whole numbers come in ascending order, whatever the order of the rows, so a
 * chapter's place here tells how far the village is.
 */
const chapters = Object.keys(tables.TaskPart).map(Number)
const daily = Object.values(tables.Task).filter(({ task }) => task === TaskType.daily)
const chains = new Set(Object.values(tables.Record).map(({ group }) => group))

/**
 * Counts from 1, by place and not by id. Without a `taskPart` the result is one more than there
 * are chapters: with 20 chapters, 21 means that all are done.
 */
const chapterOf = ({ tasks }: Sight) => (tasks.taskPart ? 1 + chapters.indexOf(tasks.taskPart) : chapters.length + 1)

/** What the chapter waits for. */
const openTasks = ({ tasks }: Sight) =>
  tasks.mainTaskList
    .filter(({ status }) => status === TaskState.unfinished)
    .map(({ taskNo, taskValue }) => `${tables.Task[taskNo].tips} (${taskValue})`)

/** All that has not been finished. */
function openGoals(sight: Sight) {
  const { done, achieved } = sight
  return [
    ...openTasks(sight),
    ...daily.filter(({ id }) => !done.has(id)).map(({ tips }) => tips),
    ...[...chains].filter(group => !achieved.has(group)).map(firstGoal),
  ]
}
/**
 * A row is found for each group, because `chains` is made from these same rows.
 */
const firstGoal = (group: number) => Object.values(tables.Record).find(row => row.group === group)!.tips

/**
 * Widths by heading. `report` matches them to its cells by place, so a new column needs its cell
 * at the same place there.
 */
const COLUMNS = { day: 3, level: 7, house: 7, chapter: 9, coins: 13, vouchers: 10, stock: 13 }

function report(day: number, sight: Sight) {
  const { level, houseLevel } = sight.standing
  const stock = BUILDING_MATERIALS.map(sight.count).join(' ')
  // Numbers get separators, 12345 as `12,345`. `stock` is one text already and fills a single
  // cell.
  const cells = [day, level, houseLevel, chapterOf(sight), sight.count(COINS), sight.count(DIAMOND_ITEM_ID), stock]
  const widths = Object.values(COLUMNS)
  console.log(
    cells.map((cell, i) => cell.toLocaleString('en').padStart(widths[i])).join(''),
    '',
    openTasks(sight).join('，'),
  )
}

/** Returns when all is done. */
async function playToTheEnd(player: SteadyPlayer, mostDays: number) {
  // Taken once and read again after each day, so the player has to keep updating this same object.
  const { sight } = player
  let [chapter, since] = [1, 0]
  // `since` is the day on which the present chapter was reached. One reached on day 20 may last
  // through day 34; day 35 isn't played. The end of the last chapter sets `since` too, which gives
  // the remaining goals 14 more days.
  for (let day = 1; day <= mostDays && day - since <= PATIENCE; day++) {
    await player.playUntil(TOP_LEVEL + 1, day)
    report(day, sight)
    // Stands before the return, so that a refusal on the last day still fails the run.
    if (sight.refusals.length > 0) throw new Error(`Refused on day ${day}:\n${sight.refusals.join('\n')}`)
    if (chapterOf(sight) > chapters.length && openGoals(sight).length === 0) return
    if (chapterOf(sight) > chapter) [chapter, since] = [chapterOf(sight), day]
  }
  throw new Error(`Not finished:\n${openGoals(sight).join('\n')}`)
}

await runTool(async () => {
  const { values } = parseArgs({ options: { days: { type: 'string', default: '150' } } })
  // Server and player share this object: setting `time` moves the day for both.
  const clock = { time: START, now: () => clock.time }
  const dataFolder = mkdtempSync(join(tmpdir(), 'playthrough-'))
  const server = await listen({ dataFolder, clock, random: random(1).next })
  try {
    const door = new Door(server.port)
    const anna = await door.play('anna')
    const ben = await door.play('ben')
    // `ben` is there for this request only; the village played to the end is `anna`'s.
    await ben.client.request(CSProtos.InviteFriend, { roleId: anna.roleId })
    console.log(
      Object.entries(COLUMNS)
        .map(([name, width]) => name.padStart(width))
        .join(''),
    )
    await playToTheEnd(new SteadyPlayer(anna, clock), Number(values.days))
    console.log('All chapters, daily tasks and achievements can be done.')
  } finally {
    // Runs after a failure as well. The server is closed before its data folder is deleted, so
    // that it doesn't lose the folder while still at work.
    await server.close()
    rmSync(dataFolder, { recursive: true })
  }
})
