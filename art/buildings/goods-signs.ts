/** What a building shows of its goods: a crop on the field, an animal in the pen, a sign over a workshop. */

import { type CROPS, crop } from '../farm/farmland.ts'
import { HERDS } from '../farm/livestock.ts'
import { trees } from '../farm/orchard.ts'
import { FILES as ICON_FILES } from '../icons/files.ts'
import { good } from '../icons/index.ts'
import { at, circle, fade, g, lit, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Art } from './art.ts'

export type State = 'working' | 'ready'
const PER_BUILDING = 5

/** The number of the first good of each building; the others follow. */
const FIRST_GOOD: Record<string, number> = {
  farmland: 10030001,
  livestock: 10030011,
  treefarm: 10030021,
  grainshop: 10031001,
  tofushop: 10031011,
  sugarshop: 10031021,
  dairy: 10031031,
  woodshop: 10031041,
  papermill: 10031051,
  yarnshop: 10031061,
  bakery: 10031071,
  brewery: 10031081,
  toyshop: 10031091,
  printshop: 10031101,
  brickyard: 10031111,
  furniture: 10031121,
  canteen: 10031131,
  tailor: 10031141,
}

/** Disc with the good on it; (0, 0) is the tip that points at the building. */
function sign(slug: string, state: State) {
  const ready = state === 'ready'
  const [rim, paper] = ready ? [C.ink, fade('#fffdf4', '#ffe6b0')] : [C.woodDim, fade(lit(C.woodLit, 0.5), C.woodLit)]
  const [r, y] = ready ? [34, -46] : [27, -38]
  const disc = circle(0, y, r, rim) + circle(0, y, r - 3.6, paper)
  const tip = path(`M0 0L-10 ${y + r - 6}H10Z`, rim) + path(`M0 -5L-7 ${y + r - 7}H7Z`, ready ? '#ffe6b0' : C.woodLit)
  const picture = at(0, y, good(slug, 0, 0, ready ? 50 : 38))
  return tip + disc + (ready ? picture : g(picture, { opacity: 0.92 }))
}

const still = (svg: string): Art => ({ w: 1, l: 1, still: svg, parts: [] })

/** Fields show the good itself, half grown or ripe. */
const GROWN: Record<string, (name: string, stage: 2 | 3) => Art> = {
  farmland: (name, stage) => crop(name as keyof typeof CROPS, stage),
  livestock: (name, stage) => HERDS[name](stage),
  treefarm: trees,
}

export const liesOnField = (file: string) => file.split('_')[0] in GROWN

/** File name, as the tables have it, → picture. */
export const GOODS_SHOWN: Record<string, () => Art> = Object.fromEntries(
  Object.entries(FIRST_GOOD).flatMap(([kind, first]) =>
    Array.from({ length: PER_BUILDING }, (_, i) => first + i).flatMap(item => {
      const slug = ICON_FILES.item[`item${item}`]
      return (['working', 'ready'] as const).map((state): [string, () => Art] => [
        `${kind}_${state}/tex-${item}`,
        () => GROWN[kind]?.(slug, state === 'ready' ? 3 : 2) ?? still(sign(slug, state)),
      ])
    }),
  ),
)
