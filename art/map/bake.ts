/** Draws every picture of the map into `out/`. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { paint } from '../../map/ground.ts'
import { packSheets } from '../pack.ts'
import { bakeAtlas } from './atlas.ts'
import { drawTile, marker } from './ground/tiles.ts'
import { PICTURES } from './pictures.ts'

/** The game's code shows this tile on land that is free to build on. */
const MARKER_ID = 497
const out = new URL('../out/', import.meta.url).pathname

mkdirSync(out, { recursive: true })
for (const old of readdirSync(out)) if (/^scenery-\d+\.webp$/.test(old)) rmSync(out + old)
const recipes = [...new Set(Object.values(paint()).flat())].filter(Boolean).sort()
if (recipes.length >= MARKER_ID) throw new Error(`${recipes.length} ground tiles: the marker's number is taken`)
const tiles = new Map(recipes.map((name, i) => [i + 1, drawTile(name)]))
tiles.set(MARKER_ID, marker())
const atlas = await bakeAtlas(out, tiles)
writeFileSync(`${out}tiles.json`, JSON.stringify({ ...atlas, recipes }))
const sheets = await packSheets(`${out}scenery`, PICTURES)
writeFileSync(
  `${out}pictures.json`,
  `{"sheets":${JSON.stringify(sheets.files)},"pictures":{\n${Object.entries(sheets.frames)
    .map(([name, frame]) => `"${name}":${JSON.stringify(frame)}`)
    .join(',\n')}\n}}\n`,
)
console.log(
  `${recipes.length} ground tiles, ${Object.keys(sheets.frames).length} pictures on ${sheets.files.length} sheets`,
)
