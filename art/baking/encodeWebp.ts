/** From pixels to a picture file. */
import sharp from 'sharp'
import type { Pixels } from './rasterize.ts'

/** More effort takes twice as long and saves two per cent. */
const QUALITY = { quality: 88, alphaQuality: 95, effort: 2, smartSubsample: true }

export const encodeWebp = ({ data, width, height }: Pixels, quality = QUALITY.quality) =>
  sharp(data, { raw: { width, height, channels: 4, premultiplied: true } })
    .webp({ ...QUALITY, quality })
    .toBuffer()

/** For what is shown much larger than it is. */
export const FINE = 97
