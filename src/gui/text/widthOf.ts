/** The width of a text as a share of its font size. A character is measured once; its font must have come. */
import { FACES } from '../../engine/index.ts'

const SAMPLE_SIZE = 100
const CHINESE = /[\u4e00-\u9fff]/
const widths = { title: new Map<string, number>(), heavy: new Map<string, number>(), body: new Map<string, number>() }
let context: CanvasRenderingContext2D | undefined

export function widthOf(text: string, face: keyof typeof FACES) {
  let width = 0
  for (const character of text) width += widths[face].get(character) ?? measure(character, face)
  return width
}

function measure(character: string, face: keyof typeof FACES) {
  // Only in the title face are Chinese characters not all square.
  const width = face !== 'title' && CHINESE.test(character) ? 1 : askBrowser(character, face)
  widths[face].set(character, width)
  return width
}

function askBrowser(character: string, face: keyof typeof FACES) {
  const { fontWeight, fontFamily } = FACES[face]
  context ??= document.createElement('canvas').getContext('2d')!
  context.font = `${fontWeight} ${SAMPLE_SIZE}px ${fontFamily.join()}`
  return context.measureText(character).width / SAMPLE_SIZE
}
