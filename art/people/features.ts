/** Eyes, brows, cheeks and wrinkles in the few strokes that suit a face on the map. `fine/features.ts` has those for cards. */
import { circle, dim, ellipse, line, within } from '../kit/index.ts'
import type { EyeShape } from './look.ts'

const DARK = '#4b2f38'

export type Lids = 'open' | 'arc' | 'shut' | 'half' | 'soft' | 'wide' | 'wink'
export interface Eye {
  x: number
  y: number
  w: number
  h: number
  shape: EyeShape
  /** Direction of the outer corner: -1 left, 1 right. */
  outward: number
  isLashed: boolean
  glances?: boolean
}
/** A brow bends from its end at the temple over its top to its end at the nose. */
export type Brow = Record<'outer' | 'top' | 'inner', [x: number, y: number]>

export interface Features {
  eye(eye: Eye, lids: Lids): string
  brow(brow: Brow, width: number, colour: string): string
  blush(x: number, y: number, rx: number): string
  /** Of a face whose eyes lie at this height, around this middle. */
  wrinkles(middle: number, eyeLine: number, skin: string): string
}

// ---- eyes --------------------------------------------------------------------------------------

function closedEye({ x, y, w }: Eye, up: boolean) {
  const [half, bend] = [Math.max(6.4, w), up ? -8 : 5]
  return line(`M${x - half} ${y + (up ? 2.5 : 0)}Q${x} ${y + bend} ${x + half} ${y + (up ? 2.5 : 0)}`, DARK, 3.6)
}

/** Pupil, warm lower half and two lights; small eyes have one light only. */
function eyeball(x: number, y: number, w: number, h: number, small: boolean) {
  const dark = ellipse(x, y, w, h, DARK)
  const light = circle(x - w * 0.28, y - h * 0.42, w * 0.38, '#fff')
  if (small) return dark + light
  return (
    dark +
    ellipse(x + 0.6, y + h * 0.4, w * 0.66, h * 0.45, '#9c5c44') +
    light +
    circle(x + w * 0.36, y + h * 0.38, w * 0.19, '#fff', { opacity: 0.8 })
  )
}

/** Moist, under a lid that sinks towards the temple. */
function softEye({ x, y, w, h, outward }: Eye) {
  const [inner, outer] = [y - h * 0.78, y - h * 0.36]
  const [left, right] = outward < 0 ? [outer, inner] : [inner, outer]
  const lid = `M${x - w - 1} ${left}Q${x} ${y - h * 1.1} ${x + w + 1} ${right}`
  const ball = eyeball(x, y, w, h, false)
  return within(`${lid}V${y + h + 3}H${x - w - 1}Z`, ball) + line(lid, DARK, 3)
}

function openEye(eye: Eye, lids: Lids) {
  const { x, y, w, h, shape, outward, isLashed } = eye
  const tall = lids === 'wide' ? h * 1.14 : h
  const ball = eyeball(x, y, w, tall, shape === 'small')
  const lidLine = (lid: number) => line(`M${x - w} ${lid + 0.6}Q${x} ${lid - 2.4} ${x + w} ${lid + 0.6}`, DARK, 3)
  if (lids === 'half') {
    const lid = y - tall * 0.4
    const below = `M${x - w - 3} ${lid}Q${x} ${lid - 2} ${x + w + 3} ${lid}V${y + tall + 3}H${x - w - 3}Z`
    return within(below, ball) + lidLine(lid)
  }
  if (lids === 'soft') return softEye({ ...eye, w: Math.max(w, 6.2), h: Math.max(h, 8.2) })
  if (shape === 'keen') return ball + lidLine(y - tall * 0.74)
  if (!isLashed) return ball
  const corner = `L${x + outward * (w + 3.4)} ${y - tall * 0.86}`
  const lashes = `M${x - outward * w * 0.8} ${y - tall * 0.66}Q${x} ${y - tall * 1.28} ${x + outward * w} ${y - tall * 0.5}${corner}`
  return ball + line(lashes, DARK, 2.6)
}

// ---- all ---------------------------------------------------------------------------------------

export const PLAIN: Features = {
  eye: (eye, lids) => (lids === 'arc' || lids === 'shut' ? closedEye(eye, lids === 'arc') : openEye(eye, lids)),
  brow: ({ outer, top, inner }, width, colour) => line(`M${outer}Q${top} ${inner}`, colour, width),
  blush: (x, y, rx) => ellipse(x, y, rx, 5.4, '#ff8d7a', { opacity: 0.42 }),
  wrinkles: (middle, eyeLine, skin) =>
    line(
      `M${middle - 31} ${eyeLine + 3}l-4 -2.4M${middle - 31} ${eyeLine + 7}l-4 .6M${middle + 30} ${eyeLine + 3}l4 -2.4`,
      dim(skin, 0.35),
      1.8,
    ),
}
