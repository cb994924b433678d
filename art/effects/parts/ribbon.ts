/** A cloth ribbon for a title or a name, and words that hop onto it. */
import { dim, down, flip, line, lit, path } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import type { Layer } from '../making/Effect.ts'
import { keys, pop, wobble } from '../making/motions.ts'
import { plain, thing } from './pictures.ts'

const HALF = 210

/** 560 × 120 with its tails; unrolls from the middle in 0.4 s and has stopped fluttering after 1.2 s. */
export function ribbon(colour: string): Layer {
  const edge = (y: number, half = HALF) => `M${-half} ${y + 6}Q0 ${y - 16} ${half} ${y + 6}`
  const cloth = `${edge(-44)}Q${HALF + 6} 6 ${HALF} 50Q0 28 ${-HALF} 50Q${-HALF - 6} 6 ${-HALF} -38Z`
  const face =
    path(cloth, down(lit(colour, 0.3), colour, dim(colour, 0.18))) +
    line(edge(-35, HALF - 8) + edge(35, HALF - 8), lit(C.gold, 0.4), 3.4)
  const tail =
    path('M-10 -38Q50 -42 104 -30L78 6L100 46Q50 36 -10 42Z', down(colour, dim(colour, 0.16), dim(colour, 0.3))) +
    path('M-10 42L32 26H-10Z', dim(colour, 0.6))
  const tailAt = (side: number): Layer => ({
    picture: thing(side > 0 ? tail : flip(tail), 230, 120),
    x: side * (HALF - 32),
    y: 24,
    rotation: wobble(side * -16, { start: 0.2, seconds: 1 }),
  })
  return {
    scaleX: keys([0, 0, 'back'], [0.4, 1]),
    scaleY: keys([0, 0.5, 'out'], [0.2, 1]),
    children: [tailAt(-1), tailAt(1), { picture: thing(face, 460, 140) }],
  }
}

/** One character after the other, a tenth of a second apart. */
export function hoppingWords(words: string, size: number, edge: string): Layer[] {
  const style = { face: 'title', anchor: 'middle', stroke: edge, sw: size / 7, shadow: edge } as const
  return [...words].map((character, i) => {
    const place = i - (words.length - 1) / 2
    const y = place ** 2 * 2
    return {
      picture: plain(
        text(character, 0, size * 0.34, size, down(C.white, C.paper, lit(C.gold, 0.4)), style),
        size * 1.5,
      ),
      start: i * 0.1,
      x: place * size * 1.12,
      y: keys([0, y, 'out'], [0.16, y - size * 0.45, 'in'], [0.32, y]),
      rotation: place * 2,
      scale: pop(0.45),
    }
  })
}
