/** Starts the one development site that all browser tests share. */
import type { TestProject } from 'vitest/node'
import { startTrialSite } from '../../tools/site/startSite.ts'

declare module 'vitest' {
  interface ProvidedContext {
    site: string
  }
}

export default async function setUpSite(project: TestProject) {
  // A slow hash takes seconds on a busy machine, and the game doesn't wait for an answer as long as that.
  const site = await startTrialSite({ development: true, passwordCost: 4 })
  project.provide('site', site.address)
  return site.close
}
