/** Bakes an atlas of sprites. A drawing that goes by several names takes its place on the sheet once. */
import type { AtlasData } from '../../src/engine/formats/AtlasData.ts'
import type { Files } from '../baking/Job.ts'
import type { Picture } from '../baking/Picture.ts'
import { packAtlas } from '../baking/packAtlas.ts'
import { measure } from './measure.ts'
import type { Sprite, Sprites } from './Sprite.ts'

/** Further than any contour or blurred shadow reaches. */
const MARGIN = 12

export async function packSprites(path: string, sprites: Sprites): Promise<Files> {
  const entries = Object.entries(sprites)
  const firstName = (sprite: Sprite) => entries.find(([, other]) => samePixels(sprite, other))![0]
  const distinct = entries.filter(([name, sprite]) => firstName(sprite) === name)
  const files = await packAtlas(path, Object.fromEntries(distinct.map(([name, sprite]) => [name, pictureOf(sprite)])))

  const packed: AtlasData = JSON.parse(files[`${path}.json`] as string)
  const frames = entries.map(([name, sprite]) => [
    name,
    { ...packed.frames[firstName(sprite)], scale: sprite.scale / (sprite.enlarge ?? 1) },
  ])
  return { ...files, [`${path}.json`]: JSON.stringify({ ...packed, frames: Object.fromEntries(frames) }) }
}

const samePixels = (a: Sprite, b: Sprite) => a.scale === b.scale && a.svg === b.svg && `${a.field}` === `${b.field}`

const pictureOf = ({ svg, scale, field }: Sprite): Picture =>
  field ? { svg, scale, field } : { svg, scale, field: measure(svg, MARGIN), trim: true }
