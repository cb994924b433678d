/** The characters that the game's own texts use, in cuts and in the order in which a player comes to need them. */
import { readdirSync, readFileSync } from 'node:fs'
import { create, type Font } from 'fontkit'
import type { GameFontData } from '../../src/engine/formats/FontData.ts'
import { FONT_FILES } from './FONT_FILES.ts'

export const TEXT_FOLDERS = {
  'font/login': ['src/module/login', 'src/module/loading', 'screens/Login', 'art/prefabs/loading'],
  'font/screens': ['src', 'screens', 'art/prefabs'],
  'font/tables': ['tables', 'map'],
}

const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))

export function cutsOfTexts(): GameFontData {
  const font = create(readFileSync(FONT_FILES.body.whole)) as Font
  const unused = new Set(font.characterSet.map(code => String.fromCodePoint(code)))
  const take = (text: string) =>
    [...new Set(text)]
      .filter(character => unused.delete(character))
      .sort()
      .join('')
  return Object.fromEntries(
    Object.entries(TEXT_FOLDERS).map(([path, folders]) => [path, take(ASCII + folders.map(textIn).join(''))]),
  )
}

function textIn(name: string) {
  const folder = new URL(`../../${name}/`, import.meta.url)
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.(ts|xml)$/.test(file))
    .map(file => readFileSync(new URL(file, folder), 'utf8').replace(/\p{ASCII}/gu, ''))
    .join('')
}
