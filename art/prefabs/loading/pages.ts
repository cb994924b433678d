/**
 * Where things stand in the landscape. Nothing may reach over the side of its page: the next page would cut it. The splash
 * in `index.html` has the houses and trees of the first two pages in the same places.
 */
import type { Thing } from './things.ts'

/** x from the page's left edge, y up from the middle of the screen. */
export type Placed = [thing: Thing | 'cloud' | 'ripple', x: number, y: number, scale?: number]

export const CLOUDS: Placed[] = [
  ['cloud', 90, 700, 0.8],
  ['cloud', 330, 440, 0.6],
  ['cloud', 580, 515, 1.1],
  ['cloud', 860, 760, 0.7],
  ['cloud', 1000, 480, 0.75],
  ['cloud', 1240, 660, 1],
]

const RIPPLES: Placed[] = [
  ['ripple', 80, -400],
  ['ripple', 440, -400],
  ['ripple', 830, -430],
  ['ripple', 1220, -390],
  ['ripple', 280, -500],
  ['ripple', 680, -530],
  ['ripple', 1060, -510],
  ['ripple', 1320, -560],
  ['ripple', 120, -640],
  ['ripple', 520, -690],
  ['ripple', 930, -650],
]

/** Each from the hills, over the street and the fields, down to the river. A brook runs through the middle. */
export const PAGES: Placed[][] = [
  [
    ['hut', 60, 176, 0.4],
    ['pagoda', 520, 168, 0.56],
    ['cottage', 880, 178, 0.38],
    ['oak', 420, 150, 0.47],
    ['peach', 1200, 160, 0.47],
    ['manor', 260, 138, 0.6],
    ['peach', 620, 150, 0.53],
    ['mill', 840, 136, 0.62],
    ['oak', 960, 150, 0.53],
    ['cottage', 1070, 140, 0.58],
    ['willow', 1180, 138, 0.53],
    ['hut', 1300, 138, 0.58],
    ['girl', 440, 108, 0.8],
    ['dog', 486, 102, 0.8],
    ['grandpa', 566, 114, 0.8],
    ['truck', 960, 104, 0.9],
    ['farmer', 1146, 112, 0.8],
    ['ox', 1210, 108, 0.75],
    ['hen', 180, 102, 0.8],
    ['hen', 212, 112, 0.7],
    ['boat', 580, -358],
    ['lily', 150, -372],
    ['lily', 205, -392, 0.8],
    ['lily', 1040, -380],
    ...RIPPLES,
  ],
  [
    ['cottage', 90, 178, 0.38],
    ['hut', 560, 176, 0.38],
    ['oak', 470, 150, 0.47],
    ['tofu', 150, 138, 0.6],
    ['peach', 262, 150, 0.53],
    ['sweets', 370, 138, 0.6],
    ['lanterns', 500, 132, 0.7],
    ['teahouse', 860, 138, 0.62],
    ['willow', 970, 144, 0.53],
    ['manor', 1180, 138, 0.6],
    ['grandma', 260, 110, 0.8],
    ['boy', 560, 112, 0.8],
    ['girl', 960, 110, 0.8],
    ['hen', 1030, 104, 0.8],
    ['duckling', 300, -385],
    ['duckling', 345, -392],
    ['duckling', 390, -382],
    ['lily', 900, -385],
    ['lily', 960, -370, 0.8],
    ...RIPPLES,
  ],
  [
    ['hut', 330, 178, 0.38],
    ['sweets', 1090, 178, 0.38],
    ['oak', 250, 150, 0.47],
    ['cottage', 130, 138, 0.58],
    ['peach', 240, 146, 0.53],
    ['mill', 390, 138, 0.62],
    ['oak', 520, 150, 0.53],
    ['pagoda', 900, 150, 0.64],
    ['tofu', 1120, 138, 0.6],
    ['peach', 1230, 150, 0.53],
    ['well', 1310, 132, 0.7],
    ['boy', 250, 110, 0.8],
    ['dog', 210, 104, 0.8],
    ['grandma', 560, 112, 0.8],
    ['truck', 1010, 104, 0.9],
    ['farmer', 1146, 112, 0.8],
    ['ox', 1210, 108, 0.75],
    ['hen', 790, 104, 0.8],
    ['boat', 960, -358],
    ['lily', 380, -385],
    ['lily', 1300, -378, 0.8],
    ...RIPPLES,
  ],
]

/** What stands in the fields and on the meadow at the river, page by page. */
export const MEADOW: Placed[][] = [
  [
    ['haystack', 1040, -40, 0.9],
    ['willow', 90, -250],
    ['haystack', 430, -205, 1.1],
    ['sunflowers', 880, -230],
    ['peach', 1160, -250],
  ],
  [
    ['haystack', 300, -40, 0.9],
    ['oak', 200, -250],
    ['sunflowers', 470, -230],
    ['bush', 900, -220],
    ['willow', 1240, -250],
  ],
  [
    ['peach', 150, -250],
    ['haystack', 560, -205, 1.1],
    ['sunflowers', 960, -235],
    ['oak', 1230, -250],
  ],
]

/**
 * The same ground where a screen is wide: a lane with houses as large as in the village, beside the login form. The manor
 * reaches up to the street, where nobody may stand behind its roof. Less than the form's width lies between two houses.
 */
export const LANE: Placed[][] = [
  [
    ['peach', 60, -184, 0.95],
    ['willow', 545, -180, 0.85],
    ['oak', 965, -180, 0.95],
    ['sweets', 290, -212],
    ['hut', 740, -212, 0.95],
    ['tofu', 1190, -212],
    ['sunflowers', 1010, -218, 0.9],
    ['boy', 462, -244],
    ['grandma', 600, -242],
    ['hen', 140, -284],
    ['hen', 186, -290, 0.9],
    ['hen', 905, -250],
  ],
  [
    ['oak', 530, -180, 0.95],
    ['peach', 985, -182, 0.95],
    ['cottage', 260, -212],
    ['well', 465, -214],
    ['mill', 735, -212],
    ['teahouse', 1195, -212],
    ['grandpa', 395, -242],
    ['dog', 457, -250],
    ['farmer', 890, -244],
    ['ox', 965, -250],
  ],
  [
    ['willow', 120, -184, 0.85],
    ['peach', 710, -180, 0.9],
    ['oak', 1050, -182, 0.9],
    ['manor', 450, -212, 0.88],
    ['hut', 885, -212, 0.95],
    ['cottage', 1225, -212],
    ['girl', 640, -244],
    ['hen', 240, -252],
    ['hen', 282, -246, 0.9],
    ['boy', 1040, -244],
  ],
]
