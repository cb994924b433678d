/** The store as one transaction sees it: a record is read once, changed in place, and stored if it differs. */
import type { RootDatabase } from 'lmdb'
import type { Stored } from './Stored.ts'

type Key = string | number

interface Opened {
  record?: object
  /** As it was stored, if it was. */
  text?: string
}

export class Records {
  private readonly opened = new Map<string, Opened>()

  constructor(private readonly database: RootDatabase<string, string>) {}

  get<Kind extends keyof Stored>(kind: Kind, key: Key): Stored[Kind] | undefined {
    const path = `${kind}/${key}`
    if (!this.opened.has(path)) {
      const text = this.database.get(path)
      this.opened.set(path, text === undefined ? {} : { record: JSON.parse(text), text })
    }
    return this.opened.get(path)?.record as Stored[Kind] | undefined
  }

  set<Kind extends keyof Stored>(kind: Kind, key: Key, record: Stored[Kind]) {
    this.get(kind, key)
    this.opened.get(`${kind}/${key}`)!.record = record
  }

  /** Where there is none, it is created with the first look. */
  ensure<Kind extends keyof Stored>(kind: Kind, key: Key, create: () => Stored[Kind]): Stored[Kind] {
    const stored = this.get(kind, key)
    if (stored) return stored
    const record = create()
    this.set(kind, key, record)
    return record
  }

  /** What has to be stored: texts by their paths. */
  changes(): [path: string, text: string][] {
    return [...this.opened].flatMap(([path, { record, text }]): [string, string][] => {
      const changed = record && JSON.stringify(record)
      return changed === undefined || changed === text ? [] : [[path, changed]]
    })
  }

  /** Whether all that was read is still stored like that. */
  areLatest() {
    return [...this.opened].every(([path, { text }]) => this.database.get(path) === text)
  }
}
