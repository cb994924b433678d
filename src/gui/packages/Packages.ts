/** The packages that are loaded. The data of a package is small and comes alone; its pictures come when needed. */
import { Assets, AtlasAsset } from '../../engine/index.ts'
import { addressOf, atlasOf, isAddress, partsOf } from '../shared/addresses.ts'
import type { PackageData, StylesData } from '../shared/data.ts'
import { Styles } from '../text/Styles.ts'

export interface Package extends PackageData {
  /** How many of its components exist now, however they were made. */
  liveViews: number
  atlas?: AtlasAsset
}

const ID_LENGTH = 8

class PackageStore {
  private readonly loaded = new Map<string, Package>()
  private readonly fetching = new Map<string, Promise<unknown>>()
  private bundle?: Promise<Record<string, unknown>>

  get all() {
    return [...this.loaded.values()]
  }

  get(name: string) {
    return this.loaded.get(name)
  }

  /** The data of all packages in one file, which saves a phone some eight round trips. What it lacks is fetched singly. */
  fetchAll() {
    this.bundle = Assets.fetchJson('ui/all.json')
    return this.bundle
  }

  /** Only its data, without its dependencies. That is enough to create components; their pictures follow. */
  async load(name: string): Promise<Package> {
    const known = this.get(name)
    if (known) return known

    const [data, styles] = await Promise.all([
      this.fetch<PackageData>(name),
      Styles.data ?? this.fetch<StylesData>('styles'),
    ])
    Styles.data = styles
    if (!this.loaded.has(name)) this.loaded.set(name, { ...data, liveViews: 0 })
    return this.get(name)!
  }

  /** The package keeps them until it is removed. */
  async loadPictures(name: string) {
    const atlas = await Assets.load(atlasOf(name), AtlasAsset)
    const pack = this.get(name)
    if (pack) pack.atlas ??= atlas.addRef()
    return atlas
  }

  /** Data and pictures of a package and of all that it depends on, so that a window appears complete. */
  async loadWhole(name: string) {
    const names = new Set([name])
    for (const next of names) for (const other of (await this.load(next)).dependencies) names.add(other)
    await Promise.all([...names].map(next => this.get(next)?.hasPictures && this.loadPictures(next)))
  }

  /** Views that exist keep their pictures, but lists among them can make no more rows. */
  remove(name: string) {
    this.get(name)?.atlas?.decRef()
    this.loaded.delete(name)
  }

  /** The usual form of an address that may also be written as "ui://" + package id + name. */
  resolve(address: string) {
    if (!isAddress(address)) throw new Error(`"${address}" is no address of a component or picture`)
    const [first, name] = partsOf(address)
    const pack = name ? undefined : this.all.find(({ id }) => first.startsWith(id))
    return pack ? addressOf(pack.name, first.slice(ID_LENGTH)) : address
  }

  componentAt(address: string) {
    const [pack, name] = partsOf(address)
    const data = this.get(pack)?.components[name]
    if (data) return data
    throw new Error(`There is no component "${address}"${this.get(pack) ? '' : ': its package is not loaded'}`)
  }

  /** One request for a file at a time. */
  private fetch<Data>(name: string) {
    const fetching = this.fetching.get(name) ?? this.fetchOne(name).finally(() => this.fetching.delete(name))
    this.fetching.set(name, fetching)
    return fetching as Promise<Data>
  }

  private async fetchOne(name: string) {
    const bundle = await this.bundle?.catch(() => undefined)
    return bundle?.[name] ?? Assets.fetchJson(`ui/${name}.json`)
  }
}

export const Packages = new PackageStore()
