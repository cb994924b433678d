/** Starts a server in a process of its own: with the handler of `payEachOther`, or with the game's. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { Door } from './Door.ts'

export async function spawnServer(dataFolder: string, handlers: 'payEachOther' | 'game' = 'payEachOther') {
  const script = new URL('./serverProcess.ts', import.meta.url)
  const child = fork(script, [dataFolder, handlers], { execArgv: ['--import', 'tsx'] })
  const exited = once(child, 'exit')
  const [port] = await Promise.race([once(child, 'message'), exited])
  if (child.exitCode !== null) throw new Error('The server did not start')
  async function kill() {
    child.kill('SIGKILL')
    await exited
  }
  return Object.assign(new Door(port), { kill })
}
