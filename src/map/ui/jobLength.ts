/** The seconds that a job takes from beginning to end, with those that were sped up. */
export const jobLength = (job: { startTime: number; endTime: number; accelerateTime: number }) =>
  job.endTime - job.startTime + job.accelerateTime
