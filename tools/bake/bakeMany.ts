/** Bakes a list of assets with a progress line, those of the first screens before all else. */
import { setImmediate } from 'node:timers/promises'
import { FIRST_SEEN } from '../../art/FIRST_SEEN.ts'
import { withProgress } from '../common/runTool.ts'
import type { Baker } from './Baker.ts'

export async function bakeMany(baker: Baker, paths: string[], { inBackground = false } = {}) {
  const mistakes = new Set<string>()
  let done = 0
  const bakeOne = (path: string) =>
    baker
      .bake(path, { urgent: !inBackground })
      .catch(error => mistakes.add(error.message))
      .finally(() => done++)

  async function bakeAll() {
    const jobs: Promise<unknown>[] = []
    for (const path of paths.toSorted((a, b) => rankOf(a) - rankOf(b))) {
      jobs.push(bakeOne(path))
      // Finding thousands of files up to date takes a moment, in which the site must go on answering.
      await setImmediate()
    }
    await Promise.all(jobs)
  }

  const what = inBackground ? 'Drawing and composing while you play' : 'Drawing and composing'
  await withProgress(what, bakeAll(), () => `${done} of ${paths.length}`)
  if (mistakes.size > 0 && !baker.isClosed) throw new Error([...mistakes].join('\n'))
}

function rankOf(path: string) {
  const rank = FIRST_SEEN.findIndex(prefix => path.startsWith(prefix))
  return rank < 0 ? FIRST_SEEN.length : rank
}
