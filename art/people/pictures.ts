/**
 * The still pictures of a person that windows show, each cut to its own frame:
 * whole figure, half figure, head, large head, and the head of who speaks in a story.
 */
import { at, contour, g, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { measure } from '../sprites/measure.ts'
import { bodyOf } from './body.ts'
import { bust, medallion } from './bust.ts'
import { lookOf, personBySlug, portrait } from './portraits.ts'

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
  return { width, height, drawing: within(`M0 -200H${width}V${height}H0Z`, whole) }
}

function head({ slug, isQuiet }: Sitting, size: number, scale: number): Picture {
  const drawing = at(size / 2, size / 2, bust(lookOf(slug, isQuiet), size, scale))
  return { width: size, height: size, drawing: within(`M0 0H${size}V${size}H0Z`, drawing) }
}

/** A round picture, as players have. */
function speaker({ slug, isQuiet }: Sitting): Picture {
  const drawing = g(medallion(lookOf(slug, isQuiet), C.straw), { filter: contour(2) })
  return { width: 128, height: 128, drawing: at(64, 64, drawing) }
}

const KINDS: Record<PictureKind, (sitter: Sitting) => Picture> = {
  image: sitter => figure(sitter, 420, 560, FULL_LENGTH, -16),
  photo: sitter => figure(sitter, 360, 400, 2.05, 42),
  head: sitter => head(sitter, 96, 0.86),
  headBig: sitter => head(sitter, 180, 0.86),
  cardhead: speaker,
}
export const PICTURE_KINDS = Object.keys(KINDS) as PictureKind[]
export const pictureOf = (slug: string, kind: PictureKind, isQuiet = false) => KINDS[kind]({ slug, isQuiet })
