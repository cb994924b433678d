/** The fonts: cut to the game's own texts, and in slices for whatever players type. */
import { readFileSync } from 'node:fs'
import subsetFont from 'subset-font'
import type { MoreFontData } from '../../src/engine/formats/FontData.ts'
import type { Files, Job } from '../baking/Job.ts'
import { cutsOfTexts, TEXT_FOLDERS } from '../fonts/cutsOfTexts.ts'
import { FONT_FILES } from '../fonts/FONT_FILES.ts'

export const reads = Object.values(TEXT_FOLDERS).flat()

const list: Job = {
  assets: { 'font/game': { kind: 'files' } },
  draw: () => ({ bake: () => ({ 'font/game.json': JSON.stringify(cutsOfTexts()) }) }),
}

const cut = (path: string): Job => ({
  assets: { [path]: { kind: 'files' } },
  draw() {
    const characters = cutsOfTexts()[path]
    return { fingerprint: characters + JSON.stringify(FONT_FILES), bake: () => bakeCut(path, characters) }
  },
})

async function bakeCut(path: string, characters: string) {
  const files: Files = {}
  for (const [face, { whole }] of Object.entries(FONT_FILES)) {
    files[`${path}.${face}.woff2`] = await subsetFont(readFileSync(whole), characters, { targetFormat: 'woff2' })
  }
  return files
}

const more: Job = {
  assets: { 'font/more': { kind: 'files' } },
  draw: () => ({ fingerprint: JSON.stringify(FONT_FILES), bake: copySlices }),
}

function copySlices() {
  const files: Files = {}
  const data: MoreFontData = {}
  for (const [face, { slices }] of Object.entries(FONT_FILES)) {
    data[face] = {}
    for (const [index, { file, range }] of slices().entries()) {
      const name = `font/more.${face}.${index}.woff2`
      files[name] = readFileSync(file)
      data[face][name] = range
    }
  }
  return { ...files, 'font/more.json': JSON.stringify(data) }
}

export const jobs = [list, ...Object.keys(TEXT_FOLDERS).map(cut), more]
