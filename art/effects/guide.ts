/** What leads a new player: the tapping finger, the light under it, and the hint how to drag. */
import { centred, type Picture } from '../baking/Picture.ts'
import { good } from '../icons/index.ts'
import { at, circle, line, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { keys, pop, swing, visit, wobble } from './making/motions.ts'
import { hand } from './parts/hand.ts'
import { glow, ripple, SUNLIGHT } from './parts/lights.ts'
import { plain, thing } from './parts/pictures.ts'
import { burst, times } from './parts/showers.ts'
import { sparkle } from './parts/trinkets.ts'

/** About as long as the finger's four frames take. */
const TAP = 0.9

/** The tapped point lies a fifth of the frame from its left and upper edges. */
export function fingerFrames(): Record<string, Picture> {
  const dashes = (colour: string, width: number) =>
    repeat(4, i => turned(-107 + i * 50, line('M0 -17V-26', colour, width)))
  const poses = {
    raised: at(16, 16, hand(), 0.94, 7),
    falling: at(8, 8, hand(), 0.92, 3),
    pressing: dashes(C.ink, 9) + dashes(C.gold, 5) + at(0, 0, hand(), 0.84, -3),
    lifting: at(5, 5, hand(), 0.9),
  }
  return Object.fromEntries(
    Object.entries(poses).map(([name, svg]) => [name, { svg, field: [-34, -34, 170, 170], scale: 2 }]),
  )
}

export function guideLight(): Effect {
  const layers = [
    glow(130, SUNLIGHT, { alpha: swing(0.45, 0.8, TAP), scale: swing(0.85, 1.05, TAP) }),
    ripple(180, C.gold, { start: TAP / 2, lasts: TAP * 0.9, every: TAP }),
    ripple(150, C.white, { start: TAP * 0.7, lasts: TAP * 0.75, every: TAP }),
  ]
  return { bounds: centred(180), animations: { animation: { seconds: TAP, layers } } }
}

/** The game puts the hint 40 to the right of the first product and 40 above it. */
const PRODUCT = { x: -40, y: 40 }
/** From the first product to the first place of the queue, as the production panel lays them out. */
const TO_QUEUE = { x: -8, y: -252 }

export function dragHint(): Effect {
  const [grab, leave, arrive, seconds] = [0.4, 0.65, 1.5, 2.4]
  const way = keys([leave, 0, 'smooth'], [arrive, 1])
  const x = (part: number) => TO_QUEUE.x * part + 44 * Math.sin(part * Math.PI)
  const y = (part: number) => TO_QUEUE.y * part
  const dot = thing(circle(0, 0, 6, C.white), 24)
  const trail = times(7, i => ({
    picture: dot,
    start: 0.1 + i * 0.05,
    x: x((i + 2) / 10),
    y: y((i + 2) / 10),
    scale: pop(),
  }))
  const rice: Layer = {
    picture: plain(good('rice'), 110),
    start: grab,
    scale: keys([0, 0.9, 'back'], [0.25, 1.2], [arrive - grab, 1.2, 'back'], [arrive - grab + 0.25, 0.85]),
    rotation: wobble(-12, { start: leave - grab, seconds: 1.4 }),
  }
  const lift = keys([0, 44, 'in'], [grab, 10], [arrive + 0.1, 10, 'out'], [arrive + 0.5, 40])
  const finger: Layer = { picture: plain(hand(), 280), x: lift, y: lift, scale: time => 0.8 + lift(time) / 260 }
  const landing: Layer = {
    ...TO_QUEUE,
    start: arrive,
    children: [ripple(170, C.gold), burst([sparkle()], { count: 7, reach: [84, 84], seconds: 0.6, size: 0.7 })],
  }
  const carried: Layer = { x: time => x(way(time)), y: time => y(way(time)), children: [rice, finger] }
  const hint = {
    ...PRODUCT,
    alpha: visit(seconds, 0.2),
    children: [...trail, ripple(160, C.gold, { start: grab }), landing, carried],
  }
  return { bounds: [-130, -300, 260, 490], animations: { animation: { seconds, layers: [hint] } } }
}
