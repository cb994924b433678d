/** All files that are made from the screens, by their path in the project. */
import { createHash } from 'node:crypto'
import { partsOf } from '../../../src/gui/shared/addresses.ts'
import type { PackageData } from '../../../src/gui/shared/data.ts'
import type { Built } from '../build/Built.ts'
import type { Compiled } from '../compileScreens.ts'
import type { Project } from '../read/readProject.ts'
import { writeSchema } from './writeSchema.ts'
import { writeViewClass } from './writeViewClass.ts'

const HEAD = '/** Made from `screens/` by `npm run generate`: change the screen, not this file. */'

export function writeFiles({ project, components }: Compiled) {
  const files: Record<string, string> = {
    'art/baked/ui/styles.json': JSON.stringify(project.styles),
    'screens/screens.xsd': writeSchema(project),
    'tools/screens/generated/SAMPLES.ts': `${HEAD}\n${writeSamples(components)}\n`,
  }
  const packages = new Set([...project.sources.keys(), ...project.pictures.keys()].map(address => partsOf(address)[0]))
  files['src/ui/BUILT_PACKAGES.ts'] = `${HEAD}\nexport const BUILT_PACKAGES = ${JSON.stringify([...packages].sort())}\n`

  const data: Record<string, PackageData> = {}
  for (const pack of packages) {
    const own = [...components.values()].filter(({ source }) => source.pack === pack)
    data[pack] = packageData(pack, own, project)
    files[`art/baked/ui/${pack}.json`] = JSON.stringify(data[pack])
    files[`src/ui/${pack}/${pack}Binder.ts`] = `${HEAD}\n${writeBinder(pack, own)}\n`
    for (const built of own) files[`src/ui/${pack}/UI_${built.source.name}.ts`] = `${HEAD}\n${writeViewClass(built)}\n`
  }
  files['art/baked/ui/all.json'] = JSON.stringify({ ...data, styles: project.styles })
  return files
}

function packageData(name: string, own: Built[], { pictures }: Project): PackageData {
  const used = new Set(own.flatMap(({ uses }) => [...uses].map(address => partsOf(address)[0])))
  return {
    name,
    id: createHash('sha256').update(name).digest('hex').slice(0, 8),
    dependencies: [...used].filter(pack => pack !== name).sort(),
    hasPictures: [...pictures.keys()].some(address => partsOf(address)[0] === name),
    components: Object.fromEntries(own.map(({ source, data }) => [source.name, data])),
  }
}

function writeBinder(pack: string, own: Built[]) {
  const classes = own.map(({ source }) => `UI_${source.name}`)
  return [
    ...(classes.length > 0 ? ["import { register } from '../../gui/index.ts'"] : []),
    ...classes.map(name => `import { ${name} } from './${name}.ts'`),
    '',
    `export const ${pack}Binder = {`,
    '  bindAll() {',
    ...classes.map(name => `    register(${name})`),
    '  },',
    '}',
  ].join('\n')
}

function writeSamples(components: Map<string, Built>) {
  const samples = Object.fromEntries([...components].map(([address, { samples }]) => [address, samples]))
  return `export const SAMPLES: Record<string, Record<string, string[]>> = ${JSON.stringify(samples, null, 1)}`
}
