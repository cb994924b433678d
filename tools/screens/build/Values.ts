/** Turns the text of an attribute into a value, or reports what is wrong with it. */
import { addressOf, partsOf } from '../../../src/gui/shared/addresses.ts'
import type { SomePages } from '../../../src/gui/shared/data.ts'
import type { Pair } from '../../../src/gui/shared/layout.ts'
import type { Place, Problems } from '../Problems.ts'
import type { Project, Source } from '../read/readProject.ts'
import type { Attribute } from '../read/readXml.ts'
import { toEdges } from '../read/toEdges.ts'
import type { Kind } from '../vocabulary.ts'
import type { AssetUse } from './Built.ts'

/**
 * Number('') is 0, so blank text is turned away first and never passes for a zero.
 */
const toNumber = (text: string) => (text.trim() === '' || Number.isNaN(Number(text)) ? undefined : Number(text))

/**
 * One bad word spoils the whole list, and so does a wrong count: "1 2 3" with a count of 2 gives
 * undefined. Blank text does too, because it splits into a single empty word.
 */
function toNumbers(text: string, count?: number) {
  const numbers = text.trim().split(/\s+/).map(toNumber)
  return numbers.includes(undefined) || (count && numbers.length !== count) ? undefined : numbers
}

/** Kinds that need to know nothing of the project: how to read each, and what to say when that fails. */
const PLAIN: Record<string, [read: (text: string) => unknown, expected: string]> = {
  text: [text => text, ''],
  name: [text => /^\w+$/.exec(text)?.[0], 'a name of letters, digits and _'],
  number: [toNumber, 'a number'],
  yes: [text => ({ yes: true, no: false })[text], 'yes or no'],
  size: [text => (text === 'fill' || text === 'content' ? text : toNumber(text)), 'a size: a number, fill or content'],
  lines: [text => (text === 'any' ? text : toNumber(text)), 'a number or any'],
  edges: [toEdges, 'one to four numbers (top right bottom left)'],
  pair: [text => toNumbers(text, 2), 'two numbers (right down)'],
  numbers: [text => toNumbers(text), 'a list of numbers'],
}

/**
 * The order in both lists matters: `point` halves the index, so left is 0, center 0.5 and right 1.
 * The middle entry is also what a missing word falls back to.
 */
const ACROSS = ['left', 'center', 'right']
const DOWN = ['top', 'middle', 'bottom']

/**
 * Reads attributes from the viewpoint of one source: bare names are sought in its package, and
 * pages belong to its controllers. Reading has side effects, since `uses` and `assets` grow along
 * the way. Mistakes go to `problems` instead of being thrown, so one run can gather several.
 */
export class Values {
  /**
   * Addresses that `find` has met, whether of pictures or components. `readSample` keeps its own
   * finds out of it.
   */
  readonly uses = new Set<string>()
  readonly assets: AssetUse[] = []

  constructor(
    readonly project: Project,
    readonly source: Source,
    readonly problems: Problems,
  ) {}

  /**
   * A kind that is not a string is itself the list of allowed words.
   */
  read(kind: Kind, attribute: Attribute): unknown {
    const { value, place } = attribute
    const { styles } = this.project
    if (typeof kind !== 'string') return this.known('word', attribute, kind)

    switch (kind) {
      case 'place':
        return this.point(attribute)
      case 'picture':
        // A path under texture/ is noted as an asset and not looked up; any other value must name
        // a picture of the project.
        return value.startsWith('texture/') ? this.asset('picture', attribute) : this.picture(attribute)
      case 'skeleton':
        return this.asset('skeleton', attribute)
      case 'component':
        return this.component(attribute)
      case 'components':
        // A name that is not found leaves undefined in its position, so the list keeps its length.
        return value.split(/\s+/).map(name => this.component({ value: name, place }))
      case 'textStyle':
        return this.known('text style', attribute, Object.keys(styles.texts))
      case 'color':
        return /^#[\da-f]{6}$/i.test(value) ? value : this.known('colour', attribute, Object.keys(styles.colors))
      case 'page':
        return this.pages(attribute)
      case 'condition':
        return this.condition(attribute)
    }
    const [read, expected] = PLAIN[kind]
    // Only null and undefined count as failure. With || instead of ??, the good values 0, false
    // and '' would be reported as errors.
    return read(value) ?? this.problems.add(place, `"${value}" is not ${expected}`)
  }

  /** What only a sample shows is no reason to load its package in the game. */
  readSample(kind: Kind, attribute: Attribute) {
    // The second reader has its own `uses`, which is dropped with it. Its assets are handed over
    // below, and its problems go to the shared list.
    const reader = new Values(this.project, this.source, this.problems)
    const value = reader.read(kind, attribute) as string
    this.assets.push(...reader.assets)
    return value
  }

  /** Own package first, then Common; "Package.Name" or "Package/name" for any other. */
  find(name: string, among: Map<string, unknown>) {
    const [first, second] = name.split(/[./]/)
    // With source package Shop, "Button" is tried in Shop and then in Common, while "Bag.Button"
    // is tried in Bag alone.
    const candidates = second
      ? [addressOf(first, second)]
      : [addressOf(this.source.pack, name), addressOf('Common', name)]
    const address = candidates.find(candidate => among.has(candidate))
    if (address) this.uses.add(address)
    return address
  }

  /**
   * An unknown name is reported here and gives -1, so callers must test for a negative number
   * before they use it as an index.
   */
  controllerNumber(name: string, place: Place) {
    const names = this.source.controllers.map(controller => controller.name)
    this.known('controller', { value: name, place }, names)
    return names.indexOf(name)
  }

  /** "state=open|locked" or "state!=none". */
  pages({ value, place }: Attribute): SomePages | undefined {
    const [, name, not, words] = /^(\w+)(!?)=(.+)$/.exec(value) ?? []
    if (!name) {
      this.problems.add(place, `"${value}" is not a condition; write controller=page|page or controller!=page`)
      return undefined
    }
    const of = this.controllerNumber(name, place)
    if (of < 0) return undefined

    const all = this.source.controllers[of].pages
    // Unknown pages are reported and left out; the rest of the condition still counts.
    const named = words.split('|').filter(word => this.known(`page of ${name}`, { value: word, place }, all))
    // With pages open, locked and none, "state!=none" and "state=open|locked" both give [0, 1].
    return { of, pages: (not ? all.filter(page => !named.includes(page)) : named).map(page => all.indexOf(page)) }
  }

  /**
   * Parts are separated by blanks and must all hold. Each controller has its own entry, and a part
   * that cannot be read adds none.
   */
  private condition({ value, place }: Attribute) {
    const result: Record<number, number[]> = {}
    for (const part of value.split(/\s+/)) {
      const found = this.pages({ value: part, place })
      // A second part about the same controller narrows the first. With pages open, locked and
      // none, "state!=none state!=locked" gives [0, 1] and then [0]. The list can end up empty.
      if (found) result[found.of] = found.pages.filter(page => result[found.of]?.includes(page) ?? true)
    }
    return result
  }

  private known(what: string, { value, place }: Attribute, words: readonly string[]) {
    if (words.includes(value)) return value
    this.problems.unknown(place, what, value, words)
    return undefined
  }

  /** "right top", "bottom", "fill": a word that is missing means the middle. */
  private point({ value, place }: Attribute): Pair {
    if (value === 'fill') return [0, 0]
    const words = value.split(/\s+/)
    for (const word of words) this.known('place', { value: word, place }, [...ACROSS, ...DOWN, 'fill'])
    // "right top" gives [1, 0]; "bottom" names nothing across, so it gives [0.5, 1].
    const share = (names: string[]) => names.indexOf(words.find(word => names.includes(word)) ?? names[1]) / 2
    return [share(ACROSS), share(DOWN)]
  }

  private asset(kind: AssetUse['kind'], { value: path, place }: Attribute) {
    this.assets.push({ kind, path, place })
    return path
  }

  private picture(attribute: Attribute) {
    return this.member('picture', attribute, this.project.pictures)
  }

  private component(attribute: Attribute) {
    return this.member('component', attribute, this.project.sources)
  }

  private member(what: string, { value, place }: Attribute, among: Map<string, unknown>) {
    const address = this.find(value, among)
    // The separator only shapes the suggestions; `find` accepts either one.
    if (!address) this.problems.unknown(place, what, value, this.namesOf(among, what === 'picture' ? '/' : '.'))
    return address
  }

  /** As they would have to be written in this file. */
  namesOf(among: Map<string, unknown>, separator: string) {
    const near = [this.source.pack, 'Common']
    // Names from these two packages stay bare because `find` looks there without a prefix.
    return [...among.keys()].map(partsOf).map(([pack, name]) => (near.includes(pack) ? name : pack + separator + name))
  }
}
