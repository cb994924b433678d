/** What stands in the room, and the room itself: each piece in three levels, from poor to proud. */
import { at, dim, ellipse, g, line, lit, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { each, numbers } from '../arrange.ts'
import { flower } from '../bodies/plants.ts'
import { box, patch, seam, spot } from '../bodies/solids.ts'
import type { Icons } from '../icon.ts'

/**
 * Wall, floor and clay bed share this tone, and their cracks, hollows and fire door are dimmed
 * from it.
 */
const MUD = '#d9a871'
const CEMENT = '#c3bcb4'
const GREEN = '#7fbf9a'
const REDWOOD = '#a64f3c'
const YELLOW_WOOD = '#e8b25e'

/** Bricks hinted on the left and right face of a box that reaches from -a to a and -b to b. */
const courses = (a: number, b: number, heights: number[], colour: string) =>
  heights
    .map((z, i) => {
      // An upright joint on the face at y = b. Odd courses have joints at half of a on both sides,
      // even ones at 0 and -0.75 a, so they don't line up: with a = 50 that is -25 and 25, then 0
      // and -37.5.
      const joint = (x: number) => seam(`${x} ${b} ${z}, ${x} ${b} ${z + 9}`, colour, 2, 0.7)
      return (
        seam(`${-a} ${b} ${z}, ${a} ${b} ${z}, ${a} ${-b} ${z}`, colour, 2, 0.7) +
        joint(i % 2 ? -a * 0.5 : 0) +
        joint(i % 2 ? a * 0.5 : -a * 0.75)
      )
    })
    .join('')

// ---- wall and floor: a piece cut out, as in a shop -------------------------------------------------

const wall = (colour: string, content = '') =>
  g([box([-46, -6, -46], [92, 12, 92], colour), content, box([-48, -8, -52], [96, 16, 9], C.woodDim)])
/** Lines on the broad face of the wall, as places "x z". */
const onWall = (list: string, colour: string, width = 3) =>
  seam(
    numbers(list)
      .map(([x, z]) => `${x} 6 ${z}`)
      .join(),
    dim(colour, 0.4),
    width,
  )
/**
 * Each crack needs its own call, since the places of one list are joined into a single line. '-34
 * 30' becomes '-34 6 30', as y 6 is the front of the wall.
 */
const mudWall = () =>
  wall(MUD, onWall('-34 30, -20 26', MUD) + onWall('4 8, 18 4, 26 8', MUD) + onWall('-30 -14, -14 -16', MUD))
/**
 * A level joint at z 12, with upright joints staggered above and below it. The lower one stops at
 * z -43, the upper edge of the skirting.
 */
const cementWall = () =>
  wall(CEMENT, onWall('-46 12, 46 12', CEMENT) + onWall('0 46, 0 12', CEMENT) + onWall('-22 12, -22 -43', CEMENT))
/** Cream above, green oil paint up to the elbow, a red line between them. */
const paintedWall = () =>
  wall(
    C.plaster,
    patch('-46 6 2, 46 6 2, 46 6 -43, -46 6 -43', GREEN) +
      patch('46 6 2, 46 -6 2, 46 -6 -43, 46 6 -43', dim(GREEN, 0.24)) +
      seam('-46 6 4, 46 6 4', C.red, 4, 1),
  )

/**
 * The upper face lies at z 4, that is -8 + 12, so content must be given at that height.
 */
const slab = (colour: string, content = '') => g([box([-44, -44, -8], [88, 88, 12], colour), content])
const mudFloor = () =>
  slab(
    MUD,
    each('-20 -10, 14 -24, 4 18, -10 30, 30 10', (x, y) => at(...spot(x, y, 4), ellipse(0, 0, 7, 3, dim(MUD, 0.25)))),
  )
const cementFloor = () =>
  slab(CEMENT, seam('-44 0 4, 44 0 4', dim(CEMENT, 0.35), 2.6) + seam('0 -44 4, 0 44 4', dim(CEMENT, 0.35), 2.6))
const tiledFloor = () => {
  // Four tiles of 22 fill the 88 of the slab. Adding the row to the index shifts the colours row
  // by row; without it the even row length would give stripes. Tile 4 opens the second row: 4 + 1
  // is odd, so it is cream, under the green tile 0.
  const tile = (i: number) => {
    const [x, y] = [-44 + (i % 4) * 22, -44 + Math.floor(i / 4) * 22]
    return patch(
      `${x} ${y} 4, ${x + 22} ${y} 4, ${x + 22} ${y + 22} 4, ${x} ${y + 22} 4`,
      (i + Math.floor(i / 4)) % 2 ? '#f3e6d2' : GREEN,
    )
  }
  return slab('#e9dcc8', repeat(16, tile))
}

// ---- the kang, a bed of clay with a fire below -----------------------------------------------------

function kang(colour: string, base: string, quilt: string) {
  // Parts are stacked by z: clay up to 10, mat to 14, quilt and little table to 23, the bowl on
  // the table. Changing one height means moving what rests on it. The bed in room.ts repeats the
  // foot of 100 by 68 and the lift of 24, so these must change together.
  return g([
    box([-50, -34, -24], [100, 68, 34], colour),
    base,
    box([-47, -31, 10], [94, 62, 4], '#ecd28c'),
    box([-45, -29, 14], [30, 56, 9], quilt, { top: lit(quilt, 0.3) }),
    box([-45, -29, 23], [28, 54, 8], C.gold),
    box([0, -14, 14], [34, 26, 9], C.wood) +
      at(...spot(17, -1, 23), ellipse(0, -3, 7, 4.5, C.white) + ellipse(0, -5, 5.4, 2.6, C.leafDim)),
  ])
}
/**
 * Drawn on the plane y 34, the front of the bed, so it fits just that depth. The glow follows the
 * dark opening and leaves a rim of it visible.
 */
const fireDoor = (colour: string) =>
  patch('-12 34 2, 12 34 2, 12 34 -20, -12 34 -20', dim(colour, 0.6)) +
  patch('-7 34 -6, 7 34 -6, 7 34 -19, -7 34 -19', C.terra)
const clayKang = () => kang(MUD, fireDoor(MUD), C.slate)
/**
 * 50 and 34 are half the sides of the clay box in kang. The heights are 9 apart, the length of a
 * joint, so that each joint meets the next course.
 */
const brickKang = () => kang(C.brick, courses(50, 34, [-15, -6, 3], dim(C.brick, 0.4)) + fireDoor(C.brick), C.red)
/**
 * Panels 24 wide around -30, 0 and 30 leave strips of 6 between them. The gold line runs round
 * both visible faces, one unit below the upper edge.
 */
const woodKang = () =>
  kang(
    REDWOOD,
    [-30, 0, 30]
      .map(x => patch(`${x - 12} 34 4, ${x + 12} 34 4, ${x + 12} 34 -18, ${x - 12} 34 -18`, lit(REDWOOD, 0.18)))
      .join('') + seam('-50 34 9, 50 34 9, 50 -34 9', C.gold, 3, 1),
    C.plum,
  )

// ---- tables and chests ------------------------------------------------------------------------------

function desk(colour: string, front: string) {
  // (x, y) is a corner of the leg, which reaches from z -36 to 16, the underside of the top. The
  // back pair is drawn before the body and the front pair after it, because those stand 2 in front
  // of its face.
  const leg = (x: number, y: number) => box([x, y, -36], [8, 8, 52], dim(colour, 0.12))
  return g([
    leg(-46, -26),
    leg(38, -26),
    box([-44, -24, 2], [88, 48, 14], colour),
    front,
    leg(-46, 18),
    leg(38, 18),
    box([-50, -30, 16], [100, 60, 8], colour),
  ])
}
/**
 * x is the middle of a front 32 wide, on the body's face at y 24. Drawers at -20 and 18 stay clear
 * of the front legs.
 */
const drawer = (x: number, colour: string) =>
  patch(`${x - 16} 24 13, ${x + 16} 24 13, ${x + 16} 24 4, ${x - 16} 24 4`, lit(colour, 0.2)) +
  at(...spot(x, 24, 8), ellipse(0, 0, 3.4, 3, C.gold))
const oldDesk = () =>
  desk('#8f6a50', seam('-30 -8 24, 8 -8 24', '#6b4a3a', 2.6) + seam('-10 10 24, 30 10 24', '#6b4a3a', 2.6))
const yellowDesk = () => desk(YELLOW_WOOD, drawer(-20, YELLOW_WOOD) + drawer(18, YELLOW_WOOD))
/**
 * Cloth and flower are added to the finished desk, since its top is painted after the front and
 * would cover them. They lie at z 24, the height of the top.
 */
const brownDesk = () =>
  desk(REDWOOD, drawer(-20, REDWOOD) + drawer(18, REDWOOD)) +
  patch('-36 -12 24, 36 -12 24, 36 12 24, -36 12 24', '#f7e3c0') +
  at(...spot(0, 0, 24), flower(0, -1, 9, C.red))

/**
 * The doors belong on the plane y 20. The cornice stands out 3 beyond the body and is drawn after
 * them. Foot and lowest z, 72 by 44 and -60, are repeated for the cabinet in room.ts.
 */
function wardrobe(colour: string, doors: string) {
  return g([
    box([-36, -22, -60], [72, 44, 6], dim(colour, 0.3)),
    box([-34, -20, -54], [68, 40, 104], colour),
    doors,
    box([-37, -23, 50], [74, 46, 7], colour),
  ])
}
/**
 * Two leaves 28 wide, from -30 and from 2, leave a slit of 4 where the body shows. The handles sit
 * at 5 on either side of it.
 */
const leaves = (colour: string, handle: string = C.gold) =>
  [-30, 2].map(x => patch(`${x} 20 44, ${x + 28} 20 44, ${x + 28} 20 -46, ${x} 20 -46`, colour)).join('') +
  at(...spot(-5, 20, 0), line('M0 -6V6', handle, 4)) +
  at(...spot(5, 20, 0), line('M0 -6V6', handle, 4))
const clothWardrobe = () =>
  wardrobe(
    '#e9d8b4',
    leaves('#8fb6d8', C.woodDim) +
      each('-20 24, 14 8, -14 -20, 18 -30', (x, z) => at(...spot(x, 20, z), flower(0, 0, 7, '#fff1d6'))),
  )
const woodWardrobe = () => wardrobe(C.wood, leaves(C.woodLit))
/**
 * The glass spans x 6 to 26 on the right leaf, which reaches from 2 to 30. It has to follow
 * leaves, or the door would hide it.
 */
const lacquerWardrobe = () =>
  wardrobe(
    '#f4ede2',
    leaves('#d9534a') +
      patch('6 20 36, 26 20 36, 26 20 -38, 6 20 -38', '#cdeef0') +
      seam('9 20 10, 22 20 32', '#ffffff', 4, 0.7),
  )

/**
 * The lid stands out 2 beyond the body, so fittings on the lid's plane use y 28 and those on the
 * body y 26. They come last, to lie over both.
 */
function chest(colour: string, fittings: string) {
  return g([box([-44, -26, -24], [88, 52, 40], colour), box([-46, -28, 16], [92, 56, 11], colour), fittings])
}
/**
 * From z 20 down to 2 it bridges the lower edge of the lid at 16.
 */
const lock = (colour: string) => patch('-8 28 20, 8 28 20, 8 28 2, -8 28 2', colour)
const oldChest = () => chest('#9b7355', seam('-44 26 -6, 44 26 -6, 44 -26 -6', '#6b4a3a', 2.6) + lock('#8d97a6'))
const woodChest = () =>
  chest(
    REDWOOD,
    [-32, 32].map(x => patch(`${x - 6} 28 27, ${x + 6} 28 27, ${x + 6} 28 -24, ${x - 6} 28 -24`, C.gold)).join('') +
      lock(C.gold),
  )
/**
 * Three number wheels 8 wide, 11 apart, take -15 to 15 and so stay inside the dark plate of 36.
 * The bright line marks the edge of the lid.
 */
const codeChest = () =>
  chest(
    '#7f93ab',
    patch('-18 28 18, 18 28 18, 18 28 2, -18 28 2', '#3f4a6b') +
      [-11, 0, 11].map(x => patch(`${x - 4} 28 15, ${x + 4} 28 15, ${x + 4} 28 5, ${x - 4} 28 5`, C.paper)).join('') +
      seam('-46 28 16, 46 28 16, 46 -28 16', '#dfe8ee', 3, 1),
  )

/**
 * A key is kind and level. The kind selects the place in room.ts, so a new kind needs one there
 * too. Level 1 also supplies the button for an empty place, except for walls and floors, which the
 * room itself draws from SHELL under the same keys.
 */
export const LARGE: Icons = {
  'wall-1': ['泥土墙', mudWall],
  'wall-2': ['水泥墙', cementWall],
  'wall-3': ['绿漆墙', paintedWall],
  'floor-1': ['泥土地板', mudFloor],
  'floor-2': ['水泥地板', cementFloor],
  'floor-3': ['瓷砖地板', tiledFloor],
  'bed-1': ['土炕', clayKang],
  'bed-2': ['红砖炕', brickKang],
  'bed-3': ['实木炕', woodKang],
  'desk-1': ['老式木桌', oldDesk],
  'desk-2': ['黄木桌', yellowDesk],
  'desk-3': ['棕木桌', brownDesk],
  'cabinet-1': ['简易衣柜', clothWardrobe],
  'cabinet-2': ['实木衣柜', woodWardrobe],
  'cabinet-3': ['烤漆衣柜', lacquerWardrobe],
  'box-1': ['老式木箱', oldChest],
  'box-2': ['实木箱', woodChest],
  'box-3': ['密码箱', codeChest],
}
