/** The other side of a `Worker`. */
import { pathToFileURL } from 'node:url'
import type { Answer } from './Worker.ts'

const answer = (message: Answer) => process.connected && process.send!(message)

process.on('disconnect', () => process.exit())
process.on('message', async ({ name, parameters }: { name: string; parameters: unknown[] }) => {
  try {
    const module = await import(pathToFileURL(process.argv[2]).href)
    answer({ result: await module[name](...parameters) })
  } catch (error) {
    answer({ error: describe(error) })
  }
})

/** A plain `Error` was thrown on purpose and says it all; any other is a slip, whose place must be found. */
function describe(error: unknown) {
  if (!(error instanceof Error)) return String(error)
  return error.name === 'Error' ? error.message : (error.stack ?? error.message)
}
