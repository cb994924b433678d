/** The five legendary characters stand in small scenes: something behind them, something before them. */
import { animal } from '../../animals/animal.ts'
import { chick, hen } from '../../animals/birds.ts'
import { dog } from '../../animals/dog.ts'
import { egret } from '../../animals/sky.ts'
import { at, circle, dim, ellipse, flip, line, lit, path, rect, rng } from '../../kit/index.ts'
import { bush, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { chili, jar, lantern } from '../../props/index.ts'
import { loco } from '../../vehicles/index.ts'
import { cloudlet, ear, far, glow, lattice, meadow, petals, ridge, room, sky, steam, sun } from './backdrop.ts'
import { cottage } from './smallBuildings.ts'

export interface Scene {
  /** Where the person stands in the window, and how large. */
  stand: { x: number; y: number; scale: number }
  behind: () => string
  before: () => string
}

// ---- small actors ------------------------------------------------------------------------------

const bird = (x: number, y: number, size: number, moment = 0) =>
  at(x, y, animal(egret, 'front', 'fly', moment), size * 0.5)

const peak = (x: number, y: number, w: number, h: number, color: string) =>
  path(
    `M${x - w} ${y}Q${x - w * 0.5} ${y - h * 0.5} ${x - w * 0.22} ${y - h * 0.92}Q${x} ${y - h * 1.1} ${x + w * 0.2} ${y - h * 0.86}Q${x + w * 0.46} ${y - h * 0.4} ${x + w} ${y}Z`,
    color,
  ) +
  path(
    `M${x - w * 0.22} ${y - h * 0.92}Q${x} ${y - h * 1.1} ${x + w * 0.2} ${y - h * 0.86}Q${x + w * 0.02} ${y - h * 0.7} ${x - w * 0.06} ${y - h * 0.5}Q${x - w * 0.1} ${y - h * 0.76} ${x - w * 0.22} ${y - h * 0.92}Z`,
    lit(color, 0.45),
  )

const mist = (y: number, opacity: number) =>
  path(
    `M-10 ${y}Q30 ${y - 18} 70 ${y - 4}T150 ${y - 6}T226 ${y - 2}T284 ${y - 8}V${y + 26}Q200 ${y + 12} 136 ${y + 24}T-10 ${y + 20}Z`,
    '#fffdf5',
    { opacity },
  )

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

const clock = (x: number, y: number) =>
  line(`M${x} ${y - 46}V${y}`, '#4a4a6a', 5) +
  circle(x, y, 22, '#4a4a6a') +
  circle(x, y, 17, '#fffaf0') +
  line(`M${x} ${y - 12}V${y}L${x + 8} ${y + 4}`, C.ink, 3) +
  circle(x, y, 2.4, C.red)

const rowsOf = (color: string, y: number, seed: number) => {
  const random = rng(seed)
  return Array.from({ length: 19 }, (_, i) =>
    line(
      `M${i * 15} ${y + 22}Q${i * 15 + random.range(-3, 3)} ${y} ${i * 15 + random.range(-8, 8)} ${y - random.range(6, 16)}`,
      i % 2 ? color : lit(color, 0.35),
      5,
    ),
  ).join('')
}
// ---- scenes ------------------------------------------------------------------------------------

const oldTree = () =>
  path('M-20 308Q6 250 -4 150Q-10 90 -30 60L20 40Q44 90 46 150Q48 250 74 308Z', C.woodDim) +
  path('M-10 308Q18 250 10 150Q6 100 -6 70L12 60Q34 100 34 160Q36 250 54 308Z', lit(C.woodDim, 0.3)) +
  line('M30 110Q80 90 120 44M20 90Q10 40 60 10', C.woodDim, 13) +
  [
    [20, 20, 62],
    [96, 14, 56],
    [160, -6, 50],
    [214, 2, 44],
  ]
    .map(
      ([x, y, r]) =>
        circle(x, y + 6, r, C.leafDim) +
        circle(x - 6, y - 4, r * 0.88, C.leaf) +
        circle(x - r * 0.3, y - r * 0.3, r * 0.4, C.leafLit, { opacity: 0.7 }),
    )
    .join('')

const homecoming: Scene = {
  stand: { x: 122, y: -10, scale: 1.42 },
  behind: () =>
    far(
      sky('#ffb36a', '#ffeab0') +
        sun(214, 130, 32) +
        ridge(196, 40, '#e0a86a', 5) +
        meadow(216, '#b8cf62') +
        at(214, 236, cottage(false), 0.6),
    ) +
    oldTree() +
    at(112, 62, lantern(1.6)) +
    at(204, 50, lantern(1.3)) +
    petals([C.leafLit, C.gold, '#f7a35c'], 16, 4),
  before: () =>
    at(234, 300, flip(animal(dog, 'front', 'idle', 0.1)), 0.58) +
    at(34, 298, animal(hen, 'front', 'idle'), 0.56) +
    at(74, 306, animal(chick, 'front', 'peck', 0.3), 0.6) +
    at(10, 308, animal(chick, 'front', 'walk', 0.3), 0.6),
}

const kitchen: Scene = {
  stand: { x: 146, y: -14, scale: 1.44 },
  behind: () =>
    far(room('#f0b878', '#c98a5a'), 0.5) +
    rect(160, 24, 96, 92, '#34406e', 4) +
    circle(226, 52, 14, '#fff3b8') +
    [
      [178, 44],
      [194, 68],
      [210, 92],
      [244, 84],
    ]
      .map(([x, y]) => circle(x, y, 1.6, '#fff8d8'))
      .join('') +
    lattice(160, 24, 96, 92, 'none') +
    rect(152, 116, 112, 9, C.wood, 3) +
    sleepingCat(214, 116) +
    glow(40, 226, 90, '#ff9a3c', 0.7) +
    at(40, 34, chili(1.7)) +
    at(82, 28, chili(1.3, C.gold)) +
    at(126, 20, lantern(1.3)),
  before: () =>
    rect(-6, 290, 290, 24, C.wood) +
    rect(-6, 290, 290, 5, lit(C.wood, 0.4)) +
    steamers(40, 292, 2) +
    steam(28, 226, 1) +
    steam(56, 222, 0.8) +
    at(240, 292, jar(1.6, '#8f6a9a')),
}

const station: Scene = {
  stand: { x: 104, y: -12, scale: 1.4 },
  behind: () =>
    far(sky('#7fb8e6', '#ffe6b8') + ridge(186, 34, '#a9c98a', 6), 0.6) +
    rect(0, 214, 272, 100, '#d8c7a8') +
    line('M0 232H272M0 262H272M50 214V232M150 214V232M100 232V262M210 232V262', '#b8a488', 2.4) +
    at(262, 262, loco('px', '#2f8f7a'), 1.05) +
    [
      [186, 76, 26],
      [156, 52, 32],
      [116, 34, 26],
      [214, 104, 17],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#fffdf5', { opacity: 0.86 }))
      .join('') +
    path('M-6 -4H278V18Q136 34 -6 18Z', C.terra) +
    line('M-6 22Q136 37 278 22', dim(C.terra, 0.3), 5) +
    clock(42, 74) +
    at(238, 44, lantern(1.3)),
  before: () =>
    at(
      236,
      304,
      rect(-34, -46, 68, 46, '#b5683f', 7) +
        rect(-34, -34, 68, 6, C.gold) +
        line('M-12 -46Q-12 -58 0 -58T12 -46', '#84543b', 5) +
        rect(-7, -38, 14, 14, C.goldDim, 3),
    ),
}

const experiment: Scene = {
  stand: { x: 140, y: -14, scale: 1.46 },
  behind: () =>
    far(
      sky('#8ccdf2', '#fff0c4') +
        sun(60, 90, 28) +
        [0, 1, 2, 3]
          .map(i =>
            path(`M${-30 + i * 7} 230A${166 - i * 7} ${166 - i * 7} 0 0 1 ${302 - i * 7} 230`, 'none', {
              stroke: ['#f59a94', '#ffd277', '#a6dc8c', '#8ccdf2'][i],
              strokeWidth: 7,
              opacity: 0.6,
            }),
          )
          .join('') +
        ridge(206, 44, '#8fc88a', 7),
      0.6,
    ) +
    [216, 240, 264, 290]
      .map(
        (y, i) =>
          ridge(y, 9, [C.leafLit, '#c9dc62', '#e6d35c', '#f0cf52'][i], i + 3) +
          rowsOf(['#7fb84a', '#9abf46', '#c9b43c', '#d9a83a'][i], y + 2, i + 2),
      )
      .join('') +
    bird(216, 70, 1.1, 0) +
    bird(180, 118, 0.62, 0.16) +
    bird(44, 44, 0.7, 0.16),
  before: () =>
    [
      [6, 296, -12],
      [28, 304, -4],
      [50, 310, 8],
      [222, 308, -8],
      [246, 300, 4],
      [266, 294, 14],
    ]
      .map(([x, y, turn]) => ear(x, y, turn))
      .join(''),
}

const mountains: Scene = {
  stand: { x: 138, y: -18, scale: 1.4 },
  behind: () =>
    sky('#5f8fb0', '#d9efe2') +
    circle(206, 62, 30, '#fff6d0') +
    circle(206, 62, 46, '#fff6d0', { opacity: 0.25 }) +
    far(peak(60, 250, 74, 190, '#7fa8b0') + peak(226, 260, 66, 150, '#8fb8b4') + mist(180, 0.7), 0.8) +
    peak(20, 300, 62, 150, '#4f8f7c') +
    peak(262, 310, 70, 170, '#4f9080') +
    path('M240 168Q234 210 242 300H256Q248 210 250 166Z', '#eafaf6', { opacity: 0.9 }) +
    at(32, 190, tree('pine', 4), 0.9) +
    at(254, 176, tree('pine', 6), 0.6) +
    mist(236, 0.75) +
    bird(88, 60, 0.8, 0) +
    bird(120, 92, 0.5, 0.16),
  before: () =>
    at(24, 306, bush(5, '#5fae7c', C.red), 1.4) +
    at(250, 308, bush(8, '#5fae7c', C.gold), 1.3) +
    mist(300, 0.8) +
    cloudlet(236, 286, 0.9),
}

export const SCENES: Record<string, Scene> = {
  grandpa: homecoming,
  grandma: kitchen,
  luo: station,
  bai: experiment,
  lu2: mountains,
}
