/*
 * Checks both ways in which a report leaves: as an address with a query for the server, and as a
 * JSON record for a handler of the app. Both draw on `PlayerHooks`, which is therefore filled
 * before each test. `HttpUtil.httpGet` is replaced, so no request goes out, while the real
 * `makeUrlData` still builds the address.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'
import { EventType, GameVersion, WinType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { HttpUtil } from './HttpUtil.ts'
import { PlayerHooks } from './PlayerHooks.ts'
import { ReportsManager } from './ReportsManager.ts'

const server = { name: '一区', reportAddress: 'https://reports.example/log', qq: { key: '', url: '' } }

beforeEach(() => {
  PlayerHooks.login = () => ({ roleId: 42, account: 'ann', platform: '1', channel: 100, server })
  PlayerHooks.role = () => ({ name: 'a&b', level: 3, diamonds: 20 })
})

afterEach(() => {
  globalThis.HandlerMgr = undefined
  vi.restoreAllMocks()
})

test('usage reports carry their own fields first, one for each offer; only an arrival is told', () => {
  const addresses: string[] = []
  vi.spyOn(HttpUtil, 'httpGet').mockImplementation((address, answer, query) => {
    addresses.push(HttpUtil.makeUrlData(address, query))
    // Only log type 98 is answered as arrived, which the end of this test relies on.
    answer(query?.logType === 98)
  })
  ReportsManager.reportGuideStep(5)
  ReportsManager.reportVideo(3.9, 1)
  ReportsManager.reportWinOpen(WinType.MallWin)
  // Offer id 0 is an offer too and gets its own report.
  ReportsManager.reportWinOpen(WinType.MallWin, true, [7, 0])
  // Unescaped, the `&` in the role name would end the value and begin another field.
  const common = `clientVer=${GameVersion}&roleId=42&roleName=a%26b&account=ann&platform=1&channel=100`
  expect(addresses).toEqual(
    [
      'logType=1&guideStepId=5',
      'logType=11&time=3&jump=1',
      'logType=18&wid=22&autoOpen=0',
      'logType=18&wid=22&autoOpen=1&rid=7',
      'logType=18&wid=22&autoOpen=1&rid=0',
    ].map(own => `${server.reportAddress}?${own}&${common}`),
  )

  const arrived: number[] = []
  for (const logType of [98, 99]) ReportsManager.report({ logType }, () => arrived.push(logType))
  expect(arrived).toEqual([98])
})

test('role reports go to the handlers that the app has', () => {
  // With `undefined` the name handler counts as absent, so four events give three calls.
  const native = ScriptedNative.install(Scripts.reports(), { 'sdk.report.update.name': undefined })
  EventManager.init()
  ReportsManager.init()
  for (const type of [EventType.EnterMain, EventType.UpdateLevel, EventType.changeName, EventType.LogoutGame])
    EventManager.sendEvent(type)
  // Compared as text, so the order of the fields matters too. `money` carries the role's diamonds.
  const payload = '{"id":42,"name":"a&b","level":3,"money":20,"serverName":"一区"}'
  expect(native.calls).toEqual(['enter', 'update.level', 'exit'].map(what => ({ name: `sdk.report.${what}`, payload })))
})
