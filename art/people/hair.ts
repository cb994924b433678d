/** Hair styles. (0, 0) is the neck, the skull reaches up to -79. */
import { at, circle, clip, dim, g, grad, line, lit, path, rng } from '../kit/index.ts'
import { cloud } from '../nature/index.ts'
import { C } from '../palette.ts'
import { skull } from './face.ts'
import { HAIR, type Look } from './look.ts'
import { seam } from './shade.ts'

export type HairName =
  | 'short'
  | 'swept'
  | 'crew'
  | 'parted'
  | 'tuft'
  | 'bald'
  | 'curly'
  | 'wave'
  | 'bob'
  | 'bun'
  | 'lowBun'
  | 'buns'
  | 'braids'
  | 'sideBraid'
  | 'pony'
  | 'pigtails'
  | 'long'

interface Paint {
  color: string
  tint: string
  under: string
  ribbon: string
}
interface Style {
  /** Front view, behind the body. */
  behind?: (p: Paint) => string
  /** Front view, over the forehead and beside the face. */
  crown: (p: Paint) => string
  /** Back view: the back of the head. */
  rear: (p: Paint) => string
  /** Back view: what falls over the clothes. */
  falling?: (p: Paint) => string
}

// ---- pieces ------------------------------------------------------------------------------------

/** The whole top of the head in front view; "fringe" is its lower edge from the far temple to the near one. */
const cap = (fringe: string) => `M-47 -34C-54 -99 56 -101 49 -34C47 -41 46 -47 44 -52${fringe}C-42 -50 -44 -42 -47 -34Z`
const shine = (p: Paint) => line('M-31 -62C-26 -74 -14 -81 0 -82', lit(p.color, 0.55), 5, { opacity: 0.55 })
const strands = (d: string, p: Paint) => seam(d, p.color, 2.2, 0.42)
const ball = (x: number, y: number, r: number, p: Paint) =>
  circle(x, y, r, p.tint) +
  line(`M${x - r * 0.5} ${y - 1}A${r * 0.55} ${r * 0.55} 0 0 1 ${x + r * 0.3} ${y - r * 0.5}`, lit(p.color, 0.5), 3, {
    opacity: 0.6,
  })
const tie = (x: number, y: number, p: Paint, r = 6.5) =>
  circle(x, y, r, p.ribbon) + circle(x - r * 0.3, y - r * 0.3, r * 0.3, lit(p.ribbon, 0.6))

/** Back of the head: hair down to the nape. */
const nape = (p: Paint) =>
  path('M-47 -44C-49 -99 51 -99 49 -44C46 -18 34 -4 20 -6C10 -2 -8 -2 -18 -6C-34 -4 -45 -18 -47 -44Z', p.tint) +
  shine(p) +
  strands('M14 -80Q20 -50 12 -16M-14 -60Q-16 -34 -10 -14', p)
/** Back of the head: hair combed up, the neck free. */
const combedUp = (p: Paint) =>
  path('M-47 -44C-49 -99 51 -99 49 -44C46 -22 30 -12 2 -12C-26 -12 -44 -22 -47 -44Z', p.tint) +
  shine(p) +
  strands('M-30 -22Q-22 -56 -4 -76M34 -22Q26 -56 8 -76M2 -16V-70', p)
/** Back of the head: one straight edge at the neck. */
const straight = (p: Paint) =>
  path('M-47 -44C-49 -99 51 -99 49 -44C50 0 42 6 28 6H-24C-42 6 -49 0 -47 -44Z', p.tint) +
  shine(p) +
  strands('M14 -80Q20 -50 16 0M-14 -60Q-18 -34 -16 0', p)

/** A plait of soft beads from (x, y) downwards. */
function plait(x: number, y: number, count: number, lean: number, p: Paint) {
  const beads = Array.from({ length: count }, (_, i) => {
    const cx = x + lean * i
    const cy = y + i * 10.5
    return (
      circle(cx, cy, 7.6 - i * 0.35, p.tint) +
      seam(`M${cx - 5} ${cy - 3}Q${cx} ${cy + 2} ${cx + 5} ${cy - 4}`, p.color, 2, 0.5)
    )
  })
  const end = y + count * 10.5 - 3
  return (
    path(`M${x + lean * count - 4} ${end}h8l2 11h-12Z`, p.tint) +
    beads.join('') +
    tie(x + lean * (count - 0.2), end, p, 5.4)
  )
}

const curls = (cx: number, cy: number, rx: number, ry: number, lobes: number, seed: number) =>
  cloud(cx, cy, rx, ry, lobes, rng(seed))

// ---- styles ------------------------------------------------------------------------------------

const STYLES: Record<HairName, Style> = {
  short: {
    crown: p =>
      path(cap('L38 -62L32 -52L22 -64L12 -54L2 -66L-10 -54L-20 -65L-31 -50L-38 -58'), p.tint) +
      path('M-8 -88C-2 -103 12 -101 17 -94C11 -95 8 -92 10 -86Z', p.color) +
      shine(p),
    rear: p => nape(p) + path('M-8 -88C-2 -103 12 -101 17 -94C11 -95 8 -92 10 -86Z', p.color),
  },
  swept: {
    crown: p =>
      path(cap('C40 -62 30 -68 16 -68C0 -68 -20 -62 -34 -50'), p.tint) +
      path('M-12 -86C-2 -102 30 -98 34 -82C22 -88 8 -86 2 -78Z', p.tint) +
      shine(p),
    rear: nape,
  },
  crew: {
    crown: p =>
      path(
        'M-45 -42C-51 -95 53 -97 47 -42C45 -54 42 -62 36 -65C18 -71 -14 -70 -29 -64C-38 -60 -42 -52 -45 -42Z',
        p.tint,
      ) +
      strands('M-20 -80L-17 -73M-4 -84L-2 -77M12 -84L12 -77M26 -79L25 -72', p) +
      shine(p),
    rear: combedUp,
  },
  parted: {
    crown: p =>
      path(cap('C42 -60 36 -66 26 -70C14 -70 -2 -66 -14 -74C-18 -62 -28 -54 -40 -50'), p.tint) +
      strands('M-14 -76Q4 -86 26 -80M-16 -76Q-32 -70 -40 -58', p) +
      shine(p),
    rear: nape,
  },
  tuft: {
    crown: p =>
      path('M-20 -74C-30 -96 34 -98 24 -74C20 -62 10 -55 2 -53C-8 -55 -16 -62 -20 -74Z', p.tint) +
      strands('M-6 -86Q-2 -70 0 -58M10 -86Q8 -70 5 -60', p) +
      g(
        path('M-48 -46V-74H-32C-36 -62 -36 -54 -38 -42ZM50 -46V-74H35C39 -62 39 -54 40 -42Z', p.color, {
          opacity: 0.22,
        }),
        { clipPath: clip(skull('round')) },
      ),
    rear: p =>
      path('M-43 -50C-44 -90 46 -90 45 -50C44 -26 30 -12 2 -12C-26 -12 -42 -26 -43 -50Z', p.color, { opacity: 0.22 }) +
      path('M-16 -62C-22 -92 28 -92 22 -62C18 -50 -12 -50 -16 -62Z', p.tint),
  },
  bald: {
    crown: p =>
      path(
        'M-46 -28C-51 -47 -47 -60 -38 -66C-40 -54 -40 -44 -40 -32ZM46 -32C51 -47 48 -58 42 -64C43 -54 43 -46 43 -36Z',
        p.tint,
      ) + line('M-27 -62C-22 -69 -13 -73 -4 -73', '#fff', 5, { opacity: 0.55 }),
    rear: p =>
      path('M-44 -48C-41 -30 -30 -7 2 -6C34 -7 43 -30 46 -48C45 -42 30 -35 2 -35S-41 -42 -44 -48Z', p.tint) +
      line('M-27 -62C-22 -69 -13 -73 -4 -73', '#fff', 5, { opacity: 0.55 }),
  },
  curly: {
    behind: p => path(curls(0, -50, 50, 43, 12, 4), p.tint),
    crown: p => path(curls(2, -73, 39, 14, 9, 6), p.tint) + shine(p),
    rear: p =>
      path(curls(1, -48, 48, 43, 11, 4), p.tint) +
      strands('M-20 -60q6 -8 12 0M8 -70q6 -8 12 0M-6 -34q6 -8 12 0M22 -42q6 -8 12 0', p) +
      shine(p),
  },
  wave: {
    behind: p => path(curls(0, -36, 53, 38, 11, 9), p.under),
    crown: p =>
      path(cap('C38 -66 24 -74 10 -68C0 -62 -14 -74 -26 -60C-32 -52 -38 -52 -40 -48'), p.tint) +
      path(curls(-44, -32, 10, 17, 5, 3) + curls(48, -30, 9, 16, 5, 8), p.tint) +
      strands('M24 -80Q8 -66 -12 -76', p) +
      shine(p),
    rear: p =>
      path(curls(1, -42, 51, 46, 13, 9), p.tint) +
      strands('M-24 -66q8 -8 16 0t16 0M-30 -40q8 -8 16 0t16 0t16 0M-22 -16q8 -8 16 0t16 0', p) +
      shine(p),
  },
  bob: {
    behind: p => path('M-47 -50C-52 -10 -44 4 -30 2H32C46 4 54 -10 49 -50Z', p.under),
    crown: p =>
      path(cap('C42 -58 34 -57 24 -57L-28 -55C-36 -55 -39 -54 -40 -52'), p.tint) +
      path(
        'M-48 -46C-52 -22 -48 -4 -40 -2C-34 -8 -38 -30 -37 -52ZM50 -46C53 -26 50 -8 44 -4C39 -12 42 -32 42 -52Z',
        p.tint,
      ) +
      strands('M-14 -74L-15 -58M4 -76V-59M22 -74L21 -59', p) +
      shine(p),
    rear: straight,
  },
  bun: {
    crown: p =>
      ball(-4, -93, 17, p) +
      path(`M-17 -81h26v6h-26Z`, p.ribbon) +
      path(cap('C36 -66 22 -70 10 -70C-6 -68 -24 -62 -36 -46'), p.tint) +
      strands('M-30 -56Q-22 -74 -6 -84M36 -60Q26 -76 8 -84', p) +
      shine(p),
    rear: p => ball(2, -93, 17, p) + path('M-10 -82h26v6h-26Z', p.ribbon) + combedUp(p),
  },
  lowBun: {
    behind: p => ball(-42, -12, 15, p),
    crown: p =>
      path(cap('C40 -62 30 -72 12 -76C4 -62 -18 -50 -40 -46'), p.tint) +
      path('M-47 -40C-50 -28 -46 -20 -40 -18C-38 -28 -38 -38 -38 -46Z', p.tint) +
      strands('M12 -78Q30 -74 40 -58M10 -78Q-14 -72 -36 -52', p) +
      shine(p) +
      tie(-40, -66, p, 5),
    rear: p => combedUp(p) + ball(2, -12, 17, p) + strands('M-8 -12q10 -9 20 0', p) + tie(18, -22, p, 5),
  },
  buns: {
    crown: p =>
      ball(-34, -80, 16, p) +
      ball(38, -80, 15, p) +
      tie(-27, -70, p, 6) +
      tie(32, -70, p, 6) +
      path(cap('C38 -60 28 -60 20 -58C14 -64 6 -68 2 -68C-4 -60 -24 -54 -38 -50'), p.tint) +
      strands('M2 -84V-69', p) +
      shine(p),
    rear: p =>
      ball(-34, -80, 15, p) +
      ball(38, -80, 16, p) +
      combedUp(p) +
      strands('M2 -80V-14', p) +
      tie(-27, -70, p, 6) +
      tie(32, -70, p, 6),
  },
  braids: {
    crown: p =>
      path(cap('C38 -60 28 -60 20 -58C14 -64 6 -68 2 -68C-4 -60 -24 -54 -38 -50'), p.tint) +
      strands('M2 -84V-69', p) +
      shine(p) +
      plait(-43, -17, 3, 1.2, p) +
      plait(45, -17, 3, -1.2, p),
    rear: p => nape(p) + strands('M2 -80V-8', p),
    falling: p => plait(-27, -8, 4, -0.8, p) + plait(30, -8, 4, 0.8, p),
  },
  sideBraid: {
    crown: p =>
      path(cap('C36 -58 24 -62 14 -72C2 -60 -22 -52 -39 -48'), p.tint) +
      path('M-47 -42C-52 -24 -48 -8 -38 -2C-34 -12 -38 -30 -37 -50Z', p.tint) +
      strands('M14 -76Q-12 -66 -38 -54', p) +
      shine(p) +
      plait(-36, 2, 4, 1.6, p),
    rear: nape,
    falling: p => plait(16, -2, 4, 1.4, p),
  },
  pony: {
    behind: p =>
      path('M-34 -76C-72 -72 -74 -18 -56 4C-48 -12 -42 -38 -30 -60Z', p.tint) + strands('M-40 -70Q-62 -52 -56 -10', p),
    crown: p =>
      path(cap('C36 -66 22 -70 10 -70C-6 -68 -24 -62 -36 -46'), p.tint) +
      strands('M-34 -62Q-24 -76 -4 -84', p) +
      shine(p) +
      tie(-38, -74, p, 7),
    rear: combedUp,
    falling: p =>
      path('M-8 -68C-24 -42 -20 4 -2 20C16 4 22 -42 12 -68Z', p.tint) +
      line('M2 -56Q-2 -20 0 10', lit(p.color, 0.3), 3, { opacity: 0.6 }) +
      path('M-11 -72h26v9h-26Z', p.ribbon),
  },
  pigtails: {
    behind: p =>
      path(
        'M-34 -70C-66 -86 -84 -50 -70 -18C-62 -20 -52 -34 -36 -54ZM38 -70C66 -84 84 -50 71 -20C62 -22 54 -36 42 -54Z',
        p.tint,
      ) + strands('M-44 -66Q-66 -56 -66 -30M48 -66Q68 -56 66 -32', p),
    crown: p =>
      path(cap('C38 -57 30 -56 24 -56L-26 -54C-34 -54 -38 -52 -40 -50'), p.tint) +
      strands('M-14 -74L-15 -57M4 -76V-58M22 -74L21 -58', p) +
      shine(p) +
      tie(-39, -66, p, 8) +
      tie(44, -66, p, 7.4),
    rear: p => combedUp(p) + strands('M2 -80V-14', p),
    falling: p =>
      path(
        'M-34 -70C-66 -86 -84 -50 -70 -18C-58 -18 -46 -34 -34 -50ZM38 -70C66 -84 84 -50 71 -18C60 -18 48 -34 38 -50Z',
        p.tint,
      ) +
      tie(-36, -62, p, 8) +
      tie(40, -62, p, 8),
  },
  long: {
    behind: p => path('M-46 -50C-54 10 -48 32 -34 34C-20 30 24 30 36 34C50 32 56 10 48 -50Z', p.under),
    crown: p =>
      path(cap('C38 -64 24 -69 8 -70C4 -62 -20 -54 -38 -48'), p.tint) +
      path(
        'M-48 -46C-55 -16 -51 10 -42 16C-34 6 -38 -30 -37 -50ZM49 -46C53 -20 50 4 45 10C40 0 42 -32 42 -52Z',
        p.tint,
      ) +
      strands('M8 -74Q-14 -66 -36 -54M-44 -30Q-47 -10 -42 6', p) +
      shine(p),
    rear: nape,
    falling: p =>
      path(
        'M-46 -44C-51 10 -40 36 -26 38C-10 42 12 42 28 38C42 36 53 10 48 -44C46 -20 20 -14 2 -14S-44 -20 -46 -44Z',
        p.tint,
      ) + strands('M-20 -10Q-24 16 -18 34M4 -8V38M26 -10Q30 14 24 34', p),
  },
}

// ---- parts -------------------------------------------------------------------------------------

function paint(look: Look): Paint {
  const color = look.hairColor ?? HAIR.black
  const tint = grad(
    [
      [0, lit(color, 0.2)],
      [0.4, color],
      [1, dim(color, 0.3)],
    ],
    0.1,
    0,
    0.9,
    0.9,
  )
  return { color, tint, under: dim(color, 0.22), ribbon: look.ribbon ?? C.red }
}

const style = (look: Look) => STYLES[look.hair ?? 'short']
export const hairCrown = (look: Look) => style(look).crown(paint(look))
export const hairRear = (look: Look) => style(look).rear(paint(look))
/** The part that is drawn behind the body in front view, and over the clothes in back view. */
export function hairLoose(look: Look, back: boolean) {
  const hair = (back ? style(look).falling : style(look).behind)?.(paint(look)) ?? ''
  const underHat = back && look.hair === 'pony' && look.hat !== undefined
  return underHat ? at(0, 34, hair) : hair
}
