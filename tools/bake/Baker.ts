/** Makes an asset's files when they are first needed, and keeps them while their drawing stays the same. */
import { basename } from 'node:path'
import type { Catalog } from '../../src/engine/formats/Catalog.ts'
import { inProject, modulesIn, readStamp, writeWhole } from '../common/files.ts'
import { Sources } from '../common/Sources.ts'
import { Ovens } from './Ovens.ts'
import type { Order } from './oven.ts'
import { Shelf } from './Shelf.ts'

interface Listing {
  sources: string
  reads: string[]
  jobs: Catalog[]
}

interface Entry {
  order: Order
  done?: Promise<void>
}

/** It sees the sources as they were when it was made; after an edit, make a new one. */
export class Baker {
  readonly catalog: Catalog = {}
  /** Modules whose jobs could not be listed; the other assets can be had all the same. */
  readonly mistakes: string[] = []
  /** `catalog` and `mistakes` are complete. */
  readonly listed: Promise<unknown>

  private readonly shelf: Shelf
  private readonly ovens = new Ovens()
  private readonly sources = new Sources()
  private readonly entries = new Map<string, Entry>()

  constructor(
    jobsFolder = inProject('art/jobs'),
    readonly folder = inProject('art/baked'),
  ) {
    this.shelf = new Shelf(folder)
    const list = (module: string) =>
      this.addJobs(module).catch(error => this.mistakes.push(`${basename(module)}: ${error.message}`))
    this.listed = Promise.all(modulesIn(jobsFolder).map(list))
  }

  /** Resolves when the asset's files are there and up to date; at once for a path that no job makes. */
  bake(path: string, { urgent = true } = {}) {
    const entry = this.entries.get(path)
    if (!entry) return Promise.resolve()
    if (urgent) this.ovens.hurry(entry.order.name)
    entry.done ??= this.bakeIfChanged(entry, urgent)
    return entry.done
  }

  /** The files of the job that made the asset. */
  filesOf(path: string) {
    return this.shelf.find(this.entries.get(path)!.order.name)?.files ?? []
  }

  get isClosed() {
    return this.ovens.isClosed
  }

  close() {
    this.ovens.close()
  }

  private async addJobs(module: string) {
    const { sources, jobs } = await this.listJobs(module)
    const method = this.sources.hash(inProject('art/baking/packAtlas.ts'))
    for (const assets of jobs) {
      const paths = Object.keys(assets)
      const twice = paths.find(path => this.entries.has(path))
      if (twice) throw new Error(`${twice} is made by two jobs`)
      const entry = { order: { module, name: paths[0], folder: this.folder, sources, method } }
      for (const path of paths) this.entries.set(path, entry)
      Object.assign(this.catalog, assets)
    }
  }

  private async listJobs(module: string): Promise<Listing> {
    const noteFile = this.shelf.noteFile(basename(module))
    const last = readStamp<Listing>(noteFile)
    if (last && last.sources === this.sources.hash(module, last.reads)) return last

    const { reads, jobs } = await this.ovens.run(module, true, oven => oven.call('list', module))
    const listing = { sources: this.sources.hash(module, reads), reads, jobs }
    writeWhole(noteFile, JSON.stringify(listing))
    return listing
  }

  private async bakeIfChanged(entry: Entry, urgent: boolean) {
    const { order } = entry
    if (this.shelf.find(order.name)?.sources === order.sources) return
    await this.ovens
      .run(order.name, urgent, oven => oven.call('bake', order))
      .catch(error => {
        entry.done = undefined
        throw new Error(`${order.name} could not be baked: ${error.message}`)
      })
  }
}
