/** From the grain shop and the tofu shop. */
import { at, circle, each, ellipse, g, line, lit, path, rect, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { peanut } from '../bodies/food.ts'
import { sign } from '../bodies/paper.ts'
import { ear, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round } from '../bodies/shade.ts'
import { box, seam } from '../bodies/solids.ts'
import { bottle, bowl, glass, sack, vat } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

/** A wooden measure, heaped with white rice. */
const milledRice = () =>
  g([
    path('M-45 -8C-40 -48 40 -48 45 -8Z', ball('#fffaf0')),
    each('-22 -22 30, -4 -32 0, 14 -26 60, 28 -16 20, 4 -18 100, -12 -14 50, -32 -13 80, 18 -14 150', (x, y, turn) =>
      at(x, y, ellipse(0, 0, 5, 2.6, '#e4d2b2'), 1, turn),
    ),
    path('M-46 -6H46L36 50H-36Z', round(C.woodLit)),
    line('M-42 12H42M-38 38H38', C.wood, 4, { opacity: 0.6 }),
    rect(-51, -14, 102, 14, flat(lit(C.woodLit, 0.3)), 6),
    circle(0, 25, 19, C.paper) + sign('米', 0, 25, 25, C.woodDim),
  ])

const flour = () =>
  sack(
    ear(-3, 34, -116, C.gold, 4, 9) + ear(3, 34, -64, C.gold, 4, 9) + ear(0, 34, -90, C.goldDim, 4, 10),
    '#fff3dc',
    C.slate,
  )

function beanPaste() {
  const paste = 'M-36 -10C-34 -26 -14 -24 -10 -38C-2 -50 12 -44 10 -34C26 -34 36 -20 36 -10C20 2 -20 2 -36 -10Z'
  return bowl(
    '#7c3238',
    path(paste, ball('#96404a')) +
      crease('M-26 -14Q-4 -4 24 -14M-12 -26Q2 -20 18 -26', '#96404a', 3) +
      gloss('M-4 -38Q-2 -42 3 -41', 4),
    '#f7dcae',
    C.red,
  )
}

/**
 * The label goes into the bottle as its third argument, while the curved handle is appended
 * afterwards and so paints over the finished bottle. The peanut is a ready drawing without a size
 * argument, so at shrinks it to 0.3.
 */
const peanutOil = () =>
  bottle('#ffc23e', C.red, rect(-30, 12, 60, 28, C.paper) + at(0, 26, peanut, 0.3, -20)) +
  line('M14 -30Q34 -30 31 -8', lit(C.gold, 0.3), 6)

/** Dried rice noodles: straight white strands in a red paper band. */
function riceNoodles() {
  // The bundle is 60 wide at the top, 50 at the waist and 64 at the foot, so it looks gathered
  // where the red band crosses it.
  const strands = 'M-30 -56Q0 -66 30 -56L25 0L32 54Q0 64 -32 54L-25 0Z'
  // Each number is one strand, spread at both ends and pulled in at the middle by its control
  // point. For -22 the ends are -25.3 and -26.4, and the strand passes the waist near -22.3,
  // inside the outline's -25.
  const threads = [-22, -13, -4, 5, 14, 22].map(x => `M${x * 1.15} -57Q${x * 0.85} 0 ${x * 1.2} 56`).join('')
  return turned(32, [
    path(strands, round('#fff8ea')) +
      crease(threads, '#f0dfc0', 2.6, 0.7) +
      path('M-27 -20Q0 -12 27 -20L27 18Q0 26 -27 18Z', round(C.red)) +
      sign('粉', 0, 2, 26, '#fff1c8') +
      gloss('M-20 -50L-17 -26', 4),
  ])
}

const soyMilk = () =>
  glass(
    '#f8e3b4',
    at(34, 42, ellipse(0, 0, 11, 9, ball('#f7c64a')), 1, -20) +
      at(46, 50, ellipse(0, 0, 10, 8, ball('#f7c64a')), 1, 20),
  ) + at(10, -30, path('M-7 22L-3 -34Q4 -40 9 -33L8 22Z', round('#e2a04c')) + crease('M1 -30V10', '#e2a04c'), 1, 16)

const BOARD = C.wood
/**
 * The third coordinate is height: the board starts at -14 and is 8 thick, so its top is -6,
 * exactly where both blocks begin. Nothing sorts the boxes by depth, so they must be listed from
 * back to front.
 */
const tofu = () =>
  box([-40, -32, -14], [80, 64, 8], BOARD) +
  box([-30, -24, -6], [34, 34, 30], '#fff3da') +
  box([-2, -12, -6], [34, 34, 30], '#fff6e2') +
  leaf(-22, 22, 34, 12, C.leaf)

/** Flat pressed squares with the mark of the cloth. */
function driedTofu() {
  // The two seams cross on the top face, inset by 10 from its 46 wide edges. Their z + 13 repeats
  // the thickness given to box, so the two must change together or the mark floats off the
  // surface.
  const piece = (x: number, y: number, z: number) =>
    box([x, y, z], [46, 46, 13], '#d58f52', { top: '#eab277' }) +
    seam(`${x + 10} ${y + 10} ${z + 13}, ${x + 36} ${y + 36} ${z + 13}`, '#b56f3a', 3) +
    seam(`${x + 36} ${y + 10} ${z + 13}, ${x + 10} ${y + 36} ${z + 13}`, '#b56f3a', 3)
  // Three pieces lie at -22, with their tops at -9. The next starts at -8 and ends at 5, and the
  // last starts at 6. Listing them from the bottom up lets the upper ones cover the lower.
  return piece(-46, -18, -22) + piece(-6, -22, -22) + piece(-24, 2, -22) + piece(-24, -16, -8) + piece(-20, -14, 6)
}

/** The vat stands in the sun under its pointed hat. */
function soySauce() {
  // The rim sags as a curve, so the four folds end at different heights to meet it: about y 0 at x
  // 34 either way, and about 5 at x 12. A new rim needs new fold ends.
  const hat = 'M-56 -8Q0 18 56 -8L6 -50Q0 -54 -6 -50Z'
  return g([
    vat('#8a4f38'),
    path(hat, flat('#eec06c')),
    crease('M0 -46L-34 0M0 -46L-12 5M0 -46L12 5M0 -46L34 0', '#d99f4a', 2.6),
    line('M-53 -8Q0 16 53 -8', '#c98f4e', 4),
    path('M0 14L19 33L0 52L-19 33Z', C.red),
    sign('酱', 0, 32, 21, '#fff0c0'),
  ])
}

const tofuPudding = () =>
  bowl(
    '#fff3dc',
    path('M-34 -12C-24 -26 -4 -24 4 -17C16 -26 36 -18 34 -8C16 0 -20 0 -34 -12Z', '#fffdf6') +
      path('M-16 -15C-6 -22 10 -17 20 -13C12 -4 -8 -4 -16 -15Z', '#b9673a') +
      circle(-22, -9, 3.6, C.leaf) +
      circle(-2, -20, 3.6, C.leaf) +
      circle(27, -10, 3.6, C.leaf),
  )

export const GRAIN_AND_BEANS: Icons = {
  milledrice: ['大米', milledRice],
  flour: ['面粉', flour],
  beanpaste: ['豆沙', beanPaste],
  peanutoil: ['花生油', peanutOil],
  ricenoodles: ['米粉', riceNoodles],
  soymilk: ['豆浆', soyMilk],
  tofu: ['豆腐', tofu],
  pudding: ['豆花', tofuPudding],
  driedtofu: ['豆干', driedTofu],
  soysauce: ['酱油', soySauce],
}
