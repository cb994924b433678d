/** Base plates: what stands for a building when the player looks at the plots only. */
import { fade, line, type Pt, path, poly, soft } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'

const INSET = 0.06
const THICK = 7

/** Flat board of w x l tiles; the game writes the building's character on it. */
export function plate(w: number, l: number) {
  const f = frame(w, l)
  const board = (inset: number, z: number): Pt[] => [
    f(inset, inset, z),
    f(w - inset, inset, z),
    f(w - inset, l - inset, z),
    f(inset, l - inset, z),
  ]
  return (
    path(soft(board(INSET, 0), 9), C.woodDim) +
    path(soft(board(INSET, THICK), 9), C.woodLit) +
    path(soft(board(INSET + 0.07, THICK), 7), fade('#fffaf0', '#f3dfb8')) +
    line(poly(board(INSET + 0.13, THICK)), C.gold, 2.4, { opacity: 0.8 })
  )
}
