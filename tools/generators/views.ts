/** Names the class that stands for each component: the feature's, if one extends the generated `UI_…`. */
import { readdirSync, readFileSync } from 'node:fs'
import { inProject } from '../common/files.ts'
import type { Generator } from '../generate/Generator.ts'
import { readSources } from '../screens/read/readSources.ts'

const FLOORS = ['src/core', 'src/map', 'src/module']
const COMPONENT = /^screens\/(?!frames\/)(\w+)\/(\w+)\.xml$/
/** The import of a generated class that a class of the same file extends. */
const EXTENDED = /\/ui\/(\w+)\/UI_(\w+)\.ts'(?=.*^export class (\w+) extends (?:BaseComp\()?\s*UI_\2\b)/gms

export const generator: Generator = {
  reads: ['screens', ...FLOORS],
  generate: () => ({ 'src/ui/Views.ts': declarations() }),
}

function declarations() {
  const own = FLOORS.flatMap(sourcesIn).flatMap(file =>
    Array.from(readFileSync(inProject(file), 'utf8').matchAll(EXTENDED), ([, pack, name, type]) => {
      return { view: `${pack}_${name}`, type, file: file.replace('src', '..') }
    }),
  )
  const generated = Object.keys(readSources()).flatMap(source => {
    const [, pack, name] = COMPONENT.exec(source) ?? []
    return name ? { view: `${pack}_${name}`, type: `UI_${name}`, file: `./${pack}/UI_${name}.ts` } : []
  })
  return [
    '/** The class behind each component. Made by `npm run generate`. */',
    // Where two files extend one component, its name stands twice and does not compile.
    ...[...own, ...generated.filter(({ view }) => !own.some(one => one.view === view))].map(
      ({ view, type, file }) => `export type { ${type} as ${view} } from '${file}'`,
    ),
    '',
  ].join('\n')
}

const sourcesIn = (folder: string) =>
  readdirSync(inProject(folder), { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.ts$/.test(file))
    .map(file => `${folder}/${file.replaceAll('\\', '/')}`)
    .sort()
