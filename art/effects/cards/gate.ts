/** Cards are drawn: somebody knocks at the village gate, it flies open, and cards whirl out of the light. */
import { centred } from '../../baking/Picture.ts'
import { line, points, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { cloudlet } from '../../people/cards/backdrop.ts'
import { lantern } from '../../props/hanging.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { flare, glide, keys, sum, wobble } from '../making/motions.ts'
import { glow, rays, ripple, SUNLIGHT, veil } from '../parts/lights.ts'
import { plain, thing } from '../parts/pictures.ts'
import { burst, gather, times } from '../parts/showers.ts'
import { confetti, petal, sparkle } from '../parts/trinkets.ts'
import { cardBack } from './cardBack.ts'
import { bushes, DOOR, doorLeaf, doorway, gatehouse, lawn, roof, sky, spill, trees } from './gateParts.ts'

const KNOCKS = [0.6, 0.85, 1.1]
const OPENS = 1.75
/** The game opens the result after 3.5 s: from just before that, light covers the screen, and then lifts from it. */
const [COVERED, SECONDS] = [3.4, 3.9]

/** Shakes a little at each knock and much when the door flies open. */
const shaken = (reach: number, seconds: number) =>
  sum(
    ...KNOCKS.map(start => wobble(reach * 0.4, { start, seconds })),
    wobble(reach, { start: OPENS, seconds: seconds * 1.5 }),
  )

function gate(): Layer[] {
  const ajar = keys([1.25, 1, 'out'], [1.45, 0.9], [1.6, 0.9, 'in'], [OPENS, 0.99, 'back'], [OPENS + 0.35, 0.2])
  const leaf = (side: number): Layer => ({
    scaleX: side,
    children: [{ picture: doorLeaf(), x: -DOOR.width, scaleX: sum(ajar, shaken(-0.1, 0.25)) }],
  })
  const hanging = (x: number): Layer => ({
    picture: thing(lantern(3.2), 160),
    x,
    y: -146,
    rotation: shaken(Math.sign(x) * -20, 0.9),
  })
  const dashes = thing(
    repeat(
      3,
      i => turned(50 + i * 40, line('M0 -54V-78', C.paper, 9)) + turned(-50 - i * 40, line('M0 -54V-78', C.paper, 9)),
    ),
    180,
  )
  return [
    { picture: lawn() },
    { picture: trees(), y: shaken(5, 0.5) },
    { picture: doorway() },
    leaf(1),
    leaf(-1),
    { picture: gatehouse() },
    { picture: spill(), y: DOOR.height / 2, scaleX: glide(0.3, 1, 0.2), alpha: glide(0, 1, 0.2), start: OPENS },
    { y: shaken(-16, 0.35), children: [hanging(-214), hanging(214), { picture: roof() }] },
    { picture: bushes() },
    ...KNOCKS.map(
      (start): Layer => ({
        picture: dashes,
        start,
        lasts: 0.24,
        scale: glide(0.7, 1.25, 0.24),
        alpha: keys([0.14, 1], [0.24, 0]),
      }),
    ),
    glow(150, SUNLIGHT, { start: 1.25, lasts: 0.55, scaleY: 2.8, alpha: flare(0.55, 0.9) }),
  ]
}

function clouds(): Layer[] {
  return points('-230 -430, 250 -520, 200 420, -260 520, -620 -120, 640 60').map(([x, y], i) => ({
    picture: plain(cloudlet(0, 0, 3), 300),
    x: keys([0, x * 1.4, 'out'], [0.6, x], [COVERED, x + 50]),
    y,
    scale: i % 2 ? 0.8 : 1.15,
    alpha: glide(0, 1, 0.4),
  }))
}

/** Five fan out over the gate; then all but the middle one fold away, and that one comes to the player. */
function cards(): Layer[] {
  return times(5, i => {
    const place = [-2, 2, -1, 1, 0][i]
    const spread = keys([0.1 + i * 0.04, 0, 'back'], [0.55 + i * 0.04, 1], [0.85, 1, 'in'], [1.1, 0])
    return {
      picture: plain(cardBack(), 220),
      start: OPENS + 0.1,
      lasts: place ? 1.1 : undefined,
      x: time => spread(time) * place * 116,
      y: time => spread(time) * (place ** 2 * 17 - 70),
      rotation: time => spread(time) * place * 15,
      scale: keys([0, 0, 'out'], [0.45, 1.1], [1.1, 1.1, 'out'], [1.2, 0.98, 'in'], [1.55, 2.8]),
    }
  })
}

export function gateOpens(): Effect {
  const scene = [
    { picture: sky(), scaleX: 200, scaleY: 2, alpha: glide(0, 1, 0.25) },
    glow(1500, SUNLIGHT, { y: -40, alpha: keys([0, 0], [0.4, 0.75], [OPENS, 0.75], [OPENS + 0.3, 1]) }),
    ...clouds(),
    rays(1700, C.white, { start: OPENS, scale: glide(0.3, 1, 0.5), rotation: keys([0, 0], [2, 50]) }),
    {
      scale: keys([0, 0.5, 'back'], [0.45, 0.96], [OPENS, 1, 'in'], [COVERED, 1.16]),
      alpha: glide(0, 1, 0.15),
      children: gate(),
    },
    glow(620, C.paper, { start: OPENS, scale: glide(0.3, 1, 0.3), alpha: keys([0, 0], [0.12, 0.95], [0.6, 0.6]) }),
    ripple(1100, SUNLIGHT, { start: OPENS + 0.05, lasts: 0.7 }),
    burst([...confetti(), petal(), sparkle()], {
      count: 40,
      reach: [440, 600],
      from: 0.05,
      start: OPENS + 0.05,
      seconds: 1.5,
      fall: 140,
      spin: 500,
      size: 1.4,
    }),
    ...cards(),
    { start: 2.65, children: gather(sparkle(), 420, 0.6) },
    glow(1800, C.paper, { start: 3.05, scale: keys([0, 0, 'in'], [0.35, 1]) }),
  ]
  const layers = [
    { lasts: COVERED, children: scene },
    veil(C.paper, { alpha: keys([3.15, 0, 'in'], [COVERED - 0.02, 1], [3.55, 1, 'smooth'], [SECONDS, 0]) }),
  ]
  return { bounds: centred(750, 1200), stands: true, enlarge: 2, animations: { ck: { seconds: SECONDS, layers } } }
}
