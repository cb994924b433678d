/** Old things with a story, first half: what children played with and what made music. */
import { at, circle, dim, ellipse, g, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { tilt } from '../arrange.ts'
import { printed } from '../bodies/cloth.ts'
import { book, sign } from '../bodies/paper.ts'
import { flower } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round } from '../bodies/shade.ts'
import { raw } from '../emoji.ts'
import type { Icons } from '../icon.ts'

/**
 * Draws toys and instruments as SVG markup, one function to a picture, collected by key in
 * `PLAYTHINGS`. Depth comes from paint order and from doubled shapes: a dark copy goes down first
 * and a lighter one, shifted or narrower, leaves its edge showing. Things that come in pairs or
 * heaps are drawn once around their own origin and then placed several times with `at`. Some
 * pictures borrow a ready emoji through `raw`, and the wind chime is nothing else.
 */
const COPPER = '#d08a4a'

/**
 * The handle goes first so that the drum hides its upper end. The dark disc sits 2 units lower and
 * is 1 wider than the red one, which leaves a rim along the bottom. Ten studs at 36 degrees close
 * the circle; at 36 from the centre they run midway between the pale skin at 31 and the red edge
 * at 41.
 */
const rattleDrum = () =>
  g([
    rect(-5, 20, 10, 42, round(C.woodLit), 4),
    line('M-36 -14Q-54 -10 -54 10M36 -14Q54 -10 54 10', C.wood, 3) +
      circle(-54, 14, 7, C.gold) +
      circle(54, 14, 7, C.gold),
    circle(0, -16, 42, C.redDim) +
      circle(0, -18, 41, flat(C.red)) +
      circle(0, -18, 31, '#fff1d6') +
      flower(0, -18, 19, C.red),
    repeat(10, i => at(0, -18, circle(0, -36, 2.8, C.gold), 1, i * 36)),
  ])

/**
 * The winding key is painted before the body, which swallows the inner end of its shaft. The legs
 * are open curves with no fill and a thick round stroke; a fill would close them into blobs. Both
 * pupils sit one unit right of and below the whites, so the eyes look the same way.
 */
const tinFrog = () =>
  g([
    at(
      42,
      0,
      circle(8, -8, 8, 'none', { stroke: C.goldDim, strokeWidth: 6 }) +
        circle(8, 8, 8, 'none', { stroke: C.goldDim, strokeWidth: 6 }) +
        line('M-12 0H2', C.goldDim, 6),
    ),
    path('M-50 44C-62 30 -44 8 -30 16M34 44C52 34 44 12 28 16', 'none', {
      stroke: C.leafDim,
      strokeWidth: 13,
      strokeLinecap: 'round',
    }),
    path('M-44 28C-48 -20 -18 -30 0 -30S44 -20 38 28Q0 48 -44 28Z', ball(C.leaf)),
    path('M-26 30Q0 42 24 30Q20 8 0 8T-26 30Z', '#f3ecb4'),
    circle(-20, -28, 14, ball(C.leaf)) +
      circle(16, -28, 14, ball(C.leaf)) +
      circle(-20, -30, 8, C.white) +
      circle(16, -30, 8, C.white) +
      circle(-19, -29, 4, C.ink) +
      circle(17, -29, 4, C.ink),
    line('M-20 -6Q-2 6 18 -6', C.pine, 4) + crease('M-34 10h5M28 8h5', C.leaf, 4) + gloss('M-36 2Q-34 -12 -24 -16', 4),
  ])

/**
 * Rubber and pouch come first and therefore hang behind the fork. The fork is stroked twice, 16
 * wide in the dark tone and 11 wide one unit to the left, so about 1.5 of shadow shows on the left
 * of the stem and 3.5 on the right.
 */
const slingshot = () =>
  g([
    line('M-30 -44C-30 -10 30 -10 30 -44', '#c9554a', 5) +
      path('M-10 -24H10V-12H-10Z', C.woodDim) +
      circle(0, -22, 7, C.stone),
    line('M0 52V8M0 8C-6 -8 -30 -14 -31 -46M0 8C6 -8 30 -14 31 -46', dim(C.wood, 0.3), 16) +
      line('M-1 51V8M-1 8C-7 -8 -31 -14 -32 -46M-1 8C5 -8 29 -14 30 -46', C.woodLit, 11),
    line('M-6 30H6M-6 38H6M-6 46H6', C.red, 4) + line('M-38 -42h12M24 -42h12', '#c9554a', 5),
  ])

/**
 * The top is built upright, with its upper face as wide as the body at y = -20, and then leaned 12
 * degrees as a whole. The whirl lines stay outside that group so that they remain level with the
 * ground.
 */
const spinningTop = () =>
  g([
    at(
      6,
      2,
      path('M-38 -20L38 -20C38 6 14 22 4 42H-4C-14 22 -38 6 -38 -20Z', round(C.woodLit)) +
        line('M-35 -4Q0 12 35 -4', C.red, 8) +
        line('M-26 12Q0 24 26 12', C.leaf, 7) +
        ellipse(0, -20, 38, 14, flat(C.gold)) +
        ellipse(0, -20, 24, 9, C.red) +
        ellipse(0, -20, 10, 4, C.gold) +
        path('M-4 42H4L0 54Z', '#8d97a6'),
      1,
      12,
    ),
    line('M-52 46Q-30 60 -6 56M20 58Q40 56 52 46', C.sky, 4, { opacity: 0.8 }),
  ])

/**
 * Feathers are drawn with the root at 0,0, so turning them spreads a fan from one point. Colours
 * are picked by position, so a sixth angle would need a sixth colour. The collar is painted later
 * and hides the roots; two ellipses 5 units apart give the copper disc its thickness.
 */
const shuttlecock = () =>
  g([
    [-34, -17, 0, 17, 34]
      .map((turn, i) =>
        at(
          0,
          22,
          path('M0 0C-16 -20 -14 -56 0 -76C14 -56 16 -20 0 0Z', flat([C.red, C.gold, C.leaf, C.sky, C.plum][i])) +
            line('M0 -4V-66', C.white, 2.4, { opacity: 0.7 }),
          1,
          turn,
        ),
      )
      .join(''),
    rect(-8, 14, 16, 18, round('#fff1d6'), 4) +
      ellipse(0, 40, 26, 9, dim(COPPER, 0.3)) +
      ellipse(0, 35, 26, 9, flat(COPPER)) +
      rect(-4, 32, 8, 5, C.woodDim, 1),
  ])

const beanBags = () => {
  // The dashes are 5 long with gaps of 4 and read as stitches along the upper edge, in a lighter
  // tone of the bag's own colour.
  const bag = (colour: string, bloom: string) =>
    printed('M-26 -20Q0 -28 26 -20Q33 0 26 20Q0 28 -26 20Q-33 0 -26 -20Z', colour, [[0, 0, 13, bloom]]) +
    line('M-24 -18Q0 -10 24 -18', lit(colour, 0.4), 2.6, { strokeDasharray: '5 4' })
  // The upper bag goes first, so the two below overlap its bottom edge.
  return (
    at(0, -24, bag(C.gold, C.red), 1.05, 6) +
    at(-28, 22, bag(C.red, '#ffd0c8'), 1.05, -10) +
    at(30, 24, bag(C.slate, '#fff1d6'), 1.05, 8)
  )
}

/**
 * The thin light ring lies one unit up and left on the broad dark one. The stick crosses the ring
 * near 26,26 and curls round inside it, as if pushing; the wider light stroke covers its upper
 * half as a grip.
 */
const hoop = () =>
  g([
    circle(-10, 8, 44, 'none', { stroke: '#6f7f95', strokeWidth: 11 }) +
      circle(-11, 7, 44, 'none', { stroke: '#aebbc8', strokeWidth: 6 }),
    line('M54 -56L26 26Q22 38 14 32', dim(C.wood, 0.3), 8) + line('M54 -56L40 -16', C.woodLit, 10),
  ])

const cricketCage = () => {
  // Seven bars, 12 apart, from x = -36 to 36.
  const bars = repeat(7, i => line(`M${-36 + i * 12} -18V36`, '#a98a4a', 4.5))
  // The order puts the cricket inside the cage: back wall, insect, bars in front of it. The rails
  // come last because they cover the raw ends of the bars at y = -18 and 36.
  return g([
    path('M-44 -20Q0 -64 44 -20Z', '#e8c777') + circle(0, -48, 7, 'none', { stroke: C.goldDim, strokeWidth: 5 }),
    rect(-42, -18, 84, 56, '#fbeec4', 3),
    raw('cricket', 2, 14, 58),
    bars,
    rect(-48, -24, 96, 11, round('#d9b45c'), 5) + rect(-48, 34, 96, 13, round('#d9b45c'), 5),
  ])
}

const tigerShoes = () => {
  // The tiger's eyes, forehead sign and mouth are centred on x = -24, so they have to be moved
  // together.
  const shoe =
    path('M-46 8C-46 -18 -30 -22 -14 -16H22Q44 -16 46 8Q44 30 0 30T-46 8Z', ball(C.gold)) +
    path('M-12 -16Q6 -4 24 -15Q38 -12 42 0Q10 8 -14 -2Z', C.redDim) +
    circle(-36, -16, 9, C.red) +
    circle(-10, -19, 9, C.red) +
    circle(-33, 0, 6.5, C.white) +
    circle(-15, 0, 6.5, C.white) +
    circle(-32, 1, 3.4, C.ink) +
    circle(-14, 1, 3.4, C.ink) +
    sign('王', -24, -12, 12) +
    line('M-32 13q8 7 16 0', C.red, 4) +
    line('M-40 25Q0 36 42 22', '#fff1d6', 6)
  // The second shoe is larger, lower and painted later, which makes it the nearer one.
  return at(10, -20, shoe, 0.95) + at(-8, 22, shoe, 1.04)
}

const comicBook = () =>
  book(
    C.terra,
    g([rect(-24, -38, 60, 54, '#fff1d0', 4), raw('monkey-face', 6, -12, 50), sign('小人书', 6, 30, 18, '#fff1d0')]),
  )

/**
 * The dark copy lies 4 units lower and shows as the underside. Nine dividers in the colour of the
 * body cut the dark slot into holes 7 units wide: the first covers -44 to -41 and the next starts
 * at -34.
 */
const harmonica = () =>
  tilt(-16, [
    rect(-58, -22, 116, 46, dim(C.slate, 0.4), 12),
    rect(-58, -26, 116, 46, flat('#c9d5dc'), 12),
    rect(-46, -10, 92, 15, '#5b4a52', 3),
    repeat(9, i => rect(-44 + i * 10, -10, 3, 15, '#c9d5dc')),
    rect(-58, 8, 116, 8, C.red),
    gloss('M-44 -18H30', 4),
  ])

/**
 * Drawn level and tilted as a whole, so the holes can share one y and the tassel leans with the
 * tube. The red bindings are 20 high against the tube's 18, so they stand out by one unit on both
 * sides.
 */
const flute = () =>
  tilt(-32, [
    rect(-66, -9, 132, 18, round('#d9b45c'), 7),
    rect(-66, -9, 132, 18, 'none', 7),
    [-34, -2, 12, 26, 40].map(x => ellipse(x, -3, 4, 3, C.woodDim)).join(''),
    [-52, -20, 54].map(x => rect(x - 4, -10, 8, 20, C.red, 2)).join(''),
    line('M52 10Q58 24 50 34', C.red, 3.4) + circle(50, 38, 6, C.gold),
  ])

/**
 * The strings run down to y = 30, but the sound box is painted after them and covers their lower
 * ends. The bow comes last and crosses in front of everything.
 */
const fiddle = () =>
  g([
    line('M6 44V-58', dim(C.wood, 0.4), 9) +
      line('M5 44V-58', C.door, 6) +
      path('M6 -58Q20 -62 22 -50', 'none', { stroke: C.door, strokeWidth: 7, strokeLinecap: 'round' }),
    line('M-14 -40H12M-14 -26H12', C.woodDim, 7) + line('M2 -38V30M10 -38V30', C.white, 1.8),
    path('M-18 22L-8 14H20L30 22V42L20 50H-8L-18 42Z', flat(C.wood)) +
      path('M-12 25L-4 19H16L24 25V40L16 45H-4L-12 40Z', '#e3d6a8') +
      crease('M-6 26l6 6M4 24l6 6M12 32l6 6M0 36l6 5', '#e3d6a8', 3),
    line('M-46 30Q-10 2 52 -8', C.woodLit, 5) + line('M-45 34Q-4 18 52 -6', C.white, 2.4),
  ])

const windChime = () => raw('wind-chime', 0, 0, 112)
const candyPapers = () => {
  // The top and bottom edges zigzag in steps of 8 units, 4 high. The paper reaches from -30 to 26,
  // so its middle is x = -2, which is where the flower sits.
  const wrapper = (x: number, y: number, turn: number, colour: string, bloom: string) =>
    at(
      x,
      y,
      path(
        'M-30 -26L-22 -30L-14 -26L-6 -30L2 -26L10 -30L18 -26L26 -30V26L18 30L10 26L2 30L-6 26L-14 30L-22 26L-30 30Z',
        flat(colour),
      ) + flower(-2, 0, 17, bloom),
      1,
      turn,
    )
  return (
    wrapper(-18, -20, -16, C.sky, C.white) + wrapper(24, -12, 18, C.pink, C.red) + wrapper(0, 22, -4, C.gold, C.terra)
  )
}

/**
 * `slingshot` is also a key in `WOOD`, and `comicbook` in `PAPER`, each with a drawing of its own;
 * in one merged object the later entry would replace the earlier.
 */
export const PLAYTHINGS: Icons = {
  rattledrum: ['拨浪鼓', rattleDrum],
  tinfrog: ['铁皮青蛙', tinFrog],
  slingshot: ['弹弓', slingshot],
  spinningtop: ['陀螺', spinningTop],
  shuttlecock: ['鸡毛毽子', shuttlecock],
  beanbags: ['沙包', beanBags],
  hoop: ['铁环', hoop],
  cricketcage: ['蛐蛐笼', cricketCage],
  tigershoes: ['虎头鞋', tigerShoes],
  comicbook: ['小人书', comicBook],
  candypapers: ['糖纸', candyPapers],
  harmonica: ['口琴', harmonica],
  flute: ['竹笛', flute],
  fiddle: ['二胡', fiddle],
  windchime: ['风铃', windChime],
}
