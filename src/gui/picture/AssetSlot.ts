/** Holds the one asset that a view shows, with a reference. Of several loads only the latest counts. */
import type { Asset } from '../../engine/index.ts'

export class AssetSlot<Kind extends Asset> {
  private held?: Kind
  private ticket = 0

  constructor(private readonly onRelease?: (asset: Kind) => void) {}

  clear() {
    const { held } = this
    this.ticket++
    this.held = undefined
    held?.decRef()
    if (held) this.onRelease?.(held)
  }

  /** An asset that is there already is shown at once. */
  fill<Wanted extends Kind>(wanted: Wanted | Promise<Wanted>, show: (asset: Wanted) => void) {
    this.clear()
    const { ticket } = this
    const arrive = (asset: Wanted) => {
      asset.addRef()
      // Giving the reference back lets an asset go that nobody wants any more.
      if (ticket !== this.ticket) return asset.decRef()
      this.held = asset
      show(asset)
    }
    if (wanted instanceof Promise) wanted.then(arrive, error => warnOnce(String(error)))
    else arrive(wanted)
  }
}

const told = new Set<string>()

/** Logs a fault once: a missing picture is asked for by every row of a list, again and again. */
export function warnOnce(message: string) {
  if (!told.has(message)) console.warn(message)
  told.add(message)
}
