/** A site on any free port whose players are thrown away afterwards: for tests, pictures and measurements. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { startSite } from './startSite.ts'

export async function startTrialSite({ development }: { development: boolean }) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  const site = await startSite({ dataFolder, development })
  return { ...site, close: () => site.close().finally(() => rmSync(dataFolder, { recursive: true, force: true })) }
}
