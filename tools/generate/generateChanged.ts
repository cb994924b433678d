/** Runs, side by side, the generators whose sources have changed. */
import { existsSync, rmSync } from 'node:fs'
import { basename } from 'node:path'
import { inProject, modulesIn, readStamp, writeWhole } from '../common/files.ts'
import { Sources } from '../common/Sources.ts'
import { Worker } from '../common/Worker.ts'

/**
 * A generator leaves a stamp with the hash of its sources, the folders it reads and the files it
 * made. While the hash is the same and those files exist, the list in the stamp is given back and
 * nothing runs. Otherwise a worker runs the generator, files it no longer makes are deleted and a
 * new stamp is written. Failures wait until all generators have ended.
 */
interface Stamp {
  sources: string
  reads: string[]
  files: string[]
}

/** Gives all generated files, also those that stay as they are. Throws the mistakes of all generators as one error. */
export async function generateChanged() {
  const results = await Promise.allSettled(modulesIn(inProject('tools/generators')).map(generateIfChanged))
  const mistakes = results.flatMap(result => (result.status === 'rejected' ? [result.reason.message] : []))
  if (mistakes.length > 0) throw new Error(mistakes.join('\n'))
  return results.flatMap(result => (result.status === 'fulfilled' ? result.value : []))
}

async function generateIfChanged(module: string) {
  const stampFile = inProject('.cache/generated', `${basename(module, '.ts')}.json`)
  const last = readStamp<Stamp>(stampFile)
  const isComplete = last?.files.every(file => existsSync(inProject(file)))
  if (last && isComplete && last.sources === new Sources().hash(module, last.reads)) return last.files

  const worker = new Worker<typeof import('./runGenerator.ts')>(inProject('tools/generate/runGenerator.ts'))
  const { reads, files } = await worker.call('runGenerator', module).finally(() => worker.stop())
  for (const old of last?.files ?? []) if (!files.includes(old)) rmSync(inProject(old), { force: true })
  // Hashed with the `reads` just returned, as they may differ from the last ones. A failed run
  // doesn't get here and leaves the old stamp.
  writeWhole(stampFile, JSON.stringify({ sources: new Sources().hash(module, reads), reads, files } satisfies Stamp))
  return files
}
