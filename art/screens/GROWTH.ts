/** Pictures of the pages that show a building growing: the meadow it stands on, the light behind it, the arrow to it. */
import { at, circle, clip, contour, fade, g, path, radial, rect, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { land, nearTree, SEASONS } from './land.ts'

const CORNER = 20
const RAYS = 12

function meadow(width: number, height: number): Drawing {
  const r = CORNER
  const frame = `M${r} 0H${width - r}Q${width} 0 ${width} ${r}V${height - r}Q${width} ${height} ${width - r} ${height}H${r}Q0 ${height} 0 ${height - r}V${r}Q0 0 ${r} 0Z`
  const { spring, summer } = SEASONS
  const country = () => [
    land({ size: [width, height], season: spring, hill: 0.2, horizon: 0.42 }),
    nearTree(spring, 18, height * 0.72, 0.6),
    nearTree(summer, width - 20, height * 0.74, 0.6, 5),
  ]
  return {
    svg: () => g(country(), { clipPath: clip(frame) }) + path(frame, 'none', { stroke: '#8d5638', strokeWidth: 3 }),
    size: [width, height],
    bleed: [2, 2, 2, 2],
  }
}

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
    g([rect(0, 0, 184, 160, fade('#bfe7f2', '#fff2cf')), path('M0 74Q46 56 92 70T184 64V160H0Z', '#b3da6b')], {
      clipPath: clip('M16 0H168Q184 0 184 16V144Q184 160 168 160H16Q0 160 0 144V16Q0 0 16 0Z'),
    }) + rect(1, 1, 182, 158, 'none', 15, { stroke: '#c99f6c', strokeWidth: 3 }),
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
  Decoration: { 'growth-meadow': meadow(602, 400) },
  MainBuilding: { ...SHARED, 'growth-meadow': meadow(528, 260) },
}
