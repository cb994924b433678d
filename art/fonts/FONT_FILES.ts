/** Where the type faces come from: whole, and in the slices of their packages. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import type { Face } from '../../src/engine/text/FACES.ts'

function filesOf(family: string, weight: number) {
  const folder = dirname(createRequire(import.meta.url).resolve(`@fontsource/${family}/package.json`))
  const file = (slice: string, format: string) => join(folder, 'files', `${family}-${slice}-${weight}-normal.${format}`)
  return {
    /** All common characters. WOFF unpacks several times faster than WOFF2. */
    whole: file('chinese-simplified', 'woff'),
    slices() {
      const ranges: Record<string, string> = JSON.parse(readFileSync(join(folder, 'unicode.json'), 'utf8'))
      return Object.entries(ranges).map(([slice, range]) => ({
        file: file(slice.replace(/[[\]]/g, ''), 'woff2'),
        range,
      }))
    },
  }
}

export const FONT_FILES = {
  title: filesOf('zcool-kuaile', 400),
  body: filesOf('noto-sans-sc', 700),
  heavy: filesOf('noto-sans-sc', 900),
} satisfies Record<Face, unknown>
