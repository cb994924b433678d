/** The stage on which a villager's skill takes effect. */
import { centred } from '../../baking/Picture.ts'
import { dim, down, lit, points, rect, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { cloudlet } from '../../people/cards/backdrop.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { glide, keys, visit } from '../making/motions.ts'
import { flash, glow, rays, ripple, SUNLIGHT, sunburst } from '../parts/lights.ts'
import { plain } from '../parts/pictures.ts'
import { hoppingWords, ribbon } from '../parts/ribbon.ts'
import { burst, times, twinkles } from '../parts/showers.ts'
import { leaflet, petal, sparkle, starlet } from '../parts/trinkets.ts'

const BAND = 440
/** The game closes the window 0.4 s after the band and takes figure and skills away 1 s after the flash: both at once. */
const [BAND_SECONDS, FLASH_SECONDS] = [2.2, 1.6]

/** A strip of evening sky opens across the screen, and a wind blows through it. */
export function skillBand(): Effect {
  const random = rng('wind')
  const rail = (y: number) =>
    rect(-20, y - 9, 40, 18, C.ink) + rect(-20, y - 6, 40, 12, down(lit(C.gold, 0.6), C.gold, C.goldDim))
  const sky =
    rect(-20, -BAND / 2, 40, BAND, down(lit(C.terra, 0.15), lit(C.straw, 0.2), C.plaster)) +
    rail(-BAND / 2) +
    rail(BAND / 2)
  const blown = (layer: Layer, lasts: number): Layer => ({
    ...layer,
    start: random.range(0.15, BAND_SECONDS - lasts),
    lasts,
    x: keys([0, 440], [lasts, -440]),
    y: random.range(-190, 190),
    alpha: visit(lasts, 0.12),
  })
  const clouds = points('-250 -140, 260 -120, 40 170, 330 150, -330 120').map(
    ([x, y], i): Layer => ({
      picture: plain(cloudlet(0, 0, 2.2), 220),
      x: glide(x + 160, x, BAND_SECONDS),
      y,
      scale: i % 2 ? 0.8 : 1.1,
      alpha: keys([0.15, 0], [0.4, 0.8]),
    }),
  )
  const layers = [
    { picture: plain(sky, 40, BAND + 24), scaleX: 150, scaleY: keys([0, 0, 'back'], [0.28, 1]) },
    rays(430, C.white, { x: -190, start: 0.15, scale: glide(0, 1, 0.4), rotation: glide(0, 60, BAND_SECONDS) }),
    glow(380, C.paper, { x: -190, alpha: keys([0.15, 0], [0.4, 0.9]) }),
    ...clouds,
    ...times(12, () =>
      blown({ picture: plain(rect(-80, -3, 160, 6, C.white, 3), 170, 12), scaleX: random.range(0.5, 1.2) }, 0.45),
    ),
    ...times(8, i => blown({ picture: i % 2 ? petal() : leaflet(), rotation: glide(0, -500, 1) }, 0.9)),
    {
      start: 0.15,
      x: 130,
      y: -BAND / 2,
      scale: 0.72,
      children: [ribbon(C.red), { start: 0.15, y: -6, children: hoppingWords('技能发动', 62, dim(C.red, 0.75)) }],
    },
  ]
  return { bounds: centred(750, BAND), stands: true, animations: { animation: { seconds: BAND_SECONDS, layers } } }
}

/** Around the figure, which has slid into its place after 0.3 s. */
export function skillFlash(): Effect {
  const layers = [
    sunburst(720, SUNLIGHT, { start: 0.22, lasts: 0.6 }),
    flash(460, C.white, { start: 0.2, lasts: 0.4 }),
    ripple(560, C.white, { start: 0.28 }),
    burst([starlet(), sparkle()], { count: 12, reach: [270, 250], from: 0.35, start: 0.28, fall: 30 }),
    twinkles(sparkle(), points('-120 -120, 130 -40, -140 60, 100 -150'), { start: 0.6, seconds: 0.95, rise: 16 }),
  ]
  return { bounds: centred(BAND), stands: true, animations: { animation: { seconds: FLASH_SECONDS, layers } } }
}
