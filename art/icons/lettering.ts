/** Titles drawn as pictures: names of chapters and of great buildings. */
import { centred } from '../baking/Picture.ts'
import { at, ellipse, g, path } from '../kit/index.ts'
import { text, textWidth } from '../kit/text.ts'
import { C } from '../palette.ts'
import { leaf } from './bodies/plants.ts'

/**
 * Used both for measuring and for drawing the words. The two must agree, or the sprigs end up
 * inside the letters or too far away.
 */
const SIZE = 76

/** Round white letters on a red shadow, a sprig at each end. */
export function title(words: string) {
  const length = textWidth(words, SIZE, 'title')
  // The same words are drawn twice: first 5 lower in dark red with an edge of 17, then in cream
  // with an edge of 11, so the wider copy shows all round as a shadow.
  const letters = (dy: number, fill: string, edge: string, width: number) =>
    text(words, 0, 27 + dy, SIZE, fill, { face: 'title', anchor: 'middle', stroke: edge, sw: width })
  // side is -1 or 1. It puts the sprig 22 beyond that end of the words and also mirrors it through
  // the scale.
  const sprig = (side: number) =>
    at(
      side * (length / 2 + 22),
      8,
      g([leaf(0, 0, 30, -52, C.leaf), leaf(0, 0, 30, 4, C.leafDim), ellipse(0, 0, 6, 6, C.gold)], {
        transform: `scale(${side} 1)`,
      }),
    )
  // The extra 130 leaves 65 on each side. For words 300 long the field is 430 wide, the sprigs
  // start at 172 from the centre and 43 remain for their leaves.
  return {
    field: centred(Math.ceil(length) + 130, 120),
    svg: g([sprig(-1), sprig(1), letters(5, C.redDim, C.redDim, 17), letters(0, '#fff6d8', C.red, 11)]),
  }
}

const SEASONS: [sky: string, far: string, near: string, tree: string][] = [
  ['#f9d5d8', '#b9d98a', C.grass, C.pink],
  ['#9fdcf0', '#7cc27a', C.leaf, C.leafDim],
  ['#fbdca0', '#e7b25c', '#d99a4a', C.terra],
  ['#c9dff0', '#e6eff5', '#f7fbff', '#c3d6e2'],
]

/** A wide landscape behind a chapter: spring, summer, autumn, winter. */
export function landscape(season: number) {
  // Only 0 to 3 have a row; with any other season the destructuring throws.
  const [sky, far, near, tree] = SEASONS[season]
  const crown = (x: number, y: number, size: number) =>
    at(x, y, path('M-5 0H5V34H-5Z', C.wood) + ellipse(0, -8, 30, 32, tree), size)
  const scenery = [
    path('M-350 -200H350V200H-350Z', sky),
    ellipse(190, -110, 40, 40, season === 3 ? C.white : C.gold),
    path('M-350 40Q-230 -80 -110 10Q20 -110 150 0Q250 -60 350 20V200H-350Z', far),
    path('M-350 90Q-160 30 40 84T350 70V200H-350Z', near),
    [-280, -210, 210, 290].map((x, i) => crown(x, 70 + (i % 2) * 26, 1.2 + (i % 2) * 0.4)).join(''),
  ]
  return { field: centred(700, 400), svg: g(scenery) }
}
