/** The tables that the client reads: one file each and one with all. One job, since they are worked out together. */
import { TABLE_BUNDLE } from '../../src/core/resources/TABLE_BUNDLE.ts'
import { forClient } from '../../tables/forClient.ts'
import { schema } from '../../tables/schema.ts'
import type { Job } from '../baking/Job.ts'

const pathOf = (name: string) => `json/${name}`

const tablesJob: Job = {
  assets: {
    ...Object.fromEntries(Object.keys(schema).map(name => [pathOf(name), { kind: 'json' }])),
    [TABLE_BUNDLE]: { kind: 'files' },
  },
  async draw() {
    // The rows are worked out while their modules load, which listing the jobs should not wait for.
    const { allTables } = await import('../../tables/allTables.ts')
    const tables = Object.entries(forClient(allTables)).map(([name, rows]) => [pathOf(name), JSON.stringify(rows)])
    const files = {
      ...Object.fromEntries(tables.map(([path, text]) => [`${path}.json`, text])),
      [`${TABLE_BUNDLE}.txt`]: tables.flat().join('\n'),
    }
    return { fingerprint: JSON.stringify(files), bake: () => files }
  },
}

export const jobs: Job[] = [tablesJob]
