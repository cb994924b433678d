/** The folder of baked files, with a note for each job that says what its files were made from. */
import { existsSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import type { Files } from '../../art/baking/Job.ts'
import { hashOf, readStamp, writeWhole } from '../common/files.ts'

interface Origin {
  sources: string
  fingerprint: string
}

interface Stamp extends Origin {
  files: string[]
}

export class Shelf {
  constructor(readonly folder: string) {}

  /** What a job has left here, if it is all still there. */
  find(job: string) {
    const stamp = readStamp<Stamp>(this.noteFile(job))
    return stamp?.files.every(file => existsSync(join(this.folder, file))) ? stamp : undefined
  }

  put(job: string, origin: Origin, files: Files) {
    // Without its note, a job that is cut off half way is simply baked again.
    rmSync(this.noteFile(job), { force: true })
    for (const [file, content] of Object.entries(files)) writeWhole(join(this.folder, file), content)
    this.confirm(job, { ...origin, files: Object.keys(files) })
  }

  confirm(job: string, stamp: Stamp) {
    writeWhole(this.noteFile(job), JSON.stringify(stamp))
  }

  noteFile(name: string) {
    return join(this.folder, '.notes', `${hashOf(name)}.json`)
  }
}
