/** Calls to a scripted app, and who hears its callbacks. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { BridgeMgr } from './BridgeMgr.ts'

const PAID = 'sdk.pay.pay.result'
let native: ScriptedNative
let heard: unknown[]
const hear = (name: string) => () => heard.push(name)

beforeEach(() => {
  heard = []
  native = ScriptedNative.install()
  BridgeMgr.cleanEvent()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

test('answers are parsed, and the debug flag is asked for once', () => {
  native.use({ 'app.debug': { debug: true }, 'login.server.idx': '', 'sdk.login.isInit': '{' })
  expect([BridgeMgr.isDebug(), BridgeMgr.isDebug()]).toEqual([true, true])
  expect(native.calls).toHaveLength(1)
  expect(BridgeMgr.callHandlerJson('login.server.idx')).toBeUndefined()
  expect(() => BridgeMgr.callHandlerJson('sdk.login.isInit')).toThrow()
})

test('lasting listeners go first, one-time ones hear one callback, and a failing one stops nobody', () => {
  const lasting = hear('lasting')
  BridgeMgr.regOnceEvent(PAID, () => BridgeMgr.regOnceEvent(PAID, hear('second')))
  BridgeMgr.regOnceEvent(PAID, () => JSON.parse('{'))
  BridgeMgr.regOnceEvent(PAID, hear('first'))
  BridgeMgr.regEvent(PAID, lasting)
  BridgeMgr.regEvent(PAID, lasting)
  for (let count = 0; count < 3; count++) native.callBack(PAID)
  expect(heard).toEqual(['lasting', 'first', 'lasting', 'second', 'lasting'])
})

test.each([
  ['{"a":"b","msg":"no "money" left","code":7}', { a: 'b', msg: 'no money left', code: 7 }],
  ['[{"a":"\\"b\\"","msg":"say "no""}]', [{ a: '"b"', msg: 'say no' }]],
  ['{"msg":"two\nlines"}', {}],
  ['{broken}', {}],
  ['paid', {}],
])('the malformed payload %j', (payload, value) => {
  BridgeMgr.regEvent(PAID, text => heard.push(text))
  BridgeMgr.regOnceEvent(PAID, (json, name) => heard.push(json, name), true)
  native.callBack(PAID, payload)
  expect(heard).toEqual([payload, value, PAID])
  expect(console.error).toHaveBeenCalled()
})

const owner = {}
const second = hear('second')
test.each<[string, () => void, string[]]>([
  ['a target', () => BridgeMgr.delEvent(PAID, owner), ['second', 'free', 'free once']],
  ['a function', () => BridgeMgr.delEvent(PAID, owner, second), ['first', 'free', 'once', 'free once']],
  ['no target', () => BridgeMgr.delEvent(PAID), ['first', 'second']],
  ['a target everywhere', () => BridgeMgr.delAllEvent(owner), ['second', 'free', 'free once']],
  ['everything', () => BridgeMgr.cleanEvent(), []],
])('removing %s', (_, remove, left) => {
  BridgeMgr.regEvent(PAID, hear('first'), owner)
  BridgeMgr.regEvent(PAID, second, owner)
  BridgeMgr.regEvent(PAID, hear('free'))
  BridgeMgr.regOnceEvent(PAID, hear('once'), owner)
  BridgeMgr.regOnceEvent(PAID, hear('free once'))
  remove()
  native.callBack(PAID)
  expect(heard).toEqual(left)
})
