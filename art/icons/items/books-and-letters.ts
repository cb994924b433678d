/** Books that teach the villagers, and letters that bring new ones. */
import { at, circle, g, line, path, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { book, envelope, sign, threadBook, wax } from '../bodies/paper.ts'
import { raw } from '../emoji.ts'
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

/** Which card answers is hinted at by the seal: herbs, corn, rails, chalk, sea, home, tools, fields. */
const LETTERS: [slug: string, name: string, paper: string, seal: string, emblem: string][] = [
  ['herbs', '神秘来信', '#d8b7e0', C.pine, 'herb'],
  ['corn', '老友来信', '#f6d58c', C.leaf, 'ear-of-corn'],
  ['rails', '远方来信', '#a9d3e8', C.red, 'locomotive'],
  ['chalk', '学堂来信', '#c9e2a0', C.terra, 'graduation-cap'],
  ['sea', '船队来信', '#9fd8d2', C.slate, 'anchor'],
  ['home', '家书', '#fff0d2', C.red, 'house'],
  ['tools', '匠人来信', '#f3bd95', C.slate, 'hammer'],
  ['fields', '同乡来信', '#fbe2a6', C.leaf, 'sheaf-of-rice'],
]
const letters: Icons = Object.fromEntries(
  LETTERS.map(([slug, name, paper, seal, emblem]) => [
    `letter-${slug}`,
    [name, () => envelope(paper, wax(0, 8, seal, circle(0, 0, 23, C.paper) + raw(emblem, 0, 0, 37)))],
  ]),
)

export const BOOKS_AND_LETTERS: Icons = {
  reader: ['识字课本', reader],
  patterns: ['手艺图谱', patterns],
  heirloom: ['传家手札', heirloom],
  ...letters,
}
