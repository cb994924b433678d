/** Finds what the tables name and nobody draws, and what is drawn though no row names it. */
import { allTables } from '../tables/allTables.ts'
import { namedAssets } from '../tables/checks/namedAssets.ts'
import { GOODS } from '../tables/data/goods.ts'
import { FIELDS } from '../tables/data/kinds.ts'
import { tables } from '../tables/tables.ts'
import { ON_FIELDS } from './buildings/goods-signs.ts'
import { BUILDINGS } from './buildings/index.ts'
import { DECORATIONS } from './decorations/index.ts'
import { FILES } from './icons/files.ts'
import { ICONS, THINGS } from './icons/index.ts'
import { NAMED_IN_CODE } from './NAMED_IN_CODE.ts'
import { EVERYBODY } from './people/everybody.ts'
import { FURNITURE } from './room/index.ts'
import { ACHIEVEMENTS } from './screens/ACHIEVEMENTS.ts'
import { listModels } from './village/listModels.ts'

export function checkDrawings(): string[] {
  const models = listModels()
  const buildings = models.map(({ slug }) => slug)
  const loaded = new Set([...namedAssets(allTables).map(({ path }) => path), ...Object.keys(NAMED_IN_CODE)])
  const files = Object.entries(FILES).flatMap(([folder, pictures]) =>
    Object.entries(pictures).map(([file, slug]) => ({ path: `texture/${folder}/${file}`, slug })),
  )
  const icons = files.filter(({ path }) => loaded.has(path)).map(({ slug }) => slug)
  const people = Object.values(tables.People).map(({ spine }) => spine)
  const drawnPeople = EVERYBODY.map(({ slug }) => slug)

  const medals = new Set(Object.values(tables.Record).map(({ group }) => `medal-${group}`))

  const missing = [
    ...buildings.filter(slug => !(slug in BUILDINGS)),
    ...icons.filter(slug => !(slug in ICONS)),
    ...people.filter(slug => !drawnPeople.includes(slug)),
    ...[...medals].filter(medal => !(medal in ACHIEVEMENTS)),
  ]
  const named = new Set([...buildings, ...icons, ...people])
  const drawn = [...[BUILDINGS, ...THINGS, FURNITURE].flatMap(Object.keys), ...drawnPeople]
  const unused = drawn.filter(slug => !named.has(slug) && !slug.startsWith('site_'))

  // Houses take too long to draw here; their test does it.
  const decorations = models.filter(({ slug, suffix }) => slug in DECORATIONS && !suffix)
  const misfits = decorations.filter(({ w, l, draw }) => draw().w !== w || draw().l !== l)

  const unseen = FIELDS.flatMap(({ kind, slug }) =>
    GOODS.filter(good => good.kind === kind && !(FILES.item[`item${good.item}`] in ON_FIELDS[slug])),
  )

  const faults = [
    ...missing.map(slug => `"${slug}" is in the tables, but nobody draws it: see "Adding a thing" in docs/art.md`),
    ...unseen.map(
      ({ name }) => `"${name}" is not drawn as it stands on its field: see "Adding a thing" in docs/art.md`,
    ),
    ...unused.map(slug => `"${slug}" is drawn, but no row of the tables shows it`),
    ...files
      .filter(({ path }) => !loaded.has(path))
      .map(({ path }) => `${path} is in art/icons/files.ts, but neither the tables nor the code load it`),
    ...misfits.map(({ slug, w, l }) => `"${slug}" takes ${w} × ${l} tiles by its row, but is drawn for another size`),
  ]
  return [...new Set(faults)]
}
