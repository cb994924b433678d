/** The stage on which stories are told: grandfather's yard above the valley, by day and in the evening. */
import { at, blot, g, radial, rect } from '../kit/index.ts'
import { HEIGHT, LEFT, TOP, WIDTH } from './camera.ts'
import { home } from './home.ts'
import type { Hour } from './hours.ts'
import { life, petals } from './life.ts'
import { lowWall } from './lowWall.ts'
import { oldTree } from './oldTree.ts'
import { ranges, sky } from './sky.ts'
import { bank, swallows, valley, village } from './valley.ts'
import { dapples, yard } from './yard.ts'

/** From the furthest to the nearest. */
export const stage = (hour: Hour) =>
  [
    sky(hour),
    ranges(hour),
    valley(hour),
    village(hour),
    swallows(),
    bank(hour),
    yard(hour),
    hour === 'day' ? dapples() : '',
    lowWall(hour),
    hour === 'day' ? sunbeams() : '',
    home(hour),
    oldTree(hour),
    hour === 'evening' ? dusk() : '',
    life(hour),
    petals(hour),
  ].join('')

/** Morning light falls through the crown. */
const sunbeams = () =>
  g([
    at(180, 480, blot(0, 0, 60, 620, '#fff6c8', 0.3), 1, -18),
    at(360, 420, blot(0, 0, 46, 640, '#fff6c8', 0.26), 1, -24),
  ])

/** It gathers in the corners. */
const dusk = () =>
  rect(
    LEFT,
    TOP,
    WIDTH,
    HEIGHT,
    radial(
      [
        [0.45, '#2c2a66', 0],
        [1, '#2c2a66', 0.34],
      ],
      0.5,
      0.46,
      0.72,
    ),
  )
