/** Lays pictures of the same size side by side, with their names over them, so large that their texts can be read. */
import { join } from 'node:path'
import sharp from 'sharp'

export interface Shot {
  name: string
  picture: Buffer
}

const [SHEET, GAP, LINE] = [1600, 6, 22]
/** Of one picture: that of a large phone as it is, larger screens smaller. */
const AREA = 390 * 844

export async function contactSheets(shots: Shot[], folder: string) {
  const { width: pixels, height: lines } = await sharp(shots[0].picture).metadata()
  const width = Math.round(Math.sqrt((AREA * pixels) / lines))
  const height = Math.round(AREA / width)
  const [columns, rows] = [width + GAP, height + LINE + GAP].map(side => Math.floor(SHEET / side))
  for (let start = 0, sheet = 1; start < shots.length; start += columns * rows, sheet++) {
    const file = join(folder, `windows-${String(sheet).padStart(2, '0')}.png`)
    const picture = await layOut(shots.slice(start, start + columns * rows), { width, height, columns })
    await picture.toFile(file)
  }
}

async function layOut(shots: Shot[], { width, height, columns }: { width: number; height: number; columns: number }) {
  const layers = shots.map(async ({ name, picture }, i) => {
    const [left, top] = [(i % columns) * (width + GAP), Math.floor(i / columns) * (height + LINE + GAP)]
    const title = `<svg width="${width}" height="${LINE}"><text y="16" font-size="15" fill="white">${name}</text></svg>`
    return [
      { input: Buffer.from(title), left, top },
      { input: await sharp(picture).resize(width, height).toBuffer(), left, top: top + LINE },
    ]
  })
  const size = { width: columns * (width + GAP), height: Math.ceil(shots.length / columns) * (height + LINE + GAP) }
  return sharp({ create: { ...size, channels: 3, background: '#333' } }).composite((await Promise.all(layers)).flat())
}
