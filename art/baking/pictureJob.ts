/** One picture in a file of its own: for what windows show a few of at a time. */
import { encodeWebp } from './encodeWebp.ts'
import type { Job } from './Job.ts'
import type { Picture } from './Picture.ts'
import { rasterize } from './rasterize.ts'

export function pictureJob(path: string, scale: number, draw: () => Pick<Picture, 'svg' | 'field'>): Job {
  return {
    assets: { [path]: { kind: 'picture', scale } },
    draw() {
      const picture = { ...draw(), scale }
      return {
        fingerprint: JSON.stringify(picture),
        bake: async () => ({ [`${path}.webp`]: await encodeWebp(await rasterize(picture)) }),
      }
    },
  }
}
