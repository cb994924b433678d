/** A drawing for an atlas, which is cut to what it shows unless it names its field. */
import { createHash } from 'node:crypto'
import type { Picture } from '../baking/Picture.ts'

export type Sprite = Pick<Picture, 'svg' | 'scale' | 'enlarge'> & Partial<Pick<Picture, 'field'>>
export type Sprites = Record<string, Sprite>

/** Pixels for each map pixel: sharp when the player zooms in, at 1 MB for a large building. */
export const ON_MAP = 1.5

/** Adds a sprite under a name that comes from its content, so that skeletons share what they have in common. */
export function addSprite(sprites: Sprites, label: string, sprite: Sprite) {
  const name = `${label}-${createHash('sha1').update(`${sprite.scale} ${sprite.svg}`).digest('hex').slice(0, 6)}`
  sprites[name] = sprite
  return name
}
