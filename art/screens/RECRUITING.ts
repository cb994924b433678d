/** The small pictures of drawing cards: a card's back, and a seal for each quality. */
import { CARD, cardBack } from '../effects/cards/cardBack.ts'
import { GRADES, type Grade } from '../effects/cards/GRADES.ts'
import { flat, polished } from '../icons/bodies/shade.ts'
import { at, contour, dim, g, path, repeat } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const SEAL = 92

/** A scalloped medal whose character names the quality, so that nobody has to tell colours apart. */
function seal({ colour, mark }: Grade): Drawing {
  const scallop = (radius: number, depth: number) => {
    const point = (i: number) => {
      const [r, angle] = [i % 2 ? radius - depth : radius + depth, (i * Math.PI) / 12]
      return `${(r * Math.sin(angle)).toFixed(1)} ${(-r * Math.cos(angle)).toFixed(1)}`
    }
    return `M${point(0)}${repeat(12, i => `Q${point(2 * i + 1)} ${point(2 * i + 2)}`)}Z`
  }
  const medal =
    path(scallop(39, 3), polished(colour)) +
    path(scallop(30, 1), flat(C.paper)) +
    text(mark, 0, 15, 40, dim(colour, 0.5), { face: 'heavy', anchor: 'middle' })
  return {
    svg: at(SEAL / 2, SEAL / 2, g(medal, { filter: contour(3, C.ink) })),
    size: [SEAL, SEAL],
    bleed: [2, 2, 2, 2],
  }
}

export const RECRUITING: Drawings = {
  back: { svg: () => at(CARD.width / 2, CARD.height / 2, cardBack()), size: [CARD.width, CARD.height] },
  'grade-3': seal(GRADES.Blue),
  'grade-4': seal(GRADES.Purple),
  'grade-5': seal(GRADES.Orange),
}
