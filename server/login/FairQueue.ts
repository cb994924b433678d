/**
 * Runs slow jobs a few at a time, so that who asks for many holds up only himself: addresses take turns, and of one
 * address the connection that has asked least goes first.
 */
import { Refusal } from '../Refusal.ts'

export interface Asker {
  readonly peer: { address: string }
  readonly isOpen: boolean
}

interface Waiting {
  earlierJobs: number
  start(): void
}

export class FairQueue {
  /** The first address is the next to be served. */
  private readonly lines = new Map<string, Waiting[]>()
  private readonly jobsAsked = new WeakMap<Asker, number>()

  constructor(private free: number) {}

  async run<Result>(asker: Asker, job: () => Promise<Result>): Promise<Result> {
    const earlierJobs = this.jobsAsked.get(asker) ?? 0
    this.jobsAsked.set(asker, earlierJobs + 1)
    if (this.free > 0) this.free--
    else await new Promise<void>(start => this.lineUp(asker.peer.address, { earlierJobs, start }))
    try {
      if (!asker.isOpen) throw new Refusal()
      return await job()
    } finally {
      this.handOver()
    }
  }

  private lineUp(address: string, waiting: Waiting) {
    const line = this.lines.get(address) ?? []
    line.splice(line.findLastIndex(other => other.earlierJobs <= waiting.earlierJobs) + 1, 0, waiting)
    this.lines.set(address, line)
  }

  private handOver() {
    const [first] = this.lines
    if (!first) {
      this.free++
      return
    }
    const [address, line] = first
    line.shift()!.start()
    this.lines.delete(address)
    if (line.length > 0) this.lines.set(address, line)
  }
}
