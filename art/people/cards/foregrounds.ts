/** What lies before each character: a counter, a hedge, a rail. It keeps to the lower corners of the window. */
import { at, circle, dim, ellipse, g, line, lit, path, points, rect } from '../../kit/index.ts'
import { bush } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { crate, jar, pot, sack } from '../../props/index.ts'
import { tool } from '../tools.ts'
import { books, cloudlet, dish, ear } from './backdrop.ts'

const FLOOR = 308

/** Table edge across the whole window. */
const counter = (color: string, height = 20) =>
  rect(-6, FLOOR - height, 290, height + 6, color) +
  rect(-6, FLOOR - height, 290, 5, lit(color, 0.45)) +
  line(`M-6 ${FLOOR - 4}H284`, dim(color, 0.25), 2.4, { opacity: 0.6 })
const ball = (x: number, y: number, r: number, color: string) =>
  circle(x, y, r, color) + ellipse(x - r * 0.3, y - r * 0.4, r * 0.35, r * 0.22, lit(color, 0.7))
const coins = (x: number, y: number, count: number) =>
  Array.from(
    { length: count },
    (_, i) =>
      ellipse(x, y - i * 5, 13, 5, C.goldDim) +
      ellipse(x, y - i * 5 - 2, 13, 5, C.gold) +
      rect(x - 3, y - i * 5 - 4, 6, 4, C.goldDim),
  ).join('')
const board = (x: number, y: number, turn: number) =>
  g(rect(-46, -7, 92, 13, '#e0a468', 3) + line('M-38 -1H30M-20 3H40', '#b9794a', 2, { opacity: 0.6 }), {
    transform: `translate(${x} ${y}) rotate(${turn})`,
  })
const bricks = (x: number, y: number) =>
  points('0 0, 34 0, 17 -15')
    .map(
      ([dx, dy]) =>
        rect(x + dx, y + dy - 14, 32, 14, '#d9794f', 3) + rect(x + dx, y + dy - 14, 32, 5, lit('#d9794f', 0.35), 2),
    )
    .join('')
const petri = (x: number, colors: string[]) =>
  colors
    .map((color, i) =>
      at(
        x + i * 24,
        288,
        path('M-8 -18H8L9 0H-9Z', color) + path('M-9 -22H9V-16H-9Z', C.wood) + line('M-4 -13V-4', lit(color, 0.7), 3),
      ),
    )
    .join('')

export const FOREGROUNDS: Record<string, () => string> = {
  tian: () => [8, 30, 52, 220, 242, 264].map((x, i) => ear(x, 300 + (i % 2) * 8, (i - 2.5) * 5)).join(''),
  hu: () =>
    at(38, 318, sack(2)) +
    ellipse(232, 304, 50, 14, '#fffaf0', { opacity: 0.85 }) +
    ellipse(250, 296, 30, 13, '#fffaf0', { opacity: 0.7 }),
  niu: () => at(22, 314, bush(5, C.leaf, C.gold), 1.1) + at(250, 316, bush(8, C.leaf, C.pink), 1.2),
  mi: () => counter('#d49a62') + dish(38, 284, '#f2a05c') + dish(84, 286, C.leaf),
  zhang: () => counter('#c58a48') + board(52, 282, -6) + line('M96 284q6 -14 14 -4t10 -6', '#f7dcae', 4),
  qian: () => counter(C.red, 16) + at(34, 286, tool('pinwheel'), 0.9) + at(74, 290, tool('fan'), 0.8),
  miao: () => at(30, 310, pot(1.9, C.red, 4)) + at(78, 314, pot(1.6, C.gold, 7)) + at(246, 312, pot(1.8, C.pink, 9)),
  tao: () => at(24, 330, jar(2.3, '#6f7f72')) + at(84, 344, jar(2.2, '#8a6a58')) + at(252, 336, jar(2.3, '#8a6a58')),
  meng: () => at(44, 312, crate(2, '#ff9f86')),
  song: () => cloudlet(34, 302, 1.3) + cloudlet(246, 300, 1.2) + cloudlet(130, 312, 1.1),
  he: () => counter('#b56a92') + ball(28, 280, 11, '#e8708a') + ball(52, 283, 9, C.gold) + ball(72, 284, 8, '#7fb8d8'),
  ma: () => at(18, 316, bush(4, C.leaf, C.gold), 1.1) + at(252, 318, bush(9, C.leaf), 1.1),
  jiang: () =>
    counter('#a9683f', 16) +
    line('M-6 268H284', '#d9a068', 8) +
    [14, 70, 126, 182, 238].map(x => line(`M${x} 268V300`, '#a9683f', 8)).join('') +
    circle(42, 278, 17, 'none', { stroke: '#fffaf0', strokeWidth: 9 }) +
    line('M42 261v-4M42 299v-4M25 278h-4M63 278h-4', C.red, 9),
  mo: () => counter('#8a5f4a') + books(10, 289, 70, 6),
  lu: () => counter('#c98a52') + board(46, 281, 4) + board(58, 270, -5),
  suan: () => counter('#7b5140') + coins(30, 284, 4) + coins(60, 284, 7) + coins(90, 285, 2),
  liu: () => counter('#9a6248') + dish(36, 284, '#d9604f') + dish(80, 286, '#d9604f'),
  fang: () =>
    counter('#c58f5c') + books(190, 289, 66, 9) + ball(28, 277, 12, C.red) + line('M28 266q2 -6 7 -7', C.leafDim, 3.4),
  du: () => counter('#a9b4b8') + dish(34, 285, '#f2b45c') + dish(80, 287, C.leafLit),
  shi: () => bricks(4, 306),
  tang: () => counter('#f2a6ba') + petri(24, ['#ff8fa8', '#ffd277', '#9fd8c4']),
  xiaoman: () => at(28, 314, bush(3, C.leaf, C.gold), 1.1) + at(246, 316, bush(7, C.leaf, C.red), 1.1),
  afu: () =>
    line(
      'M8 308Q4 282 -2 268M18 308Q20 284 28 262M30 308Q36 290 46 280M250 308Q248 286 240 272M262 308Q266 286 274 268',
      '#6fae4a',
      6,
    ),
}
