/** The goals that are read from the village as it is, so that what was done before the task came counts too. */
import { TaskGoal } from '../../../rules/task.ts'
import type { Player } from '../../game/Player.ts'
import { ownedAreas } from '../area/ownedAreas.ts'
import { buildingsOfKind, rowOf } from '../building/village.ts'
import { cardsOf, ownCardsOf } from '../card/cards.ts'
import { trucksOf } from '../truck/trucksOf.ts'
import { tasksOf } from './tasksOf.ts'

/** `kind` is a building kind, 0 where the task names none. */
type Measure = (player: Player, kind: number) => number

export const MEASURES: Partial<Record<number, Measure>> = {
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
