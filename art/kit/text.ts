/**
 * Text as outlines, so that pictures need no installed font.
 * (In the game itself, text is live and uses the same web fonts.)
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import * as fontkit from 'fontkit'
import { g, n, path } from './index.ts'

type Face = 'title' | 'body' | 'heavy'
const SOURCES: Record<Face, { family: string; weight: number }> = {
  title: { family: 'zcool-kuaile', weight: 400 },
  body: { family: 'noto-sans-sc', weight: 700 },
  heavy: { family: 'noto-sans-sc', weight: 900 },
}

/** What is used of fontkit's fonts. */
interface Font {
  unitsPerEm: number
  glyphForCodePoint(code: number): { advanceWidth: number; path: { commands: Command[] } }
}
interface Command {
  command: 'moveTo' | 'lineTo' | 'quadraticCurveTo' | 'bezierCurveTo' | 'closePath'
  args: number[]
}
const LETTERS = { moveTo: 'M', lineTo: 'L', quadraticCurveTo: 'Q', bezierCurveTo: 'C', closePath: 'Z' }

/** A family comes in many files, each for some ranges of characters. */
interface Subset {
  file: string
  ranges: [from: number, to: number][]
}
const require = createRequire(import.meta.url)
const subsets = new Map<string, Subset[]>()
const fonts = new Map<string, Font>()

const folderOf = (family: string) => dirname(require.resolve(`@fontsource/${family}/package.json`))

function readRange(text: string): [number, number] {
  const [from, to] = text
    .replace('U+', '')
    .split('-')
    .map(code => Number.parseInt(code, 16))
  return [from, to ?? from]
}

function subsetsOf(family: string) {
  const known = subsets.get(family)
  if (known) return known
  const list: Record<string, string> = JSON.parse(readFileSync(join(folderOf(family), 'unicode.json'), 'utf8'))
  const found = Object.entries(list).map(([name, ranges]) => ({
    file: name.replace(/[[\]]/g, ''),
    ranges: ranges.split(',').map(readRange),
  }))
  subsets.set(family, found)
  return found
}

function fontFor(face: Face, code: number): Font | undefined {
  const { family, weight } = SOURCES[face]
  const subset = subsetsOf(family).find(({ ranges }) => ranges.some(([from, to]) => code >= from && code <= to))
  if (!subset) return undefined
  const file = join(folderOf(family), 'files', `${family}-${subset.file}-${weight}-normal.woff2`)
  if (!fonts.has(file)) fonts.set(file, fontkit.create(readFileSync(file)) as unknown as Font)
  return fonts.get(file)
}

/** The outline of one line of text, and its width. */
function outline(characters: string, size: number, face: Face) {
  let x = 0
  let d = ''
  for (const character of characters) {
    const code = character.codePointAt(0)!
    const font = fontFor(face, code) ?? fontFor('body', code)
    if (!font) {
      x += size / 2
      continue
    }
    const glyph = font.glyphForCodePoint(code)
    const scale = size / font.unitsPerEm
    const start = x
    for (const { command, args } of glyph.path.commands) {
      d += LETTERS[command] + args.map((value, i) => n(i % 2 ? -value * scale : start + value * scale)).join(' ')
    }
    x += glyph.advanceWidth * scale
  }
  return { d, width: x }
}

export const textWidth = (characters: string, size: number, face: Face = 'body') =>
  outline(characters, size, face).width

/** Stands in the middle of every text; see readable(). */
const UPRIGHT = 'scale(1 1)'

interface TextOpt {
  face?: Face
  anchor?: 'start' | 'middle' | 'end'
  stroke?: string
  /** Width of the stroke. */
  sw?: number
  shadow?: string
}
/** From the anchor to the middle of the text, in widths. */
const TO_MIDDLE = { start: 0.5, middle: 0, end: -0.5 }

/** y is the baseline; for text centred on a line, use y + 0.36 * size. */
export function text(characters: string, x: number, y: number, size: number, fill: string, o: TextOpt = {}) {
  const { d, width } = outline(characters, size, o.face ?? 'body')
  const edge = (stroke: string) => ({ stroke, strokeWidth: o.sw ?? 4, strokeLinejoin: 'round' })
  const drop = { transform: `translate(0 ${n(size * 0.07)})` }
  const parts = [
    o.shadow ? path(d, o.shadow, { ...drop, ...(o.stroke ? edge(o.shadow) : {}) }) : '',
    o.stroke ? path(d, 'none', edge(o.stroke)) : '',
    path(d, fill),
  ]
  const middle = n(x + TO_MIDDLE[o.anchor ?? 'start'] * width)
  return g(parts, { transform: `translate(${middle} ${n(y)}) ${UPRIGHT} translate(${n(-width / 2)} 0)` })
}

/** Turns the letters of a drawing round, so that one can read them when the drawing is mirrored. */
export const readable = (svg: string) => svg.replaceAll(UPRIGHT, 'scale(-1 1)')
