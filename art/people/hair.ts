/** Hair styles. (0, 0) is the neck, the skull reaches up to -79. */
import { at, bumpy, circle, dim, grad, line, lit, type Pt, path, rng, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { skull } from './face.ts'
import { coil, combed, flowing, type Row, ringlets, twist } from './fine/strands.ts'
import type { HatName } from './hats.ts'
import { HAIR, type Look } from './look.ts'
import { combedUp, cropped, fallsOverEars, hanging, parted, underHat, wreath } from './nape.ts'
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
  | 'pony'
  | 'pigtails'
  | 'long'

export interface Paint {
  color: string
  tint: string
  under: string
  ribbon: string
  /** Seen from near: each strand shows. */
  fine?: boolean
  /** A hat lies on it. */
  isCovered: boolean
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
/** Hair over the skull, combed from its parting or towards its knot. */
const mass = (d: string, p: Paint, root: Pt = [8, -88]) => path(d, p.tint) + (p.fine ? combed(d, p.color, root) : '')
/** Hair that hangs from one line to another. */
const fall = (d: string, p: Paint, from: Row, to: Row, fill = p.tint) =>
  path(d, fill) + (p.fine ? flowing(d, p.color, from, to) : '')
const shine = (p: Paint) =>
  p.fine ? '' : line('M-31 -62C-26 -74 -14 -81 0 -82', lit(p.color, 0.55), 5, { opacity: 0.55 })
const strands = (d: string, p: Paint) => (p.fine ? '' : seam(d, p.color, 2.2, 0.42))
const ball = (x: number, y: number, r: number, p: Paint) =>
  circle(x, y, r, p.tint) +
  (p.fine ? coil(x, y, r, p.color) : '') +
  line(`M${x - r * 0.5} ${y - 1}A${r * 0.55} ${r * 0.55} 0 0 1 ${x + r * 0.3} ${y - r * 0.5}`, lit(p.color, 0.5), 3, {
    opacity: 0.6,
  })
const tie = (x: number, y: number, p: Paint, r = 6.5) =>
  circle(x, y, r, p.ribbon) + circle(x - r * 0.3, y - r * 0.3, r * 0.3, lit(p.ribbon, 0.6))

/** A plait of soft beads from (x, y) downwards. */
function plait(x: number, y: number, count: number, lean: number, p: Paint) {
  const beads = Array.from({ length: count }, (_, i) => {
    const cx = x + lean * i
    const cy = y + i * 10.5
    return (
      circle(cx, cy, 7.6 - i * 0.35, p.tint) +
      (p.fine ? twist(cx, cy, p.color) : '') +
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
  bumpy(cx, cy, rx, ry, lobes, rng(seed))

// ---- styles ------------------------------------------------------------------------------------

const STYLES: Record<HairName, Style> = {
  short: {
    crown: p =>
      mass(cap('L38 -62L32 -52L22 -64L12 -54L2 -66L-10 -54L-20 -65L-31 -50L-38 -58'), p) +
      path('M-8 -88C-2 -103 12 -101 17 -94C11 -95 8 -92 10 -86Z', p.color) +
      shine(p),
    rear: p => cropped(p) + path('M-8 -88C-2 -103 12 -101 17 -94C11 -95 8 -92 10 -86Z', p.color),
  },
  swept: {
    crown: p =>
      mass(cap('C40 -62 30 -68 16 -68C0 -68 -20 -62 -34 -50'), p, [20, -84]) +
      (p.isCovered ? '' : path('M-12 -86C-2 -102 30 -98 34 -82C22 -88 8 -86 2 -78Z', p.tint)) +
      shine(p),
    rear: cropped,
  },
  crew: {
    crown: p =>
      mass('M-45 -42C-51 -95 53 -97 47 -42C45 -54 42 -62 36 -65C18 -71 -14 -70 -29 -64C-38 -60 -42 -52 -45 -42Z', p) +
      strands('M-20 -80L-17 -73M-4 -84L-2 -77M12 -84L12 -77M26 -79L25 -72', p) +
      shine(p),
    rear: cropped,
  },
  parted: {
    crown: p =>
      mass(cap('C42 -60 36 -66 26 -70C14 -70 -2 -66 -14 -74C-18 -62 -28 -54 -40 -50'), p, [-14, -76]) +
      strands('M-14 -76Q4 -86 26 -80M-16 -76Q-32 -70 -40 -58', p) +
      shine(p),
    rear: cropped,
  },
  tuft: {
    crown: p =>
      fall(
        'M-20 -74C-30 -96 34 -98 24 -74C20 -62 10 -55 2 -53C-8 -55 -16 -62 -20 -74Z',
        p,
        [-24, 28, -94],
        [-8, 12, -52],
      ) +
      strands('M-6 -86Q-2 -70 0 -58M10 -86Q8 -70 5 -60', p) +
      within(
        skull('round'),
        path('M-48 -46V-74H-32C-36 -62 -36 -54 -38 -42ZM50 -46V-74H35C39 -62 39 -54 40 -42Z', p.color, {
          opacity: 0.22,
        }),
      ),
    rear: p =>
      path('M-43 -50C-43 -88 45 -88 45 -50C44 -26 28 -16 2 -16C-24 -16 -42 -26 -43 -50Z', p.color, { opacity: 0.22 }) +
      path('M-16 -62C-22 -92 28 -92 22 -62C18 -50 -12 -50 -16 -62Z', p.tint),
  },
  bald: {
    crown: p =>
      fall(
        'M-46 -28C-51 -47 -47 -60 -38 -66C-40 -54 -40 -44 -40 -32ZM46 -32C51 -47 48 -58 42 -64C43 -54 43 -46 43 -36Z',
        p,
        [-42, 46, -68],
        [-50, 52, -28],
      ) + line('M-27 -62C-22 -69 -13 -73 -4 -73', '#fff', 5, { opacity: 0.55 }),
    rear: p => wreath(p) + line('M-27 -66C-22 -73 -13 -77 -4 -77', '#fff', 5, { opacity: 0.55 }),
  },
  curly: {
    behind: p => path(curls(0, -50, 50, 43, 12, 4), p.tint),
    crown: p => path(curls(2, -73, 39, 14, 9, 6), p.tint) + (p.fine ? ringlets(p.color) : '') + shine(p),
    rear: p =>
      path(curls(1, -51, 47, 36, 11, 4), p.tint) +
      strands('M-24 -58q7 -9 14 0M10 -70q7 -9 14 0M-6 -36q7 -9 14 0M20 -46q7 -9 14 0M-12 -76q6 -8 12 0', p) +
      shine(p),
  },
  wave: {
    behind: p => path(curls(0, -36, 53, 38, 11, 9), p.under),
    crown: p =>
      mass(cap('C38 -66 24 -74 10 -68C0 -62 -14 -74 -26 -60C-32 -52 -38 -52 -40 -48'), p) +
      path(curls(-44, -32, 10, 17, 5, 3) + curls(48, -30, 9, 16, 5, 8), p.tint) +
      strands('M24 -80Q8 -66 -12 -76', p) +
      shine(p),
    rear: p =>
      path(curls(1, -32, 50, 36, 13, 9), p.tint) +
      path('M-44 -40C-46 -92 48 -92 46 -40Z', p.tint) +
      strands('M-30 -40q8 -8 16 0t16 0t16 0M-22 -16q8 -8 16 0t16 0', p) +
      shine(p),
  },
  bob: {
    behind: p => fall('M-47 -50C-52 -10 -44 4 -30 2H32C46 4 54 -10 49 -50Z', p, [-44, 46, -50], [-44, 46, 4], p.under),
    crown: p =>
      mass(cap('C42 -58 34 -57 24 -57L-28 -55C-36 -55 -39 -54 -40 -52'), p) +
      fall(
        'M-48 -46C-52 -22 -48 -4 -40 -2C-34 -8 -38 -30 -37 -52ZM50 -46C53 -26 50 -8 44 -4C39 -12 42 -32 42 -52Z',
        p,
        [-48, 50, -52],
        [-50, 52, 0],
      ) +
      strands('M-14 -74L-15 -58M4 -76V-59M22 -74L21 -59', p) +
      shine(p),
    rear: hanging,
  },
  bun: {
    crown: p =>
      ball(-4, -93, 17, p) +
      path(`M-17 -81h26v6h-26Z`, p.ribbon) +
      mass(cap('C36 -66 22 -70 10 -70C-6 -68 -24 -62 -36 -46'), p, [-4, -86]) +
      strands('M-30 -56Q-22 -74 -6 -84M36 -60Q26 -76 8 -84', p) +
      shine(p),
    rear: p => ball(2, -93, 17, p) + path('M-10 -82h26v6h-26Z', p.ribbon) + combedUp(p),
  },
  lowBun: {
    behind: p => ball(-42, -12, 15, p),
    crown: p =>
      mass(cap('C40 -62 30 -72 12 -76C4 -62 -18 -50 -40 -46'), p, [12, -78]) +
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
      mass(cap('C38 -60 28 -60 20 -58C14 -64 6 -68 2 -68C-4 -60 -24 -54 -38 -50'), p, [2, -84]) +
      strands('M2 -84V-69', p) +
      shine(p),
    rear: p => ball(-34, -80, 15, p) + ball(38, -80, 16, p) + parted(p) + tie(-27, -70, p, 6) + tie(32, -70, p, 6),
  },
  braids: {
    crown: p =>
      mass(cap('C38 -60 28 -60 20 -58C14 -64 6 -68 2 -68C-4 -60 -24 -54 -38 -50'), p, [2, -84]) +
      strands('M2 -84V-69', p) +
      shine(p) +
      plait(-43, -17, 3, 1.2, p) +
      plait(45, -17, 3, -1.2, p),
    rear: parted,
    falling: p => plait(-27, -8, 4, -0.8, p) + plait(30, -8, 4, 0.8, p),
  },
  pony: {
    behind: p =>
      fall('M-34 -76C-72 -72 -74 -18 -56 4C-48 -12 -42 -38 -30 -60Z', p, [-42, -28, -72], [-74, -50, 2]) +
      strands('M-40 -70Q-62 -52 -56 -10', p),
    crown: p =>
      mass(cap('C36 -66 22 -70 10 -70C-6 -68 -24 -62 -36 -46'), p, [-38, -74]) +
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
      fall(
        'M-34 -70C-66 -86 -84 -50 -70 -18C-62 -20 -52 -34 -36 -54ZM38 -70C66 -84 84 -50 71 -20C62 -22 54 -36 42 -54Z',
        p,
        [-52, 56, -80],
        [-82, 82, -16],
      ) + strands('M-44 -66Q-66 -56 -66 -30M48 -66Q68 -56 66 -32', p),
    crown: p =>
      mass(cap('C38 -57 30 -56 24 -56L-26 -54C-34 -54 -38 -52 -40 -50'), p) +
      strands('M-14 -74L-15 -57M4 -76V-58M22 -74L21 -58', p) +
      shine(p) +
      tie(-39, -66, p, 8) +
      tie(44, -66, p, 7.4),
    rear: parted,
    falling: p =>
      path(
        'M-34 -70C-66 -86 -84 -50 -70 -18C-58 -18 -46 -34 -34 -50ZM38 -70C66 -84 84 -50 71 -18C60 -18 48 -34 38 -50Z',
        p.tint,
      ) +
      tie(-36, -62, p, 8) +
      tie(40, -62, p, 8),
  },
  long: {
    behind: p =>
      fall(
        'M-46 -50C-54 10 -48 32 -34 34C-20 30 24 30 36 34C50 32 56 10 48 -50Z',
        p,
        [-44, 46, -50],
        [-48, 50, 34],
        p.under,
      ),
    crown: p =>
      mass(cap('C38 -64 24 -69 8 -70C4 -62 -20 -54 -38 -48'), p, [8, -76]) +
      fall(
        'M-48 -46C-55 -16 -51 10 -42 16C-34 6 -38 -30 -37 -50ZM49 -46C53 -20 50 4 45 10C40 0 42 -32 42 -52Z',
        p,
        [-48, 50, -52],
        [-50, 52, 14],
      ) +
      strands('M8 -74Q-14 -66 -36 -54M-44 -30Q-47 -10 -42 6', p) +
      shine(p),
    rear: hanging,
    falling: p =>
      path(
        'M-43 -40C-52 -4 -46 28 -37 38Q-27 42 -18 27Q-9 46 2 30Q13 46 22 27Q31 42 40 38C48 28 54 -4 45 -40Z',
        // It comes out of the hair above it without a seam.
        grad([
          [0, dim(p.color, 0.16), 0],
          [0.36, dim(p.color, 0.16)],
          [1, dim(p.color, 0.34)],
        ]),
      ) + line('M-29 28Q-33 8 -30 -8M-8 32V2M12 32V2M32 28Q36 8 33 -8', lit(p.color, 0.3), 3, { opacity: 0.5 }),
  },
}

// ---- parts -------------------------------------------------------------------------------------

/** Hats that cover the head down to the ears. */
const COVERS: HatName[] = ['straw', 'conical', 'chef', 'cap', 'peaked', 'sailor', 'kerchief', 'skullcap', 'beanie']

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
  const isCovered = look.hat !== undefined && COVERS.includes(look.hat)
  return { color, tint, under: dim(color, 0.22), ribbon: look.ribbon ?? C.red, fine: look.fine, isCovered }
}

const style = (look: Look) => STYLES[look.hair ?? 'short']
export const hairCrown = (look: Look) => style(look).crown(paint(look))
export function hairRear(look: Look) {
  const hair = paint(look)
  const isEdge = hair.isCovered && !fallsOverEars(look)
  return (isEdge ? underHat : style(look).rear)(hair)
}
/** The part that is drawn behind the body in front view, and over the clothes in back view. */
export function hairLoose(look: Look, back: boolean) {
  const hair = (back ? style(look).falling : style(look).behind)?.(paint(look)) ?? ''
  const underHat = back && look.hair === 'pony' && look.hat !== undefined
  return underHat ? at(0, 34, hair) : hair
}
