/** Loads packages of screens: the data of all before the login, the pictures of each when a window needs them. */
import { guarded } from '../../engine/index.ts'
import { Packages } from '../../gui/index.ts'
import { BUILT_PACKAGES } from '../../ui/BUILT_PACKAGES.ts'
import { Log } from '../Log.ts'
import type { OnProgress } from './loadTogether.ts'
import { logLoadError } from './logLoadError.ts'
import { PACKAGE_NAMES } from './PACKAGE_NAMES.ts'
import type { PackageUsers } from './PackageUsers.ts'

const ID_LENGTH = 8

export class PackageLoader {
  constructor(private readonly users: PackageUsers) {}

  async preload(report: OnProgress) {
    let done = 0
    report(done, PACKAGE_NAMES.length)
    Packages.fetchAll().catch(logLoadError)
    const loads = PACKAGE_NAMES.map(async name => {
      await this.preloadOne(name)
      report(++done, PACKAGE_NAMES.length)
    })
    await Promise.all(loads)
  }

  load(url: string, callback: () => void) {
    const name = this.nameIn(url)
    if (isComplete(name)) {
      this.users.addPackage(Packages.get(name)!)
      callback()
    } else {
      this.loadWhole(name)
        .catch(logLoadError)
        .then(() => guarded(callback))
    }
  }

  private async preloadOne(name: string) {
    this.users.recordOf(name)
    if (hasNoScreens(name)) return
    try {
      const pack = await Packages.load(name)
      Log.d(name, pack.dependencies)
      this.users.addPackage(pack, { listed: true })
    } catch (error) {
      this.users.records.delete(name)
      logLoadError(error as Error)
    }
  }

  private async loadWhole(name: string) {
    if (hasNoScreens(name)) return
    const names = new Set([name])
    for (const next of names) {
      const pack = await Packages.load(next)
      this.users.addPackage(pack)
      for (const dependency of pack.dependencies) names.add(dependency)
    }
    await Packages.loadWhole(name)
  }

  /** Of "Common", "ui://Common/NotifyWin", or "ui://" + the package's id + a name. */
  private nameIn(url: string) {
    const address = url.split('//')[1]
    if (address === undefined) return url
    if (address.includes('/') || address.length <= ID_LENGTH) return address.split('/')[0]
    const id = address.slice(0, ID_LENGTH)
    return [...this.users.records.values()].find(record => record.id === id)?.name ?? address
  }
}

const hasNoScreens = (name: string) => PACKAGE_NAMES.includes(name) && !BUILT_PACKAGES.includes(name)

/** Whether its data and pictures are there, and those of all that it depends on. */
function isComplete(name: string) {
  const names = new Set([name])
  for (const next of names) {
    const pack = Packages.get(next)
    if (!pack || (pack.hasPictures && !pack.atlas)) return false
    for (const dependency of pack.dependencies) names.add(dependency)
  }
  return true
}
