/** Draws a view of the finished map from the files in `out/`, in the order that the game uses. */
import { readFileSync } from 'node:fs'
import { type Canvas, createCanvas, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas'
import sharp, { type Sharp } from 'sharp'
import { trim } from '../../art/bake.ts'
import { inOrder, type Place } from '../../art/house/order.ts'
import type { Atlas } from '../../art/map/atlas.ts'
import type { Frame } from '../../art/pack.ts'
import { type MapFile, type MapObject, unpackRuns } from '../format.ts'
import { indexOf, SIZE, tileAt, toGround, toPixel } from '../geometry.ts'
import { drawGround, type View } from './ground.ts'
import type { Thing } from './things.ts'

/**
 * Builds a picture of the land on one canvas, layer over layer. The map, the tile list and the
 * picture sheets are read once, while the module loads, so they must lie in `out/` before anything
 * imports it. `drawScene` enlarges the view, lets `paint` fill the canvas and reduces the result.
 * Objects of the map are cut from the loaded sheets, while the things that a caller hands in are
 * drawn afresh from their SVG for each scene.
 */
export interface Scene {
  view: View
  isLocked: (area: number) => boolean
  things?: Thing[]
}

const out = new URL('../../out/', import.meta.url).pathname
const read = (file: string) => JSON.parse(readFileSync(out + file, 'utf8'))
const map: MapFile = read('map.json')
const tiles: Atlas = read('tiles.json')
const { sheets, pictures } = read('pictures.json') as { sheets: string[]; pictures: Record<string, Frame> }
/**
 * Unpacked, a layer has one number for each tile, so `indexOf` finds the place of a tile in it.
 */
const layer = (name: keyof MapFile['layers']) => unpackRuns(map.layers[name], SIZE * SIZE)
const images: Image[] = await Promise.all(sheets.map(file => loadImage(out + file)))
const areaOf = layer('areapoint')

/** Everything is drawn twice as large and then reduced: that smooths edges and small signs. */
const FINE = 2

/** Calls back with the canvas set to map pixels round a point, y downwards. */
function at(context: SKRSContext2D, view: View, x: number, y: number, draw: () => void) {
  context.save()
  // The shift comes before the scaling because it is reckoned in canvas pixels. Only the position
  // is turned from upwards to downwards; the drawing itself is not mirrored.
  context.translate((x - view.x) * view.scale + view.width / 2, (view.y - y) * view.scale + view.height / 2)
  context.scale(view.scale, view.scale)
  draw()
  context.restore()
}
function drawObject(context: SKRSContext2D, view: View, { image, x, y, width, height }: MapObject) {
  // The anchor is a share of the size: with 0.5 and 1, the middle of the lower edge would stand on
  // the point. The object's own width and height decide the drawn size, not those of the frame.
  const { sheet, anchor, ...from } = pictures[image]
  at(context, view, x, y, () =>
    context.drawImage(
      images[sheet],
      from.x,
      from.y,
      from.w,
      from.h,
      -anchor[0] * width,
      -anchor[1] * height,
      width,
      height,
    ),
  )
}

/** Large enough for the highest tower with its yard. */
const FIELD = [-480, -700, 960, 860]
async function drawThing(context: SKRSContext2D, view: View, { x, y, svg }: Thing) {
  // The SVG is drawn at the scale of the view, so the picture goes onto the canvas without being
  // resized.
  const { w, h, ax, ay, image } = await trim(svg, view.scale, FIELD)
  const picture = await loadImage(await image.png().toBuffer())
  const p = toPixel(x, y)
  const left = (p.x - view.x) * view.scale + view.width / 2 - ax * w
  const top = (view.y - p.y) * view.scale + view.height / 2 - ay * h
  // Whole pixels keep the canvas from smoothing the finished picture a second time.
  context.drawImage(picture, Math.round(left), Math.round(top))
}

/**
 * Box and depth are what the sorting needs; whichever of `object` or `thing` is there later
 * decides how the entry is drawn.
 */
type Standing = Place & ({ object: MapObject } | { thing: Thing })
/** The map's own scenery stands on points. */
function onPoint(object: MapObject): Standing {
  // Without any extent, the box is just the point where the object stands.
  const { x, y } = toGround(object.x, object.y)
  return { object, box: [x, y, x, y], depth: x + y }
}

export async function drawScene({ view: seen, isLocked, things = [] }: Scene): Promise<Sharp> {
  // Size and scale grow together, so the same land stays in view: 1200 by 900 at 0.7 becomes 2400
  // by 1800 at 1.4.
  const view = { ...seen, width: seen.width * FINE, height: seen.height * FINE, scale: seen.scale * FINE }
  const canvas = createCanvas(view.width, view.height)
  await paint(canvas, view, isLocked, things)
  // The reduced picture is written out and opened again, so that whatever a caller adds, such as
  // `composite`, starts from the final size.
  return sharp(await sharp(canvas.toBuffer('image/png')).resize(seen.width, seen.height).png().toBuffer())
}

async function paintGround(context: SKRSContext2D, view: View) {
  const layers = [layer('water'), layer('earth'), layer('bank')]
  const ground = await drawGround(view, layers, tiles, out)
  const image = context.createImageData(view.width, view.height)
  image.data.set(ground.data)
  // This replaces the pixels of the whole canvas instead of blending with them, so the ground has
  // to come first.
  context.putImageData(image, 0, 0)
}

/** Whether something at a map pixel can reach into the view. */
function nearTo(view: View) {
  const halfW = view.width / view.scale / 2 + 480
  const halfH = view.height / view.scale / 2 + 400
  return ({ x, y }: { x: number; y: number }) => Math.abs(x - view.x) < halfW && Math.abs(y - view.y) < halfH
}

/** From the ground up: flat things, covers of locked land, what stands, and what flies above. */
async function paint(canvas: Canvas, view: View, isLocked: Scene['isLocked'], things: Thing[]) {
  const context = canvas.getContext('2d')
  await paintGround(context, view)
  context.imageSmoothingQuality = 'high'

  const isNear = nearTo(view)
  // The tile under the cover's own point decides for the whole cover.
  const isUnderCover = ({ x, y }: MapObject) => isLocked(areaOf[indexOf(...tileAt(x, y))])
  const { basestatic, lockGroup, static: scenery } = map.groups
  const covers = lockGroup.filter(isNear).filter(isUnderCover)
  for (const object of [...basestatic.filter(isNear), ...covers]) drawObject(context, view, object)

  // Things are placed in tiles and the map's objects in map pixels, so only things are converted
  // before the test.
  const near = things.filter(({ x, y }) => isNear(toPixel(x, y)))
  const standing = near
    .filter(thing => !thing.above)
    .map((thing): Standing => ({ thing, box: thing.box, depth: thing.depth }))
  // Scenery and things are sorted together, so that a tree can stand behind one house and before
  // another.
  for (const one of inOrder([...scenery.filter(isNear).map(onPoint), ...standing])) {
    // Waiting for each thing keeps the sorted order on the canvas, as drawing a thing takes
    // several asynchronous steps.
    if ('thing' in one) await drawThing(context, view, one.thing)
    else drawObject(context, view, one.object)
  }
  // What hovers is not sorted: it is drawn in the order in which the caller gave it.
  for (const thing of near.filter(thing => thing.above)) await drawThing(context, view, thing)
}
