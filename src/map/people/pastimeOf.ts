/** What a villager does with a pause: he chats with whoever stands next to him, or works at the building beside him. */
import type { Point } from '../../engine/index.ts'
import type { BuildObject } from '../build/BuildObject.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { BuildState, BuildType } from '../build/buildDefine.ts'
import type { PeopleObject } from './PeopleObject.ts'
import { DirectionType, PeopleState } from './peopleDefine.ts'
import { directionOf } from './Walker.ts'

const SITES = [BuildState.building, BuildState.upgrading, BuildState.repairing]

/** By the name of the model, without its level. At any other workshop the yard is swept. */
const WORK: Record<string, string[] | undefined> = {
  farmland: ['hoe', 'water'],
  treefarm: ['water', 'pick'],
  fruittree: ['water', 'pick'],
  livestock: ['pick', 'sweep'],
  grainshop: ['knead'],
  bakery: ['knead'],
  brickyard: ['knead'],
  tofushop: ['stir'],
  sugarshop: ['stir'],
  dairy: ['stir'],
  papermill: ['stir'],
  brewery: ['stir'],
  canteen: ['stir'],
  woodshop: ['hammer'],
  toyshop: ['hammer'],
  furniture: ['hammer'],
}

export function pastimeOf(villager: PeopleObject, people: readonly PeopleObject[]) {
  return chatOf(villager, people) ?? workOf(villager)
}

function chatOf(villager: PeopleObject, people: readonly PeopleObject[]) {
  const standsNext = (other: PeopleObject) =>
    other.PeopleState !== PeopleState.moving &&
    Math.abs(other.tileX - villager.tileX) + Math.abs(other.tileY - villager.tileY) === 1
  const other = people.find(standsNext)?.node
  return other && { animation: 'talk', direction: directionOf(other.x - villager.node.x, other.y - villager.node.y) }
}

function workOf({ tileX, tileY, peopleId }: PeopleObject) {
  for (const building of buildCtrl.getAllBuildObjects()) {
    const { x, y } = tilesTo(building, tileX, tileY)
    const kinds = Math.max(Math.abs(x), Math.abs(y)) <= 1 && workAt(building)
    // Work is drawn from the front only. Each villager keeps to one kind of it, from pause to pause.
    const direction = x > y ? DirectionType.Right : DirectionType.Down
    if (kinds) return { animation: kinds[peopleId % kinds.length], direction }
  }
}

/** From a tile to the nearest one of the building. */
function tilesTo({ tileX, tileY, tileSize }: BuildObject, x: number, y: number): Point {
  return {
    x: Math.min(tileX, Math.max(tileX - tileSize.width + 1, x)) - x,
    y: Math.min(tileY, Math.max(tileY - tileSize.height + 1, y)) - y,
  }
}

function workAt({ BuildState: state, row }: BuildObject) {
  if (SITES.includes(state)) return ['hammer']
  return WORK[row.model.split('_')[0]] ?? (row.type === BuildType.Productive ? ['sweep'] : undefined)
}
