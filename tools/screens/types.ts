/** Writes the typed view classes: one file per package, one class per component. */
import type { ElementData } from '../../src/gui/shared/data.ts'
import type { Built } from './build.ts'

const CLASSES: Record<string, string> = {
  text: 'TextView',
  image: 'Picture',
  loader: 'Picture',
  list: 'List',
  input: 'TextInput',
  row: 'View',
  column: 'View',
  stack: 'View',
}
const ROOT_CLASSES: Record<string, string> = {
  component: 'Component',
  button: 'Button',
  progress: 'ProgressBar',
  slider: 'Slider',
}

export function writeTypes(pack: string, components: Built[]) {
  const used = new Set<string>(['create', 'register'])
  const foreign = new Map<string, Set<string>>()

  const typeOf = (data: ElementData): string => {
    if (data.is.includes('/')) {
      const [otherPack, name] = data.is.split('/')
      if (otherPack !== pack) foreign.set(otherPack, (foreign.get(otherPack) ?? new Set()).add(name))
      return `UI_${name}`
    }
    used.add(CLASSES[data.is])
    if (data.is !== 'list') return CLASSES[data.is]
    return `List<${(data.set!.kinds as string[]).map(is => typeOf({ is })).join(' | ')}>`
  }

  const classes = components.map(({ source, data }) => {
    const base = ROOT_CLASSES[source.root.name]
    const members: string[] = []
    used.add(base)

    for (const { name, pages } of data.controllers ?? []) {
      used.add('Controller')
      members.push(`  declare m_${name}: Controller<${pages.map(page => `'${page}'`).join(' | ')}>`)
    }

    const visit = (element: ElementData) => {
      if (element.name) members.push(`  declare m_${element.name}: ${typeOf(element)}`)
      element.children?.forEach(visit)
    }
    data.children?.forEach(visit)

    for (const name of Object.keys(data.transitions ?? {})) {
      used.add('Transition')
      members.push(`  declare m_${name}: Transition`)
    }

    return [
      `export class UI_${source.name} extends ${base} {`,
      `  static readonly URL = 'ui://${pack}/${source.name}'`,
      `  static create = () => create<UI_${source.name}>(UI_${source.name}.URL)`,
      ...(members.length ? ['', ...members] : []),
      '}',
    ].join('\n')
  })

  return [
    '/** Written by the compile step. Do not change it here; change the screen and compile. */',
    `import { ${[...used].sort().join(', ')} } from '../../src/gui/index.ts'`,
    ...[...foreign].map(
      ([other, names]) => `import type { ${[...names].map(name => `UI_${name}`).join(', ')} } from './${other}.ts'`,
    ),
    '',
    classes.join('\n\n'),
    '',
    ...components.map(({ source }) => `register(UI_${source.name})`),
    '',
  ].join('\n')
}
