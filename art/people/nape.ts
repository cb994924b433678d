/**
 * The head from behind: neck, ears, and the hair above them in a few broad locks.
 * (0, 0) is the neck, the skull reaches up to -79. Everything is drawn for figures 60 pixels high: three tones,
 * no single strands. What tells a back from a face is the narrow neck, with an ear on either side.
 */
import { dim, ellipse, lit, path } from '../kit/index.ts'
import type { HairName, Paint } from './hair.ts'
import { type Look, SKIN } from './look.ts'
import { shaded } from './shade.ts'

// ---- skin --------------------------------------------------------------------------------------

const NECK = 'M-14 -22H17V-3Q2 3 -14 -3Z'
const SKULL = 'M-43 -50C-43 -88 45 -88 45 -50C45 -26 34 -10 2 -9C-30 -10 -43 -26 -43 -50Z'

const ear = (x: number, inner: number, skin: string) =>
  ellipse(x, -32, 7.6, 10, skin) + ellipse(x + inner, -31, 3.6, 7, dim(skin, 0.2))

/** Styles that fall over the ears, under whatever hat. */
const FALLS: HairName[] = ['bob', 'long', 'wave']
export const fallsOverEars = ({ hair = 'short' }: Look) => FALLS.includes(hair)

export function headFromBehind(look: Look) {
  const skin = look.skin ?? SKIN[0]
  const ears = fallsOverEars(look) ? '' : ear(-43, 3.4, skin) + ear(45, -3.4, skin)
  return ears + path(NECK, dim(skin, 0.16)) + path(SKULL, shaded(skin))
}

// ---- hair --------------------------------------------------------------------------------------

/** From the left temple over the top to the right one. */
const OVER = 'M-47 -44C-49 -99 51 -99 49 -44'
/** In front of an ear and down behind it, to where the hairline begins; and back up on the left. */
const BEHIND_RIGHT_EAR = 'C48 -38 42 -38 39 -41C39 -30 35 -21 27 -15'
const BEHIND_LEFT_EAR = 'C-33 -21 -37 -30 -37 -41C-40 -38 -46 -38 -47 -44Z'

/** The sun on the crown, with the tips of the locks as its lower edge. */
const crown = ({ color }: Paint) =>
  path(
    'M-36 -55C-36 -77 -16 -84 1 -84C18 -84 33 -78 37 -62Q28 -68 22 -60Q14 -70 4 -61Q-6 -70 -15 -59Q-26 -65 -36 -55Z',
    lit(color, 0.3),
    { opacity: 0.5 },
  )
/** Deep between two locks, thin towards the crown. */
const gap = (x: number, y: number, bend: number, top: number, { color }: Paint) =>
  path(
    `M${x - 2.6} ${y}Q${x - 1 + bend} ${(y + top) / 2} ${x * 0.6} ${top}Q${x + 3 + bend} ${(y + top) / 2} ${x + 2.6} ${y}Z`,
    dim(color, 0.34),
    { opacity: 0.75 },
  )

/** Cut short: ears and neck are free. */
export const cropped = (p: Paint) =>
  path(`${OVER}${BEHIND_RIGHT_EAR}Q20 -8 13 -14Q8 -6 1 -12Q-6 -6 -11 -14Q-18 -8 -25 -15${BEHIND_LEFT_EAR}`, p.tint) +
  crown(p) +
  gap(14, -14, 4, -50, p) +
  gap(-12, -14, -4, -50, p)

/** Combed up to a knot or a tail: locks run from the neck to the top. */
export const combedUp = (p: Paint) =>
  path(`${OVER}${BEHIND_RIGHT_EAR}Q14 -18 2 -14Q-10 -18 -25 -15${BEHIND_LEFT_EAR}`, p.tint) +
  crown(p) +
  gap(20, -17, 8, -64, p) +
  gap(-17, -17, -8, -64, p)

/** Parted in the middle, to both sides. */
export const parted = (p: Paint) =>
  path(`${OVER}${BEHIND_RIGHT_EAR}Q12 -12 2 -24Q-8 -12 -25 -15${BEHIND_LEFT_EAR}`, p.tint) +
  crown(p) +
  gap(2, -22, 0, -84, p)

/** Down to the shoulders, over ears and neck. */
export const hanging = (p: Paint) =>
  path(`${OVER}C52 -16 50 -2 43 5Q34 9 25 -3Q15 11 3 -1Q-9 11 -20 -3Q-30 9 -38 5C-48 -2 -50 -16 -47 -44Z`, p.tint) +
  crown(p) +
  gap(25, -3, 5, -48, p) +
  gap(3, -1, 0, -44, p) +
  gap(-20, -3, -5, -48, p)

/** What is left around a bald head. */
export const wreath = (p: Paint) =>
  path(
    `M-46 -48C-47 -58 -43 -62 -40 -62C-30 -50 -14 -46 2 -46S34 -50 42 -62C46 -62 49 -56 48 -48${BEHIND_RIGHT_EAR}Q20 -9 13 -14Q8 -8 1 -13Q-6 -8 -11 -14Q-18 -9 -25 -15${BEHIND_LEFT_EAR}`,
    p.tint,
  ) +
  gap(14, -14, 3, -36, p) +
  gap(-12, -14, -3, -36, p)

/** The narrow edge that a hat leaves free. */
export const underHat = (p: Paint) =>
  path(
    `M-47 -44L-44 -60H46L49 -44${BEHIND_RIGHT_EAR}Q20 -9 13 -15Q7 -8 1 -14Q-6 -8 -11 -15Q-18 -9 -25 -15${BEHIND_LEFT_EAR}`,
    p.tint,
  )
