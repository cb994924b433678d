/** One sound in a file of its own; one that repeats brings the points at which it joins. */
import type { Job } from '../baking/Job.ts'
import { encodeMp3 } from './mp3/encodeMp3.ts'
import { render } from './render.ts'

export function soundJob(file: string, { loops = false } = {}): Job {
  const path = `audio/${file}`
  async function bake() {
    const { channels, loop } = render(file)
    return { [`${path}.mp3`]: await encodeMp3(channels), ...(loop && { [`${path}.json`]: JSON.stringify(loop) }) }
  }
  return {
    assets: { [path]: loops ? { kind: 'sound', loops } : { kind: 'sound' } },
    // No fingerprint: playing the sound is itself the slow part.
    draw: () => ({ bake }),
  }
}
