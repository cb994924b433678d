/** The tables that the client reads: one file each, one job for all, since they are worked out together. */
import { forClient } from '../../tables/forClient.ts'
import { schema } from '../../tables/schema.ts'
import type { Job } from '../baking/Job.ts'

const tablesJob: Job = {
  assets: Object.fromEntries(Object.keys(schema).map(name => [`json/${name}`, { kind: 'json' }])),
  async draw() {
    // The rows are worked out while their modules load, which listing the jobs should not wait for.
    const { allTables } = await import('../../tables/allTables.ts')
    const files = Object.fromEntries(
      Object.entries(forClient(allTables)).map(([name, table]) => [`json/${name}.json`, JSON.stringify(table)]),
    )
    return { fingerprint: JSON.stringify(files), bake: () => files }
  },
}

export const jobs: Job[] = [tablesJob]
