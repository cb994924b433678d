/** Puts the letters of a page's own few words into the page: they show before any file has come, on any device. */
import { readFile } from 'node:fs/promises'
import type { Plugin } from 'vite'
import { FONT_FILES } from '../../art/fonts/FONT_FILES.ts'

const FAMILY = 'PageLetters'

export const fontInPage: Plugin = {
  name: 'font-in-page',
  async transformIndexHtml(html) {
    if (!html.includes(FAMILY)) return
    const { default: subsetFont } = await import('subset-font')
    const letters = html.replace(/\p{ASCII}/gu, '')
    const font = await subsetFont(await readFile(FONT_FILES.heavy.whole), letters, { targetFormat: 'woff2' })
    const source = `url(data:font/woff2;base64,${font.toString('base64')})`
    return [{ tag: 'style', children: `@font-face { font-family: ${FAMILY}; src: ${source}; }`, injectTo: 'head' }]
  },
}
