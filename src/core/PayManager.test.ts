/*
 * Runs orders through the real PayManager against a scripted payment service and collects what
 * each callback gets in `outcomes`, as `ok` or the error's message. PayManager is shared between
 * the tests, so `init` before each one clears a payment still under way. The service answers at
 * once or, with `late` set, when `release` is called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Script, ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'
import { Log } from './Log.ts'
import { PayManager } from './PayManager.ts'
import { PlayerHooks } from './PlayerHooks.ts'

const ORDER = { productId: '3', billNo: 'B1', money: 6 }
let outcomes: string[]
const pay = (order = {}) => PayManager.pay({ ...ORDER, ...order }, error => outcomes.push(error?.message ?? 'ok'))

beforeEach(() => {
  outcomes = []
  for (const level of ['w', 'e'] as const) vi.spyOn(Log, level).mockImplementation(() => {})
  PlayerHooks.login = () => ({ roleId: 42, account: '', platform: '1', channel: 1 })
  PayManager.init()
})

afterEach(() => {
  globalThis.HandlerMgr = undefined
})

test.each<[string, Script, unknown]>([
  ['is missing', {}, 'ok'],
  ['charges', Scripts.payment(), 'ok'],
  ['refuses', Scripts.payment({ msg: 'no money', code: 7 }), 'msg:no money code:7'],
  ['breaks', { 'sdk.pay.pay': () => JSON.parse('broken') }, expect.stringContaining('SyntaxError')],
])('a service that %s answers once, and the next order can follow', (_, script, outcome) => {
  const native = ScriptedNative.install(script)
  pay()
  // A working service replaces the first one, so the second `ok` shows that no failure leaves
  // `paying` set.
  native.use(Scripts.payment())
  pay()
  expect([outcomes, PayManager.paying]).toEqual([[outcome, 'ok'], false])
})

test('one completed order at a time; that of the last player is forgotten', () => {
  const native = ScriptedNative.install(Scripts.payment())
  native.late = true
  pay({ buyNum: 0, ratio: 10 })
  pay()
  // Two orders, but one payload. `buyNum` 0 counts as not given and becomes 1; the role id comes
  // from the login, as text.
  expect(native.payloadsOf('sdk.pay.pay').map(text => JSON.parse(text))).toEqual([
    { ...ORDER, ext: '', name: '', desc: '', buyNum: 1, ratio: 10, roleId: '42' },
  ])
  // Drops the listener along with the flag, so the answer released next adds no outcome.
  PayManager.init()
  native.release()
  pay()
  expect([outcomes, PayManager.paying]).toEqual([['已有订单正在支付中'], true])
  native.release()
  expect([outcomes.slice(1), PayManager.paying]).toEqual([['ok'], false])
})
