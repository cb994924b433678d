/** Fence along one side of a tile. */

import { sprite } from '../house/sprite.ts'
import { across, dim, line, lit, n, open, type Pt, path, repeat } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'

const PALES = {
  wood: { count: 5, width: 4.6, colour: C.woodLit, height: (i: number) => 29 + (i % 2) * 2 },
  bamboo: { count: 9, width: 2.6, colour: '#b9c56c', height: (i: number) => 26 + ((i * 7) % 5) },
}

/** Runs along x or y; origin = the tile's front corner. */
export function fence(dir: 'x' | 'y', kind: keyof typeof PALES = 'wood') {
  const f = frame(1, 1)
  const place = (t: number, z: number): Pt => (dir === 'x' ? f(t, 1, z) : f(1, t, z))
  const tone = (colour: string) => (dir === 'x' ? colour : dim(colour, 0.14))
  const rail = (z: number) =>
    line(open([place(0, z), place(1, z)]), tone(C.woodDim), 5) +
    line(open([place(0, z + 1), place(1, z + 1)]), tone(C.woodLit), 2.8)
  const { count, width, colour: own, height: heightOf } = PALES[kind]
  const colour = tone(own)
  const light = across(lit(colour, 0.25), colour, dim(colour, 0.3), 0.6)
  const pale = (i: number) => {
    const [x, y] = place((i + 0.5) / count, 0)
    const top = y - heightOf(i)
    const up = `M${n(x - width)} ${n(y + 1)}V${n(top)}L${n(x)} ${n(top - 5)}`
    return path(`${up}L${n(x + width)} ${n(top)}V${n(y + 1)}Z`, light)
  }
  const shadow = line(open([place(0, -3), place(1, -3)]), C.shadow, 5, { opacity: 0.2 })
  return sprite(rail(10) + rail(21) + repeat(count, pale), shadow)
}
