/** The code of each package's view classes, as the features have named it. */
import { Packages } from '../../gui/index.ts'
import type { Lazy } from './Lazy.ts'

const byPackage = new Map<string, [views: Lazy, ...widgets: Lazy[]]>()

export const PackageViews = {
  get all() {
    return [...byPackage.values()].flat()
  },

  set(name: string, views: Lazy, widgets?: Lazy) {
    byPackage.set(name, widgets ? [views, widgets] : [views])
  },

  /** What has yet to come for a loaded package and all that it depends on. */
  missingFor(name: string, withWidgets = true) {
    const names = new Set([name])
    for (const next of names) for (const other of Packages.get(next)?.dependencies ?? []) names.add(other)
    const needed = [...names].flatMap(next => byPackage.get(next)?.slice(0, withWidgets ? undefined : 1) ?? [])
    return needed.filter(code => !code.isLoaded)
  },
}
