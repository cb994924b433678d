/** Effects in the main house's room. The game scales the first two from their bounds to a piece of furniture. */
import { centred } from '../baking/Picture.ts'
import { line, lit, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { swing } from './making/motions.ts'
import { flash, glow, ripple, SUNLIGHT } from './parts/lights.ts'
import { thing } from './parts/pictures.ts'
import { burst, twinkles } from './parts/showers.ts'
import { blossom, puff, sparkle, starlet } from './parts/trinkets.ts'

export function chosenFurniture(): Effect {
  const bend = 'M-40 0H-16Q0 0 0 -16V-40'
  const picture = thing(line(bend, C.gold, 11) + line(bend, lit(C.gold, 0.9), 4), 110)
  const corners = points('1 1, -1 1, 1 -1, -1 -1').map(
    ([scaleX, scaleY]): Layer => ({
      scaleX,
      scaleY,
      children: [{ picture, x: swing(108, 117, 1.2), y: swing(106, 115, 1.2) }],
    }),
  )
  return { bounds: centred(233, 230), animations: { animation: { seconds: 1.2, layers: corners } } }
}

/** Everything is large, since it is mostly shown at less than half its size. */
export function newFurniture(): Effect {
  const layers = [
    flash(1100, SUNLIGHT, { lasts: 0.8 }),
    ripple(1000, C.white, { scaleY: 0.85 }),
    burst([puff()], { count: 14, reach: [470, 380], from: 0.25, seconds: 0.8, size: 3.4, spin: 50 }),
    burst([starlet(), blossom(), starlet()], {
      count: 12,
      reach: [560, 460],
      start: 0.1,
      seconds: 1.1,
      fall: 90,
      size: 2.4,
    }),
    twinkles(sparkle(), points('-220 -140, 240 60, 120 -220, -160 160, 0 -20'), {
      start: 0.4,
      seconds: 1,
      size: 3.2,
      rise: 40,
    }),
  ]
  return { bounds: centred(800, 648), animations: { animation: { seconds: 1.45, layers } } }
}

/** The game puts both effects of an unlock button 10 to the right of its middle. */
function aroundButton(children: Layer[]): Effect {
  return { bounds: [-70, -60, 120, 120], animations: { animation: { seconds: 2.4, layers: [{ x: -10, children }] } } }
}

/** Calm: an empty room has many of them. */
export const behindUnlockButton = () => aroundButton([glow(110, C.paper, { alpha: swing(0.35, 0.7, 1.2) })])

export const beforeUnlockButton = () =>
  aroundButton([twinkles(sparkle(), points('24 -24, -24 16'), { seconds: 2.4, loops: true, size: 0.5, rise: 6 })])
