import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { type Script, ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'
import { Platform } from '../engine/index.ts'
import { BridgeMgr } from './BridgeMgr.ts'
import { ConfigManager } from './ConfigManager.ts'
import { EventType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { Log } from './Log.ts'
import { NetManger } from './NetManger.ts'
import { PlayerHooks } from './PlayerHooks.ts'
import { SdkManager } from './SdkManager.ts'

const LIMITED = 7
const GROUP = { key: 'joinKey', url: 'https://group.example/join' }
/** Toasts, log lines and requests, in order. */
let happened: string[]
let hasTicket: boolean

function startAnew() {
  BridgeMgr.cleanEvent()
  EventManager.init()
  SdkManager.init()
  EventManager.regEvent(EventType.AddTipsMsg, ({ msg }) => happened.push(msg), {})
}

beforeEach(() => {
  happened = []
  hasTicket = false
  vi.spyOn(ConfigManager, 'getConfig').mockReturnValue({ [LIMITED]: { limit: 2 }, 8: { limit: 3 } } as never)
  vi.spyOn(Log, 'log').mockImplementation(line => /^=/.test(`${line}`) || happened.push(`${line}`))
  vi.spyOn(NetManger, 'getArrayBufData').mockImplementation((_, body) => Uint8Array.of((body as { id: number }).id))
  const server = { name: '', reportAddress: '', qq: GROUP }
  PlayerHooks.login = () => ({ roleId: 42, account: '', platform: '1', channel: 1, server })
  PlayerHooks.ads = {
    hasAdTicket: () => hasTicket,
    reqGameWatchAds: (type, frame) => happened.push(`sent ${frame[0]} as ${type}`),
  }
  startAnew()
})

afterEach(() => {
  globalThis.HandlerMgr = undefined
  vi.restoreAllMocks()
})

const play = (id: number, adType?: number) => SdkManager.playRewardAd(CSProtos.SignDrawAd, { id }, adType)

test.each<[string, { ticket?: boolean; app?: Script; watched?: number }, string[]]>([
  ['a ticket in a browser', { ticket: true }, ['sent 1 as 7']],
  [
    'a ticket, while nothing is ready',
    { ticket: true, app: Scripts.advertisements({ isReady: false }) },
    ['sent 1 as 7'],
  ],
  ['a ticket at the limit', { ticket: true, watched: 2 }, ['此广告观看超过每日限制, 次数为2次']],
  ['nothing, where there is no page for the card', { app: Scripts.app() }, ['调用失败']],
  ['one that is not ready', { app: Scripts.advertisements({ isReady: false }) }, ['广告正在加载中']],
  ['one that is watched', { app: Scripts.advertisements(), watched: 1 }, ['sent 1 as 7']],
  ['one that is broken off', { app: Scripts.advertisements({ isWatched: false }) }, []],
])('paying with %s', (_, { ticket = false, app, watched = 0 }, expected) => {
  hasTicket = ticket
  if (app) ScriptedNative.install(app)
  SdkManager.initAdsList([{ type: LIMITED, count: watched }])
  play(1, LIMITED)
  expect(happened).toEqual(expected)
})

test('a request waits for its advertisement and goes out once; one that was broken off, or is older than the login, never', () => {
  const native = ScriptedNative.install(Scripts.advertisements())
  const cmdId = String(CSProtos.SignDrawAd)
  native.late = true
  play(1)
  play(2)
  expect(happened).toEqual([])
  expect(native.payloadsOf('sdk.ad.play.ad').map(text => JSON.parse(text))).toEqual([{ cmdId, roleID: '42' }])
  native.release()
  expect(happened.splice(0)).toEqual(['sent 1 as 0'])

  play(3)
  native.callBack('sdk.ad.del.data', cmdId)
  native.release()
  play(4)
  startAnew()
  native.release()
  expect(happened).toEqual(['播放广告数据错误'])
})

test.each([true, false])('a double tap pays once, and the next one after the reply; with a ticket: %s', ticket => {
  ScriptedNative.install(Scripts.advertisements())
  hasTicket = ticket
  vi.spyOn(NetManger.requests, 'sentBy').mockImplementation(send => {
    send()
    return [{ cmdId: CSProtos.GameWatchAds, data: {} }]
  })
  const isWaiting = vi.spyOn(NetManger.requests, 'isWaiting').mockReturnValue(true)
  for (const id of [1, 2]) play(id)
  isWaiting.mockReturnValue(false)
  play(3)
  expect(happened).toEqual(['sent 1 as 0', 'sent 3 as 0'])
})

test('the counters follow the login, every reply and the new day', () => {
  const left = () =>
    [LIMITED, 8, 99].map(type => [SdkManager.getAdCount(type).count, SdkManager.canWatchAd(type)].join())
  SdkManager.increseAdCount(8)
  expect(left()).toEqual(['0,true', '0,true', '0,true'])
  SdkManager.initAdsList([LIMITED, 99].map(type => ({ type, count: 5 })))
  SdkManager.increseAdCount(8)
  expect(left()).toEqual(['0,false', '2,true', '0,true'])
  SdkManager.resetAdTimes()
  expect(left()).toEqual(['2,true', '3,true', '0,true'])
  startAnew()
  expect(SdkManager.getAdCount(8)).toEqual({ count: 0, total: 0 })
})

test('the app learns the role when it enters', () => {
  const native = ScriptedNative.install(Scripts.advertisements(), Scripts.reports())
  EventManager.sendEvent(EventType.AccessGame, { roleID: 42, token: 'secret' })
  EventManager.sendEvent(EventType.EnterMain)
  expect(native.calls.map(({ name, payload }) => `${name} ${payload}`)).toEqual([
    'bugly.userID 42',
    'sdk.ad.load.ad 42',
  ])
})

test('push tags are answered once each, also after a call that has failed', () => {
  const answers: unknown[] = []
  SdkManager.onPushTags = answer => answers.push(answer)
  vi.spyOn(Log, 'e').mockImplementation(() => {})
  const native = ScriptedNative.install({ JPUSH_SET_TAGS: () => JSON.parse('broken') })
  SdkManager.setTags(['lost'])
  native.use(Scripts.push())
  SdkManager.setTags(['a'])
  SdkManager.setTags(['b'], false, true)
  SdkManager.setTags(['c'], true, true, true)
  expect(answers).toEqual(['a', 'b', 'c'].map((tag, type) => ({ tags: [tag], type })))
})

test('each service answers in a browser, and asks the app where there is one', () => {
  const open = vi.spyOn(Platform, 'openAddress').mockReturnValue(true)
  const answers = () => {
    const [shared, joined] = [vi.fn(), vi.fn()]
    SdkManager.stopJPush()
    SdkManager.shareUrl('https://village.example', '村', '', undefined, shared)
    SdkManager.addQQGroup(joined)
    const push = [SdkManager.getNotificationIsOpen(), SdkManager.getRegistrationID(), SdkManager.isJPushStopped()]
    return [...push, SdkManager.getAppFlavor(), SdkManager.getCapturePath(), shared.mock.calls, joined.mock.calls]
  }
  expect(answers()).toEqual([true, '', false, 'standard', undefined, [[false, '无分享sdk']], [[]]])

  const native = ScriptedNative.install(
    Scripts.notifications({ areAllowed: false }),
    Scripts.push(),
    Scripts.app({ flavor: 'store' }),
    Scripts.sharing({ failure: 'cancelled', capturePath: '/shots' }),
    Scripts.communityGroup(),
  )
  expect(answers()).toEqual([false, 'device1', true, 'store', '/shots', [[false, 'cancelled']], [[]]])
  expect(native.payloadsOf('sdk.share.share')).toEqual(['{"shareType":3,"title":"村","url":"https://village.example"}'])
  expect([native.payloadsOf('qq.group.add'), open.mock.calls]).toEqual([[GROUP.key], [[GROUP.url]]])
})
