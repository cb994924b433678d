/** Every asset that the jobs make, without drawing any. */
import type { Catalog } from '../src/engine/formats/Catalog.ts'
import { listJobs } from './listJobs.ts'

export const listAssets = async (): Promise<Catalog> => Object.assign({}, ...(await listJobs()).map(job => job.assets))
