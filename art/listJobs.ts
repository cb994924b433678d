/** The jobs of all modules of `art/jobs/`. */
import { readdirSync } from 'node:fs'
import type { Job } from './baking/Job.ts'

export async function listJobs(): Promise<Job[]> {
  const folder = new URL('./jobs/', import.meta.url)
  const files = readdirSync(folder).filter(file => /^\w+\.ts$/.test(file))
  const groups: { jobs: Job[] }[] = await Promise.all(files.map(file => import(`./jobs/${file.slice(0, -3)}.ts`)))
  return groups.flatMap(group => group.jobs)
}
