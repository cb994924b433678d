/** Turns the tags of one component into the data that the game reads. */
import type { ComponentData, ControllerData, ElementData } from '../../src/gui/shared/data.ts'
import { type Attributes, type BoxKind, layoutRules } from './layoutRules.ts'
import { readAnimate, readWhen, valuePerPage } from './notes.ts'
import type { Problems } from './problems.ts'
import type { Project, Source } from './project.ts'
import type { Attribute, Tag } from './readXml.ts'
import { Values } from './values.ts'
import { CHANGEABLE, COMMON, ELEMENTS, INSTANCE, NOTES, ROOTS, SETTINGS, type Words } from './vocabulary.ts'

/** Sample contents for gallery and checks: element or controller name → one value per use. */
export type Samples = Record<string, string[]>

export interface Built {
  source: Source
  data: ComponentData
  samples: Samples
  /** The tag of each element, for the checks that come later. */
  tags: Map<ElementData, Tag>
}

/** What a tag stands for: an element of the language, or an embedded component with its controllers. */
interface Meaning {
  /**
   * The tag's own name for an element of the language, the address for an embedded component.
   */
  is: string
  /**
   * The attributes that the tag accepts; each entry tells Values how to read the text.
   */
  words: Words
  /**
   * Their names are accepted as attributes too, next to `words`. Empty for elements of the
   * language.
   */
  controllers: ControllerData[]
  box?: BoxKind
}

/**
 * Tags that aren't listed get no box from `meaningOf`.
 */
const BOXES: Record<string, BoxKind> = { row: 'row', column: 'column', stack: 'stack', input: 'stack' }

/**
 * One instance serves one component: the maps below fill up while `element` descends from the
 * root, and `build` hands them out without copying.
 */
export class ComponentBuilder {
  private readonly samples: Samples = {}
  /**
   * Belongs to the whole component, though each <animate> stands at some element deep inside.
   */
  private readonly transitions: NonNullable<ComponentData['transitions']> = {}
  private readonly tags = new Map<ElementData, Tag>()
  private readonly names = new Set<string>()
  private readonly values: Values

  constructor(
    private readonly source: Source,
    private readonly project: Project,
    private readonly problems: Problems,
  ) {
    this.values = new Values(project, source, problems)
  }

  build(): Built {
    const { source, samples, tags } = this
    const data: ComponentData = this.element(source.root, undefined, [])

    // Only name and pages go into the game's data; the samples of a controller are kept apart.
    data.controllers = source.controllers.map(({ name, pages }) => ({ name, pages }))
    for (const { name, sample } of source.controllers) if (sample !== undefined) samples[name] = sample.split('|')
    return { source, data, samples, tags }
  }

  /** `path` holds the child numbers that lead to the element; transitions find it that way. */
  private element(tag: Tag, parent: BoxKind | undefined, path: number[]): ElementData {
    // Only the root has no parent. Children always get one, since `addChildren` falls back to
    // 'stack'.
    const meaning = parent ? this.meaningOf(tag) : this.meaningOfRoot(tag)
    // An unknown tag has been reported by `meaningOf`. The empty stack keeps its place among its
    // siblings, so their child numbers stay right; what stands inside it is not read.
    if (!meaning) return { is: 'stack' }

    const element: ElementData = { is: meaning.is }
    this.tags.set(element, tag)

    const attributes = this.readAttributes(tag, element, meaning)
    // Only the root can change its box by `layout`. On a list further inside, the same attribute
    // goes into its settings.
    const box = parent ? meaning.box : ((attributes.layout as BoxKind) ?? meaning.box)
    Object.assign(element, layoutRules(tag, attributes, box, parent, this.project, this.problems))
    // The root gets the object while it is still empty. Notes read later write into the same
    // object, so it must not be replaced or copied here.
    if (!parent) (element as ComponentData).transitions = this.transitions

    this.readName(tag, element)
    // Has to follow `readAttributes`, which assigns `set` as a whole and would drop the text.
    this.readText(tag, element)
    this.readNotes(tag, element, path)
    this.addChildren(tag, element, attributes.back, path)
    return element
  }

  // ---------------------------------------------------------------- what a tag stands for

  private meaningOfRoot(tag: Tag): Meaning {
    return {
      is: tag.name,
      words: { ...COMMON, ...ROOTS[tag.name] },
      controllers: [],
      box: tag.name === 'component' ? 'column' : 'stack',
    }
  }

  private meaningOf(tag: Tag): Meaning | undefined {
    // Elements of the language come first, so a component with the same name isn't reached by its
    // bare tag.
    const words = ELEMENTS[tag.name]
    if (words) return { is: tag.name, words: { ...COMMON, ...words }, controllers: [], box: BOXES[tag.name] }

    const address = this.values.component(tag.name)
    if (address) {
      return {
        is: address,
        words: { ...COMMON, ...INSTANCE },
        controllers: this.project.sources.get(address)!.controllers,
      }
    }

    const { frames, sources } = this.project
    this.problems.unknown(tag.place, 'element or component', tag.name, [
      ...Object.keys(ELEMENTS),
      ...frames.keys(),
      ...[...sources.values()].map(source => source.name),
    ])
    return undefined
  }

  // ---------------------------------------------------------------- attributes

  private readAttributes(tag: Tag, element: ElementData, { words, controllers }: Meaning): Attributes {
    const attributes: Attributes = {}
    const show = tag.attributes.get('show')
    // Read ahead of the loop, so that `valuePerPage` is handed an element with its condition,
    // wherever `show` stands in the tag.
    if (show) element.show = this.values.condition(show)

    for (const [name, attribute] of tag.attributes) {
      // A controller of the embedded component goes before a general attribute of the same name.
      const controller = controllers.find(candidate => candidate.name === name)

      if (controller) this.pickPage(element, controller, attribute)
      else if (!(name in words)) {
        this.problems.unknown(attribute.place, `attribute of <${tag.name}>`, name, [
          ...controllers.map(({ name }) => name),
          ...Object.keys(words),
        ])
      } else if (name in CHANGEABLE && /\{\w+\}/.test(attribute.value)) {
        // A value such as "cell-{quality}" depends on a controller, so it is kept as a value for
        // each page instead of a single one.
        attributes[name] = valuePerPage(name, attribute, element, this.values)
      } else attributes[name] = this.values.read(words[name], attribute)
    }

    // Compared with `false`, because a missing attribute is undefined and must not hide the
    // element.
    if (attributes.visible === false) element.hidden = true
    if (attributes.touch === false) element.noTouch = true
    if (attributes.selects) {
      element.selects = this.values.pages(attributes.selects as string, tag.attributes.get('selects')!.place)
    }
    if (attributes.sample !== undefined) this.readSample(tag)

    const settings = this.settings(tag, attributes)
    // An element without settings gets no `set` at all, rather than an empty one.
    if (Object.keys(settings).length) element.set = settings
    return attributes
  }

  /** kind="danger" on an embedded component: the page on which it begins. */
  private pickPage(element: ElementData, { name, pages }: ControllerData, { value, place }: Attribute) {
    // With the pages "normal" and "danger", kind="danger" gives 1. An unknown page gives -1, along
    // with a reported problem.
    const page = pages.indexOf(value)
    if (page < 0) this.problems.unknown(place, `page of ${name}`, value, pages)
    // The spread keeps the pages already picked for other controllers of the same component.
    element.pick = { ...element.pick, [name]: page }
  }

  /** What does not concern the layout is handed to the element as it is. */
  private settings(tag: Tag, attributes: Attributes) {
    const settings: Record<string, unknown> = {}
    for (const [name, property] of Object.entries(SETTINGS)) {
      // Tests for undefined and not for truth, so that 0, false and empty text are still handed
      // on.
      if (attributes[name] !== undefined) settings[property] = attributes[name]
    }

    if (tag.name === 'text' && attributes.align) {
      // Left, center and right become 0, 0.5 and 1: the share of the free space that lies before
      // the text.
      settings.align = ['left', 'center', 'right'].indexOf(attributes.align as string) / 2
    }
    if (tag.name === 'list') {
      Object.assign(settings, {
        kinds: this.rowKinds(tag),
        layout: attributes.layout,
        gap: attributes.gap,
        padding: attributes.padding,
      })
    }
    return settings
  }

  private rowKinds(tag: Tag) {
    // Several kinds of rows may be named, parted by white space: "Good Title" gives two names.
    // Without the attribute the list is empty, which is a problem.
    const names = (tag.attributes.get('item')?.value ?? '').split(/\s+/).filter(Boolean)
    if (!names.length) this.problems.add(tag.place, 'a list needs the component of its rows: item="ItemGrid"')

    return names.map(name => {
      const address = this.values.component(name)
      if (!address) {
        this.problems.unknown(
          tag.place,
          'component',
          name,
          [...this.project.sources.values()].map(source => source.name),
        )
      }
      // An unknown component keeps its name here, so the other kinds keep their positions.
      return address ?? name
    })
  }

  // ---------------------------------------------------------------- names, words, children

  private readName(tag: Tag, element: ElementData) {
    const name = tag.attributes.get('name')?.value
    if (!name) return

    // Elements and controllers share one set of names within a component. A clash is reported, but
    // the name is still set, so reading goes on.
    if (this.names.has(name)) this.problems.add(tag.place, `the name "${name}" is used twice in this component`)
    if (this.source.controllers.some(controller => controller.name === name)) {
      this.problems.add(tag.place, `"${name}" is already the name of a controller`)
    }
    this.names.add(name)
    element.name = name
  }

  private readSample(tag: Tag) {
    const name = tag.attributes.get('name')?.value
    // "5|12" becomes the two samples "5" and "12". They are taken from the raw attribute and stay
    // text.
    if (name) this.samples[name] = tag.attributes.get('sample')!.value.split('|')
    else {
      this.problems.add(
        tag.place,
        'an element with sample content needs a name, otherwise the game could never fill it',
      )
    }
  }

  private readText(tag: Tag, element: ElementData) {
    if (!tag.text) return
    if (tag.name === 'text') element.set = { ...element.set, text: tag.text }
    else this.problems.add(tag.place, `words can only stand in <text>, not in <${tag.name}>`)
  }

  private readNotes(tag: Tag, element: ElementData, path: number[]) {
    for (const note of tag.children) {
      if (note.name === 'when') readWhen(note, element, this.values)
      if (note.name === 'animate') readAnimate(note, path, this.transitions, this.values)
    }
  }

  private addChildren(tag: Tag, element: ElementData, back: unknown, path: number[]) {
    // Notes such as <when> and <animate> are not drawn, so they don't count in the child numbers.
    const drawn = tag.children.filter(child => !(child.name in NOTES))
    if (drawn.length && !element.box) {
      // Only reported: the children are still built below, as if in a stack, so that their own
      // problems show up in the same run.
      this.problems.add(tag.place, `<${tag.name}> has no room for other elements; put them next to it`)
    }

    // The picture behind takes number 0, so the drawn children start at 1: in a box at path [2]
    // with `back`, the first one is [2, 1]. This has to agree with the `unshift` below, or
    // transitions would move the wrong element.
    const first = back ? 1 : 0
    const children = drawn.map((child, index) => this.element(child, element.box ?? 'stack', [...path, first + index]))
    if (back) children.unshift(this.surface(back, tag))
    if (children.length) element.children = children
  }

  /** The picture behind a box, as large as the box. */
  private surface(back: unknown, tag: Tag): ElementData {
    const image: ElementData = { is: 'image', w: 'fill', h: 'fill', at: [0, 0] }
    // Text is one picture for all pages; anything else is taken as one value for each page of a
    // controller.
    if (typeof back === 'string') image.set = { src: back }
    else image.pages = { src: back as { of: number; values: unknown[] } }
    // The picture has no tag of its own, so later checks are led to the tag of its box.
    this.tags.set(image, tag)
    return image
  }
}
