/**
 * Sights that help to find the way on a large map: the village gate, a water wheel, wayside shrines, a scholar's rock.
 */
import { building, sprite } from '../../house/index.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  g,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  poly,
  rect,
} from '../../kit/index.ts'
import { frame, onRight } from '../../kit/iso.ts'
import { text } from '../../kit/text.ts'
import { tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import * as P from '../../props/index.ts'
import { RED, ROCK } from './brush.ts'

/** Gate across a road that runs along x; three tiles from post to post. Origin: foot of the front post. */
export function gate(sign: string) {
  const f = frame(0, 3)
  const post = (y: number, h: number) => {
    const p = f(0, y)
    return rect(p[0] - 7, p[1] - h, 14, h + 2, RED, 2) + path(`M${n(p[0] - 12)} ${n(p[1] + 3)}h24l-3 -13h-18Z`, C.stone)
  }
  const beam = (z: number, h: number, c: string) =>
    path(poly([f(0, -0.08, z), f(0, 3.08, z), f(0, 3.08, z + h), f(0, -0.08, z + h)]), c)
  const tiles = (a: number, b: number, z: number, h: number) => {
    const ridge: Pt[] = [f(0, a + 0.16, z + h), f(0, b - 0.16, z + h)]
    const eave = [f(0.22, a, z), f(0.22, b, z)]
    const lip = (p: Pt, up: number): Pt => [p[0], p[1] - up]
    let s = path(
      poly([ridge[0], ridge[1], lip(eave[1], 7), eave[1], eave[0], lip(eave[0], 7)]),
      fade(lit(C.slate, 0.3), dim(C.slate, 0.2)),
    )
    const count = Math.round((b - a) * 6)
    for (let i = 1; i < count; i++) {
      const t = i / count
      const mix = (p: Pt, q: Pt): Pt => [p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t]
      s += line(open([mix(ridge[0], ridge[1]), mix(eave[0], eave[1])]), dim(C.slate, 0.4), 2.2, { opacity: 0.55 })
    }
    return (
      s +
      line(open(ridge.map(p => lip(p, 2))), dim(C.slate, 0.4), 7) +
      line(open(ridge.map(p => lip(p, 4))), lit(C.slate, 0.3), 3)
    )
  }
  const board = onRight(
    f,
    0,
    1.98,
    94,
    rect(0, -32, 72, 32, C.goldDim, 3) +
      rect(4, -28, 64, 24, dim('#3f6f8f', 0.1), 2) +
      text(sign, 36, -8, 23, '#ffe9a8', { face: 'heavy', anchor: 'middle' }),
  )
  const lantern = (y: number) => {
    const p = f(0, y, 66)
    return at(p[0], p[1], P.lantern(1))
  }
  return sprite(
    post(0, 100) +
      beam(78, 14, C.redDim) +
      beam(82, 7, C.gold) +
      post(1, 128) +
      post(2, 128) +
      lantern(1.5) +
      lantern(0.5) +
      lantern(2.5) +
      post(3, 100) +
      tiles(-0.3, 3.3, 100, 24) +
      board +
      tiles(0.7, 2.3, 130, 26),
    [0, 1, 2, 3].map(y => at(...f(0, y), foot(16))).join(''),
  )
}

/** A bamboo water wheel that lifts the river into the fields. */
export function waterWheel() {
  const r = 62
  const ring = (dx: number, dy: number, w: number, c: string) =>
    g(circle(0, 0, r, 'none', { stroke: c, strokeWidth: w }), {
      transform: `translate(${dx} ${dy - r}) matrix(.82 -.41 0 1 0 0)`,
    })
  const rim = (i: number, q: number): Pt => {
    const a = (i * Math.PI) / 8
    return [Math.cos(a) * q * 0.82, -r + Math.sin(a) * q - Math.cos(a) * q * 0.41]
  }
  const spokes = Array.from({ length: 16 }, (_, i) =>
    line(open([[0, -r], rim(i, r)]), i % 2 ? C.wood : C.woodLit, 3.4),
  ).join('')
  const buckets = Array.from({ length: 16 }, (_, i) => {
    const [x, y] = rim(i, r + 5)
    return path(`M${n(x - 8)} ${n(y - 2)}l10 -5l5 8l-10 5Z`, i % 2 ? '#a3cf6a' : '#86b85a')
  }).join('')
  const stand = (x: number, y: number) =>
    line(
      open([
        [x - 30, y + 4],
        [x, y - r],
        [x + 30, y - 12],
      ]),
      C.woodDim,
      8,
    ) +
    line(
      open([
        [x - 30, y + 4],
        [x, y - r],
      ]),
      C.woodLit,
      3,
    )
  return sprite(
    stand(-16, -8) +
      ring(-14, -7, 6, C.woodDim) +
      buckets +
      ring(0, 0, 7, C.woodDim) +
      ring(0, 0, 3, C.woodLit) +
      spokes +
      circle(0, -r, 8, C.woodDim) +
      circle(-1, -r - 1, 4.4, C.gold) +
      stand(9, 5),
    ellipse(8, 2, 66, 20, C.waterLit, { opacity: 0.6 }),
  )
}

/** A small house for the god of the fields, with a lantern and offerings. */
export const shrine = () =>
  building({
    w: 1,
    l: 1,
    yard: 'stone',
    seed: 61,
    volumes: [
      {
        box: [0.2, 0.2, 0.82, 0.74],
        height: 40,
        wall: 'brick',
        roofColor: C.terra,
        rise: 26,
        curl: 8,
        open: [{ face: 'L', at: 0.5, kind: 'door', w: 15 }],
      },
    ],
    props: [
      [0.28, 0.92, P.lantern(0.62)],
      [0.6, 0.93, circle(-5, -3, 4, '#ffab3d') + circle(4, -2, 4, '#ffab3d') + circle(0, -7, 4, '#ffc25e')],
    ],
  })

/** A rock with a carved sign, RED as on New Year's paper, and a crooked pine behind it. */
export function carvedRock(sign: string) {
  const body =
    'M-46 2C-58 -16 -46 -44 -34 -62C-24 -82 -6 -94 12 -88C34 -82 36 -58 46 -42C58 -24 56 -6 46 2C26 12 -26 12 -46 2Z'
  const light = 'M-42 -38C-36 -60 -20 -84 2 -86C14 -86 20 -80 22 -74C6 -74 -8 -66 -18 -52C-26 -42 -34 -38 -42 -38Z'
  const cracks = line('M30 -70C26 -60 30 -54 26 -46M-40 -20C-34 -16 -34 -10 -30 -6', C.stoneDim, 2.4, { opacity: 0.7 })
  return sprite(
    at(40, -10, tree('pine', 3)) +
      path(body, ROCK) +
      path(light, '#fff7e6', { opacity: 0.65 }) +
      cracks +
      g(text(sign, 0, 0, 42, C.redDim, { face: 'title', anchor: 'middle' }), {
        transform: 'translate(-2 -18) skewY(6)',
      }) +
      ellipse(-26, -1, 20, 6, C.leaf, { opacity: 0.8 }) +
      at(-48, 5, P.tuft(1.2)) +
      at(42, 6, P.tuft(1)),
    foot(52),
  )
}
