/** The delivery road: worn earth with two tracks, stone bridges, and what stands at its side. */
import { sprite } from '../house/sprite.ts'
import { circle, curve, dim, ellipse, fade, g, line, n, open, type Pt, path, rect, repeat, rng } from '../kit/index.ts'
import { type Standing, stand } from '../nature/index.ts'
import { C } from '../palette.ts'
import { arches } from '../props/index.ts'
import { bridgeAt, hasRiver, ROAD, roadAt } from './places.ts'

/**
 * Paints the road as strokes of falling width over one shared curve, then adds pebbles, grass,
 * bridges and roadside signs. The curve comes from the places module, and roadAt gives its x at a
 * height, so that loose details follow the bends. Chance is seeded by the number of a stretch,
 * which lets separately drawn pieces of the map agree where they meet. Bridges have to be painted
 * after the road, since their paving covers the earth.
 */
const EARTH = { edge: '#b98f5e', own: '#dfbf87', sunny: '#f2ddae', worn: '#d3ae74' }
const moved = (x: number, y: number, kids: string) => g(kids, { transform: `translate(${x} ${y})` })

/** Between two heights; the upper one is the smaller. */
export function road(top: number, foot: number) {
  // The curve is the whole road even for a small piece. The dashes of the grass strip count from
  // its start, so cutting it would shift them between pieces.
  const d = curve(ROAD, false)
  // Rounded outwards to whole stretches. From -1230 to 30 the first is -5 and six are drawn, which
  // covers -1500 to 300.
  const first = Math.floor(top / STRETCH)
  return [
    moved(3, 4, line(d, dim(C.grass, 0.34), 50, { opacity: 0.5 })),
    line(d, EARTH.edge, 47),
    line(d, EARTH.own, 43),
    moved(-2, -1, line(d, EARTH.sunny, 36)),
    ...[-9, 9].map(side => moved(side, 0, line(d, EARTH.worn, 6, { opacity: 0.6 }))),
    line(d, '#b3cf72', 5, { strokeDasharray: '3 15 9 22 2 12', opacity: 0.8 }),
    repeat(Math.ceil(foot / STRETCH) - first, i => wayside(first + i)),
  ].join('')
}
/** All pieces of the map show the same pebbles and tufts on a stretch. */
const STRETCH = 300
/** Pebbles on the road, and grass that leans over its edges. */
function wayside(stretch: number) {
  // Every later draw depends on the ones before it, so another order or count changes the whole
  // stretch.
  const random = rng(`wayside${stretch}`)
  const somewhere = () => (stretch + random.f()) * STRETCH
  const pebbles = repeat(13, () => {
    const [y, size] = [somewhere(), random.range(1.6, 3.2)]
    // At most 19 from the middle plus a radius of 3.2 stays within the road's half width of 23.5.
    const x = roadAt(y) + random.range(-19, 19)
    return ellipse(x, y, size, size * 0.7, random.pick(['#c9a574', '#fff2d2', '#d9bb8a']))
  })
  const tufts = (count: number) =>
    repeat(count, i => {
      const y = somewhere()
      // Tufts take turns on both sides, 21 to 27 from the middle, and so straddle the edge at
      // 23.5.
      const x = roadAt(y) + (i % 2 ? 1 : -1) * random.range(21, 27)
      // Three blades rooted at x - 5, x - 3 and x - 1; each relative move returns to the ground
      // before the next blade.
      return `M${n(x - 5)} ${n(y)}q0 -6 -3 -10m5 10q0 -8 1 -13m1 13q1 -6 5 -9`
    })
  return pebbles + line(tufts(14), '#7fb551', 2.5) + line(tufts(7), '#b9df72', 2.2)
}

/** Where the road comes into a region over its river. */
export function bridge(i: number) {
  const [from, to] = bridgeAt(i)
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]]
  const length = Math.hypot(dx, dy)
  // A point at a share of the bridge's length, set 29 off its middle line at a right angle. As the
  // bridge runs from left to right, side -1 is the upper, farther edge and 1 the nearer.
  const beside = (side: number, along: number): Pt => [
    from[0] + dx * along - (dy / length) * 29 * side,
    from[1] + dy * along + (dx / length) * 29 * side,
  ]
  const parapet = (side: number) => {
    // The sine lifts the middle by 5 and leaves the ends almost unmoved, so the rail arches
    // slightly.
    const rail = (lift: number) =>
      open(
        [0, 0.5, 1].map(
          (along): Pt => [beside(side, along)[0], beside(side, along)[1] - lift - Math.sin(along * 3.14) * 5],
        ),
      )
    const flat = { strokeLinecap: 'butt' }
    const wall = line(rail(1), C.ink, 12, flat) + line(rail(1), C.stone, 9, flat)
    // The posts come last to cover the ends of the rails.
    return wall + line(rail(7), C.ink, 9) + line(rail(7), '#f7f1e6', 6) + post(beside(side, 0)) + post(beside(side, 1))
  }
  const way = open([from, to])
  const paving =
    line(way, '#efe5d3', 44, { strokeLinecap: 'butt' }) +
    line(way, '#cdbfae', 44, { strokeDasharray: '2 12', strokeLinecap: 'butt' })
  // The far parapet goes before the near one, which may overlap it.
  return arches(from, to) + paving + parapet(-1) + parapet(1)
}
const post = ([x, y]: Pt) =>
  sprite(rect(x - 6, y - 20, 12, 22, fade('#f7f1e6', dim(C.stone, 0.1)), 2) + ellipse(x, y - 22, 7, 5, '#fffaf0'))

const milestone =
  ellipse(5, 0, 13, 4, C.shadow, { opacity: 0.25 }) +
  sprite(
    path('M-8 1V-18Q-8 -27 0 -27Q8 -27 8 -18V1Q0 4 -8 1Z', fade('#f1ebe0', '#b9b0ae', 0, 0, 1, 0.4)) +
      path('M-8 -16V-18Q-8 -27 0 -27Q8 -27 8 -18V-16Z', '#d95f4c') +
      line('M-3 -10H4M-3 -5H3', '#8d8288', 2),
  )
const lantern =
  ellipse(6, 0, 12, 4, C.shadow, { opacity: 0.25 }) +
  sprite(
    line('M0 0V-52H14', C.woodDim, 4.4) +
      ellipse(15, -38, 8, 9, fade('#ff8a62', '#d13d38')) +
      line('M15 -29v7', C.gold, 2.4) +
      rect(11, -49, 8, 3, C.gold) +
      circle(12, -41, 2, '#ffd9a8'),
  )
/** A milestone or a lantern between a region's place and the one before. */
export function signOf(i: number, side: number, y: number): Standing[] {
  // A region with a river has its bridge here and gets no sign.
  if (hasRiver(i)) return []
  // 36 from the middle is 12.5 beyond the edge of the road.
  const x = roadAt(y) + side * 36
  // Regions whose index divides by three, 0 included, get the lantern.
  return [i % 3 ? stand(x, y, milestone, 0.72) : stand(x, y, lantern, 0.82)]
}
