/** Where each character is at home: the picture behind the portrait. */
import { animal } from '../../animals/animal.ts'
import { goose } from '../../animals/birds.ts'
import { ox } from '../../animals/ox.ts'
import { at, circle, ellipse, flip, line, lit, path, rect } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { bush, field, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { banner, barrel, chili, crate, dyeRack, haystack, jar, kiln, lantern, logs, sack } from '../../props/index.ts'
import { truck } from '../../vehicles/index.ts'
import {
  books,
  cloudlet,
  far,
  glow,
  kite,
  lattice,
  meadow,
  pale,
  ridge,
  room,
  shelf,
  sky,
  steam,
  sun,
  veil,
} from './backdrop.ts'
import { brickKiln, waterMill } from './smallBuildings.ts'

const DAY = sky('#8fd3ee', '#eaf7e0')
const MORNING = sky('#ffd58a', '#fff3cf')
const hills = (color = '#9ccf86') => ridge(200, 42, pale(color, 0.35), 4) + ridge(222, 30, pale(color, 0.15), 9)

const drawers = (x: number, y: number, columns: number, rows: number) =>
  rect(x - 5, y - 5, columns * 30 + 10, rows * 26 + 10, C.woodDim, 5) +
  Array.from({ length: columns * rows }, (_, i) => {
    const left = x + (i % columns) * 30
    const top = y + Math.floor(i / columns) * 26
    return (
      rect(left + 1, top + 1, 28, 24, i % 3 ? C.wood : lit(C.wood, 0.12), 3) +
      circle(left + 15, top + 14, 2.6, C.gold) +
      rect(left + 8, top + 4, 14, 5, '#fff1d0', 1)
    )
  }).join('')

const tiles = (color: string) =>
  rect(0, 0, 272, 240, color) +
  line([1, 2, 3, 4, 5, 6, 7].map(i => `M0 ${i * 32}H272M${i * 34} 0V240`).join(''), lit(color, 0.6), 2.4, {
    opacity: 0.8,
  })

const blackboard = () =>
  rect(16, 20, 240, 150, C.woodDim, 8) +
  rect(24, 28, 224, 134, '#4f8a72', 4) +
  text('春', 44, 84, 44, '#f6f2dc', { face: 'title' }) +
  text('1+2=3', 186, 70, 24, '#f6f2dc', { face: 'title' }) +
  line('M196 96Q210 80 224 96M200 98v20h20v-20M44 110l8 -12l8 12l8 -12', '#f6f2dc', 3) +
  circle(224, 136, 9, 'none', { stroke: '#ffd98a', strokeWidth: 3 })

const wok = (x: number, y: number) =>
  glow(x, y + 6, 54, '#ff9a3c', 0.8) +
  path(`M${x - 40} ${y}Q${x} ${y + 44} ${x + 40} ${y}Z`, '#5a5468') +
  ellipse(x, y, 40, 9, '#8a8298') +
  path(
    `M${x - 26} ${y + 24}Q${x - 30} ${y + 44} ${x - 14} ${y + 50}Q${x - 6} ${y + 34} ${x} ${y + 52}Q${x + 10} ${y + 34} ${x + 16} ${y + 50}Q${x + 30} ${y + 42} ${x + 26} ${y + 22}Z`,
    '#ffb347',
  )

const boat = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    path('M-6 -6V-74Q30 -60 34 -14Z', '#fff3dc') +
      path('M-10 -10Q-32 -30 -10 -66Z', '#f7d9a8') +
      path('M-44 -6H46Q38 14 24 14H-26Q-40 12 -44 -6Z', C.wood) +
      line('M-8 -4V-78', C.woodDim, 4) +
      path('M-8 -78l18 5l-18 6Z', C.red),
    size,
  )

export const PLACES: Record<string, () => string> = {
  tian: () =>
    MORNING +
    sun(206, 62, 26) +
    hills('#b8cf6a') +
    at(136, 330, field(2, 2, 'rice', 3), 1.1) +
    at(36, 236, haystack(1.1)),
  hu: () =>
    DAY +
    cloudlet(60, 40) +
    hills() +
    meadow(226) +
    at(86, 250, waterMill(), 0.72) +
    at(240, 262, sack(1.5)) +
    at(214, 280, sack(1.3)),
  niu: () =>
    DAY +
    sun(44, 48, 20) +
    cloudlet(204, 44, 0.9) +
    hills('#a6d86a') +
    meadow(222, C.grassLit) +
    at(236, 236, tree('willow', 3), 1.1) +
    at(64, 258, flip(animal(ox, 'front', 'idle')), 0.62) +
    at(238, 288, bush(3, C.leaf, C.pink), 0.9),
  mi: () =>
    room('#f6cf9a') +
    lattice(20, 40, 70, 74) +
    at(240, 30, chili(1.7)) +
    at(206, 24, chili(1.4, C.gold)) +
    at(34, 262, jar(1.6, '#8f6a4a')) +
    steam(236, 196, 1.3) +
    at(238, 256, barrel(1.5)),
  zhang: () =>
    room('#e8c08a') +
    lattice(186, 96, 66, 70) +
    shelf(8, 96, 96, [
      line('M-14 -2L14 -26', C.woodDim, 6) + path('M10 -30l12 6l-6 10l-12 -8Z', '#a9bccb'),
      circle(0, -12, 11, C.wood),
      rect(-8, -30, 16, 30, lit(C.wood, 0.4), 2),
    ]) +
    line('M196 30L260 44M196 46L262 62M198 62L256 82', lit(C.wood, 0.45), 11) +
    at(232, 262, logs(1.6)) +
    at(34, 262, logs(1.3)),
  qian: () =>
    MORNING +
    hills('#f0c070') +
    meadow(228, '#e8d27a') +
    path('M90 308Q140 250 120 224H160Q190 260 210 308Z', C.road) +
    at(34, 262, banner('货', C.red, 1.6)) +
    at(232, 34, lantern(1.9)) +
    at(246, 266, crate(1.5, C.gold)),
  miao: () =>
    DAY +
    cloudlet(206, 40, 0.9) +
    hills('#c3dc8a') +
    meadow(224, C.grassLit) +
    at(30, 236, tree('blossom', 4), 1.15) +
    at(246, 240, tree('blossom', 7), 1) +
    at(44, 290, bush(4, C.leaf, C.red), 1.2) +
    at(222, 294, bush(6, C.leaf, C.gold), 1.2),
  tao: () =>
    DAY +
    hills() +
    meadow(220, '#d9c08a') +
    [
      [28, 236, 1.5],
      [74, 226, 1.2],
      [240, 238, 1.6],
      [200, 224, 1.2],
      [40, 290, 2.2],
      [238, 296, 2.3],
    ]
      .map(([x, y, s], i) => at(x, y, jar(s, i % 2 ? '#8a6a58' : '#6f7f72')))
      .join(''),
  meng: () =>
    MORNING +
    sun(52, 50, 20) +
    hills('#b8d66a') +
    meadow(226, C.grassLit) +
    at(36, 244, tree('fruit', 5, '#ff9f86'), 1.5) +
    at(238, 250, tree('fruit', 8, '#ff9f86'), 1.6) +
    at(232, 296, crate(1.6, '#ff9f86')),
  song: () =>
    sky('#7cc6ee', '#e8f6f2') +
    cloudlet(70, 130, 1.2) +
    cloudlet(226, 176, 1) +
    ridge(262, 26, '#b8dc86', 5) +
    kite(44, 62, 1.1, C.red) +
    kite(228, 46, 0.9, C.gold) +
    kite(232, 150, 0.6, '#9a86dc'),
  he: () =>
    room('#ecc6d6', '#c98f7a') +
    lattice(176, 34, 76, 84) +
    at(42, 180, dyeRack(['#e8708a', '#a06ab8', '#f7c33a'], 1.1)) +
    at(244, 258, barrel(1.3, '#b877a8')),
  ma: () =>
    DAY +
    cloudlet(50, 42) +
    hills() +
    meadow(220) +
    path('M-10 308L90 214H200L300 308Z', C.road) +
    line('M144 222V240M144 256V280', '#fff6e1', 5) +
    at(62, 262, truck('py', '#e5604f'), 0.95),
  jiang: () =>
    sky('#ffb27a', '#ffe9b8') +
    sun(206, 120, 30, '#fff0a8') +
    ridge(176, 26, '#d99a92', 6) +
    rect(0, 176, 272, 140, '#6fc0c8') +
    line('M10 200h50M190 208h60M30 236h40M210 250h44M4 270h60', '#c6efe4', 4, { opacity: 0.8 }) +
    boat(48, 200, 0.9) +
    boat(240, 184, 0.45),
  mo: () =>
    room('#d8c4a8') +
    [66, 128, 190].map((y, i) => books(6, y, 260, i + 3) + shelf(4, y, 264)).join('') +
    veil('#6b5a8c', 0.14),
  lu: () =>
    DAY +
    hills() +
    meadow(232, '#e0c48a') +
    line('M28 250V90M244 250V90M10 100H262M20 130H252', C.wood, 15) +
    line('M24 250V90M240 250V90M10 96H262M20 126H252', lit(C.wood, 0.4), 4) +
    path('M2 92L136 26L270 92', 'none', { stroke: C.woodDim, strokeWidth: 13, strokeLinejoin: 'round' }) +
    at(226, 292, logs(1.5)),
  suan: () =>
    room('#d9c39a') +
    drawers(10, 24, 4, 7) +
    drawers(148, 24, 4, 7) +
    veil('#3f6a4a', 0.16) +
    at(34, 40, lantern(1.6)) +
    at(240, 40, lantern(1.6)),
  liu: () =>
    room('#d8a07a', '#b5805a') +
    shelf(
      4,
      86,
      96,
      [0, 1, 2].map(() => jar(0.95, '#a9603f')),
    ) +
    shelf(
      172,
      86,
      96,
      [0, 1, 2].map(() => jar(0.95, '#8a5a48')),
    ) +
    at(34, 232, jar(2.1, '#a9603f')) +
    at(240, 246, jar(2.4, '#8f5040')) +
    at(238, 180, banner('酒', C.redDim, 1.2)),
  fang: () => room('#f2dfb0') + blackboard(),
  du: () =>
    tiles('#cfe6e0') +
    rect(0, 232, 272, 80, '#c97b5a') +
    rect(0, 228, 272, 10, lit('#c97b5a', 0.4)) +
    wok(44, 206) +
    wok(232, 206) +
    steam(40, 180, 1.3) +
    steam(226, 180, 1.3) +
    line('M10 30H262', C.woodDim, 6) +
    [40, 82, 200, 240]
      .map((x, i) => line(`M${x} 32v${20 + i * 4}`, '#8a8298', 4) + circle(x, 62 + i * 4, 13, '#a9a2b8'))
      .join(''),
  shi: () =>
    sky('#6a4a7c', '#ffa25c') +
    ridge(214, 30, '#8a5a68', 5) +
    meadow(236, '#a8744e') +
    glow(52, 206, 90, '#ffb347', 0.9) +
    at(52, 262, kiln(1.9)) +
    at(226, 276, brickKiln(), 0.62),
  tang: () =>
    rect(0, 0, 272, 308, '#ffd6de') +
    [0, 1, 2, 3, 4, 5, 6].map(i => rect(i * 40 - 4, 0, 20, 240, '#fff1ee')).join('') +
    rect(0, 236, 272, 80, '#f29ab2') +
    shelf(
      6,
      110,
      82,
      [0, 1, 2].map(i => circle(0, -13, 12, [C.red, C.gold, '#8fd0c0'][i]) + line('M-8 -18Q0 -8 8 -18', '#fff', 3)),
    ) +
    shelf(
      184,
      110,
      82,
      [0, 1, 2].map(
        i => circle(0, -13, 12, ['#b58cf0', '#ff8fb0', C.leafLit][i]) + line('M-8 -18Q0 -8 8 -18', '#fff', 3),
      ),
    ) +
    at(36, 40, lantern(1.5)) +
    at(238, 40, lantern(1.5)),
  // neighbours
  xiaoman: () =>
    DAY +
    sun(220, 44, 18) +
    hills() +
    meadow(220, C.grassLit) +
    at(40, 240, tree('round', 3), 1.2) +
    at(236, 290, field(1, 1, 'tomato', 3), 1.2),
  afu: () =>
    DAY +
    cloudlet(60, 44) +
    hills() +
    ellipse(136, 250, 170, 40, C.water) +
    line('M24 236h40M200 240h50M60 268h30', C.waterLit, 4) +
    meadow(282) +
    at(40, 262, animal(goose, 'front', 'walk', 0.1), 0.72) +
    at(240, 276, flip(animal(goose, 'front', 'idle')), 0.78) +
    at(74, 296, animal(goose, 'front', 'walk', 0.5), 0.5),
}

export const place = (slug: string) => far((PLACES[slug] ?? PLACES.xiaoman)(), 0.7)
