/** Sky, sun and mountains behind the valley. */
import { at, blot, circle, g, grad, path, rect, repeat, rng, type Stop } from '../kit/index.ts'
import { cloud, mountains, type Peak } from '../nature/distance.ts'
import { HEIGHT, LEFT, TOP, WIDTH } from './camera.ts'
import type { Hour } from './hours.ts'

export const MIST: Record<Hour, string> = { day: '#fdf6de', evening: '#f6c9a0' }

const AIR: Record<Hour, Stop[]> = {
  day: [
    [0, '#7cc4e8'],
    [0.14, '#a3d9ef'],
    [0.26, '#cdebec'],
    [0.36, '#fdf3d2'],
  ],
  evening: [
    [0, '#3d4a86'],
    [0.1, '#5a5e9e'],
    [0.2, '#8d72a8'],
    [0.28, '#d98f9c'],
    [0.34, '#f8b98c'],
    [0.39, '#ffdfa6'],
  ],
}
const SUN: Record<Hour, string> = { day: '#fff5cf', evening: '#ffd79a' }
const CLOUD = {
  day: {},
  evening: { top: '#ffd9b8', low: '#b98aa8', shade: '#a37da8', opacity: 0.6 },
}

export function sky(hour: Hour) {
  const clouds = [
    [452, 232, 0.84],
    [250, 330, 0.6],
    [590, 70, 0.6],
    [900, 60, 1.1],
    [-60, 380, 0.9],
  ]
  return [
    rect(LEFT, TOP, WIDTH, HEIGHT, grad(AIR[hour])),
    blot(400, 430, 520, 330, SUN[hour], 0.95),
    hour === 'evening' ? stars() : '',
    ...clouds.map(([x, y, size]) => cloud(x, y, size, CLOUD[hour])),
  ].join('')
}
function stars() {
  const random = rng('stars')
  const few = repeat(14, () =>
    circle(random.range(330, 760), random.range(0, 180), random.range(1.2, 2.2), '#fff3d6', {
      opacity: random.range(0.35, 0.8),
    }),
  )
  const first =
    blot(0, 0, 20, 20, '#fff6d0', 0.5) +
    path('M0 -11Q1.4 -1.4 11 0Q1.4 1.4 0 11Q-1.4 1.4 -11 0Q-1.4 -1.4 0 -11Z', '#fffbe4')
  return few + at(486, 148, first, 1.15)
}

/** From the furthest to the nearest. */
const RANGES: { peaks: string; base: number; foot: number; colours: Record<Hour, string>; wooded?: boolean }[] = [
  {
    peaks:
      '-210 120 90, -60 84 120, 70 150 64, 150 104 60, 300 50 90, 470 96 70, 560 148 66, 660 120 60, 800 160 90, 960 110 90',
    base: 452,
    foot: 505,
    colours: { day: '#b9dde8', evening: '#b08bb2' },
  },
  {
    peaks:
      '-230 70 80, -120 118 62, -20 70 70, 30 112 46, 190 56 60, 420 34 110, 610 78 52, 700 104 60, 880 90 80, 1010 120 60',
    base: 474,
    foot: 525,
    colours: { day: '#9fd2d2', evening: '#967299' },
  },
  {
    peaks: '-200 60 110, -30 66 90, 110 44 100, 290 22 120, 430 20 110, 560 34 100, 690 60 100, 900 74 130',
    base: 498,
    foot: 560,
    colours: { day: '#9fd3a8', evening: '#8a6a90' },
    wooded: true,
  },
]
const readPeaks = (text: string) =>
  text.split(', ').map((peak): Peak => {
    const [x, rise, reach] = peak.split(' ').map(Number)
    return { x, rise, reach }
  })

export const ranges = (hour: Hour) =>
  g(
    RANGES.map(({ peaks, colours, ...range }, i) =>
      mountains({ ...range, peaks: readPeaks(peaks), colour: colours[hour], mist: MIST[hour], seed: `range${i}` }),
    ),
  )
