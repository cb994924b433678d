/** Cards are drawn: somebody knocks at the village gate, it flies open, and cards whirl out of the light. */
import { centred } from '../../../baking/Picture.ts'
import { C } from '../../../palette.ts'
import { largeLantern } from '../../../stage/largeLantern.ts'
import type { Effect, Layer } from '../../making/Effect.ts'
import { flare, glide, keys, sum, swing, wobble } from '../../making/motions.ts'
import { flash, glow, rays, ripple, SUNLIGHT, veil } from '../../parts/lights.ts'
import { plain } from '../../parts/pictures.ts'
import { burst, gather, times } from '../../parts/showers.ts'
import { confetti, petal, sparkle } from '../../parts/trinkets.ts'
import { cardBack } from '../cardBack.ts'
import { evening } from './evening.ts'
import { DOOR, doorLeaf, FOOT, gatehouse } from './gatehouse.ts'
import { doorway, newcomers, spill } from './newcomers.ts'
import { roofs } from './roofs.ts'
import { hydrangea, street, watchdog } from './street.ts'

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

/** Each knock flashes on both knockers and runs out in a ring. */
const knock = (start: number): Layer => ({
  start,
  y: 30,
  children: [
    ripple(220, SUNLIGHT, { lasts: 0.3, additive: true, alpha: keys([0, 0.6], [0.12, 0.5], [0.3, 0]) }),
    ...[-27, 27].map(x => flash(76, SUNLIGHT, { x, lasts: 0.24, additive: true })),
  ],
})

function gate(): Layer[] {
  const ajar = keys([1.25, 1, 'out'], [1.45, 0.9], [1.6, 0.9, 'in'], [OPENS, 0.99, 'back'], [OPENS + 0.35, 0.2])
  const leaf = (side: number): Layer => ({
    scaleX: side,
    children: [{ picture: doorLeaf(), x: -DOOR.width, scaleX: sum(ajar, shaken(-0.1, 0.25)) }],
  })
  const lantern = plain(largeLantern(0, 48, 0.82, 'evening'), 220)
  const hanging = (x: number): Layer => ({
    x,
    y: -160,
    rotation: shaken(Math.sign(x) * -20, 0.9),
    children: [glow(300, '#ff9a3c', { y: 50, alpha: 0.5, additive: true }), { picture: lantern }],
  })
  return [
    ...street(),
    { picture: doorway() },
    { picture: newcomers(), y: FOOT - 6, start: 1.2, scale: keys([0, 0.86], [0.5, 0.9, 'out'], [1.4, 1.04]) },
    leaf(1),
    leaf(-1),
    { picture: gatehouse() },
    { picture: spill(), y: FOOT, scaleX: glide(0.3, 1, 0.2), alpha: glide(0, 1, 0.2), start: OPENS },
    { y: shaken(-16, 0.35), children: [hanging(-226), hanging(226), { picture: roofs() }] },
    { picture: hydrangea(), x: -262, y: FOOT + 58 },
    { picture: hydrangea(), x: 274, y: FOOT + 62, scaleX: -0.92, scaleY: 0.92 },
    { picture: watchdog(), x: -190, y: sum(shaken(-7, 0.3), () => FOOT + 112) },
    ...KNOCKS.map(knock),
    glow(150, SUNLIGHT, { start: 1.25, lasts: 0.55, scaleY: 2.8, alpha: flare(0.55, 0.9) }),
  ]
}

/** Fireflies over the meadow. */
const fireflies = () =>
  times(9, i =>
    glow(34, '#fff08a', {
      x: swing(-340 + i * 84, -310 + i * 84, 3 + (i % 3)),
      y: swing(300 + ((i * 97) % 260), 270 + ((i * 97) % 260), 2 + (i % 4) * 0.7),
      alpha: swing(0.3, 1, 1 + (i % 3) * 0.4),
      additive: true,
    }),
  )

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
    evening(),
    glow(1500, SUNLIGHT, { y: -40, alpha: keys([0, 0], [0.3, 0.7]), start: OPENS }),
    rays(1700, SUNLIGHT, { start: OPENS, scale: glide(0.3, 1, 0.5), rotation: keys([0, 0], [2, 50]) }),
    {
      scale: keys([0, 0.8, 'back'], [0.45, 0.96], [OPENS, 1, 'in'], [COVERED, 1.16]),
      alpha: glide(0, 1, 0.15),
      children: gate(),
    },
    ...fireflies(),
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
