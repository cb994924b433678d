/** The pictures of the pedlars' windows: the view from the tea booth, and the counter at which they stand. */
import { at, dim, fade, line, lit, path, rect, repeat, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { lantern, stool } from '../props/index.ts'
import { outlined } from '../stage/hours.ts'
import { teaThings } from '../stage/life.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { house, nearTree, SEASONS, way } from './land.ts'
import { scene } from './scene.ts'

const [WIDTH, HEIGHT] = [634, 330]
const TEA = '#5aa878'

const POST = fade(C.woodLit, C.woodDim, 0, 0, 1, 0)
const STRIPES = 11

/** Its edge hangs in scallops, and throws a shadow on what lies behind. */
function awning() {
  const width = WIDTH / STRIPES
  const scallop = (x: number, y: number) => `M${x} 0H${x + width}V${y}q${-width / 2} 24 ${-width} 0Z`
  const stripe = (i: number) =>
    path(scallop(i * width, 38), i % 2 ? fade('#fffaf0', '#f1e2c2') : fade(lit(TEA, 0.2), TEA))
  return (
    repeat(STRIPES, i => path(scallop(i * width, 47), C.ink, { opacity: 0.16 })) +
    repeat(STRIPES, stripe) +
    rect(0, 0, WIDTH, 9, dim(TEA, 0.3))
  )
}

const booth = () =>
  rect(0, 0, 16, HEIGHT, POST) +
  rect(WIDTH - 16, 0, 16, HEIGHT, POST) +
  at(44, 66, lantern(1.7)) +
  at(590, 66, lantern(1.7)) +
  awning()

/** Where the guests come from. */
const view = scene({
  size: [WIDTH, HEIGHT],
  season: SEASONS.spring,
  hill: 0.76,
  horizon: 0.54,
  far: () => house('tilehouse', 3, 470, 226, 0.3) + house('hut', 3, 196, 222, 0.28),
  things: () =>
    way([318, 200], [352, 352], 120, 40, C.road) +
    nearTree(SEASONS.spring, 60, 262, 0.85) +
    nearTree(SEASONS.summer, 584, 268, 0.8, 3) +
    booth(),
})

const COUNTER = 56
/** Only its lower corners are round. */
const FRONT = `M0 0H${WIDTH}V36q0 20 -20 20H20q-20 0 -20 -20Z`

const counter: Drawing = {
  svg: () => {
    const front =
      rect(0, 0, WIDTH, COUNTER, fade(C.wood, C.woodDim)) +
      repeat(6, i => line(`M${53 + i * 106} 18V${COUNTER}`, C.ink, 2, { opacity: 0.25 })) +
      rect(0, 0, WIDTH, 17, fade('#f2c48c', C.woodLit)) +
      rect(0, 17, WIDTH, 4, C.ink, 0, { opacity: 0.22 })
    const edge = path(FRONT, 'none', { stroke: C.woodDim, strokeWidth: 3, strokeLinejoin: 'round' })
    const tea = outlined(at(548, 12, teaThings(), 1.15))
    return within(FRONT, front) + edge + tea
  },
  size: [WIDTH, COUNTER],
  bleed: [2, 60, 2, 2],
}

/** Behind a pedlar who can have all that he wants. */
const readyRow: Drawing = {
  svg: rect(0, 0, 52, 52, '#9cc46a', 18) + rect(2, 2, 48, 48, '#dcefb4', 16),
  size: [52, 52],
  cuts: [22, 22, 22, 22],
}

/** Where the next one will sit. */
const freeStool: Drawing = { svg: () => at(60, 92, stool(), 3.6), size: [120, 110] }

export const PEDLAR: Drawings = {
  'booth-view': view,
  'booth-counter': counter,
  'ready-row': readyRow,
  'free-stool': freeStool,
}
