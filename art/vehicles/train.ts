/** Steam locomotive and goods wagon. */

import { sprite } from '../house/sprite.ts'
import {
  across,
  channels,
  dim,
  el,
  ellipse,
  g,
  grade,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  points,
  poly,
  rect,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { type Dir, oblong, pile, type Rig, rig, UPRIGHT } from './rig.ts'

/** Of the engines of trains 1 to 4, and of their routes. */
export const TRAIN_COLOURS = ['#e5503f', '#2f86c4', '#2f9a86', '#9a63bd']
const IRON = '#57506c'
const DARK = '#4b3d50'
const BOILER = { z: 47, r: 22 }

/** Golden hoop over the visible part of the boiler. */
function hoop({ spot, width }: Rig, a: number) {
  const points = Array.from({ length: 11 }, (_, i): Pt => {
    const angle = -0.45 + (i / 10) * 2.45
    return spot(a, width / 2 + (Math.cos(angle) * 22.4) / UPRIGHT, BOILER.z + Math.sin(angle) * 22.4)
  })
  return line(open(points), C.gold, 3)
}

function smokeBox(r: Rig) {
  const middle = r.width / 2
  const disc = (share: number) =>
    poly(
      Array.from({ length: 24 }, (_, i) => {
        const angle = (i / 24) * 6.283
        const [across, up] = [Math.cos(angle) * 23.5 * share, Math.sin(angle) * 23.5 * share]
        return r.spot(2.32, middle + across / UPRIGHT, BOILER.z + up)
      }),
    )
  const face = path(disc(1), dim(IRON, 0.1)) + path(disc(0.72), lit(IRON, 0.18)) + path(disc(0.28), C.gold)
  return r.tube(2.12, 2.32, middle, BOILER.z, 23.5, IRON) + (r.showsFront ? face : '')
}

function chimney({ spot, width }: Rig) {
  const [footX, footY] = spot(2.08, width / 2, 66)
  const [topX, topY] = spot(2.08, width / 2, 92)
  const [rimX, rimY] = spot(2.08, width / 2, 94)
  const [low, high] = [7.5, 9.5]
  const up = `M${n(footX - low)} ${n(footY)}L${n(topX - high)} ${n(topY)}H${n(topX + high)}L${n(footX + low)} ${n(footY)}`
  const foot = `A${low} ${n(low * 0.45)} 0 0 1 ${n(footX - low)} ${n(footY)}Z`
  const light = across(lit(IRON, 0.35), IRON, dim(IRON, 0.34), 0.45)
  return (
    path(up + foot, light) +
    ellipse(topX, topY, high, high * 0.45, lit(IRON, 0.25)) +
    ellipse(rimX, rimY + 2, 12, 5.4, C.red) +
    ellipse(rimX, rimY - 1, 12, 5.4, lit(C.red, 0.25)) +
    ellipse(rimX, rimY - 1, 7, 3, DARK)
  )
}

function dome({ spot, width }: Rig) {
  const [x, y] = spot(1.5, width / 2, 68)
  const top = `C${n(x - 10)} ${n(y - 17)} ${n(x + 10)} ${n(y - 17)} ${n(x + 10)} ${n(y)}`
  const light = across('#fff0a8', C.gold, C.goldDim)
  return path(`M${n(x - 10)} ${n(y)}${top}A10 4.5 0 0 1 ${n(x - 10)} ${n(y)}Z`, light)
}

function lamp({ spot, width }: Rig) {
  const [x, y] = spot(2.34, width / 2, 74)
  return ellipse(x - 2, y, 7, 8, C.goldDim) + ellipse(x + 0.6, y + 0.4, 6, 7, '#fffbd6')
}

const cabWalls = ({ width, slab }: Rig, colour: string) => slab(oblong(0.08, 25, 0.86, 84), 0.03, width - 0.02, colour)

/** Windows, doorway and roof. */
function cabFittings(r: Rig) {
  const { width, slab, onSide, tone } = r
  const inside = '#7a4f56'
  const doorway = r.onEnd(oblong(0.2, 26, width - 0.2, 74), 0.08, tone(inside, 1, 0, 0))
  return (
    onSide(oblong(0.22, 52, 0.72, 76), width - 0.018, C.gold) +
    onSide(oblong(0.25, 54, 0.69, 74), width - 0.016, tone(inside, 0, 1, 0)) +
    onSide(oblong(0.2, 31, 0.74, 45), width - 0.018, 'none', { stroke: C.gold, strokeWidth: 2 }) +
    (r.showsFront ? '' : doorway) +
    slab(points('0 84, 0.94 84, 0.92 89, 0.7 94, 0.24 94, 0.02 89'), -0.04, width + 0.05, C.red)
  )
}

function cowcatcher({ spot, width, slab }: Rig) {
  const bars = [0.2, 0.33, 0.46, 0.6].map(b => line(open([spot(2.5, b, 6), spot(2.37, b, 22)]), C.gold, 2.2))
  return slab(points('2.3 5, 2.5 5, 2.36 24, 2.3 24'), 0.06, width - 0.04, C.red) + bars.join('')
}

function drivingWheel({ spot, width, wheel }: Rig, a: number) {
  const spokes = [0, 1, 2].map(k => {
    const [along, up] = [(Math.cos(k * 1.047) * 9) / UPRIGHT, Math.sin(k * 1.047) * 9]
    return line(open([spot(a + along, width, 15 + up), spot(a - along, width, 15 - up)]), C.gold, 1.7)
  })
  return wheel(a, 15, width, C.red, IRON) + spokes.join('')
}

function rods({ spot, width, slab, boxy }: Rig, colour: string) {
  const b = width + 0.02
  return (
    line(open([spot(0.36, b, 11), spot(1.32, b, 11), spot(1.84, b, 17)]), '#8f8aa0', 5) +
    line(open([spot(0.36, b, 11.8), spot(1.32, b, 11.8)]), '#eef0f2', 2) +
    slab(boxy(1.72, 13, 2.0, 26, [4, 4, 4, 4]), width - 0.02, width + 0.05, colour)
  )
}

const boiler = ({ width, tube }: Rig, colour: string) => tube(0.85, 2.2, width / 2, BOILER.z, BOILER.r, colour)

const hoops = (r: Rig) => [1.15, 1.5, 1.86].map(a => hoop(r, a)).join('')

function undercarriage(r: Rig, colour: string) {
  const wheels = [0.36, 0.84, 1.32].map(a => drivingWheel(r, a)).join('')
  const small = [1.82, 2.14].map(a => r.wheel(a, 10, r.width, C.red, IRON)).join('')
  return wheels + small + rods(r, colour)
}

export function loco(dir: Dir = 'px', color = '#2f9a86') {
  const r = rig(dir, 2.5, 0.8)
  const { spot, width, slab } = r
  const frame = slab(oblong(0.05, 17, 2.36, 25), 0.06, width - 0.04, C.red)
  const trim = line(open([spot(0.06, width - 0.04, 24), spot(2.35, width - 0.04, 24)]), C.gold, 2)
  const buffers = [0.2, width - 0.2].map(b => ellipse(...spot(0.03, b, 20), 5, 6, IRON)).join('')
  const body = r.sorted([
    [0.4, cabWalls(r, color) + cabFittings(r)],
    [1.5, boiler(r, color) + hoops(r)],
    [1.51, dome(r)],
    [2.2, smokeBox(r) + chimney(r) + (r.showsFront ? lamp(r) : '')],
    [2.4, r.showsFront ? cowcatcher(r) : ''],
  ])
  return sprite(frame + trim + body + (r.showsFront ? '' : buffers) + undercarriage(r, color), r.ground(0))
}

// ---- an engine in any colour: the game tints its coat, which is seen through a hole in the rest ----------

const PALE = '#dadada'
/** A tint darkens the pale coat, so it is brighter than the colour that comes out. */
export const tintOf = (colour: string) =>
  channels(colour).reduce(
    (sum, value, i) => sum * 256 + Math.min(255, Math.round((value * 255) / channels(PALE)[i])),
    0,
  )
const coatOf = (r: Rig) => cabWalls(r, PALE) + boiler(r, PALE)
/** Black or white, with the drawing's own outline. */
const flat = (light: number, drawing: string) =>
  g(drawing, { filter: grade([0, 0, 0, 0, light, 0, 0, 0, 0, light, 0, 0, 0, 0, light, 0, 0, 0, 1, 0]) })

/** Reaches a little under the edges of the hole. */
export function coat() {
  const drawing = coatOf(rig('px', 2.5, 0.8))
  return g(drawing, { stroke: PALE, strokeWidth: 2, strokeLinejoin: 'round' }) + drawing
}

export function locoWithoutCoat() {
  const r = rig('px', 2.5, 0.8)
  const over = cabFittings(r) + hoops(r) + dome(r) + smokeBox(r) + chimney(r) + undercarriage(r, IRON)
  const hole = rect(-300, -300, 600, 600, '#fff') + flat(0, coatOf(r)) + flat(1, over)
  const shine = [0.92, 2.08].map((a): Pt => r.spot(a, r.width / 2 + 0.1, BOILER.z + 17))
  return (
    line(open(shine), '#fff6d0', 16, { opacity: 0.16 }) +
    line(open(shine), '#fff6d0', 7, { opacity: 0.3 }) +
    el('mask', { id: 'coat' }, hole) +
    g(loco('px', IRON), { mask: 'url(#coat)' })
  )
}

const FLOOR = 24
function wagonSide({ spot, slab }: Rig, b: number, colour: string) {
  const board = slab(oblong(0.06, FLOOR, 1.69, FLOOR + 25), b - 0.05, b, colour)
  const joints = [8, 16].map(z =>
    line(open([spot(0.07, b, FLOOR + z), spot(1.68, b, FLOOR + z)]), dim(colour, 0.45), 1.8, { opacity: 0.7 }),
  )
  const posts = [0.1, 0.6, 1.14, 1.64].map(a => line(open([spot(a, b, FLOOR), spot(a, b, FLOOR + 25)]), IRON, 4))
  const rim = line(open([spot(0.06, b, FLOOR + 25), spot(1.69, b, FLOOR + 25)]), lit(colour, 0.5), 2.4)
  return board + joints.join('') + posts.join('') + rim
}

export function wagon(dir: Dir = 'px', color: string = C.wood, load: string[] | null = ['#8ccf56', '#f5a13b']) {
  const r = rig(dir, 1.75, 0.8)
  const { width, slab } = r
  const end = (a: number) => slab(oblong(a, FLOOR, a + 0.05, FLOOR + 25), 0.01, width, color)
  const [first, last] = r.showsFront ? [0.06, 1.64] : [1.64, 0.06]
  const floor = slab(oblong(0, 17, 1.75, FLOOR), 0.06, width - 0.04, IRON)
  const fruit = load ? pile(r, 0.14, 1.62, FLOOR + 19, load, 10) : ''
  const wheels = [0.3, 0.62, 1.14, 1.46].map(a => r.wheel(a, 10, width, C.red, IRON)).join('')
  const box = wagonSide(r, 0.05, color) + end(first) + fruit + end(last) + wagonSide(r, width, color)
  return sprite(floor + box + wheels, r.ground(0))
}
