/**
 * The land around the village in four seasons, from the sky down to the grass at one's feet. The sun stands at the upper
 * left; what is far away is paler and lies in mist.
 */
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { building } from '../house/index.ts'
import {
  at,
  blot,
  curve,
  dim,
  fade,
  gradAt,
  inLight,
  type Light,
  line,
  lit,
  n,
  type Pt,
  path,
  rect,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { chain, cloud, mountains, terracedHill } from '../nature/distance.ts'
import { type Tree, tree } from '../nature/index.ts'
import { meadow } from '../nature/meadow.ts'
import { C } from '../palette.ts'

export interface Season {
  sky: [high: string, low: string]
  /** Around the sun. */
  sun: string
  mountains: [far: string, near: string]
  /** Of the terraces, from the highest on. */
  fields: string[]
  grass: string
  trees: [Tree, Tree, Tree]
  flowers: string[]
  mist: string
  /** In which houses and trees stand. */
  light?: Light
}

const FROST: Light = { haze: ['#e4eef8', 0.46], saturation: 0.8 }

export const SEASONS = {
  spring: {
    sky: ['#86c9ea', '#fdf1d6'],
    sun: '#fff6d0',
    mountains: ['#b7dbe6', '#9fd0c4'],
    fields: ['#9ccb77', '#f3e07c', '#a5d27a', '#cdece8', '#b5dc7c'],
    grass: '#abd566',
    trees: ['blossom', 'blossom', 'willow'],
    flowers: [C.white, C.pink],
    mist: '#fdf6de',
  },
  summer: {
    sky: ['#6fbfe8', '#e6f6ee'],
    sun: '#fffbe0',
    mountains: ['#a5d4e4', '#86c5b0'],
    fields: ['#79b95e', '#a0d56c', '#7fc05f', '#a9db74', '#8fcb63'],
    grass: '#97cd58',
    trees: ['round', 'tall', 'willow'],
    flowers: [C.white, C.gold],
    mist: '#f1f8e6',
  },
  autumn: {
    sky: ['#8fc6de', '#ffe9be'],
    sun: '#fff0b8',
    mountains: ['#b9d2de', '#b4c8a4'],
    fields: ['#d8ab52', '#f5d26c', '#e3b452', '#f7dc80', '#f0c95c'],
    grass: '#c3cf66',
    trees: ['autumn', 'fruit', 'autumn'],
    flowers: ['#fff3c8', C.terra],
    mist: '#fff1d0',
  },
  winter: {
    sky: ['#9cc4e0', '#fbeee4'],
    sun: '#fff8ea',
    mountains: ['#cfdfec', '#b9d2e2'],
    fields: ['#edf4f9', '#d6e4f0', '#f6fafc', '#dfeaf4', '#eef5fa'],
    grass: '#eaf2f8',
    trees: ['pine', 'round', 'pine'],
    flowers: [],
    mist: '#f8f6f4',
    light: FROST,
  },
} satisfies Record<string, Season>

const lighted = ({ light }: Season, drawing: string) => (light && drawing ? inLight(light, drawing) : drawing)

export interface Land {
  size: [width: number, height: number]
  season: Season
  /** Where the hill of terraces stands, as a share of the width. */
  hill?: number
  /** Height of the horizon, as a share. */
  horizon?: number
  /** Beyond the meadow, in its mist: houses, roads. */
  far?: string
}

/** What its parts need to know. */
interface Place {
  width: number
  height: number
  /** Of the horizon. */
  level: number
  /** Where the hill of terraces stands. */
  hill: number
  season: Season
}

/** Everything behind the things of a scene. */
export function land({ size: [width, height], season, hill = 0.8, horizon = 0.5, far = '' }: Land) {
  const level = height * horizon
  const place = { width, height, level, hill: width * hill, season }
  return [
    sky(place),
    rect(0, level, width, height - level, fade(lit(season.grass, 0.4), season.grass)),
    hillWithTrees(place),
    lighted(season, woods(place) + far),
    veil(place),
    nearMeadow(place),
  ].join('')
}

function sky({ width, height, level, hill, season }: Place) {
  const random = rng(`sky${hill}`)
  const range = (colour: string, pace: number, rise: number) => {
    const seed = `${hill}${pace}`
    const peaks = chain(0, width, pace, rise, seed)
    return mountains({ peaks, base: level + 4, foot: level + height * 0.08, colour, mist: season.mist, seed })
  }
  const [high, low] = season.sky
  const [far, near] = season.mountains
  return [
    rect(0, 0, width, height, fade(high, low, 0, 0, 0, (level * 1.1) / height)),
    blot(width * 0.1, height * 0.08, width * 0.4, height * 0.7, season.sun, 0.95),
    cloud(width * random.range(0.34, 0.5), height * random.range(0.14, 0.24), height / 620, { low }),
    cloud(width * random.range(0.7, 0.86), height * 0.18, height / 470, { low }),
    range(far, 96, height * 0.32),
    range(near, 72, height * 0.18),
  ].join('')
}

/** A few trees stand on its top. */
function hillWithTrees({ width, height, level, hill: x, season }: Place) {
  const [base, reach, rise] = [level + height * 0.1, width * 0.27, height * 0.3]
  const [top, middle] = [base - rise, x - reach * 0.08]
  const steps = terracedHill({ x, base, reach, rise, colours: season.fields, seed: `hill${x}` })
  const crown = repeat(3, i => at(middle + i * 13 - 16, top + 4 + (i % 2) * 2, tree(season.trees[i], i + 3), 0.17))
  return lighted(season, crown) + steps
}

/** Along the horizon, with gaps. */
function woods({ width, level, hill, season: { trees } }: Place) {
  const random = rng(`woods${hill}`)
  return repeat(width / 44, i => {
    const [x, y, size] = [i * 44 + random.range(-10, 16), level + random.range(8, 17), random.range(0.2, 0.3)]
    return random.f() < 0.62 ? at(x, y, tree(trees[i % 3], i + 2), size) : ''
  })
}

const edgeOfMeadow = ({ height, level }: Place) => level + (height - level) * 0.36

/** Mist before all that is far. */
function veil(place: Place) {
  const {
    width,
    height,
    level,
    season: { mist },
  } = place
  const [top, foot] = [level - height * 0.16, edgeOfMeadow(place) + 8]
  const thickness = gradAt(
    [
      [0, mist, 0],
      [0.5, mist, 0.4],
      [1, mist, 0.05],
    ],
    [0, top],
    [0, foot],
  )
  return rect(0, top, width, foot - top, thickness)
}

function nearMeadow(place: Place) {
  const {
    width,
    height,
    season: { grass, flowers },
  } = place
  const top = edgeOfMeadow(place)
  const rim = `M-4 ${n(top + 6)}C${n(width * 0.2)} ${n(top - 12)} ${n(width * 0.36)} ${n(top + 12)} ${n(width * 0.58)} ${n(top + 2)}S${n(width * 0.86)} ${n(top - 12)} ${width + 4} ${n(top + 2)}`
  const outline = `${rim}V${height}H-4Z`
  const growth = meadow(width, height - top, grass, 'land', { flowers, size: 0.9, dense: flowers.length ? 1.6 : 0.3 })
  return (
    path(outline, fade(lit(grass, 0.14), dim(grass, 0.08))) +
    within(outline, at(0, top, growth)) +
    line(rim, lit(grass, 0.62), 2.6, { opacity: 0.85 })
  )
}

export const BROOK = '#9bdde2'
/** A road or brook that comes out of the distance, from its far end to the near one. */
export function way(from: Pt, to: Pt, width: number, bend: number, colour: string) {
  const side = (sign: number, more: number) =>
    Array.from({ length: 9 }, (_, i): Pt => {
      const along = i / 8
      const nearness = along ** 1.7
      const winding = Math.sin(along * 5.6) * bend * (0.25 + along) * (1 - along * 0.55)
      const half = 1.5 + (width / 2) * nearness + more
      return [
        from[0] + (to[0] - from[0]) * nearness + winding + sign * half,
        from[1] + (to[1] - from[1]) * along ** 1.25,
      ]
    })
  const band = (more: number) => `${curve(side(-1, more), false)}L${curve(side(1, more).reverse(), false).slice(1)}Z`
  return path(band(2), dim(colour, 0.2)) + path(band(0), colour)
}

/** One of the village's houses, seen from afar. */
export const house = (slug: string, level: number, x: number, y: number, size = 0.34) =>
  at(x, y, whole(drawBuilding(slug, level), 0.3), size)

/** The cottage under snow. */
export const snowedIn = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    building({
      w: 2.2,
      l: 2,
      yard: 'none',
      seed: 5,
      volumes: [
        {
          height: 58,
          roofColor: '#e9f1f8',
          ridgeColor: '#ffffff',
          curl: 8,
          box: [0.2, 0.2, 1.8, 1.3],
          rise: 50,
          chimney: [0.55, 0.6],
          open: [
            { face: 'L', at: 0.6, kind: 'door' },
            { face: 'L', at: 0.22, kind: 'window' },
            { face: 'R', at: 0.5, kind: 'window' },
          ],
        },
      ],
    }),
    size,
  )

/** A tree of the season at the edge of a picture. */
export const nearTree = (season: Season, x: number, y: number, size: number, seed = 4) =>
  lighted(season, at(x, y, tree(season.trees[0], seed), size))
