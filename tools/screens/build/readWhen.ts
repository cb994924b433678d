/** <when page="state=locked" alpha="0.5"/>: what an element looks like on some pages. */
import type { ElementData } from '../../../src/gui/shared/data.ts'
import type { Tag } from '../read/readXml.ts'
import { CHANGEABLE, type Words } from '../vocabulary.ts'
import { propertyOf } from './settingsOf.ts'
import type { Values } from './Values.ts'

/** On the other pages, where the element says nothing either. An empty colour or size is that of the style. */
const USUAL: Record<string, unknown> = {
  src: '',
  style: 'body',
  color: '',
  size: 0,
  text: '',
  alpha: 1,
  rotation: 0,
  scale: 1,
  grayed: false,
  touch: true,
  animation: '',
}

/** `words` are the attributes that the element may have. */
export function readWhen(note: Tag, element: ElementData & { words: Words }, values: Values) {
  const { problems, source } = values
  const condition = note.attributes.get('page')
  if (!condition) problems.add(note.place, '<when> needs a page: <when page="state=open" …/>')
  // Undefined when the condition is missing or unreadable. That has been reported by then, so the
  // loop passes over the other attributes.
  const found = condition && values.pages(condition)
  // Starting from the earlier entries lets several <when> notes add to one property. The copy is
  // shallow: new keys stay out of `element.pages`, but the values of an existing entry are changed
  // in place.
  const pages = { ...element.pages }
  const changeable = CHANGEABLE.filter(name => name in element.words)

  for (const [name, attribute] of note.attributes) {
    if (name === 'page' || !found) continue
    const usual = usualValue(name, element)
    const before = pages[propertyOf(name)]

    if (!changeable.includes(name)) {
      problems.unknown(attribute.place, 'property that a page can change', name, changeable)
    } else if (usual === undefined) {
      problems.add(attribute.place, `give the element a ${name} for the other pages`)
    } else if (before && before.of !== found.of) {
      const other = source.controllers[before.of].name
      problems.add(attribute.place, `${name} already follows ${other}; a property can follow only one controller`)
    } else {
      // A new entry starts with the usual value on each page. With pages open and locked,
      // alpha="0.5" on locked turns [1, 1] into [1, 0.5] if the element sets no alpha.
      const change = before ?? { of: found.of, values: source.controllers[found.of].pages.map(() => usual) }
      const value = values.read(element.words[name], attribute)
      for (const page of found.pages) change.values[page] = value
      pages[propertyOf(name)] = change
    }
  }
  return pages
}

/**
 * Width and height have no fallback, so the caller asks for them when the element has none. `set`
 * is keyed by the view's name and USUAL by the attribute's: `size` is sought as `fontSize` first,
 * then as `size`.
 */
function usualValue(name: string, element: ElementData) {
  if (name === 'width') return element.w
  if (name === 'height') return element.h
  if (name === 'shift') return element.shift ?? [0, 0]
  return element.set?.[propertyOf(name)] ?? USUAL[name]
}
