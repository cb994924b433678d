/** Moves a reference from what was shown to what is shown now. Anything that is no asset is left alone. */
import { Asset } from '../assets/Asset.ts'

export function exchangeRef<Shown>(former: unknown, next: Shown) {
  if (next instanceof Asset) next.addRef()
  if (former instanceof Asset) former.decRef()
  return next
}
