/** The pictures of the task windows: the chest of rewards, and the land behind a chapter's name and a villager. */
import { at, circle, clip, contour, fade, g, line, path, rect, repeat } from '../kit/index.ts'
import { cloud, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const BRASS = fade('#ffe08a', C.goldDim)
const LACQUER = fade('#f0684c', C.redDim)

const bands = (y: number, height: number) => rect(24, y, 13, height, BRASS, 3) + rect(83, y, 13, height, BRASS, 3)
const box = rect(10, 56, 100, 48, LACQUER, 9) + bands(56, 48)
const clasp = rect(49, 48, 22, 27, BRASS, 7) + circle(60, 59, 4, C.woodDim) + rect(58, 60, 4, 9, C.woodDim, 2)

const closedLid =
  path('M7 58V42Q7 18 33 18H87Q113 18 113 42V58Z', fade('#ff8a66', C.red)) +
  line('M44 27H76', C.white, 4, { opacity: 0.45 }) +
  bands(18, 40) +
  rect(6, 52, 108, 9, BRASS, 4)

const openLid =
  path('M14 52L9 20Q8 6 24 6H96Q112 6 111 20L106 52Z', BRASS) +
  path('M22 50L18 22Q17 14 27 14H93Q103 14 102 22L98 50Z', C.redDim) +
  rect(12, 44, 96, 18, C.soilDim, 6)

const chest = (svg: string): Drawing => ({
  svg: g(svg, { filter: contour(3, C.ink, 1) }),
  size: [120, 110],
  bleed: [3, 3, 3, 3],
})

/** Sun, hills and a few trees in a frame, calm in the middle. */
function countryside(width: number, height: number): Drawing {
  const frame = `M20 0H${width - 20}q20 0 20 20V${height - 20}q0 20 -20 20H20q-20 0 -20 -20V20q0 -20 20 -20Z`
  const hills = (rise: number, shape: string, colour: string) =>
    path(`M0 ${height - rise}${shape}V${height}H0Z`, colour)
  const land = () => [
    rect(0, 0, width, height, fade('#a8def0', '#fff2cf')),
    circle(62, 44, 36, '#fff6c8', { opacity: 0.4 }) + circle(62, 44, 24, '#fff6c8'),
    path(cloud(width - 96, 34, 50, 13, 9), C.white, { opacity: 0.85 }),
    hills(50, 'q90 -50 190 -6t220 -10t240 10', '#a5d9a8'),
    hills(30, 'q160 -22 320 0t330 -6', C.grass),
    at(44, height - 14, tree('blossom', 4), 0.7),
    at(width - 92, height - 22, tree('round', 5), 0.5),
    at(width - 40, height - 10, tree('fruit', 3, '#ffab3d'), 0.65),
  ]
  const edge = path(frame, 'none', { stroke: C.woodDim, strokeWidth: 3 })
  return { svg: () => g(land(), { clipPath: clip(frame) }) + edge, size: [width, height], bleed: [2, 2, 2, 2] }
}

const notches = (parts: number): Drawing => ({
  svg: repeat(parts - 1, i => rect(((i + 1) * 410) / parts - 1, 0, 2, 24, C.ink, 0, { opacity: 0.3 })),
  size: [410, 24],
})

export const TASKS: Drawings = {
  'chest-closed': chest(box + closedLid + clasp),
  'chest-open': chest(openLid + box + rect(6, 55, 108, 9, BRASS, 4)),
  'chapter-banner': countryside(602, 140),
  'help-scene': countryside(634, 250),
  'notches-7': notches(7),
}
