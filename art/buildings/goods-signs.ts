/** What a building shows of its goods: a crop on the field, an animal in the pen, a sign over a workshop. */

import { CROPS, crop } from '../farm/farmland.ts'
import { HERDS } from '../farm/herds.ts'
import { TREES, trees } from '../farm/orchard.ts'
import { FILES as ICON_FILES } from '../icons/files.ts'
import { good } from '../icons/index.ts'
import { circle, fade, lit, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Art } from './art.ts'

export type State = 'working' | 'ready'

/**
 * Disc with the good on it; it points at (0, 0). From afar and in a friend's village, where there are no trays, it tells what
 * is made here. Otherwise it is hidden behind the building's tray, so it must not be larger.
 */
function sign(slug: string, state: State) {
  const [rim, paper, low] =
    state === 'ready' ? [C.ink, '#fffdf4', '#ffe6b0'] : [C.woodDim, lit(C.woodLit, 0.5), C.woodLit]
  const [r, y] = [25, -44]
  return (
    path(`M0 -7L-8 ${y + r - 4}H8Z`, rim) +
    circle(0, y, r, rim) +
    circle(0, y, r - 3, fade(paper, low)) +
    good(slug, 0, y, 39)
  )
}

/** Fields show the good itself, half grown or ripe. */
const GROWN: Record<string, (name: string, isReady: boolean) => Art> = {
  farmland: (name, isReady) => crop(name as keyof typeof CROPS, isReady ? 3 : 2),
  livestock: (name, isReady) => HERDS[name](isReady),
  treefarm: trees,
}

export const liesOnField = (building: string) => building in GROWN

/** What is drawn on each field, by the names of the goods' icons. */
export const ON_FIELDS: Record<string, object> = { farmland: CROPS, livestock: HERDS, treefarm: TREES }

const onField = (building: string, item: number, state: State) =>
  GROWN[building](ICON_FILES.item[`item${item}`], state === 'ready')

/** What lies on a field has the field's (0, 0), and comes without what moves on it. */
export const goodsShown = (building: string, item: number, state: State) =>
  liesOnField(building) ? onField(building, item, state).still : sign(ICON_FILES.item[`item${item}`], state)

/** Animals, or their heads, that move over the picture of their herd. */
export const movingGoods = (building: string, item: number, state: State) =>
  liesOnField(building) ? onField(building, item, state).parts : []
