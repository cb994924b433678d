/** A building is finished: dust rolls from under it, the sun breaks out behind it, confetti rains in front. */
import { BuildingDesc } from '../../tables/data/buildings.ts'
import { points, rng } from '../kit/index.ts'
import { HX } from '../kit/iso.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { glide, keys } from './making/motions.ts'
import { flash, ripple, SUNLIGHT, sunburst } from './parts/lights.ts'
import { burst, dwindle, times, twinkles } from './parts/showers.ts'
import { confetti, puff, sparkle, starlet } from './parts/trinkets.ts'

const SECONDS = 1.8

/**
 * One animation for each footprint, named with the smaller side first. The name does not tell which way the longer side
 * lies, so all is drawn around the middle of both: `radius` is half the footprint's width on the screen.
 */
function forEachFootprint(draw: (radius: number) => Layer[]): Effect {
  const footprints = Object.values(BuildingDesc).map(({ width, length }) => [width, length].sort((a, b) => a - b))
  const radii = new Map(footprints.map(([short, long]) => [`${short}x${long}`, ((short + long) * HX) / 2]))
  const scene = (radius: number) => ({ seconds: SECONDS, layers: [{ y: -radius / 2, children: draw(radius) }] })
  const animations = Object.fromEntries([...radii].sort().map(([name, radius]) => [name, scene(radius)]))
  return { bounds: [-400, -680, 800, 760], enlarge: 1.5, animations }
}

/** Along the two front edges (`side` 1) or the two back edges (-1). */
function dust(radius: number, side: number): Layer[] {
  const count = Math.round(radius / 30) + 3
  const random = rng(radius * side)
  return times(count, i => {
    const along = (2 * i) / (count - 1) - 1
    const [x, y] = [along * radius * 0.88, side * (1 - Math.abs(along)) * radius * 0.44]
    const lasts = random.range(0.65, 0.9)
    return {
      picture: puff(),
      start: random.range(0, 0.08),
      lasts,
      x: glide(x, x + along * 56, lasts),
      y: keys([0, y - 10, 'out'], [lasts * 0.5, y + side * 14, 'in'], [lasts, y - 8]),
      rotation: glide(0, along * 40, lasts),
      scale: dwindle(lasts, random.range(0.75, 1.1) * (0.7 + radius / 600)),
    }
  })
}

export const behindBuilding = () =>
  forEachFootprint(radius => [
    {
      scaleY: 0.5,
      children: [
        flash(radius * 3, SUNLIGHT, { lasts: 1.2 }),
        ripple(radius * 2.4 + 80, C.white, { lasts: 0.7 }),
        ripple(radius * 2.2 + 60, C.gold, { start: 0.18, lasts: 0.8 }),
      ],
    },
    {
      y: -30 - radius * 0.3,
      start: 0.1,
      children: [
        flash(radius * 2 + 200, SUNLIGHT, { lasts: 1.4 }),
        sunburst(radius * 2.6 + 260, C.paper, { lasts: 1.6 }),
      ],
    },
    ...dust(radius, -1),
  ])

export const beforeBuilding = () =>
  forEachFootprint(radius => {
    const glints = points('-.5 -.3, .45 -.7, -.15 -1, .6 -.1, -.65 -.8, .1 -.4').map(([x, y]): [number, number] => [
      x * (radius + 30),
      y * (radius * 0.6 + 80),
    ])
    const shower = [
      burst(confetti(), {
        count: Math.round(14 + radius / 12),
        reach: [radius + 70, radius * 0.5 + 80],
        start: 0.12,
        seconds: 1.6,
        fall: 130,
        spin: 600,
        size: 0.9 + radius / 800,
      }),
      burst([starlet()], {
        count: 7,
        reach: [radius * 0.8 + 60, radius * 0.4 + 90],
        start: 0.08,
        seconds: 1.1,
        fall: 40,
        size: 0.8 + radius / 500,
      }),
    ]
    return [
      ...dust(radius, 1),
      { y: -70 - radius * 0.55, children: shower },
      twinkles(sparkle(), glints, { start: 0.5, seconds: 1.25, rise: 24, size: 1.2 }),
    ]
  })
