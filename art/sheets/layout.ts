/** What all contact sheets share: captions, a row of pictures, and the file. */
import { at, doc, slim } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'

const GREEN = '#3f5a2c'

export const caption = (x: number, y: number, words: string, colour = GREEN) =>
  text(words, x, y, 17, colour, { anchor: 'middle' })
export const heading = (x: number, y: number, words: string, colour = GREEN) =>
  text(words, x, y, 26, colour, { face: 'heavy' })

export const save = (name: string, width: number, height: number, body: string, ground: string = C.grass, scale = 1) =>
  slim(`${name}.png`, doc(0, 0, width, height, body, ground), scale)

export interface Shown {
  name: string
  svg: string
}

/** Pictures in a grid; each stands with its anchor in the middle, near the lower edge of its cell. */
export function grid(shown: Shown[], columns: number, cell: [width: number, height: number], size = 1) {
  const [width, height] = cell
  const draw = ({ name, svg }: Shown, i: number) => {
    const [x, y] = [((i % columns) + 0.5) * width, (Math.floor(i / columns) + 1) * height]
    return at(x, y - 24, svg, size) + caption(x, y - 4, name)
  }
  return { body: shown.map(draw).join(''), width: columns * width, height: Math.ceil(shown.length / columns) * height }
}
