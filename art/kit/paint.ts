/** Gradients, filters and clip paths. Equal ones are stored once; a document takes along those that it uses. */
import { createHash } from 'node:crypto'
import { n, type Pt } from './shapes.ts'

/** Definitions by their names. A name comes from the content, so a drawing's text does not depend on what was drawn before. */
const definitions = new Map<string, string>()
const names = new Map<string, string>()

function define(body: (id: string) => string) {
  const key = body('ID')
  let name = names.get(key)
  if (!name) {
    name = `d${createHash('sha1').update(key).digest('hex').slice(0, 12)}`
    names.set(key, name)
    definitions.set(name, body(name))
  }
  return `url(#${name})`
}

/** The definitions that a drawing refers to. */
export function definitionsFor(drawing: string) {
  const used = new Set(Array.from(drawing.matchAll(/url\(#(d[0-9a-f]{12})\)/g), match => match[1]))
  return Array.from(used, name => definitions.get(name)).join('')
}

export type Stop = [offset: number, colour: string, opacity?: number]
const stop = ([offset, colour, opacity]: Stop) =>
  `<stop offset="${offset}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`
const stops = (list: Stop[]) => list.map(stop).join('')

/** Linear gradient in the shape's own box, (x1, y1) to (x2, y2) in 0..1. Default: top to bottom. */
export const grad = (list: Stop[], x1 = 0, y1 = 0, x2 = 0, y2 = 1) =>
  define(id => `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops(list)}</linearGradient>`)

/** Linear gradient between two points of the drawing. */
export const gradAt = (list: Stop[], a: Pt, b: Pt) =>
  define(id => {
    const line = `x1="${n(a[0])}" y1="${n(a[1])}" x2="${n(b[0])}" y2="${n(b[1])}"`
    return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" ${line}>${stops(list)}</linearGradient>`
  })

export const radial = (list: Stop[], cx = 0.5, cy = 0.5, r = 0.5) =>
  define(id => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`)

export const blur = (deviation: number) =>
  define(
    id =>
      `<filter id="${id}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`,
  )

export const clip = (d: string) => define(id => `<clipPath id="${id}"><path d="${d}"/></clipPath>`)

/** Colour matrix, 4 rows of 5. */
export const grade = (matrix: number[]) =>
  define(
    id =>
      `<filter id="${id}" color-interpolation-filters="sRGB"><feColorMatrix type="matrix" values="${matrix.join(' ')}"/></filter>`,
  )

const alphaRamp = (slope: string, intercept: string) =>
  `<feFuncA type="linear" slope="${slope}" intercept="${intercept}"/>`

/**
 * The contour: one soft line around the whole sprite, made from its silhouette.
 * Things under 45 % opacity (shadows, smoke) get none.
 */
export const contour = (width = 2, colour = '#5b3a3a', opacity = 0.9, margin = 10) =>
  define(id =>
    [
      `<filter id="${id}" x="-${margin}%" y="-${margin}%" width="${100 + 2 * margin}%" height="${100 + 2 * margin}%" color-interpolation-filters="sRGB">`,
      `<feComponentTransfer in="SourceAlpha">${alphaRamp('2', '-0.9')}</feComponentTransfer>`,
      `<feGaussianBlur stdDeviation="${n(width * 0.8)}"/>`,
      `<feComponentTransfer result="o">${alphaRamp(n(5 * width), n(-0.6 * width))}</feComponentTransfer>`,
      `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite operator="in" in2="o" result="line"/>`,
      '<feMerge><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
    ].join(''),
  )

/**
 * A contour without a colour of its own: everywhere a darker, warmer tone of what it surrounds. It suits what is seen large,
 * where a brown line would look pasted on. `depth` is how dark it is: 1 inside a figure, up to 1.3 around it.
 */
export const tonedContour = (width: number, depth = 1, margin = 10) =>
  define(id => {
    const tones = [0.62, -0.12, 0, 0, 0.05, -0.1, 0.55, -0.1, 0, 0.03, -0.08, -0.1, 0.6, 0, 0.05]
    const edge = [0, 0, 0, 5 * width, -0.6 * width]
    const values = [...tones.map(tone => tone / depth), ...edge].map(n).join(' ')
    return [
      `<filter id="${id}" x="-${margin}%" y="-${margin}%" width="${100 + 2 * margin}%" height="${100 + 2 * margin}%" color-interpolation-filters="sRGB">`,
      `<feGaussianBlur stdDeviation="${n(width * 0.8)}"/><feColorMatrix type="matrix" values="${values}" result="line"/>`,
      '<feMerge><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
    ].join('')
  })

/** A soft shadow of the silhouette, on what lies so far behind and below it. */
export const castShadow = (x: number, y: number, softness: number, colour: string, opacity: number) =>
  define(id =>
    [
      `<filter id="${id}" x="-20%" y="-20%" width="140%" height="150%" color-interpolation-filters="sRGB">`,
      `<feOffset in="SourceAlpha" dx="${x}" dy="${y}"/><feGaussianBlur stdDeviation="${softness}" result="shape"/>`,
      `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite operator="in" in2="shape" result="shadow"/>`,
      '<feMerge><feMergeNode in="shadow"/><feMergeNode in="SourceGraphic"/></feMerge></filter>',
    ].join(''),
  )

/** Gives flat things a shaded side towards the lower right, in their own colours. */
export const thick = (depth: number, margin = 15) =>
  define(id => {
    const steps = [1, 2, 3].map(step => n((depth * step) / 3))
    return [
      `<filter id="${id}" x="-${margin}%" y="-${margin}%" width="${100 + 2 * margin}%" height="${100 + 2 * margin}%" color-interpolation-filters="sRGB">`,
      '<feColorMatrix result="side" values=".8 0 0 0 .02 0 .66 0 0 .02 0 0 .66 0 .08 0 0 0 1 0"/>',
      ...steps.map(step => `<feOffset in="side" dx="${step}" dy="${n(Number(step) * 0.8)}" result="s${step}"/>`),
      `<feMerge>${steps
        .toReversed()
        .map(step => `<feMergeNode in="s${step}"/>`)
        .join('')}`,
      '<feMergeNode in="SourceGraphic"/></feMerge></filter>',
    ].join('')
  })

/** From one colour to another, from top to bottom or between two points of the shape's own box. */
export const fade = (from: string, to: string, ...points: number[]) =>
  grad(
    [
      [0, from],
      [1, to],
    ],
    ...points,
  )

/** Three tones from top to bottom; "middle" is the place of the second one. */
export const down = (top: string, own: string, low: string, middle = 0.5) =>
  grad([
    [0, top],
    [middle, own],
    [1, low],
  ])
/** Three tones from left to right. */
export const across = (left: string, own: string, right: string, middle = 0.5) =>
  grad(
    [
      [0, left],
      [middle, own],
      [1, right],
    ],
    0,
    0,
    1,
    0,
  )
/** Three tones from the upper left, where the sun stands, to the lower right. */
export const aslant = (sunny: string, own: string, shaded: string, middle = 0.5) =>
  grad(
    [
      [0, sunny],
      [middle, own],
      [1, shaded],
    ],
    0.1,
    0,
    0.9,
    1,
  )
