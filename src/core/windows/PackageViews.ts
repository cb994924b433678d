/** The code of each package's view classes, as the features have named it. */
import { Packages } from '../../gui/index.ts'
import type { Lazy } from './Lazy.ts'

const byPackage = new Map<string, Lazy>()

export const PackageViews = {
  get all() {
    return [...byPackage.values()]
  },

  set(name: string, code: Lazy) {
    byPackage.set(name, code)
  },

  /** What has yet to come for a loaded package and all that it depends on. */
  missingFor(name: string) {
    const names = new Set([name])
    for (const next of names) for (const other of Packages.get(next)?.dependencies ?? []) names.add(other)
    return [...names].flatMap(next => byPackage.get(next) ?? []).filter(code => !code.isLoaded)
  },
}
