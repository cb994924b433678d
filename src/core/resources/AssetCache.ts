/** Holds one reference on each asset that was loaded on demand, until nobody has wanted it for five minutes. */
import { type Asset, type AssetClass, Assets, guarded } from '../../engine/index.ts'
import { Log } from '../Log.ts'
import { TimerManager } from '../TimerManager.ts'
import { logLoadError } from './logLoadError.ts'
import { ResType } from './ResType.ts'
import { resTypeOf } from './resTypeOf.ts'

const KEPT_FOR = 5 * 60_000

export type OnAsset<Kind extends Asset> = (error: Error | null, asset?: Kind) => void

interface CacheEntry {
  type: ResType
  path: string
  asset: Asset
}

export class AssetCache {
  private readonly entries = new Map<string, CacheEntry>()
  private readonly waiting = new Map<string, OnAsset<Asset>[]>()
  /** Found in the cache, and due at the next tick. */
  private readonly promised = new Set<{ asset: Asset }>()
  /** A missing picture is asked for by every row of a list, but logged once. */
  private readonly failed = new Set<string>()

  /** The reset of the timers has dropped what was promised. */
  init() {
    this.promised.clear()
    this.failed.clear()
  }

  get(path: string, type: ResType) {
    const entry = this.entries.get(path)
    return entry?.type === type ? entry.asset : undefined
  }

  load(path: string, assetClass: AssetClass<Asset>, callback: OnAsset<Asset>) {
    const type = resTypeOf(path, assetClass)
    if (type === ResType.None) return Log.e(`${path}不支持动态加载!`)
    const cached = this.get(path, type)
    if (cached) return this.handOutNextTick(cached, callback)
    if (this.waiting.has(path)) return void this.waiting.get(path)!.push(callback)

    this.waiting.set(path, [callback])
    Assets.load(path, assetClass).then(
      asset => this.arrive({ type, path, asset }),
      error => this.fail(path, error),
    )
  }

  olderThan(milliseconds: number) {
    const limit = Date.now() - milliseconds
    return [...this.entries.values()].filter(({ asset }) => asset.modify_time < limit)
  }

  releaseUnused() {
    const promised = new Set([...this.promised].map(({ asset }) => asset))
    for (const { path, asset } of this.olderThan(KEPT_FOR).reverse()) {
      if (asset.refCount !== 1 || promised.has(asset)) continue
      asset.decRef()
      this.entries.delete(path)
      Log.d(`release asset ${path}`)
    }
  }

  private handOutNextTick(asset: Asset, callback: OnAsset<Asset>) {
    const promise = { asset }
    this.promised.add(promise)
    TimerManager.scheduleOnceByFrame(() => {
      this.promised.delete(promise)
      callback(null, asset)
    }, promise)
  }

  private arrive(entry: CacheEntry) {
    const { path, asset } = entry
    this.failed.delete(path)
    if (asset.refCount === 0) {
      asset.addRef().modify_time = Date.now()
      this.entries.set(path, entry)
    } else if (!path.endsWith('/list_bg')) {
      // A prefab or a screen has loaded it past the cache, and decides how long it lives.
      Log.d('资源加载初始引用计数不为零!!!', path, asset)
    }
    this.answer(path, null, asset)
  }

  private fail(path: string, error: Error) {
    if (!this.failed.has(path)) logLoadError(error)
    this.failed.add(path)
    this.answer(path, error)
  }

  private answer(path: string, error: Error | null, asset?: Asset) {
    const callbacks = this.waiting.get(path)!
    // Before the callbacks: one of them may try again.
    this.waiting.delete(path)
    for (const callback of callbacks) guarded(() => callback(error, asset))
  }
}
