/**
 * What people wear on their heads; most of the silhouette comes from here.
 * (0, 0) is the neck, the skull reaches up to -79.
 */
import { circle, dim, ellipse, g, grad, line, lit, n, path, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import { hatStuff } from './fine/hats.ts'
import type { Look } from './look.ts'
import { seam, shaded } from './shade.ts'

export type HatName =
  | 'straw'
  | 'conical'
  | 'sunhat'
  | 'chef'
  | 'cap'
  | 'peaked'
  | 'sailor'
  | 'kerchief'
  | 'towel'
  | 'skullcap'
  | 'headband'
  | 'beanie'
  | 'flower'
  | 'pencil'

type Draw = (color: string, ribbon: string, back: boolean) => string

const brimTint = (c: string) =>
  grad(
    [
      [0, lit(c, 0.35)],
      [0.5, c],
      [1, dim(c, 0.16)],
    ],
    0,
    0,
    1,
    0.3,
  )
/** The shadow that a brim throws on hair and forehead. */
const underBrim = (rx: number, ry: number) => ellipse(2, -62, rx, ry, '#5b3540', { opacity: 0.3 })

const straw: Draw = (c, ribbon) =>
  ellipse(2, -67, 66, 14, dim(c, 0.3)) +
  ellipse(2, -70, 66, 14, brimTint(c)) +
  path('M-30 -72C-30 -112 34 -112 34 -72C24 -65 -20 -65 -30 -72Z', shaded(c)) +
  path('M-31 -80C-20 -72 24 -72 35 -80V-71C24 -63 -20 -63 -31 -71Z', ribbon) +
  seam('M-52 -68Q-20 -59 10 -58M-46 -74Q-40 -77 -32 -79M-18 -98Q0 -105 20 -98M-24 -88Q0 -96 28 -88', c, 2, 0.5)

const conical: Draw = (c, ribbon) =>
  path('M-66 -60C-40 -44 44 -44 70 -60C50 -52 -46 -52 -66 -60Z', dim(c, 0.34)) +
  path('M2 -118C14 -104 44 -78 70 -61C44 -47 -40 -47 -66 -61C-40 -78 -10 -104 2 -118Z', shaded(c)) +
  seam(
    'M2 -114L-34 -57M2 -114L-4 -52M2 -114L30 -55M2 -114L52 -60M-22 -92Q2 -82 27 -92M-42 -76Q2 -60 47 -76',
    c,
    2.2,
    0.42,
  ) +
  path('M-8 -110Q2 -104 12 -110L2 -122Z', ribbon)

const sunhat: Draw = (c, ribbon, back) =>
  path('M-68 -52C-56 -80 58 -82 74 -54C66 -42 34 -52 2 -50C-32 -48 -60 -40 -68 -52Z', brimTint(c)) +
  path('M-34 -64C-36 -106 40 -108 38 -66C22 -58 -18 -56 -34 -64Z', shaded(c)) +
  path('M-35 -73C-18 -64 24 -65 39 -74L39 -64C24 -56 -18 -55 -34 -63Z', ribbon) +
  (back
    ? path('M0 -66L-14 -44L0 -50L6 -64L16 -48L24 -54L12 -68Z', ribbon)
    : circle(-26, -68, 7, C.pink) + circle(-26, -68, 3, C.gold))

const chef: Draw = () =>
  path('M-36 -70C-62 -84 -44 -118 -22 -110C-14 -126 20 -126 26 -110C50 -116 62 -84 40 -70Z', shaded('#fff8ec')) +
  path('M-41 -77C-20 -67 26 -67 45 -77L46 -57C26 -48 -22 -48 -42 -57Z', shaded('#f7ead2')) +
  line('M-14 -78L-17 -97M4 -76V-99M22 -78L25 -97', '#dccab4', 2.6)

const cap: Draw = (c, _ribbon, back) =>
  path('M-47 -56C-51 -105 53 -105 50 -56C30 -66 -28 -66 -47 -56Z', shaded(c)) +
  seam('M2 -94Q-20 -84 -26 -64M2 -94Q24 -84 30 -64', c) +
  (back
    ? ''
    : path('M-20 -62C0 -73 44 -71 63 -50C44 -56 10 -54 -20 -62Z', dim(c, 0.2)) +
      line('M-10 -63C10 -68 36 -66 52 -56', lit(c, 0.35), 2.4, { opacity: 0.7 })) +
  circle(2, -93, 4.4, lit(c, 0.4))

const peaked: Draw = (c, ribbon, back) =>
  path('M-47 -75C-54 -93 -20 -97 2 -97C28 -97 58 -92 51 -75C40 -66 -34 -66 -47 -75Z', shaded(c)) +
  seam('M-36 -88Q2 -94 40 -87', c, 2.4, 0.4) +
  path('M-45 -77C-30 -68 34 -68 49 -77L48 -60C30 -67 -28 -67 -45 -59Z', shaded(ribbon)) +
  (back
    ? ''
    : path('M-22 -63C4 -72 38 -70 54 -55C34 -59 4 -57 -22 -63Z', '#4a3b48') +
      line('M-8 -65C10 -69 30 -67 44 -61', '#8b7a90', 2.4, { opacity: 0.8 }) +
      circle(10, -80, 6.4, C.gold) +
      circle(10, -80, 3, C.red))

const sailor: Draw = (c, ribbon, back) =>
  path('M-50 -74C-58 -104 60 -106 54 -76C36 -64 -32 -62 -50 -74Z', shaded('#fffaf0')) +
  path('M-46 -77C-28 -66 32 -67 50 -78L49 -60C28 -68 -26 -66 -45 -59Z', shaded(c)) +
  (back
    ? path('M-2 -64L-12 -38L-3 -41L3 -62L10 -40L19 -44L10 -66Z', c)
    : circle(10, -76, 8.6, C.gold) + line('M10 -82V-71M5.4 -74Q10 -68 14.6 -74M7 -79h6', ribbon, 2.4))

const dots = points('-28 -76, -6 -86, 18 -84, 36 -70, 4 -74')
const kerchief: Draw = (c, _ribbon, back) =>
  back
    ? kerchiefBehind(c)
    : path('M-49 -46C-54 -103 56 -103 51 -46C32 -72 -26 -74 -49 -46Z', shaded(c)) +
      dots.map(([x, y]) => circle(x, y, 3.6, C.white)).join('') +
      path('M-45 -44L-66 -32L-53 -52L-64 -60L-44 -60Z', shaded(c))
/** It covers the whole back of the head and is tied at the neck. */
const kerchiefBehind = (c: string) =>
  path('M-49 -48C-54 -103 56 -103 51 -48C44 -34 24 -20 2 -16C-20 -20 -42 -34 -49 -48Z', shaded(c)) +
  [...dots, [-34, -52], [-14, -58], [26, -50], [-10, -36], [12, -34]]
    .map(([x, y]) => circle(x, y, 3.6, C.white))
    .join('') +
  path('M2 -18L-15 -2L-5 1L2 -10L10 2L20 -3Z', dim(c, 0.14)) +
  ellipse(2, -17, 7, 5.4, lit(c, 0.2))

const towel: Draw = (c, ribbon, back) =>
  path('M-48 -54C-52 -101 54 -103 50 -54C34 -66 -28 -68 -48 -54Z', shaded(c)) +
  line('M-42 -66C-26 -76 30 -76 46 -66', ribbon, 4, { opacity: 0.9 }) +
  seam('M-30 -80Q2 -92 34 -80', c, 2.4, 0.4) +
  (back
    ? ''
    : path('M20 -66C10 -86 22 -96 32 -86C44 -94 50 -78 36 -66Z', shaded(c)) + seam('M28 -68L31 -84', c, 2.2, 0.5))

const skullcap: Draw = (c, ribbon) =>
  path('M-43 -62C-42 -104 46 -104 46 -62C30 -70 -26 -70 -43 -62Z', shaded(c)) +
  seam('M2 -94Q-18 -86 -20 -68M2 -94V-69M2 -94Q22 -86 24 -68', c) +
  path('M-44 -66C-26 -74 30 -74 47 -66L46 -56C28 -64 -24 -64 -43 -56Z', dim(c, 0.3)) +
  circle(2, -96, 6, ribbon) +
  circle(0, -98, 2, lit(ribbon, 0.6))

const headband: Draw = (c, _ribbon, back) =>
  path('M-47 -60C-28 -74 32 -75 49 -60L48 -49C30 -62 -28 -62 -47 -48Z', shaded(c)) +
  (back
    ? path('M-4 -62L-18 -38L-6 -42L2 -58L10 -40L20 -46L10 -64Z', shaded(c))
    : path('M-45 -50L-62 -34L-50 -36L-50 -24L-41 -46Z', shaded(c)))

const beanie: Draw = (c, ribbon) =>
  path('M-46 -62C-48 -106 52 -106 49 -62C30 -70 -26 -70 -46 -62Z', shaded(c)) +
  seam('M-24 -90Q-28 -78 -28 -68M-8 -95V-70M12 -95V-70M30 -88Q34 -78 32 -68', c) +
  path('M-48 -66C-28 -77 34 -77 51 -66L50 -50C30 -61 -26 -61 -47 -50Z', shaded(ribbon)) +
  circle(2, -99, 9, lit(ribbon, 0.3))

const flower: Draw = c =>
  [0, 1, 2, 3, 4].map(i => circle(-36 + Math.cos(i * 1.257) * 7, -68 + Math.sin(i * 1.257) * 7, 6, c)).join('') +
  circle(-36, -68, 4.6, C.gold)

/** A pencil behind the ear: the mark of every carpenter. */
const pencil: Draw = (_c, _ribbon, back) =>
  back
    ? ''
    : path('M-58 -56L-26 -44L-28 -39L-60 -51Z', C.gold) +
      path('M-26 -44L-18 -38.6L-28 -39Z', '#f7ead2') +
      path('M-58 -56L-60 -51L-65 -53L-63 -58Z', C.pink)

const HATS: Record<HatName, Draw> = {
  straw,
  conical,
  sunhat,
  chef,
  cap,
  peaked,
  sailor,
  kerchief,
  towel,
  skullcap,
  headband,
  beanie,
  flower,
  pencil,
}
const USUAL: Partial<Record<HatName, string>> = {
  straw: C.straw,
  conical: '#e6c27a',
  sunhat: '#fff1c9',
  peaked: '#3f5f9a',
  sailor: '#3f5f9a',
  towel: '#fff6e6',
  skullcap: '#4a4a6a',
  flower: C.pink,
}
const BRIMS: HatName[] = ['straw', 'conical', 'sunhat']

/** From behind, hats reach further down: how much taller they are, and how much lower. */
const BEHIND: Partial<Record<HatName, [taller: number, lower: number]>> = {
  straw: [1, 17],
  conical: [1, 12],
  sunhat: [1, 6],
  chef: [1.22, 0],
  cap: [1.42, 0],
  peaked: [1.46, 0],
  sailor: [1.46, 0],
  skullcap: [1.42, 0],
  beanie: [1.3, 0],
}
function fromBehind(name: HatName, drawing: string) {
  const [taller, lower] = BEHIND[name] ?? [1, 0]
  const top = name === 'chef' ? -118 : -97
  return g(drawing, { transform: `translate(0 ${n(lower + top * (1 - taller))}) scale(1 ${taller})` })
}

export function hat(look: Look, back: boolean) {
  const name = look.hat
  if (!name) return ''
  const colour = look.hatColor ?? USUAL[name] ?? C.red
  const drawing = HATS[name](colour, look.ribbon ?? C.red, back)
  if (back) return fromBehind(name, drawing)
  const shadow = BRIMS.includes(name) ? underBrim(44, 12) : ''
  return shadow + drawing + (look.fine ? hatStuff(name, colour) : '')
}
