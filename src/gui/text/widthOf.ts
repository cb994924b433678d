/** How wide a text is. Its font must have come. */
import { FACES } from '../../engine/index.ts'
import { hasJoinedSigns } from '../../engine/text/signs.ts'

const SAMPLE_SIZE = 100
const CHINESE = /[\u4e00-\u9fff]/
/** Of single characters, as a share of the font size. */
const widths = { title: new Map<string, number>(), heavy: new Map<string, number>(), body: new Map<string, number>() }
let context: CanvasRenderingContext2D | undefined

export function widthOf(text: string, face: keyof typeof FACES, size: number) {
  if (hasJoinedSigns(text)) return askBrowser(text, face, size)
  let width = 0
  for (const character of text) width += widths[face].get(character) ?? measure(character, face)
  return width * size
}

function measure(character: string, face: keyof typeof FACES) {
  // Only in the title face are Chinese characters not all square.
  const isSquare = face !== 'title' && CHINESE.test(character)
  const width = isSquare ? 1 : askBrowser(character, face, SAMPLE_SIZE) / SAMPLE_SIZE
  widths[face].set(character, width)
  return width
}

function askBrowser(text: string, face: keyof typeof FACES, size: number) {
  const { fontWeight, fontFamily } = FACES[face]
  context ??= document.createElement('canvas').getContext('2d')!
  context.font = `${fontWeight} ${size}px ${fontFamily.join()}`
  return context.measureText(text).width
}
