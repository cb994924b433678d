/** Compares the assets that are named with those that are made. */
import type { Catalog } from '../../src/engine/formats/Catalog.ts'
import type { Breach } from './Breach.ts'
import type { NamedAsset } from './namedAssets.ts'

/** The names of the animations of skeletons, by path. */
export type Animations = Record<string, string[]>

export function checkAssets(named: NamedAsset[], catalog: Catalog, animations: Animations): Breach[] {
  return named.flatMap(asset => {
    const { table, row, field, path } = asset
    const fault = faultOf(asset, catalog, animations)
    return fault ? [{ table, row, field, rule: `${path} ${fault}` }] : []
  })
}

function faultOf({ path, kind, loops, animations: wanted = [] }: NamedAsset, catalog: Catalog, animations: Animations) {
  const made = catalog[path]
  if (!made) return `is made by no job of art/jobs/ (wanted: ${kind})`
  if (made.kind !== kind) return `is made as ${made.kind}, not as ${kind}`
  if (made.kind === 'sound' && loops !== undefined && loops !== Boolean(made.loops)) {
    return loops ? 'is not composed as a loop' : 'is composed as a loop, but played once'
  }
  const missing = wanted.filter(name => !animations[path]?.includes(name))
  return missing.length > 0 ? `has no animation ${missing.join(', ')}` : undefined
}
