/** One of ten drawn cards is turned over, while the real card fades in at the same place. */
import { centred } from '../../baking/Picture.ts'
import { blur, fade, lit, mix } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { flare, glide, keys } from '../making/motions.ts'
import { sunburst } from '../parts/lights.ts'
import { plain } from '../parts/pictures.ts'
import { burst } from '../parts/showers.ts'
import { sparkle, starlet } from '../parts/trinkets.ts'
import { CARD, cardBack, cardShape } from './cardBack.ts'
import type { Grade } from './GRADES.ts'

/** The card stands on its edge. */
const EDGE_ON = 0.18
/** The next card waits for this one, so common ones are quick. The frame is hidden with the turning: both end together. */
const lengthOf = ({ fuss }: Grade) => [0.7, 0.85, 1][fuss - 1]
const bounds = centred(CARD.width, CARD.height)

export function cardTurn(grade: Grade): Effect {
  const { colour, fuss } = grade
  const seconds = lengthOf(grade)
  const face = cardShape(0, colour) + cardShape(5, fade(C.white, mix(colour, C.white, 0.5)))
  const card: Layer = {
    scale: keys([0, 1, 'out'], [EDGE_ON, 1.16, 'smooth'], [0.45, 1]),
    rotation: keys([0, 0, 'out'], [EDGE_ON, -5, 'smooth'], [0.42, 0]),
    children: [
      { picture: plain(cardBack(), 220), lasts: EDGE_ON, scaleX: keys([0, 1, 'in'], [EDGE_ON, 0.04]) },
      {
        picture: plain(face, 220),
        start: EDGE_ON,
        scaleX: glide(0.04, 1, 0.14),
        alpha: keys([0.16, 1, 'smooth'], [seconds - EDGE_ON, 0]),
      },
    ],
  }
  const after = { start: EDGE_ON + 0.04, seconds: seconds - EDGE_ON - 0.06 }
  const layers = [
    ...(fuss > 1 ? [sunburst(220 + fuss * 110, lit(colour, 0.4), { start: after.start, lasts: after.seconds })] : []),
    card,
    burst(fuss > 2 ? [sparkle(), starlet()] : [sparkle(colour)], {
      ...after,
      count: 3 + fuss * 4,
      reach: [100 + fuss * 22, 130 + fuss * 22],
      from: 0.5,
      size: 0.8,
    }),
  ]
  return { bounds, animations: { animation: { seconds, layers } } }
}

export function cardGlow(grade: Grade): Effect {
  const seconds = lengthOf(grade)
  const lasts = seconds - 0.3
  const edge =
    cardShape(-3, 'none', { stroke: grade.colour, strokeWidth: 16, filter: blur(7) }) +
    cardShape(-1, 'none', { stroke: C.white, strokeWidth: 4 })
  const picture = plain(edge, 280)
  const layers = [
    { picture, start: 0.3, alpha: flare(lasts) },
    { picture, start: 0.3, alpha: flare(lasts, 0.6), scale: glide(1, 1.1 + grade.fuss * 0.07, lasts) },
  ]
  return { bounds, enlarge: 1 / 0.85, animations: { animation: { seconds, layers } } }
}
