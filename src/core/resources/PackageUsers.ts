/** Counts who uses each package of screens, and removes those that nobody has used for an hour. */
import { type Package, Packages } from '../../gui/index.ts'
import { Log } from '../Log.ts'

const KEPT_FOR = 60 * 60_000

export interface PackageRecord {
  /** Living views that were created by name, and loaded packages that depend on it. */
  ref: number
  name: string
  /** Empty until it has loaded. */
  id: string
  /** Who the users are: the packages that the preload has found, and an address for each view. */
  list: string[]
  modifyTime: number
}

export class PackageUsers {
  readonly records = new Map<string, PackageRecord>()
  /** Only the addresses that stand in a record's `list`. */
  readonly byAddress = new Map<string, PackageRecord>()
  /** Two windows may wait for one package, which uses its dependencies once all the same. */
  private readonly counted = new WeakSet<Package>()

  get ofLoadedPackages() {
    return [...this.records.values()].filter(({ name }) => Packages.get(name))
  }

  recordOf(name: string) {
    if (!this.records.has(name)) this.records.set(name, { ref: 0, name, id: '', list: [], modifyTime: Date.now() })
    return this.records.get(name)!
  }

  /** A loaded package is wanted now. With `listed`, its dependencies note its name. */
  addPackage(pack: Package, { listed = false } = {}) {
    Object.assign(this.recordOf(pack.name), { id: pack.id, modifyTime: Date.now() })
    if (this.counted.has(pack)) return
    this.counted.add(pack)
    for (const name of pack.dependencies) {
      const dependency = this.recordOf(name)
      if (listed) dependency.list.push(pack.name)
      addUser(dependency)
    }
  }

  addView(address: string, pack: string) {
    const record = this.recordOf(pack)
    this.byAddress.set(address, record)
    record.list.push(address)
    record.modifyTime = Date.now()
    addUser(record)
  }

  removeView(address: string) {
    const record = this.byAddress.get(address)
    if (!record) return
    record.modifyTime = Date.now()
    removeUser(record, address)
    if (!record.list.includes(address)) this.byAddress.delete(address)
  }

  removeUnusedPackages() {
    for (const { name, ref, modifyTime } of this.records.values()) {
      const pack = Packages.get(name)
      // `ref` misses views that were made by address, and their end can even take it to 0 under an open window.
      if (!pack || ref > 0 || pack.liveViews > 0 || Date.now() - modifyTime <= KEPT_FOR) continue
      if (this.counted.has(pack)) for (const other of pack.dependencies) removeUser(this.recordOf(other), name)
      Packages.remove(name)
      Log.d('clearPkg', name)
    }
  }
}

function addUser(record: PackageRecord) {
  record.ref++
  Log.d(`pkg ${record.name} add ref: ${record.ref}`)
}

function removeUser(record: PackageRecord, user: string) {
  const index = record.list.indexOf(user)
  if (index >= 0) record.list.splice(index, 1)
  record.ref = Math.max(0, record.ref - 1)
  Log.d(`pkg ${record.name} dec ref: ${record.ref}`)
}
