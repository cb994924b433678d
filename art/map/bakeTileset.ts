/** Paints the ground tiles, once for each size of the tileset. */
import type { TilesetData } from '../../src/engine/formats/TileMapData.ts'
import { encodeWebp } from '../baking/encodeWebp.ts'
import type { Files } from '../baking/Job.ts'
import { rasterize } from '../baking/rasterize.ts'
import type { Strip } from './cutIntoStrips.ts'

export async function bakeTileset({ width, height, images }: TilesetData, strips: Strip[]): Promise<Files> {
  const files = images.map(async ({ file, scale }) => {
    const painted = await Promise.all(strips.map(strip => rasterize({ ...strip, scale })))
    const data = Buffer.concat(painted.map(strip => strip.data))
    return [file, await encodeWebp({ data, width: width * scale, height: height * scale })]
  })
  return Object.fromEntries(await Promise.all(files))
}
