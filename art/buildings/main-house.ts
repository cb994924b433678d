/** The player's own house: eight stages from grandfather's patched hut to the hall of a great village. */

import { vegetableBed } from '../farm/patch.ts'
import type { Opening, Plan, Volume } from '../house/index.ts'
import { flue } from '../house/index.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import {
  banner,
  barrel,
  chili,
  chimneySmoke,
  flag,
  haystack,
  jar,
  laundry,
  logs,
  pot,
  rubble,
  tuft,
  weeds,
  well,
} from '../props/index.ts'
import { type Art, art, type Fixture } from './art.ts'
import { onL, onR, upstairs } from './growth.ts'

/**
 * Holds eight fixed plans for one 4 by 3 plot and turns a stage number into a drawing. Each plan
 * starts from SIZE and lists its volumes, as boxes of x0, y0, x1, y1 in tiles, then props and, in
 * the first two stages, greenery. Small helpers shorten the repeated openings and corner houses.
 * mainHouse picks a plan from STAGES, finds the chimneys that smoke, adds flags at the top stage
 * and passes it all to art. The plans are built once at load and shared between calls, so they
 * must not be changed in place.
 */
const SIZE = { w: 4, l: 3 }
const TERRA = '#ee7648'
/**
 * Must equal the length of STAGES: mainHouse clamps the plan by that length but decides on the
 * flags by this number.
 */
export const TOP_STAGE = 8

/**
 * Makes one plain window per place on the given wall. An opening that needs a width or colour has
 * to call onL or onR directly, because no options pass through here.
 */
const windows = (face: typeof onL, ...places: number[]): Opening[] => places.map(at => face(at, 'window'))
const moons = (face: typeof onL, ...places: number[]): Opening[] => places.map(at => face(at, 'moon'))

/**
 * The only plan here with a ruin value. Its 0.45 also keeps the chimney cold, since mainHouse lets
 * smoke rise only where ruin is unset or zero.
 */
const leaning: Plan = {
  ...SIZE,
  seed: 21,
  volumes: [
    {
      box: [0.7, 0.5, 2.7, 1.8],
      wall: 'mud',
      height: 58,
      roofKind: 'thatch',
      roofColor: '#d9b060',
      ruin: 0.45,
      chimney: [1.2, 0.9],
      open: [onL(0.5, 'door'), onL(0.17, 'window'), onR(0.5, 'window')],
    },
  ],
  props: [
    [3.3, 1.4, rubble(1.1)],
    [2.0, 2.4, jar(0.9)],
    [3.2, 2.2, logs(0.9)],
  ],
  green: [
    [0.6, 2.2, weeds(1.1, 2)],
    [1.2, 2.4, weeds(0.8, 5)],
    [3.4, 0.8, weeds(1, 7)],
    [2.8, 2.7, tuft()],
    [3.6, 2.3, weeds(0.8, 4)],
  ],
}

/**
 * Keeps the seed and the chimney position of the first stage, while the box grows slightly on all
 * four sides. The chillies hang about halfway between door and windows: the door at 0.5 and the
 * window at 0.17 put one near 0.34, and its mirror is at 0.66.
 */
const mended: Plan = {
  ...SIZE,
  seed: 21,
  volumes: [
    {
      box: [0.6, 0.4, 2.9, 1.9],
      wall: 'mud',
      height: 64,
      roofKind: 'thatch',
      roofColor: C.straw,
      chimney: [1.2, 0.9],
      open: [onL(0.5, 'door'), ...windows(onL, 0.17, 0.83), ...windows(onR, 0.5)],
      hang: [
        [0.34, chili()],
        [0.66, chili(1, C.gold, 4)],
      ],
    },
  ],
  props: [
    [3.4, 1.3, haystack(1.1)],
    [0.8, 2.5, logs()],
    [2.4, 2.4, pot(1.1)],
    [3.5, 2.0, barrel()],
    [3.1, 2.75, vegetableBed(1.1, 0.6, 'cabbage')],
  ],
  green: [
    [0.4, 2.6, tuft()],
    [3.7, 1.0, tuft(0.8)],
  ],
}

/**
 * The second volume starts at y 1.7, exactly where the main one ends, and shares its x0 of 0.4, so
 * together they form an L. If one box moves, the other has to follow or a gap opens between them.
 */
const tiled: Plan = {
  ...SIZE,
  seed: 22,
  volumes: [
    {
      box: [0.4, 0.3, 3.0, 1.7],
      roofColor: '#6aa3c4',
      chimney: [1.0, 0.8],
      open: [onL(0.6, 'door'), ...windows(onL, 0.42, 0.85), ...windows(onR, 0.3, 0.72)],
      hang: [
        [0.5, chili()],
        [0.72, chili(1, C.gold, 4)],
      ],
    },
    {
      box: [0.4, 1.7, 1.2, 2.6],
      height: 56,
      ridge: 'y',
      roofColor: '#6aa3c4',
      rise: 26,
      wall: 'brick',
      open: [onL(0.5, 'window'), onR(0.5, 'door', { color: C.wood })],
    },
  ],
  props: [
    [3.3, 2.1, pot(1.2)],
    [1.7, 2.6, jar(1.1)],
    [2.0, 2.7, jar(0.85, '#8d6a9a', C.gold)],
    [3.5, 1.0, laundry(0.9)],
    [3.6, 2.75, vegetableBed(1.1, 0.6, 'tomato')],
  ],
}

/**
 * Two storeys apply to the main volume only; the wing sets none. Openings wrapped in upstairs
 * belong to the upper floor, so the same place, such as 0.5 or 0.82, can be used again without
 * meeting the ground-floor row.
 */
const storeyed: Plan = {
  ...SIZE,
  seed: 23,
  volumes: [
    {
      box: [0.3, 0.3, 3.0, 1.7],
      storeys: 2,
      height: 62,
      roofColor: '#5a9fd0',
      curl: 8,
      chimney: [0.9, 0.8],
      open: [
        onL(0.6, 'door', { w: 30 }),
        ...windows(onL, 0.43, 0.84),
        ...windows(onR, 0.3, 0.72),
        ...upstairs(...windows(onL, 0.18, 0.5, 0.82), onR(0.5, 'balcony', { w: 60 })),
      ],
    },
    {
      box: [0.3, 1.7, 1.15, 2.65],
      height: 58,
      ridge: 'y',
      roofColor: '#5a9fd0',
      rise: 28,
      open: [onL(0.5, 'moon'), onR(0.5, 'door', { color: C.wood })],
    },
  ],
  props: [
    [3.4, 2.0, pot(1.3)],
    [3.1, 2.3, pot(1.1, C.gold, 9)],
    [1.7, 2.6, well(0.95)],
    [3.5, 0.8, barrel()],
    [3.6, 2.8, vegetableBed(1, 0.5, 'corn')],
  ],
}

/**
 * The first plan without a chimney, so no smoke is added from here on. The third volume begins at
 * x 3.0, the right edge of the main one, and is the lower annex on that side.
 */
const terracotta: Plan = {
  ...SIZE,
  yard: 'stone',
  seed: 23,
  volumes: [
    {
      box: [0.25, 0.25, 3.0, 1.7],
      storeys: 2,
      height: 66,
      roofColor: TERRA,
      curl: 10,
      open: [
        onL(0.6, 'door', { w: 30 }),
        ...windows(onL, 0.43, 0.84),
        ...windows(onR, 0.3, 0.72),
        ...upstairs(...moons(onL, 0.5), ...windows(onL, 0.2, 0.8), onR(0.5, 'window', { w: 34 })),
      ],
    },
    {
      box: [0.25, 1.7, 1.1, 2.7],
      height: 60,
      ridge: 'y',
      roofColor: TERRA,
      rise: 30,
      curl: 8,
      open: [onL(0.5, 'moon'), onR(0.5, 'door', { color: C.wood })],
    },
    {
      box: [3.0, 0.4, 3.75, 1.35],
      height: 56,
      roofColor: TERRA,
      rise: 24,
      curl: 7,
      open: [onL(0.5, 'window'), onR(0.5, 'window')],
    },
  ],
  props: [
    [3.5, 2.0, pot(1.3)],
    [3.2, 2.3, pot(1.1, C.gold, 9)],
    [1.5, 2.72, well(0.9)],
    [2.3, 2.7, pot(1.2, '#c9a4ea', 4)],
    [3.8, 2.7, banner('家', C.red, 0.95)],
  ],
}

/**
 * Two wings reach forward from the main house at y 1.5 and leave a court between x 1.05 and 2.95.
 * The blossom tree stands at x 2.0, the middle of that gap, so it must move if either wing changes
 * width.
 */
const winged: Plan = {
  ...SIZE,
  yard: 'stone',
  seed: 24,
  volumes: [
    {
      box: [0.25, 0.25, 3.7, 1.5],
      storeys: 2,
      height: 68,
      roofColor: TERRA,
      curl: 11,
      crest: true,
      open: [
        onL(0.5, 'door', { w: 34 }),
        ...windows(onL, 0.35, 0.65),
        ...windows(onR, 0.5),
        ...upstairs(...moons(onL, 0.12, 0.88), onL(0.5, 'balcony', { w: 90 }), ...moons(onR, 0.5)),
      ],
    },
    {
      box: [0.25, 1.5, 1.05, 2.7],
      height: 60,
      ridge: 'y',
      roofColor: TERRA,
      rise: 28,
      curl: 8,
      open: [onL(0.5, 'moon'), onR(0.3, 'window'), onR(0.7, 'door', { color: C.wood })],
    },
    {
      box: [2.95, 1.5, 3.7, 2.4],
      height: 56,
      ridge: 'y',
      roofColor: TERRA,
      rise: 26,
      curl: 8,
      open: [onL(0.5, 'moon'), ...windows(onR, 0.5)],
    },
  ],
  props: [
    [2.0, 2.1, yardTree('blossom', 5, 0.8)],
    [2.5, 2.75, pot(1.2)],
    [1.5, 2.8, pot(1.1, C.gold, 9)],
    [3.8, 2.75, banner('家', C.red, 0.95)],
  ],
}

/**
 * Spread ahead of the other keys wherever it is used, so a volume can still replace either colour.
 * In pavilion the caller's own values come last and win over the hip roof, peak and rise as well.
 */
const JADE_TRIM = { roofColor: C.jade, trim: C.door }
/** A small house before a corner of the yard, under a pointed roof. */
const pavilion = (box: Volume['box'], own: Partial<Volume>): Volume => ({
  ...JADE_TRIM,
  box,
  roof: 'hip',
  peak: true,
  rise: 30,
  ...own,
})

/**
 * The corner houses stand free here: the main volume ends at y 1.45 and they begin at 1.75.
 */
const hall: Plan = {
  ...SIZE,
  yard: 'stone',
  seed: 25,
  volumes: [
    {
      ...JADE_TRIM,
      box: [0.4, 0.4, 3.55, 1.45],
      z: 14,
      on: 'terrace',
      storeys: 2,
      height: 66,
      curl: 12,
      crest: true,
      open: [
        onL(0.5, 'door', { w: 36 }),
        ...windows(onL, 0.16, 0.32, 0.68, 0.84),
        ...windows(onR, 0.5),
        ...upstairs(
          ...moons(onL, 0.15, 0.33),
          onL(0.5, 'board', { sign: '家' }),
          ...moons(onL, 0.67, 0.85),
          ...moons(onR, 0.5),
        ),
      ],
    },
    pavilion([0.3, 1.75, 1.0, 2.6], { height: 58, curl: 9, open: [...moons(onL, 0.5), onR(0.5, 'door')] }),
    pavilion([3.0, 1.75, 3.7, 2.6], { height: 58, curl: 9, open: [...moons(onL, 0.5), ...moons(onR, 0.5)] }),
  ],
  props: [
    [1.6, 2.75, pot(1.2)],
    [2.5, 2.8, pot(1.2, C.gold, 9)],
  ],
}

/**
 * The top floor does not go through upstairs; its openings get storey 2 from the map at the end of
 * the list. The corner towers are centred at (0.6, 2.2) and (3.4, 2.2), for example (0.25 + 0.95)
 * / 2 = 0.6, and FLAGS repeats those points, so moving a tower means moving its flag.
 */
const palace: Plan = {
  ...SIZE,
  yard: 'stone',
  seed: 26,
  volumes: [
    {
      ...JADE_TRIM,
      box: [0.4, 0.4, 3.55, 1.5],
      z: 18,
      on: 'terrace',
      storeys: 3,
      height: 60,
      roof: 'hip',
      rise: 50,
      curl: 14,
      crest: true,
      open: [
        onL(0.5, 'door', { w: 38 }),
        ...windows(onL, 0.16, 0.32, 0.68, 0.84),
        ...windows(onR, 0.5),
        ...upstairs(
          ...moons(onL, 0.12, 0.3),
          onL(0.5, 'balcony', { w: 70 }),
          ...moons(onL, 0.7, 0.88),
          ...moons(onR, 0.5),
        ),
        ...[...windows(onL, 0.2), onL(0.5, 'board', { sign: '家' }), ...windows(onL, 0.8), ...moons(onR, 0.5)].map(
          o => ({ ...o, storey: 2 }),
        ),
      ],
    },
    pavilion([0.25, 1.85, 0.95, 2.55], {
      height: 52,
      storeys: 2,
      curl: 10,
      open: [...moons(onL, 0.5), onR(0.5, 'door'), ...upstairs(...moons(onL, 0.5), ...moons(onR, 0.5))],
    }),
    pavilion([3.05, 1.85, 3.75, 2.55], {
      height: 52,
      storeys: 2,
      curl: 10,
      open: [...moons(onL, 0.5), ...moons(onR, 0.5), ...upstairs(...moons(onL, 0.5), ...moons(onR, 0.5))],
    }),
  ],
  props: [
    [1.5, 2.75, pot(1.2)],
    [2.6, 2.8, pot(1.2, C.gold, 9)],
  ],
}

/**
 * Order is the order of growth: stage n is found at index n - 1.
 */
const STAGES: Plan[] = [leaning, mended, tiled, storeyed, terracotta, winged, hall, palace]

/** Flags fly over the corner towers of the last stage. */
const FLAGS: Fixture[] = [
  [0.6, 2.2, 130, flag(C.red)],
  [3.4, 2.2, 130, flag(C.gold)],
]

export function mainHouse(stage: number): Art {
  // Clamps before indexing, so 0 gives the first plan and 12 gives the eighth. The stage must be a
  // whole number: 2.5 would become index 1.5, which holds no plan.
  const plan = STAGES[Math.min(STAGES.length, Math.max(1, stage)) - 1]
  // The type guard tells the compiler that chimney is present, which flue relies on below. Stages
  // 2 to 4 yield one volume each and the others none.
  const smoke = plan.volumes.filter((v): v is Volume & { chimney: [number, number] } => !!v.chimney && !v.ruin)
  // Each smoke fixture is the flue's position followed by the drawing, the same shape as the
  // entries in FLAGS. The test uses the unclamped stage, so a number above 8 gets the last plan
  // with its flags too.
  return art(plan, [...smoke.map((v): Fixture => [...flue(v), chimneySmoke()]), ...(stage >= TOP_STAGE ? FLAGS : [])])
}
