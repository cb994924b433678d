/** The width of a text as a share of its font size. A character is measured once; its font must have come. */
import { FACES } from '../../engine/index.ts'

const SAMPLE_SIZE = 100
const widths = new Map<string, number>()
let context: CanvasRenderingContext2D | undefined

export function widthOf(text: string, face: keyof typeof FACES) {
  let width = 0
  for (const character of text) width += widths.get(face + character) ?? measure(character, face)
  return width
}

function measure(character: string, face: keyof typeof FACES) {
  const { fontWeight, fontFamily } = FACES[face]
  context ??= document.createElement('canvas').getContext('2d')!
  context.font = `${fontWeight} ${SAMPLE_SIZE}px ${fontFamily.join()}`
  const width = context.measureText(character).width / SAMPLE_SIZE
  widths.set(face + character, width)
  return width
}
