/** The client builds, moves, stores and reclaims on the real server, and its records and map objects follow. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AreaStatus } from '../../rules/area.ts'
import { UseType } from '../../rules/speedUp.ts'
import { areaCtrl } from '../../src/map/area/areaCtrl.ts'
import { areaData } from '../../src/map/area/areaData.ts'
import { buildCtrl } from '../../src/map/build/buildCtrl.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { BuildState } from '../../src/map/build/buildDefine.ts'
import { buildmakeCtrl } from '../../src/module/buildmake/buildmakeCtrl.ts'
import { buildmakeData } from '../../src/module/buildmake/buildmakeData.ts'
import { staging } from '../../tools/client/staging.ts'
import { grownTo } from '../protocol/playBuilder.ts'
import { accessGame, arrange, type Line, roundTrip } from './accessGame.ts'

/**
 * A hut is ordered under the first number and bears the second once it is finished.
 * `getBuildTimes` already counts it under the second while it is being built.
 */
const [HUT_SITE, HUT] = [20100050, 20100051]
/**
 * Each is an x, a y and a direction, in the order in which the build requests take them.
 */
const [HERE, THERE] = [
  [57, 65, 0],
  [53, 65, 1],
] as const
/**
 * Gives back the very name it is asked for, so a search that ends at a widget shows by its result
 * which child it looked up.
 */
const widget = { getChildByName: (name: string) => name } as never

/** In the player's own village, with objects that only remember where they were put. */
async function atHome(line?: Line) {
  // The object sources must be in place before `enterVillage`, since that is when the controllers
  // make their first objects.
  const game = await accessGame({ line, features: [staging] })
  await game.until(() => game.cover.destroy.mock.calls.length)
  await arrange(grownTo(2))
  // Ids 1 and 14 are the buildings of a friend's village; they matter once a test calls
  // `enterVillage(false)`.
  buildCtrl.objectSource = { make: makeBuilding as never, visitedIds: () => [1, 14] }
  areaCtrl.objectSource = {
    make: areaID => ({
      areaID,
      node: widget,
      canUnlock: vi.fn(),
      updateAreaState: vi.fn(),
      destroy: vi.fn(),
    }),
    visitedFreeIds: () => [1],
    showFree() {},
  }
  // The controllers are shared modules that outlive a test, so the sources are taken away again
  // even when the test fails.
  onTestFinished(() => {
    buildCtrl.objectSource = areaCtrl.objectSource = undefined
  })
  enterVillage(true)
  /** The events about buildings and land, and the toasts, that a request brings. */
  const after = async (request: () => void) => {
    // Emptied before each request, so the list that comes back belongs to this request alone.
    // Events outside the pattern are left out, and an empty list means that nothing visible
    // happened.
    game.events.length = 0
    request()
    await roundTrip()
    return game.events.filter(([name]) => /^(Build|Store|Area|MainHouse|ShowMain|AddTips)/.test(name))
  }
  return { ...game, after }
}

/**
 * Takes the place from the record at the moment of making, so an object shows where the model had
 * the building then. A building without a record stands at 0, 0.
 */
function makeBuilding(buildId: number) {
  const { posX = 0, posY = 0, direction = 0 } = buildData.getBuildData(buildId) ?? {}
  const place = { tileX: posX, tileY: posY, dir: direction }
  const widgets = { uiNode: widget }
  return { buildId, ...place, BuildState: BuildState.normal, widgets, updateState: vi.fn(), destroy: vi.fn() }
}

function enterVillage(isSelf: boolean) {
  buildCtrl.initBuilds(isSelf)
  areaCtrl.initAreas(isSelf)
}

/**
 * Takes the last entry of the list, so it is called right after a creation, before anything else
 * can join the list.
 */
const newest = () => buildData.getBuildList().at(-1)!
const shownIds = () => buildCtrl.getAllBuildObjects().map(object => object.buildId)

test('a hut is built, sped up, finished, moved, stored and put back', async () => {
  const { after } = await atHome()
  const created = await after(() => buildCtrl.reqBuildCreate(HUT_SITE, ...HERE))
  const id = newest()
  const object = buildCtrl.getBuildObject(id)!
  expect([created, buildData.getBuildTimes(HUT)]).toEqual([[['BuildCreate', id]], 1])

  // Too early: the refusal brings a toast and no BuildUpgradeFinish. The empty object accepts
  // whatever the toast says.
  expect(await after(() => buildCtrl.reqFinishBuild(id))).toMatchObject([['AddTipsMsg', {}]])
  expect((await after(() => buildCtrl.reqBuildAccelerate(id, UseType.Item))).at(-1)?.[1]).toEqual({ msg: '加速失败' })
  expect(await after(() => buildCtrl.reqBuildAccelerate(id, UseType.Diamond))).toEqual([
    ['BuildAccelerate', id],
    ['AddTipsMsg', { msg: '加速成功' }],
  ])
  expect(await after(() => buildCtrl.reqFinishBuild(id))).toEqual([['BuildUpgradeFinish', { buildID: id }]])
  expect([buildData.getBuildData(id)?.buildNo, buildData.getBuildQueue(id)]).toEqual([HUT, undefined])
  // Two requests were refused and two went through since the creation, and together they leave two
  // updates of the object.
  expect(object.updateState).toHaveBeenCalledTimes(2)

  const done = vi.fn()
  // This move is refused and must not call `done`. The same mock goes into the next move, which
  // succeeds, so one call in total proves both.
  await after(() => buildCtrl.reqChangeBuildLayout(id, 1, 1, 0, done))
  expect(await after(() => buildCtrl.reqChangeBuildLayout(id, ...THERE, done))).toEqual([['BuildLayoutChange', id]])
  expect([done.mock.calls.length, buildData.getBuildData(id)?.posX]).toEqual([1, THERE[0]])

  expect(await after(() => buildmakeCtrl.reqBuildStorePutIn(id))).toEqual([['StoreBuildsUpdate', id]])
  expect([buildmakeData.getBuildStoreIDs(), buildData.getBuildData(id)]).toEqual([[id], undefined])
  expect(object.destroy).toHaveBeenCalledOnce()
  // The hut keeps its id in the store and comes back under it. Its old object was destroyed, so
  // taking it out creates a new one, hence BuildCreate.
  expect(await after(() => buildmakeCtrl.reqBuildStoreTakeOut(id, ...HERE))).toEqual([
    ['BuildCreate', id],
    ['StoreBuildsUpdate', id],
  ])
  expect([buildmakeData.getBuildStoreIDs(), shownIds()]).toEqual([[], buildData.getBuildList()])
})

test('an area is reclaimed, and its neighbours look again', async () => {
  const { after } = await atHome()
  // The first two locked areas have to border on each other, or the second would have no reason to
  // look again.
  const [id, neighbour] = areaData.getLockAreaIdList()
  // Both objects are fetched now because the controller no longer gives out the first one after
  // the area is free.
  const [object, other] = [id, neighbour].map(each => areaCtrl.getAreaObjectByID(each)!)
  await after(() => areaCtrl.requestUnlockArea(id))
  // Asked for too soon, so the area stays `unlocking` and keeps the same object. The same request
  // succeeds below, after the acceleration.
  await after(() => areaCtrl.requestUnlockAreaFinish(id))
  expect([areaData.getAreaDataByID(id)?.status, areaCtrl.getAreaObjectByID(id)]).toEqual([AreaStatus.unlocking, object])

  const spedUp = await after(() => areaCtrl.requestUnlockAreaAccelerate(id, UseType.Diamond))
  expect(spedUp).toEqual([['AreaAccelerate'], ['AddTipsMsg', { msg: '加速成功' }]])
  await after(() => areaCtrl.requestUnlockAreaFinish(id))
  expect([areaData.areaCanUse(id), areaCtrl.getAreaObjectByID(id)]).toEqual([true, undefined])
  expect(object.destroy).toHaveBeenCalledOnce()
  expect(other.updateAreaState).toHaveBeenCalledTimes(2)
})

test('what the server did while its reply was lost shows after the reconnection', async () => {
  // Zero stands for no message, so the login passes. `losing` then names one kind of message at a
  // time whose reply is cut.
  let doomed = 0
  const { server, events, until } = await atHome(id => (id === doomed ? 'cutReply' : 'pass'))
  const losing = async (id: number, request: () => void) => {
    doomed = id
    events.length = 0
    request()
    // The reconnection takes longer than a round trip. As the events were emptied just before, a
    // StateRenewed from an earlier loss cannot end the wait.
    await until(() => events.some(([name]) => name === 'StateRenewed'))
    // Both lists are sorted because only the set of buildings must agree, not the order in which
    // the objects were made.
    expect(shownIds().sort()).toEqual(buildData.getBuildList().sort())
  }
  const [area] = areaData.getLockAreaIdList()
  await losing(CSProtos.UnlockArea, () => areaCtrl.requestUnlockArea(area))
  expect(areaData.getAreaDataByID(area)?.status).toBe(AreaStatus.unlocking)
  await losing(CSProtos.BuildCreate, () => buildCtrl.reqBuildCreate(HUT_SITE, ...HERE))
  const id = newest()
  // Sixty seconds are enough for the hut and also for the area, whose reclaiming began before it.
  server.clock.time += 60
  await losing(CSProtos.BuildFinish, () => buildCtrl.reqFinishBuild(id))
  // The event comes although the reply never did, so it has to follow from the renewed state.
  expect(events).toContainEqual(['BuildUpgradeFinish', { buildID: id }])

  await losing(CSProtos.UnlockAreaFinish, () => areaCtrl.requestUnlockAreaFinish(area))
  expect(areaCtrl.getAreaObjectByID(area)).toBeUndefined()
  await losing(CSProtos.BuildChangeLayout, () => buildCtrl.reqChangeBuildLayout(id, ...THERE))
  expect(buildCtrl.getBuildObject(id)?.tileX).toBe(THERE[0])
  await losing(CSProtos.BuildStorePutIn, () => buildmakeCtrl.reqBuildStorePutIn(id))
  expect(buildmakeData.getBuildStoreIDs()).toEqual([id])
  await losing(CSProtos.BuildStoreTakeOut, () => buildmakeCtrl.reqBuildStoreTakeOut(id, ...HERE))
  expect(buildmakeData.getBuildStoreIDs()).toEqual([])
})

test('replies that come during a visit leave the friend’s village alone', async () => {
  const { server, after } = await atHome()
  const [area] = areaData.getLockAreaIdList()
  await after(() => areaCtrl.requestUnlockArea(area))
  // The area was begun at home. From here on the objects are the friend's, while the records that
  // the replies change are still the player's own.
  enterVillage(false)
  const theirs = () => [...buildCtrl.getAllBuildObjects(), ...areaCtrl.getAllAreaObjects()]
  const before = theirs()
  await after(() => buildCtrl.reqBuildCreate(HUT_SITE, ...HERE))
  const id = newest()
  server.clock.time += 60
  // These two go out without a wait; the round trip after the third request covers them all.
  areaCtrl.requestUnlockAreaFinish(area)
  buildCtrl.reqFinishBuild(id)
  await after(() => buildmakeCtrl.reqBuildStorePutIn(id))
  // The first value makes the test count: the new hut's id must also be that of a building shown
  // in the friend's village. Only then would a reply that touches objects without asking whose
  // village is shown do harm here. The other two prove that the player's own records did change.
  expect([shownIds().includes(id), buildmakeData.isBuildInStore(id), areaData.areaCanUse(area)]).not.toContain(false)
  expect(theirs()).toEqual(before)
})

test('the guide finds buildings, areas and their widgets by text', async () => {
  await atHome()
  const area = areaData.getLockAreaIdList()[0]
  // An id alone gives the building, and `:UI` gives the widget in lower case. A further part,
  // another widget name, an unknown id or plain text gives undefined, which is what `Array(5)`
  // spreads to.
  const buildings = ['1', '1:UI', '1:ui:x', '1:x', '0', 'x', '999'].map(text => buildCtrl.searchBuildObject(text))
  // For an area the bare id already leads to the widget, and adding `:ui` finds nothing.
  const areas = [`${area}`, `${area}:ui`, '0', 'x', '1'].map(text => areaCtrl.searchAreaUIObject(text))
  expect(buildings).toEqual([buildCtrl.getBuildObject(1), 'ui', ...Array(5)])
  expect(areas).toEqual(['ui', ...Array(4)])
})
