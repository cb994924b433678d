/** A file of JSON lines that strangers can add to, and so must not grow without end. */
import { appendFile, rename, stat } from 'node:fs/promises'

/** A file of this many bytes becomes "<file>.old", in place of the one before. */
const FULL = 16 * 1024 * 1024
const MOST_WAITING = 200

export class Journal {
  /** One write at a time, since the store needs the same threads. */
  private written: Promise<unknown> = Promise.resolve()
  private waiting = 0

  constructor(private readonly file: string) {}

  /** False when too many entries are waiting. */
  async add(entry: object): Promise<boolean> {
    if (this.waiting >= MOST_WAITING) return false
    this.waiting++
    const write = this.written.then(() => this.append(`${JSON.stringify(entry)}\n`)).finally(() => this.waiting--)
    this.written = write.catch(() => {})
    await write
    return true
  }

  async settled() {
    await this.written
  }

  private async append(line: string) {
    const { size } = await stat(this.file).catch(() => ({ size: 0 }))
    if (size >= FULL) await rename(this.file, `${this.file}.old`)
    await appendFile(this.file, line)
  }
}
