/** What `spawnServer` runs. */
import { listen } from './listen.ts'

const [dataFolder, module, time] = process.argv.slice(2)
const { options } = module ? await import(module) : {}
const { port } = await listen({ dataFolder, clock: time ? { now: () => Number(time) } : undefined, ...options })
process.on('disconnect', () => process.exit())
process.send?.(port)
