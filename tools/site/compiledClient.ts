/** The client as players get it, compiled into memory: sites that run side by side share no files. */
import { build, type Rolldown } from 'vite'
import type { Client } from './Client.ts'
import { send } from './send.ts'
import { viteConfig } from './viteConfig.ts'

export async function compiledClient(): Promise<Client> {
  const { output } = (await build({
    ...viteConfig,
    build: { ...viteConfig.build, write: false },
  })) as Rolldown.RolldownOutput
  const files = new Map(output.map(file => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]))
  return {
    serve(request, response, path) {
      const name = path === '/' ? '/index.html' : path
      const body = files.get(name)
      if (body === undefined) response.writeHead(404).end()
      else send(request, response, name, body)
    },
  }
}
