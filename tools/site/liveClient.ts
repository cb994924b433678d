/** The client straight from its sources: every module can be imported by its path, and the page follows every edit. */
import type { Server } from 'node:http'
import { relative } from 'node:path'
import type { Plugin } from 'vite'
import { createServer } from 'vite'
import { inProject } from '../common/files.ts'
import { serveBundled } from './bundledPages.ts'
import type { Client } from './startSite.ts'
import { viteConfig } from './viteConfig.ts'
import type { Workshop } from './Workshop.ts'

/** Sources that reach the page as assets or generated code, which Vite does not follow by itself. */
const REMADE = /^(art|map|proto|screens|tables)[\\/].*\.(ts|xml|proto)$/
const UNWATCHED = ['art/baked', '.cache', 'data', 'dist'].map(folder => `${inProject(folder)}/**`)

export async function liveClient(server: Server, workshop: Workshop, watch: boolean): Promise<Client> {
  const vite = await createServer({
    ...viteConfig,
    appType: 'mpa',
    // Tests and pictures take the same page without the developer's buttons.
    define: watch ? { 'import.meta.env.VITE_DEV_PAGE': '"yes"' } : {},
    plugins: [viteConfig.plugins, mistakesOverPage(() => workshop.mistakes())],
    server: {
      middlewareMode: true,
      ws: { server },
      watch: watch ? { ignored: UNWATCHED } : null,
      fs: { deny: ['**/.git/**', '*.mdb', `${inProject('data')}/**`] },
    },
  })

  let timer: NodeJS.Timeout | undefined
  const remake = () => workshop.remake().then(() => vite.ws.send({ type: 'full-reload' }))
  vite.watcher.on('all', (_event, file) => {
    if (!REMADE.test(relative(inProject(), file)) || file.includes('generated')) return
    // An editor or git changes several files at once.
    clearTimeout(timer)
    timer = setTimeout(remake, 100)
  })

  return {
    serve(request, response, path) {
      if (serveBundled(request.url!, response)) return
      if (path === '/gallery/') request.url = '/tools/gallery/index.html'
      vite.middlewares(request, response)
    },
    close() {
      clearTimeout(timer)
      return vite.close()
    },
  }
}

const STYLE =
  'position:fixed;inset:0 0 auto;z-index:99;max-height:70%;overflow:auto;margin:0;padding:16px;user-select:text;' +
  'background:#fff6e1;border-bottom:4px solid #e5503f;color:#5b3a3a;font:14px/1.6 monospace;white-space:pre-wrap'

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

/** Lays the mistakes of screens, tables and drawings over every page, until they are mended. */
const mistakesOverPage = (mistakes: () => Promise<string>): Plugin => ({
  name: 'mistakes-over-page',
  async transformIndexHtml() {
    const text = await mistakes()
    return text
      ? [{ tag: 'pre', attrs: { id: 'mistakes', style: STYLE }, children: escaped(text), injectTo: 'body' }]
      : []
  },
})
