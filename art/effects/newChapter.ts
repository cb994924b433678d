/** A scroll that unrolls around (0, 0). The screen lays the chapter's title on its paper. */
import { centred } from '../baking/Picture.ts'
import { dim, fade, points, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { glide } from './making/motions.ts'
import { glow, rays } from './parts/lights.ts'
import { thing } from './parts/pictures.ts'
import { hoppingWords, ribbon } from './parts/ribbon.ts'
import { burst, twinkles } from './parts/showers.ts'
import { leaflet, petal, sparkle } from './parts/trinkets.ts'

const SECONDS = 3
/**
 * Paper and rods must share this time and the same easing. The paper's edge goes from about 17 to
 * 290 while a rod goes from 20 to 296, so the rod, 19 wide to either side, covers the edge all the
 * way.
 */
const UNROLLING = 0.55

/**
 * The jade sheet is 18 higher than the paper at the top and bottom, which leaves a border of it
 * along both.
 */
const paper = () =>
  rect(-290, -120, 580, 240, C.jade) +
  rect(-290, -102, 580, 204, fade(C.paper, C.paperDim)) +
  rect(-258, -86, 516, 172, 'none', 12, { stroke: C.goldDim, strokeWidth: 3 })

/**
 * `side` is -1 for the left rod and 1 for the right one.
 */
const rod = (side: number): Layer => ({
  picture: thing(rect(-11, -150, 22, 300, C.gold, 10) + rect(-19, -130, 38, 260, fade(C.woodLit, C.wood), 9), 60, 320),
  x: glide(side * 20, side * 296, UNROLLING),
})

export function newChapter(): Effect {
  // Back to front: the rods follow the paper to lie over its edges. Starts add up inside a parent,
  // so the first word hops at 0.3 + 0.2 = 0.5 s, together with the burst. The burst and the
  // twinkles are over by 2.5 s, within the 3 s.
  const layers: Layer[] = [
    glow(900, C.terra, { additive: true, scaleY: 0.7, alpha: glide(0, 0.6, 0.5) }),
    rays(860, C.gold, { additive: true, alpha: 0.6, scale: glide(0, 1, 0.7), rotation: glide(-40, 20, SECONDS) }),
    { picture: thing(paper(), 600, 260), scaleX: glide(0.06, 1, UNROLLING) },
    rod(-1),
    rod(1),
    {
      start: 0.3,
      y: -122,
      scale: 0.8,
      children: [ribbon(C.red), { start: 0.2, y: -6, children: hoppingWords('新的篇章', 62, dim(C.red, 0.75)) }],
    },
    burst([petal(), leaflet()], { count: 26, reach: [400, 320], from: 0.5, start: 0.5, seconds: 2, fall: 140 }),
    twinkles(sparkle(), points('-230 -40, 220 70, -150 96, 250 -70'), { start: 0.9, seconds: 1.6 }),
  ]
  return { bounds: centred(700, 420), animations: { animation: { seconds: SECONDS, layers } } }
}
