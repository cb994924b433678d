/** An asset that is one JSON file. */
import type { Job } from './Job.ts'

/**
 * The finished text doubles as the fingerprint, so `make` runs in full at every draw and `bake`
 * only hands the text over.
 */
export function dataJob(path: string, kind: 'skeleton' | 'prefab' | 'tilemap' | 'json', make: () => unknown): Job {
  return {
    assets: { [path]: { kind } },
    async draw() {
      const text = JSON.stringify(await make())
      return { fingerprint: text, bake: () => ({ [`${path}.json`]: text }) }
    },
  }
}
