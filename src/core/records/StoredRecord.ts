/** A record in memory with its place in storage. Two tabs may share that place: each saves only what it changed. */
import { Vault } from './Vault.ts'

export class StoredRecord<Fields extends object> {
  /** The JSON of each field at the last load or save; what differs from it has changed since. */
  private readonly known = new Map<keyof Fields, string>()

  /** Lays the stored fields over `fields`; those that it doesn't have are ignored. */
  constructor(
    private readonly key: string,
    readonly fields: Fields,
  ) {
    this.takeStored(() => true)
    this.remember()
  }

  save() {
    this.takeStored((name, stored) => {
      const known = this.known.get(name)
      return JSON.stringify(this.fields[name]) === known && JSON.stringify(stored) !== known
    })
    Vault.write(this.key, this.fields)
    this.remember()
  }

  private get names() {
    return Object.keys(this.fields) as (keyof Fields)[]
  }

  private takeStored(isWanted: (name: keyof Fields, stored: unknown) => boolean) {
    const stored = (Vault.read(this.key) ?? {}) as Fields
    for (const name of this.names) {
      if (Object.hasOwn(stored, name) && isWanted(name, stored[name])) this.fields[name] = stored[name]
    }
  }

  private remember() {
    for (const name of this.names) this.known.set(name, JSON.stringify(this.fields[name]))
  }
}
