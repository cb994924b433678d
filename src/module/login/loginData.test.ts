/** The server list and the addresses that follow from it. */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { ScriptedNative } from '../../../test/native/ScriptedNative.ts'
import { loginData } from './loginData.ts'
import { loginAddress, reportAddress } from './serverSettings.ts'

// A page stubbed for one case must not stay on as the source of entry 0 in the next.
afterEach(() => void vi.unstubAllGlobals())

/**
 * Reads the list afresh: `init` builds the entries from the current `location`, so a stub has to
 * be in place before this call.
 */
function addressesOf(id: string) {
  loginData.init()
  const entry = loginData.getServerInfoByID(id)!
  return [loginAddress(entry), reportAddress(entry), entry.notice]
}

// The second page names no port, so none may appear in its addresses, not even the default 8001 of
// the reports.
test.each([
  ['http://192.168.1.5:9000/?a=1', 'ws://192.168.1.5:9000', 'http://192.168.1.5:9000'],
  ['https://village.example/', 'wss://village.example', 'https://village.example'],
  ['http://[::1]:81/', 'ws://[::1]:81', 'http://[::1]:81'],
])('the first entry is the server of the page %s', (page, socket, http) => {
  vi.stubGlobal('location', new URL(page))
  expect(addressesOf('0')).toEqual([`${socket}/test_websocket`, `${http}/testAddUserLog`, `${http}/getNotice`])
})

test('an entry gets the defaults, and none sends a password over the internet in the clear', () => {
  expect(addressesOf('1')).toEqual([
    'ws://10.0.0.1:8888/test_websocket',
    'http://10.0.0.1:8001/testAddUserLog',
    'http://10.0.0.1:8001/getNotice',
  ])
  // `match` gives null for a `wss:` address, and the empty list in its place vanishes in
  // `flatMap`. Without a page, entry 0 is 127.0.0.1.
  const inTheClear = loginData.getServerIDs().flatMap(id => addressesOf(id)[0].match(/^ws:.*/) ?? [])
  expect(inTheClear.filter(address => !/^ws:\/\/(10|127)\./.test(address))).toEqual([])
})

// The list runs from 0 to 18, so 19 is the first index past its end.
test.each([
  [{ idx: 11 }, 11],
  [{}, 0],
  [{ idx: 19 }, 0],
  [{ idx: -1 }, 0],
])('an app that answers %o logs in on entry %i', (answer, index) => {
  const native = ScriptedNative.install({ 'login.server.idx': answer })
  onTestFinished(() => native.uninstall())
  loginData.init()
  expect(loginData.getDefaultServerIdx()).toBe(index)
})
