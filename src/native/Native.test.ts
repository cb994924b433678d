/** The bridge without an app, and with the scripted one. */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'
import { Native } from './Native.ts'

/**
 * Every callback that reached the page during the running test, in order of arrival.
 */
let heard: [name: string, payload: string][]

beforeEach(() => {
  heard = []
  // The listener reads the variable `heard` at each call, so it follows the new array. Listening
  // again replaces the listener of the test before.
  Native.listen((name, payload) => heard.push([name, payload]))
})
afterEach(() => {
  // Each test thus starts as in a browser, whatever shell the last one put there.
  globalThis.HandlerMgr = undefined
})

test('a browser has no handlers, and calling one is harmless', () => {
  // Installing and removing a shell first shows that uninstall leaves no handler behind. The
  // answer is then undefined, not an empty text, because nobody could have one.
  ScriptedNative.install(Scripts.payment()).uninstall()
  expect([Native.isApp, Native.hasHandler('sdk.pay.pay'), Native.doHandler('sdk.pay.pay')]).toEqual([
    false,
    false,
    undefined,
  ])
  expect(heard).toEqual([])
})

test('an app shell needs only the two globals, and may say null for nothing', () => {
  // A shell written by hand, without ScriptedNative: its null answer must arrive as an empty text,
  // and so must the null payload of the callback below.
  globalThis.HandlerMgr = { hasHandler: name => name === 'log.i', doHandler: () => null }
  expect([Native.hasHandler('log.i'), Native.hasHandler('log.e'), Native.doHandler('log.i')]).toEqual([true, false, ''])
  globalThis.BridgeMgrEventCallback?.('qq.group.add', null)
  expect(heard).toEqual([['qq.group.add', '']])
})

test('scripts answer in text, can be changed, and every call is noted', () => {
  const native = ScriptedNative.install(Scripts.app({ debug: true }), Scripts.push())
  expect(Native.doHandler('app.debug')).toBe('{"debug":true}')
  expect(Native.doHandler('JPUSH_STOP_PUSH')).toBe('')
  expect(Native.doHandler('JPUSH_IS_STOPPED')).toBe('1')

  // Undefined takes a handler away. The call after it is still noted, which is why the list ends
  // with 'again'; its first entry is the default payload of the earlier call.
  native.use({ 'app.debug': undefined })
  expect(Native.hasHandler('app.debug')).toBe(false)
  Native.doHandler('app.debug', 'again')
  expect(native.payloadsOf('app.debug')).toEqual(['', 'again'])
})

test('callbacks arrive inside the call, or late and in order', () => {
  const native = ScriptedNative.install(Scripts.advertisements(), Scripts.payment({ msg: 'no money', code: 7 }))
  Native.doHandler('sdk.ad.play.ad', '{"cmdId":"2310","roleID":"100001"}')
  // `splice(0)` empties the list while returning it, so the second half starts from nothing.
  expect(heard.splice(0)).toEqual([['sdk.ad.send.data', '2310']])

  native.late = true
  // Replaces the advertisement script alone; the payment script stays. An advertisement not
  // watched to its end answers with 'sdk.ad.del.data' in place of 'sdk.ad.send.data'.
  native.use(Scripts.advertisements({ isWatched: false }))
  Native.doHandler('sdk.pay.pay', '{}')
  Native.doHandler('sdk.ad.play.ad', '{"cmdId":"2101"}')
  // While `late` is set, callbacks are held back. After both releases each has come once, in the
  // order of the calls.
  expect(heard).toEqual([])
  native.release()
  native.release()
  expect(heard).toEqual([
    ['sdk.pay.pay.result', '{"result":false,"msg":"no money","code":7}'],
    ['sdk.ad.del.data', '2101'],
  ])
})

test('the scripted platform remembers what the player has done', () => {
  const user = { openId: 'guest', token: 'secret1', isVisitor: true }
  ScriptedNative.install(Scripts.platformLogin({ user, checkedBirthday: '19900101' }))
  Native.doHandler('sdk.login.visitorBind')
  Native.doHandler('sdk.login.real.name')
  Native.doHandler('sdk.login.switch')
  Native.doHandler('sdk.login.login')

  // Answered directly by the call, unlike the four actions above, whose results come as callbacks.
  // The visitor of the start is none after binding.
  expect(Native.doHandler('sdk.login.isVisitor')).toBe('{"visitor":false}')
  // Parsed before comparing, so the order of keys in the text does not matter.
  expect(heard.map(([, payload]) => JSON.parse(payload))).toEqual([
    { result: true },
    { ret: true, birthday: '19900101' },
    { result: false },
    { result: true, user: { open_id: 'guest', auto_login_token: 'secret1', raw: { isAuth: true } } },
  ])
})
