/** The silhouettes of trees, in map pixels. The first of each kind is as high as a garden's trees: yards and windows use it. */
import type { Bough } from './boughs.ts'
import type { Clump } from './leaves.ts'

export interface Form {
  /** The trunk comes first. */
  wood: Bough[]
  /** Masses behind the boughs, and those before them. */
  behind: Clump[]
  before: Clump[]
  shadow: number
}

/** 90 high: a fork with a view through it. */
const forked: Form = {
  wood: [
    [0, 2, 1, -18, 0, -32, 11],
    [0, -28, -4, -42, -19, -52, 7],
    [0, -29, 4, -44, 17, -56, 7],
  ],
  behind: [[3, -62, 20, 13]],
  before: [
    [23, -51, 20, 15],
    [-23, -50, 21, 16],
    [-1, -70, 30, 21],
  ],
  shadow: 34,
}
/** 135 high: three boughs, the lowest reaches far to the right. */
const spreading: Form = {
  wood: [
    [0, 3, 3, -26, -1, -46, 16],
    [0, -32, 22, -42, 42, -57, 7],
    [-2, -42, -8, -64, -32, -80, 10],
    [-1, -44, 6, -68, 24, -90, 10],
  ],
  behind: [[-2, -104, 26, 16]],
  before: [
    [49, -63, 21, 14],
    [-52, -76, 18, 14],
    [34, -92, 28, 21],
    [-34, -88, 27, 21],
    [-2, -114, 36, 23],
  ],
  shadow: 46,
}
/** 105 high: leans to the left, with a young bough on the right. */
const leaning: Form = {
  wood: [
    [4, 2, 6, -26, -12, -52, 12],
    [0, -34, 10, -48, 21, -53, 6],
    [-10, -46, -16, -62, -28, -68, 7],
  ],
  behind: [[-14, -74, 22, 16]],
  before: [
    [25, -59, 19, 14],
    [-35, -67, 23, 17],
    [8, -80, 21, 16],
    [-13, -89, 28, 19],
  ],
  shadow: 32,
}
/** 72 high: young and slender, one side ahead of the other. */
const young: Form = {
  wood: [
    [0, 2, -2, -18, 1, -34, 7],
    [0, -22, 6, -30, 12, -34, 4],
  ],
  behind: [],
  before: [
    [13, -38, 15, 12],
    [-13, -42, 15, 13],
    [-1, -56, 22, 19],
  ],
  shadow: 22,
}
/** 122 high: an upright crown in two parts. */
const upright: Form = {
  wood: [
    [0, 2, 1, -26, 0, -50, 9],
    [0, -30, 8, -44, 15, -50, 5],
  ],
  behind: [],
  before: [
    [16, -56, 16, 14],
    [-9, -64, 21, 18],
    [3, -88, 23, 19],
    [-1, -107, 15, 14],
  ],
  shadow: 25,
}
/** 165 high: two stems, the right one shorter, with sky between them. */
const twin: Form = {
  wood: [
    [-1, 3, -2, -24, -8, -60, 11],
    [1, -16, 12, -34, 17, -62, 7],
    [-8, -56, -10, -84, -8, -110, 7],
  ],
  behind: [],
  before: [
    [22, -70, 17, 17],
    [20, -90, 12, 13],
    [-17, -78, 20, 16],
    [-8, -104, 22, 19],
    [-10, -132, 18, 18],
    [-9, -151, 11, 12],
  ],
  shadow: 32,
}

/** 100 high: a plum tree with long, low boughs. */
const plum: Form = {
  wood: [
    [-7, 2, -11, -16, 1, -36, 12],
    [0, -29, 26, -36, 46, -54, 7],
    [-3, -24, -22, -36, -34, -50, 7],
    [1, -32, 6, -52, 0, -68, 8],
  ],
  behind: [[4, -72, 22, 13]],
  before: [
    [49, -60, 21, 14],
    [-40, -57, 23, 15],
    [25, -76, 20, 14],
    [-9, -84, 28, 18],
  ],
  shadow: 40,
}
/** 128 high: two stems from one root, open like a fan. */
const fan: Form = {
  wood: [
    [-3, 3, -9, -32, -22, -66, 11],
    [4, 1, 12, -28, 25, -60, 8],
    [-10, -38, 0, -64, 2, -84, 6],
  ],
  behind: [[0, -90, 24, 14]],
  before: [
    [37, -67, 23, 17],
    [-40, -72, 24, 17],
    [18, -92, 27, 19],
    [-15, -106, 30, 21],
  ],
  shadow: 38,
}
/** 86 high: a wide, low crown whose boughs can be reached. */
const orchard: Form = {
  wood: [
    [0, 2, -2, -12, -1, -28, 12],
    [-1, -20, -14, -28, -26, -38, 6],
    [0, -20, 16, -26, 31, -35, 6],
  ],
  behind: [[2, -46, 24, 13]],
  before: [
    [34, -43, 20, 14],
    [-30, -47, 22, 16],
    [14, -60, 24, 16],
    [-9, -67, 25, 17],
  ],
  shadow: 36,
}
/** 104 high: open in the middle, as gardeners cut fruit trees. */
const vase: Form = {
  wood: [
    [0, 2, 1, -20, 0, -36, 10],
    [0, -32, -10, -44, -20, -64, 6],
    [0, -32, 8, -44, 20, -58, 6],
  ],
  behind: [],
  before: [
    [26, -62, 20, 17],
    [-25, -68, 21, 18],
    [3, -86, 24, 16],
  ],
  shadow: 30,
}

const turnedBough = ([x, y, overX, overY, toX, toY, width]: Bough): Bough => [-x, y, -overX, overY, -toX, toY, width]
const turnedClump = ([x, ...rest]: Clump): Clump => [-x, ...rest]
/** The same tree from behind. Only its shape is turned: the light still comes from the left. */
const turned = ({ wood, behind, before, shadow }: Form): Form => ({
  wood: wood.map(turnedBough),
  behind: behind.map(turnedClump),
  before: before.map(turnedClump),
  shadow,
})

export const CROWNS = {
  round: [forked, leaning, spreading, young],
  tall: [upright, twin],
  blossom: [forked, plum, turned(spreading)],
  fruit: [forked, orchard, vase, turned(orchard), turned(leaning)],
  autumn: [forked, fan],
}

/** `hangs`: how far the twigs hang below each mass of leaves. */
export type Willow = Form & { hangs: number[] }
export const WILLOWS: Willow[] = [
  {
    wood: [
      [0, 2, 3, -26, 0, -52, 12],
      [0, -44, -6, -66, -22, -78, 8],
      [0, -44, 8, -66, 22, -76, 8],
    ],
    behind: [[0, -76, 30, 14]],
    before: [
      [27, -76, 20, 14],
      [-27, -78, 21, 15],
      [0, -92, 27, 18],
    ],
    hangs: [50, 54, 20],
    shadow: 36,
  },
  // 150 high; leans to the left, as if over water.
  {
    wood: [
      [12, 3, 14, -34, -4, -72, 15],
      [6, -50, 20, -72, 34, -92, 8],
      [-4, -64, -18, -92, -42, -102, 9],
    ],
    behind: [[-4, -100, 38, 16]],
    before: [
      [40, -92, 22, 16],
      [-46, -98, 25, 17],
      [-6, -122, 35, 22],
    ],
    hangs: [56, 76, 26],
    shadow: 44,
  },
]

/** The tiers of a fir, the lowest first: middle, hem, half width and height. */
export type Fir = [x: number, y: number, width: number, height: number][]
export const FIRS: Fir[] = [
  [
    [0, -18, 36, 42],
    [1, -42, 28, 42],
    [0, -66, 20, 42],
  ],
  // 158 high.
  [
    [1, -24, 42, 50],
    [-2, -48, 36, 48],
    [1, -73, 29, 46],
    [-1, -96, 22, 42],
    [0, -118, 14, 40],
  ],
]

/** 120 high: the pine that painters love. */
export const OLD_PINE: Form = {
  wood: [
    [-8, 3, -20, -34, 2, -58, 13],
    [-9, -30, 14, -40, 36, -46, 6],
    [-2, -52, 16, -78, -2, -98, 9],
    [0, -58, -20, -66, -34, -74, 6],
  ],
  behind: [[2, -82, 22, 9]],
  before: [
    [38, -52, 27, 10],
    [-36, -80, 27, 11],
    [24, -84, 20, 9],
    [-4, -106, 31, 13],
  ],
  shadow: 36,
}
