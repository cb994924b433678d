/** Checks for an update and runs it, through the app's update service. Without one there never is an update. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { Log } from '../../core/Log.ts'
import { Platform } from '../../engine/index.ts'
import type { UpdateEvent, UpdateSettings, UpdateStatus } from '../../native/HotUpdate.ts'
import { loadingData } from './loadingData.ts'

/** `yes`: an update is needed, or it has succeeded. */
type Outcome = (error: Error | null, yes: boolean) => void

/**
 * Runs an update in two phases, a check and then the update itself. Commands go out through
 * `BridgeMgr`, and the answers come back as events into `onEventCallback`, which ends the check,
 * ends the update or passes progress on. `update` does nothing until a check has ended with an
 * update needed. Sizes and file counts are not kept here but read from the service's status on
 * each request.
 */
const MEGABYTE = 1024 * 1024
/**
 * Fills fields that a status lacks and stands in for one that cannot be read. Its state is neither
 * `readyToUpdate` nor `updating`, so an unreadable status ends a check with an error and reports
 * no progress.
 */
const NO_STATUS: UpdateStatus = { state: 'idle', downloadedBytes: 0, totalBytes: 0, downloadedFiles: 0, totalFiles: 0 }

export class loadingUpdate {
  private readonly hasService = BridgeMgr.hasHandler('update.check')
  private _checking = false
  private _updating = false
  private _needUpdate = false
  private onChecked?: Outcome
  /** Kept after a failure: it also hears how every retry ends. */
  private onUpdated?: Outcome

  constructor(private readonly onProgress: (filesDone: number, files: number) => void) {
    if (!this.hasService) return
    const concurrency = Platform.isAndroid ? 4 : 8
    const settings: UpdateSettings = { manifest: 'assets/release.manifest', storage: 'update', concurrency }
    BridgeMgr.callHandler('update.create', JSON.stringify(settings))
    BridgeMgr.regEvent('update.event', this.onEventCallback, this, true)
  }

  get checking() {
    return this._checking
  }

  get updating() {
    return this._updating
  }

  get needUpdate() {
    return this._needUpdate
  }

  /**
   * A call during a check or an update is dropped, and its callback is never called.
   */
  checkUpdate(callback: Outcome) {
    if (!this.hasService) return callback(null, false)
    if (this._checking || this._updating) return
    Log.log('check update')
    this.onChecked = callback
    // Set before the handler is called, because `endCheck` ignores any answer that finds this flag
    // down.
    this._checking = true
    BridgeMgr.callHandler('update.check')
  }

  update(callback: Outcome) {
    if (!this.hasService) return callback(null, false)
    if (!this.canUpdate) return
    Log.log('start update')
    this.onUpdated = callback
    this._updating = true
    BridgeMgr.callHandler('update.start')
  }

  retry() {
    // A failed update leaves `_needUpdate` true and `_updating` false, so the guard lets a retry
    // through.
    if (this.canUpdate) BridgeMgr.callHandler('update.retry')
  }

  getTotalSize() {
    return this.status.totalBytes
  }

  getTotalFiles() {
    return this.status.totalFiles
  }

  getTotalSizeStr() {
    return this.formatSize(this.getTotalSize() / MEGABYTE)
  }

  getDownloadedSizeStr() {
    return this.formatSize(this.status.downloadedBytes / MEGABYTE)
  }

  formatSize(megabytes: number) {
    // Rounds down to two decimals: 0.5 gives 512KB, 1.239 gives 1.23MB, and exactly 1 is already
    // shown as 1MB.
    const [size, unit] = megabytes < 1 ? [megabytes * 1024, 'KB'] : [megabytes, 'MB']
    return `${Math.floor(size * 100) / 100}${unit}`
  }

  onEventCallback({ event, message = '' }: UpdateEvent) {
    switch (event) {
      case 'noLocalManifest':
        return this.endCheck(new Error('No local manifest, hot update skipped.'))
      case 'manifestDownloadFailed':
      case 'manifestParseFailed':
        return this.endCheck(new Error('The manifest could not be read, hot update skipped.'))
      case 'newVersionFound':
        return this.prepare()
      case 'alreadyUpToDate':
        return this.endCheck(null)
      case 'progression':
        return this.tellProgress()
      case 'finished':
        return this.end(null)
      case 'failed':
        return this.end(new Error(`Update failed. ${message}`))
    }
  }

  private get canUpdate() {
    return this._needUpdate && !this._checking && !this._updating
  }

  private get status(): UpdateStatus {
    try {
      return { ...NO_STATUS, ...BridgeMgr.callHandlerJson<UpdateStatus>('update.status') }
    } catch {
      Log.w('The status of the update service cannot be read.')
      return NO_STATUS
    }
  }

  private prepare() {
    BridgeMgr.callHandler('update.prepare')
    // The state is read straight after the call, so the service must have finished preparing when
    // the call returns.
    if (this.status.state === 'readyToUpdate') this.endCheck(null, true)
    else this.endCheck(new Error('The update could not be prepared, hot update skipped.'))
  }

  private tellProgress() {
    const { state, downloadedFiles, totalFiles } = this.status
    if (state === 'updating') this.onProgress(downloadedFiles, totalFiles)
  }

  private end(error: Error | null) {
    // `finished` and `failed` may also arrive during the check; then they end the check, and
    // `onUpdated` is not called.
    if (this._checking) return this.endCheck(error)
    Log.log('update over')
    this._updating = false
    // Only a success removes the listener, since a retry reports through the same event.
    if (!error) BridgeMgr.delAllEvent(this)
    this.onUpdated?.(error, !error)
  }

  private endCheck(error: Error | null, needUpdate = false) {
    if (!this._checking) return
    this._checking = false
    this._needUpdate = needUpdate
    if (!error) {
      const { version, versionUrl } = this.status
      loadingData.remoteVer = version
      loadingData.remoteVersionUrl = versionUrl
    }
    // Comes last, so that the callback finds the check over and may call `update` at once.
    this.onChecked?.(error, needUpdate)
  }
}
