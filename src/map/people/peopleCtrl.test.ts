/** Who stands in a village, who comes and who goes: real persons on a plain map. */
import { expect, test, vi } from 'vitest'
import { indexOf } from '../../../map/geometry.ts'
import { grids } from '../../../map/grids.ts'
import { FREE_AT_START } from '../../../map/plan/start.ts'
import { AreaStatus } from '../../../rules/area.ts'
import { allTables } from '../../../tables/allTables.ts'
import { freshMap } from '../../../test/player/freshMap.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Node } from '../../engine/index.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { PedlarCtrl } from '../../module/pedlar/PedlarCtrl.ts'
import { PedlarData } from '../../module/pedlar/PedlarData.ts'
import { storylineCtrl } from '../../module/storyline/storylineCtrl.ts'
import { storylineData } from '../../module/storyline/storylineData.ts'
import { EventTriggerType } from '../../module/storyline/storylineDefine.ts'
import { taskData } from '../../module/task/taskData.ts'
import { TaskState } from '../../module/task/taskDefine.ts'
import { areaData } from '../area/areaData.ts'
import { buildData } from '../build/buildData.ts'
import { BuildPointType, WayPointType } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { initPeople } from './initPeople.ts'
import { peopleCtrl } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleState, PeopleType } from './peopleDefine.ts'

const free = (...areaIds: number[]) => areaIds.map(areaId => ({ areaId, status: AreaStatus.finish }) as never)
const all = (type: PeopleType) => peopleCtrl.getAllPeopleObjects().filter(person => person.PeopleType === type)
/**
 * Every pedlar made here has the same talk row, and so the same character; a test that needs two
 * different ones builds its own records.
 */
const pedlar = (id: number) => ({ id, talkId: Object.values(allTables.PedlarTalking)[0].id }) as never
const cardSet = Object.values(allTables.CardPartner)[0]
const talk = (id: number, type: EventTriggerType) => ({ id, type, card: [302], partner: cardSet.id }) as never

/**
 * A plain map with the given tables, on which areas 1 and 2 are free. Nobody stands there until
 * `enter` is called.
 */
function village(tables: Parameters<typeof freshMap>[0] = {}) {
  const client = freshMap(tables)
  for (const model of [initPeople, areaData, buildData, friendManorData, PedlarData, storylineData, taskData]) {
    model.init()
  }
  mapMgr.grids.setTilesPointType(75, 80, { width: 35, height: 25 }, BuildPointType.normal, WayPointType.normal)
  areaData.resetAreaDataList(free(1, 2))
  const widgets: { type: UIType; params: unknown; node: Node }[] = []
  // Each widget is recorded with a real node, so that a test can use its params and later see
  // whether the node was destroyed.
  vi.spyOn(uiCtrl, 'createUI').mockImplementation((type, params) => {
    widgets.push({ type, params, node: new Node() })
    return widgets.at(-1)?.node as never
  })
  const send = vi.spyOn(NetManger, 'send').mockImplementation(() => undefined as never)
  // Answers the first request that was sent, by calling the callback that was its third argument.
  // It throws if nothing has been sent yet, so a test enters the village first.
  const answerTalks = (...eventList: never[]) => (send.mock.calls[0][2] as (reply: object) => void)({ eventList })
  return { ...client, widgets, answerTalks }
}

/**
 * Enters the village anew: the persons of the last visit go first, together with their info. With
 * `isOwn` false it is a visit to a friend.
 */
function enter(isOwn = true) {
  peopleCtrl.destroyAllPeopleObjects()
  peopleCtrl.initPeoples(isOwn)
}

/**
 * Time passes in quarter seconds, as in frames, so `pass(0.25)` is a single tick and `pass(9)` is
 * 36.
 */
function pass(seconds: number) {
  for (let tick = 0; tick < seconds * 4; tick++) TimerManager.doUpdate(0.25)
}

test('every free area has its villagers, nobody twice; a built-up one costs the others nothing', () => {
  // Just three candidates for two areas: area 1 is settled first and uses up all three, which
  // leaves none for area 2.
  village({ NormalNpc: Object.fromEntries([1, 2, 3].map(id => [id, { id, people: id, time: 3 }])) })
  enter()
  expect(all(PeopleType.Npc).map(({ peopleConf }) => peopleConf?.id)).toEqual(expect.arrayContaining([1, 2, 3]))
  expect(all(PeopleType.Npc).map(({ tile }) => mapMgr.grids.getAreaId(tile))).toEqual([1, 1, 1])
  // An area without a walkable tile returns before it draws from the shared candidates, so area 2
  // now gets its villager.
  mapMgr.land.lockArea(1)
  enter()
  expect(all(PeopleType.Npc).map(({ tile }) => mapMgr.grids.getAreaId(tile))).toEqual([2])
})

test('of two figures that draw the same place only the first stands', () => {
  // The first two rows can only draw point 1001 and the third only 1002, so chance plays no part:
  // 3002 finds his place taken and stays away.
  const rows = [1001, 1001, 1002].map((point, id) => ({ id, people: 3001 + id, point: [point] }))
  village({ StaticNpc: { ...rows } })
  enter()
  expect(all(PeopleType.StaticNpc).map(({ peopleConf }) => peopleConf?.id)).toEqual([3001, 3003])
})

test('on the real land, everybody with a place of their own can stand there on the first day', () => {
  const { InitAnimals, NpcPoint } = allTables
  const tiles = [
    ...Object.values(InitAnimals).flatMap(row => [indexOf(row.tileX, row.tileY), indexOf(row.toTileX, row.toTileY)]),
    ...Object.values(NpcPoint).flatMap(({ points }) => points.map(({ x, y }) => indexOf(x, y))),
  ]
  // Both ends of an animal's route are checked, because the game itself tests only the first.
  // Comparing the list with an empty one makes a failure name the tiles.
  expect(tiles.filter(at => !grids.waypoint[at] || ![0, ...FREE_AT_START].includes(grids.areapoint[at]))).toEqual([])
})

test('after ten seconds different villagers say different things, then all are silent for minutes', () => {
  village()
  // The real getter draws a new number at every reading, so it is pinned to two.
  vi.spyOn(peopleData, 'npcShowTipCount', 'get').mockReturnValue(2)
  enter()
  // The spies sit on the persons themselves, so they can be set only after `enter` has made them.
  const mouths = all(PeopleType.Npc).map(villager => vi.spyOn(villager, 'toShowTips'))
  const said = () => mouths.flatMap(({ mock }) => mock.calls.map(([saying]) => saying))
  pass(9)
  expect(said()).toEqual([])
  pass(170)
  // Of four villagers two have spoken once each by second 179. A second round within that time
  // would raise the counts.
  expect(mouths.map(({ mock }) => mock.calls.length).sort()).toEqual([0, 0, 1, 1])
  expect(new Set(said()).size).toBe(2)
})

test('pedlars set off five seconds apart, once each, and leave when they are removed', () => {
  village()
  enter()
  // Pedlar 1 is announced twice but holds one turn, since those who wait are kept in a set.
  for (const id of [1, 2, 1, 3]) PedlarCtrl.pedlarRefresh({ pedlar: pedlar(id) })
  expect(PedlarData.getPedlarArriveCdData(2)?.time).toBe(TimeManager.serverTime + 35)
  PedlarCtrl.pedlarRemove({ id: 3 })
  // The counts are taken after 1, 4, 6 and 26 seconds in all. The second pedlar sets off between 4
  // and 6, and the third, removed while he waited, never does.
  const counts = [1, 3, 2, 20].map(seconds => {
    pass(seconds)
    return all(PeopleType.Pedlar).length
  })
  expect(counts).toEqual([1, 1, 2, 2])
  PedlarCtrl.pedlarRemove({ id: 1 })
  PedlarCtrl.backRequestPedlarRefuse({ errCode: 0, id: 2, time: 0 })
  pass(40)
  expect(all(PeopleType.Pedlar)).toEqual([])
  // Nobody who left may leave his info behind, so there must be as many infos as objects.
  expect(peopleData.getPeopleList()).toHaveLength(peopleCtrl.getAllPeopleObjects().length)
})

test('a pedlar who was announced before the village stood is at his stand, and does not walk in again', () => {
  village()
  PedlarCtrl.pedlarRefresh({ pedlar: pedlar(1) })
  enter()
  expect(PedlarData.getPedlarArriveCdData(1)?.time).toBeLessThanOrEqual(TimeManager.serverTime)
  const there = all(PeopleType.Pedlar)
  // Six seconds outlast the gap between two pedlars. Had he kept a turn in the queue, he would
  // have been sent off and a second one added by now.
  pass(6)
  expect(all(PeopleType.Pedlar)).toEqual(there)
})

test('a pedlar who was there stands at his stand; who came while the line was down walks in, who left walks off', () => {
  village()
  // Writing the record directly skips the push, just as if the message had been lost.
  PedlarData.updatePedlarData(1, pedlar(1))
  enter()
  PedlarData.updatePedlarData(2, pedlar(2))
  EventManager.sendEvent(EventType.ReconnectLogin)
  pass(0.25)
  // One tick is enough for the newcomer to set off, but not to leave the entry at x 61. The stands
  // lie at x 51 or less.
  expect(all(PeopleType.Pedlar).map(({ tileX }) => (tileX <= 51 ? 'stand' : tileX))).toEqual(['stand', 61])
  // The new list no longer has pedlar 1, so the next reconnect must send him off.
  PedlarData.initPedlarData({ energy: 0, recoverTimes: 0, freeRecoverTimes: 0, pedlarList: [pedlar(2)], cdList: [] })
  EventManager.sendEvent(EventType.ReconnectLogin)
  pass(40)
  expect(all(PeopleType.Pedlar)).toHaveLength(1)
})

test('whoever took a pedlar’s place while the line was down walks in, and he walks off', () => {
  village()
  const [first, ...others] = Object.values(allTables.PedlarTalking)
  // Several talk rows may belong to one character, so the successor is chosen by `people`. His
  // pedlar id stays 1, which means that comparing ids alone would not show the change.
  const successor = others.find(({ people }) => people !== first.people)!
  PedlarData.updatePedlarData(1, { id: 1, talkId: first.id } as never)
  enter()
  PedlarData.updatePedlarData(1, { id: 1, talkId: successor.id } as never)
  EventManager.sendEvent(EventType.ReconnectLogin)
  pass(60)
  expect(all(PeopleType.Pedlar).map(({ peopleConf }) => peopleConf?.id)).toEqual([successor.people])
})

test('a moved building clears its new place and one tile behind, of villagers and animals only', () => {
  // Without an `actionType` the animals only wait, so they are still on their tiles when the
  // building comes.
  const animal = (tileX: number, tileY: number) => ({ animalID: 1, tileX, tileY })
  village({
    InitAnimals: { ...[animal(50, 63), animal(49, 63), animal(53, 62), animal(53, 65), animal(54, 65)] },
    StaticNpc: { 1: { people: 3001, point: [1003] } },
    NpcPoint: { 1003: { points: [{ x: 53, y: 64, offx: 0, offy: 0, direct: 0 }] } },
    Building: { 7: { building: 8 } },
    BuildingDesc: { 8: { width: 2, length: 3 } },
  })
  enter()
  peopleCtrl.initAnimalObjects()
  // The four villagers stand in a row at x 52 to 55, and the static figure shares 53 with one of
  // them.
  for (const [index, villager] of all(PeopleType.Npc).entries()) villager.setTilePos(52 + index, 64)
  // Turned by its direction, the building covers x 51 to 53 and y 64 to 65. With one tile behind,
  // x 50 to 53 and y 63 to 65 are cleared: the animals at (50, 63) and (53, 65) go, and so do the
  // villagers at 52 and 53. The record must be written before the event, because the test for who
  // is in the way reads it.
  buildData.updateBuildData([{ buildId: 1, buildNo: 7, posX: 53, posY: 65, direction: 1 } as never])
  EventManager.sendEvent(EventType.BuildLayoutChange, 1)
  expect(peopleCtrl.getAllAnimalObjects().map(({ tileX }) => tileX)).toEqual([49, 53, 54])
  expect(peopleCtrl.getAllPeopleObjects().map(({ tileX }) => tileX)).toEqual([54, 55, 53])
})

test('one villager asks for help as long as the task lasts, and his mark follows it', () => {
  const { widgets, opened } = village()
  const change = (taskStatus: TaskState) => {
    taskData.timeLimitTask = { taskId: 1, taskStatus, taskTime: TimeManager.serverTime + 99 } as never
    EventManager.sendEvent(EventType.TaskTimeLimitUpdate)
  }
  enter()
  change(TaskState.unfinished)
  const states: number[] = []
  const mark = widgets[0].params as { switchState(turn: (state: number) => void): void }
  // The mark is told the state as soon as it registers, which gives the 0; the finished task then
  // gives the 1.
  mark.switchState(state => states.push(state))
  change(TaskState.finished)
  for (const asker of all(PeopleType.Task)) asker.onHit()
  expect([states, opened]).toEqual([[0, 1], [[WinType.TaskTimeLimitWin, undefined]]])
  change(TaskState.rewarded)
  const arrived = vi.fn()
  // With nobody left to walk to, the answer is false, yet the callback still runs, so whoever
  // waits for it can go on.
  expect([all(PeopleType.Task), peopleCtrl.helpTask.move2TimeLimitPeople(arrived)]).toEqual([[], false])
  expect(arrived).toHaveBeenCalledOnce()
})

test('talks that come as a push and in the list stand once, can be tapped, and leave nothing behind', () => {
  const { widgets, opened, answerTalks } = village()
  const talks = [talk(1, EventTriggerType.single), talk(2, EventTriggerType.multi)]
  enter()
  for (const event of talks) storylineCtrl.onEventTrigger({ event })
  // The same two talks arrive again, now as the list, and must not add persons or widgets.
  answerTalks(...talks)
  const people = () => [...all(PeopleType.Story), ...all(PeopleType.MultiStory)]
  // The array only supplies the length: one person for the single talk and one for each card of
  // the set.
  expect(people().map(person => person.PeopleState)).toEqual([0, ...cardSet.card].fill(PeopleState.speaking))
  expect(widgets.map(({ type }) => type)).toEqual([UIType.SpeakUI, UIType.SpeakUI])
  // These two are the single speaker and the first of the group. A tap on one member opens the
  // window for the whole group.
  for (const person of people().slice(0, 2)) person.onHit()
  expect(opened).toMatchObject([
    [WinType.StorylineSingleWin, { people: 2, card: 302, uid: 1 }],
    [WinType.StorylineMultiWin, { uid: 2, peopleIDs: all(PeopleType.MultiStory).map(person => person.peopleId) }],
  ])
  for (const id of [1, 2]) storylineCtrl.onEventDel({ id })
  expect([people(), widgets.filter(({ node }) => node.isValid)]).toEqual([[], []])
})

test('card sets never share a place', () => {
  // Three talks compete for two points, each needing one, so the third finds no place and nobody
  // appears for it.
  const { answerTalks } = village({ CardPartner: { [cardSet.id]: { card: [301], points: [1, 2] } } })
  enter()
  answerTalks(...[1, 2, 3].map(id => talk(id, EventTriggerType.multi)))
  expect(
    all(PeopleType.MultiStory)
      .map(({ tileX }) => tileX)
      .sort(),
  ).toEqual([48, 61])
})

test('nothing of the player’s own follows him on a visit, not even a late answer', () => {
  // Without static figures only villagers can be left, and the friend's one free area has a single
  // one.
  const { widgets, answerTalks } = village({ StaticNpc: {} })
  friendManorData.areas.resetAreaDataList(free(2))
  enter()
  enter(false)
  // This answers the request from the player's own village, though the friend's is shown by now.
  answerTalks(talk(1, EventTriggerType.single))
  storylineCtrl.onEventTrigger({ event: talk(2, EventTriggerType.random) })
  PedlarCtrl.pedlarRefresh({ pedlar: pedlar(1) })
  pass(60)
  expect([peopleCtrl.getAllPeopleObjects().map(person => person.PeopleType), widgets]).toEqual([[PeopleType.Npc], []])
})
