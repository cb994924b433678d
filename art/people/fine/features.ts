/** Eyes, brows, cheeks and wrinkles of a face that is seen from near. */
import { blot, circle, clip, dim, ellipse, g, grad, line, lit, n, path, repeat } from '../../kit/index.ts'
import type { Brow, Eye, Features, Lids } from '../features.ts'
import type { EyeShape } from '../look.ts'

const DARK = '#43272f'

// ---- eyes --------------------------------------------------------------------------------------

const IRIS: Record<EyeShape, string> = { bright: '#b5683a', almond: '#a3583f', keen: '#8f6238', small: '#8a5238' }

/** The iris glows below; a large light and a small one lie on it. */
function eyeball({ glances, ...eye }: Eye): string {
  const { x, y, w, h, shape } = eye
  if (glances) {
    const white = ellipse(x, y, w + 0.3, h, '#fffaf2', { stroke: DARK, strokeWidth: 1 })
    return white + eyeball({ ...eye, x: x + w * 0.27, y: y + h * 0.03, w: w * 0.76, h: h * 0.95 })
  }
  const iris = IRIS[shape]
  const depth = grad([
    [0.1, DARK],
    [0.5, dim(iris, 0.35)],
    [0.85, lit(iris, 0.35)],
  ])
  return g([
    ellipse(x, y, w, h, DARK),
    ellipse(x + 0.2, y + h * 0.1, w * 0.82, h * 0.82, depth),
    ellipse(x + 0.2, y, w * 0.42, h * 0.46, DARK),
    ellipse(x - w * 0.3, y - h * 0.42, w * 0.38, h * 0.3, '#fff'),
    circle(x + w * 0.36, y + h * 0.4, w * 0.18, '#fff', { opacity: 0.9 }),
  ])
}

/** It grows stronger towards the temple. */
function upperLid({ x, y, w, h, outward }: Eye) {
  const corner = n(y - h * 0.5)
  const [inner, outer] = [n(x - outward * (w + 0.2)), n(x + outward * (w + 1.6))]
  const upperEdge = `M${inner} ${corner}Q${n(x)} ${n(y - h * 1.55)} ${outer} ${corner}`
  return path(`${upperEdge}Q${n(x + outward * w * 0.3)} ${n(y - h * 1.08)} ${inner} ${corner}Z`, DARK)
}

/** Two, at the outer corner. */
const lashes = (x: number, y: number, outward: number) =>
  g(path('M-2.6 -1.6Q2 -1.4 5.4 -4.6Q3.2 1 -1 1.6Z', DARK) + path('M-1 .4Q2.6 1.4 5 0Q2.6 3.4 -.6 2.8Z', DARK), {
    transform: `translate(${n(x)} ${n(y)}) scale(${outward} 1)`,
  })

/** Shut with joy (up) or in sleep: thick in its middle, thin at its corners. */
function closedEye({ x, y, w }: Eye, up: boolean) {
  const [corner, high, low] = up ? [y + 2.8, y - 10, y - 4.2] : [y - 0.6, y + 7.4, y + 2.2]
  const [left, right] = [`${n(x - w - 0.6)} ${n(corner)}`, `${n(x + w + 0.6)} ${n(corner)}`]
  const lid = `M${left}Q${n(x)} ${n(high)} ${right}Q${n(x)} ${n(low)} ${left}Z`
  return path(lid, DARK, { stroke: DARK, strokeWidth: 1.3, strokeLinejoin: 'round' })
}

/** The lid covers the top of the eye; how high it stands at the nose and at the temple makes the mood. */
function underLid(eye: Eye, atNose: number, atTemple: number) {
  const { x, y, w, h, outward } = eye
  const heights = outward < 0 ? [atTemple, atNose] : [atNose, atTemple]
  const [left, right] = heights.map(share => y - h * share + 1)
  const lid = `M${n(x - w - 1.4)} ${n(left)}Q${n(x)} ${n((left + right) / 2 - 3.6)} ${n(x + w + 1.4)} ${n(right)}`
  const open = clip(`${lid}V${n(y + h + 3)}H${n(x - w - 1.4)}Z`)
  return g(eyeball(eye), { clipPath: open }) + line(lid, DARK, 2.5)
}

function eye(one: Eye, lids: Lids) {
  const { x, y, outward, isLashed } = one
  const flick = (w: number, corner: number) => (isLashed ? lashes(x + outward * w, corner, outward) : '')
  if (lids === 'arc' || lids === 'shut') {
    const wide = { ...one, w: Math.max(6.6, one.w) }
    return closedEye(wide, lids === 'arc') + flick(wide.w, lids === 'arc' ? y + 1.4 : y + 0.4)
  }
  if (lids === 'half') return underLid(one, 0.42, 0.42)
  if (lids === 'soft') return underLid({ ...one, w: Math.max(one.w, 6.4), h: Math.max(one.h, 8.4) }, 0.86, 0.44)
  const open = lids === 'wide' ? { ...one, h: one.h * 1.14 } : one
  return eyeball(open) + upperLid(open) + flick(open.w, y - open.h * 0.5)
}

// ---- brows -------------------------------------------------------------------------------------

const BUSHY = 6

/** It tapers towards the temple. */
function brow(own: Brow, width: number, colour: string) {
  if (width > BUSHY) return bushyBrow(own, width, colour)
  const { outer, top, inner } = own
  const half = width / 2
  const above = `M${outer}Q${top[0]} ${n(top[1] - half)} ${inner[0]} ${n(inner[1] - half * 0.9)}`
  const below = `L${inner[0]} ${n(inner[1] + half * 0.9)}Q${top[0]} ${n(top[1] + half * 1.3)} ${outer}Z`
  return path(above + below, colour, { stroke: colour, strokeWidth: 1.3, strokeLinejoin: 'round' })
}

/** Single hairs, longest in the middle, that all lean towards the temple. */
function bushyBrow({ outer, top, inner }: Brow, width: number, colour: string) {
  const [dx, dy] = [outer[0] - inner[0], outer[1] - inner[1]]
  const hairs = repeat(6, i => {
    const share = i * 0.16
    const arch = Math.sin(share * Math.PI)
    const [x, y] = [inner[0] + dx * share, inner[1] + dy * share + (top[1] - inner[1]) * arch * 0.5 + width * 0.3]
    return `M${n(x)} ${n(y)}q${n(dx * 0.05)} ${n(-width * 0.5)} ${n(dx * 0.24)} ${n(-width * (0.35 + arch * 0.3))}`
  })
  const shadow = line(hairs, dim(colour, 0.42), 3.4, { opacity: 0.5, transform: 'translate(.4 1)' })
  return shadow + line(hairs, colour, 3.2)
}

// ---- skin --------------------------------------------------------------------------------------

/** Warm blood under the skin. */
const blush = (x: number, y: number, rx: number) =>
  blot(x, y, rx * 1.35, rx * 0.95, '#ff7d6c', 0.62) +
  line(
    repeat(3, i => `M${n(x - 4.4 + i * 3.8)} ${n(y + 1.5)}l1.8 -3.4`),
    '#e8604f',
    0.9,
    { opacity: 0.26 },
  )

/** What years of laughing leave beside the eyes and under them. */
function wrinkles(middle: number, eyeLine: number, skin: string) {
  const around = (side: number) => {
    const x = middle + side * 29
    const beside = `M${x} ${eyeLine + 1}q${side * 3} -.6 ${side * 5} -2.8M${x} ${eyeLine + 4}q${side * 3} .4 ${side * 5.6} -.2`
    return `${beside}M${middle + side * 20} ${eyeLine + 9}q${side * -4} 2.2 ${side * -8} .6`
  }
  return line(around(-1) + around(1), dim(skin, 0.4), 1.2, { opacity: 0.75 })
}

export const FINE: Features = { eye, brow, blush, wrinkles }

/** A tip of light on the nose. */
export const noseLight = (x: number, y: number) =>
  blot(x, y, 6, 4.6, '#ff8d7a', 0.4) + ellipse(x - 1.6, y - 3, 1.5, 1, '#fff', { opacity: 0.75 })

/** Lines on a forehead that no hair covers. */
export const furrows = (middle: number, eyeLine: number, skin: string) =>
  line(
    `M${middle - 15} ${eyeLine - 27}q14 -3.4 28 0M${middle - 10} ${eyeLine - 32}q10 -2.4 20 0`,
    dim(skin, 0.4),
    1.3,
    { opacity: 0.34 },
  )
