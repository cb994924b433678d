/** The client straight from its sources: every module can be imported by its path, and the page follows every edit. */
import type { Server } from 'node:http'
import { relative } from 'node:path'
import { createServer } from 'vite'
import { inProject } from '../common/inProject.ts'
import type { Client } from './Client.ts'
import { mistakesOverPage } from './mistakesOverPage.ts'
import { viteConfig } from './viteConfig.ts'
import type { Workshop } from './Workshop.ts'

/** Sources that reach the page as assets or generated code, which Vite does not follow by itself. */
const REMADE = /^(art|map|proto|screens|tables)[\\/].*\.(ts|xml|proto)$/
const UNWATCHED = ['art/baked', '.cache', 'data', 'dist'].map(folder => `${inProject(folder)}/**`)

export async function liveClient(server: Server, workshop: Workshop, watch: boolean): Promise<Client> {
  const vite = await createServer({
    ...viteConfig,
    appType: 'mpa',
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
      if (path === '/gallery/') request.url = '/tools/gallery/index.html'
      vite.middlewares(request, response)
    },
    close() {
      clearTimeout(timer)
      return vite.close()
    },
  }
}
