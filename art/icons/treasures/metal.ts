/** Finds of brass, tin and enamel. */
import {
  at,
  circle,
  dim,
  each,
  ellipse,
  flip,
  g,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
  within,
} from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { sign } from '../bodies/paper.ts'
import { flower } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, polished, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'
import { carved, chip, rubbed } from './wear.ts'

/**
 * Draws worn metal toys and tools as strings of vector markup. Pieces that belong to one object
 * are grouped with solid, and the groups are joined from back to front, so the order of the sums
 * decides what covers what. Symmetrical parts are drawn once and mirrored with flip, small parts
 * are built around their own origin and placed with at, and marks of wear go on near the end so
 * that paint does not hide them. The finished table is spread into the cabinet's list of
 * treasures.
 */
const BRASS = '#dba03f'
const TIN = '#c3ced6'
const ENAMEL = '#fbf6ea'

/**
 * The radius runs to the middle of the stroke: radius 12 with width 9 covers 7.5 to 16.5 from the
 * centre, and the inside stays open.
 */
const ring = (x: number, y: number, radius: number, width: number, colour: string) =>
  circle(x, y, radius, 'none', { stroke: colour, strokeWidth: width })

/** The old one and the new one are the same; only the years differ. */
const key = (brass: string) =>
  solid(
    [
      path('M3 26H29V35H21V42H29V54H17V47H3Z', polished(brass)),
      rect(-6, -20, 12, 80, round(brass), 5),
      ring(0, -50, 12, 9, brass) + ring(-17, -32, 12, 9, brass) + ring(17, -32, 12, 9, brass),
      rect(-12, -20, 24, 7, lit(brass, 0.35), 3) + rect(-10, 16, 20, 6, lit(brass, 0.35), 3),
      gloss('M-2 -8V10M-25 -36Q-24 -42 -18 -43M-8 -56Q-5 -61 1 -61', 3, 0.85),
    ],
    3,
  )

const oldKey = () => {
  const tag = solid(
    carved('M-11 -12L0 -19L11 -12V17H-11Z', C.woodLit, 'tag', true) + sign('家', 0, 3, 17, C.woodDim),
    2,
  )
  const cord = line('M0 -56C-26 -78 -52 -58 -44 -34', C.redDim, 4)
  // The whole key is turned by 36, and the tag by -36 inside it, so the character on the tag
  // stands upright. The tag comes after the cord to cover its end.
  return turned(36, [key(BRASS), rubbed('M1 -8l4 6M0 28l4 5M-3 44l5 4'), cord, at(-43, -20, tag, 1, -36)])
}
const newKey = () => {
  const loop = path('M0 0C-10 -20 -34 -16 -30 0C-26 12 -8 8 0 0Z', flat(C.red))
  const ends = path('M-2 2L-20 26L-9 23L-4 32L5 4Z', flat(C.redDim))
  // Only the left half of the bow is drawn. The loop starts and ends at 0, 0, so its mirror image
  // meets it there, and the knot of radius 7 covers the joint.
  const bow = solid(ends + flip(ends) + loop + flip(loop) + circle(0, 1, 7, ball(C.red)), 2)
  return turned(36, [key('#ffc642'), at(0, 0, bow, 0.9, -36)])
}

/** Where it lands after each jump, the paint is gone. */
const tinFrog = () => {
  const green = '#79bf46'
  // This is the right leg, drawn as if the frog's middle were x = 0. It is mirrored first and then
  // moved by -3 together with its copy, because the body runs from -47 to 41 and has its middle at
  // -3. The chip is part of the leg, so both feet get one.
  const leg = solid(
    path('M26 36C22 6 44 -4 55 10C62 22 56 38 46 43L62 50Q64 58 54 57L24 52Z', ball(dim(green, 0.12))) +
      chip(44, 51, 1.2, TIN),
    3,
  )
  // Called with -22 and 16, which lie 19 to either side of the middle at -3. The pupil is shifted
  // by 1 to the right in both eyes, so they look the same way instead of squinting.
  const eye = (x: number) =>
    circle(x, -33, 16, ball(green)) +
    circle(x, -34, 11, '#fff6cf') +
    circle(x + 1, -33, 6, C.ink) +
    circle(x - 1, -36, 2.2, C.white)
  const winder = solid(line('M34 2H54', BRASS, 7) + ring(61, -7, 7, 6, BRASS) + ring(61, 8, 7, 6, BRASS), 2)
  return (
    winder +
    at(-3, 0, leg + flip(leg)) +
    solid([
      path('M-47 28C-51 -16 -22 -30 -3 -30S45 -16 41 28Q-3 56 -47 28Z', ball(green)),
      path('M-29 36C-30 6 -14 4 -3 4S24 6 23 36Q-3 49 -29 36Z', '#fbeeb0'),
      line('M-25 18Q-3 26 19 18M-26 29Q-3 38 20 29', '#d9b45c', 2.6),
      eye(-22) + eye(16),
      line('M-23 -8Q-3 8 17 -8', dim(green, 0.7), 4),
      each('-39 8 5, -35 -6 3.5, 33 8 5, 29 -6 3.5', (x, y, r) => circle(x, y, r, dim(green, 0.35))),
    ])
  )
}

/** Half of what was written on it has come off. */
const enamelMug = () => {
  const blue = '#5f97bd'
  // The second character is painted twice with the same position and size: once in full colour but
  // cut by a ragged outline that keeps the upper part, once whole at 0.16 opacity as the trace of
  // what came off. Move one and the other has to follow.
  return (
    solid(line('M34 -18C66 -24 66 32 34 24', blue, 11)) +
    solid([
      path('M-46 -38V42Q-46 54 -34 54H28Q40 54 40 42V-38Z', round(ENAMEL)),
      ellipse(-3, -38, 43, 13, blue) + ellipse(-3, -36, 36, 8.5, '#d9d2c0'),
      line('M-44 46Q-42 53 -33 53H27Q36 53 38 46', blue, 5),
      sign('先', -19, 4, 32, C.red) + within('M0 -20H40V2L28 6L18 0L8 8L0 4Z', sign('进', 14, 4, 32, C.red)),
      g(sign('进', 14, 4, 32, C.red), { opacity: 0.16 }),
      chip(12, 36, 2.2) + chip(25, 28, 1.2) + chip(-36, -20, 1.1) + chip(-30, 44, 1.3),
      gloss('M-37 -14V26', 5, 0.95),
    ])
  )
}

/** It was a biscuit tin; the lid still promises biscuits. */
const sewingTin = () => {
  const blue = '#4f86b5'
  const biscuit = (x: number, y: number) =>
    circle(x, y, 9, ball('#dfa354')) + each('-3 -3, 4 -1, -1 4', (u, v) => circle(x + u, y + v, 1.5, '#8f5a34'))
  const lid = solid(
    [
      ellipse(0, 0, 44, 38, flat(blue)),
      ellipse(0, 0, 35, 30, '#fff0cf'),
      biscuit(-9, -8) + biscuit(11, -10) + biscuit(2, 9),
    ],
    3,
  )
  const spool = (x: number, y: number, thread: string) =>
    solid(
      [
        rect(x - 12, y - 20, 24, 40, flat(C.woodLit), 3) + rect(x - 9, y - 13, 18, 26, round(thread), 3),
        crease(
          repeat(4, i => `M${x - 8} ${y - 9 + i * 6}l16 3`),
          thread,
          1.6,
        ),
      ],
      2,
    )
  // The lid stands at the back, then come the dark inside, the spools and last the front wall,
  // which covers the lower edge of the dark ellipse. The spools end at 18, 14 and 20, just above
  // the edge of the wall; a longer one would slip behind it.
  return (
    at(14, -24, lid, 1, 12) +
    solid(ellipse(-2, 8, 56, 20, dim(blue, 0.5))) +
    spool(-34, -2, C.red) +
    spool(-8, -6, C.gold) +
    spool(30, 0, C.leaf) +
    solid([
      path('M-58 8C-50 30 46 30 54 8V38C46 62 -50 62 -58 38Z', round(blue)),
      line('M-57 9C-49 30 45 30 53 9', lit(blue, 0.6), 4),
      each('-40 36, -15 43, 12 43, 37 36', (x, y) => flower(x, y, 9, '#fff1d6')),
      chip(-50, 26, 1.2, TIN) + chip(0, 54, 1.1, TIN),
    ])
  )
}

/** For calling the cows home. */
const whistle = () =>
  solid(line('M40 -26C70 -74 -58 -76 -56 -40C-54 -26 -40 -32 -44 -44', C.red, 5), 2) +
  solid([
    path('M18 -25H-56Q-62 -25 -62 -18V-4Q-62 3 -55 3H-18C-24 30 -4 49 18 49A37 37 0 0 0 18 -25Z', polished(BRASS)),
    path('M-20 -25H4L-6 -6H-24Z', dim(BRASS, 0.6)),
    ring(18, 12, 25, 2.6, dim(BRASS, 0.3)) + circle(18, 12, 11, dim(BRASS, 0.25)) + circle(16, 14, 7, ball(C.wood)),
    ring(46, -20, 8, 5, BRASS),
    gloss('M-54 -19H-30M-6 30Q-10 20 -8 12', 3.4) + rubbed('M36 0l7 8M4 40l9 3M-44 -8l8 4'),
  ])

/** Shake it: there is something in it. */
const tinBox = () => {
  const red = '#d9503f'
  const moonlit = [circle(0, 0, 40, '#2f5f8f'), circle(8, -8, 19, '#ffe9a0'), path('M-40 16Q0 0 40 18V40H-40Z', C.pine)]
  const picture = circle(0, 0, 42, C.gold) + within('M-37 0A37 37 0 1 1 37 0A37 37 0 1 1 -37 0Z', moonlit)
  // The picture is clipped while still round, leaving a gold ring of 42 - 37 = 5, and only then
  // squashed to 0.48 and moved up by 10. The transforms sit on two nested groups so that the move
  // is not scaled as well. Flowers on the right wall are darker because that wall is in shade.
  return solid([
    path('M-60 -4L0 26V60L-56 32Q-60 30 -60 26Z', flat(red)) + path('M0 26L60 -6V24Q60 28 56 30L0 60Z', dim(red, 0.26)),
    path('M-63 -10L0 21V34L-63 3Z', C.gold) + path('M0 21L63 -12V1L0 34Z', C.goldDim),
    path('M-63 -10L-2 -40L63 -12L0 21Z', flat('#f07f66')),
    g(g(picture, { transform: 'scale(1 .48)' }), { transform: 'translate(0 -10)' }),
    each('-45 20, -18 33', (x, y) => flower(x, y, 7, '#fff1d6')) +
      each('18 34, 44 20', (x, y) => flower(x, y, 7, '#f2cdb4')),
    chip(-52, 25, 1.3, '#8f5a3c') + chip(-6, 50, 1.5, '#8f5a3c') + chip(50, 14, 1.1, TIN),
  ])
}

/** One tone is missing. */
const harmonica = () =>
  turned(-14, [
    solid([
      rect(-63, -30, 126, 58, polished(dim(TIN, 0.12)), 9),
      rect(-56, 0, 112, 21, C.redDim, 3),
      repeat(10, i => rect(-52 + i * 10.6, 4, 7.4, 13, i === 6 ? dim(C.redDim, 0.2) : '#ffe7b8', 1)),
      line('M-46 -18H30M-38 -10H40', '#93a1b5', 3),
      gloss('M-54 -25H24', 3.4, 0.95) + chip(-56, 18, 1, '#9a6a5a'),
    ]),
  ])

/** One stroke, and all the dogs answer. */
const gong = () => {
  const mallet = solid([line('M0 2L17 28', C.wood, 8), circle(-4, -6, 12, ball(C.red))], 2)
  // The twelve dents sit 27 from the centre of the disc, between the boss of radius 17 and the
  // ring, whose inner edge is at 35. The mallet comes last and lies in front.
  return (
    solid(line('M-28 -30C-30 -66 22 -66 20 -30', C.red, 6), 2) +
    solid([
      circle(-4, 8, 48, polished(BRASS)),
      ring(-4, 8, 37, 4, dim(BRASS, 0.3)) + circle(-4, 8, 17, ball(lit(BRASS, 0.4))),
      repeat(12, i => at(-4, 8, ellipse(0, -27, 4, 2.6, dim(BRASS, 0.16)), 1, i * 30)),
      gloss('M-42 -4Q-37 -22 -22 -30', 4.4, 0.85),
    ]) +
    at(40, 30, mallet)
  )
}

/** Six minutes slow. */
const pocketWatch = () =>
  solid(line('M0 -42C-10 -66 38 -70 46 -46S62 -8 50 12', C.goldDim, 5, { strokeDasharray: '1 7' }), 2) +
  solid([
    ring(0, -44, 8, 5, BRASS) + rect(-6, -42, 12, 12, round(BRASS), 3),
    circle(0, 12, 45, polished(BRASS)) + circle(0, 12, 35, '#fff8e4'),
    repeat(12, i => at(0, 12, line(`M0 -30v${i % 3 ? 4 : 8}`, C.ink, i % 3 ? 2 : 3.6), 1, i * 30)),
    line('M0 12L-14 -2', C.ink, 5) + line('M0 12L13 -11', C.ink, 3.4),
    ring(0, 30, 7, 1.8, C.goldDim) + line('M0 30v-5', C.red, 1.8) + circle(0, 12, 3.6, C.red),
    gloss('M-24 -4Q-18 -14 -8 -17', 4, 0.9) + rubbed('M-40 26l6 8M34 38l6 -6'),
  ])

/** Made of tins: one can still read what was in them. */
const tinTrain = () => {
  const wheel = (x: number) => circle(x, 40, 16, flat(C.red)) + circle(x, 40, 9, C.gold) + circle(x, 40, 3.4, C.ink)
  // The wheels share a group with the chassis and follow it, so they overlap its lower edge. Steps
  // of 38 with a diameter of 32 leave 6 between neighbours.
  return (
    solid([
      rect(12, -44, 44, 70, flat(C.leafDim), 3) +
        rect(20, -32, 27, 24, '#d6eef0', 3) +
        rect(5, -54, 58, 13, flat(C.red), 5),
      rect(-44, -46, 18, 30, round(TIN), 3) + rect(-49, -52, 28, 9, TIN, 3),
      rect(-54, -20, 66, 46, polished(TIN), 5) + rect(-43, -20, 44, 46, '#ffd26a'),
      circle(-21, 4, 17, ball('#f7a08e')) + sign('桃', -21, 4, 22, C.redDim),
      crease('M-48 -18V24M6 -18V24', TIN, 2),
    ]) +
    solid([path('M-62 24H60V34H-58L-70 46H-62Z', '#6f6676'), wheel(-38) + wheel(0) + wheel(38)], 3) +
    chip(50, 14, 1.2, TIN)
  )
}

/**
 * These slugs have to match the cabinet's list: a slug listed there but found in no table makes
 * the shadow icons fail while the module loads, because the missing entry is destructured. If
 * another table uses the same slug, the one spread later wins, and this one is spread first.
 */
export const METAL: Icons = {
  oldkey: ['老屋钥匙', oldKey],
  newkey: ['新钥匙', newKey],
  tinfrog: ['铁皮青蛙', tinFrog],
  enamelmug: ['搪瓷缸', enamelMug],
  sewingtin: ['针线盒', sewingTin],
  whistle: ['哨子', whistle],
  tinbox: ['铁皮盒', tinBox],
  harmonica: ['口琴', harmonica],
  gong: ['小铜锣', gong],
  pocketwatch: ['怀表', pocketWatch],
  tintrain: ['火车模型', tinTrain],
}
