/** Objects have a picture and stand on the map; each locked area has its covers, and no other land has any. */
import { inMap, tileAt } from '../geometry.ts'
import { FREE_AT_START } from '../plan/start.ts'
import { type Breaches, type Survey, show, valueAt } from './Survey.ts'

export function* checkObjects({ groups, grids, pictures, areaRows }: Survey): Breaches {
  const ids = new Set<number>()
  const unused = new Set(pictures)
  const bare = new Set(Object.values(areaRows).map(row => row.id))
  for (const [group, objects] of Object.entries(groups)) {
    for (const { id, image, x, y } of objects) {
      const tile = tileAt(x, y)
      const what = `${group} ${id} "${image}" at tile ${show(tile)}`
      if (ids.has(id)) yield `${what}: its number is used twice`
      if (!pictures.includes(image)) yield `${what}: no such picture`
      if (!inMap(...tile)) yield `${what}: stands outside the map`
      ids.add(id)
      unused.delete(image)
      if (group !== 'lockGroup') continue
      const area = valueAt(grids.areapoint, tile)
      if (!area || FREE_AT_START.includes(area)) yield `${what}: covers no locked area`
      bare.delete(area)
    }
  }
  for (const image of unused) yield `picture "${image}" is drawn, but stands nowhere`
  for (const area of bare) if (!FREE_AT_START.includes(area)) yield `area ${area}: has no cover`
}
