/**
 * Checks the tables, the map, what the guide points at, that the game reads every setting with a name, and that all
 * that tables or code name is drawn. Paints and plays nothing.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import { globSync } from 'tinyglobby'
import { checkDrawings } from '../art/checkDrawings.ts'
import { listAssets } from '../art/listAssets.ts'
import { listJobs } from '../art/listJobs.ts'
import { SCENERY_ATLASES } from '../art/map/SCENERY_ATLASES.ts'
import { NAMED_IN_CODE } from '../art/NAMED_IN_CODE.ts'
import { checkMap } from '../map/checks/checkMap.ts'
import { layOutMap } from '../map/layOutMap.ts'
import type { SkeletonData } from '../src/engine/formats/SkeletonData.ts'
import { allTables } from '../tables/allTables.ts'
import type { Breach } from '../tables/checks/Breach.ts'
import { type Animations, checkAssets } from '../tables/checks/checkAssets.ts'
import { checkTables } from '../tables/checks/checkTables.ts'
import { checkNumbers, numbersIn } from '../tables/checks/keptNumbers.ts'
import { type NamedAsset, namedAssets } from '../tables/checks/namedAssets.ts'
import { SETTINGS } from '../tables/generated/Settings.ts'
import { inProject } from './common/files.ts'
import { brokenStep } from './screens/brokenStep.ts'
import { Problems } from './screens/Problems.ts'
import { readProject } from './screens/read/readProject.ts'
import { readSources } from './screens/read/readSources.ts'

const MOST_SHOWN = 50

const NUMBERS = inProject('tables/numbers.txt')
const inTables = [...checkTables(allTables), ...checkNumbers(allTables, readFileSync(NUMBERS, 'utf8'))]
// Map and assets are looked up by the rows, so they would only repeat what is wrong with these.
const breaches =
  inTables.length > 0
    ? inTables.map(asLine)
    : [...inMap(), ...inGuide(), ...inSettings(), ...checkDrawings(), ...(await inAssets()).map(asLine)]

if (breaches.length === 0) writeFileSync(NUMBERS, numbersIn(allTables))

for (const breach of breaches.slice(0, MOST_SHOWN)) console.error(breach)
console.log(`Tables, map and assets: ${breaches.length || 'no'} breaches`)
process.exitCode = breaches.length > 0 ? 1 : 0

function asLine({ table, row, field, rule }: Breach) {
  return `${table}[${row}].${field}: ${rule}`
}

function inMap() {
  const pictures = Object.values(SCENERY_ATLASES).flatMap(Object.keys)
  return checkMap({ ...layOutMap(), areaRows: allTables.InitArea, pictures }).map(breach => `map: ${breach}`)
}

/** Its windows and their elements are named by the screen files. */
function inGuide() {
  const problems = new Problems()
  const { sources } = readProject(readSources(), {}, problems)
  problems.throwIfAny()
  return Object.values(allTables.GuideEx).flatMap(({ id, top_win, target }) => {
    const [kind, window, path] = target.split(':')
    const broken = [brokenStep(sources, top_win), kind === 'ui' ? brokenStep(sources, window, path) : undefined]
    return broken.flatMap(step =>
      step ? asLine({ table: 'GuideEx', row: `${id}`, field: 'target', rule: `no screen has "${step}"` }) : [],
    )
  })
}

/** Whoever takes the last reader away finds out here; a reader of an `unread` row does not compile. */
function inSettings() {
  const readers = ['{src,server,rules,tables/data}/**/*.ts', '!**/*.test.ts', '!tables/data/settings.ts']
  const code = globSync(readers, { cwd: inProject(), absolute: true }).map(file => readFileSync(file, 'utf8'))
  return Object.entries(SETTINGS)
    .filter(([name]) => !code.some(text => text.includes(`'${name}'`)))
    .map(([name, { id }]) => `Global[${id}]: nobody reads ${name}: call it "unread" in tables/data/settings.ts`)
}

async function inAssets() {
  const inCode = Object.entries(NAMED_IN_CODE).map(
    ([path, wanted]): NamedAsset => ({ table: 'NAMED_IN_CODE', row: path, field: 'path', path, ...wanted }),
  )
  const named = [...namedAssets(allTables), ...inCode]
  const played = named.filter(asset => asset.animations).map(asset => asset.path)
  return checkAssets(named, await listAssets(), await animationsOf(played))
}

/** A skeleton's job makes only its data; the pixels are another job. */
async function animationsOf(paths: string[]): Promise<Animations> {
  const jobs = await listJobs()
  const animations: Animations = {}
  for (const path of new Set(paths)) {
    const job = jobs.find(job => job.assets[path]?.kind === 'skeleton')
    if (!job) continue
    const files = await (await job.draw()).bake()
    const skeleton: SkeletonData = JSON.parse(files[`${path}.json`] as string)
    animations[path] = Object.keys(skeleton.animations)
  }
  return animations
}
