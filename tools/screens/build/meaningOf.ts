/** What a tag stands for: an element of the language, or an embedded component with its controllers. */
import type { ControllerData } from '../../../src/gui/shared/data.ts'
import type { Tag } from '../read/readXml.ts'
import { COMMON, ELEMENTS, INSTANCES, ROOTS, type Words } from '../vocabulary.ts'
import type { BoxKind } from './layoutRules.ts'
import type { Values } from './Values.ts'

export interface Meaning {
  is: string
  words: Words
  controllers: ControllerData[]
  /** How it arranges its children unless `layout` says otherwise; without it, it can have none. */
  box?: BoxKind
}

const BOXES: Record<string, BoxKind> = {
  row: 'row',
  column: 'column',
  stack: 'stack',
  input: 'stack',
  scroll: 'column',
}

export function meaningOf({ name, place }: Tag, values: Values, isRoot: boolean): Meaning | undefined {
  if (isRoot) {
    const box = name === 'component' ? 'column' : 'stack'
    return { is: name, words: { ...COMMON, ...ROOTS[name] }, controllers: [], box }
  }
  if (name in ELEMENTS) return { is: name, words: { ...COMMON, ...ELEMENTS[name] }, controllers: [], box: BOXES[name] }

  const { frames, sources } = values.project
  const address = values.find(name, sources)
  if (address) {
    const { root, controllers } = sources.get(address)!
    return { is: address, words: { ...COMMON, ...INSTANCES[root.name] }, controllers }
  }

  const known = [...Object.keys(ELEMENTS), ...frames.keys(), ...values.namesOf(sources, '.')]
  values.problems.unknown(place, 'element or component', name, known)
  return undefined
}
