/**
 * The still pictures of a person that windows show, each cut to its own frame:
 * whole figure, half figure, head, large head, and the head on a card's frame.
 */
import { at, clip, g } from '../kit/index.ts'
import { measure } from '../sprites/measure.ts'
import { bodyOf } from './body.ts'
import { person } from './figure.ts'
import { lookOf, PORTRAIT_LINE, personBySlug, portrait } from './portraits.ts'

export interface Picture {
  width: number
  height: number
  drawing: string
}
export type PictureKind = 'image' | 'photo' | 'head' | 'headBig' | 'cardhead'

interface Sitting {
  slug: string
  isQuiet: boolean
}

/** It lies around the shapes. */
const CONTOUR = 3

/** Middle of the face above the feet, for somebody of full size. */
const FACE = 136

/** Broad and tall hats need a smaller face, a little lower. */
const ROOM_FOR_HAT: Record<string, { smaller: number; lower: number }> = {
  straw: { smaller: 0.8, lower: 12 },
  sunhat: { smaller: 0.8, lower: 8 },
  conical: { smaller: 0.78, lower: 14 },
  chef: { smaller: 0.8, lower: 20 },
}

const FULL_LENGTH = 2.3
/** Children are drawn a little larger than they are, so that they fill their frame. */
const grownTo = (scale: number, size: number) => scale / size ** 0.6
/** The scale at which somebody of that size is shown from head to foot. */
export const fullLength = (size: number) => grownTo(FULL_LENGTH, size)

/** Who carries something broader than the frame is a little smaller, and stands to one side: in each mood the same. */
function figure({ slug, isQuiet }: Sitting, width: number, height: number, scale: number, feet: number): Picture {
  const { size } = bodyOf(personBySlug(slug).look)
  const [left, , breadth] = measure(portrait(slug), CONTOUR)
  const grown = Math.min(grownTo(scale, size), width / breadth)
  const whole = at(Math.max(width / 2, -left * grown), height + feet * grown * size, portrait(slug, isQuiet), grown)
  return { width, height, drawing: g(whole, { clipPath: clip(`M0 -200H${width}V${height}H0Z`) }) }
}

function head({ slug, isQuiet }: Sitting, size: number, scale: number): Picture {
  const look = lookOf(slug, isQuiet)
  const body = bodyOf(look)
  const { smaller, lower } = ROOM_FOR_HAT[look.hat as string] ?? { smaller: 1, lower: 0 }
  const grown = (scale * smaller * size) / (100 * body.size * body.head)
  const face = at(
    size / 2 - 2 * grown,
    size / 2 + (FACE + lower) * body.size * grown,
    person({ ...look, back: undefined }, 'front', undefined, { tool: 'none', line: PORTRAIT_LINE }),
    grown,
  )
  return { width: size, height: size, drawing: g(face, { clipPath: clip(`M0 0H${size}V${size}H0Z`) }) }
}

const KINDS: Record<PictureKind, (sitter: Sitting) => Picture> = {
  image: sitter => figure(sitter, 420, 560, FULL_LENGTH, -16),
  photo: sitter => figure(sitter, 360, 400, 2.05, 42),
  head: sitter => head(sitter, 96, 0.86),
  headBig: sitter => head(sitter, 180, 0.86),
  cardhead: sitter => head(sitter, 128, 0.8),
}
export const PICTURE_KINDS = Object.keys(KINDS) as PictureKind[]
export const pictureOf = (slug: string, kind: PictureKind, isQuiet = false) => KINDS[kind]({ slug, isQuiet })
