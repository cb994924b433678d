/** How the client is compiled, for development and for production alike. */
import type { InlineConfig } from 'vite'
import { inProject } from '../common/inProject.ts'
import { fontInPage } from './fontInPage.ts'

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
