/** Finds of wood, bamboo, straw, clay and stone. */
import { at, circle, clip, dim, ellipse, g, line, lit, path, rect, repeat, turned, within } from '../../kit/index.ts'
import { mat, stitches } from '../../kit/materials.ts'
import { C } from '../../palette.ts'
import { printed } from '../bodies/cloth.ts'
import { star } from '../bodies/marks.ts'
import { sign } from '../bodies/paper.ts'
import { ball, crease, flat, gloss, polished, round, solid } from '../bodies/shade.ts'
import { box, seam } from '../bodies/solids.ts'
import type { Icons } from '../icon.ts'
import { carved, engraved, rubbed } from './wear.ts'

/**
 * Draws wooden, clay, stone and straw things as SVG markup, layer upon layer from back to front.
 * Many wooden parts pass through `carved`, which fills an outline and lays grain over it, clipped
 * to that same outline; cut or pressed words pass through `engraved`, which puts a light copy
 * slightly below a dark one. Parts that lie behind or in front of each other get a `solid` of
 * their own, and these are joined in paint order. `WOOD` collects the functions under their keys.
 */
const BAMBOO = '#d9b45c'
/**
 * Colours brim and crown as well as the mat laid over them, so weave and shading stay in the same
 * tone.
 */
const STRAW = '#f0c873'
const CLAY = '#b9784f'

/** The rubber has long been too old to shoot. */
const slingshot = () => {
  // A closed outline rather than a stroked line, because `carved` needs a shape that it can both
  // fill and clip with. The prongs end between 26 and 40 on either side, and the stem is 16 wide.
  const fork =
    'M-8 60V14C-12 -2 -36 -8 -40 -46H-26C-22 -18 -6 -12 0 -2C6 -12 22 -18 26 -46H40C36 -8 12 -2 8 14V60Q0 66 -8 60Z'
  // Rubber, pouch, fork, from back to front. The left band ends inside the pouch while the right
  // one stops loose at 30,22, so nothing is under tension. The bindings reach a little past the
  // prongs so that they appear to wrap round them.
  return (
    solid(line('M-33 -40C-38 0 -20 20 -14 24M33 -40C40 -6 26 4 30 22', '#b5584a', 5), 1) +
    solid(path('M-26 18L-6 22L-8 36L-26 32Z', flat(C.woodDim)), 2) +
    solid([
      carved(fork, C.woodLit, 'fork', true),
      line('M-42 -36H-25M-41 -30H-25M25 -36H42M25 -30H41', '#b5584a', 4.5),
      line('M-8 34L8 31M-8 42L8 39M-8 50L8 47', C.red, 4.5),
      rubbed('M-2 6V24M-32 -24l4 10'),
    ])
  )
}

/** There is only this one. */
const bead = () =>
  solid([
    path('M-56 0C-46 -32 -24 -44 0 -44S46 -32 56 0C46 32 24 44 0 44S-46 32 -56 0Z', ball('#a5643f')),
    within(
      'M-56 0C-46 -32 -24 -44 0 -44S46 -32 56 0C46 32 24 44 0 44S-46 32 -56 0Z',
      crease('M-60 -14Q0 6 60 -14M-60 12Q0 34 60 12M-60 24Q0 48 60 24M-52 -26Q0 -8 52 -26', '#a5643f', 2),
    ),
    line('M-55 1Q0 22 55 1', dim('#a5643f', 0.45), 4),
    ellipse(0, -33, 19, 8, dim('#a5643f', 0.7)) + line('M-18 -31Q0 -22 18 -31', lit('#a5643f', 0.5), 2.6),
    gloss('M-40 -12Q-34 -26 -22 -32', 7, 0.6) + rubbed('M26 8l12 -3M20 18l14 -4M-30 24l12 3'),
  ])

/** Rubbed between the hands, it flies over the roof. */
const dragonfly = () =>
  turned(16, [
    solid(rect(-5, -30, 10, 94, round(BAMBOO), 4) + crease('M-4 4H4M-4 34H4', BAMBOO, 3), 3),
    solid(
      [
        path('M0 -36C-22 -58 -56 -54 -64 -42C-54 -28 -22 -26 0 -28Z', flat('#c3cf66')) +
          path('M0 -36C22 -36 54 -34 64 -24C54 -10 22 -12 0 -28Z', flat('#9fb848')),
        crease('M-54 -42Q-26 -42 -6 -33M54 -24Q26 -26 6 -31', '#9fb848', 2.4),
        circle(0, -32, 8, ball(C.red)),
      ],
      3,
    ),
    line('M-50 -68Q0 -84 48 -62M-36 -78Q0 -90 30 -80', C.sky, 4, { opacity: 0.7 }),
  ])

/** Carved with the word for "round", a little askew. */
const mould = () => {
  // Twelve circles stand 27 from the centre, 30 degrees apart. Neighbours are about 14 apart and
  // 17 across, so they overlap, and the disc of 28 fills the middle: one scalloped shape without
  // gaps. It reaches out to 35.5, inside the mould's radius of 46.
  const petals = (colour: string) =>
    repeat(12, i => turned(i * 30, circle(0, -27, 8.5, colour))) + circle(0, 0, 28, colour)
  // The handle starts at x = 30, under the disc, which is painted afterwards and hides the joint.
  // The disc is made of two half arcs, since a single SVG arc cannot return to its starting point.
  // A light flower shifted by 1.5 and 2 beneath a dark one makes the hollow. The word is turned by
  // 42 inside a group turned by -30, so it ends 12 degrees off upright while the handle slants
  // upwards.
  return turned(-30, [
    solid(
      [
        carved('M30 -12H66Q76 -12 76 0T66 12H30Z', C.wood, 'handle') + circle(67, 0, 4, dim(C.wood, 0.6)),
        carved('M-46 0A46 46 0 1 1 46 0A46 46 0 1 1 -46 0Z', C.wood, 'mould'),
        at(1.5, 2, petals(lit(C.wood, 0.45))) + petals(dim(C.wood, 0.4)),
        turned(
          42,
          engraved(colour => sign('圆', 0, 0, 36, colour), lit(C.wood, 0.2)),
        ),
      ],
      6,
    ),
  ])
}

/** Six sticks that hold each other: easily taken apart, never put together again. */
const burrPuzzle = () => {
  // Shared by both halves of the stick along the first axis, which has to look like one piece
  // running through the middle.
  const pale = '#e3b177'
  // Takes points as x y z. They must lie on a visible face: `18 11 4` is on the side y = 11 of a
  // stick that spans -11 to 11, so resizing a box means moving its veins.
  const veins = (list: string) => seam(list, dim(C.wood, 0.3), 1.6, 0.5)
  // Paint order stands in for depth. The ends on the negative side come first, then the central
  // block, then the ends on the positive side, which are nearer. The far ends run on to -6, well
  // inside the block that starts at -15, and the near ones begin at 13, just under its face at 15,
  // so no gaps open at the joints.
  return solid(
    [
      box([-11, -11, -50], [22, 22, 44], C.wood),
      box([-50, -11, -11], [44, 22, 22], pale),
      box([-11, -50, -11], [22, 44, 22], '#cf8f55'),
      box([-15, -15, -15], [30, 30, 30], C.woodLit),
      box([-11, 13, -11], [22, 40, 22], '#cf8f55') + veins('-4 53 8, -4 53 -8') + veins('4 53 10, 4 53 -10'),
      box([13, -11, -11], [40, 22, 22], pale) + veins('18 11 4, 50 11 4') + veins('16 11 -4, 44 11 -4'),
      box([-11, -11, 13], [22, 22, 40], C.wood) + veins('-4 11 18, -4 11 50') + veins('4 11 16, 4 11 44'),
    ],
    2,
  )
}

/** Both ends are worn round. */
const shuttle = () =>
  turned(-24, [
    solid(line('M20 8Q40 34 62 36', C.red, 4), 1),
    solid(
      [
        carved('M-68 0Q-40 -27 0 -27T68 0Q40 27 0 27T-68 0Z', C.woodLit, 'shuttle'),
        rect(-34, -14, 68, 28, dim(C.wood, 0.55), 12),
        rect(-27, -10, 54, 20, round(C.red), 8) +
          crease('M-18 -9L-14 9M-9 -10L-5 10M0 -10L4 10M9 -10L13 10M18 -9L21 8', C.red, 2.6),
        gloss('M-50 -8Q-32 -20 -10 -21', 4, 0.6) + rubbed('M-60 2l8 4M52 -6l8 4'),
      ],
      5,
    ),
  ])

/** Whoever sealed the wine wrote "wait" on it. */
const claySeal = () =>
  solid(
    [
      path('M-53 -6C-55 -42 -22 -56 4 -52C38 -54 58 -28 52 4C56 36 26 54 -2 52C-36 56 -57 28 -53 -6Z', ball(CLAY)),
      engraved(
        colour => circle(0, 0, 35, 'none', { stroke: colour, strokeWidth: 4 }) + sign('等', 0, 0, 44, colour),
        CLAY,
      ),
      crease('M-52 -10L-40 -4L-36 6M42 30L32 22M10 -52L5 -42L9 -37', CLAY, 3.4, 0.8),
      line('M-24 44l9 -4M34 -34l8 5M-40 24l7 5', '#e9c88c', 3),
    ],
    7,
  )

/** Only one word is cut into it: home. */
const homeSeal = () => {
  // Knob, block and veins take their tones from this one colour; the block is a step lighter so
  // that it stands apart from the knob.
  const stone = '#a9b5a2'
  // The printed sheet goes first and the stone overlaps its left edge. The word is centred on the
  // red field: 8 + 43 / 2 = 29.5 and 15 + 42 / 2 = 36. The red strip along the foot of the stone
  // is the inked face.
  return (
    solid(
      [rect(2, 10, 56, 52, flat(C.paper), 4), rect(8, 15, 43, 42, C.red, 5), sign('家', 29.5, 36, 35, '#fff4dc')],
      2,
    ) +
    turned(-12, [
      solid(
        [
          path('M-45 -8C-46 -36 -38 -52 -21 -52S4 -36 3 -8Z', ball(stone)) +
            crease('M-40 -26Q-24 -16 -14 -30T2 -24', stone, 3),
          rect(-45, -10, 48, 46, round(lit(stone, 0.2)), 5) +
            crease('M-38 0q14 8 24 0t14 6M-40 18q12 -6 22 2', stone, 2),
          rect(-45, 32, 48, 9, C.redDim, 3),
          gloss('M-37 -4V22', 4),
        ],
        4,
      ),
    ])
  )
}

/** The brim has been mended with flowered cloth. */
const strawHat = () => {
  // Used both as a filled shape and as the clip for the weave, so the two cannot drift apart. Two
  // half arcs are needed to close the oval.
  const brim = 'M-64 20A64 26 0 1 1 64 20A64 26 0 1 1 -64 20Z'
  const crown = 'M-36 16C-36 -36 -18 -42 0 -42S36 -36 36 16Q0 32 -36 16Z'
  // The mat is a plain rectangle, 132 by 76, and `drop` is its top edge: -6 covers the brim, -44
  // the crown. The clip sits on the outer group, so it stays in the hat's coordinates while the
  // mat inside is shifted. At 0.75 opacity the shading underneath still shows.
  const woven = (d: string, drop: number) =>
    g(at(-66, drop, mat(132, 76, STRAW, 11)), { clipPath: clip(d), opacity: 0.75 })
  // The stitches follow the cloth about 2 units inside its edge. Both are drawn around 0,0 so that
  // the patch can be moved and turned as one.
  const patch =
    printed('M-15 -10L13 -12L16 10L-13 12Z', C.slate, [[0, 0, 9, '#fff1d6']]) +
    stitches('M-13 -8L11 -10L13 8L-11 10Z', C.white, 2)
  // The crown covers the back of the brim, and the ribbon, painted after both, hides the line
  // where they meet. The patch comes last, on the front of the brim.
  return solid([
    path(brim, flat(STRAW)) + woven(brim, -6),
    path(crown, ball(STRAW)) + woven(crown, -44),
    path('M-37 6Q0 22 37 6L36 17Q0 33 -36 17Z', flat(C.red)),
    at(40, 27, patch, 1, -12),
  ])
}

/** It has to be slapped three times before it speaks. */
const radio = () =>
  solid(line('M30 -34L56 -68', '#9aa8b8', 4) + circle(56, -68, 4, '#9aa8b8'), 1) +
  solid([
    carved('M-62 -24Q-62 -36 -50 -36H50Q62 -36 62 -24V40Q62 48 54 48H-54Q-62 48 -62 40Z', C.wood, 'radio'),
    rect(-52, -26, 58, 64, '#f3dcaa', 6) + within('M-50 -24H4V36H-50Z', at(-50, -24, mat(54, 60, '#f3dcaa', 9))),
    star(-23, 6, 17, C.red),
    rect(13, -26, 40, 25, '#fff4d2', 4) +
      line('M18 -8h30M21 -15v6M29 -15v6M37 -15v6M45 -15v6', C.woodDim, 2.2) +
      line('M33 -22V-5', C.red, 3),
    circle(23, 19, 9, polished(C.gold)) +
      circle(44, 19, 9, polished(C.gold)) +
      line('M23 19V12M44 19L49 14', C.woodDim, 3),
    rect(-48, 46, 18, 9, C.woodDim, 3) + rect(30, 46, 18, 9, C.woodDim, 3),
    rubbed('M-58 -30l10 -2M40 -32l12 2'),
  ])

/**
 * Titles and functions only; the drawing happens when an entry's function is called. `PLAYTHINGS`
 * has a different `slingshot` under the same key, so the two lists must be kept apart or one of
 * them is lost.
 */
export const WOOD: Icons = {
  radio: ['收音机', radio],
  slingshot: ['弹弓', slingshot],
  bead: ['算盘珠', bead],
  dragonfly: ['竹蜻蜓', dragonfly],
  mould: ['月饼模子', mould],
  burrpuzzle: ['鲁班锁', burrPuzzle],
  shuttle: ['织布梭', shuttle],
  clayseal: ['酒坛封泥', claySeal],
  homeseal: ['石头印章', homeSeal],
  strawhat: ['草帽', strawHat],
}
