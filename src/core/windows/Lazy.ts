/** Something that is fetched when it is first needed, and at hand from then on. After a failure it is fetched anew. */
export class Lazy<Value = unknown> {
  value?: Value
  isLoaded = false
  private loading?: Promise<Value>

  constructor(private readonly fetch: () => Promise<Value>) {}

  load() {
    this.loading ??= this.fetch().then(
      value => {
        this.value = value
        this.isLoaded = true
        return value
      },
      error => {
        this.loading = undefined
        throw error
      },
    )
    return this.loading
  }
}
