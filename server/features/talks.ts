/** Villagers who wait with something to tell: one with a gift each day, and the people of the player's own cards. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { dayAt } from '../../rules/days.ts'
import { EventTriggerType, linesFrom } from '../../rules/story.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { ownCardsOf } from './card/cards.ts'

/**
 * Lets villagers queue up in a stored list until the player has heard them out. Catching up
 * decides by level, time and daily counts whether a gift bringer, a single card or a card set is
 * due; each of the three ends in the same sending step, which fixes the reward, stores the talk
 * and pushes it. Committing a talk checks that its last line was reached, removes it and pays what
 * was stored.
 */
type Talk = Proto.Event.EventData

const GIFT_HOUR = setting('talkGiftHour')
const GIFT_LINES = setting('talkGiftLines')
const ALONE_A_DAY = setting('talksAloneADay')
const SETS_AT_ONCE = setting('talkSetsAtOnce')
const SETS_A_DAY = setting('talkSetsADay')
const TIMES_FOR_AN_AD = setting('talkAdMultiplier')
const [GIFT_LEVEL, ALONE_LEVEL, SET_LEVEL] = setting('talkLevels')
/** So that each visit of the day finds another one. */
const BETWEEN_SETS = 3 * 3600

interface Talks {
  waiting: Talk[]
  lastId: number
  /** When the next villager comes with a gift, and the next card set with a scene. */
  giftAt: number
  setAt: number
  /** How many have come today. */
  alone: number
  sets: number
}

/**
 * With both times at 0, the first gift and the first set are due as soon as the level allows,
 * whatever the hour.
 */
export const talksOf = rolePart<Talks>('talks', () => ({
  waiting: [],
  lastId: 0,
  giftAt: 0,
  setAt: 0,
  alone: 0,
  sets: 0,
}))

export const talks: Feature = {
  newDay(player) {
    // Only the counts begin anew. Talks still waiting stay, and so does the pause before the next
    // set.
    Object.assign(talksOf(player), { alone: 0, sets: 0 })
  },

  catchUp(player, until) {
    const talks = talksOf(player)
    const { level } = player.role.record
    if (level >= GIFT_LEVEL && until >= talks.giftAt) {
      // Moved on even if the last gift bringer still waits, so unheard gifts don't pile up: that
      // day's visit is simply left out.
      talks.giftAt = nextAt(GIFT_HOUR, until, player.timeZone)
      if (!isWaiting(talks, EventTriggerType.random)) sendGift(player)
    }
    // One at a time: the next comes only after the waiting one is heard, until the day's count is
    // used up.
    if (level >= ALONE_LEVEL && talks.alone < ALONE_A_DAY && !isWaiting(talks, EventTriggerType.single))
      sendOne(player, talks)
    if (level >= SET_LEVEL && talks.sets < SETS_A_DAY && until >= talks.setAt) sendSet(player, talks, until)
  },

  handlers: {
    StorylineData: player => ({ eventList: talksOf(player).waiting }),

    StorylineCommit(turn, { id, eid }) {
      const talks = talksOf(turn)
      const talk = talks.waiting.find(each => each.id === id)
      if (!talk) throw new Refusal('gone')
      // The line given must belong to this talk and be an end, which a first successor of 0 marks.
      if (!linesFrom(tables.EventTalking, talk.eid).some(line => line.id === eid && line.next[0] === 0))
        throw new Refusal('unfinished')
      // Only the gift bringer's reward can be multiplied by an advertisement.
      if (turn.ad && talk.type !== EventTriggerType.random) throw new Refusal('noAd')
      const times = turn.ad ? TIMES_FOR_AN_AD : 1
      // Builds new entries and leaves the stored ones as they were. The multiplied list is both
      // paid and returned, so the client shows the true amount.
      const itemList = talk.itemList.map(({ itemNo, itemNum }) => ({ itemNo, itemNum: itemNum * times }))
      talks.waiting = talks.waiting.filter(each => each !== talk)
      turn.give(itemList)
      return { id, itemList }
    },
  },
}

const isWaiting = ({ waiting }: Talks, type: EventTriggerType) => waiting.some(talk => talk.type === type)

function sendGift(player: Player) {
  send(player, { type: EventTriggerType.random, eid: player.dice.pick(GIFT_LINES) })
}

function sendOne(player: Player, talks: Talks) {
  const cards = [...ownedKinds(player)].filter(card => tables.Card[card].talks.length > 0)
  // Leaves before the count goes up, so a player without a talking card loses no visit.
  if (cards.length === 0) return
  const card = player.dice.pick(cards)
  talks.alone++
  send(player, { type: EventTriggerType.single, card: [card], eid: player.dice.pick(tables.Card[card].talks) })
}

/** Of those who are all in the village, and don't wait already. */
function sendSet(player: Player, talks: Talks, until: number) {
  const waiting = talks.waiting.filter(talk => talk.type === EventTriggerType.multi).map(talk => talk.partner)
  // The limit is on sets still waiting; the daily limit was tested by the caller.
  if (waiting.length >= SETS_AT_ONCE) return
  const owned = ownedKinds(player)
  const sets = Object.values(tables.CardPartner).filter(
    ({ id, card }) => !waiting.includes(id) && card.every(member => owned.has(member)),
  )
  if (sets.length === 0) return
  const { id: partner, card, talks: lines } = player.dice.pick(sets)
  talks.sets++
  // Counted from the time caught up to, not from the last due time, so a long absence doesn't
  // bring several sets in a row.
  talks.setAt = until + BETWEEN_SETS
  send(player, { type: EventTriggerType.multi, card, partner, eid: player.dice.pick(lines) })
}

/**
 * A set of kinds, so several copies of a card don't make it likelier to be picked.
 */
const ownedKinds = (player: Player) => new Set(ownCardsOf(player).map(card => card.cardId))

/** The gift is drawn at once, so that what the player is shown is what he gets. */
function send(player: Player, { card = [], partner = 0, ...talk }: Pick<Talk, 'type' | 'eid'> & Partial<Talk>) {
  const talks = talksOf(player)
  // Takes the first line that carries a reward. Each talk in the settings and tables must have
  // one, since the result is used unchecked.
  const { reward } = linesFrom(tables.EventTalking, talk.eid).find(line => line.reward.length > 0)!
  const { id: itemNo, num: itemNum } = player.dice.pick(reward, each => each.weight)
  // Raised before use, so ids start at 1 and aren't given twice to the same role.
  const event = { ...talk, id: ++talks.lastId, card, partner, itemList: [{ itemNo, itemNum }] }
  talks.waiting.push(event)
  player.push(SCProtos.StorylineTrigger, { event })
}

/** The next time that clocks show this full hour. */
function nextAt(hour: number, time: number, timeZone: string) {
  const { start, end } = dayAt(time, timeZone)
  const today = start + hour * 3600
  // Strictly before: for hour 8, a time of 07:59 gives today's 8, while 8:00 sharp gives
  // tomorrow's. The result therefore lies after the time passed in, and a gift isn't due twice.
  return time < today ? today : end + hour * 3600
}
