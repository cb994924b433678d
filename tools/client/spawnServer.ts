/** Starts a server in a process of its own, which can be killed at any moment. */
import { fork } from 'node:child_process'
import { once } from 'node:events'
import { Door } from './Door.ts'

/** `module` has the server's further `options`. At `time`, its clock stands still. */
export async function spawnServer(dataFolder: string, module?: URL, time?: number) {
  const script = new URL('./serverProcess.ts', import.meta.url)
  const settings = [dataFolder, module?.href ?? '', String(time ?? '')]
  const child = fork(script, settings, { execArgv: ['--import', 'tsx'] })
  const exited = once(child, 'exit')
  const [port] = await Promise.race([once(child, 'message'), exited])
  if (child.exitCode !== null) throw new Error('The server did not start')
  async function kill() {
    child.kill('SIGKILL')
    await exited
  }
  return Object.assign(new Door(port), { kill })
}
