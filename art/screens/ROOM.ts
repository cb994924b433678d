/** The signs of the room inside the main house. */
import { greeting, heart } from '../icons/bodies/marks.ts'
import { flower } from '../icons/bodies/plants.ts'
import { flat, round, solid } from '../icons/bodies/shade.ts'
import { fitted } from '../icons/index.ts'
import { at, circle, dim, fade, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const sign = (drawing: () => string): Drawing => ({
  svg: () => fitted(34, 34, 68, drawing()),
  size: [68, 68],
  bleed: [3, 3, 3, 3],
})

/** Full of things for the house. */
const bag = (colour: string, print: string) =>
  solid(line('M-17 -20C-17 -56 17 -56 17 -20', dim(colour, 0.45), 8)) +
  solid([path('M-34 -26H34L39 46H-39Z', flat(colour)), flower(0, 12, 22, print)])
const bags = () => at(28, 18, bag(C.gold, C.red), 0.8) + at(-16, 4, bag(C.jade, C.white), 1.1)

/** An armchair where one can read in the evening. */
const armchair = () =>
  solid([
    line('M42 -30V52', C.woodDim, 8) + rect(26, 48, 32, 11, round(C.woodDim), 5),
    path('M16 -28L28 -62H54L66 -28Z', flat(C.gold)),
  ]) +
  solid([
    line('M-46 44V56M12 44V56', C.woodDim, 9),
    rect(-48, -22, 64, 60, flat(C.terra), 18),
    rect(-42, 14, 52, 24, flat(lit(C.terra, 0.35)), 9),
    rect(-62, 4, 24, 44, flat(C.terra), 11) + rect(6, 4, 24, 44, flat(C.terra), 11) + rect(-50, 32, 68, 16, C.terra, 5),
  ])

const twoHearts = () => solid(heart(28, -26, 58, C.pink)) + solid(heart(-14, 14, 88))

/** A token with a little house on it. */
const token = () =>
  circle(0, 0, 54, '#8f6ac0') +
  circle(0, -3, 50, fade('#d9bdf5', '#a982da')) +
  circle(0, -3, 38, fade('#b792e4', '#c9a8ee')) +
  path('M-28 -4L0 -29L28 -4L21 2V20H-21V2Z', C.paper) +
  rect(-6, 2, 12, 18, '#8f6ac0', 3)

const question: Drawing = {
  svg:
    circle(16, 16, 16, C.ink) +
    circle(16, 16, 13.4, fade('#ffe6a6', '#f8c566')) +
    path('M11.5 12.5A4.6 4.6 0 1 1 17.5 16.6Q16 17.2 16 19.4', 'none', {
      stroke: '#7b432c',
      strokeWidth: 3.2,
      strokeLinecap: 'round',
    }) +
    circle(16, 23.4, 2, '#7b432c'),
  size: [32, 32],
}

export const ROOM: Drawings = {
  'room-store': sign(bags),
  'room-plan': sign(armchair),
  'room-visit': sign(greeting),
  'room-lover': sign(twoHearts),
  cozy: sign(() => heart(0, 0, 104)),
  points: sign(token),
  question,
}
