/** What is counted in the head of the screen, and the cards and tickets that are spent one by one. */
import { at, circle, dim, ellipse, fade, g, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { tassel } from '../bodies/cloth.ts'
import { heart, moon, star } from '../bodies/marks.ts'
import { sheet, sign, ticket } from '../bodies/paper.ts'
import { ear, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, polished, round } from '../bodies/shade.ts'
import { PLACES } from '../functions/places.ts'
import { TOOLS } from '../functions/tools.ts'
import type { Icons } from '../icon.ts'

/** A round token with a raised rim; `stamp` lies in its middle. */
const token = (colour: string, stamp: string, radius = 54) =>
  g([
    circle(0, 4, radius, dim(colour, 0.4)),
    circle(0, 0, radius, polished(colour)),
    circle(0, 0, radius * 0.78, dim(colour, 0.24)),
    circle(0, 2, radius * 0.78, fade(colour, lit(colour, 0.35))),
    stamp,
    gloss(
      `M${-radius * 0.66} ${-radius * 0.58}Q${-radius * 0.4} ${-radius * 0.85} ${-radius * 0.05} ${-radius * 0.89}`,
      5,
      0.8,
    ),
  ])

/**
 * Darker than the field of the coin, so the ears and the stroke under them stand out against the
 * gold.
 */
const RELIEF = '#d98a22'
/**
 * The three ears start near the same point, around 0, 32, and fan out at -126, -90 and -54
 * degrees, 36 to either side of upright. The curved stroke is painted last and covers the place
 * where they meet.
 */
const coin = () =>
  token(
    '#ffc53d',
    g([
      ear(0, 32, -90, RELIEF, 5, 9),
      ear(-2, 32, -126, RELIEF, 3, 9),
      ear(2, 32, -54, RELIEF, 3, 9),
      line('M-14 32Q0 38 14 32', RELIEF, 5),
    ]),
  )

/** The credit cooperative's voucher: jade paper with a gold seal. */
const voucher = () =>
  g([
    at(8, -14, ticket('#3f9f86', '', 96, 62), 1, 14),
    at(
      -2,
      8,
      ticket(
        '#4fc0a0',
        circle(0, 0, 22, C.goldDim) +
          circle(-1, -1, 19, flat(C.gold)) +
          sign('信', -1, -1, 25, '#9a5a1c') +
          leaf(-44, 0, 18, 0, '#bdf0d8') +
          leaf(44, 0, 18, 180, '#bdf0d8'),
      ),
      1,
      -8,
    ),
  ])

/** A card with rounded corners, standing a little turned. */
const card = (colour: string, content: string) =>
  turned(8, [
    rect(-37, -50, 78, 106, dim(colour, 0.35), 11) +
      rect(-41, -54, 78, 106, flat(colour), 11) +
      rect(-35, -48, 66, 94, 'none', 7, { stroke: lit(colour, 0.7), strokeWidth: 2.6 }) +
      at(-2, -1, content),
  ])

/**
 * The front of a card runs from -41 to 37 and from -54 to 52. Its middle is therefore -2, -1, and
 * card moves the content by just that much, so 0, 0 in here means the centre of the card. The
 * strokes follow the truck in the string and lie over it.
 */
const hurryCard = () =>
  card(C.terra, at(2, 4, PLACES.truck[1](), 0.46) + line('M-30 -28H0M-22 -40H10M-26 34H4M-14 45H16', '#fff1d6', 5))

/** Experience: a star over open leaves. */
const experience = () => leaf(0, 44, 62, -158, C.leaf) + leaf(0, 44, 62, -22, C.leafDim) + star(0, -8, 50)

/**
 * The workshop is scaled down and pushed 20 to the left. The plus fills x 12 to 36, with its
 * centre at 24, so the two share the ticket without touching its middle.
 */
const moreRoom = () =>
  turned(-8, [ticket('#f6a645', at(-20, 0, TOOLS.workshop[1](), 0.42) + line('M12 0H36M24 -12V12', '#fff6e0', 9))])

/**
 * The tab is painted before the board, whose upper edge at -42 covers its lower end at -36. The
 * dark copy of the board, 4 lower, shows as its thickness. The character stands at -18 instead of
 * in the middle to leave room on the right for the brush, which is drawn around its own origin and
 * laid on last.
 */
const renameCard = () =>
  g([
    path('M-8 -58H8V-36H-8Z', C.redDim),
    rect(-54, -38, 108, 84, dim(C.wood, 0.35), 12) +
      rect(-54, -42, 108, 84, flat(C.woodLit), 12) +
      rect(-45, -33, 90, 66, C.paper, 6),
    sign('名', -18, 0, 46, C.ink),
    at(
      22,
      4,
      g([
        line('M2 2L28 -44', '#b0563d', 8),
        path('M-8 6Q-12 24 -18 30Q0 28 7 11Z', C.ink),
        line('M-5 5L6 10', C.gold, 6),
      ]),
    ),
  ])

/**
 * The stroke of the triangle has the colour of its fill and round joins, and that is what rounds
 * its corners. The perforations come in four pairs at y -24, -11, 2 and 15; each is 8 high, which
 * leaves gaps of 5. The columns start at x -45 and 38 and are 7 wide, so they mirror each other.
 */
const filmTicket = () =>
  turned(-8, [
    ticket(
      '#6c93ee',
      circle(0, 0, 23, '#fff8e8') +
        path('M-7 -12L13 0L-7 12Z', '#4f74d6', { stroke: '#4f74d6', strokeWidth: 4, strokeLinejoin: 'round' }) +
        repeat(4, i => rect(-45, -24 + i * 13, 7, 8, '#dfe8ff', 2) + rect(38, -24 + i * 13, 7, 8, '#dfe8ff', 2)),
    ),
  ])

/** The brigade's book of work points, five strokes a day. */
const workPoints = () =>
  turned(-6, [
    at(5, 5, sheet(82, 104, '', C.redDim)) +
      sheet(
        82,
        104,
        rect(-30, -40, 60, 62, C.paper, 4) + sign('正', 0, -9, 48, C.red) + sign('工分', 0, 36, 22, '#fff1c8'),
        C.red,
      ),
  ])

/**
 * No radius is given, so token falls back to 54 and this piece comes out as large as the coin.
 */
const supportPoints = () => token('#f58f8f', heart(0, 4, 60, '#e8506a'))

/** A night over the village, in a frame of the card's colour. */
const monthCard = (colour: string, size: number, extra: string) =>
  card(colour, g([circle(0, -8, 32, flat('#4b76b4')), moon(2, -8, size), sign('月', 0, 38, 24, '#fff6dc'), extra]))
/**
 * monthCard paints the extra part last, over the night disc, the moon and the character. The disc
 * has radius 32 around 0, -8, and stars have to stay near enough to that point: this one, at 20,
 * -26, is about 27 away from it.
 */
const smallMonth = () => monthCard('#7fc0dc', 19, star(20, -26, 6, '#fff0b8'))
/**
 * Tells itself apart from the small card by its colour, a moon of size 24 instead of 19 and a
 * second star. Both go through monthCard, so a change of layout there reaches the two of them.
 */
const largeMonth = () => monthCard('#f3a83a', 24, star(17, -22, 8, '#fff0b8') + star(-20, -26, 5, '#fff0b8'))

/** Rice tied with a red ribbon. */
const sheaf = () =>
  g([
    line('M-4 14L-16 50M4 14L16 50M0 14V52', C.goldDim, 9),
    ear(-6, 14, -118, C.gold, 4, 15) + ear(6, 14, -62, C.gold, 4, 15) + ear(0, 12, -90, lit(C.gold, 0.3), 5, 15),
    rect(-16, 8, 32, 14, C.leaf, 6),
  ])

/** A wooden tally with a tassel: whoever holds it gets the harvest's prizes. */
const harvestPass = () =>
  g([
    tassel(0, 32, C.red),
    path('M-32 -44Q-32 -56 -18 -56H18Q32 -56 32 -44V10Q32 22 20 30Q0 40 -20 30Q-32 22 -32 10Z', dim(C.goldDim, 0.3)),
    path('M-34 -48Q-34 -60 -20 -60H16Q30 -60 30 -48V6Q30 18 18 26Q-2 36 -22 26Q-34 18 -34 6Z', flat(C.gold)),
    path('M-26 -46Q-26 -52 -18 -52H14Q22 -52 22 -46V4Q22 13 13 19Q-2 26 -17 19Q-26 13 -26 4Z', flat(C.red)),
    at(-2, -10, sheaf(), 0.5),
  ])

/**
 * Drawn around its own origin at full size, then scaled and moved to x, y. In the steamer the bun
 * at the back is painted first and the two in front overlap it. The near half of the rim follows
 * after all three, so that they seem to sit inside the basket.
 */
const bun = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    path('M-30 18C-36 -12 -16 -22 0 -22S36 -12 30 18Q0 32 -30 18Z', ball('#fff8e8')) +
      gloss('M-20 2Q-18 -8 -9 -13', 5, 0.9),
    size,
  )

/** Three buns over the rim of a bamboo steamer. */
const steamedBuns = () =>
  g([
    line('M-22 -44q-6 -7 0 -14M2 -48q-6 -6 0 -12M26 -44q-6 -7 0 -14', '#fffdf6', 5),
    path('M-54 8V34A54 22 0 0 0 54 34V8Z', round('#e0a85e')) +
      line('M-54 22A54 22 0 0 0 54 22', dim('#e0a85e', 0.3), 4, { opacity: 0.7 }),
    ellipse(0, 8, 54, 22, '#f6d08c') + ellipse(0, 8, 46, 17, dim('#e0a85e', 0.3)),
    bun(0, -14, 0.94) + bun(-22, 4, 0.96) + bun(22, 4, 0.96),
    line('M-54 8A54 22 0 0 0 54 8', '#f6d08c', 8),
  ])

/** One who can work, seen from the front: straw hat and neckerchief. */
const worker = () =>
  g([
    path('M-44 58C-44 34 -26 28 0 28S44 34 44 58Q0 66 -44 58Z', flat(C.slate)) +
      path('M-22 30Q0 52 22 30L17 24H-17Z', flat(C.red)),
    path('M-34 -8H34V14Q34 22 26 20H-26Q-34 22 -34 14Z', '#6d4a40') + circle(0, 4, 31, ball('#ffd9b3')),
    circle(-12, 9, 4.6, C.ink) + circle(12, 9, 4.6, C.ink),
    circle(-20, 18, 5.5, C.pink) + circle(20, 18, 5.5, C.pink) + line('M-7 18Q0 25 7 18', C.redDim, 4),
    path('M-62 -4Q-32 -22 -28 -38Q-22 -56 0 -56T28 -38Q32 -22 62 -4Q30 2 0 2T-62 -4Z', flat('#f3cb74')),
    line('M-29 -28Q0 -20 29 -28', C.red, 8) + crease('M-44 -9L-26 -9M44 -9L26 -9', '#f3cb74'),
  ])

/**
 * Same shape of entry as the materials: a slug, the name shown and a function that draws on
 * demand. The skill medals fetch coin and steamedbun from here by slug, so those two keys cannot
 * be renamed on their own.
 */
export const MONEY: Icons = {
  coin: ['硬币', coin],
  voucher: ['信用券', voucher],
  hurrycard: ['加速卡', hurryCard],
  experience: ['经验', experience],
  moreroom: ['扩产券', moreRoom],
  renamecard: ['改名卡', renameCard],
  filmticket: ['观影券', filmTicket],
  workpoints: ['工分', workPoints],
  supportpoints: ['充值积分', supportPoints],
  smallmonth: ['小月卡', smallMonth],
  largemonth: ['大月卡', largeMonth],
  harvestpass: ['丰收令', harvestPass],
  steamedbun: ['馒头', steamedBuns],
  worker: ['村民', worker],
}
