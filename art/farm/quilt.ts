/** Fields as one sees them from a hill: plots side by side, with rows of plants. */
import { curve, dim, g, line, lit, n, type Pt, path, repeat, soft } from '../kit/index.ts'

export type Plot = keyof typeof PLOTS
/** Ground, plants, and the light on them. */
const PLOTS = {
  rice: ['#a9dcd6', '#6fb560', '#d9f5ee'],
  wheat: ['#eccb62', '#d39a35', '#fff0a0'],
  greens: ['#b98f62', '#5fa84f', '#a9d85f'],
  rape: ['#c9d35c', '#f3c93a', '#fff08a'],
  peonies: ['#a8cf6c', '#ee8fa6', '#ffe0e4'],
  lavender: ['#b4cf82', '#a98bd0', '#ded0f4'],
  tea: ['#a9c76c', '#4f9a58', '#93cc68'],
  salt: ['#d5ecee', '#ffffff', '#ffffff'],
}

/** Plants side by side along a line: a dark foot, heads, their light from the upper left. */
export function row(points: Pt[], plot: Plot, size: number) {
  const [, plant, light] = PLOTS[plot]
  const d = curve(points, false)
  if (plot === 'salt') return line(d, light, 3, { strokeDasharray: '16 22', opacity: 0.9 })
  const isGrass = plot === 'wheat' || plot === 'rice'
  const [gap, width] = isGrass ? [`2.6 ${n(size * 0.36)}`, size * 1.15] : [`1 ${n(size * 1.12)}`, size]
  const look = { strokeDasharray: gap, strokeLinecap: isGrass ? 'butt' : 'round' }
  const raised = (up: number, kids: string) => g(kids, { transform: `translate(${n(-up * 0.3)} ${n(-up)})` })
  return (
    line(d, dim(plant, 0.26), width, look) +
    raised(size * 0.22, line(d, plant, width * 0.8, look)) +
    raised(size * 0.42, line(d, light, width * 0.38, look))
  )
}

/** "wheat greens, rape rice": rows from the front corner (0, 0) on, lying as the houses do. A plot is `size` long and wide. */
export function quilt(text: string, size = 40) {
  const rows = text.split(', ').map(names => names.split(' ') as Plot[])
  const place = (u: number, v: number): Pt => [(v - u) * size, -(u + v) * size * 0.5]
  const plots = rows.flatMap((names, u) => names.map((name, v) => plotAt(name, u, v, place, size)))
  return plots.toReversed().join('')
}
const EDGE = 0.045
function plotAt(name: Plot, u: number, v: number, place: (u: number, v: number) => Pt, size: number) {
  const [ground] = PLOTS[name]
  const [near, far] = [EDGE, 1 - EDGE]
  const corners = [
    place(u + near, v + near),
    place(u + far, v + near),
    place(u + far, v + far),
    place(u + near, v + far),
  ]
  const d = soft(corners, 7)
  const rows = repeat(5, i => {
    const along = u + 0.86 - i * 0.18
    return row([place(along, v + 0.12), place(along, v + 0.9)], name, size * 0.17)
  })
  return (
    g(path(d, dim(ground, 0.34)), { transform: 'translate(0 4)' }) +
    path(d, ground, { stroke: lit(ground, 0.5), strokeWidth: 2 }) +
    rows
  )
}

/** Steps of fields on a slope that rises from (x, y) over a width, the lowest first. */
export function slopeOfFields(width: number, plots: Plot[], deep = 21) {
  const edge = (step: number) =>
    Array.from({ length: 14 }, (_, i): Pt => {
      const along = i / 13
      const spread = Math.min(1, Math.sin(along * Math.PI) * 2.6)
      return [(along - 0.5) * width, -step * deep * (0.05 + 0.95 * spread) + Math.sin(along * 7) * 4]
    })
  const field = (plot: Plot, step: number) => {
    const [low, high] = [edge(step), edge(step + 1)]
    const middle = low.map(([x, y], i): Pt => [x, (y + high[i][1]) / 2 + 2]).slice(1, -1)
    const [ground] = PLOTS[plot]
    const lip = curve(low, false)
    return (
      path(`${curve(high, false)}L${curve(low.toReversed(), false).slice(1)}Z`, ground) +
      row(middle, plot, plot === 'tea' ? 15 : 10) +
      g(line(lip, dim(ground, 0.42), 5), { transform: 'translate(0 2)' }) +
      line(lip, '#e4f0a0', 3)
    )
  }
  return plots.map(field).toReversed().join('')
}
