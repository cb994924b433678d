/** Pictures that are shown together, on shared sheets. */
import type { Job } from './Job.ts'
import type { Picture } from './Picture.ts'
import { packAtlas } from './packAtlas.ts'

/** `loadable` names the frames that the game also loads as pictures, with their name as the path. */
export function atlasJob(path: string, draw: () => Record<string, Picture>, loadable: string[] = []): Job {
  return {
    assets: {
      [path]: { kind: 'atlas' },
      ...Object.fromEntries(loadable.map(name => [name, { kind: 'picture', atlas: path }])),
    },
    draw() {
      const pictures = draw()
      const missing = loadable.filter(name => !(name in pictures))
      if (missing.length > 0) throw new Error(`${path} promises ${missing.join(', ')}, but does not draw it`)
      return { fingerprint: JSON.stringify(pictures), bake: () => packAtlas(path, pictures) }
    },
  }
}
