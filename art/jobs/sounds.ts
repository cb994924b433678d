/** Everything that is composed. Which key of the game plays which file stands in the `Sound` table. */
import type { Job } from '../baking/Job.ts'
import { EFFECTS } from '../sound/effects/EFFECTS.ts'
import { MUSIC } from '../sound/music/MUSIC.ts'
import { soundJob } from '../sound/soundJob.ts'

export const jobs: Job[] = [
  ...Object.keys(MUSIC).map(file => soundJob(file, { loops: true })),
  ...Object.entries(EFFECTS).map(([file, { loops }]) => soundJob(file, { loops })),
]
