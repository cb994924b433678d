/** What a building shows of its goods: a crop on the field, an animal in the pen, a sign over a workshop. */

import { type CROPS, crop } from '../farm/farmland.ts'
import { HERDS } from '../farm/herds.ts'
import { trees } from '../farm/orchard.ts'
import { FILES as ICON_FILES } from '../icons/files.ts'
import { good } from '../icons/index.ts'
import { at, circle, fade, g, lit, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Art } from './art.ts'

export type State = 'working' | 'ready'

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

/** Fields show the good itself, half grown or ripe. */
const GROWN: Record<string, (name: string, isReady: boolean) => Art> = {
  farmland: (name, isReady) => crop(name as keyof typeof CROPS, isReady ? 3 : 2),
  livestock: (name, isReady) => HERDS[name](isReady),
  treefarm: trees,
}

export const liesOnField = (building: string) => building in GROWN

const onField = (building: string, item: number, state: State) =>
  GROWN[building](ICON_FILES.item[`item${item}`], state === 'ready')

/** What lies on a field has the field's (0, 0), and comes without what moves on it. */
export const goodsShown = (building: string, item: number, state: State) =>
  liesOnField(building) ? onField(building, item, state).still : sign(ICON_FILES.item[`item${item}`], state)

/** Animals, or their heads, that move over the picture of their herd. */
export const movingGoods = (building: string, item: number, state: State) =>
  liesOnField(building) ? onField(building, item, state).parts : []
