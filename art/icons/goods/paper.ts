/** From the paper mill, the toy shop and the printing house. */
import {
  at,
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
import { tassel } from '../bodies/cloth.ts'
import { fish } from '../bodies/food.ts'
import { star } from '../bodies/marks.ts'
import { book, bundle, pencil, redPacket, roll, sheet, sign, writing } from '../bodies/paper.ts'
import { flower, leaf, peony } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, polished, round } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'

/**
 * The two strings cross the top at about 0,-29 and then drop 24 down the front. The knot is placed
 * on that crossing, so moving a string means moving the knot and bow too.
 */
const strawPaper = () =>
  bundle(
    '#dcb574',
    line('M-24 -42L26 -14V10M28 -46L-30 -14V10', C.red, 5) +
      circle(0, -29, 6, C.red) +
      line('M0 -30q-12 -12 -16 -2M0 -30q12 -12 16 -2', C.red, 4.5),
  )

/** White rolls for painting, a brush beside them. */
const ricePaper = () =>
  g([
    at(-4, 18, roll(90, 15, '#f6ead2', '#fffdf6')),
    at(0, -10, roll(90, 15, '#fbf1dc', '#fffdf6')),
    at(2, 4, line('M-26 -4L-12 24', C.red, 9), 1),
    at(
      26,
      30,
      g([
        line('M0 0L26 -52', '#a8693f', 8),
        path('M-9 6Q-12 22 -18 28Q0 26 6 10Z', C.ink),
        line('M-6 6L4 9', C.gold, 6),
      ]),
      0.9,
    ),
  ])

/** An open parasol of oiled paper, leaning: eight segments, each with a hanging hem. */
function parasol() {
  // Gives a point on the parasol's lower edge. From 0 to 8, x runs from -56 to 56 in steps of 14,
  // while y follows half a sine wave, 10 at both ends and 24 in the middle. Fractions work too,
  // and scallop relies on that.
  const hem = (i: number) => [-56 + i * 14, 10 + Math.sin((i / 8) * Math.PI) * 14]
  // Draws one hanging segment from the current pen position to the next hem point. The control
  // point lies half a step along and 6 lower: for i 0 it is about -49,18.7 and the curve ends at
  // about -42,15.4.
  const scallop = (i: number) => `Q${hem(i + 0.5)[0]} ${hem(i + 0.5)[1] + 6} ${hem(i + 1).join(' ')}`
  // Eight scallops bring the pen to hem(8) at the right edge, and the last curves go over the top
  // back to -56 10. That closing point is written out by hand and must equal hem(0). Another
  // number of segments also means changing the 14 and the 8 in hem.
  const roof = `M${hem(0).join(' ')}${repeat(8, scallop)}C50 -22 22 -34 0 -36C-22 -34 -50 -22 -56 10Z`
  const print = [flower(-22, 2, 13, '#fff1d6'), flower(18, -8, 15, '#fff1d6'), flower(36, 12, 9, '#ffd0c0')]
  // Eight segments need nine ribs, as both outer edges count. The ribs use hem as well, so each
  // one ends exactly where two scallops meet. The stick is painted first and disappears under the
  // roof.
  return turned(-16, [
    line('M0 -20V50Q0 60 10 58', '#c98f4e', 7),
    path(roof, flat(C.terra)),
    within(roof, [...print, line('M-56 2Q0 34 56 2', lit(C.terra, 0.5), 3)]),
    crease(
      repeat(9, i => `M0 -34L${hem(i).join(' ')}`),
      C.terra,
      2.2,
      0.45,
    ),
    circle(0, -38, 6, C.gold),
  ])
}

/** A swallow kite, as they fly in spring. */
function kite() {
  // Only the right wing and tail are drawn; the left side is this group mirrored about x 0. Any
  // edit therefore shows on both sides, and shapes should meet at the middle line.
  const half = g([
    path('M0 -30C20 -52 46 -50 62 -38C54 -26 40 -16 22 -12L8 8Z', flat(C.red)),
    path('M14 -30C28 -42 42 -42 50 -37C42 -28 32 -24 20 -22Z', C.gold) + circle(34, -34, 5, C.slate),
    path('M2 10L34 54Q20 52 14 44L4 26Z', flat(C.slate)) + path('M8 24L24 46L13 39Z', '#fff1d6'),
  ])
  // The body follows the two halves because it has to cover the seam where they meet. The string
  // comes first and so runs behind the kite.
  return g([
    line('M0 10C-20 30 -46 26 -54 48', '#c9a57a', 3),
    half + flip(half),
    path('M0 -56C14 -56 16 -40 12 -30L8 16Q0 26 -8 16L-12 -30C-16 -40 -14 -56 0 -56Z', flat(C.ink)),
    path('M0 -28L8 -12L0 12L-8 -12Z', '#fff1d6') + flower(0, -10, 8, C.red),
    circle(-5, -44, 4.5, '#fff') +
      circle(5, -44, 4.5, '#fff') +
      circle(-4, -43, 2.2, C.ink) +
      circle(4, -43, 2.2, C.ink),
  ])
}

/** A roly-poly child that always stands up again. */
const rolyPoly = () =>
  turned(-9, [
    circle(0, 18, 40, ball(C.red)),
    path('M-38 8Q0 34 38 8L40 20Q0 46 -40 20Z', C.gold) + peony(0, 40, 12, '#ffd0c0'),
    circle(0, -24, 31, ball(C.red)),
    ellipse(0, -19, 24, 22, '#ffe2c4') + path('M-24 -22C-20 -44 20 -44 24 -22Q12 -34 0 -32T-24 -22Z', C.ink),
    circle(-9, -18, 3.6, C.ink) + circle(9, -18, 3.6, C.ink) + circle(-15, -9, 5, C.pink) + circle(15, -9, 5, C.pink),
    line('M-5 -8Q0 -3 5 -8', C.redDim, 3),
    line('M-6 -54Q0 -60 6 -54', C.gold, 6) + gloss('M-30 6Q-34 18 -28 32', 6),
  ])

/** The cloth tiger that watches over sleeping children. */
const clothTiger = () => {
  const YELLOW = '#f9b93a'
  const ears = [-1, 1].map(side => circle(side * 33, -40, 15, ball(YELLOW)) + circle(side * 33, -39, 8, C.red)).join('')
  // Multiplying x by -1 or 1 places the pair. The pupils sit at 18 where the eyes are centred on
  // 19, so both look slightly inwards.
  const eyes = [-1, 1]
    .map(
      side =>
        circle(side * 19, -12, 12, '#fffdf6') +
        circle(side * 19, -12, 8, C.leafDim) +
        circle(side * 18, -13, 4.5, C.ink),
    )
    .join('')
  // The tail and body lie behind, and the ears come before the head, whose outline hides their
  // lower parts. The face must follow the head or it would vanish beneath it.
  return g([
    path('M40 26C62 20 62 -6 50 -12', 'none', { stroke: YELLOW, strokeWidth: 11, strokeLinecap: 'round' }) +
      line('M54 6l8 -2M50 -10l6 -4', C.ink, 4),
    ellipse(0, 32, 44, 25, ball(YELLOW)) + ellipse(-22, 50, 15, 9, '#ffe2a0') + ellipse(22, 50, 15, 9, '#ffe2a0'),
    ears,
    path('M-46 -8C-46 -44 -20 -50 0 -50S46 -44 46 -8C44 20 20 28 0 28S-44 20 -46 -8Z', ball(YELLOW)),
    sign('王', 0, -36, 24, C.ink),
    eyes,
    ellipse(0, 9, 20, 13, '#fff6e0') + path('M-7 1H7L0 8Z', C.red) + line('M-9 12Q0 20 9 12', C.redDim, 3),
    line('M-46 2h12M-44 11h11M46 2h-12M44 11h-11', C.ink, 3.6),
    flower(-34, 22, 8, C.red) + flower(34, 22, 8, C.red),
  ])
}

/**
 * The path runs clockwise from the top left. The arcs on the top and right sweep outwards as
 * knobs; those on the bottom and left have the sweep flag at 0 and bend inwards as sockets. A
 * radius of 10 across a gap of 18, with the large-arc flag set, gives each knob a narrower neck.
 */
const PIECE = 'M-28 -28H-9a10 10 0 1 1 18 0H28V-9a10 10 0 1 1 0 18V28H9a10 10 0 1 0 -18 0H-28V9a10 10 0 1 0 0 -18Z'
/**
 * The same outline is painted twice, first darker and shifted by 2,4, which gives the piece its
 * thickness.
 */
const piece = (colour: string) =>
  at(2, 4, path(PIECE, dim(colour, 0.3))) + path(PIECE, flat(colour)) + flower(6, -2, 11, C.white, C.red)
const puzzle = () => at(20, 18, piece(C.gold), 1, 8) + at(-22, -16, piece(C.jade), 1, -14)

/**
 * A blank sheet shifted by 5,5 serves as the pages below. Sheet contents are measured from the
 * centre: 84 wide means 42 to each side, and the columns stop at 34, so the right one starts at 8
 * and its longest lines are 26.
 */
const newspaper = () =>
  turned(-8, [
    at(5, 5, sheet(84, 106, '', C.paperDim)),
    sheet(
      84,
      106,
      [
        rect(-34, -45, 68, 20, C.red, 3),
        sign('村报', 0, -35, 17, '#fff6e0'),
        rect(-34, -18, 34, 28, '#bfe0ea', 3),
        path('M-34 10L-22 -6L-12 4L-6 -2L0 10Z', C.leaf),
        writing(8, -14, [26, 26, 20], 11),
        writing(-34, 22, [68, 68, 44], 11),
      ].join(''),
    ),
  ])

/**
 * The cover, its binding and its label tilt together by -8. The pencil stands outside that group
 * and keeps its own angle. The binding's -40, -52 and 104 come from the 80 by 104 sheet and must
 * follow its size.
 */
const exerciseBook = () =>
  g([
    at(
      -6,
      0,
      at(4, 5, sheet(80, 104, '', '#fffaf0')) +
        sheet(
          80,
          104,
          [
            rect(-40, -52, 13, 104, dim(C.jade, 0.2), 4),
            rect(-18, -36, 48, 30, C.paper, 4),
            sign('练习', 6, -21, 18, C.ink),
            line('M-14 14H28M-14 28H28', '#fff6e0', 4),
          ].join(''),
          C.jade,
        ),
      1,
      -8,
    ),
    at(14, 40, pencil(C.terra), 0.9, 34),
  ])

/** A wall calendar: a picture above, the days below. */
const calendar = () =>
  g([
    line('M-30 -48L0 -60L30 -48', C.ink, 4),
    at(3, 5, sheet(88, 106, '', C.paperDim)),
    sheet(
      88,
      102,
      [
        rect(-44, -51, 88, 50, '#bfe3ea', 5),
        circle(22, -32, 10, C.gold),
        path('M-44 -1L-16 -30L4 -10L16 -20L44 -1Z', C.leaf),
        rect(-44, -56, 88, 12, C.red, 5),
        repeat(12, i => rect(-34 + (i % 4) * 19, 7 + Math.floor(i / 4) * 14, 12, 9, i === 6 ? C.red : '#e3c595', 3)),
      ].join(''),
    ),
  ])

/** A New Year print: a fat carp over the waves. */
const newYearPrint = () =>
  g([
    line('M-26 -54L0 -62L26 -54', C.ink, 3.4),
    rect(-50, -50, 100, 104, flat(C.red), 4) + rect(-42, -40, 84, 84, '#ffe49a', 3),
    path('M-42 24Q-28 12 -14 24T14 24T42 24V44H-42Z', C.water) + line('M-34 34q8 -6 16 0M4 36q8 -6 16 0', '#fff6e0', 3),
    at(0, -2, fish(0, 0, 72), 1, 18),
    flower(-26, -26, 12, '#ff9a9a') + flower(28, 26, 11, '#ff9a9a') + leaf(-16, -24, 16, 0, C.leaf),
    rect(-55, -56, 110, 10, round(C.woodDim), 5) + rect(-55, 50, 110, 10, round(C.woodDim), 5),
  ])

/**
 * This is a finished string built once at load time, not a function, and it is centred on 0,0 so
 * that at can place it on the cover. The ears come first, so the head covers their lower ends.
 */
const rabbit =
  ellipse(-6, -14, 4.5, 11, C.white) +
  ellipse(6, -14, 4.5, 11, C.white) +
  line('M-6 -17V-9M6 -17V-9', C.pink, 3) +
  ellipse(0, 3, 14, 12, C.white) +
  circle(-5, 1, 2.2, C.ink) +
  circle(5, 1, 2.2, C.ink) +
  circle(0, 6, 2, C.red)
/** Grandfather's stories: the moon and the rabbit on the cover. */
const storyBook = () =>
  book(
    '#4c7fb8',
    g([
      circle(8, -16, 25, '#ffe49a'),
      at(8, -12, rabbit),
      path('M-27 14Q4 -4 42 6V22L-27 30Z', C.pine),
      each('-16 -36, 34 -38, -18 -8', (x, y) => circle(x, y, 2.6, '#ffe49a')),
    ]),
    C.gold,
  )

/**
 * The discs step from 14,10 through 8,11 to -4,14, so the two at the back show as a rim on the
 * right. The face, its inner disc and the star share the last centre and must move together.
 */
const yoyo = () =>
  g([
    line('M4 -10C30 -30 34 -46 24 -52', C.goldDim, 5) +
      circle(20, -56, 7, 'none', { stroke: C.goldDim, strokeWidth: 5 }),
    circle(14, 10, 40, dim(C.red, 0.4)) + circle(8, 11, 38, C.paperDim),
    circle(-4, 14, 42, polished(C.red)) + circle(-4, 14, 29, flat(lit(C.red, 0.2))),
    star(-4, 14, 21),
  ])

/** As round as the moon at the lantern feast. */
const lantern = () =>
  g([
    line('M0 -60V-44', C.goldDim, 5) + tassel(0, 40),
    ellipse(0, -4, 50, 38, ball(C.red)),
    crease('M-10 -40C-34 -22 -34 14 -10 32M10 -40C34 -22 34 14 10 32', C.red, 4),
    rect(-18, -50, 36, 12, flat(C.gold), 5) + rect(-18, 30, 36, 12, flat(C.gold), 5),
    gloss('M-38 -8Q-36 -22 -26 -28', 6),
  ])

/**
 * The red envelope is wrapped in an arrow function because redPacket needs its sign as an
 * argument; calling it directly would store a drawing where the other entries hold a function.
 */
export const PAPER: Icons = {
  strawpaper: ['草纸', strawPaper],
  ricepaper: ['宣纸', ricePaper],
  redenvelope: ['红包', () => redPacket(sign('福', 0, -10, 27, C.redDim))],
  parasol: ['纸伞', parasol],
  lantern: ['灯笼', lantern],
  yoyo: ['溜溜球', yoyo],
  puzzle: ['拼图', puzzle],
  kite: ['风筝', kite],
  rolypoly: ['不倒翁', rolyPoly],
  clothtiger: ['布老虎', clothTiger],
  newspaper: ['村报', newspaper],
  exercisebook: ['练习本', exerciseBook],
  calendar: ['挂历', calendar],
  newyearprint: ['年画', newYearPrint],
  storybook: ['故事书', storyBook],
}
