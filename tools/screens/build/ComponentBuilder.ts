/** Turns the tags of one component into the data that the game reads. */
import type { ComponentData, ElementData, PerPage, SomePages, TrackData } from '../../../src/gui/shared/data.ts'
import type { Place, Problems } from '../Problems.ts'
import type { Project, Source } from '../read/readProject.ts'
import type { Attribute, Tag } from '../read/readXml.ts'
import { CHANGEABLE, type Kind, NOTES, type Words } from '../vocabulary.ts'
import type { Built } from './Built.ts'
import { type BoxKind, boxRules, placeRules } from './layoutRules.ts'
import { type Meaning, meaningOf } from './meaningOf.ts'
import { readWhen } from './readWhen.ts'
import { type Attributes, propertyOf, settingsOf } from './settingsOf.ts'
import { Values } from './Values.ts'

/**
 * The words of <animate> that make a track each; its other words hold for all tracks of the note.
 */
const PROPERTIES = ['x', 'y', 'alpha', 'scale', 'rotation'] as const

/**
 * One instance serves one component: `element` descends from the root and fills the maps below,
 * which `build` then gathers.
 */
export class ComponentBuilder {
  private readonly samples: Built['samples'] = {}
  private readonly transitions: Record<string, TrackData[]> = {}
  private readonly tags = new Map<ElementData, Tag>()
  /** All of these become members `m_…`. */
  private readonly members = new Map<string, string>()
  private readonly values: Values

  constructor(
    private readonly source: Source,
    project: Project,
    private readonly problems: Problems,
  ) {
    this.values = new Values(project, source, problems)
  }

  build(): Built {
    const { source, samples, tags, values } = this
    for (const controller of source.controllers) {
      // Controllers claim their names before the walk, so a clash is reported at the element or
      // transition that repeats the name.
      this.members.set(controller.name, 'a controller')
      if (controller.samples) samples[controller.name] = controller.samples
    }
    const data: ComponentData = this.element(source.root, undefined, [])
    if (source.controllers.length > 0) data.controllers = source.controllers.map(({ name, pages }) => ({ name, pages }))
    // Can only be decided after the walk, since the <animate> notes inside the elements fill it.
    if (Object.keys(this.transitions).length > 0) data.transitions = this.transitions
    return { source, data, samples, tags, uses: values.uses, assets: values.assets }
  }

  /** `path` holds the child numbers that lead to the element; transitions find it that way. */
  private element(tag: Tag, parent: BoxKind | undefined, path: number[]): ElementData {
    // A missing parent marks the root, whose tag is looked up differently.
    const meaning = meaningOf(tag, this.values, !parent)
    // The empty stack holds the place of a tag without a meaning, so the child numbers of its
    // siblings stay right. Its own children are not read.
    if (!meaning) return { is: 'stack' }

    const element: ElementData = { is: meaning.is }
    this.tags.set(element, tag)
    const attributes = this.readAttributes(tag, element, meaning)
    // `layout` can change the kind of a box, but doesn't give one to a tag that has none.
    const box = meaning.box && ((attributes.layout as BoxKind) ?? meaning.box)

    Object.assign(element, placeRules(tag, attributes, parent))
    element.name = attributes.name as string
    element.selects = attributes.selects as SomePages
    // Assigns `set` as a whole, so it must come before `readText`, which adds the words to it.
    element.set = settingsOf(attributes, !!box)
    if (element.name) this.claim(element.name, 'an element', tag.place)
    if (attributes.sample !== undefined) this.readSample(tag, meaning.words)
    this.readText(tag, element)
    // Comes after name, settings and conditions, because `readWhen` gets a copy of the element as
    // it is by then.
    this.readNotes(tag, element, { path, words: meaning.words })

    if (box && tag.name === 'scroll') this.addScrolled(tag, element, { ...attributes, box, path })
    else if (box) this.addChildren(tag, element, { ...attributes, box, path })
    else if (drawnIn(tag).length > 0) {
      this.problems.add(tag.place, `<${tag.name}> has no room for other elements; put them next to it`)
    }
    return element
  }

  private readAttributes(tag: Tag, element: ElementData, { words, controllers }: Meaning): Attributes {
    const attributes: Attributes = {}
    const show = tag.attributes.get('show')
    // Must be read before the loop: `valuePerPage` looks at `element.show` to skip unseen pages,
    // and `show` may stand behind `src` in the tag.
    if (show) element.show = this.values.read('condition', show) as ElementData['show']

    for (const [name, attribute] of tag.attributes) {
      const { value, place } = attribute
      const controller = controllers.find(candidate => candidate.name === name)

      if (controller) {
        if (!controller.pages.includes(value)) this.problems.unknown(place, `page of ${name}`, value, controller.pages)
        // The page is stored by its number. An unknown one is reported above and gives -1.
        element.pick = { ...element.pick, [name]: controller.pages.indexOf(value) }
      } else if (!(name in words)) {
        const known = [...controllers.map(({ name }) => name), ...Object.keys(words)]
        this.problems.unknown(place, `attribute of <${tag.name}>`, name, known)
      } else if ((name === 'back' || CHANGEABLE.includes(name)) && /\{\w+\}/.test(value)) {
        // Undefined if the controller in the braces isn't known; then no pages are set.
        const perPage = valuePerPage({ ...attribute, kind: words[name] }, element, this.values)
        // `back` isn't a property of this element: `surface` later makes a separate image of it.
        // The others go into `pages`, under the name of their property.
        if (name === 'back') attributes.back = perPage
        else if (perPage) element.pages = { ...element.pages, [propertyOf(name)]: perPage }
      } else attributes[name] = this.values.read(words[name], attribute)
    }
    return attributes
  }

  /**
   * Controllers, elements and transitions share one space of names: an element "show" next to a
   * transition "show" is a problem. The later one then replaces the earlier, so a third clash
   * names the second.
   */
  private claim(name: string, what: string, place: Place) {
    const other = this.members.get(name)
    if (other) this.problems.add(place, `"${name}" is already the name of ${other} in this component`)
    this.members.set(name, what)
  }

  private readSample(tag: Tag, words: Words) {
    const name = tag.attributes.get('name')?.value
    const { value, place } = tag.attributes.get('sample')!
    // Where the tag has a `src`, each sample is read by the kind of that attribute; elsewhere it
    // stays plain text.
    const read = (sample: string) => (words.src ? this.values.readSample(words.src, { value: sample, place }) : sample)
    if (name) this.samples[name] = value.split('|').map(read)
    else this.problems.add(place, 'an element with a sample needs a name, otherwise the game could never fill it')
  }

  private readText(tag: Tag, element: ElementData) {
    if (!tag.text) return
    if (tag.name === 'text') element.set = { ...element.set, text: tag.text }
    else this.problems.add(tag.place, `words can only stand in <text>, not in <${tag.name}>`)
  }

  private readNotes(tag: Tag, element: ElementData, { path, words }: { path: number[]; words: Words }) {
    // Only in <text> can a <when> change the words, so `text` is no attribute elsewhere by way of
    // this line.
    const withText: Words = tag.name === 'text' ? { ...words, text: 'text' } : words
    for (const note of tag.children) {
      // The copy is made anew for each note, so a second <when> is handed the pages that the first
      // one returned.
      if (note.name === 'when') element.pages = readWhen(note, { ...element, words: withText }, this.values)
      if (note.name !== 'animate') continue

      const { name, tracks } = readAnimate(note, path, this.values)
      // Several elements may add tracks to one transition, so only the first note claims the name.
      if (!this.transitions[name]) this.claim(name, 'a transition', note.place)
      // Tracks are kept in the order of their start. Sorting is stable, so those that start
      // together stay in the order of the file.
      this.transitions[name] = [...(this.transitions[name] ?? []), ...tracks].sort((a, b) => a.start - b.start)
    }
  }

  private addChildren(tag: Tag, element: ElementData, inside: Inside) {
    const { box, back, path } = inside
    Object.assign(element, boxRules(tag, inside, this.values))
    const behind = back ? [this.surface(back as string | PerPage, tag)] : []
    // A picture behind the box is child 0 and shifts the others: at path [2] it makes the first
    // drawn child [2, 1], without it [2, 0]. Paths and `children` have to agree, because
    // transitions find their target by these numbers.
    const drawn = drawnIn(tag).map((child, index) => this.element(child, box, [...path, behind.length + index]))
    if (behind.length + drawn.length > 0) element.children = [...behind, ...drawn]
  }

  /** The children of <scroll> stand in one box that is as long as they need; that box is what moves. */
  private addScrolled(tag: Tag, element: ElementData, inside: Inside) {
    // Only the side across the direction of scrolling is filled: a row takes the full height and
    // is free in its width, any other box the reverse.
    const long = inside.box === 'row' ? { h: 'fill' as const } : { w: 'fill' as const }
    const content: ElementData = { is: inside.box, at: [0, 0], unbounded: true, ...long }
    this.tags.set(content, tag)
    // The added box is child 0 of <scroll>, so paths get one more step: child 1 of a scroll at [2]
    // is [2, 0, 1]. `back` is passed on too, so its picture lies in the moving box.
    this.addChildren(tag, content, { ...inside, path: [...inside.path, 0] })
    element.box = 'stack'
    element.children = [content]
  }

  /** The picture behind a box, as large as the box. */
  private surface(back: string | PerPage, tag: Tag): ElementData {
    const picture = typeof back === 'string' ? { set: { url: back } } : { pages: { url: back } }
    const image: ElementData = { is: 'image', w: 'fill', h: 'fill', at: [0, 0], ...picture }
    // The picture has no tag of its own, so it is entered with the tag of its box.
    this.tags.set(image, tag)
    return image
  }
}

type Inside = Attributes & { box: BoxKind; path: number[] }

/**
 * Leaves out the notes, which thus take no child number.
 */
const drawnIn = (tag: Tag) => tag.children.filter(child => !(child.name in NOTES))

/** <animate in="show" time="0.3" alpha="0 1"/>: the tracks that an element adds to a transition. */
function readAnimate(note: Tag, target: number[], values: Values) {
  const { problems } = values
  const words = NOTES.animate
  const read: Record<string, unknown> = {}

  for (const [name, attribute] of note.attributes) {
    if (name in words) read[name] = values.read(words[name], attribute)
    else problems.unknown(attribute.place, 'attribute of <animate>', name, Object.keys(words))
  }
  if (!read.in) problems.add(note.place, '<animate> needs the name of its transition: <animate in="show" …/>')

  // The defaults apply only to missing attributes: a given time of 0 stays 0 and is reported.
  const { after: start = 0, time = 0.3 } = read as Record<string, number>
  if (time <= 0) problems.add(note.place, '<animate> needs a time above 0')
  // One note can give several tracks: alpha="0 1" together with x="0 20" makes two, with the same
  // target, start, time and ease.
  const tracks = PROPERTIES.filter(property => read[property]).map((property): TrackData => {
    const steps = read[property] as number[]
    if (steps.length < 2) problems.add(note.place, `${property} needs at least two values: from and to`)
    return { target, property, values: steps, start, time, ease: read.ease as TrackData['ease'] }
  })
  return { name: read.in as string, tracks }
}

/** src="cell-{quality}": one value for each page of the controller `quality`. */
function valuePerPage(
  attribute: Attribute & { kind: Kind },
  element: ElementData,
  values: Values,
): PerPage | undefined {
  const { kind, value, place } = attribute
  // For "cell-{quality}", `hole` is "{quality}" and `name` is "quality". The caller has tested for
  // such braces, so there is a match. Only the first pair is filled in.
  const [hole, name] = /\{(\w+)\}/.exec(value)!
  const of = values.controllerNumber(name, place)
  if (of < 0) return undefined

  // Pages on which the element is not seen need no picture.
  const isSeen = (page: number) => element.show?.[of]?.includes(page) ?? true
  // Each page name is put in for the braces before the value is read, so page "rare" is read as
  // "cell-rare", just as if it had been written out.
  const read = (page: string) => values.read(kind, { value: value.replace(hole, page), place })
  // A page that isn't seen gets null instead of being left out, so that the position in `values`
  // stays the page number.
  return { of, values: values.source.controllers[of].pages.map((page, index) => (isSeen(index) ? read(page) : null)) }
}
