/** What `spawnServer` runs. */
import { listen } from './listen.ts'

const [dataFolder, module] = process.argv.slice(2)
const { handlers } = module ? await import(module) : {}
const { port } = await listen({ dataFolder, handlers })
process.on('disconnect', () => process.exit())
process.send?.(port)
