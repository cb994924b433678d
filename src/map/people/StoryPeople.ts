/** Those who turn up with something to tell: one alone, or the people of a card set. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import type { Node } from '../../engine/index.ts'
import { getCardConf, getCardPartnerConf, getRandomCard } from '../../module/card/cardTables.ts'

import { storylineCtrl } from '../../module/storyline/storylineCtrl.ts'
import { storylineData } from '../../module/storyline/storylineData.ts'
import { EventTriggerType } from '../../module/storyline/storylineDefine.ts'
import { areaData } from '../area/areaData.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { PeopleObject } from './PeopleObject.ts'
import type { Inhabitants } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleType } from './peopleDefine.ts'

type Talk = Proto.Event.EventData

/**
 * What stands on the map for one talk. People are kept by id and looked up afresh, since one of
 * them may have been destroyed meanwhile.
 */
interface StoryGroup {
  peopelIDs: number[]
  /** The one bubble of a card set; one who is alone has his own. */
  uiNode?: Node | null
  /** The `NpcPoint` row on which a card set stands. */
  pointID: number
}

/**
 * For one who stands alone. It must not be the id of a real point, or that point would count as
 * taken.
 */
const NO_POINT = -1
const BUBBLE_HEIGHT = 50

export class StoryPeople {
  /**
   * By the uid of the talk.
   */
  private readonly groups = new Map<number, StoryGroup>()
  private isAtHome = false

  constructor(private readonly people: Inhabitants) {}

  comeHome() {
    // Set before the query, whose callback places people only while this is true.
    this.isAtHome = true
    // Listening starts before the list is asked for, so that a talk pushed in between is not
    // missed. One that comes both ways is caught in bindStoryPeople.
    EventManager.regEvent(EventType.EventTalkTrigger, this.bindStoryPeople, this)
    EventManager.regEvent(EventType.EventTalkDel, this.destoryStoryLinePeople, this)
    storylineCtrl.queryData(() => {
      // The player may have set off on a visit meanwhile.
      if (this.isAtHome) for (const uid of storylineData.getUIDs()) this.bindStoryPeople(uid)
    })
  }

  leave() {
    this.isAtHome = false
    EventManager.unregAllEvent(this)
    // The keys are copied first, because each call takes its group out of the map.
    for (const uid of [...this.groups.keys()]) this.destoryStoryLinePeople(uid)
  }

  /** A talk can come twice, as a push and in the list: its people stand once. */
  bindStoryPeople(uid: number) {
    const talk = storylineData.getData(uid)
    if (!talk || this.peopleOf(uid).length > 0) return
    // A group whose people are all gone may still hold a bubble, which would be left on the map
    // once the new group takes its place.
    this.destoryStoryLinePeople(uid)
    const group = talk.type === EventTriggerType.multi ? this.placeCardSet(talk) : this.placeSingle(talk)
    // Nothing is noted when no place was found, so the same talk can be tried again later.
    if (!group) return
    // Has to come before the loop, because peopleOf finds the people through this map.
    this.groups.set(uid, group)
    for (const person of this.peopleOf(uid)) person.toPlayStory(uid, id => this.handlePlayStoryLine(id))
  }

  destoryStoryLinePeople(uid: number) {
    for (const person of this.peopleOf(uid)) {
      person.finishPlayStory()
      this.people.destroyPeopleObject(person.peopleId)
    }
    // Fetched before the group is deleted, as nothing else here leads to the shared bubble. For
    // one who stands alone there is none; his own goes with him.
    const bubble = this.groups.get(uid)?.uiNode
    this.groups.delete(uid)
    if (!bubble?.isValid) return
    mapMgr.nodes.removeUINode(bubble)
    bubble.destroy()
  }

  handlePlayStoryLine(uid: number) {
    const talk = storylineData.getData(uid)
    if (!talk) return Log.e('没有找到随机事件:', uid)
    const people = this.peopleOf(uid)
    if (people.length === 0) return
    if (talk.type === EventTriggerType.multi) {
      // Keyed by card number, and worked out at the tap, because the view may have moved since the
      // people were placed.
      const pos = new Map(people.map(({ CardNo, node }) => [CardNo, mapMgr.camera.convertPixelToViewPos(node)]))
      UIManager.openWin(WinType.StorylineMultiWin, { uid, pos, peopleIDs: people.map(person => person.peopleId) })
    } else UIManager.openWin(WinType.StorylineSingleWin, { people: people[0].peopleConf?.id, card: talk.card[0], uid })
  }

  /**
   * Ids without a person are left out, and an unknown uid gives an empty list.
   */
  private peopleOf(uid: number) {
    return this.groups.get(uid)?.peopelIDs.flatMap(id => this.people.getPeopleObject(id) ?? []) ?? []
  }

  private placeSingle({ type, card }: Talk): StoryGroup | undefined {
    const cardId = type === EventTriggerType.random ? getRandomCard() : card[0]
    const people = getCardConf(cardId)?.people
    const tile = randomFreeTile()
    // Checked before anybody is added, so a failure leaves no one behind on the map.
    if (!people || !tile) return undefined
    return { peopelIDs: [this.people.addPerson(PeopleType.Story, people, tile).peopleId], pointID: NO_POINT }
  }

  private placeCardSet({ id, partner }: Talk): StoryGroup | undefined {
    const { points = [], card: cards = [] } = getCardPartnerConf(partner) ?? {}
    // Two card sets never share a point: those in use are struck out before the draw, and with
    // none left the talk is not placed.
    const taken = [...this.groups.values()].map(group => group.pointID)
    const pointID = Utils.takeRandom(points.filter(point => !taken.includes(point)))
    if (pointID === undefined) return void Log.e('羁绊剧情没有可用的的站点', partner)
    const places = peopleData.getNpcPointConf(pointID)?.points ?? []
    const people: PeopleObject[] = []
    // Card and place go together by their index. With three cards and two places the third card is
    // left out and logged as number 3.
    for (const [index, card] of cards.entries()) {
      if (places[index]) people.push(this.people.addFigure(PeopleType.MultiStory, card, places[index]))
      else Log.e(partner, '羁绊剧情的站点数量不对', index + 1)
    }
    return { peopelIDs: people.map(person => person.peopleId), uiNode: sharedBubble(people, id), pointID }
  }
}

function randomFreeTile() {
  const areaIds = areaData.getFreeAreaIdList()
  while (areaIds.length > 0) {
    // Each area drawn is also taken off the list, so one without a walkable tile is not tried
    // twice and the loop comes to an end.
    const tile = Utils.takeRandom(mapMgr.grids.walkableTilesOf(Utils.takeRandom(areaIds)!))
    if (tile) return tile
  }
  return undefined
}

function sharedBubble(people: PeopleObject[], storyID: number) {
  const bubble = people.length > 0 && uiCtrl.createUI(UIType.SpeakUI, { peopleID: people[0].peopleId, storyID })
  if (!bubble) return undefined
  const places = people.map(({ node }) => ({ x: node.x, y: node.y }))
  const centre = places.reduce((a, b) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }))
  // Set once and for all: people of a card set get no updates and do not walk, so the bubble need
  // not follow anyone.
  bubble.setPosition(centre.x, centre.y + BUBBLE_HEIGHT)
  mapMgr.nodes.addUINode(bubble)
  return bubble
}
