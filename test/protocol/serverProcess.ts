/** What `spawnServer` runs. */
import { listen } from './listen.ts'
import { payEachOther } from './payEachOther.ts'

const { port } = await listen({ dataFolder: process.argv[2], handlers: payEachOther })
process.on('disconnect', () => process.exit())
process.send?.(port)
