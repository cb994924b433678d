/** The evening behind the gate: sky, moon and mountains. */
import type { Picture } from '../../../baking/Picture.ts'
import { blot, circle, grad, path, rect, repeat, rng, type Stop } from '../../../kit/index.ts'
import { chain, cloud, mountains } from '../../../nature/distance.ts'
import type { Layer } from '../../making/Effect.ts'
import { glide, keys } from '../../making/motions.ts'
import { haze, plain } from '../../parts/pictures.ts'

/** What is far, or under confetti, needs fewer pixels. */
export const thrifty = (picture: Picture): Picture => ({ ...picture, scale: 0.6 })

export const evening = (): Layer => ({
  alpha: glide(0, 1, 0.2),
  children: [
    { picture: sky(), scaleX: 200, scaleY: 2, y: -600 },
    ...[-1, 0, 1].map((i): Layer => ({ picture: stars(), x: i * 420, y: i ? -520 : -560 })),
    { picture: moon(), x: -226, y: -540 },
    ...clouds(),
    ...[-1, 1, 0].map((i): Layer => ({ picture: ranges(), x: i * 1198, scaleX: i ? -1 : 1 })),
  ],
})

/** They drift over the roofs. */
const clouds = () =>
  [
    [-330, -440, 1.15],
    [270, -380, 0.9],
    [-350, -250, 0.8],
    [700, -480, 1.3],
    [-760, -420, 1],
  ].map(([x, y, scale]): Layer => ({ picture: eveningCloud(), x: keys([0, x], [4, x + 50]), y, scale }))

/** It is stretched sideways over any screen. */
export const stretched = (height: number, tones: Stop[]) =>
  haze(rect(-20, -height / 2, 40, height, grad(tones)), 40, height)

const sky = () =>
  stretched(600, [
    [0.05, '#3d4a86'],
    [0.42, '#5f60a2'],
    [0.62, '#9a74a8'],
    [0.78, '#e0949a'],
    [0.88, '#fbbf8e'],
    [0.96, '#ffdfa6'],
  ])

function stars() {
  const random = rng('stars')
  const one = () => circle(random.range(-180, 180), random.range(-90, 90), random.range(1.4, 2.8), '#fff3d6')
  return thrifty(plain(repeat(12, one), 400, 200))
}
const moon = () =>
  thrifty(
    plain(blot(0, 0, 90, 90, '#fff0c0', 0.5) + path('M8 -36A36 36 0 1 0 32 20A30 30 0 0 1 8 -36Z', '#fff6d4'), 180),
  )

const eveningCloud = () =>
  haze(cloud(0, 0, 1, { top: '#ffd9b8', low: '#b98aa8', shade: '#a37da8', opacity: 0.7 }), 280, 140)

/** Two ranges that dissolve in the last light behind the wall. */
function ranges() {
  const range = (base: number, rise: number, colour: string, pace: number) =>
    mountains({
      peaks: chain(-470, 470, pace, rise, colour),
      base,
      foot: 10,
      colour,
      mist: '#f6c9a0',
      seed: colour,
    })
  return { ...haze(range(-110, 130, '#a886b2', 150) + range(-70, 70, '#8a6a94', 120), 1200, 560), scale: 0.4 }
}
