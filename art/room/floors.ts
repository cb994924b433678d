/** The floors of the room, with the rugs that lie on the better ones, and the stones on which the house stands. */

import { spot } from '../icons/bodies/solids.ts'
import {
  blot,
  bricks,
  crack,
  dim,
  ellipse,
  g,
  line,
  lit,
  n,
  path,
  type Random,
  rect,
  repeat,
  rng,
} from '../kit/index.ts'
import { tussock } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import { LENGTH } from './places.ts'
import { along, area, box, cropped, type Face, lying, outlined, peony, SHADE, shadeFrom, softShadow } from './solids.ts'
import { sunlight } from './sunlight.ts'

interface Floor {
  colour: string
  /** LENGTH × LENGTH. */
  surface: string
  rug?: string
}

const anywhere = (random: Random) => random.range(10, LENGTH - 10)
/** Paler and darker places, by use and damp. */
const worn = (colour: string, random: Random) =>
  repeat(28, () => {
    const tone = random.f() < 0.55 ? lit(colour, 0.4) : dim(colour, 0.22)
    return blot(anywhere(random), anywhere(random), random.range(70, 160), random.range(45, 110), tone, 0.42)
  })

function earth(): Floor {
  const [colour, random] = ['#d3a671', rng('earth')]
  const pebble = () => {
    const radius = random.range(3, 8)
    const tone = random.f() < 0.5 ? lit(colour, 0.4) : dim(colour, 0.2)
    return ellipse(anywhere(random), anywhere(random), radius, radius * 0.8, tone, { opacity: 0.7 })
  }
  const straw = () =>
    `M${n(anywhere(random))} ${n(anywhere(random))}q${n(random.range(4, 12))} ${n(random.range(-6, 6))} 20 ${n(random.range(-9, 9))}`
  const cracks = [
    'M470 560l30 16l8 28l34 10l14 30M504 576l22 -14',
    'M700 300l-16 30l12 26l-20 32M690 330l24 8',
    'M560 760l36 -12l20 16l40 -8',
  ]
  const surface = g([
    rect(0, 0, LENGTH, LENGTH, colour),
    worn(colour, random),
    blot(610, 420, 250, 300, lit(colour, 0.45), 0.75),
    line(repeat(70, straw), '#f7dc9c', 2, { opacity: 0.55 }),
    repeat(46, pebble),
    crack(cracks.join(''), colour, 2.4),
  ])
  return { colour, surface }
}

function cement(): Floor {
  const [colour, random, slab] = ['#d0c4b2', rng('cement'), LENGTH / 4]
  const cast = (i: number) => {
    const tone = random.f() < 0.5 ? lit(colour, random.range(0, 0.3)) : dim(colour, random.range(0, 0.1))
    return rect((i % 4) * slab, Math.floor(i / 4) * slab, slab, slab, tone, 0, { opacity: 0.8 })
  }
  const joints = [1, 2, 3].map(i => `M${i * slab} 0V${LENGTH}M0 ${i * slab}H${LENGTH}`).join('')
  const surface = g([
    rect(0, 0, LENGTH, LENGTH, colour),
    repeat(16, cast),
    worn(colour, random),
    line(joints, lit(colour, 0.6), 3, { opacity: 0.7, transform: 'translate(2 2)' }),
    line(joints, dim(colour, 0.4), 3.4, { opacity: 0.75 }),
    crack('M640 640l24 20l-4 26l26 16M470 470l22 30l30 6', colour, 2),
  ])
  return { colour, surface, rug: ringRug() }
}

/** Cream and green, with small lozenges where four tiles meet. */
function tiled(): Floor {
  const [colour, random, size] = ['#f5e8ce', rng('tiles'), LENGTH / 10]
  const paths = { [colour]: '', '#7fbd9a': '', '#8bc6a4': '' }
  const between = { lozenges: '', shine: '' }
  for (let i = 0; i < 100; i++) {
    const [x, y] = [(i % 10) * size, Math.floor(i / 10) * size]
    const isGreen = (i + Math.floor(i / 10)) % 2
    paths[isGreen ? random.pick(['#7fbd9a', '#8bc6a4']) : colour] +=
      `M${n(x + 1.5)} ${n(y + 1.5)}h${n(size - 3)}v${n(size - 3)}h${n(3 - size)}Z`
    between.shine += `M${n(x + 5)} ${n(y + size - 12)}V${n(y + 5)}H${n(x + size - 12)}`
    if (x && y) between.lozenges += `M${n(x - 10)} ${n(y)}l10 -10l10 10l-10 10Z`
  }
  const joint = '#c8b79a'
  const surface = g([
    rect(0, 0, LENGTH, LENGTH, joint),
    ...Object.entries(paths).map(([tone, d]) => path(d, tone)),
    path(between.lozenges, '#e2a45c', { stroke: joint, strokeWidth: 2 }),
    line(between.shine, '#ffffff', 2.6, { opacity: 0.5 }),
    rect(0, 0, LENGTH, LENGTH, '#9a6238', 0, { opacity: 0.08 }),
  ])
  return { colour, surface, rug: flowerRug() }
}

// ---- rugs -------------------------------------------------------------------------------------------

/** Braided of old cloth. */
function ringRug() {
  const rings = ['#c9604c', '#f1dfbf', '#5f8fb4', '#f1dfbf', '#e2a24c', '#7fa886', '#f1dfbf', '#c9604c']
  const braid = (colour: string, i: number) =>
    ellipse(0, 0, 168 - i * 20, 118 - i * 14, colour) +
    ellipse(0, 0, 158 - i * 20, 111 - i * 14, 'none', {
      stroke: dim(colour, 0.3),
      strokeWidth: 9,
      strokeDasharray: '2.5 9',
      opacity: 0.45,
    })
  const shadow = ellipse(5, 5, 172, 122, SHADE, { opacity: 0.25 })
  return lying(590, 400, 0, shadow) + outlined(lying(590, 400, 3, rings.map(braid).join('')))
}

function flowerRug() {
  const [w, l, red] = [312, 214, '#c9503f']
  const fringe = repeat(22, i => `M-12 ${n(6 + i * 9.6)}H0M${w} ${n(6 + i * 9.6)}h12`)
  const lozenges = [
    ...[0, 1, 2, 3, 4].flatMap(i => [26.5, l - 26.5].map(y => `M${31 + i * 58} ${y}l9 -6l9 6l-9 6Z`)),
    ...[0, 1, 2].flatMap(i => [26.5, w - 26.5].map(x => `M${x - 6} ${60 + i * 47}l6 -9l6 9l-6 9Z`)),
  ]
  const medallion = 'M78 107Q116 55 156 57T234 107Q196 159 156 157T78 107Z'
  const borders: [inset: number, colour: string][] = [
    [0, red],
    [10, '#f6dfae'],
    [17, '#3f7f78'],
    [36, red],
  ]
  const rug = g([
    line(fringe, '#fff1d0', 4),
    ...borders.map(([inset, colour]) => rect(inset, inset, w - 2 * inset, l - 2 * inset, colour, 2)),
    rect(41, 41, w - 82, l - 82, 'none', 2, { stroke: '#f6cf7a', strokeWidth: 3 }),
    path(lozenges.join(''), '#f6cf7a'),
    path(medallion, '#f6dfae', { stroke: '#e0a040', strokeWidth: 3 }),
    peony(156, 107, 27, '#ef8f92') + peony(108, 111, 11, '#f2b04e') + peony(204, 103, 11, '#f2b04e'),
    [58, w - 58].flatMap(x => [58, l - 58].map(y => peony(x, y, 8, '#ffd9a0'))).join(''),
  ])
  const shadow = rect(0, 0, w + 6, l + 8, SHADE, 6, { opacity: 0.25 })
  return lying(440, 288, 0, shadow) + outlined(lying(440, 288, 3, rug))
}

// ---- the whole --------------------------------------------------------------------------------------

const STONE = '#b9b0ac'
const plinth: Face = (w, h) => bricks(w, h, STONE, `stones${w}`, { size: [46, h], joint: 3.5, mortar: '#8d8484' })

/** Grass grows between house and yard. */
function tufts() {
  const random = rng('tufts')
  return repeat(34, i => {
    const [side, step] = [random.range(10, LENGTH), LENGTH + 14]
    const [x, y] = i % 2 ? spot(side, step, -44) : spot(step, side, -44)
    const colour = random.pick(['#6aa34a', '#7fb653', '#5b9450'])
    return tussock(x, y + random.range(0, 5), random.range(0.7, 1.25), colour)
  })
}

function inPlace({ colour, surface, rug = '' }: Floor) {
  const [low, reach] = [-42, LENGTH + 6]
  const ground = area([-24, reach, low], [LENGTH + 50, reach + 16, low], [LENGTH + 50, 0, low], [0, 0, low])
  const stones = area([-24, reach, -14], [-24, reach, low], [reach, reach, low], [reach, -24, low], [reach, -24, -14])
  const lightFalls = area([0, 0, 0], [LENGTH, 0, 0], [LENGTH, LENGTH, 0], [0, LENGTH, 0])
  return g([
    softShadow(ground, 22, 0.4),
    line(stones, C.ink, 5, { opacity: 0.9 }),
    box([-24, -24, low], [LENGTH + 30, LENGTH + 30, 28], STONE, { left: plinth, right: plinth }),
    box([0, 0, -14], [LENGTH, LENGTH, 14], dim(colour, 0.18)),
    // The corners at the feet of the walls lie in shade.
    lying(0, 0, 0, surface + shadeFrom('left', 120, LENGTH) + shadeFrom('top', LENGTH, 90)),
    line(along([0, LENGTH, 0], [LENGTH, LENGTH, 0], [LENGTH, 0, 0]), lit(colour, 0.7), 3, { opacity: 0.9 }),
    tufts(),
    rug,
    sunlight(lightFalls),
  ])
}

/** A piece of it, cut out as in a shop. */
function sample({ colour, surface }: Floor) {
  const cut = g(surface, { transform: 'translate(-450 -450)' })
  return outlined(box([0, 0, 0], [250, 250, 34], dim(colour, 0.1), { top: (w, h) => cropped(w, h, cut) }))
}

export const FLOORS = [earth, cement, tiled].map(make => ({ draw: () => inPlace(make()), icon: () => sample(make()) }))
