/** A worker for each core, and the queue before them: what somebody waits for goes first. */
import { availableParallelism } from 'node:os'
import { inProject } from '../common/files.ts'
import { Worker } from '../common/Worker.ts'

type Oven = Worker<typeof import('./oven.ts')>

interface Waiter {
  name: string
  urgent: boolean
  take(oven: Oven): void
}

/** Each worker holds all drawings, some hundred megabytes. */
const COUNT = Math.min(8, Math.max(2, availableParallelism()))
const IDLE_MILLISECONDS = 15_000

export class Ovens {
  isClosed = false

  private readonly all = Array.from({ length: COUNT }, (): Oven => new Worker(inProject('tools/bake/oven.ts')))
  private readonly free = [...this.all]
  private readonly waiting: Waiter[] = []
  private idleTimer?: NodeJS.Timeout

  async run<Result>(name: string, urgent: boolean, work: (oven: Oven) => Promise<Result>) {
    const oven = await new Promise<Oven>(take => {
      this.waiting.push({ name, urgent, take })
      this.serve()
    })
    try {
      if (this.isClosed) throw new Error('baking was stopped')
      return await work(oven)
    } finally {
      this.free.push(oven)
      this.serve()
    }
  }

  hurry(name: string) {
    const waiter = this.waiting.find(one => one.name === name)
    if (!waiter) return
    waiter.urgent = true
    this.serve()
  }

  close() {
    this.isClosed = true
    this.stopWorkers()
  }

  private serve() {
    clearTimeout(this.idleTimer)
    while (this.free.length > 0 && this.waiting.length > 0) {
      const urgent = this.waiting.findIndex(waiter => waiter.urgent)
      // One oven stays free, so that a page never waits behind a piece of music.
      if (urgent < 0 && this.free.length === 1) break
      this.waiting.splice(Math.max(0, urgent), 1)[0].take(this.free.pop()!)
    }
    if (this.free.length === COUNT) this.idleTimer = setTimeout(() => this.stopWorkers(), IDLE_MILLISECONDS).unref()
  }

  private stopWorkers() {
    for (const oven of this.all) oven.stop()
  }
}
