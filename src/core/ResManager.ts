/** Loads all that is not code, keeps it while it is used and for a while after, and then lets it go. */
import { type Asset, type AssetClass, guarded, type JsonAsset, type TileMapAsset } from '../engine/index.ts'
import { hooks } from '../gui/index.ts'
import { AssetCache, type OnAsset } from './resources/AssetCache.ts'
import { GameData } from './resources/GameData.ts'
import { loadTogether, type OnProgress } from './resources/loadTogether.ts'
import { PackageLoader } from './resources/PackageLoader.ts'
import { PackageUsers } from './resources/PackageUsers.ts'
import { ResType } from './resources/ResType.ts'
import { resTypeOf } from './resources/resTypeOf.ts'

export { ResType }

class ResourceManager {
  private readonly cache = new AssetCache()
  private readonly data = new GameData()
  private readonly users = new PackageUsers()
  private readonly packages = new PackageLoader(this.users)

  /** All that is loaded stays. */
  init() {
    this.cache.init()
    hooks.creatingByName = (address, pack) => this.users.addView(address, pack)
    hooks.destroyed = component => this.users.removeView(component.address)
    Object.assign(globalThis, { resMgr: this })
  }

  /** Data only: screens, tables and map. It completes also when some of it has failed. */
  preloadAllRes<Target>(callback: (this: Target) => void, target?: Target, progress?: OnProgress) {
    const loads = [
      (report: OnProgress) => this.packages.preload(report),
      (report: OnProgress) => this.data.loadTables(report),
      (report: OnProgress) => this.data.loadMap(report),
    ]
    loadTogether(loads, progress).then(() => guarded(() => callback.call(target as Target)))
  }

  /** By name or address, with pictures and dependencies. It calls back at once if all is there, and after a failure too. */
  loadPackage(url: string, callback: () => void) {
    this.packages.load(url, callback)
  }

  /** What the preload has fetched. */
  getRes(path: `json/${string}`): JsonAsset | null
  getRes(path: `tilemap/${string}`): TileMapAsset | null
  getRes(path: string): JsonAsset | TileMapAsset | null | undefined
  getRes(path: string) {
    return this.data.get(path)
  }

  releaseJsonRes(path: string) {
    this.data.releaseTable(path)
  }

  /** It never answers inside the call. To keep the asset, give it to a component or add a reference. */
  loadRes<Kind extends Asset>(path: string, assetClass: AssetClass<Kind>, callback: OnAsset<Kind>) {
    this.cache.load(path, assetClass, callback as OnAsset<Asset>)
  }

  getCacheRes(path: string, type: ResType) {
    return this.cache.get(path, type) ?? null
  }

  getResType(path: string, assetClass: AssetClass<Asset>) {
    return resTypeOf(path, assetClass)
  }

  /** Lets go of packages that nobody has used for an hour, and of assets after five minutes. */
  clearCache() {
    this.users.removeUnusedPackages()
    this.cache.releaseUnused()
  }

  /** For the console: by kind, the cached assets that were last let go more than `seconds` ago, oldest first. */
  showLeakAssets(seconds: number) {
    const entries = this.cache.olderThan(seconds * 1000).sort((a, b) => a.asset.modify_time - b.asset.modify_time)
    const byKind = new Map<string, typeof entries>()
    for (const entry of entries) byKind.set(ResType[entry.type], [...(byKind.get(ResType[entry.type]) ?? []), entry])
    return byKind
  }

  /** For the console: the records of the loaded packages, and the same by the address of each counted view. */
  showLeakPkgs() {
    return [this.users.ofLoadedPackages, this.users.byAddress] as const
  }
}

export const ResManager = new ResourceManager()
