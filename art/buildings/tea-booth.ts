/** Tea booth, with a pot as large as a cart wheel; and the booth of long ago. */
import type { Plan, Volume } from '../house/index.ts'
import { aslant, at, circle, dim, ellipse, foot, lit, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, drum, jar, lantern, parasol, steam, stool, table } from '../props/index.ts'
import { type Art, art } from './art.ts'
import { onL, onR } from './growth.ts'
import { ruined } from './ruin.ts'

/**
 * Roof, shop front, parasol and banner share this green.
 */
const TEA = '#5aa878'

/** A teapot as large as a cart wheel, on a stump. */
function teapot(scale: number) {
  const clay = '#b5654a'
  // Body and spout are filled with the same shading, so they look like one piece of clay.
  const light = aslant(lit(clay, 0.45), clay, dim(clay, 0.35), 0.45)
  // Spout and handle start at x 20 and -20, inside the outline of the body, which is about 25 wide
  // to each side. They come before the body so that it covers their roots. Then follow the dark
  // rim, the lid over it and the gold knob on top.
  return sized(
    scale,
    foot(22, 9) +
      drum(18, 12, C.wood) +
      path('M20 -34C36 -34 34 -52 44 -54L48 -49C42 -44 42 -26 20 -22Z', light) +
      path('M-22 -44C-44 -50 -44 -20 -20 -22', 'none', { stroke: dim(clay, 0.15), strokeWidth: 6 }) +
      path('M-25 -30C-27 -46 -14 -54 0 -54C14 -54 27 -46 25 -30C22 -14 -22 -14 -25 -30Z', light) +
      ellipse(0, -52, 14, 5, dim(clay, 0.25)) +
      path('M-13 -53C-10 -61 10 -61 13 -53C7 -49 -7 -49 -13 -53Z', lit(clay, 0.15)) +
      circle(0, -61, 4, C.gold) +
      path('M-8 -36q4 -7 8 0q4 -7 8 0', 'none', { stroke: lit(clay, 0.6), strokeWidth: 2.4 }),
  )
}

/**
 * The booth of today and the one of long ago both spread this, so they keep the same size and
 * shape. Roof colour, curl and openings differ and are left to each.
 */
const BOOTH: Volume = {
  box: [0.3, 0.3, 1.5, 1.15],
  height: 62,
  roof: 'hip',
  rise: 36,
  wall: 'plank',
}

/**
 * The little table is put together on the spot: a leg 14 high, a top that starts at 14, and a cup
 * at 18, just above it. The parasol also starts at 14, on the table top, so a new height for the
 * leg changes all three. The steam is placed to the right of the pot and 60 up, near the mouth of
 * the spout.
 */
export const teaBooth = (): Art =>
  art(
    {
      w: 2,
      l: 2,
      seed: 41,
      yard: 'stone',
      volumes: [
        {
          ...BOOTH,
          roofColor: TEA,
          curl: 9,
          crest: true,
          open: [onL(0.5, 'shop', { w: 70, color: TEA }), onR(0.5, 'window')],
          hang: [
            [0.02, lantern(0.8)],
            [0.98, lantern(0.8)],
          ],
        },
      ],
      props: [
        [0.55, 1.62, teapot(1)],
        [1.5, 1.75, drum(4, 14, C.woodDim) + at(0, -14, drum(16, 3, C.woodLit)) + at(-4, -18, drum(4, 4, C.white))],
        [1.2, 1.88, stool()],
        [1.82, 1.9, stool()],
        [1.5, 1.76, at(0, -14, parasol(30, 46, TEA))],
        [1.9, 1.0, banner('茶', TEA)],
      ],
    },
    [[0.78, 1.4, 60, steam()]],
  )

/** The booth of long ago: the chairs are still there. */
export const oldTeaBooth = (): Art => {
  // Plot and seed are those of the booth of today, but there is no stone yard and no crest, and
  // faded thatch replaces the green tiles.
  const plan: Plan = {
    w: 2,
    l: 2,
    seed: 41,
    volumes: [
      {
        ...BOOTH,
        roofKind: 'thatch',
        roofColor: C.straw,
        curl: 0,
        open: [onL(0.5, 'shop', { w: 62, color: '#a89a7a' }), onR(0.5, 'window')],
      },
    ],
  }
  // The furniture is given as extra things in dull colours, with a plain jar in place of the great
  // pot. No second argument is passed to art, so no steam rises here.
  return art(
    ruined(plan, [
      [0.6, 1.6, stool('#a08568')],
      [1.2, 1.75, table(0.4, 0.3, 12, '#b59a7a')],
      [1.5, 1.85, stool('#a08568')],
      [1.85, 1.2, jar(0.9, '#9a7a68', '#b08f7c')],
    ]),
  )
}
