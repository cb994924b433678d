/** What stands before every door in the village. */
import { at, circle, dim, each, ellipse, fade, foot, line, lit, path, repeat } from '../kit/index.ts'
import { bush, yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import {
  beam,
  chili,
  drum,
  haystack,
  hoops,
  lantern,
  laundry,
  logs,
  mill,
  pole,
  pot,
  silo,
  slab,
  well,
} from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/**
 * Joins SVG strings into the drawings of the yard and offers them by name through YARD. Some are
 * built once as the module loads, others when their entry is called; piece wraps each of them only
 * at that moment. The order of joining is the order of painting, so parts in front must come last.
 * Edges along x drop half a unit for each unit to the right, and new parts need the same slope to
 * look level beside them.
 */
const GLAZE = '#a8654a'

/**
 * The 42 of the drum returns as the height of rim and water, so a taller jar needs all of them
 * changed together.
 */
const waterJar =
  foot(28, 12) +
  drum(20, 42, GLAZE, 29, '#4f9fb8') +
  hoops(24, [20], dim(GLAZE, 0.35), 3) +
  ellipse(0, -42, 29, 13, 'none', { stroke: lit(GLAZE, 0.3), strokeWidth: 5 }) +
  ellipse(-6, -42, 12, 4, C.waterLit, { opacity: 0.8 }) +
  path('M4 -44C8 -52 20 -52 20 -44C18 -38 6 -38 4 -44Z', C.woodLit) +
  line('M19 -46L40 -60', C.wood, 4)

/** Two posts with a beam along x; things hang from it at even distances. */
function rack(width: number, height: number, things: string[], colour: string = C.wood) {
  // Half of x is added to every height below, which keeps feet, posts and hanging things on the
  // slanting ground line.
  const [left, right] = [-width / 2, width / 2]
  // Each thing hangs in the middle of its own share of the width. With width 80, height 66 and
  // four things, x is -30, -10, 10 and 30, and y is -81, -71, -61 and -51.
  const hung = things.map((thing, i) => {
    const x = left + ((i + 0.5) * width) / things.length
    return at(x, x / 2 - height, thing)
  })
  // The things come between the two posts, so a wide one covers the left post and is covered by
  // the right. The beam is last and hides the tops.
  return (
    at(left, left / 2, foot(8)) +
    at(right, right / 2, foot(8)) +
    pole(left, left / 2, height + 6, 5.4, colour) +
    hung.join('') +
    pole(right, right / 2, height + 6, 5.4, colour) +
    beam([left - 7, left / 2 - height - 4], [right + 7, right / 2 - height + 4], 6, colour)
  )
}

const lanternRack = rack(76, 74, [lantern(1.25), lantern(1.5), lantern(1.25)], C.red)
const chiliRack = rack(80, 66, [
  chili(1.3, C.red, 6),
  chili(1.3, C.gold, 6),
  chili(1.3, C.red, 7),
  chili(1.3, '#f2e6c8', 5),
])

/**
 * The shift by 18 -10 puts the ends of the back's planks at x -18 and 50; its posts at -15 and 46
 * come afterwards, just inside them.
 */
const bench =
  foot(34, 12) +
  at(26, 6, slab(0.86, 0.28, 5, C.woodLit, 14)) +
  each('-38 -24, 24 5, 44 -4', (x, y) => pole(x, y, 14, 4)) +
  path('M-36 -44L32 -10V-16L-36 -50ZM-36 -54L32 -20V-26L-36 -60Z', C.wood, { transform: 'translate(18 -10)' }) +
  pole(-15, -30, 40, 4) +
  pole(46, 0, 40, 4)

const hedge =
  at(0, -14, bush(3, C.leaf, C.pink)) +
  repeat(5, i => {
    // Pales stand 16 apart from x -32 to 32. The first has its foot at y -2, its shoulders at -24
    // and its tip at -29.
    const x = -32 + i * 16
    return path(
      `M${x - 4} ${x / 2 + 14}V${x / 2 - 8}L${x} ${x / 2 - 13}L${x + 4} ${x / 2 - 8}V${x / 2 + 14}Z`,
      i % 2 ? C.woodLit : '#f0cd94',
    )
  }) +
  line('M-38 -10L38 28M-38 -1L38 37', C.wood, 3.4, { transform: 'translate(0 -4)' })

const pots = at(-20, -4, pot(2, C.pink)) + at(20, 0, pot(1.7, C.gold, 8)) + at(0, 14, pot(2.2, '#c9a4ea', 4))

/**
 * The plate lies on a leg 22 high and is 6 thick, hence 28 for what stands on it. That drawing has
 * its origin in the middle of the tabletop.
 */
const stoneTable = (top: string) =>
  foot(30, 13) + drum(9, 22, C.stone) + at(0, -22, drum(24, 6, '#dcd5cb')) + at(0, -28, top)
const stoneStool = foot(9) + drum(9, 15, C.stone, 10)
const teaSet =
  path('M-9 -2C-11 -12 9 -12 7 -2C3 2 -5 2 -9 -2Z', '#b5654a') +
  line('M7 -6L14 -10', '#b5654a', 3) +
  circle(-1, -10, 2, C.gold) +
  ellipse(14, 2, 4, 2.6, C.white) +
  ellipse(-15, 2, 4, 2.6, C.white)
/**
 * The stools with negative y are behind the table and must be painted before it, the other two
 * after it.
 */
const around = (middle: string) =>
  at(-30, -12, stoneStool) + at(30, -12, stoneStool) + middle + at(-28, 14, stoneStool) + at(28, 14, stoneStool)

const BOARD = '#4f7d68'
const blackboard =
  foot(24, 9) +
  beam([-22, 4], [-6, -64], 5) +
  beam([26, 16], [8, -58], 5) +
  path('M-30 -58L30 -28V12L-30 -18Z', C.wood) +
  path('M-26 -52L26 -26V6L-26 -20Z', fade(lit(BOARD, 0.15), BOARD)) +
  line('M-20 -42L6 -29M-20 -33L-2 -24M-20 -24L10 -9', '#fff8e6', 2.6, { opacity: 0.9 }) +
  circle(17, -20, 4.4, C.pink)

export const YARD: Decorations = {
  小花盆: () => piece(pots),
  老水缸: () => piece(waterJar),
  柴火堆: () => piece(at(-4, 4, logs(1.7))),
  稻草垛: () => piece(haystack(1.7)),
  石磨: () => piece(mill(1.5)),
  篱笆花丛: () => piece(hedge),
  桃花树: () => piece(yardTree('blossom', 4, 1.05)),
  晾衣架: () => piece(laundry(1.5)),
  红灯笼架: () => piece(lanternRack),
  老水井: () => piece(well(1.45)),
  辣椒架: () => piece(chiliRack),
  粮囤: () => piece(silo(0.9)),
  木长椅: () => piece(bench),
  小黑板: () => piece(blackboard),
  石桌石凳: () => piece(around(stoneTable(teaSet))),
  露天棋桌: () => piece(around(stoneTable(chessBoard()))),
}

/** Board with a few round pieces, lying flat. */
function chessBoard() {
  const pieces = [
    [-10, 0, C.red],
    [2, -4, C.ink],
    [9, 1, C.red],
    [-2, 5, C.ink],
    [-4, -5, C.red],
  ] as const
  const men = pieces.map(([x, y, colour]) => ellipse(x, y, 3.4, 2.2, '#f3dfb8') + ellipse(x, y, 1.7, 1.1, colour))
  return (
    path('M-20 0L0 -10L20 0L0 10Z', '#e9c98e') +
    line('M-13 -3.4L7 6.6M-7 -6.6L13 3.4M13 -3.4L-7 6.6M7 -6.6L-13 3.4', C.wood, 1.2) +
    men.join('')
  )
}
