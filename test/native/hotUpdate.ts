/** The script of an update service. An update has two files; one that fails has got the first. */
import type { UpdateEvent, UpdateStatus } from '../../src/native/HotUpdate.ts'
import type { CallBack, Script } from './ScriptedNative.ts'

export function hotUpdate({
  found = 'newVersionFound' as UpdateEvent['event'],
  getsReady = true,
  bytes = 700 * 1024,
  failures = 0,
  version = '0.12.0',
  versionUrl = 'https://update.example/version.json',
} = {}): Script {
  const status: UpdateStatus = {
    state: 'idle',
    downloadedBytes: 0,
    totalBytes: bytes,
    downloadedFiles: 0,
    totalFiles: 2,
    version,
    versionUrl,
  }

  function download(_: string, callBack: CallBack) {
    const fails = failures-- > 0
    const downloadedFiles = fails ? 1 : 2
    Object.assign(status, { state: 'updating', downloadedFiles, downloadedBytes: (bytes * downloadedFiles) / 2 })
    callBack('update.event', { event: 'progression' })
    callBack('update.event', fails ? { event: 'failed', message: 'The line is dead.' } : { event: 'finished' })
  }

  return {
    'update.create': '',
    'update.check': (_, callBack) => callBack('update.event', { event: found }),
    'update.prepare': () => {
      if (getsReady) status.state = 'readyToUpdate'
    },
    'update.status': () => status,
    'update.start': download,
    'update.retry': download,
  }
}
