/** The village's land: the tile map, and the atlases of what stands and lies on it. */
import { atlasJob } from '../baking/atlasJob.ts'
import type { Job } from '../baking/Job.ts'
import { SCENERY_ATLASES } from '../map/SCENERY_ATLASES.ts'

const MAP = 'tilemap/map'

const mapJob: Job = {
  assets: { [MAP]: { kind: 'tilemap' } },
  async draw() {
    // The land is worked out while its modules load, which listing the jobs should not wait for.
    const { draftMap } = await import('../map/draftMap.ts')
    return draftMap(MAP, Object.keys(SCENERY_ATLASES))
  },
}

const sceneryJobs = Object.entries(SCENERY_ATLASES).map(([path, pictures]) =>
  atlasJob(path, () => Object.fromEntries(Object.entries(pictures).map(([name, draw]) => [name, draw()]))),
)

export const jobs: Job[] = [mapJob, ...sceneryJobs]
