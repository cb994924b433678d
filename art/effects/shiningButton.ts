/** A button's face that asks to be pressed; its label lies over it. */
import { centred } from '../baking/Picture.ts'
import { blur, path, points, rect, soft } from '../kit/index.ts'
import { C } from '../palette.ts'
import { type Btn, button } from '../ui/buttons.ts'
import type { Effect, Layer, Scene } from './making/Effect.ts'
import { keys, swing } from './making/motions.ts'
import { haze, plain } from './parts/pictures.ts'
import { twinkles } from './parts/showers.ts'
import { sparkle } from './parts/trinkets.ts'

const [WIDTH, HEIGHT, SECONDS] = [240, 84, 2]

function face(kind: Btn): Scene {
  const [x, y] = [-WIDTH / 2, -HEIGHT / 2]
  const halo = haze(rect(x - 4, y - 4, WIDTH + 8, HEIGHT + 8, C.gold, 30, { filter: blur(7) }), 320, 160)
  const stripes = path(soft(points('-6 -38, 22 -38, 2 31, -26 31'), 2), C.white) + path('M29 -38H37L17 31H9Z', C.white)
  const sheen: Layer = {
    picture: plain(stripes, 90),
    x: keys([0.2, -84, 'smooth'], [0.9, 76]),
    alpha: keys([0.2, 0], [0.45, 0.55], [0.65, 0.55], [0.9, 0]),
  }
  const layers = [
    { picture: halo, alpha: swing(0.2, 1, SECONDS) },
    { picture: plain(button(x, y, WIDTH, HEIGHT, kind), 260, 100) },
    sheen,
    twinkles(sparkle(), points('104 -34, -106 26'), { start: 0.75, seconds: 1.1, size: 0.8 }),
  ]
  return { seconds: SECONDS, layers }
}

export const shiningButton = (): Effect => ({
  bounds: centred(WIDTH, HEIGHT),
  animations: { iconA: face('danger'), iconF: face('primary') },
})
