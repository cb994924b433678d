/** Starts a server in a process of its own, which has the handler of `payEachOther`. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { Door } from './Door.ts'

export async function spawnServer(dataFolder: string) {
  const child = fork(new URL('./serverProcess.ts', import.meta.url), [dataFolder], { execArgv: ['--import', 'tsx'] })
  const exited = once(child, 'exit')
  const [port] = await Promise.race([once(child, 'message'), exited])
  if (child.exitCode !== null) throw new Error('The server did not start')
  async function kill() {
    child.kill('SIGKILL')
    await exited
  }
  return Object.assign(new Door(port), { kill })
}
