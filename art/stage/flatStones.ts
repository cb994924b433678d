/** A path of flat stones, each as large as the room between its neighbours. */
import { fade, g, lit, type Pt, path, rng, soft } from '../kit/index.ts'
import { seen } from './camera.ts'

/** Half of its width is counted in people, as in `camera.ts`. */
export function flatStones(half: number) {
  const random = rng('stones')
  const middles: Pt[] = []
  for (let away = 4.5, row = 0; away > 1.1; away -= 0.215, row++) {
    for (let column = -3; column <= 3; column++) {
      const x = (column + (row % 2) * 0.5) * 0.2
      middles.push([x + random.range(-0.055, 0.055), away + random.range(-0.06, 0.06)])
    }
  }
  const laid = middles.filter(([x, away]) => Math.abs(x) < half && away < 4.4)
  const slabs = laid.map(([x, away]) => {
    const colour = random.pick(['#ecdfc8', '#e4d8c6', '#efe3cb', '#e0d3c6'])
    const corners = roomAround([x, away], middles).map(([cornerX, cornerAway]) =>
      seen(x + (cornerX - x) * 0.9, 0, Math.min(4.36, away + (cornerAway - away) * 0.9)),
    )
    const edge = corners.map(([cornerX, cornerY]): Pt => [cornerX + 1, cornerY + 12 / away])
    return { edge: soft(edge, 30 / away), face: path(soft(corners, 30 / away), fade(lit(colour, 0.3), colour)) }
  })
  return path(slabs.map(({ edge }) => edge).join(''), '#b99268', { opacity: 0.5 }) + g(slabs.map(({ face }) => face))
}

/** All that lies nearer to this place than to any other: a square, cut off half-way to each of the others. */
function roomAround([x, y]: Pt, places: Pt[]) {
  let corners: Pt[] = [
    [x - 0.3, y - 0.3],
    [x + 0.3, y - 0.3],
    [x + 0.3, y + 0.3],
    [x - 0.3, y + 0.3],
  ]
  for (const [otherX, otherY] of places) {
    if (otherX === x && otherY === y) continue
    const beyond = ([px, py]: Pt) => (px - (x + otherX) / 2) * (otherX - x) + (py - (y + otherY) / 2) * (otherY - y)
    corners = corners.flatMap((corner, i) => {
      const next = corners[(i + 1) % corners.length]
      const [here, there] = [beyond(corner), beyond(next)]
      const share = here / (here - there)
      const cut: Pt = [corner[0] + (next[0] - corner[0]) * share, corner[1] + (next[1] - corner[1]) * share]
      const stays = here <= 0 ? [corner] : []
      return here <= 0 === there <= 0 ? stays : [...stays, cut]
    })
  }
  return corners
}
