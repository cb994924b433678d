/** How the client is compiled, for development and for production alike. */
import { readFile } from 'node:fs/promises'
import type { InlineConfig, Plugin } from 'vite'
import { FONT_FILES } from '../../art/fonts/FONT_FILES.ts'
import { inProject } from '../common/files.ts'

const FAMILY = 'PageLetters'

/** Puts the letters of a page's own few words into the page: they show before any file has come, on any device. */
const fontInPage: Plugin = {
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

export const viteConfig: InlineConfig = {
  configFile: false,
  root: inProject(),
  publicDir: false,
  cacheDir: inProject('.cache/vite'),
  logLevel: 'warn',
  plugins: [fontInPage],
  // Named here, so that no page has to reload because a package was found late.
  optimizeDeps: {
    noDiscovery: true,
    include: [
      'pixi.js',
      ...['events', 'filters', 'graphics', 'mesh', 'sprite-nine-slice', 'text'].map(part => `pixi.js/${part}`),
      'protobufjs/light.js',
    ],
  },
  build: {
    assetsDir: 'scripts',
    chunkSizeWarningLimit: 1200,
    reportCompressedSize: false,
    license: { fileName: 'scripts/licences.md' },
  },
}
