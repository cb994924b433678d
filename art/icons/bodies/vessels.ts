/** Things that hold other things. Each takes its filling; 128 x 128, centre (0, 0). */
import { at, circle, dim, ellipse, fade, g, line, lit, path, rect, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { ball, crease, flat, gloss, round } from './shade.ts'

/** A porcelain bowl, seen a little from above. */
export function bowl(fill: string, top = '', colour: string = C.white, band: string = '#5fb4e0') {
  return g([
    path('M-52 -8C-50 28 -28 44 0 44S50 28 52 -8Z', round(colour)),
    path('M-49 6C-30 18 30 18 49 6L47 14C28 26 -28 26 -47 14Z', band),
    ellipse(0, -8, 52, 19, lit(colour, 0.6)),
    ellipse(0, -7, 45, 14.5, fade(fill, lit(fill, 0.4))),
    top,
  ])
}

/** A flat dish; `top` stands on it, around (0, 14). */
export function plate(top: string, colour: string = C.white, rim: string = '#5fb4e0') {
  return g([
    path('M-58 20C-54 40 -30 48 0 48S54 40 58 20Z', dim(colour, 0.2)),
    ellipse(0, 20, 58, 23, rim),
    ellipse(0, 19, 54, 20, colour),
    ellipse(0, 21, 40, 14, dim(colour, 0.08)),
    top,
  ])
}

/** Preserve jar: cloth over the lid, the filling behind glass. */
export function jar(fill: string, lid: string, top = '') {
  const cloth = 'M-36 -24C-36 -46 36 -46 36 -24C28 -14 20 -22 12 -16C4 -22 -4 -22 -12 -16C-20 -22 -28 -14 -36 -24Z'
  return g([
    rect(-34, -28, 68, 80, '#e8f7f5', 19),
    rect(-29, -18, 58, 65, round(fill), 15),
    gloss('M-23 -8V30', 7),
    path(cloth, flat(lid)),
    line('M-30 -28Q0 -20 30 -28', C.gold, 4),
    top,
  ])
}

/** A pot-bellied jar of glazed clay with a narrow mouth. */
export function crock(colour: string, top = '') {
  const body = 'M-24 -34C-52 -22 -58 14 -34 48Q0 58 34 48C58 14 52 -22 24 -34Z'
  return g([
    path(body, round(colour)),
    path('M-47 -4Q0 12 47 -4L48 4Q0 21 -48 4Z', dim(colour, 0.25), { opacity: 0.6 }),
    gloss('M-36 -8Q-44 12 -32 32', 7, 0.4),
    rect(-28, -42, 56, 13, lit(colour, 0.15), 6),
    top,
  ])
}

/** A wide vat whose mouth is open or covered. */
export function vat(colour: string, top = '') {
  return g([
    path('M-48 -12C-54 14 -44 40 -28 52Q0 58 28 52C44 40 54 14 48 -12Z', round(colour)),
    path('M-51 4Q0 24 51 4L51 12Q0 32 -51 12Z', dim(colour, 0.3), { opacity: 0.5 }),
    gloss('M-40 6Q-40 24 -30 38', 7, 0.35),
    ellipse(0, -12, 50, 15, lit(colour, 0.25)),
    ellipse(0, -11, 42, 11, dim(colour, 0.4)),
    top,
  ])
}

/** A glass bottle: `fill` is what one sees through it. */
export function bottle(fill: string, cap: string, top = '') {
  const body = 'M-12 -38V-24C-14 -12 -30 -8 -30 10V42Q-30 54 -18 54H18Q30 54 30 42V10C30 -8 14 -12 12 -24V-38Z'
  return g([path(body, round(fill)), rect(-15, -56, 30, 19, round(cap), 5), gloss('M-21 10V38', 6, 0.6), top])
}

/** A drinking glass, wider at the top. */
export function glass(fill: string, top = '') {
  return g([
    path('M-38 -46L-30 46Q-29 54 -20 54H20Q29 54 30 46L38 -46Z', '#dff3f1'),
    path('M-33 -24L-27 43Q-26 49 -19 49H19Q26 49 27 43L33 -24Z', round(fill)),
    ellipse(0, -24, 33, 7, lit(fill, 0.5)),
    gloss('M-27 -12L-22 34', 6, 0.55),
    top,
  ])
}

/** A sack with its neck tied; `mark` is printed on its belly, around (0, 14). */
export function sack(mark: string, colour = '#ecd09a', tie: string = C.red) {
  const belly = 'M-16 -26C-50 -12 -56 26 -44 48Q0 60 44 48C56 26 50 -12 16 -26Z'
  const frill = 'M-17 -30C-24 -42 -28 -50 -24 -52Q-14 -46 -8 -54Q0 -46 8 -54Q14 -46 24 -52C28 -50 24 -42 17 -30Z'
  return g([
    path(belly, ball(colour)),
    path(frill, flat(colour)),
    crease('M-10 -18Q-20 -8 -24 2M12 -18Q20 -10 24 -2', colour),
    rect(-20, -34, 40, 10, tie, 5),
    mark,
  ])
}

/** A sack with its rim rolled down, full to the top. */
export function openSack(fill: string, heap: string, colour = '#ecd09a') {
  return g([
    path('M-44 -6C-54 20 -50 40 -42 50Q0 60 42 50C50 40 54 20 44 -6Z', ball(colour)),
    crease('M-30 16Q-34 30 -30 42M32 14Q36 28 30 42', colour),
    path('M-42 -8C-34 -44 34 -44 42 -8Q0 14 -42 -8Z', ball(fill)),
    heap,
    path('M-50 -8Q0 22 50 -8Q56 2 47 8Q0 34 -47 8Q-56 2 -50 -8Z', flat(lit(colour, 0.3))),
  ])
}

/** A woven basket in front of what looks over its rim. */
export function basket(goods: string) {
  const weave = 'M-46 12H46M-43 28H43M-30 0L-25 46M-10 0L-9 48M10 0L9 48M30 0L25 46'
  return g([
    goods,
    path('M-52 -4H52L42 42C34 52 -34 52 -42 42Z', fade('#e8b26a', '#b57b4c')),
    line(weave, '#96603e', 3, { opacity: 0.6 }),
    rect(-56, -10, 112, 14, '#f3c98a', 7),
  ])
}

/** A round pot with its spout to the right; `print` is painted on its belly, around (0, 20). */
export const teapot = (colour: string, print = '') =>
  g([
    path('M18 20C34 18 26 -4 38 -10L46 -4C38 4 42 30 20 36Z', flat(colour)),
    line('M-20 4C-44 -2 -44 32 -20 28', dim(colour, 0.1), 8),
    path('M-28 18C-30 -6 -16 -14 0 -14S30 -6 28 18C26 44 -26 44 -28 18Z', ball(colour)),
    path('M-16 -12Q0 -26 16 -12Q0 -4 -16 -12Z', lit(colour, 0.3)) + circle(0, -21, 6, C.gold),
    print,
    gloss('M-19 12Q-18 2 -11 -2', 6),
  ])

/** Staves and two hoops, `wide` at the top and narrower at the foot. */
export function staves(wide: number, height: number, colour: string, hoop: string) {
  const foot = wide * 0.82
  const side = `M${-wide} 0L${-foot} ${height}A${foot} ${foot * 0.3} 0 0 0 ${foot} ${height}L${wide} 0Z`
  const joints = [-0.62, -0.22, 0.22, 0.62]
    .map(x => `M${x * wide} ${wide * 0.2}L${x * foot} ${height + foot * 0.26}`)
    .join('')
  const band = (t: number) => {
    const r = wide + (foot - wide) * t
    return line(`M${-r} ${height * t}A${r} ${r * 0.3} 0 0 0 ${r} ${height * t}`, hoop, 6)
  }
  return path(side, round(colour)) + within(side, crease(joints, colour, 2.2) + band(0.28) + band(0.8))
}

/** A wooden bucket with a handle; `fill` shows in its mouth. */
export const bucket = (fill = dim(C.wood, 0.5), top = '') =>
  at(
    0,
    -12,
    line('M-40 -4C-40 -58 40 -58 40 -4', C.woodDim, 7) +
      staves(46, 52, C.woodLit, C.woodDim) +
      ellipse(0, 0, 46, 14, lit(C.woodLit, 0.4)) +
      ellipse(0, 1, 39, 10.5, fill) +
      top,
  )
