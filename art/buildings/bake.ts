/**
 * Writes the game's pictures of the map: `tsx src/buildings/bake.ts [tables] [folder]`.
 * Each is a still picture; map.json tells its anchor and the parts that move on it:
 * their pictures, joints (pixels from the anchor, at scale 1) and motions.
 * "…_turned" is the same building turned by a quarter, for those that players may turn.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { bake, inTurn, type Trimmed } from '../bake.ts'
import { type Motion, PLANE, sprite } from '../house/index.ts'
import type { Art } from './art.ts'
import { PICTURES } from './pictures.ts'

interface Picture extends Trimmed {
  file: string
}
interface PartFile extends Picture {
  x: number
  y: number
  /** a, b, c, d of the matrix round a part that turns on a wall. */
  plane: readonly number[]
  motion: Motion
}
interface MapFile extends Picture {
  /** Footprint in tiles. */
  size: [number, number]
  parts: PartFile[]
}

const folder = process.argv[3] ?? 'out'
const SCALE = 1.5
const FIELD = { still: [-420, -620, 840, 760], part: [-190, -220, 380, 430] }
const start = performance.now()
let [pictures, bytes] = [0, 0]

/** The same wheel turns on several buildings: its picture is written once. */
const written = new Map<string, Promise<Picture>>()

async function writeNew(path: string, svg: string, field: number[]): Promise<Picture> {
  mkdirSync(dirname(join(folder, path)), { recursive: true })
  const { bytes: size, ...picture } = await bake(join(folder, `${path}.webp`), svg, SCALE, field)
  pictures += 1
  bytes += size
  return { ...picture, file: `${path}.webp` }
}
function write(path: string, svg: string, field: number[]) {
  const known = written.get(svg) ?? writeNew(path, svg, field)
  written.set(svg, known)
  return known
}

/** All files are asked for before the first is awaited: so what is shared gets the same name every time. */
async function writeArt(path: string, { w, l, still, parts }: Art): Promise<MapFile> {
  const picture = write(path, still, FIELD.still)
  const files = parts.map(async ({ name, svg, contour, motion, plane = 'screen', x, y }, i): Promise<PartFile> => {
    const drawing = contour === false ? svg : sprite(svg)
    return { ...(await write(`${path}-${name}${i}`, drawing, FIELD.part)), x, y, motion, plane: PLANE[plane] }
  })
  return { ...(await picture), size: [w, l], parts: await Promise.all(files) }
}

const files = await inTurn(
  Object.entries(PICTURES),
  async ([path, draw]) => [path, await writeArt(path, draw())] as const,
)
const list = Object.fromEntries(files)
writeFileSync(join(folder, 'map.json'), JSON.stringify(list))
const seconds = Math.round((performance.now() - start) / 1000)
console.log(`${Object.keys(list).length} drawings, ${pictures} pictures, ${Math.round(bytes / 1024)} KB, ${seconds} s`)
