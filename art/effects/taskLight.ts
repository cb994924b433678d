/** Two lights that chase each other round the task bar while a reward waits. */
import { centred } from '../baking/Picture.ts'
import { blur, type Pt, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { swing } from './making/motions.ts'
import { glow, SUNLIGHT } from './parts/lights.ts'
import { plain } from './parts/pictures.ts'
import { times } from './parts/showers.ts'
import { sparkle } from './parts/trinkets.ts'

const BAR = { width: 470, height: 104, radius: 20 }
const ROUND = 3

/** The point at a share of the way round the bar's edge, clockwise from its upper left. */
function onEdge(share: number): Pt {
  const { radius } = BAR
  const [across, down, corner] = [BAR.width - 2 * radius, BAR.height - 2 * radius, (Math.PI / 2) * radius]
  const half = across + down + 2 * corner
  const side = share < 0.5 ? 1 : -1
  const way = (share % 0.5) * 2 * half
  const within = (from: number, length: number) => Math.min(length, Math.max(0, way - from))
  const angle = (within(across, corner) + within(across + corner + down, corner)) / radius
  const x = within(0, across) - across / 2 + Math.sin(angle) * radius
  const y = within(across + corner, down) - down / 2 - Math.cos(angle) * radius
  return [side * x, side * y]
}

function comet(start: number): Layer[] {
  const running = (lag: number): Layer => ({
    start: start + lag,
    every: ROUND,
    x: time => onEdge(time / ROUND)[0],
    y: time => onEdge(time / ROUND)[1],
  })
  const tail = times(9, i =>
    glow(36 - i * 2.4, i < 4 ? C.white : SUNLIGHT, { ...running(i * 0.028), alpha: 1 - i * 0.08 }),
  )
  return [...tail, { ...running(0), picture: sparkle(), scale: swing(0.75, 1.05, ROUND / 6) }]
}

export function taskLight(): Effect {
  const { width, height, radius } = BAR
  const edge = (strokeWidth: number, filter?: string) =>
    rect(-width / 2, -height / 2, width, height, 'none', radius, { stroke: C.gold, strokeWidth, filter })
  const rim: Layer = {
    picture: plain(edge(12, blur(5)) + edge(5), width + 50, height + 50),
    alpha: swing(0.55, 1, ROUND / 2),
  }
  return {
    bounds: centred(width, height),
    animations: { animation: { seconds: ROUND, layers: [rim, ...comet(0), ...comet(ROUND / 2)] } },
  }
}
