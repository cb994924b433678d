/** The five legendary characters stand in small scenes: something behind them, something before them. */
import { animal } from '../../animals/animal.ts'
import { chick, hen } from '../../animals/birds.ts'
import { dog } from '../../animals/dog.ts'
import { egret } from '../../animals/sky.ts'
import {
  at,
  bricks,
  circle,
  dim,
  each,
  ellipse,
  fade,
  flip,
  g,
  line,
  lit,
  path,
  rect,
  repeat,
} from '../../kit/index.ts'
import { cloud } from '../../nature/distance.ts'
import { bush, tree } from '../../nature/index.ts'
import { mistBank } from '../../nature/meadow.ts'
import { C } from '../../palette.ts'
import { chili, jar, lantern } from '../../props/index.ts'
import { oldTree } from '../../stage/oldTree.ts'
import { loco } from '../../vehicles/index.ts'
import { ear, far, glow, lattice, petals, room, shelf, steam, sun } from './backdrop.ts'
import { country, drawn, grainRows, halo, mountainAir, road, sunbeams, wanderer } from './scenery.ts'
import { cottage } from './smallBuildings.ts'

/**
 * Three layers in the window of 272 x 308: the picture of behind, the person at stand, the picture
 * of before. Both pictures are functions, so nothing of a scene is drawn until somebody asks for
 * it.
 */
export interface Scene {
  /** Where the person stands in the window, and how large. */
  stand: { x: number; y: number; scale: number }
  /**
   * The first piece has to fill the window, as country, room and mountainAir do here; each further
   * piece is painted over the ones before it. What comes after halo and sunbeams keeps its full
   * colour, what comes before them is paled.
   */
  behind: () => string
  /**
   * Has no ground of its own: whatever is put here covers the person, so the things stay low or at
   * the sides.
   */
  before: () => string
}

// ---- small actors ------------------------------------------------------------------------------

const bird = (x: number, y: number, size: number, moment = 0) =>
  at(x, y, animal(egret, 'front', 'fly', moment), size * 0.5)

/** Bamboo steamers, one on the other, with buns on top. */
const steamers = (x: number, y: number, levels: number) =>
  at(
    x,
    y,
    Array.from(
      { length: levels },
      (_, i) =>
        rect(-42, -22 * (i + 1), 84, 22, '#e0aa62', 5) +
        rect(-42, -22 * (i + 1), 84, 6, lit('#e0aa62', 0.4), 3) +
        line(`M-42 ${-22 * i - 3}H42`, dim('#e0aa62', 0.35), 2.4),
    ).join('') +
      ellipse(0, -22 * levels, 40, 10, '#f7dfae') +
      [-22, 0, 22]
        .map(
          bun =>
            path(
              `M${bun - 13} ${-22 * levels}Q${bun - 12} ${-22 * levels - 20} ${bun} ${-22 * levels - 21}Q${bun + 12} ${-22 * levels - 20} ${bun + 13} ${-22 * levels}Z`,
              '#fffaf0',
            ) +
            line(
              `M${bun} ${-22 * levels - 20}v5M${bun - 4} ${-22 * levels - 18}l-3 4M${bun + 4} ${-22 * levels - 18}l3 4`,
              '#e8d4b4',
              1.8,
            ),
        )
        .join(''),
  )

/** A cat asleep on the window sill. */
const sleepingCat = (x: number, y: number) =>
  at(
    x,
    y,
    path('M-26 0C-30 -18 -8 -24 8 -20C22 -18 28 -8 26 0Z', '#f0a05c') +
      path('M-24 -6C-30 -18 -22 -24 -18 -22L-14 -26L-8 -20C-4 -14 -8 -4 -16 -2Z', '#f7b878') +
      line('M-20 -11q3 3 6 0', C.ink, 2) +
      line('M26 -2Q40 -2 34 -14', '#f0a05c', 6) +
      line('M4 -19v7M12 -18v7', '#c9743f', 3),
    1,
  )

/**
 * (x, y) is the middle of the dial, and the rod starts 46 above it. In the station y is 74, so the
 * rod starts at 28, right at the beam under the roof. Both hands are one line that bends in the
 * middle, and the red dot covers the bend.
 */
const clock = (x: number, y: number) =>
  line(`M${x} ${y - 46}V${y}`, '#4a4a6a', 5) +
  circle(x, y, 22, '#4a4a6a') +
  circle(x, y, 17, '#fffaf0') +
  line(`M${x} ${y - 12}V${y}L${x + 8} ${y + 4}`, C.ink, 3) +
  circle(x, y, 2.4, C.red)

/** A brick stove with its fire. */
const stove = () =>
  drawn([
    at(-10, 214, bricks(104, 96, '#c9785a', 'stove', { size: [34, 18], joint: 2, mortar: '#e8b894' })),
    rect(-12, 206, 110, 11, fade('#f6d8b0', '#d9a878'), 3),
    path('M14 292V262Q40 234 66 262V292Z', '#5a3238'),
    path('M20 292Q16 272 28 264Q30 272 36 274Q34 258 44 250Q46 264 54 268Q62 276 60 292Z', '#ff8a3c'),
    path('M30 292Q28 280 38 270Q50 280 50 292Z', '#ffe27a'),
  ])

/** Snow on the sill and on a neighbour's roof, where a lamp is lit. */
const winterNight = (x: number, y: number) =>
  at(
    x,
    y,
    g([
      rect(0, 0, 88, 84, fade('#2f3a6c', '#6a6aa0'), 3),
      circle(64, 22, 11, '#fff3b8'),
      path('M0 84V66Q18 50 36 64Q56 46 88 64V84Z', '#e8eaf4'),
      rect(18, 54, 14, 12, '#5f5478') + path('M14 56L25 46L36 56Z', '#f4f4fa') + rect(22, 58, 5, 5, '#ffd277'),
      repeat(9, i => circle(8 + ((i * 29) % 76), 8 + ((i * 37) % 56), 1.5, '#fff8e8')),
    ]),
  )

/**
 * The origin is the middle of the lower edge, so it can be set on the ground and scaled. The roof
 * starts at -22 with its control at -58 and peaks halfway, at -40, which is where the middle bar
 * ends. Whoever changes the curve has to change the bars too.
 */
const greenhouse = () =>
  drawn([
    path('M-40 0V-22Q0 -58 40 -22V0Z', fade('#f4fffa', '#b5e2d6')),
    line('M-20 0V-36M0 0V-40M20 0V-36M-40 -18H40', '#7fb8b0', 2),
    path('M-34 0q4 -12 8 0q4 -14 9 0q5 -12 9 0q5 -14 9 0q5 -12 9 0q5 -13 9 0q4 -10 8 0Z', C.leaf),
  ])

/** A name board in a trial field. */
const label = (colour: string) =>
  drawn([
    line('M0 0V-18', C.wood, 3),
    rect(-11, -30, 22, 14, '#fffaf0', 2) + rect(-11, -30, 22, 4, colour, 2),
    line('M-7 -22H6M-7 -19H2', '#b8a890', 1.2),
  ])

/**
 * Half circles around (136, 230). The ends move in by 7 on both sides while the radius shrinks by
 * 7, so the distance between the ends stays twice the radius: band 3 runs from -9 to 281 with a
 * radius of 145. The step equals the stroke width, so the bands touch without overlapping, which
 * would show at half opacity.
 */
const rainbow = () =>
  repeat(4, i =>
    path(`M${-30 + i * 7} 230A${166 - i * 7} ${166 - i * 7} 0 0 1 ${302 - i * 7} 230`, 'none', {
      stroke: ['#f59a94', '#ffd277', '#a6dc8c', '#8ccdf2'][i],
      strokeWidth: 7,
      opacity: 0.5,
    }),
  )

// ---- scenes ------------------------------------------------------------------------------------

/** Evening in the valley; on the road somebody comes home at last. */
const homecoming: Scene = {
  stand: { x: 122, y: -10, scale: 1.42 },
  // The fields begin at 184 instead of the usual 206, which leaves room for the road. The second
  // cottage is smaller and higher up and so looks further away. The old tree comes after halo and
  // sunbeams, because it is near and must not pale.
  behind: () =>
    country('evening', ['#d8d67a', '#c6d46c', '#b4cf66', '#a4c85e', '#98c058'], 'homecoming', 184) +
    sun(206, 92, 20, '#fff6d0') +
    road() +
    at(258, 198, drawn(cottage(false)), 0.44) +
    at(204, 184, cottage(false, C.slate), 0.18) +
    wanderer(244, 228, 0.95, '#4f9fb8') +
    halo('#fff3d0', 0.45) +
    sunbeams('#fff3c0') +
    at(30, -2, oldTree('day'), 0.335) +
    petals([C.leafLit, C.gold, '#f7a35c'], 10, 4),
  // The animals stand at both sides, close to the lower edge at 308. The two chicks have different
  // clips, so that they do not look like copies.
  before: () =>
    at(234, 300, flip(animal(dog, 'front', 'idle', 0.1)), 0.58) +
    at(34, 298, animal(hen, 'front', 'idle'), 0.56) +
    at(74, 306, animal(chick, 'front', 'peck', 0.3), 0.6) +
    at(10, 308, animal(chick, 'front', 'walk', 0.3), 0.6),
}

/** A winter evening; the stove is warm, and the steamers are full, in case somebody comes. */
const kitchen: Scene = {
  stand: { x: 146, y: -14, scale: 1.44 },
  // The night picture is 88 x 84 and the lattice repeats its place and size, so these numbers
  // change together. The sill starts at 114, which is also where the cat lies. The glow comes
  // before the stove, so that the bricks and the fire stay clear on top of it.
  behind: () =>
    room('#f2bd80', '#b5774f') +
    winterNight(166, 28) +
    drawn(lattice(166, 28, 88, 84, 'none') + rect(156, 114, 108, 9, C.wood, 3)) +
    drawn(sleepingCat(216, 114)) +
    drawn(shelf(4, 124, 74, [jar(0.7, '#6f9f9a'), jar(0.56, '#d9794f', C.gold), jar(0.7, '#8f6a9a')])) +
    glow(42, 250, 120, '#ffa347', 0.75) +
    stove() +
    at(28, 34, chili(1.5)) +
    at(62, 28, chili(1.2, C.gold)) +
    at(108, 34, lantern(1.3)) +
    halo('#ffe6b8', 0.4),
  // The steamers stand at y 208 on the top plate of the stove, which belongs to behind and starts
  // at 206. Two levels of 22 end at 164, the buns reach about 143, and the steam starts at 142 and
  // 140. With another level the steam has to go up by 22. The jar follows the table because it
  // stands on it.
  before: () =>
    drawn(steamers(40, 208, 2)) +
    steam(28, 142, 0.9) +
    steam(58, 140, 0.7) +
    rect(96, 290, 190, 24, fade(lit(C.wood, 0.15), C.wood)) +
    rect(96, 290, 190, 4, lit(C.wood, 0.55)) +
    at(242, 292, jar(1.5, '#8f6a9a')),
}

/**
 * Shared by the three puffs of the engine, so that they look like one trail; at full opacity the
 * land does not show through them.
 */
const STEAM = { top: '#fffdf5', low: '#fff3dc', opacity: 1 }

/** The morning train is on time, as always. */
const station: Scene = {
  stand: { x: 104, y: -12, scale: 1.4 },
  // The platform covers everything from 214 down to 308, so of the fields that begin at 190 only a
  // strip of about 24 is seen, and two colours are enough. The puffs grow as they rise to the
  // left, away from the engine, and follow halo so that they stay white. Clock and lantern come
  // after the roof they hang from.
  behind: () =>
    country('morning', ['#d6dc84', '#c2d474'], 'station', 190) +
    at(0, 214, bricks(272, 94, '#dccbab', 'platform', { size: [64, 24], joint: 2, mortar: '#b8a488' })) +
    at(262, 262, loco('px', '#2f8f7a'), 1.05) +
    halo('#fff8e4', 0.3) +
    cloud(216, 104, 0.3, STEAM) +
    cloud(176, 74, 0.5, STEAM) +
    cloud(126, 46, 0.6, STEAM) +
    sunbeams() +
    path('M-6 -4H278V18Q136 34 -6 18Z', fade(lit(C.terra, 0.1), C.terra)) +
    line('M-6 22Q136 37 278 22', dim(C.terra, 0.3), 5) +
    drawn(clock(42, 74)) +
    at(238, 44, lantern(1.3)),
  // Drawn upwards from the middle of its lower edge. At (236, 304) it spans x 202 to 270 and, with
  // the handle, y 246 to 304, so it just fits into the right corner.
  before: () =>
    at(
      236,
      304,
      drawn([
        rect(-34, -46, 68, 46, fade('#c9794c', '#a55c38'), 7),
        rect(-34, -34, 68, 6, C.gold),
        line('M-12 -46Q-12 -58 0 -58T12 -46', '#84543b', 5),
        rect(-7, -38, 14, 14, C.goldDim, 3),
      ]),
    ),
}

/** Her trial fields after the rain; the egrets that she is named after have come. */
const experiment: Scene = {
  stand: { x: 140, y: -14, scale: 1.46 },
  // The grain starts at 226, 32 below the first fields, and each of its rows fills the ground down
  // to the lower edge. The labels must come after it, or the grain would cover them. The birds do
  // not share one moment, so their wings are not all in the same position.
  behind: () =>
    country('day', ['#c6e28a', '#b4d878', '#cfe07a'], 'experiment', 194) +
    sun(46, 58, 18, '#fffbe0') +
    far(rainbow(), 1.4) +
    at(226, 216, greenhouse(), 0.72) +
    grainRows(226, 'experiment') +
    at(34, 252, label(C.red)) +
    at(238, 262, label(C.sky)) +
    halo('#fffbe6', 0.45) +
    sunbeams('#fffbe0') +
    bird(216, 60, 1.1, 0) +
    bird(96, 30, 0.5, 0.16) +
    bird(50, 110, 0.6, 0.16),
  // This ear comes from backdrop.ts and is given a turn as its third value; the function of the
  // same name in scenery.ts takes a size there. The space between x 50 and 222 is left to the
  // person.
  before: () =>
    each('6 296 -12, 28 304 -4, 50 310 8, 222 308 -8, 246 300 4, 266 294 14', (x, y, turn) => ear(x, y, turn)),
}

/** Above the clouds; the hut on the slope is his. */
const mountains: Scene = {
  stand: { x: 138, y: -18, scale: 1.4 },
  // mountainAir alone, without the fields of country, so the slope has to cover the window below
  // the peaks. The far range rises 170 instead of 78, the near one half of that. The mist bank at
  // 214 hides the foot of the pale stream, and the pine follows halo because it stands in front.
  behind: () =>
    mountainAir('rain', 206, 170, 'peaks') +
    sun(60, 60, 20, '#fffbe2') +
    path('M226 128Q220 164 226 214H240Q234 168 236 126Z', '#f4fdfa', { opacity: 0.9 }) +
    at(214, 214, mistBank(3), 0.5) +
    path('M-6 236Q40 176 96 232T272 236V308H-6Z', fade('#6fae92', '#dfeedd')) +
    at(44, 214, drawn(cottage(false, C.jade)), 0.3) +
    halo('#f9f6e4', 0.45) +
    sunbeams('#fffbe0') +
    at(242, 296, tree('pine', 4, C.red, 2), 1.7) +
    at(60, 276, mistBank(5), 0.5) +
    bird(92, 44, 0.8, 0) +
    bird(124, 78, 0.46, 0.16),
  // All three are set on or below the lower edge at 308. The mist comes last, so it drifts in
  // front of the bushes.
  before: () =>
    at(20, 308, bush(5, '#5fae7c', C.red), 1.2) +
    at(254, 310, bush(8, '#5fae7c', C.gold), 1.1) +
    at(140, 330, mistBank(8), 0.5),
}

/**
 * The keys are the slugs that stamps.ts also hands to personBySlug. The type promises a Scene for
 * any string, but a slug that is not listed gives undefined, so callers have to check.
 */
export const SCENES: Record<string, Scene> = {
  grandpa: homecoming,
  grandma: kitchen,
  luo: station,
  bai: experiment,
  lu2: mountains,
}
