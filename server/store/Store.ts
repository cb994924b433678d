/** The players on disk. Nothing is cached beside it, so several processes can share one folder. */
import { join } from 'node:path'
import { open, type RootDatabase } from 'lmdb'
import { Records } from './Records.ts'
import { WORLD, type World } from './Stored.ts'

export class Store {
  private readonly database: RootDatabase<string, string>
  private latestWork?: Promise<unknown>
  /** Works whose changes are on their way to the disk, or have not been told to everybody. */
  private underWay = 0

  /** `newWorld` is stored if the folder is new. */
  constructor(dataFolder: string, newWorld: World) {
    this.database = open({
      path: join(dataFolder, 'players.mdb'),
      encoding: 'string',
      // A commit then includes its flush: nobody can read what a power cut would take back.
      overlappingSync: false,
      // With it, a failed commit rejects a promise inside the library that nobody can hear, which ends the process.
      eventTurnBatching: false,
    })
    this.database.transactionSync(() => this.run(records => records.ensure('world', WORLD, () => newWorld)))
  }

  /**
   * Runs synchronous work on the latest state; if it throws, nothing is written. Resolves when the changes are on
   * disk, in the order in which the works ran. Works that wait at the same time share one flush.
   */
  async transact<Result>(work: (records: Records) => Result): Promise<Result> {
    if (this.underWay > 0) return this.write(() => this.run(work))
    // With nothing under way, what lies on disk is the latest state, and most works only read it.
    const records = new Records(this.database)
    const result = work(records)
    const changes = records.changes()
    if (changes.length === 0) return result
    return this.write(() => {
      // Another process may have been faster.
      if (!records.areLatest()) return this.run(work)
      this.put(changes)
      return result
    })
  }

  /** Waits for the works in the queue: the library would close under them. */
  async close() {
    await Promise.allSettled([this.latestWork])
    await this.database.close()
  }

  private async write<Result>(change: () => Result): Promise<Result> {
    this.underWay++
    const result = this.database.childTransaction(change).catch(rethrow)
    this.latestWork = result
    try {
      return await result
    } finally {
      setImmediate(() => this.underWay--)
    }
  }

  private run<Result>(work: (records: Records) => Result): Result {
    const records = new Records(this.database)
    const result = work(records)
    this.put(records.changes())
    return result
  }

  private put(changes: ReturnType<Records['changes']>) {
    for (const [path, text] of changes) this.database.putSync(path, text)
  }
}

/** A failed commit (a full disk) brings its cause as a second rejected promise, which must be heard too. */
function rethrow(error?: { commitError?: Promise<unknown> }): never {
  error?.commitError?.catch(() => {})
  throw error
}
