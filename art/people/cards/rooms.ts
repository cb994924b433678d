/** Where those are at home who work under a roof: the picture behind the portrait. */
import {
  at,
  boards,
  circle,
  dim,
  ellipse,
  fade,
  grain,
  line,
  lit,
  path,
  points,
  rect,
  repeat,
  within,
} from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { BLOSSOMS, foliage, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { banner, barrel, chili, jar, lantern, logs } from '../../props/index.ts'
import { books, glow, lattice, room, shelf, steam } from './backdrop.ts'
import { country, drawn } from './scenery.ts'

// ---- windows -----------------------------------------------------------------------------------

/** The land outside, behind a lattice, over a sill. */
const view = (x: number, y: number, w: number, h: number, outside: string) =>
  within(`M${x} ${y}H${x + w}V${y + h}H${x}Z`, outside) +
  drawn(lattice(x, y, w, h, 'none') + rect(x - 7, y + h + 1, w + 14, 8, fade(lit(C.wood, 0.3), C.wood), 3))
/**
 * Places a whole country scene, drawn for a window of 272 x 308, at a smaller size: 0.4 makes it
 * about 109 x 123. x and y are its upper left corner in the coordinates of the room, not of the
 * pane, and view cuts it to the opening. In mi the offset y of 20 puts the start of the fields at
 * 20 + 206 * 0.4, about 102, inside a pane that runs from 34 to 118.
 */
const village = (x: number, y: number, size = 0.4) =>
  at(x, y, country('day', ['#cfe08a', '#b4d070', '#a3c862'], 'window'), size)

// ---- things ------------------------------------------------------------------------------------

const bowls = (colours: string[]) =>
  colours.map(colour => path('M-10 -12H10Q9 0 0 0T-10 -12Z', fade('#fffaf0', '#e8dcc8')) + line('M-9 -8H9', colour, 2))
/**
 * Stays a list and is not joined, because shelf takes its things one by one, as with bowls and
 * sweets.
 */
const pots = (colours: string[]) => colours.map(colour => jar(0.7, colour))

/**
 * count is the number of rows, not of drawers. drawers(10, 22, 4, 8) makes 32 drawers in a field
 * of 120 x 208, and the frame adds 5 on each side.
 */
const drawers = (x: number, y: number, columns: number, count: number) => {
  // i runs row by row from the upper left. With 4 columns, drawer 6 is in column 2 of row 1, so it
  // starts at (x + 60, y + 26).
  const drawer = (i: number) => {
    // Every third drawer is lighter. With 4 columns the light ones move one column to the left
    // from row to row and form slanting lines; with 3 columns they would stand in one stripe.
    const wood = i % 3 ? C.wood : lit(C.wood, 0.12)
    // The front is 28 x 24 in a cell of 30 x 26, so 2 units of the dark frame stay visible between
    // neighbours.
    return at(
      x + (i % columns) * 30,
      y + Math.floor(i / columns) * 26,
      rect(1, 1, 28, 24, fade(lit(wood, 0.16), wood), 3) +
        rect(8, 4, 14, 6, '#fff1d0', 1) +
        circle(15, 16.6, 2.8, C.goldDim) +
        circle(14.4, 16, 1.6, C.gold),
    )
  }
  // The frame has to come first: what is added later is painted over what came before, and the
  // joints between the drawers are this frame showing through.
  return rect(x - 5, y - 5, columns * 30 + 10, count * 26 + 10, C.woodDim, 5) + repeat(columns * count, drawer)
}

const TABLET = '#4f8a72'
/**
 * The frame is 8 wider than the board on each side. Only these two go through drawn; the chalk is
 * added outside the group, so its strokes get no contour. The positions are those of the room,
 * with x from 78 to 264, so fang keeps its window and its line to the left of 78.
 */
const blackboard = () =>
  drawn(
    rect(78, 20, 186, 142, fade(lit(C.woodDim, 0.2), C.woodDim), 6) +
      rect(86, 28, 170, 126, fade(lit(TABLET, 0.1), dim(TABLET, 0.14)), 3),
  ) +
  text('春', 100, 72, 36, '#f6f2dc', { face: 'title' }) +
  text('1+2=3', 196, 62, 21, '#f6f2dc', { face: 'title' }) +
  line('M206 96Q220 80 234 96M210 98v20h20v-20', '#f6f2dc', 2.6) +
  path('M90 146q30 -8 60 0t60 0t40 0V152H90Z', '#f6f2dc', { opacity: 0.12 })

/**
 * In the wok's own coordinates, from y 22 to 52. A quadratic curve gets halfway to its control
 * point, so the pan with its control at y 44 is lowest at 22, just where the flames begin. If the
 * pan gets deeper, move them along.
 */
const FLAMES = 'M-26 24Q-30 44 -14 50Q-6 34 0 52Q10 34 16 50Q30 42 26 22Z'
/** Over a fire that licks up on both sides. */
const wok = (x: number, y: number) =>
  at(
    x,
    y,
    glow(0, 6, 58, '#ff9a3c', 0.8) +
      path(FLAMES, fade('#ffd277', '#ff8a3c')) +
      drawn(path('M-40 0Q0 44 40 0Z', fade('#716a82', '#4a4458')) + ellipse(0, 0, 40, 9, '#8a8298')) +
      ellipse(0, 1, 33, 6, '#e8a45a') +
      repeat(7, i => circle(-24 + i * 8, (i % 3) - 1, 3, [C.leaf, C.red, '#fff0c4'][i % 3])),
  )

/**
 * Like saw and mallet a finished string, built once when the module loads. All three are drawn
 * upwards from about y 0, so that they can stand on a shelf.
 */
const plane = path('M-14 0V-9H14V0ZM-4 -9l-6 -9h8l5 9Z', fade(lit(C.wood, 0.3), C.wood))
/**
 * The handle comes second and covers the left end of the blade, which reaches 6 units into it.
 */
const saw = path('M-22 -12L20 -20V-12L-18 -2Z', fade('#dbe6ee', '#9fb2c2')) + path('M-26 -14h10v13h-10Z', C.wood)
/**
 * The shaft goes up to -24 and the head down to -20; the head is added last and hides the end of
 * the shaft.
 */
const mallet = line('M0 0V-24', C.woodLit, 4) + rect(-10, -32, 20, 12, C.wood, 3)

/**
 * Eight sweets in rows of three, from the bottom up, so the top row has two. With a radius of 3.6
 * at x -7, 0 and 7 they reach 10.6 to either side and just stay inside the glass, which ends at
 * 11. The lid comes last and covers its shoulders.
 */
const sweets = (colours: string[]) =>
  colours.map(
    colour =>
      path('M-11 0V-20Q-11 -24 -8 -24H8Q11 -24 11 -20V0Z', '#f4fbff', { opacity: 0.8 }) +
      repeat(8, i => circle(-7 + (i % 3) * 7, -4 - Math.floor(i / 3) * 6, 3.6, i % 2 ? colour : lit(colour, 0.4))) +
      rect(-9, -29, 18, 6, C.woodLit, 2),
  )

/**
 * The two rims are wider than the thread and come last, so they cover its upper and lower end.
 */
const spools = ['#e8708a', '#f3c25a', '#6fb48a', '#7f9fe0'].map(
  colour =>
    rect(-6, -16, 12, 14, colour, 2) +
    line('M-5 -12H5M-5 -8H5M-5 -5H5', dim(colour, 0.3), 1) +
    rect(-8, -18, 16, 3, C.woodLit, 1) +
    rect(-8, -3, 16, 3, C.woodLit, 1),
)

/** Dyed silk over a pole, in soft folds. */
const silk = (x: number, length: number, colour: string) =>
  at(
    x,
    28,
    path(`M0 0H24V${length}q-6 6 -12 0t-12 0Z`, fade(lit(colour, 0.25), colour)) +
      line(`M7 4V${length - 2}M19 4V${length}`, dim(colour, 0.35), 2.4, { opacity: 0.4 }) +
      line(`M12 4V${length - 2}`, lit(colour, 0.7), 2, { opacity: 0.5 }),
  )

/** Planks that lean against a wall. */
const planks = () =>
  drawn(
    points('208 10, 226 15, 246 8').map(([x, turn]) =>
      at(
        x,
        250,
        rect(-7, -170, 14, 170, fade(lit(C.wood, 0.45), '#d9a065'), 2) +
          at(-7, -170, grain(14, 170, C.wood, `plank${x}`, { upright: true, gap: 5 })),
        1,
        turn,
      ),
    ),
  )

// ---- rooms -------------------------------------------------------------------------------------

export const ROOMS: Record<string, () => string> = {
  // Whoever smells it comes in.
  mi: () =>
    room('#f6cf9a') +
    view(16, 34, 76, 84, village(-30, 20)) +
    at(246, 30, chili(1.7)) +
    at(214, 24, chili(1.4, C.gold)) +
    drawn(shelf(188, 146, 80, bowls([C.red, C.sky, C.leaf]))) +
    at(30, 262, jar(1.7, '#8f6a4a')) +
    at(238, 262, barrel(1.5)) +
    steam(240, 214, 1.2),
  // The boards reach down to 246 and the floor starts at 240; the dark strip from 238 to 243 is
  // laid over the edge where they meet. Planks and logs have their feet below 240, on the floor.
  zhang: () =>
    boards(272, 246, 9, '#e6bd86', 'workshop') +
    rect(0, 240, 272, 68, fade('#cf9a62', '#a9744a')) +
    rect(0, 238, 272, 5, C.woodDim) +
    view(20, 26, 78, 66, village(-20, 10)) +
    planks() +
    drawn(shelf(8, 146, 96, [plane, mallet, saw])) +
    at(34, 266, logs(1.4)) +
    at(240, 276, logs(1.3)),
  // The shelves are 56 apart and each back panel is 48 high, which leaves 8 units under the shelf
  // above. Books go in before their board, the light falls over the filled shelves, and the ladder
  // comes last because it leans in front of everything.
  mo: () =>
    room('#c9ae88', '#8a5f4a') +
    [62, 118, 174, 230]
      .map((y, i) =>
        drawn(rect(0, y - 48, 272, 48, fade('#7b5a48', '#94705a')) + books(4, y, 264, i + 3) + shelf(0, y, 272)),
      )
      .join('') +
    glow(210, 60, 120, '#ffd98a', 0.55) +
    at(222, 40, lantern(1.6)) +
    drawn(
      line('M34 308L66 40M66 308L92 40', C.wood, 6) + line('M62 84H86M56 132H82M50 180H78M44 228H74', C.woodLit, 5),
    ),
  // With their frames the chests span 5 to 135 and 143 to 273, so they fill the window with a gap
  // of 8 between them. The glows lie over the chests and under the lanterns.
  suan: () =>
    room('#d9c39a') +
    drawn([drawers(10, 22, 4, 8), drawers(148, 22, 4, 8)]) +
    glow(40, 56, 80, '#ffcf7a', 0.5) +
    glow(236, 56, 80, '#ffcf7a', 0.5) +
    at(40, 40, lantern(1.6)) +
    at(236, 40, lantern(1.6)),
  // Good things take their time, in the dark.
  liu: () =>
    room('#c98f6a', '#a5724e') +
    glow(136, 40, 150, '#ffdf9a', 0.5) +
    drawn([
      shelf(4, 86, 96, pots(['#a9603f', '#8a5a48', '#a9603f'])),
      shelf(172, 86, 96, pots(['#8a5a48', '#a9603f', '#8a5a48'])),
    ]) +
    at(74, 236, jar(1.3, '#8f5040')) +
    at(204, 236, jar(1.3, '#a9603f')) +
    at(30, 250, jar(2.2, '#a9603f')) +
    at(244, 256, jar(2.4, '#8f5040')) +
    at(240, 178, banner('酒', C.redDim, 1.2)),
  // The tree is part of what view gets as the land outside, so the window cuts it off; added after
  // view it would stand in the room.
  fang: () =>
    room('#f2dfb0') +
    view(8, 26, 54, 92, village(-40, 16) + at(46, 122, tree('blossom', 4), 0.7)) +
    blackboard() +
    line('M6 150H66', C.woodDim, 2) +
    ['#f2685a', '#ffd277', '#8fd0c0'].map((colour, i) => rect(10 + i * 18, 152, 14, 18, colour, 1)).join(''),
  // All joints of the tiles are one path, since a single stroke has the same opacity where its
  // lines cross; separate lines at 0.8 would show brighter dots there. The pans hang 4 lower from
  // one to the next, and each handle ends 2 units inside its pan. None hangs between 76 and 200,
  // where the head is.
  du: () =>
    rect(0, 0, 272, 240, fade('#dff0ea', '#bcd9d4')) +
    line(
      repeat(7, i => `M0 ${(i + 1) * 32}H272M${(i + 1) * 34} 0V240`),
      '#f6fffb',
      2.2,
      { opacity: 0.8 },
    ) +
    path('M0 0H272V22Q136 40 0 22Z', fade('#b9c4c8', '#8f9ca4')) +
    line('M10 52H262', C.woodDim, 5) +
    [36, 76, 200, 240]
      .map((x, i) =>
        drawn(line(`M${x} 54v${18 + i * 4}`, '#8a8298', 4) + circle(x, 82 + i * 4, 12, fade('#c4bfd0', '#948ca8'))),
      )
      .join('') +
    rect(0, 232, 272, 76, fade('#d98a68', '#a9604a')) +
    line(
      'M0 250H272M0 270H272M0 290H272M40 232V250M120 232V250M200 232V250M80 250V270M160 250V270M240 250V270',
      '#f0bfa0',
      1.6,
      { opacity: 0.5 },
    ) +
    rect(0, 226, 272, 10, fade('#f6e4d0', '#d6b8a0')) +
    wok(42, 208) +
    wok(232, 208) +
    steam(38, 182, 1.3) +
    steam(228, 182, 1.3),
  // Nine flaps of 32 meet edge to edge from -8 to 280 and so cover the whole width of 272. The
  // stripes of the wall run on to 240, under the floor that begins at 236.
  tang: () =>
    rect(0, 0, 272, 308, fade('#ffe4e8', '#ffc8d4')) +
    repeat(7, i => rect(i * 40 - 4, 0, 20, 240, '#fff6f2', 0, { opacity: 0.8 })) +
    drawn([
      shelf(4, 116, 86, sweets(['#ff8fa8', '#ffd277', '#8fd0c0'])),
      shelf(182, 116, 86, sweets(['#b58cf0', '#ff9a6c', '#a6d86a'])),
      shelf(4, 182, 86, sweets(['#8fc4f0', '#ff8fa8', '#ffd277'])),
      shelf(182, 182, 86, sweets(['#8fd0c0', '#b58cf0', '#ff8fa8'])),
    ]) +
    repeat(9, i => path(`M${i * 32 - 8} 0H${i * 32 + 24}V30q-16 18 -32 0Z`, i % 2 ? '#fff6f2' : '#f2809c')) +
    rect(0, 236, 272, 72, fade('#f7a8bc', '#e2849e')) +
    at(34, 62, lantern(1.2)) +
    at(240, 62, lantern(1.2)),
  // Afternoon light on silk, and on a peony that is nearly done.
  he: () =>
    room('#eec4d2', '#c99674') +
    view(
      12,
      30,
      84,
      104,
      village(-30, 20) +
        foliage(
          [
            [84, 44, 30, 16],
            [22, 122, 26, 14],
          ],
          BLOSSOMS,
          'he',
          7,
          0.8,
        ),
    ) +
    line('M156 26H280', C.woodDim, 5) +
    drawn([silk(168, 74, '#e8708a'), silk(198, 58, '#f3c25a'), silk(226, 84, '#9a74c0'), silk(254, 64, '#7fb8c8')]) +
    drawn(shelf(190, 172, 78, spools)),
}
