/**
 * Draws all pictures:
 * one atlas per package (public/ui/<Package>.png + .json) and the single files under public/texture.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { doc, g } from '../kit/index.ts'
import { sunlight, village } from '../mock/village.ts'
import type { Drawing } from './drawing.ts'
import { FILES, PACKAGES } from './pictures.ts'

const SCALE = 2
const GAP = 4
/** Every phone takes textures of this size. */
const LARGEST = 2048

function paint({ svg, size, bleed = [0, 0, 0, 0] }: Drawing, scale = SCALE) {
  const [left, top, right, bottom] = bleed
  const text = doc(-left, -top, size[0] + left + right, size[1] + top + bottom, svg)
  return new Resvg(text, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } }).render()
}

/** Places the pictures in rows, tallest first. Simple, and good enough for one atlas per package. */
function arrangeInRows<T extends { width: number; height: number }>(images: T[], widest: number) {
  let x = GAP
  let y = GAP
  let rowHeight = 0

  const placed = [...images]
    .sort((a, b) => b.height - a.height)
    .map(image => {
      if (x + image.width + GAP > widest) {
        x = GAP
        y += rowHeight + GAP
        rowHeight = 0
      }
      const spot = { ...image, x, y }
      x += image.width + GAP
      rowHeight = Math.max(rowHeight, image.height)
      return spot
    })
  const width = Math.max(...placed.map(spot => spot.x + spot.width)) + GAP
  return { placed, width, height: y + rowHeight + GAP }
}

async function bakePackage(name: string, drawings: Record<string, Drawing>) {
  const painted = Object.entries(drawings).map(([id, drawing]) => {
    const image = paint(drawing)
    return { id, drawing, png: image.asPng(), width: image.width, height: image.height }
  })
  const { placed, width, height } = arrangeInRows(painted, LARGEST)
  if (height > LARGEST) throw new Error(`${name}: pictures need an atlas ${height} high; split the package`)

  const atlas = sharp({ create: { width, height, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } } })
  await atlas
    .composite(placed.map(p => ({ input: p.png, left: p.x, top: p.y })))
    .webp({ quality: 92, alphaQuality: 100 })
    .toFile(`public/ui/${name}.webp`)

  const pictures = Object.fromEntries(
    placed.map(({ id, x, y, width, height, drawing: { size, cuts, bleed } }) => [
      id,
      { frame: [x, y, width, height], size, cuts, bleed },
    ]),
  )
  writeFileSync(`public/ui/${name}.pictures.json`, JSON.stringify({ image: `${name}.webp`, scale: SCALE, pictures }))
  console.log(`${name}: ${placed.length} pictures, ${width} x ${height}`)
}

async function bakeFile(path: string, drawing: Drawing) {
  const file = `public/texture/${path}.webp`
  mkdirSync(dirname(file), { recursive: true })
  await sharp(paint(drawing, 1.5).asPng()).webp({ quality: 90 }).toFile(file)
}

mkdirSync('public/ui', { recursive: true })
for (const [name, drawings] of Object.entries(PACKAGES)) await bakePackage(name, drawings)
for (const [path, drawing] of Object.entries(FILES)) await bakeFile(path, drawing)

// The map behind the screens, high enough for tall phones.
const light = g(sunlight(), { transform: 'translate(0 -145) scale(1 1.2174)' })
const map = new Resvg(doc(0, -145, 750, 1624, village() + light, '#a6d05f'), {
  fitTo: { mode: 'zoom', value: 1 },
  font: { loadSystemFonts: false },
}).render()
await sharp(map.asPng()).webp({ quality: 86 }).toFile('public/texture/village.webp')
