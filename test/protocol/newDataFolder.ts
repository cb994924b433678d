/** An empty folder that is deleted after the running test. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'

export function newDataFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'village-'))
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }))
  return folder
}
