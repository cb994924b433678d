/** Green hills for the upper rim of the picture. They grow out of the grass: no line, no foot. */
import { at, clip, dim, g, grad, line, lit, mix, n, path, rect, rng } from '../../kit/index.ts'
import { type Tree, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'

/** A smooth back between two ends on the ground. */
const back = (w: number, h: number, lean: number) =>
  `M${n(-w)} 0C${n(-w * 0.72)} ${n(-h * 0.12)} ${n(-w * 0.5 + lean)} ${n(-h)} ${n(lean)} ${n(-h)}C${n(w * 0.45 + lean)} ${n(-h)} ${n(w * 0.7)} ${n(-h * 0.16)} ${n(w)} 0C${n(w * 0.5)} ${n(h * 0.16)} ${n(-w * 0.5)} ${n(h * 0.16)} ${n(-w)} 0Z`

/** Lets the foot of a hill melt into the ground in front of it. */
const fadeOut = (kids: string, id: string, w: number, h: number) =>
  `<mask id="${id}" maskUnits="userSpaceOnUse" x="${n(-w)}" y="${n(-h)}" width="${n(w * 2)}" height="${n(h * 1.2)}">${rect(
    -w,
    -h,
    w * 2,
    h * 1.2,
    grad([
      [0, '#fff'],
      [0.62, '#fff'],
      [0.84, '#000'],
    ]),
  )}</mask>${g(kids, { mask: `url(#${id})` })}`

export function hill(seed: number, kind: 'tea' | 'wood') {
  const R = rng(seed + 200)
  const w = R.range(330, 420)
  const h = R.range(170, 230)
  const lean = R.range(-60, 60)
  const shape = back(w, h, lean)
  const green = kind === 'tea' ? mix(C.leaf, C.grass, 0.5) : mix(C.leafDim, C.grass, 0.45)
  let s = path(
    shape,
    grad(
      [
        [0, lit(green, 0.28)],
        [0.5, green],
        [1, mix(green, C.grass, 0.6)],
      ],
      0.3,
      0,
      0.5,
      1,
    ),
  )
  s += g(
    path(
      shape,
      grad(
        [
          [0, dim(green, 0.5), 0],
          [1, dim(green, 0.4), 0.32],
        ],
        0.45,
        0.2,
        1,
        0.5,
      ),
    ),
    { clipPath: clip(shape) },
  )
  if (kind === 'tea') {
    let rows = ''
    for (let i = 1; i < 8; i++) {
      const y = -h + (i * h) / 8.2
      const d = `M${n(-w)} ${n(y + 52)}Q${n(lean)} ${n(y - 26)} ${n(w)} ${n(y + 52)}`
      rows +=
        line(d, dim(green, 0.32), 12, { opacity: 0.5 }) +
        line(d, lit(green, 0.25), 7, { opacity: 0.75, strokeDasharray: '16 5' })
    }
    s += g(rows, { clipPath: clip(shape) })
  }
  s = fadeOut(s, `hill-${kind}-${seed}`, w, h)
  const kinds: Tree[] = kind === 'tea' ? ['pine', 'round'] : ['pine', 'round', 'tall', 'pine', 'autumn']
  const count = kind === 'tea' ? 4 : 15
  const spots = Array.from({ length: count }, () => {
    const x = R.range(-w * 0.62, w * 0.62)
    const top = -h * Math.cos(((x - lean) / w) * 1.35) ** 2
    return { x, y: top * R.range(0.35, 0.92) }
  }).sort((a, b) => a.y - b.y)
  return s + spots.map((t, i) => at(t.x, t.y, tree(kinds[i % kinds.length], seed + i), 0.62)).join('')
}
