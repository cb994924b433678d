/** Pictures of the pages that show a building growing: the meadow it stands on, the light behind it, the arrow to it. */
import { at, circle, contour, fade, g, path, radial, rect, repeat, rounded, turned, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { nearTree, SEASONS } from './land.ts'
import { fairground } from './rareBuildings.ts'
import { scene } from './scene.ts'

const RAYS = 12

const meadow = (width: number, height: number): Drawing =>
  scene({
    size: [width, height],
    season: SEASONS.spring,
    hill: 0.2,
    horizon: 0.42,
    things: () =>
      nearTree(SEASONS.spring, 18, height * 0.72, 0.6) + nearTree(SEASONS.summer, width - 20, height * 0.74, 0.6, 5),
  })

function rays() {
  const light = (opacity: number) =>
    radial([
      [0, '#fff6c8', opacity],
      [1, '#fff6c8', 0],
    ])
  const wedges = repeat(RAYS, i => turned((i * 360) / RAYS, path('M0 0L-13 -99H13Z', '#fff')))
  const mask = `<mask id="growth-rays">${wedges}</mask>`
  return at(100, 100, mask + circle(0, 0, 84, light(1)) + g(circle(0, 0, 100, light(1)), { mask: 'url(#growth-rays)' }))
}

/** Sky and grass behind a single building in a list. */
const plot: Drawing = {
  svg:
    within(rounded(184, 160, 16), [
      rect(0, 0, 184, 160, fade('#bfe7f2', '#fff2cf')),
      path('M0 74Q46 56 92 70T184 64V160H0Z', '#b3da6b'),
    ]) + rect(1, 1, 182, 158, 'none', 15, { stroke: '#c99f6c', strokeWidth: 3 }),
  size: [184, 160],
  bleed: [1, 1, 1, 1],
}

const SHARED: Drawings = {
  'growth-rays': { svg: rays, size: [200, 200] },
  'growth-arrow': {
    svg: g(path('M2 14H22V2L46 22L22 42V30H2Z', fade('#ffe07a', '#f59c3c')), { filter: contour(2.4, C.ink, 1) }),
    size: [48, 44],
    bleed: [4, 4, 4, 4],
  },
}

export const GROWTH: Record<'Building' | 'Buildmake' | 'Decoration' | 'MainBuilding', Drawings> = {
  Buildmake: { plot },
  Building: { ...SHARED, 'growth-meadow': meadow(602, 280), 'growth-meadow-low': meadow(602, 196) },
  Decoration: { fairground },
  MainBuilding: { ...SHARED, 'growth-meadow': meadow(528, 260) },
}
