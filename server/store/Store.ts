/** The players on disk. Nothing is cached beside it, so several processes can share one folder. */
import { join } from 'node:path'
import { open, type RootDatabase } from 'lmdb'
import { Records } from './Records.ts'
import { WORLD, type World } from './Stored.ts'

export class Store {
  private readonly database: RootDatabase<string, string>
  private latestWork?: Promise<unknown>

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
   * Runs synchronous work alone on the latest state; if it throws, nothing is written. Resolves when the changes are
   * on disk, in the order in which the works ran. Works that wait at the same time share one flush.
   */
  transact<Result>(work: (records: Records) => Result): Promise<Result> {
    const result = this.database.childTransaction(() => this.run(work)).catch(rethrow)
    this.latestWork = result
    return result
  }

  /** Waits for the works in the queue: the library would close under them. */
  async close() {
    await Promise.allSettled([this.latestWork])
    await this.database.close()
  }

  private run<Result>(work: (records: Records) => Result): Result {
    const records = new Records(this.database)
    const result = work(records)
    records.writeBack()
    return result
  }
}

/** A failed commit (a full disk) brings its cause as a second rejected promise, which must be heard too. */
function rethrow(error?: { commitError?: Promise<unknown> }): never {
  error?.commitError?.catch(() => {})
  throw error
}
