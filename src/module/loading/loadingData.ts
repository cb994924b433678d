/** What the check for an update has learnt of the newest version. It outlives a logout. */
class LoadingModel {
  remoteVersionUrl?: string
  remoteVer?: string

  init() {}

  addLoadStep() {}
}

export const loadingData = new LoadingModel()
