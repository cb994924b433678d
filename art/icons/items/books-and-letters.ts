/** Books that teach the villagers, and letters that bring new ones. */
import { at, circle, dim, g, line, path, rect, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { book, envelope, sign, threadBook, wax } from '../bodies/paper.ts'
import { ear, leaf } from '../bodies/plants.ts'
import { ball, crease, flat } from '../bodies/shade.ts'
import { PLACES } from '../functions/places.ts'
import { TOOLS } from '../functions/tools.ts'
import type { Icons } from '../icon.ts'

/** First reader: "person, mouth, hand". */
const reader = () =>
  book(
    C.leaf,
    g([
      rect(-20, -38, 50, 40, '#fff6dc', 5),
      sign('人', 5, -18, 34, C.red),
      line('M-16 14L32 10M-16 26L22 23', '#fff6dc', 5),
    ]),
  )

const patterns = () => threadBook(C.slate, '图谱', at(12, 16, TOOLS.workshop[1](), 0.46))

/** Handed down in the family: leather, brass corners, a red seal. */
const heirloom = () =>
  g([
    book('#9c5a3c', path('M-27 -49L-6 -51L-27 -28ZM43 -55V-32L22 -53ZM42 33L20 36L42 12Z', C.gold), '#7a4130'),
    circle(8, -9, 25, C.gold) + circle(8, -9, 20, C.red) + sign('传', 8, -9, 27, '#fff1c8'),
    line('M20 44V60L26 55L32 60V43', C.red, 6),
  ])

const herb = () =>
  line('M-12 40Q0 0 10 -34', C.leafDim, 6) +
  leaf(6, -22, 36, -80) +
  leaf(2, -8, 38, -10) +
  leaf(0, -4, 38, 190, C.leafDim) +
  leaf(-4, 16, 36, 10) +
  leaf(-6, 20, 34, 200, C.leafDim)
const corn = () =>
  path('M-18 30C-26 -10 -14 -44 0 -46C14 -44 26 -10 18 30Z', ball(C.gold)) +
  crease('M-18 -14H18M-21 2H21M-7 -40V20M7 -40V20', C.gold, 4) +
  leaf(0, 44, 62, -128, C.leaf) +
  leaf(0, 44, 62, -52, C.leafDim)
const blackboard = () =>
  rect(-46, -36, 92, 66, flat(C.wood), 8) +
  rect(-37, -27, 74, 48, C.pine, 3) +
  line('M-24 -12H10M-24 6H22', C.white, 7) +
  rect(-20, 28, 26, 10, C.white, 4)
const anchor = () =>
  line('M0 -22V40M-20 -10H20M-40 10Q-36 40 0 42Q36 40 40 10', dim(C.slate, 0.2), 11) +
  circle(0, -34, 10, 'none', { stroke: dim(C.slate, 0.2), strokeWidth: 8 })
const sheaf = () =>
  ear(-6, 34, -118, C.gold, 6, 12) +
  ear(6, 34, -62, C.gold, 6, 12) +
  ear(0, 34, -90, C.goldDim, 6, 13) +
  line('M-14 24H14', C.red, 9)

/** Which card answers is hinted at by the seal. */
const LETTERS: [slug: string, name: string, paper: string, seal: string, emblem: () => string][] = [
  ['herbs', '神秘来信', '#d8b7e0', C.pine, herb],
  ['corn', '老友来信', '#f6d58c', C.leaf, corn],
  ['rails', '远方来信', '#a9d3e8', C.red, () => sized(0.84, PLACES.train[1]())],
  ['chalk', '学堂来信', '#c9e2a0', C.terra, blackboard],
  ['sea', '船队来信', '#9fd8d2', C.slate, anchor],
  ['home', '家书', '#fff0d2', C.red, () => sized(0.84, PLACES.house[1]())],
  ['tools', '匠人来信', '#f3bd95', C.slate, () => sized(0.84, TOOLS.workshop[1]())],
  ['fields', '同乡来信', '#fbe2a6', C.leaf, sheaf],
]
const letters: Icons = Object.fromEntries(
  LETTERS.map(([slug, name, paper, seal, emblem]) => [
    `letter-${slug}`,
    [name, () => envelope(paper, wax(0, 8, seal, circle(0, 0, 24, C.paper) + sized(0.34, emblem())))],
  ]),
)

export const BOOKS_AND_LETTERS: Icons = {
  reader: ['识字课本', reader],
  patterns: ['手艺图谱', patterns],
  heirloom: ['传家手札', heirloom],
  ...letters,
}
