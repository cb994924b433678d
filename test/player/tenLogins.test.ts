/** Ten times into the village and out again: nothing may hold on to a map that is gone. */
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { expect, test, vi } from 'vitest'
import { EventType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { ResManager } from '../../src/core/ResManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { Engine, Scene } from '../../src/engine/index.ts'
import { stage } from '../../src/engine/scene/stage.ts'
import { buildCtrl } from '../../src/map/build/buildCtrl.ts'
import { initMap } from '../../src/map/initMap.ts'
import { mapMgr } from '../../src/map/mapMgr.ts'
import { peopleCtrl } from '../../src/map/people/peopleCtrl.ts'
import { Module } from '../../src/module/initModule.ts'
import { Logout } from '../../src/module/login/Logout.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { LoginType } from '../../src/module/login/loginDefine.ts'
import { accessGame } from './accessGame.ts'
import { plainMap } from './freshMap.ts'

/** Leaves in the middle of a slide. Answers what must be forgotten. */
function playAndLogOut() {
  const things = [...buildCtrl.getAllBuildObjects(), ...peopleCtrl.getAllPeopleObjects()]
  expect(things.length).toBeGreaterThan(5)
  const watched = [mapMgr.layers.mapNode!, ...things].map(thing => new WeakRef(thing))
  mapMgr.slides.slipMapTo(things[0], null, { isScale: true })
  Engine.step(0.1)
  Logout.run(LoginType.logout, [TimerManager, EventManager, NetManger, initMap, Module])
  TimerManager.unscheduleForTarget(Logout)
  Engine.step(0.1)
  return watched
}

test('ten logins leave nothing behind', { timeout: 60_000 }, async () => {
  const { server, until } = await accessGame()
  vi.spyOn(ResManager, 'getRes').mockImplementation(plainMap)
  vi.spyOn(ResManager, 'loadRes').mockImplementation(() => {})
  const gone: WeakRef<object>[] = []
  for (let round = 1; round <= 10; round++) {
    await until(() => !!mapMgr.layers.mapNode)
    gone.push(...playAndLogOut())
    if (round === 10) break
    NetManger.closeSocket()
    const { roleId, roleToken, url } = await server.logIn('xiaoman')
    Object.assign(loginData, { roleId, roleToken })
    NetManger.connect(url)
    await vi.waitUntil(() => NetManger.isConnected())
    EventManager.sendEvent(EventType.AccessGame, { roleID: roleId, token: roleToken })
  }

  // Pixi empties this list of changed containers when it draws, which it never does here.
  Object.assign(stage.renderGroup, { childrenToUpdate: {} })
  // The spies remember their arguments, and a weak reference holds until the current task has ended.
  vi.clearAllMocks()
  await new Promise(resolve => setTimeout(resolve))
  setFlagsFromString('--expose-gc')
  runInNewContext('gc')()
  expect(Scene.getChildByName('map')).toBeUndefined()
  expect(gone.flatMap(thing => thing.deref()?.constructor.name ?? [])).toEqual([])
})
