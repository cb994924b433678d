/** What the baker's workers do. */
import { pathToFileURL } from 'node:url'
import type { Job } from '../../art/baking/Job.ts'
import { hashOf } from '../common/files.ts'
import { Shelf } from './Shelf.ts'

export interface Order {
  module: string
  /** A job goes by the path of its first asset. */
  name: string
  folder: string
  /** Hashes of the module's sources, and of the code that turns drawings into files. */
  sources: string
  method: string
}

const load = (module: string): Promise<{ jobs: Job[]; reads?: string[] }> => import(pathToFileURL(module).href)

export async function list(module: string) {
  const { jobs, reads = [] } = await load(module)
  return { reads, jobs: jobs.map(job => job.assets) }
}

export async function bake({ module, name, folder, sources, method }: Order) {
  const { jobs } = await load(module)
  const draft = await jobs.find(job => name in job.assets)!.draw()
  const fingerprint = hashOf(method, draft.fingerprint ?? sources)
  const shelf = new Shelf(folder)
  const kept = shelf.find(name)
  if (kept?.fingerprint === fingerprint) shelf.confirm(name, { ...kept, sources })
  else shelf.put(name, { sources, fingerprint }, await draft.bake())
}
