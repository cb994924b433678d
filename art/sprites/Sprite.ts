/** A drawing for an atlas, which is cut to what it shows unless it names its field. */
import { createHash } from 'node:crypto'
import type { Picture } from '../baking/Picture.ts'

export type Sprite = Pick<Picture, 'svg' | 'scale' | 'enlarge'> & Partial<Pick<Picture, 'field'>>
export type Sprites = Record<string, Sprite>

/** Pixels for each map pixel: phones draw up to 1.26 at the usual zoom. A large building takes 2 MB. */
export const ON_MAP = 1.3

/** Adds a sprite under a name that comes from its content, so that skeletons share what they have in common. */
export function addSprite(sprites: Sprites, label: string, sprite: Sprite) {
  const name = `${label}-${createHash('sha1').update(`${sprite.scale} ${sprite.svg}`).digest('hex').slice(0, 6)}`
  sprites[name] = sprite
  return name
}
