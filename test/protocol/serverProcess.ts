/** What `spawnServer` runs. */
import { listen } from './listen.ts'
import { payEachOther } from './payEachOther.ts'

const [dataFolder, handlers] = process.argv.slice(2)
const { port } = await listen(handlers === 'game' ? { dataFolder } : { dataFolder, handlers: payEachOther })
process.on('disconnect', () => process.exit())
process.send?.(port)
