/**
 * The face: skull, moods, nose, mouth, beard and marks. (0, 0) is the neck;
 * features lie a little to the right, where the person looks.
 */
import {
  circle,
  curve,
  dim,
  down,
  each,
  ellipse,
  g,
  grad,
  inLight,
  line,
  lit,
  mix,
  n,
  type Pt,
  path,
  radial,
  within,
} from '../kit/index.ts'
import { type Lids, PLAIN } from './features.ts'
import { FINE, furrows, noseLight } from './fine/features.ts'
import { flowing, type Row } from './fine/strands.ts'
import { type Expression, type EyeShape, type FaceShape, HAIR, type Look, type Mark, SKIN } from './look.ts'

/** How far features are pushed towards where the person looks. */
const MIDDLE = 8
/**
 * Fills the open mouth and also the gap between the teeth, which only looks like a hole because
 * both have the same colour.
 */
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

/**
 * The points go once round the head, down the near side, along the chin and up the far side. The
 * far side lies about 3 further out, so a round face has its cheeks at -41 and 44, and its chin
 * runs from -4 to 9. The points from y -50 upwards are the same for every shape; only cheeks, jaw
 * and chin differ.
 */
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

/**
 * All three stops keep one colour and only the opacity falls, from 0.5 to nothing at 0.46, so the
 * shade fades out without an edge.
 */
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
  // Only the near ear is drawn. It is painted before the face, which then covers its inner side.
  const ear = ellipse(-41, -34, 8, 10, skin) + ellipse(-40, -34, 4, 5.6, dim(skin, 0.2))
  // A bald head without a hat has nothing to throw this shade. A bald head under a hat still gets
  // it, and so does a look that names no hair.
  const underHair = look.hair === 'bald' && !look.hat ? '' : path(outline, hairShadow(skin))
  return ear + path(outline, tint) + underHair + (look.fine ? path(outline, roundness(skin)) : '')
}

/** Warm shade where the head turns away from the sun: at the far cheek and under the chin. */
function roundness(skin: string) {
  const shade = mix(dim(skin, 0.4), '#e0705a', 0.35)
  // The inner two thirds stay clear. From there the shade grows to 0.2 and then to 0.55 at the
  // rim, so the features keep their colours.
  return radial(
    [
      [0.66, shade, 0],
      [0.86, shade, 0.2],
      [1, shade, 0.55],
    ],
    0.4,
    0.42,
    0.66,
  )
}

/** The sun stands high: what is worn on the head throws its own shape on the skin below. */
export function castOnFace(look: Look, worn: string) {
  const shade = mix(dim(look.skin ?? SKIN[0], 0.5), '#d0604f', 0.3)
  // The drawing of what is worn serves again as its own shadow, moved a little to the right and
  // 5.4 down. The opacity is set on the whole group, so pieces that overlap do not add up to
  // darker patches.
  const shadow = g(inLight({ haze: [shade, 1] }, worn), { opacity: 0.36, transform: 'translate(2.4 5.4)' })
  // The clip uses the same contour and the same default shape as faceSkin; otherwise the shadow
  // would spill past the cheeks or stop short of them.
  return within(skull(look.face ?? 'round'), shadow)
}

// ---- expressions -------------------------------------------------------------------------------

type Mouth = 'smile' | 'laugh' | 'line' | 'smirk' | 'round' | 'pout' | 'talk'
/** What an expression does: lids, brow tilt (inner ends up is positive), brow lift, mouth. */
interface Mood {
  lids: Lids
  /**
   * In brows the outer end sinks by half of this while the inner end rises by 0.8 of it. A
   * negative value turns that round into a frown.
   */
  tilt: number
  /**
   * Counted upwards although y grows downwards, so brows subtracts it.
   */
  lift: number
  mouth: Mouth
}
/**
 * The rows are shared by all faces. moodOf spreads a row into a new object before it changes a
 * feature, and this must stay so, or one blink would close the eyes of everybody with that mood.
 */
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
/**
 * Sleep is asked first and wins over every state, so a sleeper neither blinks, talks nor laughs.
 * Joy replaces the whole mood, while a blink changes only the lids and talking only the mouth.
 */
function moodOf(look: Look, state: FaceState): Mood {
  const usual = MOODS[look.expression ?? 'smile']
  if (look.asleep) return { ...MOODS.calm, lids: 'shut' }
  // Laughing eyes are already drawn as arcs, so a blink leaves them alone.
  if (state === 'blink') return { ...usual, lids: usual.lids === 'arc' ? 'arc' : 'shut' }
  if (state === 'talk') return { ...usual, mouth: 'talk' }
  return state === 'joy' ? MOODS.laugh : usual
}

// ---- eyes --------------------------------------------------------------------------------------

const featuresOf = (look: Look) => (look.fine ? FINE : PLAIN)

/** Half width, half height. */
const EYES: Record<EyeShape, [number, number]> = {
  bright: [7.2, 9.4],
  almond: [6.8, 8.2],
  keen: [6, 7],
  small: [4.5, 5.8],
}

/**
 * The near eye sits at x -8 and the far one at 25, around the shifted middle. glasses works out
 * the same two places for its panes, so a change here must be made there too.
 */
function eyes(look: Look, lids: Lids, y: number) {
  const shape = look.eyes ?? 'bright'
  const isLashed = shape === 'almond' && !look.glasses
  const [w, h] = EYES[shape]
  const { eye } = featuresOf(look)
  const both = { y, w, h, shape, isLashed, glances: look.glances }
  // A wink is split here: the near eye gets 'open' and the far one 'arc'. Any other kind of lids
  // goes to both eyes unchanged.
  const near = eye({ ...both, x: MIDDLE - 16, outward: -1 }, lids === 'wink' ? 'open' : lids)
  // The far eye is a tenth narrower, as the head is turned: 7.2 becomes 6.48 for bright eyes. The
  // new width must come after the spread to replace the common one.
  const far = eye({ ...both, x: MIDDLE + 17, w: w * 0.9, outward: 1 }, lids === 'wink' ? 'arc' : lids)
  return near + far
}

// ---- brows, nose, mouth ------------------------------------------------------------------------

const BROWS = { thin: 2.5, soft: 3.3, thick: 4.8, bushy: 6.6 }

function brows(look: Look, tilt: number, lift: number, y: number) {
  const hair = look.hairColor ?? HAIR.black
  // Old people's brows are drawn towards grey; all others are slightly darker than the hair.
  const color = look.age === 'old' ? mix(hair, '#d8d2d6', 0.25) : dim(hair, 0.12)
  // For an eye line of -36 and a lift of 2.5 the brow's base lies at -54.
  const top = y - 15.5 - lift
  // side is -1 for the near brow and 1 for the far one, which mirrors the inner and outer ends.
  // With a tilt of 6 the outer end lies 4.2 below the base and the inner end 4.8 above it; with -5
  // the inner end lies 4 below it.
  const brow = (middle: number, side: number) =>
    featuresOf(look).brow(
      {
        outer: [middle + side * 7.6, top + 1.2 + tilt * 0.5],
        top: [middle, top - 3.4],
        inner: [middle - side * 7.4, top - tilt * 0.8],
      },
      BROWS[look.brows ?? 'soft'],
      color,
    )
  return brow(MIDDLE - 17, -1) + brow(MIDDLE + 17.6, 1)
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
    // Takes 'small', which is also the default, and any other nose without a case of its own.
    default:
      return line(`M${x - 1} ${y - 2}Q${x + 2} ${y} ${x - 1} ${y + 1.4}`, dim(skin, 0.42), 2.2)
  }
}

/**
 * y is about the upper edge of the lips, and most of each shape hangs below it. Every kind needs
 * its own case, as there is no default and a missing one would return undefined.
 */
function mouth(kind: Mouth, look: Look, y: number) {
  const x = MIDDLE
  const skin = look.skin ?? SKIN[0]
  // Closed mouths are strokes in a dark tone of the person's own skin, so they suit light and dark
  // skin alike.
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
      // The gap is a patch in the colour of the open mouth, so it must come after the teeth. It
      // can be seen only in a laugh, as no other mouth looks at this mark.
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

/** Broad people smile broadly, slim and young ones with a small mouth; at the size of the map all smile alike. */
const SMILES = { slim: 0.9, normal: 1, stout: 1.16, strong: 1.1 }
/**
 * The height changes half as much as the width, so a broad mouth does not become a tall one: stout
 * gives 1.16 by 1.08. For someone slim and young the width is 0.9 times 0.94, about 0.85, and the
 * height about 0.92.
 */
function ownMouth(kind: Mouth, look: Look, y: number) {
  const lips = mouth(kind, look, y)
  if (!look.fine) return lips
  const width = SMILES[look.build ?? 'normal'] * (look.age === 'young' ? 0.94 : 1)
  const size = `scale(${n(width)} ${n((1 + width) / 2)})`
  // The steps of the transform work from right to left: the mouth is moved to the origin, scaled
  // and moved back. Without the two moves it would slide away from its place as it grows.
  return g(lips, { transform: `translate(${MIDDLE} ${y}) ${size} translate(${-MIDDLE} ${-y})` })
}

// ---- beards, marks, glasses --------------------------------------------------------------------

interface BeardCut {
  /** On the map a beard begins below the mouth, with a wavy edge and a few gaps between its locks. */
  plain: string
  gaps: string
  /** From near it begins on the cheeks, and the mouth lies in it. */
  fine: string
  /**
   * Spread into flowing after the contour and the colour, so the order of the two rows matters.
   */
  combed: [from: Row, to: Row]
}
/**
 * Only beards with a body of their own stand here. The goatee is handled apart, and the remaining
 * kinds are drawn by moustache alone.
 */
const BEARDS: Partial<Record<string, BeardCut>> = {
  long: {
    plain: 'M-17 -15Q-4 -6 8 -6Q21 -6 35 -15C37 -2 29 5 25 12Q20 16 16 21L9 30L3 21Q-3 16 -7 12C-12 5 -19 -2 -17 -15Z',
    gaps: 'M0 1L4 14M18 1L14 14',
    fine: 'M-15 -24C-2 -27 20 -27 33 -24C35 -2 22 18 10 30C-4 20 -19 0 -15 -24Z',
    combed: [
      [-18, 36, -28],
      [3, 15, 30],
    ],
  },
  short: {
    plain:
      'M-41 -31C-36 -18 -22 -8 -6 -7Q8 -4 22 -7C34 -9 41 -19 46 -31C50 -18 45 -8 38 -4Q36 5 27 5Q22 13 13 10Q5 16 -3 10Q-13 13 -18 5Q-28 5 -31 -4C-40 -8 -45 -18 -41 -31Z',
    gaps: 'M-15 -1L-12 5M6 1V8M27 -1L23 5',
    fine: 'M-41 -30C-34 -24 -22 -27 -10 -24C0 -29 18 -29 27 -24C34 -26 42 -26 46 -31C46 -4 26 9 6 9C-22 9 -41 -4 -41 -30Z',
    combed: [
      [-42, 60, -28],
      [-14, 32, 30],
    ],
  },
}
const GOATEE = 'M0 -7Q8 -10 17 -7Q16 10 9 16Q1 9 0 -7Z'

/** The beard that hangs from the chin belongs to the head, as it needs the contour. */
export function beardBody(look: Look) {
  const colour = look.hairColor ?? HAIR.black
  const tint = down(lit(colour, 0.2), colour, dim(colour, 0.22))
  // The goatee has a single shape for near and far, so it returns before look.fine is asked.
  if (look.beard === 'goatee') return path(GOATEE, tint)
  const cut = BEARDS[look.beard ?? 'none']
  // No beard, a moustache, a handlebar and stubble all end here with nothing to hang from the
  // chin.
  if (!cut) return ''
  return look.fine
    ? path(cut.fine, tint) + flowing(cut.fine, colour, ...cut.combed)
    : path(cut.plain, tint) + line(cut.gaps, dim(colour, 0.3), 2.4, { opacity: 0.4 })
}

/**
 * Adds the hair on the lip. Long and short beards and the goatee are thus made in two parts, the
 * body by beardBody with the head and this one with the face, and a new beard may need an entry in
 * both.
 */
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
  // Stubble is one patch of darkened hair colour at a fifth of full opacity, so that the skin
  // shows through it.
  if (look.beard === 'stubble') {
    return path(
      `M-30 -16C-24 -10 -14 -14 ${x - 10} -20Q${x} -23 ${x + 11} -20C26 -14 30 -12 37 -17C30 -2 18 -1 4 -1C-14 -1 -24 -5 -30 -16Z`,
      dim(c, 0.1),
      { opacity: 0.2 },
    )
  }
  return ''
}

/**
 * Every mark is given the skin colour, but only freckles use it: they are darkened skin, while the
 * others have fixed colours of their own.
 */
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
    each('-22 -25, -16 -22, -11 -26, 28 -25, 33 -22, 23 -22', (x, y) =>
      circle(x, y, 1.4, dim(skin, 0.4), { opacity: 0.7 }),
    ),
  sunburn: () =>
    path('M-24 -29Q8 -20 39 -29Q38 -17 26 -20Q8 -14 -10 -20Q-24 -17 -24 -29Z', '#ee7a5c', { opacity: 0.32 }),
  ink: () => path('M27 -20l7 -2l-1 5l-6 2Z', '#3f4a7a', { opacity: 0.8 }),
  // The gap is drawn by mouth, between the teeth. The entry is still needed because the table must
  // name every mark and face calls whatever it finds.
  gap: () => '',
}

/** Two strokes of light on a pane. */
const glint = (x: number, y: number) =>
  line(`M${x + 3} ${y - 7.4}L${x + 8} ${y - 2.6}M${x + 7} ${y - 7}l1.6 1.5`, '#fff', 1.8, { opacity: 0.75 })

function glasses({ glasses: kind, fine }: Look, y: number) {
  if (!kind) return ''
  // From near the panes are almost clear, and two glints show the glass instead. Small drawings
  // have no glints and a stronger white.
  const pane = { fillOpacity: fine ? 0.07 : 0.2, stroke: '#5b3a3a', strokeWidth: 2.8 }
  const near = MIDDLE - 16
  const far = MIDDLE + 17
  const square = (x: number, w: number) =>
    path(
      `M${x - w} ${y - 8}Q${x - w} ${y - 10} ${x - w + 3} ${y - 10}H${x + w - 3}Q${x + w} ${y - 10} ${x + w} ${y - 7}L${x + w - 2} ${y + 7}Q${x + w - 3} ${y + 10} ${x + w - 7} ${y + 10}H${x - w + 6}Q${x - w + 2} ${y + 10} ${x - w + 1.4} ${y + 7}Z`,
      '#fff',
      pane,
    )
  // The far pane is smaller by 1, in keeping with the narrower far eye.
  const panes =
    kind === 'round'
      ? circle(near, y, 12.4, '#fff', pane) + circle(far, y, 11.4, '#fff', pane)
      : square(near, 12.6) + square(far, 11.6)
  // The bridge runs from x 4 to 14 and so just meets the rims of the round panes at 4.4 and 13.6.
  // The arm leads back to x -40, where faceSkin puts the ear.
  return (
    panes +
    (fine ? glint(near, y) + glint(far, y) : '') +
    line(
      `M${near + 12} ${y - 1}Q${MIDDLE} ${y - 4} ${far - 11} ${y - 1}M${near - 12} ${y - 1}L-40 ${y - 3}`,
      '#5b3a3a',
      2.6,
    )
  )
}

/** All that lies on the skin. It is a picture of its own, so that it can blink and talk. */
export function face(look: Look, state: FaceState = 'still') {
  // The mood is settled first, then the heights, and then all the parts are stacked. The hat's
  // limit works one way only: a surprised lift of 5 becomes -0.5, while the -2.5 of a cross face
  // stays as it is.
  const { lids, tilt, lift: raised, mouth: lips } = moodOf(look, state)
  const child = look.age === 'child'
  /** Under a hat, brows have no room to rise. */
  const lift = look.hat ? Math.min(raised, -0.5) : raised
  // A child's eyes lie 3 lower, which leaves a higher forehead. Blush, brows, nose and glasses are
  // all measured from this line and move with it.
  const eyeLine = child ? -33 : -36
  // Childhood is asked before the shape, so a child with a long face still gets -16. From eyes to
  // mouth it is 17 for a child, 18.5 for most others and 22 for a long face.
  const mouthLine = child ? -16 : look.face === 'long' ? -14 : -17.5
  const skin = look.skin ?? SKIN[0]
  const { blush, wrinkles } = featuresOf(look)
  // Furrows need a bare forehead, so hair or a hat rules them out; they are drawn only for a fine
  // look.
  const isBare = look.age === 'old' && look.hair === 'bald' && !look.hat
  const marks = (look.marks ?? []).map(mark => MARKS[mark](skin)).join('')
  // The order is what covers what. Blush, marks and stubble lie on the skin under the eyes and
  // lips, whereas a real moustache comes after the mouth and hangs over it. The nose follows the
  // moustache, and the glasses go last, over eyes and brows.
  return g([
    blush(MIDDLE - 26, eyeLine + 13.5, 8.5),
    blush(MIDDLE + 26, eyeLine + 13.5, 7.2),
    marks,
    look.beard === 'stubble' ? moustache(look, mouthLine) : '',
    eyes(look, lids, eyeLine),
    brows(look, tilt, lift, eyeLine),
    look.age === 'old' ? wrinkles(MIDDLE, eyeLine, skin) : '',
    look.fine && isBare ? furrows(MIDDLE, eyeLine, skin) : '',
    ownMouth(lips, look, mouthLine),
    look.beard === 'stubble' ? '' : moustache(look, mouthLine),
    nose(look, eyeLine + 9),
    look.fine ? noseLight(MIDDLE + 2, eyeLine + 9) : '',
    glasses(look, eyeLine),
  ])
}
