/** Old things with a story, second shelf: small things from pockets and drawers. */
import { at, circle, dim, ellipse, fade, g, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { each, tilt } from '../arrange.ts'
import { printed, tassel } from '../bodies/cloth.ts'
import { sheet, sign, ticket, writing } from '../bodies/paper.ts'
import { flower, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, polished, round } from '../bodies/shade.ts'
import { box } from '../bodies/solids.ts'
import { raw } from '../emoji.ts'
import type { Icons } from '../icon.ts'

/**
 * Draws small finds as strings of vector markup, placed around an origin in the middle of the icon
 * with y growing downwards. Shape helpers return fragments, and a drawing joins them with + or
 * hands a list to a wrapper such as g or tilt. Later fragments paint over earlier ones, so the
 * order of the pieces is the depth of the picture. The table at the end pairs a slug with a label
 * and the drawing function itself, so nothing is drawn until that function is called.
 */
const BRASS = '#e3ab45'
const SILVER = '#c9d3dc'

/** A biscuit tin with thread and needle. */
const sewingTin = () =>
  g([
    path('M-54 4V36A54 20 0 0 0 54 36V4Z', round(C.slate)) +
      each('-34 30, -12 40, 12 40, 34 30', (x, y) => flower(x, y, 8, '#fff1d6')),
    ellipse(0, 4, 54, 20, lit(C.slate, 0.4)) + ellipse(0, 5, 46, 15, dim(C.slate, 0.4)),
    raw('thread', -16, -16, 60, { hue: 150 }) + raw('yarn', 22, -8, 46, { hue: 20 }),
    line('M-52 6A54 20 0 0 0 52 6', lit(C.slate, 0.45), 6),
  ])

const marbles = () => {
  // Every measure is a multiple of r, so marbles of all sizes look alike: with r = 36 the swirl
  // runs from -21.6, 10.8 to 21.6, -7.2. Its control points stay within about 0.91 r of the
  // centre, so it cannot leave the ball and needs no clipping.
  const marble = (x: number, y: number, r: number, colour: string, swirl: string) =>
    at(
      x,
      y,
      circle(0, 0, r, ball(colour)) +
        path(
          `M${-r * 0.6} ${r * 0.3}Q${-r * 0.1} ${-r * 0.9} ${r * 0.6} ${-r * 0.2}Q${r * 0.1} ${r * 0.1} ${-r * 0.6} ${r * 0.3}Z`,
          swirl,
        ) +
        gloss(`M${-r * 0.5} ${-r * 0.3}Q${-r * 0.3} ${-r * 0.6} 0 ${-r * 0.66}`, r * 0.16, 0.9),
    )
  return (
    marble(14, -14, 36, '#8fd6ea', '#3f86c4') +
    marble(-32, 20, 24, '#f9d98a', C.terra) +
    marble(26, 36, 19, '#b9e3a0', C.leafDim)
  )
}

/** Everybody in three rows, squeezed together. */
function groupPhoto(colours: string[], skin: string, sky: string, paper: string) {
  // The head reaches down to y + 8.6 and hides the top of the body at y + 7, so it has to come
  // second. The modulo lets i run past the end of colours; an empty list would give an undefined
  // fill.
  const person = (x: number, y: number, i: number) =>
    path(`M${x - 12} ${y + 22}Q${x - 11} ${y + 7} ${x} ${y + 7}T${x + 12} ${y + 22}Z`, colours[i % colours.length]) +
    circle(x, y, 8.6, skin) +
    path(`M${x - 9} ${y}C${x - 10} ${y - 13} ${x + 10} ${y - 13} ${x + 9} ${y}Q${x} ${y - 7} ${x - 9} ${y}Z`, '#5a4b55')
  // Centres the row on x = 0 with steps of 20: three people stand at -20, 0 and 20, four at -30,
  // -10, 10 and 30. Bodies are 24 wide, so shoulders overlap by 4. The shift changes only where
  // the row starts in the colour list.
  const row = (count: number, y: number, shift: number) =>
    repeat(count, i => person((i - (count - 1) / 2) * 20, y, i + shift))
  // Rows go from back to front, so a nearer row covers part of the one behind. The front bodies
  // end at 15 + 22 = 37, below the picture's edge at 34; the strip of paper painted last cuts them
  // off and must stay after the rows.
  return tilt(-5, [
    rect(-58, -44, 116, 92, dim(paper, 0.2), 4),
    rect(-58, -47, 116, 92, paper, 4),
    rect(-49, -38, 98, 72, sky),
    path('M-34 -14L0 -36L34 -14Z', dim(sky, 0.18)) +
      row(3, -12, 0) +
      row(4, 2, 1) +
      row(4, 15, 3) +
      rect(-49, 34, 98, 11, paper),
  ])
}
const oldPhoto = () => groupPhoto(['#9a8f92', '#b5a8a6', '#877d84'], '#efe2d2', '#d8cbbb', '#f2e4c8')
/**
 * The heart is added outside groupPhoto and so does not share its tilt. Skin, sky and paper are
 * all plain strings, so the compiler will not notice if two of them are swapped.
 */
const newPhoto = () =>
  groupPhoto([C.red, C.slate, C.gold, C.leaf, C.plum], '#ffdcb8', '#a9dcf0', C.white) + raw('red-heart', 44, 38, 34)

const bead = () =>
  g([
    path('M-52 0C-44 -30 -24 -40 0 -40S44 -30 52 0C44 30 24 40 0 40S-44 30 -52 0Z', ball('#a5643f')),
    ellipse(0, -30, 17, 7, dim('#a5643f', 0.55)),
    line('M-51 1Q0 18 51 1', dim('#a5643f', 0.35), 3.4),
    gloss('M-38 -10Q-30 -24 -16 -28', 6),
  ])

/**
 * The cord comes first so that the mouthpiece covers its left end. The top of the barrel, 12 - 36
 * = -24, is level with the upper edge of the mouthpiece; resize one alone and the outline gets a
 * step.
 */
const whistle = () =>
  g([
    line('M30 -34C60 -70 -64 -70 -40 -16', C.red, 5),
    circle(18, 12, 36, polished(BRASS)),
    path('M18 -24H-56Q-60 -24 -60 -18V-4Q-60 2 -54 2H-14Z', polished(BRASS)),
    path('M-16 -24H2L-6 -8H-20Z', dim(BRASS, 0.55)),
    circle(18, 12, 13, dim(BRASS, 0.35)) + circle(16, 14, 8, C.wood),
    circle(42, -24, 8, 'none', { stroke: BRASS, strokeWidth: 5 }),
  ])

const grainTicket = () =>
  tilt(7, [
    ticket(
      '#8fc08a',
      raw('sheaf-of-rice', -26, 0, 44) + sign('壹斤', 20, -4, 27, '#2f6a4a') + writing(0, 17, [40], 10, '#5f9a70'),
      116,
      66,
    ),
  ])

const inkBottle = () =>
  g([
    path('M-22 -18L-44 0V42Q-44 52 -34 52H34Q44 52 44 42V0L22 -18Z', '#d9eef0'),
    path('M-38 18H38V40Q38 47 31 47H-31Q-38 47 -38 40Z', round('#4f74c4')),
    rect(-24, -44, 48, 28, round(C.ink), 6),
    rect(-26, 14, 52, 26, C.paper, 3) + sign('墨', 0, 27, 21),
    gloss('M-34 6V36', 5, 0.9),
  ])

/** Rubbed between the hands it flies over the roof. */
const dragonfly = () =>
  tilt(14, [
    rect(-4, -30, 8, 88, round('#d9b45c'), 4),
    path('M0 -30C-22 -50 -54 -46 -60 -36C-50 -26 -22 -24 0 -30Z', flat('#c7d36a')) +
      path('M0 -30C22 -10 54 -14 60 -24C50 -34 22 -36 0 -30Z', flat('#a9bf4e')),
    circle(0, -30, 6, C.red),
    line('M-44 -58Q0 -72 44 -54', C.sky, 4, { opacity: 0.8 }),
  ])

/**
 * Twelve hollows in steps of 30 degrees close the circle. With radius 8 at a distance of 26 they
 * overlap and merge with the middle disc, which has the same colour, into one scalloped hollow
 * that reaches 34, inside the rim at 42.
 */
const mould = () =>
  tilt(-32, [
    path('M30 -9H64Q70 -9 70 0T64 9H30Z', flat(C.wood)),
    circle(0, 3, 42, dim(C.wood, 0.35)) + circle(0, 0, 42, polished(C.wood)),
    repeat(12, i => turned(i * 30, circle(0, -26, 8, dim(C.wood, 0.5)))) + circle(0, 0, 27, dim(C.wood, 0.5)),
    turned(38, sign('圆', 0, 0, 32, C.woodLit)),
  ])

/**
 * The body spans -22 to 12 in its third coordinate and the lid starts exactly at 12, overhanging
 * by 3 on each side. A taller body needs the lid and the flower moved with it. The flower is
 * squashed to 0.55 so that it seems to lie flat.
 */
const tinBox = () =>
  g([
    box([-40, -28, -22], [80, 56, 34], C.red, { top: '#f2766a' }),
    box([-43, -31, 12], [86, 62, 9], C.red, { top: '#f7a59a' }),
    at(0, -21, g(flower(0, 0, 21, '#fff1d6'), { transform: 'scale(1 .55)' })),
    line('M-63 8L-2 39L62 8', C.gold, 4),
  ])

const strawHat = () =>
  g([
    ellipse(0, 24, 62, 24, dim('#eec06c', 0.25)),
    ellipse(0, 20, 62, 24, flat('#f3cd7c')),
    path('M-34 18C-34 -34 -16 -40 0 -40S34 -34 34 18Q0 32 -34 18Z', ball('#f3cd7c')),
    crease('M-22 -20Q0 -12 22 -20M-30 -2Q0 8 30 -2', '#f3cd7c'),
    line('M-34 12Q0 27 34 12', C.red, 9),
    at(
      40,
      26,
      printed('M-13 -9L11 -11L14 9L-11 11Z', C.slate, [[0, 0, 8, '#fff1d6']]) +
        line('M-12 -8L10 -10L13 8L-10 10Z', C.white, 1.8, { strokeDasharray: '3 3' }),
    ),
  ])

const postmark = () =>
  g([
    rect(-52, 26, 104, 28, C.paper, 4),
    at(22, 40, circle(0, 0, 11, 'none', { stroke: C.redDim, strokeWidth: 3 }) + line('M-7 0H7', C.redDim, 3)),
    path('M-8 -20H8L14 16H-14Z', round(C.wood)) + circle(0, -36, 19, ball(C.woodLit)),
    rect(-26, 12, 52, 17, round('#7f8ea3'), 5),
    rect(-22, 28, 44, 6, C.redDim, 2),
  ])

/**
 * The pressed look comes from two circles: the dark one reaches up to -32, the clay-coloured one
 * above it only to -29. That leaves a dark crescent of 3 at the upper edge and none at the lower.
 */
const claySeal = () =>
  g([
    path('M-50 -6C-52 -40 -22 -54 4 -50C36 -52 56 -28 50 4C54 34 26 52 -2 50C-34 54 -54 28 -50 -6Z', ball('#b9784f')),
    circle(0, 0, 32, dim('#b9784f', 0.28)),
    circle(0, 2, 31, '#b9784f'),
    sign('等', 0, 1, 42, dim('#b9784f', 0.55)),
    crease('M-48 -8L-36 -2M40 26L32 18M8 -50L4 -38', '#b9784f', 3.4),
  ])

const shipTicket = () =>
  tilt(-10, [
    path('M-54 -34H40L34 -22L44 -12L34 0L44 12L34 22L40 34H-54Q-60 34 -60 28V-28Q-60 -34 -54 -34Z', flat('#a9dcd6')),
    raw('sailboat', -26, -2, 52),
    sign('船票', 14, -10, 21, '#2f6a76') + writing(-2, 12, [32], 10, '#5fa3a8'),
  ])

/** Seven different cloths, sewn together by seven neighbours. */
const patchBag = () => {
  const cloths = [C.red, C.gold, C.slate, C.leaf, C.pink, C.plum, C.terra]
  // The position picks the cloth: at -44, -6 the sum is -138, and 138 % 7 = 5 takes plum. Math.abs
  // is needed because % keeps the sign, and a negative index would give undefined. The 7 has to
  // match the length of cloths.
  const patches = each('-44 -6, -15 -6, 14 -6, -44 22, -15 22, 14 22', (x, y) =>
    rect(x, y, 29, 28, cloths[Math.abs(x * 3 + y) % 7], 2),
  )
  // The dashed seams repeat the patch grid by hand: patches of 29 by 28 share edges at x = -15 and
  // 14 and at y = 22. Change the grid and these lines must move too.
  return g([
    line('M-30 -10C-30 -66 30 -66 30 -10', C.redDim, 8),
    path('M-48 -12H48L44 44Q42 54 32 54H-32Q-42 54 -44 44Z', flat(C.gold)),
    patches,
    line('M-15 -6V50M14 -6V50M-44 22H43', C.white, 2.4, { strokeDasharray: '5 4' }),
    flower(0, 36, 9, C.white) + flower(-29, 8, 8, C.white),
    rect(-50, -18, 100, 13, lit(C.slate, 0.15), 6),
  ])
}

const gong = () =>
  g([
    line('M-20 -34Q0 -66 20 -34', C.red, 5),
    circle(0, 10, 46, dim(BRASS, 0.4)),
    circle(0, 7, 46, polished(BRASS)),
    circle(0, 7, 34, 'none', { stroke: dim(BRASS, 0.25), strokeWidth: 4 }),
    circle(0, 7, 14, lit(BRASS, 0.5)),
    at(42, 30, line('M0 0L16 26', C.wood, 7) + circle(-3, -5, 10, ball(C.red))),
  ])

/** Six sticks that hold each other. */
const burrPuzzle = () => {
  const stick = (x: number, y: number, z: number, size: [number, number, number], colour: string) =>
    box([x, y, z], size, colour)
  // The boxes are painted in list order, so the three sticks pointing away come first, then the
  // core, then the three in front. Those start at 12, which is 2 inside the core that ends at 14,
  // so no gap shows.
  return g([
    stick(-10, -10, -46, [20, 20, 40], C.wood),
    stick(-46, -10, -10, [40, 20, 20], C.woodLit),
    stick(-10, -46, -10, [20, 40, 20], '#cf8f55'),
    stick(-14, -14, -14, [28, 28, 28], C.woodLit),
    stick(-10, 12, -10, [20, 36, 20], '#cf8f55'),
    stick(12, -10, -10, [36, 20, 20], C.woodLit),
    stick(-10, -10, 12, [20, 20, 36], C.wood),
  ])
}

/**
 * The content goes into sheet as one string, hence the join. In the handwriting t mirrors the bend
 * before it, so a few relative steps make a running wave: the first line passes x = -28, -14, 0,
 * 16 and 28.
 */
const prescription = () =>
  tilt(-6, [
    sheet(
      86,
      108,
      [
        sign('药方', 0, -36, 24, C.redDim),
        line('M-28 -14q8 -6 14 2t14 -2t16 2t12 -4M-28 4q10 -8 18 0t14 0t18 0M-28 22q6 -6 14 2t16 -2t10 0', C.ink, 3.6),
        at(26, 38, circle(0, 0, 11, C.red)),
        leaf(-30, 46, 26, -30, C.leaf),
      ].join(''),
    ),
  ])

const weaverShuttle = () =>
  tilt(-24, [
    path('M-64 0Q-34 -28 0 -28T64 0Q34 28 0 28T-64 0Z', ball(C.woodLit)),
    rect(-30, -13, 60, 26, dim(C.wood, 0.45), 10),
    rect(-22, -10, 44, 20, fade(lit(C.red, 0.3), C.red), 7),
    crease('M-14 -9V9M-6 -10V10M2 -10V10M10 -9V9', C.red),
    line('M22 4Q40 26 58 34', C.red, 3.4),
  ])

/**
 * Only the stone is turned by -12; its print stays straight. The character sits at 31, 35 because
 * that is the middle of the red square: 8 + 23 and 12 + 23.
 */
const homeSeal = () =>
  g([
    at(
      -16,
      -8,
      path('M-20 14V-22Q-20 -30 -12 -32L-4 -48L4 -32Q20 -34 20 -22V14Z', round('#b9b0a2')) +
        rect(-22, 12, 44, 28, round('#cfc6b8'), 4) +
        rect(-22, 38, 44, 7, C.red, 2),
      1,
      -12,
    ),
    rect(8, 12, 46, 46, flat(C.red), 5) + sign('家', 31, 35, 34, '#fff1d6'),
  ])

const oldCalendar = () =>
  tilt(4, [
    rect(-40, -56, 80, 22, flat('#b98a6a'), 4) + sign('九月', 0, -45, 17, C.paper),
    path('M-40 -36H40V44L28 50L16 42L2 50L-12 42L-26 50L-40 42Z', flat('#f3e2bd')),
    sign('十九', 0, 0, 36, C.ink),
    ellipse(0, 1, 36, 25, 'none', { stroke: C.red, strokeWidth: 5 }),
  ])

/** Made of tins: one can still read what was in them. */
const tinTrain = () =>
  g([
    rect(14, -42, 38, 66, flat(C.leaf), 4) + rect(21, -33, 24, 22, '#bfe6ea', 3) + rect(8, -49, 50, 10, C.red, 4),
    rect(-48, -18, 66, 42, fade(lit(SILVER, 0.5), dim(SILVER, 0.25)), 8) +
      rect(-38, -18, 34, 42, C.gold) +
      sign('桃', -21, 3, 25, C.redDim),
    rect(-40, -40, 14, 24, round(C.slate), 3),
    rect(-56, 22, 114, 9, '#6f7f95', 3),
    each('-36, -6, 34', x => circle(x, 38, 14, C.ink) + circle(x, 38, 9, C.gold) + circle(x, 38, 3, C.ink)),
  ])

const seedJar = () =>
  g([
    rect(-36, -30, 72, 84, '#dff0ea', 16),
    path('M-31 2H31V38Q31 49 20 49H-20Q-31 49 -31 38Z', round('#d99a4a')),
    each('-20 10, -6 6, 10 10, 22 8, -14 20, 4 18', (x, y) => ellipse(x, y, 5, 3.4, '#f6d38a')),
    rect(-28, -44, 56, 17, round(C.wood), 6),
    rect(-24, 16, 48, 26, C.paper, 3) + sign('春种', 0, 29, 18, C.leafDim),
    leaf(0, -44, 26, -130, C.leaf) + leaf(0, -44, 26, -50, C.leafLit),
    gloss('M-27 -14V34', 5, 0.9),
  ])

/** One long sleeve is gone. */
const operaRobe = () => {
  const shape = 'M-22 -46H22L60 -30L54 6L32 -4L40 52Q0 62 -40 52L-32 -4L-44 0L-50 -30Z'
  // The white cuff comes first so that the robe covers its upper end. The gold hem repeats the
  // curve of the shape 3 higher, and the second gold stroke runs along the cut on the left, so
  // both must follow when the shape changes.
  return g([
    path('M54 6L60 -30L64 -26C70 0 66 30 60 50H46C50 30 50 18 48 4Z', C.white),
    printed(shape, '#d9476a', [
      [-14, 16, 15, '#ffd96a'],
      [18, 34, 14, '#fff1d6'],
      [28, -16, 11, '#ffd96a'],
      [-34, -18, 9, '#fff1d6'],
    ]),
    path('M-22 -46L0 -8L22 -46L12 -50L0 -28L-12 -50Z', C.slate),
    line('M-40 49Q0 59 40 49M-50 -28L-44 0', C.gold, 5),
    tassel(0, 0, C.gold),
  ])
}

const newKey = () =>
  raw('old-key', 0, 4, 104, { hue: -8, sat: 1.25 }) + raw('ribbon', 26, -24, 46) + raw('sparkles', -32, -34, 36)

/**
 * The functions are constants, so this table has to stay below them: read earlier, they would
 * throw. The key is the slug and may differ from the function's name, as with shuttle and
 * weaverShuttle.
 */
export const DRAWERS: Icons = {
  sewingtin: ['针线盒', sewingTin],
  marbles: ['玻璃弹珠', marbles],
  oldphoto: ['老照片', oldPhoto],
  bead: ['算盘珠', bead],
  whistle: ['哨子', whistle],
  grainticket: ['粮票', grainTicket],
  inkbottle: ['墨水瓶', inkBottle],
  dragonfly: ['竹蜻蜓', dragonfly],
  mould: ['月饼模子', mould],
  tinbox: ['铁皮盒', tinBox],
  strawhat: ['草帽', strawHat],
  postmark: ['邮戳', postmark],
  clayseal: ['酒坛封泥', claySeal],
  shipticket: ['船票根', shipTicket],
  patchbag: ['布口袋', patchBag],
  gong: ['小铜锣', gong],
  burrpuzzle: ['鲁班锁', burrPuzzle],
  prescription: ['药方', prescription],
  shuttle: ['织布梭', weaverShuttle],
  homeseal: ['石头印章', homeSeal],
  oldcalendar: ['旧日历', oldCalendar],
  tintrain: ['火车模型', tinTrain],
  seedjar: ['种子罐', seedJar],
  operarobe: ['戏服', operaRobe],
  newphoto: ['全村福', newPhoto],
  newkey: ['新钥匙', newKey],
}
