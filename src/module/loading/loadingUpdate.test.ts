import { afterEach, expect, test, vi } from 'vitest'
import { ScriptedNative } from '../../../test/native/ScriptedNative.ts'
import { Scripts } from '../../../test/native/Scripts.ts'
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { loadingData } from './loadingData.ts'
import { loadingUpdate } from './loadingUpdate.ts'

let native: ScriptedNative

function updaterWith(service: Parameters<typeof Scripts.hotUpdate>[0]) {
  native = ScriptedNative.install(Scripts.hotUpdate(service))
  return new loadingUpdate(() => {})
}

afterEach(() => {
  native.uninstall()
  BridgeMgr.cleanEvent()
  loadingData.remoteVer = undefined
})

test.each([
  [{ found: 'newVersionFound' }, undefined, true],
  [{ found: 'alreadyUpToDate' }, undefined, false],
  [{ found: 'finished' }, undefined, false],
  [{ found: 'noLocalManifest' }, 'No local manifest, hot update skipped.', false],
  [{ found: 'manifestDownloadFailed' }, 'The manifest could not be read, hot update skipped.', false],
  [{ found: 'manifestParseFailed' }, 'The manifest could not be read, hot update skipped.', false],
  [{ found: 'failed' }, 'Update failed. ', false],
  [{ getsReady: false }, 'The update could not be prepared, hot update skipped.', false],
] as const)('every check ends, and only a good one tells the remote version: %o', (service, message, needed) => {
  const outcomes: unknown[] = []
  updaterWith(service).checkUpdate((error, needUpdate) => outcomes.push([error?.message, needUpdate]))
  expect(outcomes).toEqual([[message, needed]])
  expect(loadingData.remoteVer).toBe(message ? undefined : '0.12.0')
})

test('one thing runs at a time, and nothing is fetched that no check has asked for', () => {
  const updater = updaterWith({})
  const [heard, unheard] = [vi.fn(), vi.fn()]
  native.late = true
  updater.update(unheard)
  updater.retry()
  updater.checkUpdate(heard)
  updater.checkUpdate(unheard)
  native.release()
  updater.update(heard)
  updater.update(unheard)
  updater.checkUpdate(unheard)
  updater.retry()
  native.release()
  native.callBack('update.event', { event: 'failed' })
  const asked = native.calls.map(call => call.name).filter(name => /check|start|retry/.test(name))
  expect(asked).toEqual(['update.check', 'update.start'])
  expect(heard.mock.calls).toEqual([
    [null, true],
    [null, true],
  ])
  expect(unheard).not.toHaveBeenCalled()
})

test.each([
  [0, '0KB'],
  [1000, '0.97KB'],
  [700 * 1024, '700KB'],
  [2 ** 20, '1MB'],
  [12.349 * 2 ** 20, '12.34MB'],
])('%d bytes are offered as %s', (bytes, text) => {
  expect(updaterWith({ bytes }).getTotalSizeStr()).toBe(text)
})
