/** Starts a server in a process of its own, which can be killed at any moment. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { Door } from './Door.ts'

/** `handlers` names a module whose `handlers` answer beside the game's own, or in their place. */
export async function spawnServer(dataFolder: string, handlers?: URL) {
  const script = new URL('./serverProcess.ts', import.meta.url)
  const child = fork(script, [dataFolder, ...(handlers ? [handlers.href] : [])], { execArgv: ['--import', 'tsx'] })
  const exited = once(child, 'exit')
  const [port] = await Promise.race([once(child, 'message'), exited])
  if (child.exitCode !== null) throw new Error('The server did not start')
  async function kill() {
    child.kill('SIGKILL')
    await exited
  }
  return Object.assign(new Door(port), { kill })
}
