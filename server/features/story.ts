/** The cabinet: old things that turn up as the village grows, each with its story. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { CabinetRewardState, linesFrom } from '../../rules/story.ts'
import type { ShowcaseItemRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { ownedAreas } from './area.ts'
import { buildingsOfKind, rowOf } from './building/village.ts'

/** How a thing is found: the `get_type` of its row. */
const FOUND_BY = { people: 2, deals: 3, buildingLevel: 4, areas: 5, harvests: 6, coins: 11 }
/**
 * Its length also tells when a cabinet is complete.
 */
const THINGS = Object.values(tables.ShowcaseItem)

interface Cabinet {
  found: Proto.Story.CabinetData[]
  /** Rows of `CollectReward` whose reward was taken. */
  milestones: number[]
  read: Proto.Story.StoryData[]
  /** What no other part of the role keeps. */
  deals: number
  /**
   * Counted up by the events below from the moment the cabinet is created; earlier harvests are
   * unknown and start at 0.
   */
  harvests: number
  /**
   * Starts with the coins in hand and grows with each gain. Spending isn't subtracted, so a thing
   * within reach doesn't slip away again.
   */
  coins: number
}

/** In a village that is older than its cabinet, what has been earned lies there already, and nobody makes a fuss of it. */
export const cabinetOf = rolePart<Cabinet>('cabinet', player => {
  const cabinet: Cabinet = {
    found: [],
    milestones: [],
    read: [],
    deals: 0,
    harvests: 0,
    coins: player.count(GOLD_ITEM_ID),
  }
  // The result is dropped on purpose: what is found here gets no push. The cabinet is handed over
  // as an argument because it is still being built at this point.
  addFinds(player, cabinet)
  return cabinet
})

export const story: Feature = {
  on: {
    productionCollected(player) {
      cabinetOf(player).harvests++
    },
    pedlarDealDone(player) {
      cabinetOf(player).deals++
    },
    itemGained(player, { itemNo, itemNum }) {
      if (itemNo === GOLD_ITEM_ID) cabinetOf(player).coins += itemNum
    },
  },

  // The events only count. Looking for finds once here also catches measures that have no event in
  // this feature, such as areas, people and building levels.
  afterRequest(player) {
    for (const { id, story } of addFinds(player, cabinetOf(player))) {
      player.push(SCProtos.StorylineCabinetUpdate, { id, time: player.now })
      player.push(SCProtos.StorylineCabinetTrigger, { id: story, cabinetId: id })
    }
  },

  handlers: {
    StorylineCabinetData(player) {
      const { found, milestones, read } = cabinetOf(player)
      return { storyData: read, cabinetData: found, awardList: milestones }
    },

    /** Keeps which branches were ever taken, however often it is read. */
    StorylineCabinetRead(player, { id, index }) {
      const { found, read } = cabinetOf(player)
      // The widest fork among the story's lines sets the limit: with 1, 3 and 1 successors, index
      // may be 1 to 3.
      const branches = Math.max(...linesFrom(tables.Story, id).map(({ next }) => next.length))
      if (!found.some(each => tables.ShowcaseItem[each.id].story === id) || index < 1 || index > branches)
        throw new Refusal('notFound')
      const story = read.find(each => each.storyNo === id)
      // One record per story, with each branch listed once, so reading again changes nothing.
      if (!story) read.push({ storyNo: id, index: [index] })
      else if (!story.index.includes(index)) story.index.push(index)
      return {}
    },

    StorylineCabinetCollectDraw(player, { id }) {
      const { found, milestones } = cabinetOf(player)
      const milestone = tables.CollectReward[id]
      if (!milestone) throw new Refusal('noSuchReward')
      // Finds are compared, not used up: with 10 found, the rewards for 5 and for 10 can both be
      // taken.
      if (found.length < milestone.num) throw new Refusal('tooFew')
      if (milestones.includes(id)) throw new Refusal('claimed')
      milestones.push(id)
      player.give(itemsOf(milestone.reward))
      return { id }
    },

    StorylineCabinetItemDraw(player, { id }) {
      const thing = cabinetOf(player).found.find(each => each.id === id)
      if (!thing) throw new Refusal('notFound')
      // The state lives on the found thing itself, so the cabinet data sent later shows it as
      // taken.
      if (thing.awardState === CabinetRewardState.received) throw new Refusal('claimed')
      thing.awardState = CabinetRewardState.received
      player.give(itemsOf(tables.ShowcaseItem[id].reward))
      return { id }
    },
  },
}

/** Returns the new ones. */
function addFinds(player: Player, cabinet: Cabinet): ShowcaseItemRow[] {
  // Spares the measuring after each request once everything is found.
  if (cabinet.found.length === THINGS.length) return []
  const measures = {
    [FOUND_BY.people]: player.role.record.humanLimit,
    [FOUND_BY.deals]: cabinet.deals,
    [FOUND_BY.areas]: ownedAreas(player).length,
    [FOUND_BY.harvests]: cabinet.harvests,
    [FOUND_BY.coins]: cabinet.coins,
  }
  // The first parameter matters only for building levels, where it names the kind. A get_type
  // without a measure yields undefined, which is never >= count, so such a thing stays hidden.
  const finds = THINGS.filter(({ id, get_type, get_param: [kind, count] }) => {
    const reached = get_type === FOUND_BY.buildingLevel ? levelOf(player, kind) : measures[get_type]
    return reached >= count && !cabinet.found.some(each => each.id === id)
  })
  // Stored before returning, so the next call no longer reports them as new.
  cabinet.found.push(...finds.map(({ id }) => ({ id, time: player.now, awardState: CabinetRewardState.unreceived })))
  return finds
}

/**
 * The highest level among the buildings of a kind. The leading 0 covers a village with none, where
 * Math.max alone would give -Infinity.
 */
const levelOf = (player: Player, kind: number) =>
  Math.max(0, ...buildingsOfKind(player, kind).map(each => rowOf(each).level))
