/** From the canteen and the brewery. */
import { at, circle, dim, each, ellipse, g, line, lit, path, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { apple, fish, peach } from '../bodies/food.ts'
import { sign } from '../bodies/paper.ts'
import { flower, leaf } from '../bodies/plants.ts'
import { ball, flat, round } from '../bodies/shade.ts'
import { box, patch } from '../bodies/solids.ts'
import { bottle, bowl, crock, glass, plate, teapot } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

/** A golden dome of rice with peas, egg and red pepper in it. */
function friedRice() {
  // Each pair in the string is the centre of one dot, and a call paints all its dots in one colour
  // and size. The grains below take a third number, the turn in degrees.
  const bits = (places: string, colour: string) => each(places, (x, y) => circle(x, y, 4.4, colour))
  const grain = (x: number, y: number, turn: number) => at(x, y, ellipse(0, 0, 4.6, 2.4, '#fff0b8'), 1, turn)
  // Order builds the heap: the dome, then fourteen pale grains, then the coloured bits, so no
  // grain covers a pea. Everything is joined because plate is given its food as a single string.
  return plate(
    [
      path('M-42 24C-40 -16 -18 -34 0 -34S40 -16 42 24Q0 40 -42 24Z', ball('#f9c650')),
      each('-33 6 20, -20 -8 80, -4 -26 30, 12 -22 130, 24 -6 60, 34 8 100, -10 4 10, 4 -8 150', grain),
      each('16 10 40, -26 24 0, -4 26 70, 12 28 20, 28 26 140, -16 -20 110', grain),
      bits('-24 6, 10 2, 4 -20, 30 18', C.leaf) +
        bits('-8 -8, 24 10, 2 14, -32 18', C.red) +
        bits('-14 16, 16 -10', '#fff6dc'),
    ].join(''),
  )
}

/** With half an egg, greens, and chopsticks laid across. */
const noodleSoup = () =>
  bowl(
    '#f2b765',
    line('M-34 -8q8 -12 18 -2t18 -2t18 0t14 -2M-26 0q10 -8 20 0t20 0t16 -2', '#fff0b8', 5) +
      leaf(-34, -8, 30, -34, C.leaf) +
      leaf(-30, -4, 28, -4, C.leafDim) +
      ellipse(14, -12, 15, 10, C.white) +
      circle(14, -12, 6, C.goldDim) +
      line('M-10 -24L56 -46M-6 -16L60 -34', C.woodDim, 5),
    C.red,
    C.gold,
  )

/** A clay pot with the fish looking out. */
const fishStew = () =>
  g([
    rect(-62, 0, 22, 12, '#6f4a45', 6) + rect(40, 0, 22, 12, '#6f4a45', 6),
    path('M-50 -8C-50 34 -30 48 0 48S50 34 50 -8Z', round('#8a5a4c')),
    path('M-48 12Q0 30 48 12L46 22Q0 40 -46 22Z', lit('#8a5a4c', 0.25), { opacity: 0.7 }),
    ellipse(0, -8, 52, 19, lit('#8a5a4c', 0.3)) + ellipse(0, -7, 45, 14.5, '#f3b765'),
    at(-4, -20, fish(0, 0, 70), 1, 14),
    box([10, -20, 4], [16, 16, 10], '#fff3da') + leaf(10, 0, 20, 8, C.leaf) + circle(-34, -2, 4, C.leafLit),
    path('M-45 -7A45 14.5 0 0 0 45 -7A52 19 0 0 1 -45 -7Z', '#f3b765', { opacity: 0.9 }),
    line('M-51 -8A52 19 0 0 0 51 -8', lit('#8a5a4c', 0.35), 6),
  ])

/** A tin lunch box: rice with an egg on one side, greens and dried tofu on the other. */
function lunchBox() {
  const TIN = '#b4c3cd'
  // The compartments are not cut out; they are dark patches on the box's top face, at height 12
  // because the box starts at -14 and is 26 tall. They leave a rim of 6 all round and, between x 6
  // and 12, a divider just as wide.
  const floor = (x0: number, x1: number) => patch(`${x0} -28 12, ${x1} -28 12, ${x1} 28 12, ${x0} 28 12`, dim(TIN, 0.4))
  // The height is about half the width, so 21 gives 10.9, which makes round mounds look seen from
  // above at a slant. Overlapping four of them forms the rice.
  const heap = (x: number, y: number, rx: number, colour: string) =>
    at(x, y, ellipse(0, 0, rx, rx * 0.52, ball(colour)))
  // Boxes and floors use three coordinates, while the rice, egg and greens are placed in flat
  // picture coordinates. The two do not move together, so shifting the tin means shifting the food
  // by eye.
  return g([
    box([-44, -34, -14], [88, 68, 26], TIN, { top: '#e8eff0' }),
    floor(-38, 6) + floor(12, 38),
    heap(-18, -22, 21, '#fffaf0') +
      heap(-24, -13, 22, '#fffaf0') +
      heap(-6, -14, 21, '#fffaf0') +
      heap(-14, -8, 20, '#fffaf0'),
    at(-15, -18, ellipse(0, 0, 15, 8.5, '#fffdf6') + ellipse(0, -2, 8, 5.4, ball(C.gold))),
    leaf(12, -6, 26, -20, C.leafDim) + leaf(16, 2, 26, -50, C.leaf) + leaf(8, 0, 24, 20, C.leaf),
    box([20, 6, 8], [13, 13, 9], '#d58f52') + box([14, 14, 8], [13, 13, 9], '#d58f52') + circle(34, -2, 5, C.red),
  ])
}

/** A round table full of dishes. */
function feast() {
  // A dish is three ovals: a shadow 3 lower, the white rim, and the food at 0.76 of the radius.
  // With r 25 the rim is 25 by 12.5 and the food 19 by 9. The garnish is drawn around the dish's
  // own centre and is left out by default.
  const dish = (x: number, y: number, r: number, fill: string, top = '') =>
    at(
      x,
      y,
      ellipse(0, 3, r, r * 0.5, '#b9a99a') +
        ellipse(0, 0, r, r * 0.5, C.white) +
        ellipse(0, 0, r * 0.76, r * 0.36, fill) +
        top,
    )
  // The leg comes first so that the table top hides its upper end. The dishes then run from the
  // far side to the near one, at y -20, -4 and 10. The big fish is not a garnish: it is added
  // after its dish, in the table's coordinates, and moves separately.
  return g([
    path('M-16 18H16L24 56H-24Z', round(C.woodDim)),
    path('M-60 2V12A60 31 0 0 0 60 12V2Z', C.redDim) +
      ellipse(0, 2, 60, 31, flat(C.red)) +
      ellipse(0, 0, 50, 24, 'none', { stroke: C.gold, strokeWidth: 2.4 }),
    dish(0, -20, 17, '#f0b04a', circle(-4, -3, 4, C.red) + circle(5, -3, 4, C.leaf)),
    dish(-34, -4, 17, C.leaf, leaf(-8, -2, 16, -20, C.leafDim)) +
      dish(34, -4, 17, '#fff1d6', circle(-4, -4, 6, ball('#fff1d6')) + circle(5, -3, 6, ball('#fff1d6'))),
    dish(0, 10, 25, '#fbe0a4') + fish(0, 7, 40),
  ])
}

const vinegar = () =>
  bottle('#7b3f30', C.red, path('M0 4L19 24L0 44L-19 24Z', C.red) + sign('醋', 0, 23, 21, '#fff0c0'))
const appleJuice = () =>
  glass('#f9c04a', apple(22, 28, 50) + at(-14, -36, rect(-4, -20, 8, 40, round(C.leaf), 4), 1, -14))
/**
 * The two squares are half transparent, so the drink's colour shows through them. The peach comes
 * before the straw, which therefore passes in front wherever they meet.
 */
const peachDrink = () =>
  glass(
    '#ff9f8f',
    at(28, -40, peach(0, 0, 44), 1, 16) +
      at(-12, -38, rect(-4, -20, 8, 40, round(C.white), 4), 1, -12) +
      rect(-18, -12, 18, 17, '#fff', 4, { opacity: 0.5 }) +
      rect(2, 2, 17, 16, '#fff', 4, { opacity: 0.45 }),
  )

const flowerTea = () => teapot(C.jade, flower(0, 16, 12, C.white))

/** A sealed wine jar: red cloth, red paper, sprigs of osmanthus. */
const osmanthusWine = () =>
  g([
    crock('#9c5b3c'),
    path('M-32 -28C-38 -58 38 -58 32 -28C24 -20 16 -26 8 -20Q0 -26 -8 -20C-16 -26 -24 -20 -32 -28Z', flat(C.red)),
    line('M-29 -32Q0 -24 29 -32', C.gold, 5),
    path('M0 -10L24 15L0 40L-24 15Z', C.red) + sign('酿', 0, 14, 25, '#fff0c0'),
    leaf(34, 40, 34, -50, C.leaf) +
      leaf(34, 42, 30, -8, C.leafDim) +
      flower(30, 38, 11, C.gold, C.terra) +
      flower(46, 28, 10, C.gold, C.terra) +
      flower(44, 46, 9, C.gold, C.terra),
  ])

/**
 * The label comes first and the drawing function second. Keys are all lower case and need not
 * match the function's name, as noodles and noodleSoup show.
 */
export const MEALS: Icons = {
  friedrice: ['炒饭', friedRice],
  noodles: ['汤面', noodleSoup],
  fishstew: ['炖鱼', fishStew],
  lunchbox: ['盒饭', lunchBox],
  feast: ['团圆宴', feast],
  vinegar: ['米醋', vinegar],
  applejuice: ['苹果汁', appleJuice],
  peachdrink: ['桃子露', peachDrink],
  flowertea: ['花茶', flowerTea],
  osmanthuswine: ['桂花酿', osmanthusWine],
}
