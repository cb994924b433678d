/** The client as players get it. It is served from memory, so a site is not disturbed by one that starts beside it. */
import { readFileSync } from 'node:fs'
import type { Rolldown } from 'vite'
import { hashOf, inProject, readStamp, writeWhole } from '../common/files.ts'
import { Sources } from '../common/Sources.ts'
import { send } from './send.ts'
import type { Client } from './startSite.ts'
import { viteConfig } from './viteConfig.ts'

/** Pages and scripts by their paths. */
type Texts = Record<string, string>

/**
 * Hash and compiled texts lie in one file, so they can't come from different compilations.
 */
const KEPT = inProject('.cache/client.json')

export async function compiledClient(): Promise<Client> {
  const files = new Map(Object.entries(await compileIfChanged()))
  return {
    serve(request, response, path) {
      const name = path === '/' ? '/index.html' : path
      const body = files.get(name)
      if (body === undefined) response.writeHead(404).end()
      else send(request, response, name, body)
    },
  }
}

/**
 * The hash is taken before compiling. A source edited meanwhile then differs from the kept hash,
 * and the next start compiles again.
 */
async function compileIfChanged() {
  const sources = hashOfSources()
  const kept = readStamp<{ sources: string; files: Texts }>(KEPT)
  if (kept?.sources === sources) return kept.files
  const files = await compile()
  writeWhole(KEPT, JSON.stringify({ sources, files }))
  return files
}

function hashOfSources() {
  const page = readFileSync(inProject('index.html'), 'utf8')
  // The slash stays outside the group, since `inProject` gets paths without one:
  // `src="/src/main.ts"` gives `src/main.ts`. The config counts as a source because it shapes the
  // result too.
  const modules = ['tools/site/viteConfig.ts', ...Array.from(page.matchAll(/src="\/(.+?)"/g), match => match[1])]
  const sources = new Sources()
  return hashOf(page, ...modules.map(module => sources.hash(inProject(module))))
}

async function compile(): Promise<Texts> {
  // Loaded here, so that a start with kept files does without it.
  const { build } = await import('vite')
  // `build` is spread again, or `write: false` would replace all its other settings, such as
  // `assetsDir`.
  const built = await build({ ...viteConfig, build: { ...viteConfig.build, write: false } })
  const textOf = (file: Rolldown.OutputChunk | Rolldown.OutputAsset) =>
    file.type === 'chunk' ? file.code : Buffer.from(file.source).toString()
  // File names come without a leading slash, while `serve` looks up request paths: `index.html` is
  // kept as `/index.html`.
  return Object.fromEntries((built as Rolldown.RolldownOutput).output.map(file => [`/${file.fileName}`, textOf(file)]))
}
