/** What changes from page to page, and what moves: <when>, {controller} in a value, <animate>. */
import type { ComponentData, ElementData, TrackData } from '../../src/gui/shared/data.ts'
import type { Attribute, Tag } from './readXml.ts'
import type { Values } from './values.ts'
import { CHANGEABLE, NOTES, SETTINGS } from './vocabulary.ts'

/** Values on the pages for which <when> says nothing. */
const USUAL: Record<string, unknown> = { alpha: 1, rotation: 0, shift: [0, 0], src: '', text: '', touch: true }

const propertyOf = (attribute: string) => SETTINGS[attribute] ?? attribute

/** src="cell-{quality}": one picture for each page of the controller `quality`. Returns what the layout needs. */
export function valuePerPage(name: string, attribute: Attribute, element: ElementData, values: Values) {
  // Relies on the caller to pass a value with a controller in braces; without one there is no
  // match to read.
  const controllerName = /\{(\w+)\}/.exec(attribute.value)![1]
  const of = values.controllerNumber(controllerName, attribute.place)
  if (of < 0) return undefined

  // Pages on which the element is not seen need no picture.
  const seen = element.show?.[of]
  // One entry per page, in the order of the controller's pages: with the pages "low" and "high",
  // "cell-{quality}" becomes "cell-low" and "cell-high".
  const perPage = values.source.controllers[of].pages.map((page, index) => {
    // The entry stays as null, since leaving it out would shift the values of later pages.
    if (seen && !seen.includes(index)) return null
    return (
      values.read(CHANGEABLE[name], { ...attribute, value: attribute.value.replace(`{${controllerName}}`, page) }) ??
      null
    )
  })

  // A background goes back with its controller and is not stored in element.pages; cornersOf in
  // the layout rules takes its first value.
  if (name === 'back') return { of, values: perPage }
  element.pages = { ...element.pages, [propertyOf(name)]: { of, values: perPage } }
  // The layout gets a single value, that of the first page that has one.
  return perPage.find(value => value !== null)
}

/** <when page="state=locked" alpha="0.5"/> */
export function readWhen(note: Tag, element: ElementData, values: Values) {
  const { problems, source } = values
  const condition = note.attributes.get('page')
  if (!condition) return problems.add(note.place, '<when> needs a page: <when page="state=open" …/>')

  const found = values.pages(condition.value, condition.place)
  if (!found) return

  for (const [name, attribute] of note.attributes) {
    if (name === 'page') continue
    // A wrong name is reported and skipped, so the other attributes of the same tag still take
    // effect.
    if (!(name in CHANGEABLE)) {
      problems.unknown(attribute.place, 'property that a page can change', name, Object.keys(CHANGEABLE))
      continue
    }

    const property = propertyOf(name)
    const before = element.pages?.[property]
    // The values are numbered by the pages of one controller, so a second controller could not be
    // told apart in the same list.
    if (before && before.of !== found.of) {
      problems.add(
        attribute.place,
        `${name} already depends on the controller ${source.controllers[before.of].name}; one property can follow only one controller`,
      )
      continue
    }

    const usual = element.set?.[property] ?? USUAL[name] ?? null
    // Every page starts with the usual value, then the named pages are overwritten. With the pages
    // "open" and "locked", alpha 0.5 on "locked" gives 1 and 0.5. A second note for the same
    // controller goes on with the same list, and the later one wins where both name a page.
    const change = before ?? { of: found.of, values: source.controllers[found.of].pages.map(() => usual) }
    for (const page of found.pages) change.values[page] = values.read(CHANGEABLE[name], attribute)
    element.pages = { ...element.pages, [property]: change }
  }
}

/** <animate in="show" time="0.3" alpha="0 1"/> */
export function readAnimate(
  note: Tag,
  target: number[],
  transitions: NonNullable<ComponentData['transitions']>,
  values: Values,
) {
  const words = NOTES.animate
  const read: Record<string, unknown> = {}

  for (const [name, attribute] of note.attributes) {
    if (name in words) read[name] = values.read(words[name], attribute)
    else values.problems.unknown(attribute.place, 'attribute of <animate>', name, Object.keys(words))
  }
  // Tracks are filed under the name of their transition, so without one nothing is added.
  if (!read.in) {
    return values.problems.add(note.place, '<animate> needs the name of its transition: <animate in="show" …/>')
  }

  // Each property with values becomes a track of its own, with the same target, start, time and
  // ease. Tracks of several notes with the same transition name collect in one list, in the order
  // of reading.
  for (const property of ['x', 'y', 'alpha', 'scale', 'rotation'] as const) {
    const steps = read[property] as number[] | undefined
    if (!steps) continue
    // The track is still added; the recorded problem is what reports it.
    if (steps.length < 2) values.problems.add(note.place, `${property} needs at least two values: from and to`)

    const track: TrackData = {
      target,
      property,
      values: steps,
      start: (read.after as number) ?? 0,
      time: (read.time as number) ?? 0.3,
      ease: read.ease as string,
    }
    ;(transitions[read.in as string] ??= []).push(track)
  }
}
