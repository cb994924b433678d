/** Moves the unfinished tasks on, and tells the player of those that have changed. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { TaskGoal, TaskState, TaskType } from '../../../rules/task.ts'
import type { TaskRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { ownedAreas } from '../area.ts'
import { buildingsOfKind, rowOf } from '../building/village.ts'
import { cardsOf, ownCardsOf } from '../card/cards.ts'
import { trucksOf } from '../truck/crew.ts'
import { type Task, tasksOf } from './tasksOf.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Its reward may still wait. The task that counts the others is none. */
    dailyTaskDone: Record<string, never>
  }
}

/** A task's new progress; nothing where it stays. */
type Progress = (row: TaskRow, task: Task) => number | undefined

/** Counts something that has just happened. `subject` is its product, item or building kind. */
export function countDeed(player: Player, goal: TaskGoal, { subject = 0, amount = 1 } = {}) {
  const changed = advance(player, ({ type, params: [wanted] }, { taskValue }) =>
    type === goal && (wanted === 0 || wanted === subject) ? taskValue + amount : undefined,
  )
  tell(player, changed)
}

/** For a caller that sends the whole list anyway; returns the tasks that have changed. */
export function measure(player: Player): Task[] {
  return advance(player, ({ type, params: [kind] }) => MEASURES[type]?.(player, kind))
}

/** What the village has of a goal that is read from it, whether or not a task asks for it. */
export const measureOne = (player: Player, goal: TaskGoal, kind = 0) => MEASURES[goal]?.(player, kind) ?? 0

export function measureAndTell(player: Player) {
  tell(player, measure(player))
}

function advance(player: Player, progressOf: Progress): Task[] {
  const { dailyTaskList, mainTaskList } = tasksOf(player)
  const changed = update([...dailyTaskList, ...mainTaskList], progressOf)
  if (!changed.some(isDoneDaily)) return changed
  for (const task of changed) if (isDoneDaily(task)) player.emit('dailyTaskDone', {})
  const done = dailyTaskList.filter(isDoneDaily).length
  return [...changed, ...update(dailyTaskList, row => (row.type === TaskGoal.liveness ? done : undefined))]
}

function update(tasks: Task[], progressOf: Progress): Task[] {
  const changed: Task[] = []
  for (const task of tasks) {
    const row = tables.Task[task.taskNo]
    if (!row || task.status !== TaskState.unfinished) continue
    const [, target] = row.params
    const value = Math.min(target, progressOf(row, task) ?? task.taskValue)
    if (value === task.taskValue && value < target) continue
    task.taskValue = value
    if (value === target) task.status = TaskState.finished
    changed.push(task)
  }
  return changed
}

function isDoneDaily({ taskNo, status }: Task) {
  const row = tables.Task[taskNo]
  return status !== TaskState.unfinished && row?.task === TaskType.daily && row.type !== TaskGoal.liveness
}

function tell(player: Player, taskList: Task[]) {
  if (taskList.length > 0) player.push(SCProtos.TaskChange, { taskList })
}

/** `kind` is a building kind, 0 where the task names none. */
type Measure = (player: Player, kind: number) => number

/** The goals that are read from the village as it is, so that what was done before the task came counts too. */
const MEASURES: Partial<Record<number, Measure>> = {
  [TaskGoal.buildings]: (player, kind) => standing(player, kind).length,
  [TaskGoal.buildingLevel]: (player, kind) => Math.max(0, ...standing(player, kind).map(each => rowOf(each).level)),
  [TaskGoal.areas]: player => ownedAreas(player).length,
  [TaskGoal.cards]: player => ownCardsOf(player).length,
  [TaskGoal.cardLevel]: player => ownCardsOf(player).reduce((best, card) => Math.max(best, card.cardLv), 0),
  [TaskGoal.cardsAtWork]: cardsAtWork,
  [TaskGoal.truckLevel]: player => Math.max(0, ...trucksOf(player).map(truck => truck.lv)),
  // Slots run out: whoever had unlocked them all before the chapter could never finish it.
  [TaskGoal.slotsUnlocked]: (player, kind) => tasksOf(player).slots[kind] ?? 0,
}

/** A building site has level 0 until the player confirms it. */
function standing(player: Player, kind: number) {
  return buildingsOfKind(player, kind).filter(each => rowOf(each).level > 0)
}

function cardsAtWork(player: Player, kind: number) {
  const places = cardsOf(player)
    .map(card => card.buildId)
    .filter(buildId => buildId !== 0)
  if (kind === 0) return places.length
  return buildingsOfKind(player, kind).filter(each => places.includes(each.buildId)).length
}
