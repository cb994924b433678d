/** The store as one transaction sees it: a record is read once, changed in place, and written back if it differs. */
import type { RootDatabase } from 'lmdb'
import type { Stored } from './Stored.ts'

type Key = string | number

interface Opened {
  record: object
  /** As it is stored; absent for a new record. */
  text?: string
}

export class Records {
  private readonly opened = new Map<string, Opened>()

  constructor(private readonly database: RootDatabase<string, string>) {}

  get<Kind extends keyof Stored>(kind: Kind, key: Key): Stored[Kind] | undefined {
    const path = `${kind}/${key}`
    if (!this.opened.has(path)) {
      const text = this.database.get(path)
      if (text !== undefined) this.opened.set(path, { record: JSON.parse(text), text })
    }
    return this.opened.get(path)?.record as Stored[Kind] | undefined
  }

  set<Kind extends keyof Stored>(kind: Kind, key: Key, record: Stored[Kind]) {
    this.opened.set(`${kind}/${key}`, { record })
  }

  /** Where there is none, it is created with the first look. */
  ensure<Kind extends keyof Stored>(kind: Kind, key: Key, create: () => Stored[Kind]): Stored[Kind] {
    const stored = this.get(kind, key)
    if (stored) return stored
    const record = create()
    this.set(kind, key, record)
    return record
  }

  /** The store calls this when the work has succeeded. */
  writeBack() {
    for (const [path, { record, text }] of this.opened) {
      const changed = JSON.stringify(record)
      if (changed !== text) this.database.putSync(path, changed)
    }
  }
}
