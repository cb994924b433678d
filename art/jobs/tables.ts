/** The tables that the client reads: one file each and one with all. One job, since they are worked out together. */
import { TABLE_BUNDLE } from '../../src/core/resources/TABLE_BUNDLE.ts'
import { forClient } from '../../tables/forClient.ts'
import { schema } from '../../tables/schema.ts'
import type { Job } from '../baking/Job.ts'

const pathOf = (name: string) => `json/${name}`

const tablesJob: Job = {
  assets: Object.fromEntries([...Object.keys(schema).map(pathOf), TABLE_BUNDLE].map(path => [path, { kind: 'json' }])),
  async draw() {
    // The rows are worked out while their modules load, which listing the jobs should not wait for.
    const { allTables } = await import('../../tables/allTables.ts')
    const tables = Object.fromEntries(Object.entries(forClient(allTables)).map(([name, rows]) => [pathOf(name), rows]))
    const files = Object.fromEntries(
      Object.entries({ ...tables, [TABLE_BUNDLE]: tables }).map(([path, data]) => [
        `${path}.json`,
        JSON.stringify(data),
      ]),
    )
    return { fingerprint: JSON.stringify(files), bake: () => files }
  },
}

export const jobs: Job[] = [tablesJob]
