/** Widths of characters, from the font files that the game uses too. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import type { Font } from 'fontkit'
import type { MeasureRun } from '../../../src/gui/shared/breakLines.ts'
import type { TextStyleData } from '../../../src/gui/shared/data.ts'

const FONTS = {
  title: ['zcool-kuaile', 400],
  body: ['noto-sans-sc', 700],
  heavy: ['noto-sans-sc', 900],
} as const

type Face = keyof typeof FONTS

interface Part {
  file: string
  ranges: [number, number][]
  font?: Font
}

/** All of these are equally wide, so one of them is measured: opening a font file takes long. */
const FULL_WIDTH = /[\u3000-\u9fff\uff01-\uff5e]/g

const require = createRequire(import.meta.url)
const fontkit: { openSync(file: string): Font } = require('fontkit')
const parts = new Map<Face, Part[]>()
const widths = new Map<string, number>()

/** A web font comes in many small files, each for some characters. */
function partsOf(face: Face) {
  let list = parts.get(face)

  if (!list) {
    const [name, weight] = FONTS[face]
    const folder = dirname(require.resolve(`@fontsource/${name}/package.json`))
    const table: Record<string, string> = JSON.parse(readFileSync(join(folder, 'unicode.json'), 'utf8'))

    list = Object.entries(table).map(([id, ranges]) => ({
      file: join(folder, 'files', `${name}-${id.replace(/[[\]]/g, '')}-${weight}-normal.woff2`),
      ranges: ranges.split(',').map(range => {
        const [from, to = from] = range
          .replace('U+', '')
          .split('-')
          .map(hex => parseInt(hex, 16))
        return [from, to]
      }),
    }))
    parts.set(face, list)
  }
  return list
}

/** Width of one character, as a share of the font size. */
function widthOf(character: string, face: Face): number {
  const key = face + character
  let width = widths.get(key)

  if (width === undefined) {
    const code = character.codePointAt(0)!
    const part = partsOf(face).find(({ ranges }) => ranges.some(([from, to]) => code >= from && code <= to))

    if (part) {
      part.font ??= fontkit.openSync(part.file)
      width = part.font.glyphForCodePoint(code).advanceWidth / part.font.unitsPerEm
    } else {
      width = face === 'title' ? widthOf(character, 'body') : 1
    }
    widths.set(key, width)
  }
  return width
}

export const measureWith =
  (style: TextStyleData, size: number): MeasureRun =>
  (text, run) => {
    let width = 0
    for (const character of text.replace(FULL_WIDTH, '一')) width += widthOf(character, style.font)
    return width * (run.size ?? size)
  }
