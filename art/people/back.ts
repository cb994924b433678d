/** What is carried on the back. (0, 0) lies between the hips. */
import { at, circle, line, lit, n, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Look } from './look.ts'
import { seam, shaded } from './shade.ts'

const WICKER = '#dda35c'

/** Round wicker basket with a red band; the goods look over its rim. */
function basket(color: string) {
  const goods =
    path('M6 -60L14 -92Q22 -96 26 -88L20 -58Z', shaded('#fff1d8')) +
    line('M12 -84L25 -82', C.red, 4) +
    path('M-16 -58Q-30 -74 -22 -86Q-14 -80 -10 -62ZM-12 -58Q-14 -82 -4 -90Q2 -78 -2 -58Z', C.leaf) +
    circle(-12, -62, 9.5, shaded('#f59b3c')) +
    circle(5, -63, 10.5, shaded(C.red))
  const body = 'M-27 -58C-31 -40 -29 -14 -21 -7Q2 1 26 -7C34 -14 36 -40 32 -58Q2 -50 -27 -58Z'
  const weave =
    'M-29 -44Q2 -36 33 -44M-29 -22Q2 -14 33 -22M-16 -54V-43M2 -51V-40M20 -53V-43M-8 -20V-8M12 -19V-8M-22 -21V-10M27 -21V-11'
  const band = path('M-29.6 -40Q2 -32 33.6 -40L33 -27Q2 -19 -29 -27Z', C.red) + circle(2, -29, 4.4, C.gold)
  return (
    goods +
    path(body, shaded(color)) +
    seam(weave, color, 2.4, 0.5) +
    band +
    path('M-31 -62Q2 -54 36 -62V-55Q2 -46 -31 -55Z', lit(color, 0.3))
  )
}

const pack = (color: string) =>
  path('M-24 -62Q-26 -72 -12 -74H16Q28 -72 27 -60L29 -14Q28 -4 16 -4H-12Q-25 -4 -25 -14Z', shaded(color)) +
  path('M-15 -36H20V-12H-15Z', lit(color, 0.16)) +
  seam('M-15 -36H20M-22 -52Q2 -44 26 -52', color, 2.4) +
  circle(2, -24, 3.4, C.gold)

/** Swallow-shaped paper kite, wider than its owner. */
const kite = (color: string) =>
  at(
    0,
    -14,
    path(
      'M0 -66C-20 -92 -58 -96 -76 -72C-54 -66 -34 -50 -16 -44L-22 -6L0 -22L22 -6L16 -44C34 -50 54 -66 76 -72C58 -96 20 -92 0 -66Z',
      shaded(color),
    ) +
      path('M-26 -78Q-48 -84 -60 -72Q-42 -68 -28 -60ZM26 -78Q48 -84 60 -72Q42 -68 28 -60Z', C.gold) +
      circle(-40, -72, 5, C.red) +
      circle(40, -72, 5, C.red) +
      line('M0 -64V-20', '#84543b', 3),
    1.28,
  )

/** Open umbrella resting on the shoulder: a bright disc behind the head. */
const umbrella = (color: string) => {
  const rib = (i: number) => [Math.cos((i * Math.PI) / 4 + 0.2) * 66 + 8, Math.sin((i * Math.PI) / 4 + 0.2) * 66 - 96]
  const ribs = [0, 1, 2, 3, 4, 5, 6, 7].map(rib)
  const rim = ribs.map(([x, y], i) => {
    const [nx, ny] = ribs[(i + 1) % 8]
    return `${i ? '' : `M${n(x)} ${n(y)}`}Q${n(8 + ((x + nx) / 2 - 8) * 0.94)} ${n(-96 + ((y + ny) / 2 + 96) * 0.94)} ${n(nx)} ${n(ny)}`
  })
  return (
    path(`${rim.join('')}Z`, shaded(color)) +
    seam(ribs.map(([x, y]) => `M8 -96L${n(x)} ${n(y)}`).join(''), color, 2.6, 0.5) +
    circle(8, -96, 44, 'none', { stroke: lit(color, 0.5), strokeWidth: 5, opacity: 0.7 })
  )
}

const LOADS = {
  basket: [basket, WICKER],
  pack: [pack, '#c9744f'],
  kite: [kite, '#7cc3e0'],
  umbrella: [umbrella, '#f7825f'],
} as const

export function load(look: Look) {
  if (!look.back) return ''
  const [draw, usual] = LOADS[look.back]
  return draw(look.backColor ?? usual)
}
/** Two straps over the shoulders, seen from the front. */
export const straps = (look: Look) =>
  look.back === 'basket' || look.back === 'pack'
    ? line('M-19 -62Q-25 -42 -20 -22M22 -62Q27 -42 23 -24', '#96603e', 4.6)
    : ''
