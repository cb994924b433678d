/** Finds that were printed, written or photographed. */
import {
  at,
  channels,
  circle,
  dim,
  each,
  ellipse,
  flip,
  g,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
  within,
} from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { heart, star } from '../bodies/marks.ts'
import { sign, ticket, writing } from '../bodies/paper.ts'
import { ear, flower, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'
import { aged, carved } from './wear.ts'

/**
 * Builds SVG markup for pictures of paper things, in coordinates that run around a centre at 0,0.
 * Shapes are painted in the order they are listed or added, so a later one covers an earlier one.
 * The usual pile is the sheet, then its print, then `aged`, so that spots and folds cross the ink
 * as well as the paper; `solid` and `turned` then take the finished pile. The two photographs
 * share `groupPhoto` and differ in the colour function they hand it. `PAPER` holds the drawing
 * functions uncalled, so nothing is drawn until one of them is run.
 */
const OLD = '#f4dfae'
const INK = '#5a4650'
/**
 * Not for seals alone: a dress in the photographs, the ship's hull and the calendar's backing take
 * it too, so a change here reaches several pictures.
 */
const SEAL = '#c8493f'
const FADED = '#b99a6c'

/** Cover and last page are gone: it opens with the hero on his way home, and a goose. */
const comicBook = () => {
  // Listed from back to front: sky, sun, hills, hero, goose. The sky reaches 2 units past the
  // window that clips the scene below, so no bare paper can show along the frame.
  const scene = [
    rect(-48, -32, 96, 52, '#cfe4dc'),
    circle(30, -18, 10, '#f3a06c'),
    path('M-48 4L-24 -20L-6 -2L12 -14L48 8V20H-48Z', '#9fbba6') + path('M-48 10Q0 0 48 12V20H-48Z', '#a9bf7c'),
    path('M-26 20Q-26 -4 -14 -4T-2 20Z', SEAL) + path('M-16 -2L-38 14L-22 13Z', '#4f86b5'),
    circle(-14, -12, 10, '#f8d2aa') +
      path('M-24 -12C-25 -26 -3 -26 -4 -12Q-14 -18 -24 -12Z', INK) +
      circle(-14, -25, 4, INK),
    circle(-17, -11, 1.6, INK) + circle(-10, -11, 1.6, INK) + line('M0 8L22 -10', INK, 3),
    path('M22 14C20 4 30 4 33 6C33 -4 32 -10 37 -10C42 -10 40 -2 39 4C42 14 34 18 28 18Q23 18 22 14Z', C.white) +
      path('M40 -7L47 -5L40 -3Z', C.terra),
  ]
  // The darker sheet is painted first and ends lower than the torn front page, so it shows as the
  // page beneath. The clip path and the stroked rect both span -46..46 by -30..18; change one and
  // the other must follow, or the picture leaves its frame. The lit triangle fills the cut corner
  // as a fold.
  return turned(-6, [
    solid(path('M-60 -42L58 -46L61 42L-56 48Z', dim(OLD, 0.16)), 2),
    solid(
      [
        path('M-60 -48H46L59 -34V33L52 37L46 33L38 40L30 36L18 41H-60Z', flat(OLD)) +
          path('M46 -48L47 -35L59 -34Z', lit(OLD, 0.6)),
        at(
          -2,
          -8,
          within('M-46 -30H46V18H-46Z', scene) + rect(-46, -30, 92, 48, 'none', 1, { stroke: INK, strokeWidth: 2.4 }),
        ),
        sign('小人书', -22, 26, 17, INK) + writing(10, 23, [30, 20], 8, FADED),
        aged('-48 32 6, 44 14 6, 30 -42 7', 'M-60 32L-44 41'),
      ],
      2,
    ),
  ])
}

/** Never used: no hole has been punched into it. */
const trainTicket = () => {
  // Drawn around its own origin so that the ticket can place and scale it as one piece. The wheels
  // sit 12 apart with a radius of 5.4, which leaves a gap of 1.2 between neighbours.
  const engine = [
    rect(-18, -10, 24, 14, C.pine, 2) + rect(6, -20, 13, 24, C.pine, 2) + rect(-15, -19, 6, 10, C.pine),
    each('-11, 1, 13', x => circle(x, 6, 5.4, INK) + circle(x, 6, 2, OLD)),
    each('-16 -27 4, -24 -31 5', (x, y, r) => circle(x, y, r, '#d3bd92')),
  ]
  // The four wavy lines start at y = -28, -15, -2 and 11, so the last stays above the red band
  // that begins at 18. One q and six t steps of 16 make 112 units, from -56 to 56; t mirrors the
  // previous bend, which is why the waves alternate up and down.
  return turned(-9, [
    solid([
      rect(-62, -40, 124, 80, flat('#f6dda8'), 7) + path('M-62 18H62V33Q62 40 55 40H-55Q-62 40 -62 33Z', '#ea9a86'),
      line(
        repeat(4, i => `M-56 ${-28 + i * 13}q8 -6 16 0t16 0t16 0t16 0t16 0t16 0t16 0`),
        '#edb99a',
        1.6,
      ),
      sign('进城', -25, -10, 34, '#a8382f') + at(33, -2, g(engine), 1.15),
      sign('春', -46, 29, 16, C.paper) + line('M-32 29H-2', C.paper, 4) + sign('0021', 34, 29, 16, C.paper),
      aged('-52 -30 6, 14 30 7', 'M6 -40L4 40'),
    ]),
  ])
}

/** What the years have made of a colour. */
function sepia(colour: string) {
  const [red, green, blue] = channels(colour)
  // The weights add up to 1, so channels of 0 to 255 give a light between 0 and 1, and `tone`
  // cannot leave its range.
  const light = (red * 0.35 + green * 0.5 + blue * 0.15) / 255
  // Slides from the dark end to the light end and writes two hex digits. The padding would matter
  // for values under 16, which would otherwise shorten the colour string; the ranges used below
  // start at 52 or higher.
  const tone = (from: number, to: number) =>
    Math.round(from + (to - from) * light)
      .toString(16)
      .padStart(2, '0')
  // Red stays above green and green above blue at every light, which keeps the result warm. Black
  // becomes #463634 and white #faecd0. `SEAL`, 200 73 63, has a light of about 0.455 and becomes
  // #98897b.
  return `#${tone(70, 250)}${tone(54, 236)}${tone(52, 208)}`
}
/**
 * `person` steps through these by three, modulo five: indexes 0 to 4 pick entries 0, 3, 1, 4, 2,
 * so neighbours differ. The 5 is written out there, so a longer or shorter list needs that number
 * changed too.
 */
const DRESSES = [SEAL, '#5f8fb0', '#e9b44a', '#6fa56c', '#a873a8']
/** Everybody in three rows before the main house. */
function groupPhoto(print: (colour: string) => string, paper: string) {
  // Colours inside the picture go through `print`, which lets one drawing serve as both the faded
  // and the fresh photograph. `paper` is used as given, so the caller must pass the final tone.
  const hair = print('#5a4b55')
  // The origin is the middle of the head, and the head is painted over the shoulders. The index
  // alone decides how somebody looks: every third has the darker skin, and a remainder of 1 swaps
  // hair for a wide hat. Index 4, for example, wears the yellow dress and a hat.
  const person = (x: number, y: number, i: number) =>
    at(
      x,
      y,
      path('M-14 28Q-14 9 0 9T14 28Z', print(DRESSES[(i * 3) % 5])) +
        circle(0, 0, 10, print(i % 3 ? '#ffdcb8' : '#f2c39a')) +
        path(
          i % 3 === 1 ? 'M-14 -3Q0 -20 14 -3Q0 -8 -14 -3Z' : 'M-10.5 1C-12 -15 12 -15 10.5 1Q0 -8 -10.5 1Z',
          i % 3 === 1 ? print('#e9c06a') : hair,
        ) +
        circle(-3.6, 1, 1.4, hair) +
        circle(3.6, 1, 1.4, hair) +
        line('M-3 5Q0 7.5 3 5', hair, 1.5),
    )
  // Centres the row on x = 0 at 24 units a head: three people stand at -24, 0, 24 and four at -36,
  // -12, 12, 36. `from` shifts the index so that the rows do not begin with the same person.
  const row = (count: number, y: number, from: number) =>
    repeat(count, i => person((i - (count - 1) / 2) * 24, y, i + from))
  // The sky rect is larger than the clip window in `groupPhoto`, so it fills the picture to its
  // edges.
  const house = [
    rect(-52, -42, 104, 84, print('#a9d8ea')),
    rect(-38, -20, 76, 30, print('#fff0d2')) + path('M-52 -14Q-38 -24 -32 -40H32Q38 -24 52 -14Z', print('#d9704c')),
    crease('M-18 -38L-24 -17M0 -38V-17M18 -38L24 -17', print('#d9704c')),
  ]
  // The window leaves a paper border of 10 units, 12 at the bottom. Rows go from back to front, so
  // nearer heads cover the people behind, and the window cuts the front row off just below the
  // chin.
  return solid(
    [
      rect(-61, -50, 122, 100, flat(paper), 4),
      within('M-51 -40H51V38H-51Z', [...house, row(3, -8, 0), row(4, 8, 1), row(3, 26, 2)]),
    ],
    3,
  )
}
/**
 * The tan triangle lies over the top right corner of the finished print, and the fold runs from
 * the left edge to the bottom edge, cutting across the opposite corner.
 */
const oldPhoto = () =>
  turned(-5, [
    groupPhoto(sepia, '#f4e6c8'),
    path('M61 -50H42L61 -32Z', '#d9b98a'),
    aged('-46 40 7, 20 44 5', 'M-61 16L-36 50'),
  ])
/**
 * The identity function leaves the colours as written, so the same people stand in the same places
 * as in the old photograph.
 */
const newPhoto = () =>
  turned(-5, [groupPhoto(colour => colour, '#fffdf5'), gloss('M-42 -10L-18 -34', 5, 0.55), solid(heart(46, 38, 36), 2)])

/** Pressed flat in a book. */
const grainTicket = () => {
  const green = '#7fb288'
  // One ear serves both sides: it is placed at -36 and its mirror image at 36, so the pair stays
  // symmetrical.
  const wheat = ear(0, 24, -72, '#eec565', 4, 8)
  return turned(7, [
    solid([
      ticket(green, rect(-46, -24, 92, 48, '#eef3d6', 3), 126, 76),
      at(-36, 0, wheat) + at(36, 0, flip(wheat)),
      sign('粮票', 0, -13, 17, '#2f6a4a') + sign('壹斤', 0, 8, 27, '#a8382f'),
      aged('-46 22 6, 40 -24 6', 'M0 -38V38'),
    ]),
  ])
}

/** The name was written wrongly, and corrected. */
const certificate = () =>
  turned(3, [
    solid(
      [
        rect(-62, -48, 124, 96, flat('#fbe9bd'), 4) +
          rect(-55, -41, 110, 82, 'none', 3, { stroke: SEAL, strokeWidth: 6 }),
        repeat(7, i => at(0, -18, path('M-2.5 -14L0 -22L2.5 -14Z', C.goldDim), 1, i * 26 - 78)),
        sign('奖状', 0, -19, 29, SEAL) + sign('劳动能手', -2, 7, 19, INK),
        writing(-42, 26, [26], 8, FADED) +
          line('M-44 21L-14 31M-44 31L-14 21', '#4f6fa8', 2.4) +
          sign('二喜', 3, 26, 15, '#3f5fa0'),
        circle(37, 24, 13, SEAL) + star(37, 24, 9),
        aged('-48 36 8, 48 -6 7', 'M-62 9H62'),
      ],
      3,
    ),
  ])

/** The stub; the smell of the sea has long gone. */
const shipTicket = () =>
  turned(-10, [
    solid([
      path('M-62 -38H44L38 -28L47 -19L38 -9L47 1L38 11L47 21L41 38H-62Z', flat('#c9e6dc')),
      path('M-55 8q9 -8 18 0t18 0t18 0V31H-55Z', '#6fadc4'),
      line('M-29 4V-29', C.woodDim, 3.4) +
        path('M-26 -29C-10 -20 -9 -8 -10 -1H-26Z', C.white) +
        path('M-32 -24C-43 -14 -45 -8 -46 -1H-32Z', OLD),
      path('M-50 3H-8L-16 17H-42Z', SEAL),
      sign('船票', 18, -16, 25, '#34607a') + writing(6, 6, [28, 22], 10, '#7fa9ac') + sign('08', 22, 28, 15, SEAL),
      aged('-50 -28 7, 30 30 6', 'M-4 -38L-6 38'),
    ]),
  ])

/** Only the herbalist can read it. */
const prescription = () =>
  turned(-7, [
    solid(
      [
        rect(-45, -60, 90, 118, flat('#fbebc4'), 4) +
          rect(-38, -40, 76, 90, 'none', 1, { stroke: '#d98a78', strokeWidth: 2 }),
        line('M-19 -40V50M0 -40V50M19 -40V50', '#e3ab98', 1.6) + sign('药方', 0, -49, 19, '#a8382f'),
        line(
          'M28 -32q-9 5 0 10t-2 11q8 6 -1 12q8 5 0 11M9 -32q7 7 -2 11q11 5 0 12t4 13q-9 7 1 13M-10 -32q-8 7 1 12t-4 11q10 3 1 13t4 14',
          INK,
          4,
        ),
        rect(-35, 28, 17, 17, SEAL, 3) + sign('安', -26.5, 36.5, 13, OLD),
        aged('-30 6 7, 32 -52 5', 'M-45 0H45'),
      ],
      3,
    ),
    solid([leaf(16, 50, 34, -46, '#7fa35c'), leaf(18, 52, 32, -4, '#a5bf72'), circle(12, 52, 7.5, ball(SEAL))], 2),
  ])

/** It stopped at a day with a ring around it. */
const oldCalendar = () =>
  turned(4, [
    solid(
      [
        rect(-50, -62, 100, 124, flat(SEAL), 6),
        flower(-34, 50, 8, C.gold) + flower(34, 50, 8, C.gold) + line('M-20 50H20', C.gold, 3.4),
      ],
      3,
    ),
    solid(
      [
        path('M-41 -44H41V26Q36 40 20 38H-41Z', flat('#fff4d6')) + path('M41 26Q36 40 20 38Q32 34 31 24Z', C.white),
        rect(-45, -54, 90, 15, round('#9aa8b8'), 4) + circle(-32, -47, 3, INK) + circle(32, -47, 3, INK),
        sign('九月', 0, -26, 19, C.leafDim) + sign('十九', 0, 5, 34, INK),
        line('M-34 8C-40 -20 32 -26 36 2C38 32 -32 32 -35 10Q-35 -4 -22 -12', '#d9403a', 4.4),
        aged('-30 26 5, 28 -30 6', 'M-41 20L-24 38'),
      ],
      2,
    ),
  ])

/** Its last day still stands on the envelope below. */
const postmark = () => {
  const blue = '#4f6f9a'
  // Drawn upright and round about its own origin; the squashing that lays it on the envelope
  // happens where it is placed.
  const print = [
    circle(0, 0, 17, 'none', { stroke: blue, strokeWidth: 3.6 }),
    line('M-11 0H11M22 -7q6 -5 12 0t12 0M22 5q6 -5 12 0t12 0', blue, 3),
  ]
  // SVG applies the rightmost transform first, so the mark is turned and then flattened. The ring
  // of radius 17 ends up 13.6 by 7.1 and level with the envelope; in the other order the oval
  // itself would tilt. The stamp is a separate, turned group painted afterwards, so it stands over
  // the envelope.
  return (
    solid(
      [
        path('M-64 36L4 10L64 32L-6 62Z', flat('#fbebc4')) + crease('M-64 36L-2 40L4 10', FADED, 2),
        at(22, 36, g(print, { transform: 'scale(.8 .42) rotate(-12)' })),
      ],
      3,
    ) +
    turned(-10, [
      solid(
        [
          ellipse(-14, 33, 22, 8, dim(blue, 0.3)) + path('M-36 20H8V32Q-14 42 -36 32Z', round('#8f97aa')),
          path('M-39 10H11V22Q-14 32 -39 22Z', round('#dba03f')) +
            rect(-25, 13, 22, 13, '#fff4d6', 3) +
            sign('28', -14, 19.5, 13, INK),
          carved('M-24 12C-22 -6 -30 -12 -28 -26H0C2 -12 -6 -6 -4 12Z', C.wood, 'postmark', true),
          circle(-14, -38, 21, ball('#b8774a')) + gloss('M-26 -42Q-24 -50 -15 -52', 4),
        ],
        3,
      ),
    ])
  )
}

/**
 * Keys map to a title and a drawing function. `PLAYTHINGS` also has a `comicbook`, so spreading
 * both into one object would keep just the later entry.
 */
export const PAPER: Icons = {
  comicbook: ['小人书', comicBook],
  trainticket: ['旧车票', trainTicket],
  oldphoto: ['老照片', oldPhoto],
  newphoto: ['全村福', newPhoto],
  grainticket: ['粮票', grainTicket],
  certificate: ['奖状', certificate],
  shipticket: ['船票根', shipTicket],
  prescription: ['药方', prescription],
  oldcalendar: ['旧日历', oldCalendar],
  postmark: ['邮戳', postmark],
}
