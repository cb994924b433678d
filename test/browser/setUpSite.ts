/** Starts the one development site that all browser tests share. */
import type { TestProject } from 'vitest/node'
import { startTrialSite } from '../../tools/site/startSite.ts'

declare module 'vitest' {
  interface ProvidedContext {
    site: string
  }
}

export default async function setUpSite(project: TestProject) {
  const site = await startTrialSite({ development: true })
  project.provide('site', site.address)
  return site.close
}
