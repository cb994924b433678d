/** Loads assets by path, once each, and frees those that nobody holds any more. */
import type { Catalog, CatalogEntry } from '../formats/Catalog.ts'
import { guarded } from '../scene/guarded.ts'
import { type Asset, type AssetClass, unusedAssets } from './Asset.ts'
import { AssetError } from './AssetError.ts'

class AssetStore {
  /** Tests may set their own. */
  catalog: Catalog = {}
  /** Pictures that are asked for while it is set are fetched, but unpacked only when they are drawn. */
  loadsAhead = false
  private readonly loaded = new Map<string, Asset>()
  private readonly loading = new Map<string, Promise<Asset>>()
  /** Asked for a moment ago: the caller has not had its turn to take a reference. */
  private readonly promised = new Set<string>()

  async loadCatalog() {
    this.catalog = await this.fetchJson<Catalog>('catalog.json')
  }

  has(path: string) {
    return Object.hasOwn(this.catalog, path)
  }

  /** The paths that begin with `prefix`. */
  list(prefix: string) {
    return Object.keys(this.catalog).filter(path => path.startsWith(prefix))
  }

  /** What the catalog says of a path. It throws unless that is an asset of this kind. */
  entry<Kind extends CatalogEntry['kind']>(path: string, kind: Kind) {
    if (!this.has(path)) throw new AssetError(path, 'there is no such asset')
    const entry = this.catalog[path]
    if (entry.kind !== kind) throw new AssetError(path, `its kind is ${entry.kind}, not ${kind}`)
    return entry as CatalogEntry & { kind: Kind }
  }

  /** The address of a file among the assets. */
  url(file: string) {
    return `${import.meta.env.BASE_URL}assets/${file.split('/').map(encodeURIComponent).join('/')}`
  }

  async fetch(file: string) {
    const response = await fetch(this.url(file)).catch(error => {
      throw new AssetError(file, 'the server cannot be reached', error)
    })
    if (!response.ok) throw new AssetError(file, `the server answers ${response.status}`)
    return response
  }

  async fetchJson<Data>(file: string): Promise<Data> {
    return (await this.fetch(file)).json().catch(error => {
      throw new AssetError(file, 'the file is damaged', error)
    })
  }

  /** Nothing is on its way. */
  get isIdle() {
    return this.loading.size === 0
  }

  get<Kind extends Asset>(path: string, kind: AssetClass<Kind>) {
    const asset = this.loaded.get(path)
    return asset && isOfKind(asset, kind) ? asset : undefined
  }

  /** It comes without a reference: call `addRef` before the next `await`. A load that failed can be tried again. */
  async load<Kind extends Asset>(path: string, kind: AssetClass<Kind>): Promise<Kind> {
    this.promised.add(path)
    queueMicrotask(() => this.promised.delete(path))
    const asset = this.loaded.get(path) ?? (await (this.loading.get(path) ?? this.begin(path, kind)))
    if (!isOfKind(asset, kind)) throw new AssetError(path, 'it is loaded as another kind of asset')
    return asset
  }

  /** Keeps the first while the last are on their way. If one fails, the others are let go. */
  async loadAll<Kind extends Asset>(paths: string[], kind: AssetClass<Kind>) {
    const held: Kind[] = []
    const loads = paths.map(async path => {
      const asset = await this.load(path, kind)
      held.push(asset.addRef())
      return asset
    })
    await Promise.allSettled(loads)
    for (const asset of held) asset.decRef()
    if (held.length === paths.length) for (const asset of held) unusedAssets.delete(asset)
    return Promise.all(loads)
  }

  /** For the engine, at the end of a frame: by then nothing draws them. */
  freeUnused() {
    for (const asset of unusedAssets) {
      if (this.promised.has(asset.path)) continue
      unusedAssets.delete(asset)
      if (this.loaded.get(asset.path) === asset) this.loaded.delete(asset.path)
      guarded(asset.dispose, asset)
    }
  }

  private begin(path: string, kind: AssetClass<Asset>) {
    const loading = this.read(path, kind).finally(() => this.loading.delete(path))
    this.loading.set(path, loading)
    return loading
  }

  private async read(path: string, kind: AssetClass<Asset>) {
    try {
      const asset = await kind.load(path)
      this.loaded.set(path, asset)
      return asset
    } catch (error) {
      throw error instanceof AssetError ? error : new AssetError(path, `its content is damaged (${error})`, error)
    }
  }
}

const isOfKind = <Kind extends Asset>(asset: Asset, kind: AssetClass<Kind>): asset is Kind =>
  Object.prototype.isPrototypeOf.call(kind.prototype, asset)

export const Assets = new AssetStore()
