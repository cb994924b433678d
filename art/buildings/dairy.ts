/** Dairy: a red barn with milk cans, the largest as tall as the door. */
import { across, dim, ellipse, foot, line, lit, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, drum, haystack, hoops } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

const MEADOW = '#8fc065'
const BARN = '#d9705a'
const TIN = '#dfe6ea'

function milkCan(scale: number) {
  const light = across('#fffdf5', TIN, dim(TIN, 0.4), 0.4)
  const outline = 'M-21 -4V-38C-21 -50 -12 -50 -11 -60H11C12 -50 21 -50 21 -38V-4C14 5 -14 5 -21 -4Z'
  return sized(
    scale,
    foot(22, 10) +
      path('M-20 -40C-33 -44 -32 -58 -15 -54M20 -40C33 -44 32 -58 15 -54', 'none', {
        stroke: dim(TIN, 0.45),
        strokeWidth: 4,
      }) +
      path(outline, light) +
      path('M-21 -12V-27C-12 -19 12 -19 21 -27V-12C12 -4 -12 -4 -21 -12Z', C.sky) +
      path('M0 -21C4 -15 5 -13 3.4 -10.6C1.6 -8.6 -1.6 -8.6 -3.4 -10.6C-5 -13 -4 -15 0 -21Z', C.white) +
      ellipse(0, -60, 14, 5.4, dim(TIN, 0.2)) +
      ellipse(0, -62, 14, 5.4, lit(TIN, 0.5)) +
      ellipse(0, -65, 4, 3, dim(TIN, 0.3)),
  )
}

/** White tank with a round top. */
const tank =
  foot(24, 10) +
  drum(20, 78, '#fbf3e4') +
  hoops(20, [20, 42, 64], '#b9c4cc', 2) +
  path('M-20 -78C-20 -100 20 -100 20 -78C14 -70 -14 -70 -20 -78Z', across(lit(MEADOW, 0.4), MEADOW, dim(MEADOW, 0.3))) +
  line('M-6 -2V-74M2 -1V-73M-6 -14H2M-6 -28H2M-6 -42H2M-6 -56H2', '#a9b3bd', 2)

export function dairy(level: Level): Art {
  const barn = body(level, {
    box: [0.55, 0.2, by(level, 1.5, 1.6), by(level, 1.2, 1.3)],
    colour: MEADOW,
    ridge: 'y',
    wall: 'plank',
    tint: by(level, C.plank, BARN),
    trim: C.white,
    rise: by(level, 36, 42, 46),
    ground: [onL(0.5, 'gate', { w: 36, color: by(level, C.wood, '#f3e2cc') }), onR(0.5, 'window')],
    upper: [onL(0.5, 'gate', { w: 24, color: '#f3e2cc' }), onR(0.3, 'window'), onR(0.7, 'window')],
  })
  return grown(level, {
    size: [2, 2],
    seed: 39,
    volumes: [barn],
    things: [
      [1, 1.15, 1.68, milkCan(by(level, 0.85, 0.95, 1, 1.08, 1.16))],
      [1, 1.58, 1.68, milkCan(0.45)],
      [1, 0.4, 1.62, haystack(by(level, 0.9, 1, 1.05))],
      [2, 1.8, 1.56, milkCan(0.45)],
      roofSign(barn, '奶', '#6aa5c4'),
      [3, 0.3, 0.95, sized(by(level, 0, 0, 0.95, 1.15, 1.25), tank)],
      [2, 1.88, 1.86, banner('奶', '#6aa5c4', 0.85)],
    ],
  })
}
