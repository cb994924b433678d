/** From the sugar shop, the dairy and the bakery. */
import { at, circle, dim, each, ellipse, g, line, lit, path, points, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { peach } from '../bodies/food.ts'
import { sign } from '../bodies/paper.ts'
import { leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, lying, round } from '../bodies/shade.ts'
import { box } from '../bodies/solids.ts'
import { jar, plate } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

const AMBER = '#f5a62e'
const stick = (x: number, y: number, length: number, turn: number) =>
  at(x, y, rect(-length / 2, -3.5, length, 7, flat('#e6bd83'), 3.5), 1, turn)

/** Malt sugar pulled between two sticks. */
const maltSugar = () =>
  g([
    stick(-26, 30, 72, 118) + stick(26, 30, 72, 62),
    path('M-34 -22C-42 -50 -6 -58 2 -38C14 -58 46 -44 36 -18C30 4 8 -4 0 14C-10 0 -28 2 -34 -22Z', ball(AMBER)),
    line('M-22 -18C-20 -36 0 -36 2 -20C8 -36 26 -32 22 -16C16 -6 6 -10 1 0', lit(AMBER, 0.65), 5),
    gloss('M-26 -32Q-22 -40 -14 -41', 5, 0.7),
  ])

/** Hawthorn on a stick, glazed. */
function sugarHaws() {
  const fruit = (i: number) => {
    const d = -38 + i * 21
    return at(
      d,
      -d,
      circle(0, 0, 16, ball(C.red)) +
        circle(9, 6, 2, '#ffd9a0') +
        circle(2, 11, 1.8, '#ffd9a0') +
        gloss('M-9 -3Q-8 -9 -2 -10', 4.5, 0.85),
    )
  }
  return g([stick(0, 0, 148, -45), repeat(5, fruit), path('M48 -62Q60 -58 58 -46L46 -46Z', AMBER, { opacity: 0.8 })])
}

function peanutBrittle() {
  const bar = (x: number, y: number, z: number) => {
    const nuts = points('10 12, 28 22, 44 10, 60 24, 18 28, 50 30')
    return (
      box([x, y, z], [72, 36, 14], '#e39a35', { top: '#ffc65c' }) +
      nuts.map(([nx, ny]) => nut(x + nx, y + ny, z + 14)).join('')
    )
  }
  const nut = (x: number, y: number, z: number) => ellipse((x - y) * 0.87, (x + y) * 0.45 - z, 7, 4.4, ball('#f7dfae'))
  return bar(-44, -34, -20) + bar(-30, 4, -20) + bar(-40, -14, -4)
}

/** A sweet in a twisted wrapper. */
const wrapped = (colour: string, ends: string, stripe: string) =>
  g([
    path('M-30 0L-58 -22Q-50 -6 -60 0Q-50 8 -58 22Z', flat(ends)) +
      path('M30 0L58 -22Q50 -6 60 0Q50 8 58 22Z', flat(dim(ends, 0.12))),
    rect(-36, -21, 72, 42, lying(colour), 16),
    path('M-14 -21H2L14 21H-2Z', stripe),
    gloss('M-24 -10H16', 5, 0.7),
  ])
const milkSweets = () =>
  at(4, -24, wrapped('#fffaf0', '#6fb6e4', C.red), 0.86, -22) +
  at(-2, 22, wrapped('#fffaf0', C.red, '#6fb6e4'), 0.94, 10)
const bee =
  ellipse(-4, -14, 8, 12, C.white, { transform: 'rotate(-24 -4 -14)' }) +
  ellipse(9, -14, 8, 12, C.white, { transform: 'rotate(24 9 -14)' }) +
  ellipse(0, 2, 21, 14, ball(C.gold)) +
  line('M-2 -8V12M9 -6V10', C.ink, 5.5) +
  circle(-12, -1, 3, C.ink)
const honeySweets = () => {
  const comb = (x: number, y: number, r: number) =>
    at(
      x,
      y,
      path(`M0 ${-r}L${r * 0.87} ${-r / 2}V${r / 2}L0 ${r}L${-r * 0.87} ${r / 2}V${-r / 2}Z`, ball(AMBER), {
        stroke: dim(AMBER, 0.12),
        strokeWidth: 5,
        strokeLinejoin: 'round',
      }) + gloss(`M${-r * 0.45} ${-r * 0.1}L${-r * 0.1} ${-r * 0.5}`, 6, 0.75),
    )
  return comb(-25, 20, 28) + comb(27, 20, 28) + comb(0, -25, 28) + at(34, -34, bee)
}
const peachJam = () => jar('#ffa06b', '#f47f86', peach(14, 24, 42))

/** A small stone jar with a paper lid and a straw. */
const yoghurt = () =>
  g([
    at(14, -40, rect(-4, -22, 8, 44, round(C.red), 4), 1, 18),
    path('M-36 -16C-50 0 -48 34 -34 50Q0 58 34 50C48 34 50 0 36 -16Z', round('#f5ede0')),
    path('M-46 14Q0 26 46 14L45 32Q0 44 -45 32Z', '#6fb0de'),
    rect(-38, -28, 76, 16, '#f5ede0', 7),
    path('M-41 -26Q0 -44 41 -26L47 -10Q36 -2 24 -9Q12 0 0 -8Q-12 0 -24 -9Q-36 -2 -47 -10Z', flat('#6fb0de')),
    line('M-40 -19Q0 -6 40 -19', C.red, 4),
    gloss('M-36 2Q-40 22 -32 38', 6),
  ])

/** Puffed rice cakes with sugar on top. */
const riceCakes = () => {
  const cake = (x: number, y: number) =>
    at(
      x,
      y,
      ellipse(0, 7, 41, 32, '#d9a25c') +
        ellipse(0, 0, 41, 32, ball('#f8dca6')) +
        path('M-26 -6C-20 -22 6 -24 18 -16C32 -12 28 8 14 8C6 18 -8 10 -14 12C-28 12 -30 2 -26 -6Z', '#fffdf6') +
        crease('M-18 18l3 2M24 16l-3 3M-32 4l2 3', '#f8dca6', 3),
    )
  return cake(16, -22) + cake(-14, 18)
}

/** Two steamed buns; the front one is broken open and shows its filling. */
const beanBuns = () => {
  const bun = 'M-38 18C-44 -22 -14 -36 0 -36S44 -22 38 18Q0 32 -38 18Z'
  return g([
    at(20, -18, path(bun, ball('#fff4df')) + circle(0, -20, 4.5, C.red), 0.95),
    at(
      -14,
      16,
      path(bun, ball('#fff8e8')) +
        path('M-8 -32C14 -36 40 -18 37 16Q22 24 4 24C-8 12 0 2 -6 -8C-2 -18 -12 -24 -8 -32Z', '#fffdf6') +
        path('M2 -22C18 -24 31 -8 29 10Q18 18 7 16C2 6 8 0 3 -6Z', ball('#8c3a40')) +
        gloss('M-26 -2Q-24 -18 -14 -24', 5, 0.8),
      1.1,
    ),
  ])
}

const dumpling = (x: number, y: number, size: number) => {
  const pleats = repeat(5, i =>
    line(`M${-26 + i * 13} ${-12 - Math.sin((i + 1) * 0.52) * 10}q3 8 1 15`, '#dcb98a', 2.6),
  )
  return at(
    x,
    y,
    path('M-42 16C-46 -14 -20 -30 0 -30S46 -14 42 16C28 26 -28 26 -42 16Z', ball('#fff1d6')) +
      path('M-42 16C-46 -14 -20 -30 0 -30S46 -14 42 16C36 -6 18 -17 0 -17S-36 -6 -42 16Z', '#fffaf0') +
      pleats,
    size,
  )
}
/** A little bowl of vinegar stands in front of the dumplings. */
const dip = at(
  34,
  30,
  path('M-19 -4C-18 14 18 14 19 -4Z', round(C.slate)) +
    ellipse(0, -4, 19, 7, lit(C.slate, 0.5)) +
    ellipse(0, -4, 14, 4.6, '#8a4a38'),
)
const dumplings = () => plate(dumpling(4, -10, 0.8) + dumpling(-20, 13, 0.88), C.white, C.red) + dip

/** A pat on its dish, two slices cut off. */
const butter = () => {
  const pat = (x: number, width: number) => box([x, -16, 0], [width, 34, 26], '#ffd65c')
  return plate(at(-2, 6, pat(-34, 42) + pat(14, 8) + pat(27, 8)))
}

const CREAM = '#fff3dc'
/** A slice: sponge, jam and cream, a haw on top. */
const cake = () =>
  g([
    path('M-54 -8L50 -26V30Q50 36 44 38L-48 48Q-54 48 -54 42Z', flat('#f6c27a')),
    path('M-54 12L50 -4V8L-54 25Z', CREAM) + path('M-54 16L50 0V3L-54 20Z', C.red),
    path('M-54 -8L20 -46Q46 -44 50 -26V-16Q42 -6 34 -14T16 -10T-4 -6T-24 -2T-44 2Q-54 4 -54 -8Z', flat(CREAM)),
    circle(14, -40, 14, ball(C.red)) + gloss('M7 -42Q8 -47 13 -48', 4) + leaf(16, -52, 20, -30),
  ])
const cheese = () =>
  g([
    path('M-54 -2L50 -14V38Q50 44 44 45L-48 50Q-54 50 -54 44Z', flat('#ffc83e')),
    path('M-54 -2L18 -44Q46 -40 50 -14Z', flat('#ffe284')),
    each(
      '-26 24 11, 8 10 8, 30 30 9, 0 38 5, -42 8 4',
      (x, y, r) => circle(x, y, r, '#e59a2c') + circle(x + 1.5, y + 2, r * 0.78, '#f5b035'),
    ),
  ])
const iceCream = () =>
  g([
    path('M-28 8H28L6 60Q0 64 -6 60Z', flat('#e8a45a')) +
      crease('M-18 12L10 50M2 12L16 34M18 12L-10 50M-2 12L-16 34', '#e8a45a', 3),
    rect(-33, 0, 66, 15, flat('#f3bd78'), 6),
    path(
      'M-36 4C-44 -16 -26 -22 -22 -22C-30 -38 -10 -42 -6 -44Q-6 -56 8 -60C6 -50 22 -42 18 -30C30 -26 26 -18 24 -16C42 -14 40 4 34 4Z',
      ball(CREAM),
    ),
    crease('M-24 -20Q0 -8 26 -18M-10 -40Q4 -32 18 -32', '#eccb95', 5, 0.8),
  ])

/** Baked in a mould, with a flower around its sign. */
const moonCake = () => {
  const crust = '#dc9445'
  const rim = (y: number, colour: string) =>
    repeat(10, i => at(0, y, circle(0, -38, 15, colour), 1, i * 36)) + circle(0, y, 40, colour)
  return g([
    rim(8, dim(crust, 0.3)) + rim(0, crust),
    circle(0, 0, 39, flat(lit(crust, 0.3))) + circle(0, 0, 31, 'none', { stroke: dim(crust, 0.1), strokeWidth: 4 }),
    sign('月', 0, 0, 40, dim(crust, 0.25)),
  ])
}

export const SWEETS: Icons = {
  maltsugar: ['麦芽糖', maltSugar],
  sugarhaws: ['糖葫芦', sugarHaws],
  brittle: ['花生糖', peanutBrittle],
  honeysweets: ['蜂蜜糖', honeySweets],
  jam: ['桃酱', peachJam],
  yoghurt: ['酸奶', yoghurt],
  butter: ['黄油', butter],
  milksweets: ['奶糖', milkSweets],
  cheese: ['奶酪', cheese],
  icecream: ['冰淇淋', iceCream],
  ricecakes: ['米饼', riceCakes],
  beanbun: ['豆包', beanBuns],
  dumplings: ['饺子', dumplings],
  mooncake: ['月饼', moonCake],
  cake: ['蛋糕', cake],
}
