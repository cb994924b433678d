/** A process that runs functions of one module. It sees the sources as they are now, and its crash ends no site. */
import { type ChildProcess, fork } from 'node:child_process'
import { inProject } from './files.ts'

export type Answer = { result?: unknown; error?: string }
type Tasks<Module> = { [Name in keyof Module]: (...parameters: never[]) => unknown }

export class Worker<Module extends Tasks<Module>> {
  private process?: ChildProcess

  constructor(private readonly module: string) {}

  /** One call at a time. */
  call<Name extends keyof Module>(name: Name, ...parameters: Parameters<Module[Name]>) {
    if (!this.process?.connected) this.process = this.start()
    const process = this.process
    return new Promise<Awaited<ReturnType<Module[Name]>>>((resolve, reject) => {
      const onExit = () => reject(new Error('the process that worked on it has ended'))
      process.once('exit', onExit).once('message', ({ result, error }: Answer) => {
        process.off('exit', onExit)
        if (error === undefined) resolve(result as never)
        else reject(new Error(error))
      })
      process.send({ name, parameters })
    })
  }

  /** The next call starts a new process. */
  stop() {
    this.process?.kill()
    this.process = undefined
  }

  private start() {
    return fork(inProject('tools/common/serveCalls.ts'), [this.module], {
      cwd: inProject(),
      execArgv: ['--import', 'tsx'],
      env: { ...process.env, UV_THREADPOOL_SIZE: '8' },
    })
  }
}
