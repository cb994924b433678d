/**
 * The client as one script, for tests: a page comes with a few requests instead of a thousand. `importModule` gives any
 * module by its source path, and runs it only then, as `import()` does on the live site.
 */
import { readFileSync } from 'node:fs'
import type { ServerResponse } from 'node:http'
import { globSync } from 'tinyglobby'
import { build, type Rolldown } from 'vite'
import { inProject } from '../common/files.ts'
import { viteConfig } from './viteConfig.ts'

const SCRIPT = '/bundle.js'
const START = '<script type="module" src="/src/main.ts"></script>'
const MODULES = ['{proto,rules,src}/**/*.ts', '{tools/browser/page,test/native}/*.ts', '!**/*.test.ts']

let script: Promise<string> | undefined

/** False when the live site should answer. These pages have `?bundled` behind their address, or `?paused`: not started. */
export function serveBundled(url: string, response: ServerResponse) {
  if (url === SCRIPT) {
    script ??= bundle()
    script.then(
      code => response.writeHead(200, { 'Content-Type': 'text/javascript' }).end(code),
      error => response.writeHead(500).end(String(error)),
    )
    return true
  }
  const [path, query] = url.split('?')
  if (query !== 'bundled' && query !== 'paused') return false
  const page = readFileSync(inProject(path === '/' ? 'index.html' : path.slice(1)), 'utf8')
  const load = `<script type="module" src="${SCRIPT}"></script>`
  const start = query === 'paused' ? load : `${load}<script type="module">importModule('/src/main.ts')</script>`
  const body = page.includes(START) ? page.replace(START, start) : page + load
  response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(body)
  return true
}

async function bundle() {
  const entry = 'virtual:modules'
  const paths = globSync(MODULES, { cwd: inProject() }).map(file => JSON.stringify(`/${file}`))
  const loaders = paths.map(path => `${path}: () => import(${path})`)
  const built = await build({
    ...viteConfig,
    mode: 'development',
    plugins: [
      {
        name: 'all-modules',
        resolveId: id => (id === entry ? id : undefined),
        load: id =>
          id === entry
            ? `const modules = { ${loaders} }\nglobalThis.importModule = async path => modules[path]()`
            : undefined,
      },
    ],
    build: {
      write: false,
      minify: false,
      reportCompressedSize: false,
      rolldownOptions: { input: entry, output: { codeSplitting: false } },
    },
  })
  return (built as Rolldown.RolldownOutput).output[0].code
}
