/** The stage of the stories, loaded only while one is told. */
import type { Job } from '../baking/Job.ts'
import { pictureJob } from '../baking/pictureJob.ts'
import { FIELD } from '../stage/camera.ts'
import type { Hour } from '../stage/hours.ts'
import { stage } from '../stage/stage.ts'

/** It lies behind people, who are sharper. */
const SCALE = 0.9
const HOURS: Hour[] = ['day', 'evening']

export const jobs: Job[] = HOURS.map(hour =>
  pictureJob(`texture/stage/${hour}`, SCALE, () => ({ svg: stage(hour), field: FIELD })),
)
