/**
 * The face: skull, eyes, brows, nose, mouth and marks. (0, 0) is the neck;
 * features lie a little to the right, where the person looks.
 */
import { circle, clip, curve, dim, ellipse, g, grad, line, lit, mix, type Pt, path } from '../kit/index.ts'
import { type Expression, type EyeShape, type FaceShape, HAIR, type Look, type Mark, SKIN } from './look.ts'

/** How far features are pushed towards where the person looks. */
const MIDDLE = 8
const DARK = '#4b2f38'
const LIPS = '#b8444a'

// ---- skull -------------------------------------------------------------------------------------

/** Half width at the cheeks and at the jaw, height of the chin, half width of the chin. */
const SKULLS: Record<FaceShape, [number, number, number, number]> = {
  round: [41, 27, -1, 6],
  oval: [39, 27, 1, 7],
  heart: [39.5, 24.5, 1.5, 5],
  square: [41, 33, 1, 15],
  long: [37.5, 26, 6, 8],
  chubby: [45.5, 33, 0, 9],
}

export function skull(shape: FaceShape) {
  const [cheek, jaw, chin, flat] = SKULLS[shape]
  const points: Pt[] = [
    [-43, -50],
    [-cheek, -26],
    [1 - jaw, -9],
    [2 - flat, chin],
    [3 + flat, chin],
    [4 + jaw, -9],
    [cheek + 3, -26],
    [45, -50],
    [34, -70],
    [2, -79],
    [-31, -70],
  ]
  return curve(points)
}

const hairShadow = (skin: string) => {
  const shade = dim(skin, 0.42)
  return grad([
    [0, shade, 0.5],
    [0.3, shade, 0.34],
    [0.46, shade, 0],
  ])
}

/** Skin, ear and the soft shade under the hair. */
export function faceSkin(look: Look) {
  const skin = look.skin ?? SKIN[0]
  const tint = grad(
    [
      [0, lit(skin, 0.3)],
      [0.5, skin],
      [1, dim(skin, 0.16)],
    ],
    0.1,
    0,
    0.95,
    0.9,
  )
  const outline = skull(look.face ?? 'round')
  const ear = ellipse(-41, -34, 8, 10, skin) + ellipse(-40, -34, 4, 5.6, dim(skin, 0.2))
  const underHair = look.hair === 'bald' && !look.hat ? '' : path(outline, hairShadow(skin))
  return ear + path(outline, tint) + underHair
}

// ---- expressions -------------------------------------------------------------------------------

type Lids = 'open' | 'arc' | 'shut' | 'half' | 'soft' | 'wide' | 'wink'
type Mouth = 'smile' | 'laugh' | 'line' | 'smirk' | 'round' | 'pout' | 'talk'
/** What an expression does: lids, brow tilt (inner ends up is positive), brow lift, mouth. */
interface Mood {
  lids: Lids
  tilt: number
  lift: number
  mouth: Mouth
}
const MOODS: Record<Expression, Mood> = {
  smile: { lids: 'open', tilt: 0, lift: 0, mouth: 'smile' },
  laugh: { lids: 'arc', tilt: 1, lift: 2.5, mouth: 'laugh' },
  calm: { lids: 'open', tilt: 1, lift: 0, mouth: 'line' },
  quiet: { lids: 'soft', tilt: 6, lift: 1.5, mouth: 'line' },
  proud: { lids: 'half', tilt: -2, lift: 1, mouth: 'smirk' },
  surprised: { lids: 'wide', tilt: 2, lift: 5, mouth: 'round' },
  cross: { lids: 'half', tilt: -5, lift: -2.5, mouth: 'pout' },
}

/** Blinking and talking change one feature; the rest of the face keeps its mood. */
export type FaceState = 'still' | 'blink' | 'talk' | 'joy'
function moodOf(look: Look, state: FaceState): Mood {
  const usual = MOODS[look.expression ?? 'smile']
  if (look.asleep) return { ...MOODS.calm, lids: 'shut' }
  if (state === 'blink') return { ...usual, lids: usual.lids === 'arc' ? 'arc' : 'shut' }
  if (state === 'talk') return { ...usual, mouth: 'talk' }
  return state === 'joy' ? MOODS.laugh : usual
}

// ---- eyes --------------------------------------------------------------------------------------

/** Half width, half height. */
const EYES: Record<EyeShape, [number, number]> = {
  bright: [7.2, 9.4],
  almond: [6.8, 8.2],
  keen: [6, 7],
  small: [4.5, 5.8],
}

function closedEye(x: number, y: number, w: number, up: boolean) {
  const bend = up ? -8 : 5
  return line(`M${x - w} ${y + (up ? 2.5 : 0)}Q${x} ${y + bend} ${x + w} ${y + (up ? 2.5 : 0)}`, DARK, 3.6)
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

interface Eye {
  x: number
  y: number
  w: number
  h: number
  shape: EyeShape
  /** Direction of the outer corner: -1 left, 1 right. */
  outward: number
}

/** Moist, under a lid that sinks towards the temple. */
function softEye({ x, y, w, h, outward }: Eye) {
  const [inner, outer] = [y - h * 0.78, y - h * 0.36]
  const [left, right] = outward < 0 ? [outer, inner] : [inner, outer]
  const lid = `M${x - w - 1} ${left}Q${x} ${y - h * 1.1} ${x + w + 1} ${right}`
  const ball = eyeball(x, y, w, h, false)
  return g(ball, { clipPath: clip(`${lid}V${y + h + 3}H${x - w - 1}Z`) }) + line(lid, DARK, 3)
}

function openEye({ x, y, w, h, shape, outward }: Eye, lids: Lids) {
  const tall = lids === 'wide' ? h * 1.14 : h
  const ball = eyeball(x, y, w, tall, shape === 'small')
  const lidLine = (lid: number) => line(`M${x - w} ${lid + 0.6}Q${x} ${lid - 2.4} ${x + w} ${lid + 0.6}`, DARK, 3)
  if (lids === 'half') {
    const lid = y - tall * 0.4
    const below = `M${x - w - 3} ${lid}Q${x} ${lid - 2} ${x + w + 3} ${lid}V${y + tall + 3}H${x - w - 3}Z`
    return g(ball, { clipPath: clip(below) }) + lidLine(lid)
  }
  if (lids === 'soft') return softEye({ x, y, w: Math.max(w, 6.2), h: Math.max(h, 8.2), shape, outward })
  if (shape === 'keen') return ball + lidLine(y - tall * 0.74)
  if (shape !== 'almond') return ball
  const corner = `L${x + outward * (w + 3.4)} ${y - tall * 0.86}`
  const lashes = `M${x - outward * w * 0.8} ${y - tall * 0.66}Q${x} ${y - tall * 1.28} ${x + outward * w} ${y - tall * 0.5}${corner}`
  return ball + line(lashes, DARK, 2.6)
}

function eyes(look: Look, lids: Lids, y: number) {
  const shape = look.eyes ?? 'bright'
  const [w, h] = EYES[shape]
  const one = (eye: Eye, state: Lids) =>
    state === 'arc' || state === 'shut'
      ? closedEye(eye.x, y, Math.max(6.4, eye.w), state === 'arc')
      : openEye(eye, state)
  const near = one({ x: MIDDLE - 16, y, w, h, shape, outward: -1 }, lids === 'wink' ? 'open' : lids)
  const far = one({ x: MIDDLE + 17, y, w: w * 0.9, h, shape, outward: 1 }, lids === 'wink' ? 'arc' : lids)
  return near + far
}

// ---- brows, nose, mouth ------------------------------------------------------------------------

const BROWS = { thin: 2.5, soft: 3.3, thick: 4.8, bushy: 6.6 }

function brows(look: Look, tilt: number, lift: number, y: number) {
  const old = look.age === 'old'
  const hair = look.hairColor ?? HAIR.black
  const color = old ? mix(hair, '#d8d2d6', 0.25) : dim(hair, 0.12)
  const top = y - 15.5 - lift
  const near = `M${MIDDLE - 24} ${top + 1 + tilt * 0.5}Q${MIDDLE - 17} ${top - 3.4} ${MIDDLE - 9} ${top - tilt * 0.8}`
  const far = `M${MIDDLE + 11} ${top - tilt * 0.8}Q${MIDDLE + 18} ${top - 3.4} ${MIDDLE + 24} ${top + 1 + tilt * 0.5}`
  return line(near + far, color, BROWS[look.brows ?? 'soft'])
}

function nose(look: Look, y: number) {
  const skin = look.skin ?? SKIN[0]
  const x = MIDDLE + 2
  switch (look.nose ?? 'small') {
    case 'button':
      return ellipse(x, y, 3.6, 2.9, dim(skin, 0.24)) + ellipse(x - 0.8, y - 0.8, 1.5, 1, lit(skin, 0.6))
    case 'broad':
      return line(
        `M${x - 4} ${y + 1}Q${x - 3} ${y + 3.6} ${x} ${y + 2.6}Q${x + 4} ${y + 3.6} ${x + 4.6} ${y + 0.4}`,
        dim(skin, 0.42),
        2.3,
      )
    case 'red':
      return ellipse(x, y, 6.4, 5.2, '#f07f6a') + ellipse(x - 1.8, y - 1.8, 2.2, 1.5, '#ffd0bd')
    default:
      return line(`M${x - 1} ${y - 2}Q${x + 2} ${y} ${x - 1} ${y + 1.4}`, dim(skin, 0.42), 2.2)
  }
}

function mouth(kind: Mouth, look: Look, y: number) {
  const x = MIDDLE
  const skin = look.skin ?? SKIN[0]
  const dark = dim(skin, 0.62)
  const teeth = (d: string) => path(d, '#fffdf5')
  switch (kind) {
    case 'smile':
      return (
        path(
          `M${x - 7} ${y}Q${x} ${y + 2} ${x + 8} ${y}Q${x + 6} ${y + 8.6} ${x} ${y + 8.6}Q${x - 6} ${y + 8.6} ${x - 7} ${y}Z`,
          LIPS,
        ) +
        path(
          `M${x - 3.6} ${y + 6.4}Q${x} ${y + 3.8} ${x + 4} ${y + 6.2}Q${x} ${y + 9.4} ${x - 3.6} ${y + 6.4}Z`,
          '#ff9a8c',
        )
      )
    case 'laugh': {
      const open = `M${x - 11} ${y - 1.5}Q${x} ${y + 1.5} ${x + 12} ${y - 1.5}Q${x + 10} ${y + 12} ${x} ${y + 12}Q${x - 9.5} ${y + 12} ${x - 11} ${y - 1.5}Z`
      const gap = look.marks?.includes('gap') ? path(`M${x - 1} ${y}h4.4v4h-4.4Z`, LIPS) : ''
      return (
        path(open, LIPS) +
        teeth(
          `M${x - 9} ${y - 0.6}Q${x} ${y + 1.8} ${x + 10} ${y - 0.6}L${x + 8.6} ${y + 3.4}Q${x} ${y + 5} ${x - 8} ${y + 3.4}Z`,
        ) +
        gap +
        path(
          `M${x - 5.5} ${y + 9.4}Q${x} ${y + 5} ${x + 6} ${y + 9.2}Q${x} ${y + 13} ${x - 5.5} ${y + 9.4}Z`,
          '#ff9a8c',
        )
      )
    }
    case 'line':
      return line(`M${x - 6} ${y + 2}Q${x} ${y + 5.4} ${x + 6.6} ${y + 1.8}`, dark, 2.8)
    case 'smirk':
      return (
        line(`M${x - 6} ${y + 3.4}Q${x + 3} ${y + 6.4} ${x + 9} ${y}`, dark, 2.8) +
        line(`M${x + 9.6} ${y - 2.4}Q${x + 11.4} ${y} ${x + 9.8} ${y + 2}`, dark, 1.8, { opacity: 0.6 })
      )
    case 'round':
      return ellipse(x + 1, y + 4, 4.4, 5.4, LIPS) + ellipse(x + 1, y + 6.4, 2.8, 2, '#ff9a8c')
    case 'pout':
      return (
        line(`M${x - 6.6} ${y + 5.4}Q${x} ${y} ${x + 7} ${y + 5}`, dark, 3) +
        line(`M${x - 2.4} ${y + 8.6}H${x + 3}`, dark, 1.8, { opacity: 0.45 })
      )
    case 'talk':
      return (
        path(
          `M${x - 5.6} ${y}Q${x} ${y - 1.6} ${x + 6.4} ${y}Q${x + 6} ${y + 10} ${x + 0.4} ${y + 10}Q${x - 5.4} ${y + 10} ${x - 5.6} ${y}Z`,
          LIPS,
        ) + ellipse(x + 0.4, y + 7.6, 3.6, 2, '#ff9a8c')
      )
  }
}

// ---- beards, marks, glasses --------------------------------------------------------------------

/** The beard that hangs from the chin belongs to the head, as it needs the contour. */
export function beardBody(look: Look) {
  const c = look.hairColor ?? HAIR.black
  const x = MIDDLE
  const tint = grad([
    [0, lit(c, 0.2)],
    [0.5, c],
    [1, dim(c, 0.22)],
  ])
  if (look.beard === 'long') {
    const d = `M${x - 23} -24C${x - 10} -27 ${x + 12} -27 ${x + 25} -24C${x + 27} -2 ${x + 14} 18 ${x + 2} 30C${x - 12} 20 ${x - 27} 0 ${x - 23} -24Z`
    return (
      path(d, tint) +
      line(`M${x - 10} -8Q${x - 9} 8 ${x - 3} 17M${x + 11} -8Q${x + 10} 6 ${x + 5} 16`, dim(c, 0.3), 2, {
        opacity: 0.45,
      })
    )
  }
  if (look.beard === 'short') {
    const d = `M-41 -30C-34 -24 -22 -27 -10 -24C0 -29 18 -29 27 -24C34 -26 42 -26 46 -31C46 -4 26 9 ${x - 2} 9C-22 9 -41 -4 -41 -30Z`
    return path(d, tint) + line('M-24 -10Q-20 -2 -12 2M30 -10Q27 -2 20 2M4 0V5', dim(c, 0.3), 2, { opacity: 0.45 })
  }
  if (look.beard === 'goatee') {
    return path(`M${x - 8} -7Q${x} -10 ${x + 9} -7Q${x + 8} 10 ${x + 1} 16Q${x - 7} 9 ${x - 8} -7Z`, tint)
  }
  return ''
}

function moustache(look: Look, y: number) {
  const c = look.hairColor ?? HAIR.black
  const x = MIDDLE
  const tint = look.age === 'old' ? lit(c, 0.35) : c
  if (look.beard === 'moustache' || look.beard === 'short' || look.beard === 'long') {
    return path(
      `M${x} ${y - 4}C${x - 8} ${y - 8} ${x - 16} ${y - 4} ${x - 19} ${y + 3}C${x - 10} ${y + 1} ${x - 4} ${y + 2} ${x} ${y - 1}C${x + 4} ${y + 2} ${x + 11} ${y + 1} ${x + 20} ${y + 3}C${x + 17} ${y - 4} ${x + 8} ${y - 8} ${x} ${y - 4}Z`,
      tint,
    )
  }
  if (look.beard === 'handlebar' || look.beard === 'goatee') {
    return line(
      `M${x - 1} ${y - 2.6}Q${x - 8} ${y - 5} ${x - 13} ${y}Q${x - 16} ${y + 3} ${x - 19} ${y - 1}M${x + 2} ${y - 2.6}Q${x + 9} ${y - 5} ${x + 14} ${y}Q${x + 17} ${y + 3} ${x + 20} ${y - 1}`,
      tint,
      3.4,
    )
  }
  if (look.beard === 'stubble') {
    return path(
      `M-30 -16C-24 -10 -14 -14 ${x - 10} -20Q${x} -23 ${x + 11} -20C26 -14 30 -12 37 -17C30 -2 18 -1 4 -1C-14 -1 -24 -5 -30 -16Z`,
      dim(c, 0.1),
      { opacity: 0.2 },
    )
  }
  return ''
}

const MARKS: Record<Mark, (skin: string) => string> = {
  soot: () =>
    path(
      'M-31 -21Q-24 -27 -16 -22Q-18 -15 -27 -14ZM27 -16Q35 -22 39 -17Q36 -10 28 -10ZM-6 -66Q4 -71 11 -66Q4 -61 -6 -66Z',
      '#4a3b48',
      { opacity: 0.42 },
    ),
  flour: () =>
    ellipse(-22, -19, 8, 4.6, '#fffaf0', { opacity: 0.85 }) +
    ellipse(11, -25, 3.4, 2.4, '#fffaf0', { opacity: 0.95 }) +
    ellipse(30, -15, 5, 3, '#fffaf0', { opacity: 0.8 }),
  freckles: skin =>
    [
      [-22, -25],
      [-16, -22],
      [-11, -26],
      [28, -25],
      [33, -22],
      [23, -22],
    ]
      .map(([x, y]) => circle(x, y, 1.4, dim(skin, 0.4), { opacity: 0.7 }))
      .join(''),
  sunburn: () =>
    path('M-24 -29Q8 -20 39 -29Q38 -17 26 -20Q8 -14 -10 -20Q-24 -17 -24 -29Z', '#ee7a5c', { opacity: 0.32 }),
  ink: () => path('M27 -20l7 -2l-1 5l-6 2Z', '#3f4a7a', { opacity: 0.8 }),
  gap: () => '',
}

function glasses(kind: Look['glasses'], y: number) {
  if (!kind) return ''
  const pane = { fillOpacity: 0.2, stroke: '#5b3a3a', strokeWidth: 2.8 }
  const near = MIDDLE - 16
  const far = MIDDLE + 17
  const square = (x: number, w: number) =>
    path(
      `M${x - w} ${y - 8}Q${x - w} ${y - 10} ${x - w + 3} ${y - 10}H${x + w - 3}Q${x + w} ${y - 10} ${x + w} ${y - 7}L${x + w - 2} ${y + 7}Q${x + w - 3} ${y + 10} ${x + w - 7} ${y + 10}H${x - w + 6}Q${x - w + 2} ${y + 10} ${x - w + 1.4} ${y + 7}Z`,
      '#fff',
      pane,
    )
  const panes =
    kind === 'round'
      ? circle(near, y, 12.4, '#fff', pane) + circle(far, y, 11.4, '#fff', pane)
      : square(near, 12.6) + square(far, 11.6)
  return (
    panes +
    line(
      `M${near + 12} ${y - 1}Q${MIDDLE} ${y - 4} ${far - 11} ${y - 1}M${near - 12} ${y - 1}L-40 ${y - 3}`,
      '#5b3a3a',
      2.6,
    )
  )
}

/** All that lies on the skin. It is a picture of its own, so that it can blink and talk. */
export function face(look: Look, state: FaceState = 'still') {
  const { lids, tilt, lift: raised, mouth: lips } = moodOf(look, state)
  const child = look.age === 'child'
  /** Under a hat, brows have no room to rise. */
  const lift = look.hat ? Math.min(raised, -0.5) : raised
  const eyeLine = child ? -33 : -36
  const mouthLine = child ? -16 : look.face === 'long' ? -14 : -17.5
  const skin = look.skin ?? SKIN[0]
  const blush =
    ellipse(MIDDLE - 26, eyeLine + 13.5, 8.5, 5.4, '#ff8d7a', { opacity: 0.42 }) +
    ellipse(MIDDLE + 26, eyeLine + 13.5, 7, 5.4, '#ff8d7a', { opacity: 0.42 })
  const wrinkles =
    look.age === 'old'
      ? line(
          `M${MIDDLE - 31} ${eyeLine + 3}l-4 -2.4M${MIDDLE - 31} ${eyeLine + 7}l-4 .6M${MIDDLE + 30} ${eyeLine + 3}l4 -2.4`,
          dim(skin, 0.35),
          1.8,
        )
      : ''
  const marks = (look.marks ?? []).map(mark => MARKS[mark](skin)).join('')
  return g([
    blush,
    marks,
    look.beard === 'stubble' ? moustache(look, mouthLine) : '',
    eyes(look, lids, eyeLine),
    brows(look, tilt, lift, eyeLine),
    wrinkles,
    mouth(lips, look, mouthLine),
    look.beard === 'stubble' ? '' : moustache(look, mouthLine),
    nose(look, eyeLine + 9),
    glasses(look.glasses, eyeLine),
  ])
}
