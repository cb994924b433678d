/** What the page and the app's update service tell each other; `docs/native.md` has the handlers. */

/** The payload of `update.create`. */
export interface UpdateSettings {
  manifest: string
  /** A folder under the app's writable path. */
  storage: string
  /** Downloads at once. */
  concurrency: number
}

/** The answer of `update.status`. */
export interface UpdateStatus {
  state: 'idle' | 'readyToUpdate' | 'updating'
  downloadedBytes: number
  totalBytes: number
  downloadedFiles: number
  totalFiles: number
  /** Of the remote manifest, once it has been read. */
  version?: string
  versionUrl?: string
}

/** The payload of the callback `update.event`. */
export interface UpdateEvent {
  event:
    | 'noLocalManifest'
    | 'manifestDownloadFailed'
    | 'manifestParseFailed'
    | 'newVersionFound'
    | 'alreadyUpToDate'
    | 'progression'
    | 'finished'
    | 'failed'
  message?: string
}
