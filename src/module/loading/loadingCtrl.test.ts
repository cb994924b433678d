import { afterEach, expect, test, vi } from 'vitest'
import { ScriptedNative } from '../../../test/native/ScriptedNative.ts'
import { HttpUtil } from '../../core/HttpUtil.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { loadingCtrl } from './loadingCtrl.ts'
import { loadingData } from './loadingData.ts'

afterEach(() => vi.restoreAllMocks())

const KNOWN = { isApp: true, url: 'https://update.example/version.json' }

test.each([
  ['the same version', KNOWN, '{"version":"1"}', 3, 0],
  ['no version', KNOWN, '{}', 3, 0],
  ['a damaged file', KNOWN, '<html>', 3, 0],
  ['no answer', KNOWN, undefined, 3, 0],
  ['another version', KNOWN, '{"version":"2"}', 1, 1],
  ['no address', { ...KNOWN, url: undefined }, '{"version":"2"}', 0, 0],
  ['a browser', { ...KNOWN, isApp: false }, '{"version":"2"}', 0, 0],
])('25 minutes of watching for a new version, with %s', (_, { isApp, url }, text, reads, prompts) => {
  const get = vi.spyOn(HttpUtil, 'httpGet').mockImplementation((_, answer) => answer(text !== undefined, text))
  const open = vi.spyOn(UIManager, 'openWin').mockImplementation(() => {})
  Object.assign(loadingData, { remoteVersionUrl: url, remoteVer: '1' })
  Object.assign(loadingCtrl, { checking: false, checkStart: false })
  const native = isApp ? ScriptedNative.install() : undefined
  loadingCtrl.startCheckUpdateTimer()
  native?.uninstall()

  TimerManager.init()
  loadingCtrl.init()
  for (let second = 0; second < 1500; second++) TimerManager.doUpdate(1)
  expect([get.mock.calls.length, open.mock.calls.length]).toEqual([reads, prompts])
})
