/** Turns the text of an attribute into a value, or reports what is wrong with it. */
import type { Pair, Size } from '../../src/gui/shared/layout.ts'
import type { Problems } from './problems.ts'
import { type Project, type Source, toEdges } from './project.ts'
import type { Attribute } from './readXml.ts'
import type { Kind } from './vocabulary.ts'

export class Values {
  constructor(
    readonly project: Project,
    readonly source: Source,
    readonly problems: Problems,
  ) {}

  read(kind: Kind, { value, place }: Attribute): unknown {
    const wrong = (expected: string) => {
      this.problems.add(place, `"${value}" is not ${expected}`)
      return undefined
    }

    if (Array.isArray(kind)) return kind.includes(value) ? value : this.problems.unknown(place, 'word', value, kind)

    switch (kind as string) {
      case 'number':
        return Number.isNaN(Number(value)) ? wrong('a number') : Number(value)
      case 'yes':
        return value === 'yes' ? true : value === 'no' ? false : wrong('yes or no')
      case 'size':
        return toSize(value) ?? wrong('a size: a number, fill or content')
      case 'edges':
        return toEdges(value) ?? wrong('one to four numbers (top right bottom left)')
      case 'pair':
        return toPair(value) ?? wrong('two numbers (right down)')
      case 'numbers':
        return value.split(/\s+/).map(Number).some(Number.isNaN)
          ? wrong('a list of numbers')
          : value.split(/\s+/).map(Number)
      case 'picture':
        return this.picture(value, place)
      case 'textStyle':
        return this.known('text style', value, place, this.project.styles.texts)
      case 'color':
        return value.startsWith('#')
          ? value
          : (this.project.styles.colors[value] ?? this.known('colour', value, place, this.project.styles.colors))
      case 'condition':
        return this.condition({ value, place })
      default:
        return value
    }
  }

  private known(what: string, word: string, place: Attribute['place'], table: object) {
    if (!(word in table)) this.problems.unknown(place, what, word, Object.keys(table))
    return word
  }

  /** Own package first, then Common; "Package/name" for any other. Texture paths are files and not checked here. */
  private picture(name: string, place: Attribute['place']) {
    if (name.startsWith('texture/')) return name

    const { pictures } = this.project
    const address = [name, `${this.source.pack}/${name}`, `Common/${name}`].find(candidate => pictures.has(candidate))
    if (!address) {
      this.problems.unknown(
        place,
        'picture',
        name,
        [...pictures.keys()].map(key => key.split('/')[1]),
      )
    }
    return address
  }

  /** A component by its tag: own package first, then Common; "Package.Name" for any other. */
  component(name: string) {
    const { sources } = this.project
    return [name.replace('.', '/'), `${this.source.pack}/${name}`, `Common/${name}`].find(address =>
      sources.has(address),
    )
  }

  /** "state=open|locked kind!=none" → pages by controller. */
  condition({ value, place }: Attribute) {
    const result: Record<number, number[]> = {}

    for (const part of value.split(/\s+/)) {
      const found = this.pages(part, place)
      if (found) result[found.of] = found.pages.filter(page => result[found.of]?.includes(page) ?? true)
    }
    return result
  }

  controllerNumber(name: string, place: Attribute['place']) {
    const { controllers } = this.source
    const number = controllers.findIndex(controller => controller.name === name)
    if (number < 0) {
      this.problems.unknown(
        place,
        'controller',
        name,
        controllers.map(controller => controller.name),
      )
    }
    return number
  }

  pages(text: string, place: Attribute['place']): { of: number; pages: number[] } | undefined {
    const [, name, not, words] = /^(\w+)(!?)=(.+)$/.exec(text) ?? []
    if (!name) {
      this.problems.add(
        place,
        `"${text}" is not a condition; write controller=page, controller=page|page or controller!=page`,
      )
      return undefined
    }

    const of = this.controllerNumber(name, place)
    if (of < 0) return undefined

    const all = this.source.controllers[of].pages
    const named = words.split('|').map(word => {
      if (!all.includes(word)) this.problems.unknown(place, `page of ${name}`, word, all)
      return all.indexOf(word)
    })
    return { of, pages: not ? all.map((_, index) => index).filter(index => !named.includes(index)) : named }
  }
}

const toSize = (value: string): Size | undefined =>
  value === 'fill' || value === 'content'
    ? value
    : value !== '' && !Number.isNaN(Number(value))
      ? Number(value)
      : undefined

function toPair(value: string): Pair | undefined {
  const numbers = value.trim().split(/\s+/).map(Number)
  return numbers.length === 2 && !numbers.some(Number.isNaN) ? (numbers as Pair) : undefined
}
