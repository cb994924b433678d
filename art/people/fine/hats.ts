/** What hats are made of, seen from near: plaited straw, felt with seams, starched linen. */
import { dim, line, lit, n, repeat, stitches, within } from '../../kit/index.ts'
import type { HatName } from '../hats.ts'

type Ring = [y: number, rx: number, ry: number]

/** Rows of plaited straw: short slanted strokes along each ring, with the light under them. */
function plaits(rings: Ring[], colour: string) {
  const strokes = rings
    .map(([y, rx, ry]) => {
      const count = Math.round(rx * 0.9)
      return repeat(count, i => {
        const angle = (i / count) * Math.PI * 2
        return `M${n(2 + Math.cos(angle) * rx)} ${n(y + Math.sin(angle) * ry)}l2.8 -1.3`
      })
    })
    .join('')
  return (
    line(strokes, dim(colour, 0.42), 0.8, { opacity: 0.42 }) +
    line(strokes, lit(colour, 0.6), 0.8, { opacity: 0.5, transform: 'translate(.4 1.5)' })
  )
}

/** The brim in front of the crown, and the crown above its ribbon. */
const BRIM = 'M-70 -90H-31V-71Q2 -60 35 -71V-90H74V-50H-70Z'
const CROWN = 'M-26 -82C-23 -104 27 -104 30 -82Q2 -74 -26 -82Z'
const BRIM_RINGS: Ring[] = [
  [-70, 62, 11.4],
  [-70, 55, 9],
  [-70, 48, 7],
]
const CROWN_RINGS: Ring[] = [
  [-84, 30, 8],
  [-90, 28, 8],
  [-96, 24, 7],
]
const CONE = 'M2 -118C14 -104 44 -78 70 -61C44 -47 -40 -47 -66 -61C-40 -78 -10 -104 2 -118Z'
const CONE_RINGS: Ring[] = [
  [-62, 60, 9],
  [-70, 46, 8],
  [-78, 36, 7],
  [-87, 26, 6],
  [-96, 17, 5],
]
const PLEATS = 'M-28 -80Q-30 -92 -36 -100M-6 -78Q-6 -92 -8 -106M14 -78Q15 -92 18 -106M32 -80Q36 -90 40 -98'

const STUFFS: Partial<Record<HatName, (colour: string) => string>> = {
  straw: colour => within(BRIM, plaits(BRIM_RINGS, colour)) + within(CROWN, plaits(CROWN_RINGS, colour)),
  conical: colour => within(CONE, plaits(CONE_RINGS, colour)),
  chef: () => line(PLEATS, '#d9c4b4', 1.4, { opacity: 0.8 }) + stitches('M-41 -61C-20 -52 26 -52 45 -61', '#cdb49c', 1),
  cap: colour =>
    stitches('M-44 -60C-26 -69 28 -69 47 -60M-2 -92Q-22 -82 -29 -66M6 -92Q28 -82 33 -66', lit(colour, 0.5), 1),
  kerchief: colour => stitches('M-47 -49C-26 -76 32 -74 49 -49', lit(colour, 0.7), 1.2),
  headband: colour => stitches('M-45 -57C-28 -70 30 -71 47 -57', lit(colour, 0.5), 1),
  towel: colour => stitches('M-34 -84Q2 -96 38 -82M-38 -74Q2 -86 42 -73', dim(colour, 0.3), 0.8),
}
export const hatStuff = (name: HatName, colour: string) => STUFFS[name]?.(colour) ?? ''
