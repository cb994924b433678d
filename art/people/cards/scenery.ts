/**
 * Open land behind a portrait. The further a thing is, the paler; the light comes from the upper left.
 * The window is 272 x 308, (0, 0) its upper left corner.
 */
import {
  at,
  blot,
  circle,
  dim,
  each,
  ellipse,
  fade,
  g,
  gradAt,
  line,
  lit,
  mix,
  n,
  path,
  repeat,
  rng,
  tonedContour,
} from '../../kit/index.ts'
import { chain, mountains, terraces } from '../../nature/distance.ts'
import { leaf } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { sky, WINDOW } from './backdrop.ts'

const { width: W, height: H } = WINDOW

// ---- far ---------------------------------------------------------------------------------------

interface Hour {
  top: string
  /** Where the sky meets the land, and the mist between the mountains. */
  low: string
  far: string
  near: string
}
const HOURS = {
  day: { top: '#86cdee', low: '#f6f8e2', far: '#a5cfdc', near: '#a6d3a4' },
  morning: { top: '#ffc777', low: '#fff4d2', far: '#e3b48d', near: '#c9c47e' },
  evening: { top: '#ffb070', low: '#ffedc0', far: '#dc9c8a', near: '#c9a878' },
  rain: { top: '#79b3c9', low: '#f4f5df', far: '#8fc2cc', near: '#6cab9c' },
  winter: { top: '#7f9fd0', low: '#f0eef6', far: '#b4c2de', near: '#cfd8ec' },
  night: { top: '#3a4684', low: '#d998a4', far: '#6d70a6', near: '#9a94c0' },
  dusk: { top: '#644a80', low: '#ffae68', far: '#8a5a7c', near: '#7c5468' },
} satisfies Record<string, Hour>

/** Sky, and two ranges of mountains that stand in the mist at y. */
export function mountainAir(hour: keyof typeof HOURS, y: number, rise: number, seed: string) {
  const { top, low, far, near } = HOURS[hour]
  const range = (colour: string, base: number, height: number, pace: number) =>
    mountains({
      peaks: chain(-20, W + 20, pace, height, `${seed}${pace}`),
      base,
      foot: base + height * 0.3,
      colour,
      mist: low,
      seed,
    })
  return sky(top, low) + range(far, y - 8, rise, 74) + range(near, y + 4, rise * 0.5, 52)
}

/** Fields in steps below the mountains, the nearest last. */
export const country = (hour: keyof typeof HOURS, fields: string[], seed: string, y = 206) =>
  mountainAir(hour, y, 78, seed) +
  terraces({
    outline: `M0 ${y - 20}H${W}V${H}H0Z`,
    area: [-10, y, W + 10, H],
    colours: fields,
    bulge: 12,
    edge: 1.4,
    seed,
  })

/** Things of the middle ground, with a thin line of their own. */
export const drawn = (kids: string | string[]) => g(kids, { filter: tonedContour(1.1, 1.1, 8) })

// ---- light -------------------------------------------------------------------------------------

/** Broad beams that fall from the upper left. */
export const sunbeams = (colour = '#fff6cf', strength = 0.3) =>
  each('-40 26 40, 10 16 92, 44 30 150, 112 14 220', (x, width, reach) => {
    const light = gradAt(
      [
        [0, colour, strength],
        [1, colour, 0],
      ],
      [0, 0],
      [0, 260],
    )
    return path(`M${x} -10H${x + width}L${x + width * 2.4 + reach} ${H}H${x + reach}Z`, light)
  })

/** The world is paler behind a head, so that the head stands out. */
export const halo = (colour = '#fff8e4', strength = 0.4) => blot(136, 130, 128, 106, colour, strength)

// ---- fields ------------------------------------------------------------------------------------

/** An ear of grain that stands on (x, y): grains on both sides, one at the tip. */
function ear(x: number, y: number, size: number) {
  const pair = (i: number) => leaf(x, y - i * size * 0.62, size, -132) + leaf(x, y - i * size * 0.62, size, -48)
  return repeat(4, pair) + leaf(x, y - size * 2.4, size, -90)
}

/** Ripe grain in rows: small and pale far away, tall and golden in front. */
export function grainRows(top: number, seed: string) {
  const random = rng(seed)
  return repeat(5, row => {
    const size = 2.4 + row * 1.15
    const y = top + row * 11 + row * row * 2.6
    const ripe = mix('#f6e08a', '#f2c04a', row / 4)
    const ears = Array.from({ length: Math.round(180 / size) }, (_, i) =>
      ear((i * size * 1.62 + random.range(-1, 1)) % 280, y + random.range(-2, 3), size),
    )
    return (
      path(`M0 ${n(y)}H${W}V${H}H0Z`, fade(mix(ripe, '#d99a35', 0.45), mix(ripe, '#a9b04a', 0.5))) +
      path(ears.filter((_, i) => i % 2).join(''), mix(ripe, '#d99a35', 0.5)) +
      path(ears.filter((_, i) => i % 2 === 0).join(''), ripe)
    )
  })
}

/** Flowers in beds, a colour a row; far ones are smaller. */
export function flowerRows(top: number, colours: string[], seed: string) {
  const random = rng(seed)
  return repeat(colours.length, row => {
    const [colour, size] = [colours[row], 2.2 + row * 0.9]
    const y = top + row * row * 3.4 + row * 9
    const bed = `M0 ${n(y + 2)}Q${W / 2} ${n(y - 7)} ${W} ${n(y + 2)}V${n(y + 14 + row * 6)}H0Z`
    const flower = () => {
      const [x, dy] = [random.range(-6, W + 6), random.range(-3, 5 + row * 1.5)]
      const tone = random.pick([colour, lit(colour, 0.4), dim(colour, 0.12)])
      return circle(x, y + dy, size * random.range(0.7, 1.1), tone)
    }
    return path(bed, mix('#7fbf5a', '#5fa052', row / 6)) + repeat(150 / size, flower)
  })
}

/** A road that runs from the lower edge up to the hills. */
export const road = (colour = '#f8e4b8') =>
  path(
    'M262 194Q282 208 256 220Q216 236 222 252Q232 278 200 308H130Q196 270 196 250Q196 230 232 214Q250 204 244 196Z',
    colour,
  )

// ---- who passes by -----------------------------------------------------------------------------

/** Somebody small on the way home, with a bundle. */
export const wanderer = (x: number, y: number, size: number, coat: string) =>
  at(
    x,
    y,
    g([
      ellipse(3, 0, 9, 2.4, C.shadow, { opacity: 0.25 }),
      line('M-2.4 -6V-1M2.4 -6V-1', '#5f5468', 3),
      path('M-5 -18H5L6.4 -5H-6.4Z', coat) + line('M5 -16L11 -22', coat, 3),
      circle(0, -23, 6.4, '#ffdcb8') + path('M-6.6 -23C-7 -32 7 -32 6.6 -23C3 -27 -3 -27 -6.6 -23Z', '#4a3b48'),
      circle(-8, -11, 4.6, C.red) + circle(-9, -12, 1, C.white),
    ]),
    size,
  )

const WINGS =
  'M0 0C-4 -14 -18 -14 -14 -3C-12 2 -4 3 0 0C-4 2 -10 8 -6 11C-2 12 0 6 0 0C0 6 3 12 7 10C11 7 5 2 0 0C5 3 13 1 14 -4C17 -15 4 -14 0 0Z'
export const butterfly = (x: number, y: number, size: number, colour: string, turn = 0) =>
  at(
    x,
    y,
    path(WINGS, fade(lit(colour, 0.5), colour)) + line('M0 -3V6M0 -3L-3 -8M0 -3L3 -8', '#5b3a3a', 1.2),
    size,
    turn,
  )
