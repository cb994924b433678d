/** Draws the previews in `out/`: all, one by name, or any place: `npm run preview at 56 68 0.7 free`. */
import type { Sharp } from 'sharp'
import { doc, g, n, png } from '../art/kit/index.ts'
import { text } from '../art/kit/text.ts'
import { areaAt, areas, isFreeAtStart } from './areas/areas.ts'
import { SCENERY, toPixel } from './geometry.ts'
import { START_BUILDINGS } from './plan/start.ts'
import type { View } from './render/ground.ts'
import { drawScene } from './render/scene.ts'
import { building } from './render/things.ts'

/**
 * Reads the command line and writes PNG files to `out/`. With `at` it draws one view round a
 * ground point; otherwise it runs through the table of previews and makes all of them, or the one
 * that is named. Both ways draw the buildings of the start and save with a short list of colours.
 * The map of areas is a transparent drawing laid over the whole land, so it must be made for the
 * same view as the land under it.
 */
const out = new URL('../out/', import.meta.url).pathname
/**
 * At this scale the picture takes in about 7847 by 6400 map pixels (1334 / 0.17 by 1088 / 0.17).
 */
const WHOLE: View = {
  x: (SCENERY.left + SCENERY.right) / 2,
  y: (SCENERY.top + SCENERY.bottom) / 2,
  scale: 0.17,
  width: 1334,
  height: 1088,
}
/**
 * Land with area number 0 is never locked, whatever the start says.
 */
const isLocked = (area: number) => area > 0 && !isFreeAtStart(area)
const nowhere = () => false
/**
 * The arrow round `building` keeps the index that flatMap passes from arriving as `shown`.
 */
const draw = (view: View, locked = nowhere as (area: number) => boolean) =>
  drawScene({ view, isLocked: locked, things: START_BUILDINGS.flatMap(one => building(one)) })

const save = (picture: Sharp, file: string, colours = 256) =>
  picture.png({ palette: true, colours, dither: 0.6, effort: 8 }).toFile(out + file)

/** Borders and numbers of the areas; those that are free at the start are red. */
function areaMap(view: View) {
  const on = (x: number, y: number) => {
    const p = toPixel(x, y)
    // Map pixels count upwards and picture pixels downwards, so the subtraction is turned round
    // for the height.
    const [left, top] = [(p.x - view.x) * view.scale + view.width / 2, (view.y - p.y) * view.scale + view.height / 2]
    return `${n(left)} ${n(top)}`
  }
  // A side is drawn only where the neighbour has another number. Two areas that touch both draw
  // their common border, and the later one lies on top.
  const border = ([x, y]: readonly [number, number], area: number) =>
    (areaAt(x - 1, y) === area ? '' : `M${on(x, y)}L${on(x, y + 1)}`) +
    (areaAt(x + 1, y) === area ? '' : `M${on(x + 1, y)}L${on(x + 1, y + 1)}`) +
    (areaAt(x, y - 1) === area ? '' : `M${on(x, y)}L${on(x + 1, y)}`) +
    (areaAt(x, y + 1) === area ? '' : `M${on(x, y + 1)}L${on(x + 1, y + 1)}`)
  const drawn = areas.map(({ id, tiles, sign }) => {
    const [colour, width] = isFreeAtStart(id) ? ['#e5503f', 3] : ['#5b3a3a', 1.5]
    // `on` gives text for a path, so the label has to take it apart again; the halves put it in
    // the middle of the sign's tile.
    const [x, y] = on(sign[0] + 0.5, sign[1] + 0.5)
      .split(' ')
      .map(Number)
    const lines = `<path d="${tiles.map(tile => border(tile, id)).join('')}" stroke="${colour}" stroke-width="${width}" fill="none"/>`
    return (
      lines + text(String(id), x, y + 5, 15, '#fffdf5', { face: 'heavy', anchor: 'middle', stroke: '#5b3a3a', sw: 4 })
    )
  })
  return png(doc(0, 0, view.width, view.height, g(drawn)))
}

const previews: Record<string, () => Promise<Sharp>> = {
  locked: () => draw(WHOLE, isLocked),
  free: () => draw(WHOLE),
  areas: async () => (await draw(WHOLE)).composite([{ input: areaMap(WHOLE) }]),
}

const [what, ...place] = process.argv.slice(2)
if (what === 'at') {
  // For `at 56 68 0.7 free` this takes 56, 68 and 0.7. The word is read from the fourth place
  // below, so it needs a scale before it.
  const [x, y, scale = 1] = place.map(Number)
  const view = { ...toPixel(x, y), scale, width: 1200, height: 900 }
  await save(await draw(view, place[3] === 'free' ? nowhere : isLocked), 'preview-at.png')
} else {
  for (const [name, make] of Object.entries(previews)) {
    if (!what || what === name) {
      const { size } = await save(await make(), `preview-${name}.png`, name === 'areas' ? 64 : 256)
      console.log(`preview-${name}.png ${Math.round(size / 1024)} KB`)
    }
  }
}
