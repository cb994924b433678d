/** What is written down: notices, lists, the calendar, cards and albums; and what is said. */
import { at, circle, dim, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { clock, heart, star } from '../bodies/marks.ts'
import { sheet, sign, writing } from '../bodies/paper.ts'
import { flat, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'
import { MATERIALS } from '../items/materials.ts'
import { MONEY } from '../items/money.ts'

/** A notice on red paper: hands wanted. */
const recruiting = () => {
  // Built upright around (0, 0), so that it can be tilted as one piece afterwards. The gold frame
  // runs 8 inside the edge, and half its stroke of 4 leaves 6 of red outside it.
  const notice = solid([
    rect(-42, -54, 84, 108, flat(C.red), 7),
    rect(-34, -46, 68, 92, 'none', 4, { stroke: C.gold, strokeWidth: 4 }),
    sign('招', 0, -6, 62, '#fff4d0'),
  ])
  // The horn comes second and so lies over the notice's lower right corner.
  return at(-10, -4, notice, 1, -6) + at(32, 32, solid(MATERIALS.horn[1]()), 0.6)
}

/**
 * Relative steps, so one tick serves wherever the preceding M puts it: from (-29, -18) it goes to
 * (-22, -10) and (-9, -27). With capital letters both ticks would fall on the same spot. The ticks
 * stand 26 apart like the lines of writing, and the open ring at y = 35 is the third row.
 */
const CHECKED = 'l7 8l13 -17'
/** A board with a list, of which some is done. */
const tasks = () =>
  turned(5, [
    solid([
      rect(-48, -52, 96, 112, flat(C.wood), 11) + rect(-38, -42, 76, 92, C.paper, 5),
      line(`M-29 -18${CHECKED}M-29 8${CHECKED}`, C.leafDim, 9),
      circle(-19, 35, 7, 'none', { stroke: C.woodLit, strokeWidth: 5 }),
      writing(4, -17, [24, 24, 24], 26, C.woodLit),
    ]),
    solid(rect(-26, -64, 52, 24, round(C.red), 8) + circle(0, -56, 5.5, C.gold)),
  ])
/**
 * The board shrinks and moves up to the left to make room for the clock, which reaches x = 63.
 */
const timedTasks = () => at(-8, -4, tasks(), 0.94) + solid(clock(36, 34, 27))

/**
 * The head's upper corners follow the page's radius of 13. The tick has a solid of its own, apart
 * from the page.
 */
const signIn = () =>
  solid([
    rect(-54, -44, 108, 100, flat(C.white), 13),
    path('M-54 -12V-31Q-54 -44 -41 -44H41Q54 -44 54 -31V-12Z', flat(C.red)),
    line('M-27 -56V-34M27 -56V-34', C.woodDim, 11),
  ]) + solid(line('M-25 20L-5 39L32 -3', C.leaf, 16))

/** Two speech bubbles, one answering the other. */
const chat = () =>
  solid(path('M-12 -54H42Q60 -54 60 -36V-8Q60 10 44 10L48 28L26 10H-12Z', flat(C.gold))) +
  solid([
    path(
      'M-42 -32H18Q36 -32 36 -14V16Q36 34 18 34H-12L-38 56L-33 34H-42Q-60 34 -60 16V-14Q-60 -32 -42 -32Z',
      flat('#5fb2dc'),
    ),
    repeat(3, i => circle(i * 23 - 35, 1, 7.5, C.white)),
  ])

/** A star on its cover, and photographs looking out. */
const album = () => {
  // Nothing here clips the content, so it must stay within the picture, x from -18 to 18 and y
  // from -22 to 16.
  const photo = (content: string, colour: string) =>
    solid(sheet(48, 56, rect(-18, -22, 36, 38, colour, 3) + content), 3)
  // The cover starts at y = -24 and is painted last, so the photographs seem to stick out from
  // inside.
  return (
    at(24, -30, photo(path('M-18 16L-4 -6L6 6L18 -6V16Z', C.leaf), C.sky), 1, 14) +
    at(-16, -34, photo(heart(0, -2, 26), '#ffd9cf'), 1, -10) +
    solid([
      rect(-54, -24, 108, 80, flat(C.plum), 11) +
        path('M-54 -13Q-54 -24 -43 -24H-32V56H-43Q-54 56 -54 45Z', dim(C.plum, 0.3)),
      star(10, 16, 29),
    ])
  )
}

/** The red silk flower that the best workers wear. */
const silkFlower = () =>
  solid(path('M-6 8L-32 60L-14 53L-2 64L8 18Z', flat(C.red)) + path('M6 8L32 60L14 53L2 64L-8 18Z', flat(C.redDim))) +
  solid([
    repeat(8, i => at(0, -12, circle(0, -30, 18, flat(lit(C.red, i % 2 ? 0.16 : 0))), 1, i * 45)),
    circle(0, -12, 27, flat(C.gold)),
    sign('劳', 0, -12, 36, C.redDim),
  ])

/**
 * The index spreads this table with four others into one, where a later table wins. A slug must
 * therefore not be used twice among them.
 */
export const PAPERS: Icons = {
  recruiting: ['招募', recruiting],
  tasks: ['任务', tasks],
  timedtasks: ['限时任务', timedTasks],
  signin: ['签到', signIn],
  chat: ['聊天', chat],
  album: ['图鉴', album],
  honour: ['劳动光荣', silkFlower],
  monthcard: ['月卡', () => solid(MONEY.largemonth[1]())],
  harvest: ['通行证', () => solid(MONEY.harvestpass[1]())],
}
