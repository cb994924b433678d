/** A price goes up: an arrow shoots from (0, 0) in a fountain of coins. */
import { gloss, polished } from '../icons/bodies/shade.ts'
import { good } from '../icons/index.ts'
import { path, points, soft } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { glide, keys } from './making/motions.ts'
import { flash, ripple } from './parts/lights.ts'
import { thing } from './parts/pictures.ts'
import { dwindle, times, twinkles } from './parts/showers.ts'
import { sparkle } from './parts/trinkets.ts'

export function risingCoins(): Effect {
  const shape = soft(points('0 -48, 42 0, 18 0, 18 40, -18 40, -18 0, -42 0'), 9)
  const arrow: Layer = {
    picture: thing(path(shape, polished(C.leaf)) + gloss('M-20 -10L-3 -30', 6, 0.7), 120),
    y: keys([0, -30, 'out'], [0.15, -20, 'back'], [0.5, -110], [0.95, -120, 'in'], [1.3, -190]),
    scaleX: keys([0, 0, 'out'], [0.15, 1.2], [0.28, 0.85, 'smooth'], [0.5, 1]),
    scaleY: keys([0, 0, 'out'], [0.15, 0.7], [0.28, 1.25, 'smooth'], [0.5, 1]),
    alpha: keys([1.05, 1], [1.3, 0]),
  }
  const coins = times(8, i => {
    const [side, far] = [i % 2 ? 1 : -1, [0.6, 1, 0.8, 0.5][i >> 1]]
    return {
      picture: thing(good('coin', 0, 0, 46), 60),
      start: 0.12 + i * 0.055,
      lasts: 0.8,
      x: glide(side * 10, side * 116 * far, 0.8),
      y: keys([0, -10, 'out'], [0.55, -240 + 150 * far, 'in'], [0.8, -215 + 150 * far]),
      scale: dwindle(0.8),
      scaleX: time => 0.65 + 0.35 * Math.cos(time * 14 + i * 2.8),
    }
  })
  const layers = [
    flash(260, C.gold, { y: -70, lasts: 1.1 }),
    ripple(220, C.gold, { start: 0.1, scaleY: 0.35 }),
    ...coins,
    arrow,
    twinkles(sparkle(), points('-60 -60, 56 -150, -44 -180, 70 -50'), {
      start: 0.3,
      seconds: 1.05,
      size: 0.8,
      rise: 20,
    }),
  ]
  return { bounds: [-140, -240, 280, 240], animations: { animation: { seconds: 1.4, layers } } }
}
