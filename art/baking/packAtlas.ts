/** Packs pictures on as few sheets as they need: a sheet is loaded once and drawn without a change of texture. */
import { type Bin, MaxRectsPacker, type Rectangle } from 'maxrects-packer/dist/maxrects-packer.mjs'
import type { AtlasData, FrameData } from '../../src/engine/formats/AtlasData.ts'
import { encodeWebp, FINE } from './encodeWebp.ts'
import type { Files } from './Job.ts'
import type { Picture } from './Picture.ts'
import { type Pixels, type Raster, rasterize } from './rasterize.ts'

/** Every phone takes textures of this size. */
const LARGEST = 2048
/** Keeps neighbours apart also in the smaller copies that are drawn from afar. */
const GAP = 4
/** An untrimmed field takes megabytes, so only a few are drawn at a time. */
const AT_ONCE = 16

/**
 * Travels through the packer as the `data` of its rectangle, so name and pixels are still at hand
 * once the place is known.
 */
interface Piece extends Raster {
  name: string
}

export async function packAtlas(path: string, pictures: Record<string, Picture>): Promise<Files> {
  const sheets = arrange(await rasterizeAll(pictures))
  const placed = new Map<string, FrameData>()
  for (const [sheet, { rects }] of sheets.entries()) {
    for (const rect of rects) placed.set(rect.data.name, frameOf(sheet, rect, pictures[rect.data.name]))
  }
  // Frames follow the order of `pictures`, not the order of packing. Every name is found, because
  // `arrange` either places a piece or throws.
  const frames = Object.fromEntries(Object.keys(pictures).map(name => [name, placed.get(name)!]))
  const isStretched = ({ rects }: (typeof sheets)[number]) => rects.some(({ data }) => pictures[data.name].stretched)
  // One stretched picture raises the quality of its whole sheet; `undefined` leaves the default of
  // `encodeWebp`.
  const images = await Promise.all(sheets.map(sheet => encodeWebp(paste(sheet), isStretched(sheet) ? FINE : undefined)))
  return {
    ...Object.fromEntries(images.map((image, sheet) => [`${path}.${sheet}.webp`, image])),
    [`${path}.json`]: JSON.stringify({ sheets: sheets.length, frames } satisfies AtlasData),
  }
}

async function rasterizeAll(pictures: Record<string, Picture>) {
  const entries = Object.entries(pictures)
  const pieces: Piece[] = []
  for (let first = 0; first < entries.length; first += AT_ONCE) {
    const some = entries.slice(first, first + AT_ONCE)
    // `Promise.all` keeps the order of the entries, and the next group starts only when this one
    // is done, which limits the memory in use.
    pieces.push(...(await Promise.all(some.map(async ([name, picture]) => ({ name, ...(await rasterize(picture)) })))))
  }
  return pieces
}

const sideOf = (piece: Piece) => Math.max(piece.width, piece.height)

function arrange(pieces: Piece[]) {
  const packer = new MaxRectsPacker(LARGEST, LARGEST, GAP, {
    smart: true,
    pot: false,
    square: false,
    border: GAP / 2,
  })
  // Pieces with the longest side go first, while there is still room for them; small ones then
  // fill what is left.
  for (const piece of pieces.toSorted((a, b) => sideOf(b) - sideOf(a))) {
    // The border takes GAP / 2 on both sides, so 2048 - 4 = 2044 pixels is the longest side that
    // fits.
    if (sideOf(piece) > LARGEST - GAP) throw new Error(`${piece.name} is larger than a sheet: bake it at a lower scale`)
    packer.add(piece.width, piece.height, piece)
  }
  return packer.bins
}

const rounded = (value: number) => Math.round(value * 1e4) / 1e4

/**
 * The size stays that of the drawn field, not of the pixels it occupies: an untrimmed field 100.5
 * pixels wide takes 101 on the sheet, but its `rect` says 100.5.
 */
function frameOf(sheet: number, { x, y, data }: Rectangle, { scale, enlarge = 1, cuts, bleed }: Picture): FrameData {
  const { size, anchor } = data as Piece
  return {
    sheet,
    rect: [x, y, rounded(size[0]), rounded(size[1])],
    scale: rounded(scale / enlarge),
    anchor: [rounded(anchor[0]), rounded(anchor[1])],
    cuts,
    bleed,
  }
}

/**
 * The buffer starts out zeroed, so gaps stay transparent.
 */
function paste({ width, height, rects }: Bin<Rectangle>): Pixels {
  const data = Buffer.alloc(width * height * 4)
  for (const { x, y, data: piece } of rects) {
    const rowLength = piece.width * 4
    for (let row = 0; row < piece.height; row++) {
      // Rows are copied one by one because a piece and its sheet differ in row length; the target
      // starts at ((y + row) * width + x) * 4 bytes.
      piece.data.copy(data, ((y + row) * width + x) * 4, row * rowLength, (row + 1) * rowLength)
    }
  }
  return { data, width, height }
}
