/** Makes the function that fetches the view classes of a package and registers them: the binder's, then our own. */
import { Component, register } from '../../gui/index.ts'
import { type Import, importWithRetry } from './importWithRetry.ts'
import type { Lazy } from './Lazy.ts'

export interface Views {
  /** The folder in `screens/`. */
  package: string
  binder: Import
  /** Every view class that these modules export takes the place of the generated one that it extends. */
  extensions?: Import[]
  /** Further extensions, for which the few windows that say `initRes(address, { widgets: false })` do not wait. */
  widgets?: Import
}

export function loadViews({ package: name, binder, extensions = [] }: Views) {
  const imports = [binder, ...extensions].map(importWithRetry)
  return async () => {
    const [generated, ...own] = await Promise.all(imports.map(importModule => importModule()))
    const bindings: { bindAll(): void } | undefined = Reflect.get(generated, `${name}Binder`)
    if (!bindings) throw new Error(`The binder that is given for the package "${name}" is not its own`)
    bindings.bindAll()
    own.forEach(registerViewsOf)
  }
}

/** `views` come first, or their binder would put the generated classes back. */
export function loadWidgets(widgets: Import, views: Lazy) {
  const importModule = importWithRetry(widgets)
  return async () => registerViewsOf((await Promise.all([importModule(), views.load()]))[0])
}

function registerViewsOf(module: object) {
  for (const exported of Object.values(module)) {
    if (exported?.prototype instanceof Component && exported.URL) register(exported)
  }
}
