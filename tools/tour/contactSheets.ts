/** Lays pictures of the same size side by side, with their names over them. */
import { join } from 'node:path'
import sharp from 'sharp'

export interface Shot {
  name: string
  picture: Buffer
}

const [COLUMNS, ROWS, WIDTH, GAP, LINE] = [6, 2, 330, 6, 22]

export async function contactSheets(shots: Shot[], folder: string) {
  const size = COLUMNS * ROWS
  for (let start = 0; start < shots.length; start += size) {
    const file = join(folder, `windows-${String(start / size + 1).padStart(2, '0')}.png`)
    await (await layOut(shots.slice(start, start + size))).png().toFile(file)
  }
}

async function layOut(shots: Shot[]) {
  const pictures = await Promise.all(
    shots.map(({ picture }) => sharp(picture).resize({ width: WIDTH }).toBuffer({ resolveWithObject: true })),
  )
  const height = LINE + GAP + Math.max(...pictures.map(({ info }) => info.height))
  const layers = pictures.flatMap(({ data }, i) => {
    const [left, top] = [(i % COLUMNS) * (WIDTH + GAP), Math.floor(i / COLUMNS) * height]
    const name = `<svg width="${WIDTH}" height="${LINE}"><text y="16" font-size="15" fill="white">${shots[i].name}</text></svg>`
    return [
      { input: Buffer.from(name), left, top },
      { input: data, left, top: top + LINE },
    ]
  })
  const background = { width: COLUMNS * (WIDTH + GAP), height: Math.ceil(shots.length / COLUMNS) * height }
  return sharp({ create: { ...background, channels: 3, background: '#333' } }).composite(layers)
}
