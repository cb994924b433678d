/** Who logs in on the device of another player finds nothing of him: after a logout all services are as at the start. */
import { inspect } from 'node:util'
import { expect, test, vi } from 'vitest'
import { EventType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { initMap } from '../../src/map/initMap.ts'
import { Module } from '../../src/module/initModule.ts'
import { Logout } from '../../src/module/login/Logout.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { LoginType } from '../../src/module/login/loginDefine.ts'
import { FIRST_LOADS } from '../../src/module/main/firstLoads.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { staging } from '../../tools/client/staging.ts'
import { settleGrownVillage } from '../../tools/tour/grownVillage.ts'
import { accessGame, roundTrip } from './accessGame.ts'
import { freshClient } from './freshClient.ts'

/** The next login replaces the first two; the build decides the third. */
const KEPT = ['loginData.roleId', 'loginData.roleToken', 'ChatCtrl.isDebugBuild']

const modules = import.meta.glob<object>('/src/{map,module}/**/*{Data,Ctrl,Crtl}.ts', { eager: true })
const services = Object.values(modules)
  .flatMap(module => Object.entries(module))
  .filter(([, service]) => typeof service?.init === 'function')

const everything = () =>
  Object.fromEntries(
    services.flatMap(([name, service]) =>
      Object.entries(service).map(([field, value]) => [`${name}.${field}`, inspect(value, { depth: 3 })]),
    ),
  )

function logOut() {
  Logout.run(LoginType.logout, [TimerManager, EventManager, NetManger, initMap, Module])
  TimerManager.unscheduleForTarget(Logout)
  NetManger.closeSocket()
}

test('a logout forgets all that the services knew of the player', { timeout: 60_000 }, async () => {
  freshClient({}, [initMap, Module])
  const before = everything()
  const { server, until } = await accessGame({ features: [staging] })
  logOut()

  const { roleId, roleToken, url } = await settleGrownVillage(server)
  Object.assign(loginData, { roleId, roleToken })
  NetManger.connect(url)
  await vi.waitUntil(() => NetManger.isConnected())
  EventManager.sendEvent(EventType.AccessGame, { roleID: roleId, token: roleToken })
  await until(() => mainCtrl.finishTimes === FIRST_LOADS.length)
  await roundTrip()
  const changed = (now: Record<string, string>) => Object.keys(now).filter(name => now[name] !== before[name])
  expect(changed(everything()).length).toBeGreaterThan(40)

  logOut()
  expect(changed(everything()).filter(name => !KEPT.includes(name))).toEqual([])
})
