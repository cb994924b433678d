/** Writes the typed class of a component: a member `m_…` for each controller, named element and transition. */
import { addressOf, isAddress, partsOf } from '../../../src/gui/shared/addresses.ts'
import type { ElementData } from '../../../src/gui/shared/data.ts'
import type { Built } from '../build/Built.ts'

const CLASSES: Record<string, string> = {
  row: 'View',
  column: 'View',
  stack: 'View',
  scroll: 'ScrollBox',
  text: 'TextView',
  image: 'Picture',
  loader: 'Loader',
  skeleton: 'SkeletonLoader',
  graph: 'Graph',
  list: 'List',
  input: 'TextInput',
  component: 'Component',
  button: 'Button',
  combo: 'ComboBox',
  progress: 'ProgressBar',
  slider: 'Slider',
}

export function writeViewClass({ source, data, tags }: Built) {
  const { pack, name } = source
  const types = new Types()
  const made = types.ofComponent(addressOf(pack, name))
  const base = CLASSES[data.is]

  const members = [
    ...source.controllers.map(({ name, pages }) => {
      return [name, `${types.ofGui('Controller')}<${pages.map(page => JSON.stringify(page)).join(' | ')}>`]
    }),
    ...[...tags.keys()].filter(element => element.name).map(element => [element.name, types.of(element)]),
    ...Object.keys(data.transitions ?? {}).map(name => [name, types.ofGui('Transition')]),
  ]

  return [
    `import { ${[base, 'createByName', ...types.fromGui].join(', ')} } from '../../gui/index.ts'`,
    `import type { ${[...types.fromViews].join(', ')} } from '../Views.ts'`,
    '',
    `export class UI_${name} extends ${base} {`,
    `  static readonly URL = '${addressOf(pack, name)}'`,
    '',
    '  static create() {',
    `    return createByName<${made}>('${pack}', '${name}')`,
    '  }',
    '',
    ...members.map(([member, type]) => `  declare m_${member}: ${type}`),
    '}',
  ].join('\n')
}

/** Names the types of the members and remembers what has to be imported for them. */
class Types {
  readonly fromGui = new Set<string>()
  readonly fromViews = new Set<string>()

  of({ is, set }: ElementData): string {
    if (isAddress(is)) return this.ofComponent(is)
    if (is !== 'list') return this.ofGui(CLASSES[is])
    return `${this.ofGui('List')}<${(set!.kinds as string[]).map(kind => this.ofComponent(kind)).join(' | ')}>`
  }

  ofGui(name: string) {
    this.fromGui.add(`type ${name}`)
    return name
  }

  /** Not the generated class, but the one that stands for it. */
  ofComponent(address: string) {
    const type = partsOf(address).join('_')
    this.fromViews.add(type)
    return type
  }
}
