/** Old things with a story, second half: what the house used, and what came from far away. */
import { at, circle, dim, ellipse, g, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { tilt } from '../arrange.ts'
import { tassel } from '../bodies/cloth.ts'
import { sign, threadBook, ticket, writing } from '../bodies/paper.ts'
import { flower, peony } from '../bodies/plants.ts'
import { crease, flat, gloss, round } from '../bodies/shade.ts'
import { raw } from '../emoji.ts'
import type { Icons } from '../icon.ts'

/**
 * Draws household things and travel souvenirs as strings of vector markup, each from its own small
 * function or directly in the table. Most are layered by hand: what lies behind comes first, then
 * the body, then print, ornaments and gloss. Repeated parts such as teeth, coins or dial marks are
 * computed from an index or built once and placed several times. The drawings share only colours
 * and helpers, never state, so one can be changed without touching the others.
 */
const ENAMEL = '#fbf6ea'
const SILVER = '#c9d3dc'
const COPPER = '#cf8f4c'

const enamelMug = () =>
  g([
    line('M36 -16C66 -22 64 30 36 26', C.slate, 9) +
      path('M-42 -36V40Q-42 50 -32 50H28Q38 50 38 40V-36Z', round(ENAMEL)),
    ellipse(-2, -36, 41, 11, C.slate) + ellipse(-2, -35, 34, 7.5, '#d8e6ea') + line('M-42 48Q-2 56 38 48', C.slate, 4),
    peony(-2, 6, 20, C.red) + gloss('M-34 -16V34', 5, 0.8),
  ])

/**
 * The rim is what remains of the red ellipse under the enamel one, which is smaller and 1 higher.
 * It shows 6 at the sides, 5 at the front and 3 at the back, and this unevenness makes the near
 * edge look closer.
 */
const washBasin = () =>
  g([
    path('M-52 -2C-46 28 -34 40 -22 44H22C34 40 46 28 52 -2Z', round(ENAMEL)) +
      ellipse(0, -2, 58, 24, C.red) +
      ellipse(0, -3, 52, 20, ENAMEL) +
      ellipse(0, 2, 40, 14, '#e6f0ee'),
    sign('囍', 0, 1, 26, C.red),
    flower(-38, -6, 8, C.pink) + flower(38, -6, 8, C.pink),
  ])

const flask = () =>
  g([
    line('M-40 -8C-46 -66 46 -66 40 -8', C.woodDim, 7),
    rect(-10, -46, 20, 18, round(C.ink), 4) +
      path('M-28 -30H28C54 -22 54 40 28 52H-28C-54 40 -54 -22 -28 -30Z', round('#8aa35c')),
    line('M-46 10H46M0 -30V52', C.woodLit, 8) + rect(-8, 2, 16, 16, C.gold, 3) + gloss('M-34 -8Q-38 4 -36 14', 4),
  ])

const thermos = () =>
  g([
    line('M30 -28C58 -26 56 22 30 26', C.woodDim, 7),
    path('M-16 -44H16L28 -24V46Q28 54 20 54H-20Q-28 54 -28 46V-24Z', round(C.red)) +
      rect(-14, -60, 28, 19, round(SILVER), 5) +
      line('M-27 -22H27M-28 42H28', SILVER, 5),
    peony(0, 10, 19, '#ffd0c4') + gloss('M-20 -14V34', 5),
  ])

/**
 * The bow is an open curve with the fill set to none, so only its stroke shows. The tank comes
 * last and covers the feet of the side bars, which run down to 34 while the tank starts at 26.
 */
const stormLantern = () =>
  g([
    path('M-34 -20C-44 -66 44 -66 34 -20', 'none', { stroke: '#7f8ea3', strokeWidth: 4.5 }),
    line('M-32 -24V34M32 -24V34', C.slate, 6) +
      path('M-20 -30Q0 -48 20 -30Z', C.slate) +
      rect(-26, -32, 52, 8, C.slate, 4),
    path('M-18 -24C-30 -8 -30 8 -18 22H18C30 8 30 -8 18 -24Z', flat('#fff3c0')) +
      path('M0 -12Q13 4 0 16Q-13 4 0 -12Z', C.terra) +
      path('M0 0Q6 8 0 14Q-6 8 0 0Z', C.gold),
    path('M-30 26H30L38 46Q38 54 30 54H-30Q-38 54 -38 46Z', round(C.slate)) + circle(22, 38, 5, C.gold),
  ])

const torch = () =>
  tilt(18, [
    path('M-8 -14L-60 -34V34L-8 14Z', '#ffe9a0', { opacity: 0.75 }),
    path('M-12 -24H8V24H-12Z', round(SILVER)) +
      rect(6, -15, 54, 30, round(C.slate), 5) +
      line('M18 -14V14M28 -14V14M38 -14V14', lit(C.slate, 0.4), 3) +
      rect(34, -20, 16, 8, C.red, 3),
  ])

/**
 * Twelve marks are drawn at the top of the dial and turned by 30 degrees each about 0, 10, the
 * centre of the face. i % 3 is 0 for marks 0, 3, 6 and 9, which get length 7 and width 3.4; the
 * others get 3 and 2. Both hands are one stroke that bends at the same centre.
 */
const pocketWatch = () =>
  g([
    path('M0 -42C-12 -66 40 -66 44 -44S60 -10 46 8', 'none', {
      stroke: C.goldDim,
      strokeWidth: 4.5,
      strokeDasharray: '5 4',
    }),
    circle(0, -40, 7, 'none', { stroke: C.goldDim, strokeWidth: 5 }) +
      circle(0, 10, 43, C.goldDim) +
      circle(-1, 8, 41, flat(C.gold)) +
      circle(0, 10, 32, C.paper),
    repeat(12, i => at(0, 10, line(`M0 -28v${i % 3 ? 3 : 7}`, C.ink, i % 3 ? 2 : 3.4), 1, i * 30)) +
      line('M0 -12V10L13 18', C.ink, 4.4),
  ])

/**
 * Both lenses come from one callback, so the gloss slants the same way in each instead of being
 * mirrored. The join keeps commas out of the markup. A frame covers 20 to 28 from its centre, so
 * the two just touch at x = 0.
 */
const spectacles = () =>
  g([
    [-28, 28]
      .map(
        x =>
          circle(x, 8, 24, flat('#d2eef0')) +
          circle(x, 8, 24, 'none', { stroke: C.woodDim, strokeWidth: 8 }) +
          gloss(`M${x - 12} 4L${x - 2} -8`, 4, 0.8),
      )
      .join(''),
    line('M-6 4Q0 -4 6 4M-52 4L-42 -26H-30M52 4L42 -26H30', C.woodDim, 7),
  ])

/**
 * Thirteen teeth of 4.6 in steps of 8 leave gaps of 3.4 and run from -50 to 50.6. The back is
 * painted afterwards and hides their upper ends.
 */
const comb = () =>
  tilt(-12, [
    repeat(13, i => rect(-50 + i * 8, -4, 4.6, 42, round(C.woodLit), 2)),
    path('M-56 2C-52 -34 52 -34 56 2Z', flat(C.woodLit)) +
      flower(-16, -12, 11, C.red) +
      flower(8, -14, 9, C.gold) +
      flower(28, -10, 8, C.red),
  ])

const copperCoins = () => {
  // A coin is built around its own centre and then placed and scaled, so size 0.95 turns the
  // radius of 27 into about 25.7. The square hole is a dark patch and not an opening: the cord
  // beneath does not show through.
  const cash = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      circle(0, 2, 27, dim(COPPER, 0.4)) +
        circle(0, 0, 27, flat(COPPER)) +
        circle(0, 0, 21, 'none', { stroke: dim(COPPER, 0.25), strokeWidth: 3 }) +
        rect(-7, -7, 14, 14, dim(COPPER, 0.5), 2),
      size,
    )
  return g([
    line('M-30 -50Q30 -30 4 10T10 56', C.red, 5),
    cash(-24, -26, 0.95),
    cash(26, -8, 0.95),
    cash(-12, 22, 1.05),
    tassel(24, 28),
  ])
}

const stamp = () => {
  // The dots are centred exactly on the edge of the paper, x = -42 and 42, y = -50 and 50. The
  // white sheet painted over them hides the inner halves and leaves bumps of 4 outside. A new
  // sheet size needs new dot positions and counts.
  const edge =
    repeat(7, i => circle(-36 + i * 12, -50, 4, C.paperDim) + circle(-36 + i * 12, 50, 4, C.paperDim)) +
    repeat(8, i => circle(-42, -42 + i * 12, 4, C.paperDim) + circle(42, -42 + i * 12, 4, C.paperDim))
  return tilt(7, [
    edge,
    rect(-42, -50, 84, 100, C.white),
    rect(-33, -41, 66, 68, flat(C.sky), 2),
    raw('rooster', 0, -8, 58),
    sign('8分', 0, 38, 18, C.red),
  ])
}

const certificate = () =>
  g([
    rect(-60, -44, 120, 90, flat(C.red), 5) +
      rect(-52, -36, 104, 74, '#fff1cc', 3) +
      sign('奖状', 0, -16, 27, C.red) +
      writing(-34, 8, [68, 44], 12, '#d9b07a'),
    circle(38, 22, 12, C.red) + circle(38, 22, 5, C.gold) + raw('star', -46, -32, 20) + raw('star', 46, -32, 20),
  ])

/**
 * The gold marks have to follow the slope of the beam, which rises 16 over a width of 112, or
 * about 1.4 for each step of 10. The pan cords and the weight also start at heights read off that
 * line, so tilting the beam means moving them all.
 */
const steelyard = () =>
  g([
    line('M-56 -22L56 -38', dim(C.wood, 0.4), 8) +
      line('M-56 -24L56 -40', C.woodLit, 5) +
      repeat(7, i => circle(-12 + i * 10, -30 - i * 1.4, 1.8, C.gold)),
    line('M-26 -28V-50', C.red, 4) +
      circle(-26, -54, 5, 'none', { stroke: C.red, strokeWidth: 4 }) +
      line('M-44 -24L-58 22M-44 -24L-14 22', C.woodDim, 3),
    path('M-64 22H-8Q-12 42 -36 42T-64 22Z', flat(COPPER)) + circle(-44, 16, 9, C.red) + circle(-28, 15, 9, C.leaf),
    line('M30 -36V-8', C.woodDim, 3) + path('M20 -8H40L46 18Q30 28 14 18Z', round('#6f7f95')),
  ])

/**
 * The dark copy of the outline lies 4 to 6 lower and shows as the thickness of the silver. The
 * middle bell hangs 2 deeper than the outer ones because the lower edge bulges there.
 */
const luckLock = () =>
  g([
    path('M-30 -18C-60 -70 60 -70 30 -18', 'none', { stroke: C.red, strokeWidth: 6 }),
    path('M-24 -14Q0 -36 24 -14Q60 -18 56 14Q50 44 0 46Q-50 44 -56 14Q-60 -18 -24 -14Z', dim(SILVER, 0.35)) +
      path('M-24 -18Q0 -40 24 -18Q58 -22 54 10Q48 38 0 40Q-48 38 -54 10Q-58 -22 -24 -18Z', flat(SILVER)),
    sign('长命', 0, 9, 30, '#7a6a8a') +
      [-20, 0, 20]
        .map((x, i) => line(`M${x} ${i === 1 ? 42 : 40}v8`, '#8d97a6', 2.6) + circle(x, i === 1 ? 55 : 53, 5.5, C.gold))
        .join(''),
  ])

const strawSandals = () => {
  // One sandal is drawn around the origin and used twice, turned by -8 and 8. The eight woven
  // bands are pieces of path data strung together by repeat, so crease draws them as one path;
  // band i starts at -30 + 11 i.
  const sandal =
    path('M-16 50C-28 20 -26 -30 -4 -50C20 -44 28 -6 16 50Q0 58 -16 50Z', flat('#e3bd6a')) +
    crease(
      repeat(8, i => `M-20 ${-30 + i * 11}Q0 ${-24 + i * 11} 19 ${-30 + i * 11}`),
      '#e3bd6a',
      2.6,
    ) +
    line('M-2 -34L-20 6M-2 -34L18 4M-20 6Q0 -6 18 4', C.red, 5)
  return at(-26, 0, sandal, 0.96, -8) + at(27, 2, sandal, 0.96, 8)
}

const bambooHat = () =>
  path('M-60 28Q0 62 60 28L8 -38Q0 -46 -8 -38Z', flat('#ecc878')) +
  crease('M0 -40L-46 33M0 -40L-20 42M0 -40L20 42M0 -40L46 33M-18 -14Q0 -8 18 -14M-36 10Q0 24 36 10', '#ecc878', 2.8) +
  line('M-59 28Q0 62 59 28', '#b98a45', 5) +
  line('M-30 42Q-18 66 0 62T30 42', C.red, 3.4)

/**
 * The letter is painted on top of the half-clear glass, so its colours stay full; the gloss
 * painted last is what puts it behind glass. The cork reaches down to -38 and closes the mouth at
 * -40.
 */
const seaLetter = () =>
  tilt(24, [
    path('M-14 -40V-26C-16 -12 -30 -6 -30 14V44Q-30 54 -20 54H20Q30 54 30 44V14C30 -6 16 -12 14 -26V-40Z', '#a8dcd2', {
      opacity: 0.95,
    }),
    at(0, 20, rect(-13, -26, 26, 52, round(C.paper), 8) + line('M-13 0H13', C.red, 6), 1, 12),
    rect(-13, -56, 26, 18, round(C.wood), 4),
    gloss('M-22 14V40', 5, 0.8),
  ])

const trainTicket = () =>
  tilt(-9, [
    ticket(
      '#f3d9a0',
      sign('回家', -16, -6, 27, C.redDim) + writing(-42, 17, [50], 10, '#c99a62') + raw('locomotive', 32, 0, 36),
      116,
      68,
    ),
  ])

const nameSeal = () =>
  g([
    at(
      -14,
      -6,
      path('M-18 12V-26Q-18 -50 0 -50T18 -26V12Z', round('#7fb88a')) +
        rect(-22, 10, 44, 28, round('#9fd0a4'), 4) +
        rect(-22, 36, 44, 7, C.red, 2) +
        gloss('M-8 -34V2', 5),
      1,
      -12,
    ),
    rect(10, 14, 44, 44, flat(C.red), 5) + sign('安', 32, 36, 32, '#fff1d6'),
  ])

const familyBook = () => threadBook(C.plum, '家谱', raw('deciduous-tree', 12, 16, 54))

/**
 * The middle panel is slightly darker and its corners lie on the folds at x = -20 and 20, so it
 * must keep the points of the sheet. The cross is centred on 40, -32, next to the end of the
 * dashed trail at 40, -30.
 */
const oldMap = () =>
  tilt(-4, [
    path('M-58 -40L-20 -50L20 -40L58 -50V40L20 50L-20 40L-58 50Z', flat('#f1d9a4')) +
      path('M-20 -50L20 -40V50L-20 40Z', dim('#f1d9a4', 0.1)),
    path('M-58 4Q-30 -14 -6 4T58 -6V10Q26 20 -6 20T-58 20Z', C.water),
    line('M-38 32Q-20 -24 10 -12T40 -30', C.red, 4, { strokeDasharray: '8 7' }),
    line('M34 -38l12 12M46 -38l-12 12', C.redDim, 5.5),
    raw('house', -36, -18, 25) + raw('deciduous-tree', 34, 26, 26),
  ])

/**
 * Finds that need no shapes of their own call raw here, still wrapped in a function, since the
 * type expects something to call and not a finished string.
 */
export const KEEPSAKES: Icons = {
  oldkey: ['老屋钥匙', () => raw('old-key', 0, 0, 112)],
  enamelmug: ['搪瓷缸', enamelMug],
  washbasin: ['喜字脸盆', washBasin],
  flask: ['旧水壶', flask],
  thermos: ['暖水瓶', thermos],
  stormlantern: ['马灯', stormLantern],
  torch: ['手电筒', torch],
  pocketwatch: ['怀表', pocketWatch],
  spectacles: ['老花镜', spectacles],
  comb: ['木梳', comb],
  sewing: ['针线包', () => raw('thread', -10, -6, 92, { hue: 150 }) + raw('sewing-needle', 34, 26, 56)],
  coppercoins: ['铜钱串', copperCoins],
  stamp: ['旧邮票', stamp],
  certificate: ['奖状', certificate],
  steelyard: ['老秤', steelyard],
  lucklock: ['长命锁', luckLock],
  strawsandals: ['草鞋', strawSandals],
  bamboohat: ['斗笠', bambooHat],
  sealetter: ['漂流瓶', seaLetter],
  seashell: ['海螺', () => raw('spiral-shell', 0, 0, 112)],
  trainticket: ['旧车票', trainTicket],
  nameseal: ['印章', nameSeal],
  familybook: ['家谱', familyBook],
  oldmap: ['村子旧地图', oldMap],
  hairribbon: ['红头绳', () => raw('ribbon', 0, 0, 112)],
}
