/** What a villager is good at: a medal whose colour tells the family, and a mark that tells how it helps. */
import { at, circle, dim, fade, g, line, lit, path, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import { flat, gloss, polished } from './bodies/shade.ts'
import { raw } from './emoji.ts'
import { GOODS } from './goods/index.ts'
import type { Icons } from './icon.ts'
import { MATERIALS } from './items/materials.ts'
import { MONEY } from './items/money.ts'

type Mark = 'more' | 'less' | 'plus' | 'none'

const ARROW = 'M0 -15L15 1H7V14H-7V1H-15Z'
const arrow = (colour: string, turn = 0) =>
  turned(
    turn,
    path(ARROW, dim(colour, 0.5), { stroke: dim(colour, 0.5), strokeWidth: 8, strokeLinejoin: 'round' }) +
      path(ARROW, flat(colour), { stroke: lit(colour, 0.4), strokeWidth: 2, strokeLinejoin: 'round' }),
  )
const MARKS: Record<Mark, string> = {
  more: arrow(C.leaf),
  less: arrow(C.gold, 180),
  plus: circle(0, 0, 18, dim(C.leaf, 0.5)) + circle(0, 0, 15, flat(C.leaf)) + line('M-8 0H8M0 -8V8', C.white, 6),
  none: '',
}

const medal = (colour: string, emblem: string, mark: Mark) =>
  g([
    circle(0, 3, 59, dim(colour, 0.5)),
    circle(0, 0, 59, polished(colour)),
    circle(0, 0, 49, fade(dim(colour, 0.12), lit(colour, 0.25))),
    gloss('M-45 -28Q-33 -45 -13 -51', 5, 0.7),
    emblem,
    at(35, 34, MARKS[mark]),
  ])
const from = (list: Icons, slug: string, size: number) => at(-3, -2, list[slug][1](), size)

export const SKILLS: Icons = {
  'skill-output': ['产量', () => medal('#9ccb5a', raw('basket', -4, -4, 72), 'more')],
  'skill-extra': ['额外产物', () => medal('#9ccb5a', from(GOODS, 'apples', 0.62), 'plus')],
  'skill-find': ['额外洋钉', () => medal('#9ccb5a', from(MATERIALS, 'nails', 0.62), 'plus')],
  'skill-time': ['时间', () => medal('#7fb6d9', raw('stopwatch', -4, -3, 74, { sat: 0.8 }), 'less')],
  'skill-energy': ['体力', () => medal('#f09a7a', from(MONEY, 'steamedbun', 0.64), 'none')],
  'skill-coin': ['硬币收益', () => medal('#f3a94e', from(MONEY, 'coin', 0.6), 'more')],
  'skill-luck': ['立刻完成', () => medal('#7fb6d9', raw('four-leaf-clover', 0, 0, 72), 'none')],
  'skill-saving': ['原料消耗', () => medal('#c79a6b', from(GOODS, 'soybean', 0.64), 'less')],
  'skill-event': [
    '路上事件',
    () =>
      medal(
        '#c08fc6',
        raw('speech-balloon', 0, 0, 78) + line('M0 -18V2', C.red, 10) + circle(0, 15, 5.6, C.red),
        'none',
      ),
  ],
  'skill-rise': ['提价幅度', () => medal('#f3a94e', raw('label', -4, -3, 72), 'more')],
  'skill-store': ['仓库容量', () => medal('#c79a6b', from(MATERIALS, 'smallcrate', 0.6), 'plus')],
}
